/*
 * Gives the houses of a town their words: captions, greetings, refusals and the questions asked
 * before money is spent. A table serves one house or one kind of page, and a last one greets
 * whoever enters a village. The first number of a row is needed as well as the second: 11, 1 is
 * "Craft" while 3, 1 is "Hero". Texts with #names# often hold a plain percent sign, so they must
 * not be used as printf formats.
 */
#include "demo/texts/DemoText.h"

// "\\r" puts two characters into the text, a backslash and an r, not a carriage return; whoever
// shows these rows has to turn them into a line break. Row 8, 468 is a percent sign alone, to be
// put after a figure and not to be read as a format. Row 11, 39 is nothing but %s and passes on
// what it is given.
DEMO_TEXTS(Buildings, { 8, 509, u"City hall" }, { 8, 1230, u"Warehouse" }, { 11, 39, u"%s" }, { 11, 1, u"Craft" },
    { 11, 2, u"Trade" }, { 11, 3, u"Learning" }, { 11, 4, u"Safety" }, { 11, 5, u"Health" }, { 8, 468, u"%" },
    { 0, 160, u"People: #curpopnum# of #popnum#\\r" }, { 0, 161, u"Stores: #curfood#\\r" },
    { 0, 162, u"Harvest: #food#\\r" }, { 0, 163, u"How well it fares: #villagepoint#%" }, { 8, 1623, u"Its quest" },
    { 21, 244, u"Market" }, { 21, 245, u"Come back when you have seen more." }, { 8, 268, u"About" },
    { 8, 774, u"Back" }, { 8, 264, u"Owner" }, { 11, 45, u"That is for the owner alone." },
    { 3, 5198, u"The town has no ruler today." }, { 3, 5163, u"The town has a new ruler in %d days." },
    { 0, 165, u"That cannot be done." }, { 0, 166, u"You cannot do that here." }, { 0, 167, u"It is done." });

// There are two ways to charge: a share in percent (56) and gold for each level (57), with their
// units in 5991 and 3034. The limits 1% to 10% and 10 to 100 gold are part of the sentences. Row
// 56 must be shown as it is: printf would take the "% a" in "1% and" for a conversion and look for
// a number that nobody passed.
DEMO_TEXTS(BuildingPages, { 8, 9300, u"Fee" }, { 8, 9301, u"Owner" }, { 8, 9302, u"Money" }, { 8, 9303, u"Taxes" },
    { 8, 9304, u"What visitors pay" }, { 8, 9305, u"Set the fee" }, { 8, 9306, u"Amount" }, { 8, 9307, u"Pay taxes" },
    { 8, 9308, u"Good to know" }, { 8, 547, u"When" }, { 8, 788, u"How much" }, { 8, 1227, u"Year #year#" },
    { 8, 563, u"Fee" }, { 8, 3034, u"Gold for each level" }, { 8, 5991, u"%" },
    { 11, 56, u"A fee between 1% and 10% is fair. Taxes come out of what the house has earned." },
    { 11, 57, u"A fee between 10 and 100 gold for each level." }, { 11, 43, u"How much do you want to pay?" },
    { 11, 44, u"No house may take so much, or so little." });

// Row 1566 takes the fee first and then what reaches the account. Both are %s, so the amounts have
// to come as finished text, and nothing but the order tells them apart.
DEMO_TEXTS(Bank, { 8, 752, u"Account" },
    { 11, 46, u"Good day! Your money is safe here, also when the wolves are out." }, { 8, 9310, u"Your account" },
    { 8, 9311, u"In your account" }, { 8, 9312, u"In your purse" }, { 8, 9313, u"How much?" }, { 8, 9314, u"Our fee" },
    { 8, 9315, u"Pay in" }, { 8, 9316, u"Pay in all" }, { 8, 9317, u"Take out" }, { 8, 9318, u"Take out all" },
    { 11, 47, u"Your purse is empty." }, { 11, 48, u"You do not carry that much." },
    { 11, 49, u"How much do you want to pay in?" }, { 11, 50, u"There is not that much in your account." },
    { 11, 51, u"How much do you want to take out?" }, { 8, 260, u"Pay in all" },
    { 21, 1566, u"Our fee is %s gold, and %s gold go into your account. Shall we?" });

