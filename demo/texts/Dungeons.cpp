/*
 * Registers the texts for dungeons: their windows, the time left on a map, and the news when one
 * opens, is cleared or closes. Captions are in table 8, while the other tables hold names over
 * heads, questions and messages. Many texts come in variants for a single player, a raid, a guild
 * or a nation, so a change of wording usually touches several ids.
 */
#include "demo/texts/DemoText.h"

// In 1531 the time is split into three numbers: 3725 seconds are 1, 2 and 5, "1 h 2 min 5 s". 1530
// ends with a space so that such a time can follow. In table 11, \\r is already the two characters
// that Cell makes of a line break, so Cell leaves it as it is.
DEMO_TEXTS(DungeonWindows, { 8, 8900, u"Dungeon" }, { 8, 8901, u"Reward" }, { 8, 8902, u"Go in" },
    { 8, 8903, u"Walk there" }, { 8, 8904, u"More time" }, { 8, 8905, u"Give up" }, { 8, 8906, u"Close" },
    { 8, 8907, u"Open it again" }, { 8, 1530, u"Left: " }, { 8, 1531, u"%d h %d min %d s" },
    { 8, 1532, u"#mapname#, foes left: #moncount#" }, { 8, 1533, u"Dungeon of the guild" },
    { 8, 1590, u"Dungeon of the nation" }, { 8, 1571, u"Dungeon" }, { 8, 1688, u"Opens in" },
    { 8, 1682, u"Dungeons of the guild" }, { 8, 1683, u"Dungeons of the nation" }, { 8, 1611, u"%d points" },
    { 8, 1612, u"%s (%d)" }, { 8, 2690, u"Nation: #num# points" }, { 8, 2173, u"Level" }, { 8, 2174, u" (level %d)" },
    { 8, 2147, u"#item# (#num#), +#rate#%" }, { 8, 2148, u"For #minicount#: #item# (#num#), +#rate#%" },
    { 8, 3377, u"#mapname#: #killcount# fallen" }, { 8, 3393, u"For #minicount#: #item# (#num#)" },
    { 8, 4665, u"Open #dungeon# again for #num# x #item#?" }, { 11, 23, u"#solname#\\rLv. #sollevel#" },
    { 11, 278, u"#solname# (hired)\\rLv. #sollevel#" }, { 21, 665, u"Give up" }, { 21, 979, u"More time" },
    { 21, 980, u"#itemnum# stones give you #time# more. Use them?" }, { 8, 6885, u"%s: %s" },
    { 8, 6887, u"Clear the dungeon" }, { 8, 6888, u"Bring them out alive" },
    { 8, 6889, u"Bring down the enemy of the world" }, { 8, 6890, u"To be saved: %s (%d)" },
    { 8, 6891, u"In the way: %s (%d)" }, { 8, 6892, u"In the way: %s (%d)" }, { 8, 6917, u"Now: %s" },
    { 8, 6942, u"%s, foes left: %d" }, { 12, 128, u"#quest#: hurry!" },
    { 12, 129, u"#quest#: done. #npcname# is waiting." }, { 12, 131, u"#quest#: too late." });

// 270 has no words but still gets a row, since Cell writes an empty text as two quotes.
DEMO_TEXTS(TimeOnMaps, { 7, 269, u"Time left" }, { 7, 270, u"" }, { 7, 504, u"Then you are led to %s." });

// 1517, 1518 and 1494 in table 8 are pieces of a list, and 1516 is the comma and space to put
// between them: 50 points and 200 gold read "50 points, 200 gold". 883 to 885 in table 7 say the
// same three things.
DEMO_TEXTS(DungeonNews, { 7, 811, u"#area# is open for #time#." }, { 7, 812, u"#item# has opened #area#." },
    { 7, 893, u"You get #item# (#num#)." }, { 7, 883, u"#item# (#num#)" }, { 7, 884, u"#num# points" },
    { 7, 885, u"#money# gold" }, { 7, 875, u"The guild goes into #map#. Time: #time#" },
    { 7, 930, u"The nation goes into #map#. Time: #time#" }, { 7, 876, u"#map# is cleared." },
    { 7, 877, u"Our guild has cleared #map#." }, { 7, 927, u"Our nation has cleared #map#." },
    { 7, 1272, u"#guildname# wins #nationexp# points for the nation." }, { 7, 924, u"Nation" }, { 7, 195, u"Guild" },
    { 7, 1400, u"You have too few stones." }, { 7, 1403, u"You have too few stones." },
    { 7, 1433, u"This dungeon knows no more time." }, { 7, 3164, u"#monster#: #time# more." },
    { 7, 12, u"Not from here." }, { 8, 1935, u"You have cleared\n#indun#" },
    { 8, 3993, u"Your raid has cleared\n#indun#" }, { 8, 1936, u"The time is over.\n#indun# closes." },
    { 8, 3967, u"The time of your raid is over.\n#indun# closes." }, { 8, 3388, u"All have fallen in\n#indun#" },
    { 8, 6943, u"Your raid has fallen in\n#indun#" }, { 8, 6944, u"You have given up\n#indun#" },
    { 8, 1525, u"Your guild has cleared\n#indun#" }, { 8, 1526, u"The time is over.\n#indun# closes." },
    { 8, 1523, u"#map# is cleared.\n#indun# goes on." }, { 8, 1527, u"#indun#" }, { 8, 1516, u", " },
    { 8, 1517, u"#item# (#num#)" }, { 8, 1518, u"#num# points" }, { 8, 1494, u"#money# gold" },
    { 8, 1620, u"#nation# has cleared #map#: #award#" });
