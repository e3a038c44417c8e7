/*
 * Gives the words for finding one's way: the map of the world, the list of villages, remembered
 * places and travel by menu. Names and numbers of places come in through gaps, so the same
 * sentence serves for any place. The refusals stand beside the labels of the window they belong
 * to.
 */
#include "demo/texts/DemoText.h"

// "From level %d on" includes the level itself: with 20, a hero of level 20 may go in. The percent
// sign after #alpha# is single because a mark stands before it, not a % placeholder.
DEMO_TEXTS(WorldMapWindow, { 8, 9200, u"Map of the world" }, { 8, 9201, u"Farther" }, { 8, 9202, u"Full" },
    { 8, 9203, u"Warp there" }, { 8, 9204, u"Walk there" }, { 8, 4207, u"Look through the map" },
    { 8, 4208, u"Make the map clearer" }, { 8, 4209, u"Show the whole window again" },
    { 8, 4210, u"#alpha#% can be looked through" }, { 7, 516, u"There is no map of this place." },
    { 7, 912, u"Not while you fight." }, { 7, 1121, u"This place is for heroes from level %d on." },
    { 7, 1981, u"Nobody knows the way there." });

// The three lines of the ranking are not filled in the same way: 40 and 42 use marks, 41 takes a
// number, a name and a share in that order, so 3, Millbrook and 12.5 give "3. Millbrook - 12.5%".
DEMO_TEXTS(VillageWindow, { 8, 9210, u"Villages" }, { 8, 9211, u"Your favourites" }, { 8, 9212, u"Sorted by name" },
    { 8, 9213, u"Remember" }, { 8, 9214, u"Forget" }, { 8, 764, u"All villages" }, { 8, 806, u"Reputation" },
    { 8, 282, u"Taxes" }, { 8, 807, u"Level of the town hall" }, { 8, 808, u"Loyalty" }, { 8, 2706, u"Founded" },
    { 8, 809, u"People who are there" }, { 8, 508, u"Market" }, { 8, 505, u"Bank" }, { 8, 512, u"Guild hall" },
    { 8, 506, u"Warp station" }, { 8, 510, u"Hospital" }, { 8, 511, u"Arena" }, { 8, 1149, u"Training" },
    { 8, 1858, u"Barter post" }, { 8, 802, u"Choose what you want to know of the villages." },
    { 8, 803, u"%s: asking around ..." }, { 8, 629, u"unknown" }, { 8, 630, u"level %d" }, { 8, 642, u"points" },
    { 8, 229, u"gold" }, { 11, 40, u"#index#. #mapname#: #usernum# people" }, { 11, 41, u"%d. %s - %.1f%%" },
    { 11, 42, u"#index#. #mapname#: #price# gold" }, { 21, 284, u"Villages" }, { 21, 285, u"Choose a village first." },
    { 21, 248, u"Villages" }, { 21, 345, u"Nobody can be brought there." }, { 21, 501, u"Travel" },
    { 21, 332, u"Do you want to go to %s?" });

// Entry 6218 has real line breaks, \r\n with single backslashes, and so makes three lines by
// itself. The quotation marks around #bookmark# are escaped because they belong to the text.
DEMO_TEXTS(RememberedPlaces, { 8, 9968, u"Places that you remember" }, { 8, 9969, u"Warp" }, { 8, 9970, u"Walk" },
    { 8, 9971, u"Remember" }, { 8, 9972, u"Rename" }, { 8, 9973, u"Forget" }, { 8, 9974, u"What is it to be called?" },
    { 8, 9975, u"Do you want to forget this place?" }, { 8, 9976, u"Places" }, { 8, 5299, u"All about them" },
    { 8, 4180, u"free" }, { 8, 4279, u"free" },
    { 8, 4278, u"Choose a free line to remember the place where you stand." },
    { 8, 6218, u"#bookmark#\r\n#mapname1#, at #x_coor#, #y_coor#\r\nFor heroes of level #level2# and above" },
    { 8, 4177, u"Remember this place" }, { 8, 4185, u"You stand here:" },
    { 8, 4186, u"#mapname2#, at #x_coor#, #y_coor#" }, { 8, 4189, u"" }, { 8, 4191, u"Remember it longer" },
    { 8, 4192, u"Your place:" }, { 8, 4193, u"#bookmark#" }, { 8, 4194, u"" },
    { 7, 1737, u"You remember nothing new." }, { 7, 1740, u"Nothing has changed." },
    { 7, 1738, u"You will remember #mapname1# #mapname2# (#x_coor#, #y_coor#)." },
    { 7, 1739, u"You will remember \"#bookmark#\"." }, { 7, 1741, u"\"#bookmark#\" is forgotten." },
    { 7, 1742, u"The place stays in your list." }, { 7, 1782, u"Choose a line first." },
    { 7, 1783, u"Choose a place first." }, { 7, 1784, u"Choose a place first." },
    { 7, 1789, u"The place has a new name." }, { 7, 1790, u"The place keeps its name." },
    { 7, 3113, u"This place cannot be remembered." }, { 7, 3171, u"Nobody can come back here by himself." },
    { 21, 1123, u"Dungeons change. Remember this place anyway?" });

// The places are in lower case and bring their article along, so they fit into a sentence: "Do you
// want to go to the large square?" The houses on trial have 21 as their first number, not 8 like
// the other places.
DEMO_TEXTS(TravelByMenu, { 8, 5413, u"the harbour's gate" }, { 8, 5414, u"the harbour's market" },
    { 21, 1141, u"the houses on trial" }, { 8, 1511, u"the field before the city" }, { 8, 1512, u"the large square" },
    { 8, 1513, u"the city's market" }, { 8, 5415, u"the harbour's second market" }, { 8, 5416, u"the league's field" },
    { 8, 5417, u"Travel in a moment" }, { 7, 1863, u"No battlefield can be reached from here." },
    { 7, 3241, u"Not while you are on the stages." });
