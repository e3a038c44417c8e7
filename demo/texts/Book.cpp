#include "demo/texts/DemoText.h"

DEMO_TEXTS(BookPages, { 8, 9940, u"Things" }, { 8, 9941, u"Monsters" }, { 8, 9942, u"Hunting grounds" },
    { 8, 9943, u"Villages" }, { 8, 9944, u"People" }, { 8, 9945, u"Mercenaries" }, { 8, 9950, u"By name" },
    { 8, 9951, u"By level" }, { 8, 9952, u"Find" }, { 8, 9953, u"What it carries" }, { 8, 9954, u"Where it lives" },
    { 8, 9955, u"Walk there" }, { 8, 9956, u"Who lives there" }, { 8, 9957, u"Travel there" }, { 21, 116, u"Found" },
    { 8, 663, u"x %d" }, { 3, 1287, u"None" });

DEMO_TEXTS(BookMercenaries, { 8, 79200, u"<" }, { 8, 79201, u">" }, { 8, 79202, u"Strength" }, { 8, 79203, u"Wits" },
    { 8, 79204, u"Skill" }, { 8, 79205, u"Health" }, { 8, 79206, u"Damage" }, { 8, 79207, u"Power" },
    { 8, 79208, u"What he can do" },
    { 8, 914, u"At level #needlevel# he may become a #solname#: #neednum# x #needitem#." });

DEMO_TEXTS(BookMonsters, { 8, 758, u"Thing" }, { 8, 780, u"How often" }, { 8, 782, u"Ground" }, { 8, 783, u"Place" },
    { 8, 5274, u"Nobody knows where it lives." },
    { 8, 731, u"Level #level#\r\nDamage: #mindamage# to #maxdamage#\r\nDefence: #defexp#" },
    { 8, 432, u"\r\nMagic: %s" });

DEMO_TEXTS(BookPeople, { 1, 407, u"Tasks" }, { 1, 408, u"Village" }, { 1, 409, u"Merchants" }, { 1, 410, u"Crafts" },
    { 1, 1660, u"Life skills" }, { 1, 1888, u"Strategy" }, { 1, 2547, u"Battlegrounds" },
    { 21, 276, u"Walk to #npcname# in #mapname#? #npcname2# waits there." }, { 7, 12, u"Not from here." });

DEMO_TEXTS(BookGrounds, { 8, 778, u"Monster" }, { 8, 483, u"Level" }, { 8, 1656, u"All" }, { 8, 248, u"Fields" },
    { 8, 249, u"Guild" }, { 8, 1319, u"Nation" }, { 8, 2010, u"Your own" }, { 8, 3209, u"Raid group" },
    { 8, 4346, u"For guilds" }, { 8, 2014, u"For nations" }, { 8, 4959, u"Events" }, { 8, 1229, u"Great hunts" },
    { 8, 2011, u"Other grounds" }, { 8, 4384, u"Lv. %d" },
    { 8, 3109, u"#map#\r\nFrom level #limitlevel#\r\nBest at level #recommendlevel#" }, { 8, 939, u"\r\nOpen for %d" },
    { 21, 458, u"Travel" }, { 21, 833, u"Travel to #huntmap#?" }, { 21, 834, u"Walk to #huntmap#?" });
