/*
 * Words for the options: the pages, the switches and scales on them, and tips. Options holds the
 * names of the pages and some notices, the next three lists hold graphics, sound and system, and
 * OptionTips explains entries of those three in the same order. Captions are in group 8 and tips
 * in group 12, and their numbers are not related: the reflections are 9126, their tip is 276.
 * Whoever changes what a switch does has to find its tip by the meaning.
 */
#include "demo/texts/DemoText.h"

// 1240 has its limits in the text: 1 and 127 letters are allowed, none or 128 are not. They have
// to agree with the check behind the notice. 662 needs the time played split into five parts, from
// months down to seconds.
DEMO_TEXTS(Options, { 8, 9100, u"Graphics" }, { 8, 9101, u"Sound" }, { 8, 9102, u"Game" }, { 8, 9103, u"Master" },
    { 8, 9104, u"Default values" }, { 8, 9105, u"-" }, { 8, 9106, u"+" },
    { 8, 662, u"Played: #month# months, #day# days, #hour# hours, #min# minutes, #sec# seconds" },
    { 7, 166, u"This holds from the next start on." },
    { 7, 164, u"The window has its new size from the next start on." },
    { 7, 1240, u"A greeting has 1 to 127 letters." });

// Within a scale the numbers rise with the step: 9111 to 9115 go from least to best, 1079 to 1081
// from none to all.
DEMO_TEXTS(GraphicOptions, { 8, 9110, u"Quality" }, { 8, 9111, u"Least" }, { 8, 9112, u"Low" }, { 8, 9113, u"Medium" },
    { 8, 9114, u"High" }, { 8, 9115, u"Best" }, { 8, 9116, u"Screen" }, { 8, 9117, u"Size" },
    { 8, 9118, u"Frames a second" }, { 8, 9119, u"Full screen" }, { 8, 9120, u"Quality follows the speed" },
    { 8, 9121, u"What is drawn" }, { 8, 9122, u"Shadows" }, { 8, 9123, u"Soft shadows" }, { 8, 9124, u"Glow" },
    { 8, 9125, u"Fog" }, { 8, 9126, u"Reflections on water" }, { 8, 9127, u"Sparks and smoke" },
    { 8, 9128, u"Grass and small things" }, { 8, 9129, u"Small textures" }, { 8, 9130, u"Simple figures" },
    { 8, 9131, u"Load in the background" }, { 8, 9132, u"People outside" }, { 8, 9133, u"People in battles" },
    { 8, 9134, u"View range" }, { 8, 9135, u"Brightness" }, { 8, 9136, u"Contrast" }, { 8, 1079, u"None" },
    { 8, 1080, u"Few" }, { 8, 1081, u"All" }, { 8, 6822, u"Figures with less detail" });

// The numbers of the speaker choices do not rise with the count of speakers: Surround, 1058, lies
// between Two and Four.
DEMO_TEXTS(SoundOptions, { 8, 9140, u"Music" }, { 8, 9141, u"Effects" },
    { 8, 9142, u"A sound for each line of the guild" }, { 8, 9143, u"Speakers" }, { 8, 1057, u"Two" },
    { 8, 1058, u"Surround" }, { 8, 1059, u"Four" });

// Effects is 9168 here and 9141 among the sounds: one word, but two captions that are changed
// separately.
DEMO_TEXTS(SystemOptions, { 8, 9150, u"Names and windows" }, { 8, 9151, u"Your name" },
    { 8, 9152, u"Names of players" }, { 8, 9153, u"Names of villagers" }, { 8, 9154, u"Bars of life" },
    { 8, 9155, u"Notices close by themselves" }, { 8, 9156, u"Hide bad words" }, { 8, 9157, u"You and the others" },
    { 8, 9158, u"No private chats" }, { 8, 9159, u"No trades" }, { 8, 9160, u"No parties" },
    { 8, 9161, u"No new friends" }, { 8, 9162, u"Others see what you wear" }, { 8, 9163, u"Tell when friends come" },
    { 8, 9164, u"Battles" }, { 8, 9165, u"Share experience" }, { 8, 9166, u"Mark what quests want" },
    { 8, 9167, u"Quick slots by themselves" }, { 8, 9168, u"Effects" }, { 8, 9169, u"Your greeting" },
    { 8, 9170, u"Tell it" }, { 8, 79216, u"Second password" }, { 8, 79217, u"Choose it" },
    { 8, 79066, u"Turn the camera" }, { 8, 79076, u"Sky" }, { 8, 79086, u"Walk by itself" },
    { 8, 9180, u"Facts of villages" }, { 8, 9181, u"Numbers of characters" }, { 8, 9182, u"Read the file anew" });

// The sound tips, 297 to 300, come before 285 to 294 because the list follows the pages and not
// the numbers. 286 and 287 read alike, one for the names of players and one for those of
// villagers. The hash marks in 290 belong to the sentence, unlike those around #month#. 496 goes
// on from its caption, 9162, and says little without it.
DEMO_TEXTS(OptionTips, { 12, 269, u"Less is drawn while the game runs slowly." }, { 12, 270, u"The window's size" },
    { 12, 271, u"For cards with little memory" }, { 12, 272, u"Without frame, over the whole screen" },
    { 12, 273, u"Brighter or darker" }, { 12, 274, u"Harder or softer" }, { 12, 275, u"Bright things shine." },
    { 12, 276, u"Houses and trees stand upside down in the river." }, { 12, 277, u"Far things fade." },
    { 12, 278, u"Smoke of chimneys, sparks of magic" }, { 12, 279, u"Grass, flowers, stones" },
    { 12, 280, u"How far you see" }, { 12, 281, u"Things throw shadows." }, { 12, 282, u"Shadows have soft edges." },
    { 12, 283, u"Who is drawn around you" }, { 12, 284, u"Who is drawn in a battle" },
    { 12, 510, u"The land comes while you walk." }, { 12, 297, u"Music" }, { 12, 298, u"Steps, blades, doors" },
    { 12, 299, u"How many speakers you have" }, { 12, 300, u"You hear when your guild speaks." },
    { 12, 285, u"Shown over your head" }, { 12, 286, u"Shown over their heads" },
    { 12, 287, u"Shown over their heads" }, { 12, 288, u"Small notices do not wait for you." },
    { 12, 289, u"The camera moves along." }, { 12, 290, u"Bad words become #####." },
    { 12, 291, u"Nobody can ask you for a private chat." }, { 12, 292, u"Nobody can ask you for a trade." },
    { 12, 293, u"Nobody can invite you." }, { 12, 294, u"Nobody can ask for your friendship." },
    { 12, 459, u"All mercenaries learn from a battle." }, { 12, 496, u"Else they see your plain clothes." });
