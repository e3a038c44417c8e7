/*
 * Registers the texts of a fair: its people, games of chance, a hunt, shops, a timetable and a
 * task for the whole server. Some names stand in more than one table, because each table is
 * written to a file of its own and none refers to another. Whoever renames a person or a thing has
 * to look for it in all lists.
 */
#include "demo/texts/DemoText.h"

DEMO_TEXTS(FairPeople, { 16, 77, u"Brother Anselm" }, { 16, 87, u"Livia" }, { 16, 97, u"Old Quentin" },
    { 16, 107, u"Lucky Lukas" });

// "Prize chest" is 357 in table 6 and 70707 in table 8; change both together. The same goes for
// "Begin anew", which is in tables 8 and 21.
DEMO_TEXTS(GamesOfChance, { 6, 357, u"Prize chest" }, { 6, 387, u"Card ticket" }, { 6, 397, u"Fair coin" },
    { 8, 70707, u"Prize chest" }, { 8, 70717, u"Open one" }, { 8, 70727, u"Begin anew" },
    { 8, 70737, u"Lukas' lucky reel" }, { 8, 70747, u"Start" }, { 8, 70757, u"Stop" },
    { 8, 70767, u"Three fair coins a turn" }, { 8, 70777, u"Your tickets" },
    { 21, 1343, u"Close all places of the board? What you have won stays yours." }, { 21, 1349, u"Begin anew" },
    { 21, 1345, u"All places are open. Begin with a new board?" }, { 21, 1348, u"A full board" },
    { 21, 1351, u"No chest left" }, { 21, 1347, u"You have no chest left. Look for one in the shop?" },
    { 7, 1271, u"The reel still turns." });

// After a win there are three ways on: 5400 offers another round, 5403 says that it was the last,
// and 5405 that something is needed first. In all three #item# is the prize and #num# its amount,
// while #item2# is what the next round takes.
DEMO_TEXTS(CardGame, { 8, 5397, u"Pick a card!" }, { 8, 5398, u"A draw takes a ticket." },
    { 8, 5399, u"Let us see ..." }, { 8, 5400, u"You have won #item# x #num#! Go on with another #item2#?" },
    { 8, 5401, u"Go on" }, { 8, 5402, u"Stop here" },
    { 8, 5403, u"You have won #item# x #num#! That was the last round." },
    { 8, 5405, u"You have won #item# x #num#! To go on, you need another #item2#." }, { 8, 5396, u"Get one" },
    { 8, 2130, u"Play again" }, { 8, 2131, u"Enough" }, { 7, 2115, u"You need a ticket: #item#." });

DEMO_TEXTS(Hunt, { 8, 4925, u"#eventname#" }, { 8, 4926, u"Around #mapname#, all hunt together." }, { 8, 4930, u"#" },
    { 8, 5058, u"Well done! The woods are safe again." }, { 8, 5059, u"Too many have got away this time." },
    { 8, 5061, u"Your place: #rank#" }, { 8, 5062, u"Points: #score#, beaten: #killnum#" },
    { 8, 5063, u"Experience: #exp#" }, { 8, 2899, u"#itemname# x #num#" }, { 8, 5073, u"(gone)" },
    { 8, 70787, u"Where it is" }, { 8, 70797, u"All" }, { 8, 70799, u"The great hunt has begun!" },
    { 8, 70807, u"You" }, { 7, 2923, u"Game master" });

// Each kind of points has a long and a short name: 1251 and 70827 for the guild, 1388 and 70837
// for battles, 1447 and 70847 for fishing, 2060 and 70857 for the bank.
DEMO_TEXTS(PointShop, { 16, 486, u"Your deeds are money here." }, { 8, 1251, u"The guild's points" },
    { 8, 1388, u"Points from battles" }, { 8, 1447, u"Points from fishing" }, { 8, 2060, u"Points of the bank" },
    { 8, 70817, u"Old Quentin's shop" }, { 8, 70827, u"Guild" }, { 8, 70837, u"Battles" }, { 8, 70847, u"Fishing" },
    { 8, 70857, u"Bank" }, { 8, 70867, u"Your points" }, { 8, 70877, u"How many" }, { 8, 70887, u"Take it" },
    { 7, 825, u"You do not have enough points." }, { 7, 843, u"You do not have enough points." });

