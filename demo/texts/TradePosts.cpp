// The trading post and the barter post.
#include "demo/texts/DemoText.h"

// These names are entries of their own. Two sentences of TradingPost spell the same four goods out
// again, 8/1563 and 11/260, so a good that is added or renamed here has to be changed there as
// well.
DEMO_TEXTS(TradeGoods, { 6, 361, u"Amber" }, { 6, 362, u"Salt" }, { 6, 363, u"Silk" }, { 6, 364, u"Pepper" });

// Two kinds of placeholder meet here. The %d places are filled by order: 3 and 20 make "Your
// permit: 3 trades, 20 minutes", and the same numbers swapped would still read well, so a
// rewording must keep trades before minutes. Names between # signs can move about in the sentence,
// but must keep their spelling.
DEMO_TEXTS(TradingPost, { 8, 1564, u"Trading" },
    { 8, 1563, u"Amber, salt, silk, pepper! What is rare is dear. Look in again tomorrow." },
    { 8, 12850, u"What there is" }, { 8, 12851, u"It costs" }, { 8, 70852, u"I give" }, { 8, 12853, u"Sell" },
    { 8, 1567, u"Your permit: %d trades, %d minutes" }, { 8, 4972, u"Our fee: #num# gold" },
    { 11, 260, u"I only deal in amber, salt, silk and pepper." }, { 11, 261, u"That is not asked for here." },
    { 11, 262, u"You need a permit for that." }, { 11, 263, u"That was enough for today." },
    { 11, 90, u"You do not have enough money." }, { 11, 264, u"#itemname#: yours for #money# gold." },
    { 11, 268, u"#itemname# x#number#: #money# gold for you." });

// "Worth %d" takes one whole number, while 7/1112 names its two values.
DEMO_TEXTS(BarterPost, { 8, 1856, u"Barter" },
    { 11, 276, u"No money changes hands here. Show me what you have, and choose something for it." },
    { 8, 12854, u"What you want" }, { 8, 12855, u"We take" }, { 8, 12856, u"Worth" }, { 8, 12857, u"For" },
    { 8, 12858, u"A deal!" }, { 8, 12859, u"What the barter post takes" }, { 8, 212, u"Worth %d" },
    { 8, 2007, u"That is not here any more." }, { 8, 2008, u"Nobody here wants that." },
    { 7, 752, u"First choose what you want." }, { 7, 1094, u"That is not worth it. Offer more." },
    { 7, 1112, u"You have got #itemname# x #num#." }, { 3, 1045, u"A good deal. Come again!" });
