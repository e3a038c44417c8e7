// Merchants, traders, shops of players, and the auction.
#include "demo/texts/DemoText.h"

// Rows 7454 to 7457 are the possible values for the caption "Renewed". Row 1181 holds "\\r" as a
// backslash and an r, which has to be turned into a line break when shown. The percent sign after
// #usewill# is plain text: 20 gives "Needs 20% will".
DEMO_TEXTS(Merchant, { 8, 9800, u"Provisions" }, { 8, 9801, u"Gear" }, { 8, 9802, u"Who can buy it" },
    { 8, 9803, u"<" }, { 8, 9804, u">" }, { 8, 9805, u"How many" }, { 8, 135, u"Buy" }, { 8, 159, u"Sell" },
    { 8, 134, u"Fee there" }, { 8, 7450, u"Costs" }, { 8, 7451, u"Limit" }, { 8, 7452, u"Level" },
    { 8, 7453, u"Renewed" }, { 8, 7454, u"every day" }, { 8, 7455, u"every week" }, { 8, 7456, u"every month" },
    { 8, 7457, u"never" }, { 8, 7458, u"-" }, { 8, 2012, u"Village shop" },
    { 8, 1181, u"#itemname#\\rAt most #itemnum# at once\\rNeeds #usewill#% will" },
    { 1, 9800, u"Welcome! Bread is fresh, blades are sharp." });

// Row 828 counts its gaps by side: 1 is what the player gives, 2 what he gets. "Shell", 10, "Rope"
// and 1 read "Give Shell x10 for Rope x1?" Rows 653 and 652 refuse a purchase for the same two
// limits that row 1181 of the Merchant table announces beforehand.
DEMO_TEXTS(Purchase, { 21, 247, u"Buy" }, { 21, 32, u"Buy #itemname# x#itemnum# for #itemprice# gold?" },
    { 21, 829, u"Exchange" }, { 21, 828, u"Give #itemname1# x#num1# for #itemname2# x#num2#?" },
    { 7, 20, u"You have bought %s." }, { 7, 39, u"There is nothing left to buy." },
    { 7, 707, u"Nothing came of the purchase. Is there room in your bag?" }, { 11, 64, u"That is too many at once." },
    { 7, 653, u"At most #itemnum# of #itemname# at once." }, { 7, 652, u"#itemname# needs #usewill#% will." },
    { 7, 1248, u"That is more than a bag can hold." }, { 7, 844, u"You do not have what it is exchanged for." },
    { 7, 1122, u"You do not have enough for the exchange." }, { 7, 3721, u"Your level is not right for that." });

// Row 1077 says nothing of "each", so #money# has to be the sum for all pieces: five at ten gold
// read "Sell Bread x5 for 50 gold?" The ten gold in row 181 are part of the speech and do not
// follow a changed price.
DEMO_TEXTS(Sale, { 8, 9806, u"Sell" }, { 8, 9807, u"For each" }, { 8, 9808, u"Together" }, { 8, 5, u"Sell" },
    { 1, 181, u"Show me what you have. Ten gold for anything, no questions asked." },
    { 1, 182, u"A pleasure. Anything else?" }, { 16, 1761, u"Corvin" }, { 21, 54, u"That cannot be sold." },
    { 21, 1077, u"Sell #itemname# x#itemnum# for #money# gold?" }, { 21, 74, u"Trade" },
    { 21, 90, u"Nobody pays for that." }, { 7, 1917, u"Nobody has that much money." });