// Lack of room has two texts: 246 is for leaving something here, 247 for taking it back into the
// bag. Mixing them up would send the player to clear the wrong place.
DEMO_TEXTS(Warehouse, { 8, 1238, u"Storage" },
    { 11, 245, u"Leave here what weighs you down. Nothing gets lost with us." }, { 8, 9320, u"What lies here" },
    { 8, 9321, u"How many" }, { 8, 9322, u"Take it back" }, { 8, 9323, u"Leave it here" },
    { 11, 61, u"You do not have so many." }, { 11, 7, u"You do not have enough money." },
    { 11, 246, u"There is no room left here." }, { 11, 247, u"You have no room in your bag." },
    { 11, 248, u"We do not take that." }, { 11, 249, u"We keep a good eye on it." }, { 11, 250, u"Come back later." },
    { 11, 251, u"There you are!" }, { 11, 252, u"It is done." }, { 11, 253, u"It is not here any more." },
    { 7, 1439, u"You are trading that." }, { 8, 7176, u"You will need that yet." });

// The fee is told in two ways. Rows 500, 503 and 504 add it on top and take a number with a
// fraction, a character and a whole number: 2.5, '%' and 40 give "A fee of 2.5% comes on top: 40
// gold." In rows 510 and 511 the fee is a part of #cost#, so that sum must contain it already: 500
// gold, 50 of them the fee.
DEMO_TEXTS(Hospital, { 8, 829, u"Cures" }, { 8, 105, u"Awaken" }, { 8, 106, u"Heal" },
    { 11, 28, u"Sit down. What hurts?" }, { 11, 164, u"There is medicine for the road, too." },
    { 11, 167, u"Whoever fell in battle can be awakened here." }, { 11, 168, u"Whoever is hurt can be healed here." },
    { 11, 26, u"I give you %d gold for each." }, { 11, 27, u"That is %s." }, { 8, 9330, u"Each" },
    { 8, 9331, u"Together" }, { 8, 9332, u"Heal all" }, { 8, 9333, u"Awaken all" }, { 8, 483, u"Level" },
    { 8, 830, u"Rank" }, { 8, 544, u"Name" }, { 8, 831, u"Price" }, { 8, 832, u"Price" }, { 3, 1, u"Hero" },
    { 8, 3038, u"#grade#" }, { 11, 296, u"Level #curlevel#\\rExperience: #curexp#\\rDamage: #minpower# - #maxpower#" },
    { 8, 14, u"Awaken all" }, { 8, 15, u"Awaken" }, { 21, 500, u"A fee of %3.1f%c comes on top: %d gold. Shall we?" },
    { 21, 503, u"A fee of %3.1f%c comes on top: %d gold. Shall we?" },
    { 21, 504, u"A fee of %3.1f%c comes on top: %d gold. Shall we?" },
    { 21, 510, u"To awaken #solnum# of your people costs #cost# gold, #fee# of them our fee. Shall we?" },
    { 21, 511, u"To heal #solnum# of your people costs #cost# gold, #fee# of them our fee. Shall we?" },
    { 11, 83, u"You are too far away." }, { 11, 84, u"Nobody needs that." }, { 11, 85, u"He is beyond our help." },
    { 8, 7177, u"You will need that yet." }, { 6, 2000, u"Healing salve" }, { 6, 2153, u"Healer's flask" },
    { 6, 2040, u"Bandage" }, { 6, 2070, u"Fever tea" });

// The long question is two literals which the compiler joins; without the blank at the end of the
// first it would read "in all.Shall we?". The text adds nothing up, so #totalfee# has to be given
// as the sum of the other two: 30 here and 20 there make 50.
DEMO_TEXTS(WarpStation, { 18, 2, u"Millbrook" }, { 8, 749, u"Journeys" },
    { 11, 178, u"One step, and you are in another town. Where to?" }, { 8, 9340, u"Take me there" },
    { 21, 502, u"You are there already." },
    { 21, 508,
        u"From #fromvillage# to #tovillage#: #fromfee# gold here, #tofee# gold there, #totalfee# gold in all. "
        u"Shall we?" },
    { 11, 67, u"You do not have enough money." }, { 11, 122, u"That gate is closed today. You have paid nothing." });

