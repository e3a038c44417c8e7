// The words of guests and hosts.
#include "demo/texts/DemoText.h"

// Judging a piece has two outcomes in each pair: 1624 and 1765 praise it and give points, 1623 and
// 1764 do not and therefore have no #eye_point#. The same name in 5036 stands for the points of a
// visitor's praise. Looking glass is a title under both 1016 and 3972, so rename it in both.
DEMO_TEXTS(Praise, { 8, 10305, u"A closer look" }, { 8, 10315, u"There is nothing more to find." },
    { 8, 10325, u"Look closely" }, { 21, 1186, u"A looking glass shows where to look." },
    { 21, 1016, u"Looking glass" }, { 8, 3972, u"Looking glass" },
    { 21, 1187, u"It marks what is special in this house." }, { 21, 1188, u"It breaks when it is used." },
    { 21, 1189, u"Use it" }, { 7, 2024, u"You have no looking glass." },
    { 7, 2026, u"You see already what is special." }, { 7, 2023, u"What is special keeps its colours." },
    { 7, 2033, u"There is something new to find in this house." },
    { 7, 1624, u"What a fine piece: #edit_itemname#! Points: #eye_point#" },
    { 7, 1623, u"Nothing special about it: #edit_itemname#." },
    { 7, 1765, u"#edit_itemname# pleases. Points: #eye_point#" }, { 7, 1764, u"#edit_itemname# pleases nobody." },
    { 28, 5036, u"#visitername# was here and has praised your house. Points: #eye_point#" },
    { 28, 5032, u"A letter has come for you." }, { 28, 5033, u"Somebody waits at the door." },
    { 28, 5035, u"Something in the house needs your care." }, { 28, 5059, u"Welcome home! All is as it should be." },
    { 8, 10415, u"What guests praise" });

// The grades 3974 to 3978 go down from much praised to plain, so a higher number means less
// praise. The two ways to order the houses each have a button and a sentence: 10335 goes with 4358
// for visits, 10345 with 4466 for praise.
DEMO_TEXTS(HouseBoard, { 8, 10335, u"Best known" }, { 8, 10345, u"Most praised" }, { 8, 10355, u"House" },
    { 8, 10365, u"Kind" }, { 8, 3983, u"Known by" }, { 8, 3984, u"Praise" },
    { 8, 4358, u"The houses that most people have visited." },
    { 8, 4466, u"The houses in which there is most to praise." }, { 8, 10375, u"<<" }, { 8, 10385, u">>" },
    { 8, 10395, u"Any of them" }, { 8, 10405, u"Visit" }, { 8, 3974, u"much praised" }, { 8, 3975, u"splendid" },
    { 8, 3976, u"beautiful" }, { 8, 3977, u"pretty" }, { 8, 3978, u"plain" }, { 7, 1630, u"Choose a house." },
    { 7, 1864, u"There is no house to visit." }, { 7, 1302, u"He has no house." }, { 8, 2966, u"Which house?" },
    { 8, 10575, u"A house that you give up is gone with all that is in it." }, { 8, 10585, u"Give it up" });

// The five minutes until the table is cleared are part of the words of 10435 and have to be
// changed there if the time changes. Getting up too early has two texts, 1638, which speaks of the
// table, and 1797, which does not. #suppername# names the dish both while it stands on the table
// and when the supper is over.
DEMO_TEXTS(Supper, { 6, 325, u"Feast" }, { 8, 79253, u"Left" }, { 8, 10425, u"A supper at your house" },
    { 8, 10435, u"Who is asked to the table? It is cleared after five minutes." }, { 8, 10445, u"Friends" },
    { 8, 10455, u"Your party" }, { 8, 10465, u"Your guild" }, { 8, 10475, u"Your nation" },
    { 8, 10485, u"Your mercenaries" }, { 8, 10495, u"Teachers and pupils" }, { 8, 10505, u"Lay the table" },
    { 8, 4059, u"On the table: #suppername#" }, { 8, 3994, u"Eating" },
    { 7, 1746, u"The supper is over: #suppername#." }, { 7, 3037, u"The dish is gone." },
    { 7, 1638, u"You have risen from the table too soon." }, { 7, 1729, u"You have eaten already." },
    { 7, 1818, u"That was no ordinary dish ... look at yourself!" }, { 6, 425, u"Supper table" },
    { 8, 4318, u"Resting" }, { 7, 1797, u"You have got up too soon." });

// Only 4031 takes a value, the owner of the house that the guest is leaving; 1661 answers a guest
// who sends an empty note.
DEMO_TEXTS(Thanks, { 8, 10515, u"Thanks" }, { 8, 4031, u"You are about to leave the house of #myhome_master#." },
    { 8, 10525, u"A kind word would be welcome." }, { 8, 10535, u"Write" }, { 8, 10545, u"Just go" },
    { 8, 10555, u"A kind word" }, { 8, 10565, u"Write something ..." }, { 7, 1661, u"Write something first." });

// Repairing one piece and repairing all have separate questions, and both show the mending kits
// through #RepairNum#. 1333 names no furniture because it speaks of the whole house. The button
// labels 5542 and 5544 return as 10595 and 10605, so keep the pairs alike.
DEMO_TEXTS(HouseRepair, { 8, 5542, u"Repair" }, { 8, 5544, u"Repair all" }, { 8, 10595, u"Repair" },
    { 8, 10605, u"Repair all" },
    { 21, 1332,
        u"#RepairFurniture1# can last as long as when it was new. Shall #RepairFurniture2#? Mending kits: #RepairNum#" },
    { 21, 1333, u"Shall all furniture be repaired? Mending kits: #RepairNum#" },
    { 7, 3026, u"You have not got enough mending kits." }, { 7, 3029, u"Nothing needs repair." });

// Each condition for moving has two texts, the odd number for when it is met and the even one,
// with only, for when it is not; this holds from 4473 to 4480. With 3 people where 5 are needed,
// 4474 reads only 3 (5 needed), while 5 of 5 belongs to 4473. Both texts of a pair use the same
// names, so the same two values fill either one.
DEMO_TEXTS(HouseMoving, { 6, 26265, u"Cottage" }, { 6, 26275, u"Manor" }, { 8, 10615, u"This house" },
    { 8, 10625, u"A larger one" }, { 8, 4481, u"You live in: #curhouse#" },
    { 8, 4473, u"People who work for you: #curemnum# (#reqemnum# needed)" },
    { 8, 4474, u"People who work for you: only #curemnum# (#reqemnum# needed)" },
    { 8, 4475, u"Your level: #curlooklevel# (#reqlooklevel# needed)" },
    { 8, 4476, u"Your level: only #curlooklevel# (#reqlooklevel# needed)" },
    { 8, 4477, u"Best garden: level #curfaclevel# (#reqfaclevel# needed)" },
    { 8, 4478, u"Best garden: only level #curfaclevel# (#reqfaclevel# needed)" },
    { 8, 4479, u"Worth: #curworthynum# (#reqworthynum# needed)" },
    { 8, 4480, u"Worth: only #curworthynum# (#reqworthynum# needed)" }, { 8, 4489, u"Move" },
    { 21, 1165, u"Moving takes #itemname# x#itemnum#. Shall you move?" });