// Row 415 makes a promise the trade has to keep: any change of an offer takes back both answers,
// so nobody agrees to something he has not seen. Row 533 says that nothing has changed hands, and
// so fits just a trade that failed as a whole. Row 5223 adds no zeros: a minute given as 5 would
// read "9:5", so it has to come as "05".
DEMO_TEXTS(PrivateTrade, { 8, 967, u"You offer" }, { 8, 968, u"The other one offers" },
    { 8, 415,
        u"Lay out what you offer. When both agree, the things change hands. Any change takes back both answers." },
    { 8, 969, u"Trade with #name# (level #level#)" }, { 8, 685, u"#itemname# x#itemnum#" },
    { 12, 34, u"Agree to both offers as they are now" }, { 7, 189, u"That cannot be traded." },
    { 7, 2028, u"You have offered that already." }, { 7, 501, u"The trade was called off." },
    { 7, 532, u"You are too far from each other." },
    { 7, 533, u"The trade is not possible. Nothing has changed hands." }, { 7, 513, u"The trade is done." },
    { 21, 400, u"Trade" }, { 21, 401, u"Trade" },
    { 21, 402, u"Your gold is offered. It changes hands when both agree." },
    { 21, 920, u"At most #money# gold at once." }, { 8, 9810, u"Offer it" }, { 8, 9811, u"Take it back" },
    { 8, 9812, u"Talk" }, { 8, 9813, u"Agree" }, { 8, 9868, u"Agreement" }, { 8, 9814, u"Your trades" },
    { 8, 9815, u"<<" }, { 8, 9816, u">>" }, { 8, 9817, u"Look again" }, { 8, 5220, u"When" }, { 8, 5221, u"What" },
    { 8, 5223, u"#year#-#month#-#day# #hour#:#min#" }, { 8, 573, u"#itemname# x#itemnum#" }, { 8, 4614, u"%s gold" },
    { 8, 1811, u"#itemname# x#itemnum#, #recvmoney# gold" }, { 8, 5846, u"Perfect" });

// A shop can sell or buy, and the end of its work differs: 206 is for one that has sold out, 207
// for one that has bought what it wanted. "Buys " and "Sells " end in a blank because something
// follows them. The messages of a deal use #item# and #num#, but the question in row 214 uses
// #itemname# and #itemnum#; values given under the wrong names would leave the gaps open.
DEMO_TEXTS(PersonalShops, { 8, 9818, u"Personal shop" }, { 8, 9819, u"My shop" }, { 8, 9820, u"Find something" },
    { 8, 9821, u"Put it in" }, { 8, 9822, u"Open" }, { 8, 9823, u"Close" }, { 8, 9824, u"Search" }, { 8, 57, u"Left" },
    { 3, 924, u"Buys " }, { 3, 952, u"Sells " }, { 7, 188, u"Your shop is open. Customers come by themselves." },
    { 7, 190, u"A shop cannot open here." }, { 7, 191, u"There is nothing in your shop." },
    { 7, 192, u"You cannot open a shop now." }, { 7, 193, u"That is not in your bag any more." },
    { 7, 205, u"The shop is closed." }, { 7, 206, u"Everything is sold." },
    { 7, 207, u"You have all that you wanted." }, { 7, 208, u"The shop had to close." },
    { 7, 209, u"The shop has closed." }, { 7, 250, u"You have sold #item# x#num#." }, { 7, 251, u"It was not sold." },
    { 7, 259, u"You have bought #item# x#num#." }, { 7, 260, u"That is not for sale any more. Nothing was paid." },
    { 7, 496, u"That cannot be sold." }, { 7, 1097, u"That is in your shop already." },
    { 7, 3403, u"The star stones rest while your shop is open." }, { 7, 3683, u"Close your shop first." },
    { 7, 3744, u"Nobody sells that." }, { 8, 7446, u"That is in use elsewhere." }, { 8, 154, u"Open" },
    { 8, 155, u"Close" }, { 21, 202, u"Open your shop? You stay where you are meanwhile." },
    { 21, 203, u"Close your shop?" }, { 21, 471, u"Buy" },
    { 21, 214, u"Buy #itemname# x#itemnum# for #itemprice# gold?" });