// Row 542 builds a day from three gaps, while row 82 expects it finished in a single #date#.
// "nobody" starts with a small letter because it stands in the place of a name, not as a sentence.
DEMO_TEXTS(CityHall, { 11, 55, u"Welcome to the city hall." }, { 8, 753, u"Who rules" }, { 8, 754, u"Treasury" },
    { 8, 9350, u"The town is ruled by" }, { 8, 9351, u"Guild" }, { 8, 9352, u"Since" },
    { 8, 9353, u"Who wants to rule" }, { 8, 9354, u"Its offer" }, { 8, 9355, u"Apply for your guild" },
    { 8, 9356, u"Income and expenses" }, { 8, 548, u"About" }, { 8, 549, u"Gold" }, { 8, 542, u"#year#/#month#/#day#" },
    { 0, 78, u"nobody" },
    { 0, 79,
        u"No guild has applied. Whoever offers the most points rules the town from the first day of the next year on." },
    { 0, 80, u"#guildname# (No. #guildnum#)" }, { 0, 81, u"#guildpoint# points" },
    { 0, 82, u"The guild has applied on #date#." }, { 8, 552, u"%s: built" }, { 8, 554, u"Taxes" },
    { 8, 557, u"Upkeep" }, { 8, 558, u"Harvest" }, { 7, 1123, u"Only the head of a guild can apply." },
    { 7, 277, u"Only the ruler of the town may do that." });

// The last two rows exclude each other: 545 needs a price of the market's own, 551 is for things
// without one. #Price# has a capital P, unlike #itemprice# in the Market table.
DEMO_TEXTS(MarketSearch, { 8, 1562, u"Trading post" },
    { 8, 1140, u"What do you need? Choose a kind, or write a part of its name." },
    { 8, 545, u"The market itself sells it for #Price# gold." }, { 8, 551, u"Only other players sell this." });

DEMO_TEXTS(GuildHouse, { 8, 1755, u"Guild house" }, { 8, 1756, u"Store" });

// Row 21, 9 asks with the price of a single piece: 5 pieces at 20 read "for 20 gold each", and the
// sum of 100 is not named. Row 298 takes a rate, a character and an amount, so 3.0, '%' and 6 give
// "Our fee is 3.0%, that makes 6 gold." The percent sign comes in as the %c and is not part of the
// text.
DEMO_TEXTS(Market, { 11, 60, u"Everybody sells here, and everybody buys. What are you looking for?" },
    { 8, 9400, u"Kind" }, { 8, 9401, u"Thing" }, { 8, 9402, u"Made of" }, { 8, 9403, u"Your stall" },
    { 8, 9404, u"Prices" }, { 8, 9405, u"Offer it" }, { 0, 71, u"Asking around ..." },
    { 3, 3456, u"Nobody offers that." }, { 8, 156, u"Price" }, { 8, 702, u"any" }, { 8, 4773, u"" },
    { 8, 4774, u"offered" }, { 8, 5997, u"%s (%s)" }, { 11, 155, u"Choose an offer first." },
    { 11, 68, u"How many do you want?" }, { 8, 327, u"Buy" },
    { 21, 9, u"Buy #itemnum# x #itemname# for #itemprice# gold each?" }, { 7, 22, u"That cannot be sold." },
    { 11, 62, u"You offer that already." }, { 11, 63, u"How many do you offer?" }, { 11, 65, u"What does one cost?" },
    { 21, 299, u"Offer it" }, { 21, 298, u"Our fee is %3.1f%c, that makes %d gold. Shall we?" },
    { 7, 198, u"Choose something on your stall." }, { 7, 199, u"Choose something in your bag." },
    { 11, 8, u"That has just been sold." }, { 11, 19, u"You have no room in your bag." },
    { 0, 178, u"There you are! Anything else?" });

// "Its" points back to a village, so this line makes sense just after one that has named it.
DEMO_TEXTS(ArrivalInAVillage, { 7, 317, u"Its guild bids you welcome." });
