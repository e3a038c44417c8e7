// The menu of the item mall, and the cash exchange.
#include "demo/texts/DemoText.h"

// The two entries differ in their first number as well, 8 and 12, so a text is named by both
// numbers together.
DEMO_TEXTS(MallMenu, { 8, 13506, u"Cash exchange" }, { 12, 315, u"Item shop" });

// The captions continue MallMenu's 13506 in steps of ten, from 13516 to 13666. In 1352 a fee of 5
// percent that comes to 10 coins reads "The exchange keeps 5%: 10 coins. Offer it?", and 1396 adds
// the earlier price of gold. The least price of ten coins in 2953 is written in words, so a new
// limit needs a new text.
DEMO_TEXTS(CashExchange, { 8, 13516, u"Buy" }, { 8, 13526, u"Sell" }, { 8, 13536, u"Coins" },
    { 8, 5600, u"Offer gold or things to the others. They pay with coins." }, { 8, 229, u"gold" }, { 8, 4, u"Item" },
    { 8, 136, u"Number" }, { 8, 5737, u"Coins for you" }, { 8, 13546, u"Your coins" }, { 8, 13556, u"Sell gold" },
    { 8, 13566, u"Sell a thing" }, { 8, 13576, u"Gold" }, { 8, 13586, u"For how many coins" },
    { 8, 13596, u"Coins for each" }, { 8, 13606, u"Your offers" }, { 8, 13616, u"Sold: collect the coins" },
    { 8, 13626, u"Collect" }, { 8, 13636, u"Crystals for the item shop" }, { 8, 13646, u"Change" },
    { 8, 13656, u"Change coins" }, { 8, 13666, u"Take it back" }, { 12, 490, u"#ITEMGOLD# gold for #KZCOIN# coins" },
    { 7, 3157, u"You do not have so many coins." },
    { 7, 510, u"Choose something from your bag that can be sold here." }, { 7, 2953, u"Ask for at least ten coins." },
    { 21, 1395, u"Offer it" }, { 21, 1352, u"The exchange keeps #TEXPERCENT#%: #TEXKZCOIN# coins. Offer it?" },
    { 21, 1396,
        u"Gold stood at #PREMARKETTEX# before today's market. The exchange keeps #TEXPERCENT#%: #TEXKZCOIN# coins. Offer the gold?" });
