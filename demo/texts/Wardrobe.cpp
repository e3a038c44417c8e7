// What the hero shows himself in, and the collectors who pay with points.
#include "demo/texts/DemoText.h"

// The classes run against their numbers: 7049 is D, 7048 C, 7047 B, 7046 A and 7045 S, so a step
// up in class is a step down in number. Several texts stand here twice, such as 7/1119 and 7/1409
// or 21/818 and 21/989, and both copies need the same change. In the questions about giving,
// #money# is the price of having the piece back, not of giving it.
DEMO_TEXTS(ShapeBooks, { 8, 12906, u"Show it" }, { 8, 12916, u"To the keeper" }, { 8, 12926, u"To Marcus" },
    { 8, 12936, u"Mounts of the world" }, { 8, 12946, u"Into the stable" }, { 8, 12956, u"Masks and more" },
    { 8, 12966, u"Hats and coats" }, { 8, 12976, u"Your keys" }, { 8, 7049, u"Class D" }, { 8, 7048, u"Class C" },
    { 8, 7047, u"Class B" }, { 8, 7046, u"Class A" }, { 8, 7045, u"Class S" }, { 17, 5982, u"Of the season" },
    { 8, 4469, u"Your stable" }, { 7, 3287, u"Shall everybody see this one, whatever you wear?" },
    { 7, 3288, u"You are showing it just now. Take it out all the same?" }, { 7, 3284, u"That cannot be shown now." },
    { 7, 3285, u"Only what is in your collection can be shown." }, { 7, 3292, u"It does not suit you." },
    { 21, 1166, u"Bring #itemname# into your stable?" }, { 21, 817, u"Take this mount out? It costs #money# gold." },
    { 21, 818, u"Give #itemname# to the collection? To have it back will cost #money# gold." },
    { 21, 1104, u"Take it out? It costs #money# gold." },
    { 21, 989, u"Give #itemname# to the collection? To have it back will cost #money# gold." },
    { 21, 990, u"Take this piece out? It costs #money# gold." },
    { 7, 1151, u"You have no mount that the collection still wants." },
    { 7, 1432, u"You carry nothing that the collection still wants." }, { 7, 1424, u"First choose something." },
    { 7, 1119, u"You do not have that any more." }, { 7, 1409, u"You do not have that any more." },
    { 7, 1411, u"You do not have enough money." }, { 7, 222, u"That cannot be used." },
    { 7, 1956, u"#itemname# opens the way. You have #itemnum# of them left." });

// The two questions about giving something away differ in one letter of their placeholder: 21/668
// has #itemname#, 21/1101 has #Itemname#. Keep each as it is when the wording changes.
DEMO_TEXTS(PointCollectors, { 16, 106, u"Groom" }, { 16, 116, u"Jewel lover" }, { 1, 891, u"Points for mounts" },
    { 1, 892, u"Hamid" }, { 1, 893, u"I look after all that carries a saddle. Do you have one to spare?" },
    { 1, 895, u"That is nothing for me." }, { 1, 1714, u"Earrings? Bracelets? The finer the work, the more I give." },
    { 8, 4213, u"Points for jewellery" }, { 8, 4214, u"Felicity" }, { 8, 4215, u"This jewel" },
    { 8, 12986, u"This mount" }, { 8, 12996, u"Points for it" }, { 8, 14026, u"Points you have" },
    { 8, 14036, u"Next one" }, { 8, 14046, u"Give it" }, { 21, 668, u"Give #itemname# away for points?" },
    { 21, 669, u"Points for mounts" }, { 21, 1101, u"Give #Itemname# away for points?" },
    { 7, 3305, u"You have earned %d points." });

// These share the first number 3 with the classes in ItemClasses of World.cpp, so a new class
// needs a number that is free in both tables.
DEMO_TEXTS(WardrobeClasses, { 3, 110, u"Mount" }, { 3, 69, u"Hat" }, { 3, 8, u"Mask" }, { 3, 71, u"Coat" },
    { 3, 91, u"Key" }, { 3, 6376, u"Earring" });

// The numbers jump about, from 4248 to 4201 and back to 4249, so the number of a mark cannot be
// worked out from its place in the row.
DEMO_TEXTS(BookMarks, { 8, 4248, u"Mounts" }, { 8, 4201, u"Masks" }, { 8, 4249, u"Clothes" }, { 8, 4533, u"Keys" },
    { 8, 7307, u"Weapons" }, { 8, 7308, u"Armour" }, { 8, 7309, u"Jewels" });

// Each title is here twice, under 6 and under 3, in different words. That shows on the screen
// which of the two entries was used: "Friend of the Foxes" is 6/5106, "Fox Friend" is 3/14114.
DEMO_TEXTS(ThingsOfTitles, { 6, 5106, u"Friend of the Foxes" }, { 6, 5116, u"Lantern Bearer" },
    { 3, 14114, u"Fox Friend" }, { 3, 14115, u"Bearer of Lanterns" });
