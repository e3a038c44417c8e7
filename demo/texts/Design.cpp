/*
 * Registers the texts for changing the look of a village, and those of a ranking of defenders.
 */
#include "demo/texts/DemoText.h"

// A title and its question are neighbours in table 21: 4 with 5 for putting something up, 877 with
// 878 for taking it away. The groups are 979 to 987 in table 8, and the things to put up are 461
// to 470 in table 6. Names between # marks are places to fill and must keep their spelling.
DEMO_TEXTS(VillageDesign, { 8, 72003, u"The look of the village" }, { 8, 72013, u"Put up" },
    { 8, 72023, u"What stands there" }, { 8, 72033, u"Take away" }, { 8, 688, u"Place" }, { 8, 979, u"Houses" },
    { 8, 980, u"Streets" }, { 8, 981, u"Healing" }, { 8, 982, u"Learning" }, { 8, 983, u"Farming" },
    { 8, 984, u"Crafts" }, { 8, 985, u"Trade" }, { 8, 986, u"Stores" }, { 8, 987, u"Trees" }, { 6, 461, u"Oak" },
    { 6, 462, u"Birch" }, { 6, 463, u"Pine" }, { 6, 464, u"Haystack" }, { 6, 465, u"Well" }, { 6, 466, u"Stall" },
    { 6, 467, u"Bench" }, { 6, 468, u"Cart" }, { 6, 469, u"Signpost" }, { 6, 470, u"Street lamp" }, { 11, 29, u"%s\n" },
    { 11, 30, u"%d gold" }, { 7, 280, u"Nothing can stand there." }, { 7, 281, u"It stands." },
    { 7, 1222, u"The village has too little money." }, { 21, 4, u"Put up" },
    { 21, 5, u"That costs %d gold. Shall it stand there?" }, { 21, 877, u"Take away" },
    { 21, 878, u"Take away no. #sofumnum#, #sofumname#, for #fee# gold?" });

DEMO_TEXTS(
    Defenders, { 8, 6823, u"Who holds out best" }, { 8, 6862, u"Rank" }, { 8, 6863, u"Name" }, { 8, 6864, u"Points" });
