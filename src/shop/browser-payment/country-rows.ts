/**
 * The countries of the world with their calling codes. A country's id is its place in the list, by which payment details are
 * kept: new ones come at the end.
 */
export const countryRows = `
AW 297 Aruba
AF 93 Afghanistan
AO 244 Angola
AI 1264 Anguilla
AX 358 Åland Islands
AL 355 Albania
AD 376 Andorra
AE 971 United Arab Emirates
AR 54 Argentina
AM 374 Armenia
AS 1684 American Samoa
AG 1268 Antigua and Barbuda
AU 61 Australia
AT 43 Austria
AZ 994 Azerbaijan
BI 257 Burundi
BE 32 Belgium
BJ 229 Benin
BF 226 Burkina Faso
BD 880 Bangladesh
BG 359 Bulgaria
BH 973 Bahrain
BS 1242 Bahamas
BA 387 Bosnia and Herzegovina
BL 590 St. Barthélemy
BY 375 Belarus
BZ 501 Belize
BM 1441 Bermuda
BO 591 Bolivia
BR 55 Brazil
BB 1246 Barbados
BN 673 Brunei
BT 975 Bhutan
BW 267 Botswana
CF 236 Central African Republic
CA 1 Canada
CC 61 Cocos (Keeling) Islands
CH 41 Switzerland
CL 56 Chile
CN 86 China
CI 225 Ivory Coast
CM 237 Cameroon
CD 243 DR Congo
CG 242 Republic of the Congo
CK 682 Cook Islands
CO 57 Colombia
KM 269 Comoros
CV 238 Cape Verde
CR 506 Costa Rica
CU 53 Cuba
CW 5999 Curaçao
CX 61 Christmas Island
KY 1345 Cayman Islands
CY 357 Cyprus
CZ 420 Czech Republic
DE 49 Germany
DJ 253 Djibouti
DM 1767 Dominica
DK 45 Denmark
DO 1809 Dominican Republic
DO 1829 Dominican Republic
DO 1849 Dominican Republic
DZ 213 Algeria
EC 593 Ecuador
EG 20 Egypt
ER 291 Eritrea
EH 212 Western Sahara
ES 34 Spain
EE 372 Estonia
ET 251 Ethiopia
FI 358 Finland
FJ 679 Fiji
FK 500 Falkland Islands
FR 33 France
FO 298 Faroe Islands
FM 691 Micronesia
GA 241 Gabon
GB 44 United Kingdom
GE 995 Georgia
GG 44 Guernsey
GH 233 Ghana
GI 350 Gibraltar
GN 224 Guinea
GP 590 Guadeloupe
GM 220 Gambia
GW 245 Guinea-Bissau
GQ 240 Equatorial Guinea
GR 30 Greece
GD 1473 Grenada
GL 299 Greenland
GT 502 Guatemala
GF 594 French Guiana
GU 1671 Guam
GY 592 Guyana
HK 852 Hong Kong
HN 504 Honduras
HR 385 Croatia
HT 509 Haiti
HU 36 Hungary
ID 62 Indonesia
IM 44 Isle of Man
IN 91 India
IO 246 British Indian Ocean Territory
IE 353 Ireland
IR 98 Iran
IQ 964 Iraq
IS 354 Iceland
IL 972 Israel
IT 39 Italy
JM 1876 Jamaica
JE 44 Jersey
JO 962 Jordan
JP 81 Japan
KZ 7 Kazakhstan
KE 254 Kenya
KG 996 Kyrgyzstan
KH 855 Cambodia
KI 686 Kiribati
KN 1869 Saint Kitts and Nevis
KR 82 South Korea
XK 383 Kosovo
KW 965 Kuwait
LA 856 Laos
LB 961 Lebanon
LR 231 Liberia
LY 218 Libya
LC 1758 Saint Lucia
LI 423 Liechtenstein
LK 94 Sri Lanka
LS 266 Lesotho
LT 370 Lithuania
LU 352 Luxembourg
LV 371 Latvia
MO 853 Macau
MF 590 Saint Martin
MA 212 Morocco
MC 377 Monaco
MD 373 Moldova
MG 261 Madagascar
MV 960 Maldives
MX 52 Mexico
MH 692 Marshall Islands
MK 389 Macedonia
ML 223 Mali
MT 356 Malta
MM 95 Myanmar
ME 382 Montenegro
MN 976 Mongolia
MP 1670 Northern Mariana Islands
MZ 258 Mozambique
MR 222 Mauritania
MS 1664 Montserrat
MQ 596 Martinique
MU 230 Mauritius
MW 265 Malawi
MY 60 Malaysia
YT 262 Mayotte
NA 264 Namibia
NC 687 New Caledonia
NE 227 Niger
NF 672 Norfolk Island
NG 234 Nigeria
NI 505 Nicaragua
NU 683 Niue
NL 31 Netherlands
NO 47 Norway
NP 977 Nepal
NR 674 Nauru
NZ 64 New Zealand
OM 968 Oman
PK 92 Pakistan
PA 507 Panama
PN 64 Pitcairn Islands
PE 51 Peru
PH 63 Philippines
PW 680 Palau
PG 675 Papua New Guinea
PL 48 Poland
PR 1787 Puerto Rico
PR 1939 Puerto Rico
KP 850 North Korea
PT 351 Portugal
PY 595 Paraguay
PS 970 Palestine
PF 689 French Polynesia
QA 974 Qatar
RE 262 Réunion
RO 40 Romania
RU 7 Russia
RW 250 Rwanda
SA 966 Saudi Arabia
SD 249 Sudan
SN 221 Senegal
SG 65 Singapore
GS 500 South Georgia
SB 677 Solomon Islands
SL 232 Sierra Leone
SV 503 El Salvador
SM 378 San Marino
SO 252 Somalia
PM 508 Saint Pierre and Miquelon
RS 381 Serbia
SS 211 South Sudan
ST 239 São Tomé and Príncipe
SR 597 Suriname
SK 421 Slovakia
SI 386 Slovenia
SE 46 Sweden
SZ 268 Swaziland
SX 1721 Sint Maarten
SC 248 Seychelles
SY 963 Syria
TC 1649 Turks and Caicos Islands
TD 235 Chad
TG 228 Togo
TH 66 Thailand
TJ 992 Tajikistan
TK 690 Tokelau
TM 993 Turkmenistan
TL 670 Timor-Leste
TO 676 Tonga
TT 1868 Trinidad and Tobago
TN 216 Tunisia
TR 90 Turkey
TV 688 Tuvalu
TW 886 Taiwan
TZ 255 Tanzania
UG 256 Uganda
UA 380 Ukraine
UY 598 Uruguay
US 1 United States
UZ 998 Uzbekistan
VA 3906698 Vatican City
VA 379 Vatican City
VC 1784 Saint Vincent and the Grenadines
VE 58 Venezuela
VG 1284 British Virgin Islands
VI 1340 United States Virgin Islands
VN 84 Vietnam
VU 678 Vanuatu
WF 681 Wallis and Futuna
WS 685 Samoa
YE 967 Yemen
ZA 27 South Africa
ZM 260 Zambia
ZW 263 Zimbabwe
`;