// Four questions cover two choices, with a rank or without and with the price of a piece or
// without: 1371 has the rank, 1373 the price, 1374 both, 1372 neither. Three pieces at 200 need
// 600 as #totalprice#. In #itemrank##auctionitem# one gap ends and the next begins with no blank
// between, so a rank has to bring its own or "Rare" and "Bow" become "RareBow". The 100,000 gold
// and level 20 are fixed in their sentences.
DEMO_TEXTS(Auction, { 8, 79214, u"Best bid" }, { 8, 9890, u"Auction house" }, { 8, 9891, u"All lots" },
    { 8, 9892, u"Time left" }, { 8, 9893, u"Your bid" }, { 8, 9894, u"For the messenger" }, { 8, 9895, u"Starts at" },
    { 8, 9896, u"What it is worth" }, { 8, 1304, u"Bid" }, { 8, 1305, u"Buy at once" },
    { 8, 4590, u"Put something up" }, { 8, 4591, u"Take it back" },
    { 8, 4576, u"What you win lies at the post office." }, { 8, 4588, u"Your bids" }, { 8, 4589, u"Your lots" },
    { 8, 4635, u"Nothing of that kind is for sale." }, { 8, 4636, u"You have not bid on anything." },
    { 8, 4637, u"You sell nothing." }, { 8, 1403, u"All" }, { 8, 4630, u"v" }, { 8, 4631, u"^" },
    { 8, 4594, u"Shall it come back to you by post? The fee is lost." }, { 8, 4579, u"Bid" },
    { 8, 4580, u"Buy at once" }, { 8, 4659, u"Bid from afar" }, { 8, 4660, u"Buy from afar" }, { 8, 1053, u" hours" },
    { 8, 1615, u"No time limit" }, { 8, 4598, u"Time left: #auctiontime#" },
    { 8, 4638, u"Lots start at 100,000 gold." }, { 8, 1729, u"The whole land can bid on this." },
    { 8, 4610, u"You lead" }, { 8, 4611, u"Somebody leads" }, { 8, 4612, u"No bids" },
    { 7, 748, u"Where does it start?" }, { 7, 749, u"For how long?" }, { 7, 751, u"That cannot be sold here." },
    { 7, 755, u"There is no such lot." }, { 7, 756, u"It goes to who bids most." },
    { 7, 757, u"Choose something first." }, { 7, 763, u"Bid at least %d gold." },
    { 7, 1975, u"That is not more than the last bid." },
    { 7, 1978, u"Its price cannot be lower than where it starts." },
    { 7, 1979, u"#itemrank##auctionitem# x#itemnum# is up for auction." },
    { 7, 1980, u"#itemrank##auctionitem# x#itemnum# comes back by post." }, { 7, 1987, u"That is yours." },
    { 7, 2002, u"Nobody has that much money." }, { 7, 521, u"From level 20 on." }, { 21, 184, u"Warp" },
    { 21, 658, u"Go to: %s?" }, { 8, 1514, u"the auction house" },
    { 21, 1371, u"Really buy #rank# #itemname# x#itemnum# for #totalprice# gold?" },
    { 21, 1372, u"Really buy #itemname# x#itemnum# for #totalprice# gold?" },
    { 21, 1373, u"Buy #itemname# x#itemnum# at #itemprice# gold each, for #totalprice# gold?" },
    { 21, 1374, u"Buy #rank# #itemname# x#itemnum# at #itemprice# gold each, for #totalprice# gold?" });

// Two rows tell what is lacking: 145 when there is none of a thing, 147 when there is some but too
// little. Comparing "Needs" with "Have" decides: 5 and 0 call for the first, 5 and 3 for the
// second.
DEMO_TEXTS(ItemBook, { 8, 9897, u"The book of things" }, { 8, 766, u"Make it" }, { 8, 767, u"Made of" },
    { 8, 768, u"Needs" }, { 8, 769, u"Have" }, { 8, 235, u"Good for" }, { 8, 101, u"Make it" },
    { 21, 438, u"Make #itemname# x#itemnum#?" }, { 7, 344, u"You cannot make that now." },
    { 7, 409, u"Your skill is not enough for that." }, { 7, 145, u"You need #itemname#." },
    { 7, 147, u"You need more of #itemname#." }, { 7, 155, u"Not so many at once." });

