// The item shop.
#include "demo/texts/DemoText.h"

// From 13006 on the numbers rise by ten and go on in the same steps in the next group, so 13146 is
// taken already. "crystals" is in lower case to follow an amount.
DEMO_TEXTS(ItemShop, { 8, 1944, u"crystals" }, { 8, 13006, u"Item shop" }, { 8, 13016, u"You have" },
    { 8, 13026, u"New in the shop" }, { 8, 13036, u"Hot this week" }, { 8, 13046, u"What others like" },
    { 8, 13056, u"Give" }, { 8, 13066, u"Front page" }, { 8, 13076, u"Healing" }, { 8, 13086, u"Gear" },
    { 8, 13096, u"Smithy" }, { 8, 13106, u"Home" }, { 8, 13116, u"Boxes" }, { 8, 13126, u"Tickets" },
    { 8, 13136, u"Food" }, { 8, 79215, u"A closer look" });

// The labels follow a sum: at 4 crystals each, 3 cost 12 together, and out of 20 there are 8 left.
// Buying and giving away have a question and an answer each.
DEMO_TEXTS(ItemShopOrder, { 8, 2019, u"#itemmoney# crystals" }, { 8, 13146, u"One costs" }, { 8, 13156, u"How many" },
    { 8, 13166, u"Together" }, { 8, 13176, u"Then you have" }, { 8, 13186, u"From" }, { 8, 13196, u"Account" },
    { 8, 13206, u"Character" }, { 8, 13216, u"A present" }, { 8, 13226, u"Go on" },
    { 8, 2018, u"#itemname# x #itemnum#" }, { 8, 2020, u"Paid with #buycheck#" }, { 8, 2023, u"crystals" },
    { 8, 2016, u"Buy it?" }, { 8, 2021, u"Give it away?" },
    { 21, 830, u"Thank you! It waits for you under \"Received things\"." }, { 21, 831, u"Your present is on its way." },
    { 21, 832, u"You do not have so many crystals." });

// "Yes" means opposite things in the last two questions: in 865 it gives the password up, in 866
// it keeps it. The six digits and the fifteen days are fixed words, not gaps.
DEMO_TEXTS(ItemShopPassword, { 8, 79232, u"Password" }, { 8, 79233, u"Nobody else buys with your crystals." },
    { 8, 79234, u"Set one" }, { 8, 79235, u"Take it away" }, { 8, 79236, u"You have forgotten it?" },
    { 8, 79237, u"Cancel it" }, { 8, 79238, u"Six digits" }, { 8, 79239, u"Once more" },
    { 21, 863, u"These are two numbers." }, { 21, 865, u"It is cancelled after fifteen days. Shall it be?" },
    { 21, 866, u"Will you keep your password after all?" });
