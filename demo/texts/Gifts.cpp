/*
 * Gathers the texts for presents and for special offers: gifts for staying, hourly and daily
 * prizes, birthdays, returning players, prize draws, item improvement and beginners' services.
 * Each list is plain data for DEMO_TEXTS and depends on no other list. Most values enter by name
 * between # signs, and a name belongs to its own text, so the same name can mean another thing in
 * the next one. Line breaks inside a text are written as a backslash and the letter r.
 */
#include "demo/texts/DemoText.h"

// The two minutes and the quarter of an hour are part of the words, so these texts have to be
// changed by hand when the waiting times change. Only 4095 takes its minutes as a value.
DEMO_TEXTS(Staying, { 8, 4095, u"#min# min" }, { 8, 4161, u"Your gift is here!" }, { 8, 5201, u"Receive" },
    { 21, 70907, u"Two minutes in Ashgrove: have some fresh bread." },
    { 21, 70917, u"A quarter of an hour! Here is some silver for you." },
    { 21, 70927, u"Stay a while: there is a gift." }, { 8, 70937, u"Thank you for staying" }, { 8, 70947, u"Later" });

// The hourly pair 2828 and 2829 is repeated word for word under 4828 and 4829; the daily pair has
// a single copy.
DEMO_TEXTS(HourGift, { 8, 2828, u"The hour's gift" }, { 8, 2829, u"%s for this hour's winners." },
    { 8, 4828, u"The hour's gift" }, { 8, 4829, u"%s for this hour's winners." }, { 8, 5107, u"The day's gift" },
    { 8, 5108, u"%s for this day's winners." }, { 8, 2845, u"Winners" });

// In 6966 #itemname# is the letter itself and #itemname2# what it brings today. With 3 days left
// and five roaches it says that the letter is good for 3 more days and brings Roach x 5. The
// closing # keeps the two names apart, since one would otherwise be the beginning of the other.
DEMO_TEXTS(DailyBread, { 6, 4057, u"Baker's letter" }, { 8, 6967, u"#itemname#" },
    { 8, 6966, u"#itemname# is good for #useday# more days. Today it brings #itemname2# x #itemnum#." });

DEMO_TEXTS(Birthday, { 8, 70957, u"Today" }, { 8, 2045, u"Happy birthday, #charname#!" },
    { 8, 5939, u"All of Ashgrove wishes you a good year." });

// The doubled backslash stores two characters, a backslash and an r, and no carriage return. With
// a single backslash the text would hold a control character instead.
DEMO_TEXTS(Returned, { 8, 70967, u"Welcome back" },
    { 8, 70977, u"This is a gift for those who were long away.\\rOnly one of your heroes can have it." },
    { 8, 70987, u"Shall it be this one?" }, { 8, 70997, u"Stage" });

// The three draws are written into 71007 and 71017, while 5651 takes what is left as a value.
// #NUM# means the draws left in 5651 but the amount of an item in 5655.
DEMO_TEXTS(Challenge, { 6, 4007, u"Challenge voucher" }, { 8, 71007, u"Three draws, one prize" },
    { 8, 71017, u"A voucher is good for three draws. Of the three things you keep the one that you like best." },
    { 8, 71027, u"Keep it" }, { 8, 71037, u"Draw" }, { 8, 5651, u"Draws left: #NUM#" }, { 8, 5654, u"?" },
    { 8, 5655, u"#ITEMNAME# x #NUM#" }, { 7, 3101, u"What you need for that is not there any more." },
    { 21, 1360, u"Begin the challenge with a #ITEMNAME#?" });

DEMO_TEXTS(SureHand, { 6, 4027, u"Sure hand" }, { 8, 71047, u"The sure hand" }, { 21, 1337, u"While the fair lasts" },
    { 21, 1338, u"With a sure hand no blow goes wrong: the item gets better." }, { 7, 3046, u"The fair is over." },
    { 7, 3047, u"Lay down the item first." }, { 7, 3052, u"You need: #item#." });

// #SocketExtractItem# is the piece that is drawn from and #SocketSetItem# the one that receives.
// If the first cap has A and the second B, 5610 shows A, 5611 shows B, and 1357 tells that the
// second now has A. That is why there are two questions: 1355 warns that the first piece is left
// with nothing, 1356 that B is lost.
DEMO_TEXTS(Seamstress, { 6, 4017, u"Drawing needle" }, { 6, 4037, u"Festival dress" }, { 6, 4047, u"Dancer's dress" },
    { 6, 4067, u"Ribbon cap" }, { 8, 71057, u"The drawing needle" },
    { 8, 71067, u"It draws what is sewn into one piece over\\rinto another of the same kind." }, { 8, 71077, u"From" },
    { 8, 71087, u"Into" }, { 8, 71097, u"Needles" }, { 8, 71107, u"Draw over" }, { 8, 71117, u"Begin anew" },
    { 8, 71127, u"Clothes" }, { 8, 71137, u"Caps" }, { 8, 5604, u"The drawing needle" },
    { 8, 5610, u"#SocketExtractItem# has:\\r#ExtractOption#" }, { 8, 5611, u"#SocketSetItem# has:\\r#InitOption#" },
    { 8, 5614, u"Drawing over:\\r#ExtractOption#" }, { 7, 3063, u"That does not go with it, or needles are missing." },
    { 7, 3064, u"It is drawn over." }, { 7, 3065, u"You need drawing needles." },
    { 7, 3066, u"First lay down the piece to draw from." }, { 7, 3067, u"It cannot be drawn into that." },
    { 7, 3152, u"Set stones stay where they are." },
    { 21, 1355, u"Draw it over? The first piece will have nothing then." },
    { 21, 1356, u"Draw it over? What the second piece has now will be lost." }, { 21, 1359, u"The drawing needle" },
    { 21, 1357, u"#SocketSetItem# has now what #SocketExtractItem# had:\\r#ExtractOption#" });

// 2099 greets those whose free services still run, and 2100 is for when they have ended. Later
// stands under both 2101 and 2102.
DEMO_TEXTS(Beginners, { 8, 2098, u"Welcome to Ashgrove" },
    { 8, 2099, u"Beginners have some services for nothing. Those that work now shine." },
    { 8, 2100, u"The services for beginners are over. The item shop has them for all others." }, { 8, 2101, u"Later" },
    { 8, 2102, u"Later" }, { 8, 2103, u"You have come far" }, { 8, 71147, u"new" }, { 8, 71157, u"Old mounts" },
    { 8, 71167, u"Old ornaments" }, { 8, 71177, u"A hero of the fair" }, { 8, 71187, u"Another hero" });
