/*
 * Plays the mission film in the page's language, without any taps.
 */
import { getPageLanguage } from "../film/page-language.ts";
import { playFilm } from "../film/play-film.ts";
import { missionFilm } from "./mission-film.ts";

playFilm(missionFilm(getPageLanguage()));
