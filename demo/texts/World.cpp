/*
 * Gives the world its words: the steps of the login, the names of magic, things, people, maps and
 * gates, and the notices that appear while playing. The second number alone does not tell an entry
 * apart, for 1 is a spell under 4, a swordsman under 16, a map under 18 and a gate under 19.
 * Tables in other files add entries under the same first numbers, so a number that is free in one
 * table may be in use elsewhere. Texts with % marks need their values in the order of the marks.
 */
#include "demo/texts/DemoText.h"

// The messages follow the login: connecting, logging in, logged in and asking for the worlds. Two
// failures leave different things to the player. After 186 the text promises another try without
// him, after 187 it asks him to log in again.
DEMO_TEXTS(Login, { 7, 185, u"Connecting to the login server ..." },
    { 7, 186, u"The login server does not answer. Trying again ..." },
    { 7, 187, u"The login server has hung up. Log in again." }, { 7, 201, u"Please wait ..." },
    { 7, 203, u"Logging in ..." }, { 7, 204, u"Logged in. Asking for the worlds ..." }, { 8, 200, u"Kestrovia" },
    { 21, 206, u"Wrong account or password. Type them again." });

// The table States also uses the first number 4, with 11, 12 and 14, so a new spell must keep
// clear of those. Entry 48 is a description and no name.
DEMO_TEXTS(MagicNames, { 4, 1, u"Fireball" }, { 4, 2, u"Lightning" }, { 4, 3, u"Blessing of Life" },
    { 4, 4, u"Falling star" }, { 4, 31, u"Twin fireballs" }, { 4, 32, u"Stampede" }, { 4, 33, u"Charge" },
    { 4, 34, u"Rain of fire" }, { 4, 35, u"Recall" }, { 4, 36, u"Flash" }, { 4, 37, u"Frost axe" }, { 4, 38, u"Web" },
    { 4, 39, u"Breath of flame" }, { 4, 40, u"Thorns" }, { 4, 41, u"Volley" }, { 4, 42, u"Bombard" },
    { 4, 43, u"Stone bolt" }, { 4, 44, u"Silence" }, { 4, 45, u"Blizzard" }, { 4, 46, u"Sickle" },
    { 4, 48, u"Known to beasts and conjurers." });

// More things are named under 6 in other files, among them 322 to 324 in Wonders.cpp and 361 to
// 364 in TradePosts.cpp.
DEMO_TEXTS(ItemNames, { 6, 101, u"Short sword" }, { 6, 102, u"Knight's sword" }, { 6, 103, u"Spear" },
    { 6, 104, u"Hunting bow" }, { 6, 105, u"Musket" }, { 6, 106, u"Oak staff" }, { 6, 201, u"Red potion" },
    { 6, 202, u"Large red potion" }, { 6, 301, u"Iron ore" }, { 6, 302, u"Silver ore" }, { 6, 151, u"Leather cap" },
    { 6, 152, u"Leather jerkin" }, { 6, 153, u"Leather gloves" }, { 6, 154, u"Leather trousers" },
    { 6, 155, u"Leather boots" }, { 6, 156, u"Pilgrim's robe" }, { 6, 221, u"Bread" }, { 6, 321, u"Traveller's pack" },
    { 6, 331, u"The old iron key" }, { 6, 7907, u"Coins" });

// "Swordsman" is both 1 and 11, so a kind cannot be found by its name alone. Renaming one does not
// rename the other.
DEMO_TEXTS(KindNames, { 16, 1, u"Swordsman" }, { 16, 2, u"Villager" }, { 16, 3, u"Guard Berin" },
    { 16, 31, u"Old Tomas" }, { 16, 32, u"Harald" }, { 16, 33, u"Rosa" }, { 16, 34, u"Anna" }, { 16, 35, u"Pip" },
    { 16, 36, u"Lotte" }, { 16, 11, u"Swordsman" }, { 16, 12, u"Spearman" }, { 16, 13, u"Archer" },
    { 16, 14, u"Gunner" }, { 16, 15, u"Monk" }, { 16, 21, u"Fox" }, { 16, 22, u"Wolf" }, { 16, 23, u"Tomb robber" },
    { 16, 24, u"The barrow king" }, { 16, 25, u"Bear" }, { 16, 26, u"Stone hound" }, { 16, 27, u"Conjurer" },
    { 16, 6349, u"Knight" }, { 16, 6350, u"Lancer" }, { 16, 6351, u"Ranger" }, { 16, 6352, u"Sage" });

// The training hall, 18/173, has its name in Training.cpp.
DEMO_TEXTS(MapNames, { 18, 1, u"Ashgrove" }, { 18, 4, u"The old king's barrow" });

