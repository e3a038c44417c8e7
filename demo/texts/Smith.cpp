// What the smiths and their windows say.
#include "demo/texts/DemoText.h"

// People stand under 16 and goods under 6. The questions about repairs name the mending kits in
// fixed words, so a new name for 6, 312 has to be carried over there.
DEMO_TEXTS(SmithNames, { 16, 51, u"Smith" }, { 16, 1969, u"Gerda, the tinker" }, { 6, 311, u"Whetstone" },
    { 6, 312, u"Mending kit" }, { 6, 314, u"Furniture wax" }, { 6, 313, u"Breaking chisel" });

// The numbers run without a gap from 9250 to 9262. 8, 1365 tells the player to press "Next", so
// that caption and that sentence must change together.
DEMO_TEXTS(SmithWindows, { 8, 9250, u"Strengthen" }, { 8, 9251, u"Item" }, { 8, 9252, u"Stones" }, { 8, 9253, u"+" },
    { 8, 9254, u"Next" }, { 8, 9255, u"Help" }, { 8, 9256, u"Workshop" }, { 8, 9257, u"Break up" },
    { 8, 9258, u"Examine" }, { 8, 9259, u"Choose what he wears, or something in the bag." }, { 8, 9260, u"This one" },
    { 8, 9261, u"All of it" }, { 8, 9262, u"Repair all" });

// 1366, 1367 and 1364 describe the need, the offer and the work going on, and take the same four
// marks. With sword, 3, 2 and whetstone, 1366 reads "sword +3 needs 2 x whetstone." The refusals
// keep a missing item (803) apart from missing stones (804).
DEMO_TEXTS(Strengthening, { 8, 1335, u"Put in what I shall make stronger." },
    { 8, 1364, u"#itemname1# +#rank1# is on the anvil, with #itemnum# x #itemname3# ..." },
    { 8, 1365, u"Drag something up from your bag, or press Next." },
    { 8, 1366, u"#itemname1# +#rank1# needs #itemnum# x #itemname3#." },
    { 8, 1367, u"#itemname1# +#rank1# gets stronger with #itemnum# x #itemname3#." },
    { 7, 126, u"First the item, then its stones." }, { 7, 497, u"It takes #itemname#." },
    { 7, 803, u"That is no longer in your bag." }, { 7, 804, u"The stones are no longer in your bag." },
    { 7, 805, u"That cannot be strengthened." }, { 7, 806, u"It cannot become any stronger." },
    { 7, 807, u"There is nothing that could be strengthened, or no stones." }, { 7, 808, u"That takes more stones." },
    { 7, 1147, u"That was made by hand: it stays as it is." }, { 7, 3050, u"That stays as it is." },
    { 7, 3667, u"That stays as it is." });

// Only 21, 1089 names an item; the two questions about repairing all take just the number of kits,
// one for what is carried and one for what is worn. 7, 80 is for things that can never be mended,
// 7, 81 for those that need no mending.
DEMO_TEXTS(Repairs, { 8, 4016, u"Repair" }, { 8, 4038, u"#Itemnum# x #ItemName#" },
    { 21, 1089, u"Repair #Itemname# for #Num# mending kits?" },
    { 21, 1391, u"Repair all that you carry for #Num# mending kits?" },
    { 21, 1090, u"Repair all that he wears for #Num# mending kits?" }, { 7, 753, u"Choose something first." },
    { 7, 80, u"That cannot be repaired." }, { 7, 81, u"That is as good as new." },
    { 7, 421, u"That does not go, or you lack what it takes." }, { 7, 1658, u"You have not enough to mend it with." },
    { 7, 1659, u"#itemname# is as good as new." }, { 7, 1660, u"All is as good as new." });

// 924 and 928 take the same five values, such as "sword (12 / 40) needs 3 x mending kit". The key
// 8, 928 is not 7, 928, which is a different text. 7, 420 and 7, 114 say the same and have to be
// reworded together.
DEMO_TEXTS(Workshop, { 8, 598, u"Item" }, { 8, 599, u"Kits" }, { 8, 600, u"Item" }, { 8, 601, u"Tool" },
    { 8, 3009, u"Item" }, { 8, 3010, u"Tool" }, { 8, 738, u"Put in what you want to repair." },
    { 8, 924, u"#repairname# (#cur# / #max#) needs #itemnum# x #itemname#." },
    { 8, 928, u"#repairname# (#cur# / #max#) is repaired with #itemnum# x #itemname#." },
    { 8, 925, u"You are mending #repairname# ..." }, { 8, 739, u"Put in what you want to take apart." },
    { 8, 922, u"#itembreakname# needs #itemnum# x #itemname#." },
    { 8, 923, u"#itembreakname# is taken apart with #itemnum# x #itemname#." },
    { 8, 3011, u"Put in what you want to examine." }, { 8, 3013, u"#itemname# is examined with #itemneed#." },
    { 7, 78, u"That is no longer in your bag." }, { 7, 79, u"The kits are no longer in your bag." },
    { 7, 82, u"First the item." }, { 7, 423, u"That is not enough." }, { 7, 1237, u"You are too tired." },
    { 7, 1754, u"There is nothing to repair, or nothing to mend it with." },
    { 7, 1755, u"There is nothing to take apart." }, { 7, 420, u"That cannot be taken apart." },
    { 7, 114, u"That cannot be taken apart." }, { 7, 1360, u"There is nothing to examine." });
