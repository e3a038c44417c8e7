/*
 * Holds the wording for star stones in four tables: what the stones are called, what they do, what
 * their book shows, and what is said when something succeeds, fails or needs a yes. Each row joins
 * two numbers to one UTF-16 text. Some texts have gaps of two kinds: %s and %d are filled by
 * position, words such as #itemname# by name. Nothing is filled in here, so the code that takes a
 * text must know which kind it has got.
 */
#include "demo/texts/DemoText.h"

// The second numbers follow a pattern: three kinds of five ranks, with 10 between ranks and 50
// between kinds. Counting both from 0, a name has the number 3008 + 50 * kind + 10 * rank. "Great
// frost" is kind 1, rank 3: 3008 + 50 + 30 = 3088.
DEMO_TEXTS(StarStoneNames, { 6, 3008, u"Splinter of ember" }, { 6, 3018, u"Small ember" }, { 6, 3028, u"Ember" },
    { 6, 3038, u"Great ember" }, { 6, 3048, u"Ember of the first star" }, { 6, 3058, u"Splinter of frost" },
    { 6, 3068, u"Small frost" }, { 6, 3078, u"Frost" }, { 6, 3088, u"Great frost" },
    { 6, 3098, u"Frost of the first star" }, { 6, 3108, u"Splinter of dawn" }, { 6, 3118, u"Small dawn" },
    { 6, 3128, u"Dawn" }, { 6, 3138, u"Great dawn" }, { 6, 3148, u"Dawn of the first star" });

// The captions end in a single %, which is right for text shown as it stands. The lines with %s%d
// are formats, where a percent sign has to be doubled: "Attack %s%d %%" with "+" and 12 gives
// "Attack +12 %". The two "that is" lines serve one value or a range, and their leading blanks set
// them off from what stands before.
DEMO_TEXTS(StarStoneEffects, { 8, 28108, u"As in the book" }, { 8, 28118, u"Defence" }, { 8, 28128, u"Defence in %" },
    { 8, 28138, u"Least attack" }, { 8, 28148, u"Greatest attack" }, { 8, 28158, u"Attack in %" },
    { 17, 5610, u"  that is %s" }, { 17, 5611, u"  that is %s to %s" }, { 17, 5592, u"Defence %s%d" },
    { 17, 5604, u"Defence %s%d %%" }, { 17, 5588, u"Least attack %s%d" }, { 17, 5589, u"Greatest attack %s%d" },
    { 17, 5603, u"Attack %s%d %%" }, { 8, 6740, u"Highest rank first" }, { 8, 6741, u"Lowest rank first" },
    { 3, 6705, u"Star stone" }, { 17, 5576, u"Rank %d" });

// Limits are written out in words here: one to three sockets for a thing, three to five stones to
// fuse. Row 7, 3377 in the next table repeats the lower limit of three, so a changed rule has to
// be changed in both places.
DEMO_TEXTS(StarStoneBook, { 8, 6762, u"Star stones" }, { 8, 6714, u"Fuse stones" }, { 8, 6715, u"Set stones" },
    { 8, 6716, u"Open sockets" }, { 8, 6717, u"New sockets" }, { 8, 6775, u"Lay a stone of your book here." },
    { 8, 6776, u"Choose a stone of your book for this socket." }, { 8, 28208, u"The book of star stones" },
    { 8, 28218, u"Give" }, { 8, 28228, u"Take out" }, { 8, 28238, u"Only mine" }, { 8, 28248, u"Start" },
    { 8, 28258, u"Find" }, { 8, 28268, u"A thing gets one to three sockets." },
    { 8, 28278, u"New sockets; the stones are lost." }, { 8, 28288, u"It takes:" },
    { 8, 28298, u"A thing, and a stone for each socket." }, { 8, 28308, u"Stones to give" }, { 8, 28318, u"Costs" },
    { 8, 28328, u"Rank: at best" }, { 8, 28338, u"Rank: at least" }, { 8, 28348, u"Things" },
    { 8, 28358, u"Three to five stones make a new one." }, { 8, 28368, u"All" }, { 8, 28468, u"Set" },
    { 8, 28478, u"Fuse" }, { 8, 28488, u"Open" }, { 8, 28498, u"Renew" }, { 8, 28508, u"Set stones into a thing" },
    { 8, 28518, u"Fuse stones" }, { 8, 28528, u"Open sockets" }, { 8, 28538, u"New sockets" });

// In row 3380 #itemnum# is a number of sockets, not of things: "Bow" and 2 give "Sockets of Bow:
// 2." Row 1498 takes two names by position, first the maker and then the stone; swapped, they
// would still fit and say the wrong thing.
DEMO_TEXTS(StarStoneNews, { 7, 3374, u"This cannot have sockets, or it has some already." },
    { 7, 3376, u"You lack what new sockets take." }, { 7, 3377, u"Three stones at least." },
    { 7, 3378, u"You cannot pay for that." }, { 7, 3379, u"You have made: #itemname#" },
    { 7, 3380, u"Sockets of #itemname#: #itemnum#." }, { 7, 3381, u"#itemname# has new sockets." },
    { 7, 3382, u"#itemname# bears its stones." }, { 7, 3383, u"The book has no room for so many." },
    { 7, 3386, u"This stone is for other things." }, { 7, 3387, u"This stone is for things of another level." },
    { 7, 3388, u"There is nothing in your bag that fits." }, { 7, 3389, u"There is no star stone in your bag." },
    { 7, 3393, u"You have no more of these." }, { 7, 3394, u"All sockets are taken." },
    { 7, 3401, u"Close your stall first." }, { 7, 3404, u"Lay down a thing first." }, { 21, 1496, u"Star stones" },
    { 21, 1497, u"The stones that are in these sockets are lost. Go on?" },
    { 21, 1498, u"%s has made a rare stone: %s" }, { 21, 1499, u"Fuse these stones?" },
    { 21, 1500, u"The stones in its sockets are lost. Go on?" });
