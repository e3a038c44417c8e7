// What the server's general notice says: about a hundred short ones in one message. Where nobody knows what a number
// stands for, the player reads the number.
#include "demo/texts/DemoText.h"

// The number in brackets is fixed wording, not the key, and it cannot be reckoned from the key.
// For a while the two run side by side, as 0, 7 shows 1001 and 0, 17 shows 1011, but 0, 29 shows
// 1032 and 0, 28 shows 1034. When an entry is added, both numbers have to be written out. Some
// refusals share the first part and differ behind the dash, as 105-2 and 105-4, so the whole of it
// must be kept.
DEMO_TEXTS(NoticesOfRefusal, { 0, 2, u"The server refuses that (101)." }, { 0, 3, u"The server refuses that (102)." },
    { 0, 4, u"The server refuses that (103)." }, { 0, 6, u"The server refuses that (105)." },
    { 7, 50, u"That cannot be done now." }, { 7, 1382, u"The server refuses that (105-2)." },
    { 7, 7, u"The server refuses that (105-4)." }, { 7, 119, u"The server refuses that (106)." },
    { 7, 53, u"The server refuses that (109-1)." }, { 7, 437, u"The server refuses that (109-3)." },
    { 7, 977, u"The server refuses that (109-4)." }, { 7, 56, u"The server refuses that (109-5)." },
    { 7, 83, u"The server refuses that (110-1)." }, { 7, 408, u"The server refuses that (110)." },
    { 7, 764, u"The server refuses that (113)." }, { 7, 3102, u"The server refuses that (115)." },
    { 0, 7, u"The server refuses that (1001)." }, { 0, 8, u"The server refuses that (1002)." },
    { 0, 9, u"The server refuses that (1003)." }, { 0, 10, u"The server refuses that (1004)." },
    { 0, 11, u"The server refuses that (1005)." }, { 0, 12, u"The server refuses that (1006)." },
    { 0, 13, u"The server refuses that (1007)." }, { 0, 14, u"The server refuses that (1008)." },
    { 0, 15, u"The server refuses that (1009)." }, { 0, 17, u"The server refuses that (1011)." },
    { 7, 503, u"That cannot be made here." }, { 21, 101, u"The server refuses that (1025)." },
    { 21, 102, u"The server refuses that (1026)." }, { 21, 105, u"The server refuses that (1027)." },
    { 21, 756, u"The room does not take you." }, { 0, 29, u"The server refuses that (1032)." },
    { 7, 1125, u"That is not possible at the moment." }, { 0, 28, u"The server refuses that (1034)." },
    { 0, 30, u"The price is not right." }, { 0, 177, u"The server refuses that (1038)." },
    { 0, 33, u"Your squad is full." }, { 0, 34, u"There is no place for him in your squad." },
    { 0, 35, u"The server refuses that (1042)." }, { 0, 214, u"The server refuses that (1043)." },
    { 0, 36, u"The server refuses that (1044)." });

// Here too the number at the end is text and no value is filled in. 7, 505 to 7, 511 show a number
// 507 higher than the key, but 7, 535 shows 1020, so each one stands by itself.
DEMO_TEXTS(NoticesOfTheServer, { 7, 505, u"News of the server: 1012" }, { 7, 506, u"News of the server: 1013" },
    { 7, 507, u"News of the server: 1014" }, { 7, 508, u"News of the server: 1015" },
    { 7, 509, u"News of the server: 1016" }, { 7, 511, u"News of the server: 1018" },
    { 7, 535, u"News of the server: 1020" }, { 7, 459, u"News of the server: 1055" },
    { 7, 3006, u"News of the server: 1056" }, { 7, 338, u"News of the server: 31046" },
    { 0, 45, u"News of the server: 31011" }, { 0, 210, u"News of the server: 31026" }, { 21, 104, u"News" });

// Several entries are pairs that tell one event from two sides. 21, 115 speaks to the one who was
// helped and wants #RewardPoint#, while 7, 231 speaks to the helper and wants #point#. 7, 1210 is
// the failed repair to the success in 7, 1209 and takes the same four marks. In 7, 1858 the amount
// just done comes before the total: 2, ring, 10, 6 and 10 give "2 more done of ring x10 (6 of
// 10)".
DEMO_TEXTS(NoticesWithNames, { 0, 31, u"#itemname# costs #pcbuyprice# gold to buy, and sells for #pcsellprice#." },
    { 0, 58, u"#itemname# now costs #pcbuyprice# gold to buy, and sells for #pcsellprice#." },
    { 21, 115, u"#father# has helped you to level #level#: #RewardPoint# points, #money# gold." },
    { 7, 231, u"#name# has reached level #level# with your help: #point# points, #money# gold." },
    { 0, 211, u"News of #solname#." }, { 7, 483, u"#solname#: #money# gold" },
    { 7, 1210, u"#repairitem# is no better for it (#dura#), and #materialnum# x #material# are gone." },
    { 7, 3021, u"#itemsealname# is sealed now." },
    { 21, 431, u"#mapname# (#mapindex#) at #xpos#, #ypos#: #char# people" }, { 7, 368, u"Luck for #charname#!" },
    { 7, 369, u"Luck for #charname#: #itemname#" }, { 7, 370, u"No luck for #charname#." },
    { 7, 371, u"No luck for #charname#: #itemname#" }, { 7, 372, u"No luck for #charname# with #itemname#." },
    { 7, 3359, u"News of #itemname# x#itemnum# (50006)." }, { 7, 3360, u"News of #itemname# x#itemnum# (50007)." },
    { 7, 46, u"#instructor# has told #learner# of #monster#." },
    { 7, 1858, u"#craft#: #amount# more done of #itemname# x#itemnum# (#curcraft# of #totalcraft#)" },
    { 7, 2, u"Nothing is there." }, { 0, 32, u"Some things are forbidden to you for a while." },
    { 0, 59, u"Nothing is forbidden to you any more." }, { 0, 42, u"The guild's work is over, and so is its talk." });
