// The collection books and what they earn.
#include "demo/texts/DemoText.h"

// 1563, 1564 and 1565 ask one question about a weapon, a piece of armour and a jewel, in the order
// of the captions 12870 to 12872, so a change of wording belongs in all three. 1407 and 1955 both
// report a gift, but 1955 also gives #itemnum#.
DEMO_TEXTS(CollectionBook, { 8, 12870, u"Weapons of the world" }, { 8, 12871, u"Armour of the world" },
    { 8, 12872, u"Jewellery of the world" }, { 8, 12873, u"The collection" }, { 8, 12874, u"Give something" },
    { 8, 12875, u"Take it out" }, { 8, 12876, u"What it earns" }, { 8, 12877, u"What is it?" },
    { 8, 12878, u"How it looks" }, { 8, 12879, u"You could give" }, { 8, 1913, u"A gift for the collection" },
    { 8, 2839, u"Out of the collection" },
    { 21, 1103, u"Give #itemname# to the collection? To have it back will cost #money# gold." },
    { 21, 1563, u"Take this weapon out? It costs #money# gold." },
    { 21, 1564, u"Take this piece of armour out? It costs #money# gold." },
    { 21, 1565, u"Take this jewel out? It costs #money# gold." }, { 7, 1071, u"You do not have enough money." },
    { 7, 1243, u"#itemname# is out of the collection." }, { 7, 1246, u"You do not have that any more." },
    { 7, 1386, u"First choose something." }, { 7, 1407, u"#itemname# is in your collection now." },
    { 7, 1759, u"You carry nothing that the collection still wants." },
    { 7, 1955, u"#itemname# is in your collection now: #itemnum#" },
    { 7, 3101, u"What you need for that is not there any more." });

// 7305 holds three groups of class, bonus and value, numbered 1 to 3 in their marks. The "\\r"
// between them is a backslash and the letter r in the finished text, not a carriage return, and
// has to stay doubled in the source. 7306 takes the part before the whole: 3 and 10 give "3 of
// 10". 12860 to 12862 have the first number 3, while 12863 beside them has 8.
DEMO_TEXTS(CollectionBonuses, { 8, 12880, u"What collections earn" }, { 8, 12881, u"All in all" },
    { 8, 12882, u"Sets" }, { 8, 12883, u"Complete" }, { 8, 7322, u"What" }, { 8, 7323, u"All" }, { 8, 7324, u"Near" },
    { 8, 7325, u"Far" }, { 8, 7326, u"Magic" }, { 8, 7327, u"Life" }, { 8, 7328, u"Mana" }, { 8, 7329, u"Strength" },
    { 8, 7330, u"Wits" }, { 8, 7331, u"Dexterity" }, { 8, 7332, u"Vitality" }, { 8, 7333, u"Least attack" },
    { 8, 7334, u"Greatest attack" }, { 8, 7335, u"Defence" }, { 8, 7336, u"Against magic" }, { 8, 7337, u"Critical" },
    { 8, 7338, u"Dodging" }, { 8, 7339, u"Aim" }, { 8, 7340, u"Aim of series" }, { 8, 7341, u"Power of skills" },
    { 8, 7342, u"Power of magic" }, { 8, 7343, u"Experience" }, { 8, 7344, u"Swift growth" }, { 8, 7345, u"All sets" },
    { 8, 7346, u"Complete ones" }, { 8, 7347, u"Begun ones" }, { 8, 7352, u"+#BuffValue#" }, { 8, 7306, u"%d of %d" },
    { 8, 7305,
        u"#classname1# #buffname1# +#buffvalue1#\\r#classname2# #buffname2# +#buffvalue2#\\r#classname3# #buffname3# +#buffvalue3#" },
    { 8, 12863, u"Everybody:" }, { 3, 12860, u"The village's first weapons" }, { 3, 12861, u"All in leather" },
    { 3, 12862, u"For a knight" });
