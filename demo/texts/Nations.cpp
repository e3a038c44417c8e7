/*
 * Holds what players read about nations: what one is, how guilds found, join, lead and leave it,
 * how nations become enemies or make peace, and what lies in the warehouse. The lists follow that
 * path, from the view of a nation through membership and the chief's table to war and store. In
 * group 21 a caption and its question are entries of their own, as 614 for "A new leader" and 615
 * for what is asked. A series that rises by tens from 14172 to 14362 runs through the first, third
 * and last list.
 */
#include "demo/texts/DemoText.h"

// 2730 takes eleven values in a fixed order, four strings and then seven integers; one left out
// shifts all that follow. Its \\r puts a backslash and the letter r into the text, not a carriage
// return, whereas \n in 2820 is a real line break.
DEMO_TEXTS(Nations, { 16, 192, u"Envoy" }, { 8, 1269, u"Guild" }, { 8, 1271, u"People" }, { 8, 1272, u"Village" },
    { 8, 1273, u"Nation" }, { 8, 1274, u"Capital" }, { 8, 1275, u"Leading guild" }, { 8, 1276, u"Chief" },
    { 8, 2730,
        u"%s, capital %s\\rLed by %s and its master %s\\rGuilds: %d of %d, people: %d\\rTreasury: %d\\rLevel %d, experience: %d of %d" },
    { 8, 1268,
        u"Your guild belongs to no nation. A guild of level 30 with a village can found one for #NationFee# gold." },
    { 8, 1348, u"Nations that stand against %s. Its capital is %s, and %s leads it." }, { 8, 1397, u"No." },
    { 8, 1900, u"Guild" }, { 8, 1901, u"About it" }, { 8, 1883, u"#guildname#, led by #guildchief#" },
    { 8, 1895, u"Level #guildlevel#, #member# of #maxmember#, #town#" }, { 8, 1290, u"Ask to join" },
    { 8, 1344, u"Be hostile" }, { 8, 1350, u"Make peace" }, { 21, 618, u"Hostility" },
    { 21, 619, u"Shall this nation be an enemy from now on?" }, { 21, 622, u"Peace costs %d gold. Shall we?" },
    { 8, 14172, u"My nation" }, { 8, 14182, u"All nations" }, { 8, 14192, u"Who is against us" },
    { 8, 2820, u"#itemname#\n#TCHAR# laid it down on #year#/#month#/#day#. It can be taken from #getday# on." },
    { 8, 14202, u"Warehouse" }, { 8, 14212, u"Nations" },
    { 8, 14222, u"Guilds that stand together are a nation. One of them leads, and its master is the chief." },
    { 8, 14232, u"Enemies" }, { 8, 14242, u"Hostile nations" });

// Level 30 is spelled out in 729 as it is in 1268 above, so another level means changing both,
// while the fee comes in through #NationFee#. In 760 the nation is passed first and its founder
// second; swapped, the sentence would still be formatted, but it would be false.
DEMO_TEXTS(NationMembership, { 8, 1286, u"Found a nation" }, { 8, 1287, u"Its name" },
    { 8, 1288, u"Founding a nation costs #NationFee# gold from the guild's purse." }, { 8, 1289, u"Lead it" },
    { 8, 1308, u"Invite a guild" }, { 8, 1309, u"Its master will be asked." }, { 8, 1310, u"Its name" },
    { 21, 602, u"A nation" }, { 21, 604, u"%s of %s asks your guild into a nation. Shall %s be your friends?" },
    { 8, 1940, u"A new nation" }, { 8, 1939, u"Your nation is founded!" }, { 7, 725, u"That cannot be." },
    { 7, 726, u"The guild's purse needs #NationFee# gold for that." }, { 7, 727, u"There is such a nation already." },
    { 7, 729, u"The guild needs level 30 for that." }, { 7, 734, u"A nation needs a village." },
    { 7, 737, u"%s cannot join." }, { 7, 738, u"There is no guild %s." }, { 7, 739, u"%s is in a nation already." },
    { 7, 740, u"%s has left the nation." }, { 7, 741, u"The nation is no more." },
    { 7, 742, u"Your guild belongs to %s now." }, { 7, 743, u"%s has joined the nation." },
    { 7, 744, u"The nation is full." }, { 7, 745, u"That guild is in a nation already." },
    { 7, 746, u"They do not want to." }, { 7, 747, u"That cannot be." }, { 7, 760, u"%s has been founded by %s." },
    { 7, 761, u"%s has been asked." }, { 7, 762, u"Your guild belongs to no nation any more." },
    { 7, 1489, u"Your nation needs another name." });

// The caption does not always have the lower number: 605 is the caption and 606 the question, but
// 857 is the sentence and 858 its caption.
DEMO_TEXTS(NationChief, { 8, 1313, u"Dissolve it" }, { 8, 1315, u"Let it lead" }, { 8, 1316, u"Send it away" },
    { 8, 1113, u"Change it" }, { 8, 1551, u"Nothing is posted." }, { 21, 605, u"Send a guild away" },
    { 21, 606, u"Shall %s leave the nation?" }, { 21, 607, u"Dissolve the nation" },
    { 21, 608, u"Shall %s be no more?" }, { 21, 614, u"A new leader" }, { 21, 615, u"Shall %s be the chief?" },
    { 21, 616, u"Leave the nation" }, { 21, 617, u"Shall your guild leave its nation?" }, { 21, 623, u"A new capital" },
    { 21, 624, u"Shall %s be the capital?" }, { 21, 625, u"Vote the chief out" },
    { 21, 626, u"Shall another guild lead?" }, { 21, 822, u"The nation wants %s for its capital. Do you agree?" },
    { 21, 857, u"The nation has reached level #nationlevel#." }, { 21, 858, u"Your nation grows" },
    { 7, 731, u"That guild leads the nation." }, { 7, 733, u"Your guild is in no nation." },
    { 7, 801, u"That guild has no village." }, { 7, 888, u"Not while nations are at war." },
    { 7, 909, u"The notice is posted." }, { 7, 910, u"The notice is changed." }, { 8, 14252, u"The chief's table" },
    { 8, 14262, u"Another leader" }, { 8, 14272, u"Send one away" }, { 8, 14282, u"Dissolve it" },
    { 8, 14292, u"Leave it" }, { 8, 14322, u"Vote out" }, { 8, 14332, u"New capital" }, { 8, 14342, u"Notice" });

// 781 and 782 tell of the same peace from its two sides, and each takes only the other party's
// name. 770 takes both names.
DEMO_TEXTS(NationWar, { 7, 770, u"%s and %s are enemies now." }, { 7, 771, u"You are enemies already." },
    { 7, 774, u"Your nation is at war." }, { 7, 780, u"Not now." }, { 7, 781, u"%s has made peace with you." },
    { 7, 782, u"You have made peace with %s." }, { 7, 786, u"The purse is too light for that." });

DEMO_TEXTS(NationStore, { 8, 14352, u"What the guilds of the nation have put together." },
    { 8, 14362, u"Take it back" }, { 7, 1216, u"Not while there are enemies." });
