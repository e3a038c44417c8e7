// Packs, boxes, the cube, sockets and things that are joined.
#include "demo/texts/DemoText.h"

// The number before these, 6/321, is the pack in ItemNames of World.cpp, and 361 to 364 are the
// goods in TradePosts.cpp.
DEMO_TEXTS(WonderNames, { 6, 322, u"Small box" }, { 6, 323, u"Lucky bag" }, { 6, 324, u"Box of choice" },
    { 6, 21400, u"Jeweller's awl" }, { 6, 21410, u"Turning cube" });

// The two lines for a thing differ only in the price at the end: three loaves read "Bread x 3", or
// with a price of 40 "Bread x 3, for 40". The last text begins with its break mark, so it can be
// put straight behind another one.
DEMO_TEXTS(GotThings, { 8, 12815, u"You have got" }, { 8, 12816, u"About it" }, { 8, 12817, u"Enchant" },
    { 8, 695, u"#itemname# x #itemnum#" }, { 8, 694, u"#itemname# x #itemnum#, for #price#" },
    { 17, 27, u"\\rIt could be enchanted." });

// "x %d" is only the tail of a line, to stand behind a name.
DEMO_TEXTS(Packs, { 8, 12818, u"In it there is ..." }, { 8, 12819, u"Take one of these:" }, { 8, 420, u"Nothing." },
    { 8, 949, u"x %d" });

// Opening and breaking up have a set of texts each, often with the same words: 6923 and 7557, 6922
// and 7563, 6926 and 7562. Change both or the two tasks drift apart. The counts belong together in
// pairs: of fifty boxes with 48 opened, the lines read "You have opened 48." and "2 stay closed."
// Fifty is written into the text and follows no limit.
DEMO_TEXTS(ManyBoxes, { 8, 12820, u"Many boxes" }, { 8, 12821, u"Open" }, { 8, 12822, u"Break up" },
    { 8, 12823, u"Box" }, { 8, 12824, u"What was in them" }, { 8, 7555, u"Up to fifty at once" },
    { 8, 7556, u"Up to fifty at once" }, { 8, 6922, u"How many" }, { 8, 7563, u"How many" },
    { 8, 6923, u"Drag boxes up from your bag, or press Next." },
    { 8, 7557, u"Drag boxes up from your bag, or press Next." }, { 8, 6927, u"You open one after the other ..." },
    { 8, 7559, u"You take them apart ..." }, { 8, 6924, u"Open" }, { 8, 7558, u"Break up" },
    { 8, 6931, u"You have opened %d." }, { 8, 6928, u"%d stay closed." }, { 8, 6926, u"All of it is in your bag." },
    { 8, 7564, u"You have broken up %d." }, { 8, 7561, u"%d stay whole." }, { 8, 7562, u"All of it is in your bag." },
    { 8, 7560, u"What is left of them" }, { 7, 3613, u"You have no such boxes." }, { 7, 3615, u"Not in a fight!" });

// #Name1# is the thing before the turn and #Name2# what it has become; swapping them would turn
// the news round. The text for 12812 fixes the number of possible results at eight.
DEMO_TEXTS(TheCube, { 8, 12810, u"Search finds the next thing in your bag that the cube may turn; then turn it." },
    { 8, 12811, u"Turning cube" }, { 8, 12812, u"It becomes one of the eight around it." }, { 8, 12813, u"Search" },
    { 8, 12814, u"Turn" }, { 8, 12825, u"Close" }, { 7, 2943, u"#Name1# became #Name2#." },
    { 7, 850, u"The tree has nothing for you today." });

// The digits in the placeholders tell the things apart and do not count them: 5230 goes from
// #itemname1# straight to #itemname3#. In 5362 the total already includes the part for what is
// kept. With 5 and 2 it says that five are used, two of them for keeping, not seven.
DEMO_TEXTS(SocketWork, { 8, 12826, u"Material" }, { 8, 12827, u"Other" }, { 8, 12828, u"Roll" },
    { 8, 5206, u"New gifts for an old blade." }, { 8, 5259, u"Drag something up from your bag, or press Next." },
    { 8, 5230, u"#itemname1# needs #itemnum# x #itemname3#.\\r" },
    { 8, 5362, u"#itemname1# is set with #totalitemnum# x #itemname2#, #additemnum# of them for what is kept.\\r" },
    { 8, 5363, u"You are setting the stones ..." }, { 8, 5364, u"Keep" }, { 8, 5365, u"Its gifts now:\\r" },
    { 7, 2935, u"Nothing here could be set." }, { 7, 2936, u"The stones are set." }, { 7, 2937, u"First the item." },
    { 7, 2938, u"That has no sockets." }, { 21, 1248, u"What its sockets hold is lost. Go on?" },
    { 21, 1250, u"Sockets" }, { 21, 1251, u"Sockets that are filled: #Num#" }, { 21, 1268, u"Sockets" },
    { 21, 1269, u"What you have not marked to keep is lost. Go on?" });

// The numbers run without a gap from 4326 to 4332. Putting a name in the middle would push the
// later ones off their numbers.
DEMO_TEXTS(SocketGifts, { 17, 4326, u"Strength" }, { 17, 4327, u"Dexterity" }, { 17, 4328, u"Wits" },
    { 17, 4329, u"Vitality" }, { 17, 4330, u"Life" }, { 17, 4331, u"Defence" }, { 17, 4332, u"Mana" });

// "Join" stands under 12830 and under 5393, and a new wording has to go into both. The texts 12800
// and 12801 each describe one particular product, the salve and the staff, so they hold for no
// other.
DEMO_TEXTS(Joining, { 8, 12830, u"Join" }, { 8, 12831, u"What comes of it" }, { 8, 12832, u"What it takes" },
    { 8, 12800, u"Boiled down with a little flour, herbs become a salve." },
    { 8, 12801, u"Silver bands hold the ash together: a staff for a lifetime." }, { 8, 5393, u"Join" },
    { 8, 5395, u"Join these things? You cannot part them again." }, { 7, 2988, u"Some of it is missing." },
    { 8, 12833, u"Whose work is it?" }, { 8, 12834, u"Made by" }, { 8, 12835, u"On" });

DEMO_TEXTS(RareNewsOfTreasures, { 7, 635, u"The treasure has moved." }, { 7, 638, u"The map has become unreadable." },
    { 7, 639, u"Nothing is to be found at the moment." });