DEMO_TEXTS(PathAreas, { 25, 1, u"Ashgrove village" }, { 25, 2, u"The wood" }, { 25, 3, u"The lake shore" },
    { 25, 4, u"Millbrook" });

// A gate is named for where it leads, so several share a name: 2 and 8 are "The way out", 4 and 6
// "To the village". Only the number says which gate is meant.
DEMO_TEXTS(GateNames, { 19, 1, u"The barrow" }, { 19, 2, u"The way out" }, { 19, 3, u"To the lake" },
    { 19, 4, u"To the village" }, { 19, 5, u"To the arena" }, { 19, 6, u"To the village" }, { 19, 7, u"Training" },
    { 19, 8, u"The way out" }, { 19, 9, u"The snowfields" }, { 19, 10, u"The meadows" }, { 19, 11, u"By the river" },
    { 19, 12, u"The lake" });

// The time has its minutes written in as 00, so it can show full hours only: day 3, month 5, year
// 12 and hour 14 read "3/5, year 12, 14:00".
DEMO_TEXTS(Village, { 3, 301, u"%d, %d" }, { 8, 4379, u"Lv. #level#" }, { 8, 4381, u"#name#  Lv.#level#" },
    { 8, 7195, u"#mapname# (from level #levellimit#, best at #recommendlevel#)" }, { 7, 1896, u"" }, { 7, 1359, u"" },
    { 8, 765, u"#day#/#month#, year #year#, #hour#:00" }, { 8, 840, u"#day#/#month#, year #year#" },
    { 10, 1, u"Hold W to walk, A and D to turn. A click on the ground takes you there." }, { 21, 590, u"Notice" },
    { 21, 591, u"The game server has ended the connection. Log in again to play on." });

// Hats, masks, coats, keys and mounts follow under the same first number in WardrobeClasses of
// Wardrobe.cpp.
DEMO_TEXTS(ItemClasses, { 3, 50, u"Sword" }, { 3, 51, u"Spear" }, { 3, 53, u"Bow" }, { 3, 54, u"Gun" },
    { 3, 55, u"Staff" }, { 3, 58, u"Helmet" }, { 3, 59, u"Armour" }, { 3, 60, u"Gloves" }, { 3, 61, u"Trousers" },
    { 3, 62, u"Boots" }, { 3, 77, u"Food" }, { 3, 78, u"Potion" }, { 3, 79, u"Mineral" }, { 3, 89, u"Pack" });

DEMO_TEXTS(
    States, { 4, 11, u"Silenced: no magic" }, { 4, 12, u"Entangled: no attack" }, { 4, 14, u"Cold to the bone" });

// A command takes two entries, one for what it does and one for what is typed.
DEMO_TEXTS(Commands, { 15, 1, u"Tells where you stand." }, { 15, 2, u"/where" });

DEMO_TEXTS(AutoMove, { 21, 30, u"On his way" }, { 21, 24, u"Your hero finds his way by himself. Stop him here?" },
    { 7, 1056, u"Back to the login in #sec# seconds." }, { 21, 216, u"This account is signed in elsewhere." },
    { 21, 217, u"The server has been silent for a while." });

// The quotation marks round #quest# are part of the text and need their backslashes, or the string
// would end there.
DEMO_TEXTS(Gates, { 12, 62, u"Only with: %s" }, { 12, 1, u"#npcname# opens it to those who do \"#quest#\"." },
    { 7, 3193, u"Only after a quest." });

// In 1011 the level comes before the name. Handed over the other way round, %s would take a number
// for the address of a text. The marks #min# and #sec# stand alone, so 2 and 5 read "2 min 5 s",
// with no zero put in front by the text.
DEMO_TEXTS(OverTheGame, { 7, 268, u"The windows come back in a moment." }, { 7, 269, u"Time left" },
    { 7, 504, u"Then you are led to %s." }, { 7, 271, u"The next foe comes in" }, { 7, 273, u"Foes to come: %d" },
    { 7, 919, u"#min# min #sec# s" }, { 7, 1011, u"Next comes, of level %d: %s" }, { 7, 278, u"You watch a battle." },
    { 7, 3087, u"Double-click the quest to talk about it from here." },
    { 21, 40, u"You walk by yourself. A click on the ground ends it." });

// The compiler joins the two pieces into one string. The space at the end of the first piece is
// what keeps "village" and "lies" apart.
DEMO_TEXTS(WelcomeLetter, { 5, 473, u"Welcome" },
    { 5, 466,
        u"Good to see you here. Whoever has a sign above his head has something for you: click at him. The village "
        u"lies round the square; your map shows the rest." });
