// The words of houses that are for sale, and of the stable.
#include "demo/texts/DemoText.h"

// Level 80 is written into 1865, so that text has to follow by hand when the rule changes. The
// price in 932 comes in by name.
DEMO_TEXTS(HouseShop, { 16, 205, u"Minette" }, { 8, 10635, u"Houses for sale" }, { 8, 10645, u"Houses" },
    { 8, 10655, u"A second house is yours beside the first." }, { 8, 10665, u"gold" }, { 8, 10675, u"Buy" },
    { 8, 2938, u"A house of your own" }, { 21, 932, u"Shall it be yours? #itemname#, for #money# gold." },
    { 7, 1865, u"Houses are sold to those of level 80 and above." });

DEMO_TEXTS(MarketDetails, { 8, 10685, u"Star stones" });

DEMO_TEXTS(WonderTree, { 6, 435, u"Wonder tree" });

// The two texts are the two directions: 1894 for a mount put into the stable, 1895 for one gone
// back to the book.
DEMO_TEXTS(Stable, { 7, 1894, u"In your stable now: #itemname#" }, { 7, 1895, u"Back in your book: #itemname#" });
