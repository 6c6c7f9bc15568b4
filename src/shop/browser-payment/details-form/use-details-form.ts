/** What the player has chosen and typed so far. */
import { useMemo, useRef, useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { isDigitsOnly, isValidPhoneNumber } from "#core/utils/validators.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import type { Order } from "#shop/purchase/purchase-records.ts";
import { type DetailsRefusal, PaymentDetailsQuestion } from "../ask-payment-details-thunks.ts";
import { type Country, splitAppAndOtherCountries } from "../country-table.ts";

/**
 * Stored details only give the first values of the fields: useState ignores them on later renders,
 * so a change in the store doesn't overwrite what the player has entered. The checks against the
 * stored details are made anew on each render. A number equal to the stored one counts as valid
 * without a look at its characters, since it is masked.
 */
export function useDetailsForm(order: Order) {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => state.get("shop").get("paymentDetails"));
  const userCountryCode = useAppSelector(selectCurrentUser).countryCode;
  const { locale } = useAppSelector(selectSystem);
  const countries = useMemo(() => splitAppAndOtherCountries(locale), [locale]);
  const all = [...countries.appCountries, ...countries.otherCountries];
  // Stays undefined when the stored code is in neither list. The form then starts with the preset,
  // and isOutdated tells the player's form about it.
  const storedCountry = all.find(({ code }) => code === stored?.countryCode);
  const storedCallingCountry = all.find(
    ({ countryAndCountryCallingCode: code }) => code === stored?.countryCallingCode,
  );
  // Without a match for the user's country the first of the list is taken. At least one country
  // must be there, because the id of the preset is read right below.
  const preset = all.find(({ code }) => code === userCountryCode) ?? (all[0] as Country);

  const [countryId, setCountryId] = useState((storedCountry ?? preset).id);
  const [callingCountryId, setCallingCountryId] = useState((storedCallingCountry ?? preset).id);
  const [phoneNumber, setPhoneNumber] = useState(stored?.phoneNumber ?? "");
  // Saving is ticked from the start only for a player who already has a stored number.
  const [shouldSave, setShouldSave] = useState(!!stored?.phoneNumber);
  const [isSending, setIsSending] = useState(false);
  const [refusal, setRefusal] = useState<DetailsRefusal>();
  const phoneField = useRef<HTMLInputElement>(null);
  // State holds ids, not countries, so that a list rebuilt for another locale gives the current
  // records. An id that is no longer in it falls back to the preset.
  const find = (wanted: number) => all.find(({ id }) => id === wanted) ?? preset;
  const [country, callingCountry] = [find(countryId), find(callingCountryId)];
  /** The saved number is masked. */
  const isStoredNumber = phoneNumber !== "" && phoneNumber === stored?.phoneNumber;

  return {
    countries,
    country,
    callingCountry,
    phoneNumber,
    shouldSave,
    isSending,
    refusal,
    phoneField,
    isPhoneNumberValid: isStoredNumber || isValidPhoneNumber(phoneNumber),
    /** The saved country is no longer offered. */
    isOutdated:
      (!!stored?.countryCode && !storedCountry) || (!!stored?.countryCallingCode && !storedCallingCountry),
    chooseCountry(id: number) {
      setCountryId(id);
      setRefusal(undefined);
    },
    chooseCallingCountry(id: number) {
      setCallingCountryId(id);
      setRefusal(undefined);
      // A masked number belongs to its stored calling code, so it must not stay beside another
      // one. A typed number goes as well.
      setPhoneNumber("");
      phoneField.current?.focus();
    },
    type(text: string) {
      // Empty text has to pass, or the last digit could not be deleted. "12a" is dropped as a
      // whole and the field keeps "12".
      if (text && !isDigitsOnly(text)) return;
      setPhoneNumber(text);
      setRefusal(undefined);
    },
    /** Nobody can go on typing in a masked number. */
    beginToType() {
      if (isStoredNumber) setPhoneNumber("");
    },
    toggleSave: () => setShouldSave(!shouldSave),
    async send() {
      setIsSending(true);
      const entered = { country, callingCountry, phoneNumber, shouldSave };
      // Whatever the thunk resolves to becomes the refusal, so undefined clears an older one.
      setRefusal(await dispatch(PaymentDetailsQuestion.continueBrowserPurchase(order, entered)));
      setIsSending(false);
    },
  };
}