// These name kinds of traders, not single persons, unlike 16, 1761 in the Sale table.
DEMO_TEXTS(TradersKinds, { 16, 61, u"Shopkeeper" }, { 16, 62, u"Trader" }, { 16, 63, u"Auctioneer" });

// All four rates must be filled in, from the usual one up to that for the dearest things. The
// percent signs are plain text; printf would read the "% o" in "#tax3# % or" as a conversion.
DEMO_TEXTS(FeeOfMarket, { 8, 5990, u"The fee is #tax1# %. Dear things cost more: #tax2# %, #tax3# % or #tax4# %." });

// Rows 252 to 257 answer a player who wants to sell to a shop, 262 to 265 one who wants to buy.
// Row 261 says that nothing was paid, so it must not follow a deal in which gold has moved.
DEMO_TEXTS(DealsWithShops, { 7, 252, u"The shop does not buy that any more." },
    { 7, 253, u"The shop has bought enough." }, { 7, 254, u"The shop has no money left." },
    { 7, 255, u"You do not have so many." }, { 7, 256, u"That cannot be sold to him." },
    { 7, 257, u"There is no room in his bag." }, { 7, 261, u"The shop has closed. Nothing was paid." },
    { 7, 262, u"Somebody was quicker." }, { 7, 263, u"You do not have enough money for that." },
    { 7, 264, u"The price has changed." }, { 7, 265, u"There are not so many any more." });

// Rows 268 to 273 go in pairs, a sentence and then a short heading for it. Row 1162 mixes the
// names of its gaps, #itemname# with #num#, where its neighbours have #item# with #num#, so it
// needs values of its own.
DEMO_TEXTS(NewsOfMoney, { 21, 268, u"#money# gold are yours." }, { 21, 269, u"Gold" },
    { 21, 270, u"You have received #money# gold." }, { 21, 271, u"More gold" },
    { 21, 272, u"#money# gold were added to yours." }, { 21, 273, u"Your gold" },
    { 21, 747, u"You have lost #money# gold." }, { 7, 1152, u"You have won #item# x#num#." },
    { 8, 1600, u"You have found #item# x#num#." }, { 7, 1162, u"You are given #itemname# x#num#." },
    { 7, 2964, u"It is about #item#." });

// Two rows are pieces: " (a short one)" begins with a blank to follow a name, and "Price: " ends
// with one to stand before an amount. Trimming either would run the words together.
DEMO_TEXTS(MerchantsOfNote, { 8, 2013, u"Honey and wax" }, { 1, 1301, u"The auction's own shop" },
    { 8, 2823, u"Bartou's wares" }, { 1, 1303, u"Wares of the court" }, { 1, 1306, u"Honey for collectors" },
    { 1, 1702, u"Presents" }, { 1, 1909, u"Wares of the desert" }, { 1, 2106, u"Things of the festival" },
    { 1, 2540, u"I sell in the evenings of the festival, from six o'clock on." },
    { 16, 1762, u"Your points are worth something here. What would you like?" }, { 8, 4653, u" (a short one)" },
    { 12, 2, u"Price: " }, { 11, 69, u"Here you are. Take care of yourself!" },
    { 11, 54, u"That is good for others. Here is your gold." });

// The figures 4, 6 and 8 in brackets are plain text and the one thing that tells three captions
// apart. They are not amounts of points.
DEMO_TEXTS(PointsToBeExchanged, { 8, 5406, u"Points from battlefields" }, { 8, 1705, u"Points of another kind (4)" },
    { 8, 1465, u"Points for recommendations" }, { 8, 1519, u"Points of another kind (6)" },
    { 8, 2715, u"Points of another kind (8)" }, { 7, 1192, u"You have not got enough points." },
    { 7, 976, u"You do not have that many points." }, { 7, 911, u"That takes more points." });