// The level 95 is written out in two texts, 1359 in table 1 and 1312 in table 7, and both must
// name the same level. Livia's name at 1358 is also in FairPeople, as 87 in table 16.
DEMO_TEXTS(SaleEvents, { 8, 70307, u"The fair collects" }, { 8, 70317, u"Give" }, { 8, 70327, u"Who spends most" },
    { 8, 70337, u"Last month" }, { 8, 70347, u"You have chosen" }, { 8, 70357, u"For each" }, { 8, 70367, u"How many" },
    { 8, 70377, u"Together" }, { 8, 70387, u"Your place" }, { 8, 70397, u"You have spent" },
    { 8, 70407, u"Bread for those who dig." }, { 8, 70417, u"For sore hands." },
    { 8, 70427, u"It buys the stones for the rim." }, { 8, 70437, u"For a long day." },
    { 8, 70447, u"For the longest day." }, { 8, 70457, u"Cut from the oldest oak." }, { 8, 70467, u"Loud, but sure." },
    { 8, 70477,
        u"Ashgrove digs a new well. Whatever you buy from me pays for it, and the village remembers who gave." },
    { 8, 70487, u"A sale" }, { 8, 2951, u"#itemname#" }, { 21, 943, u"The fair" },
    { 21, 1334, u"Buy #itemname# x #num# for the new well?" }, { 21, 944, u"Buy #itemname# x #num#?" },
    { 1, 1358, u"Livia" }, { 1, 1359, u"I have brought things from far away. Travellers of level 95 may buy them." },
    { 7, 1312, u"That is for travellers of level 95 and above." }, { 8, 2623, u"Gold" });

// An entry takes four ids in steps of ten: title, hours and two lines, so the next one begins 40
// higher: 70507, 70547, 70587, 70627. The last has a single line, 70647. The hours are plain words
// without places to fill, so a new time has to be written here by hand.
DEMO_TEXTS(Timetable, { 8, 4975, u"What is on" }, { 8, 4976, u"By time" }, { 8, 4977, u"By name" },
    { 8, 4978, u"News " }, { 8, 5056, u"Nothing is on right now." }, { 8, 70507, u"Elin's riddles" },
    { 8, 70517, u"All day" }, { 8, 70527, u"Elin asks riddles in her quiz room." },
    { 8, 70537, u"Whoever knows the answer gets 500 gold." }, { 8, 70547, u"Furniture sale" },
    { 8, 70557, u"8:00 - 20:00" }, { 8, 70567, u"Wenzel shows his best chairs." }, { 8, 70577, u"Go and see" },
    { 8, 70587, u"Market day" }, { 8, 70597, u"14:00 - 18:00" }, { 8, 70607, u"Everybody sells, everybody buys." },
    { 8, 70617, u"At the weekend only." }, { 8, 70627, u"Tales at the well" }, { 8, 70637, u"20:00 - 23:00" },
    { 8, 70647, u"Old Tomas tells of the barrow king." });

// 6005 ends with a colon and 6027 begins with a small letter, so that they read as one sentence:
// "All together: dig the new well of Ashgrove!" In 6006 the digit ties a thing to its amount:
// #ITEMNAME1# goes with #ITEMNUM1#, #ITEMNAME2# with #ITEMNUM2#. 6009 and 6011 are headings, each
// followed by its sentence at the next id.
DEMO_TEXTS(ServerMission, { 8, 6005, u"All together:" }, { 8, 6027, u"dig the new well of Ashgrove!" },
    { 8, 6006, u"When it is done, everybody gets #ITEMNAME1# x #ITEMNUM1# and #ITEMNAME2# x #ITEMNUM2#." },
    { 8, 6236, u"A new task begins today." }, { 8, 6043, u"There is no task for all at present." },
    { 8, 6009, u"It is done!" }, { 8, 6010, u"The task of all is done. Thank you!" }, { 8, 6011, u"Too late" },
    { 8, 6012, u"Time is over, and the task was not done." }, { 8, 70657, u"The task of all" },
    { 8, 70667, u"How far it is" }, { 8, 70677, u"Who has helped most" }, { 8, 70687, u"For your help" },
    { 8, 70697, u"Take it" }, { 7, 266, u"There is no room in your bag." });
