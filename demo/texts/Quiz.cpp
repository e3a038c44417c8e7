/*
 * Words for the quizzes, from the list of rooms through the room itself and the examiner's desk to
 * the boxes that ask or refuse. A series that rises by tens from 70007 to 70297 runs through the
 * first four lists in their order. The other numbers do not follow the order of the lists, so an
 * entry is found by its number and not by its place.
 */
#include "demo/texts/DemoText.h"

DEMO_TEXTS(Fair, { 8, 70007, u"For the fair" }, { 6, 347, u"Quiz bell" });

// 1699 has the limits 2 and 1000 in its text, and 710 and 711 in QuizBoxes repeat them, so the
// three change together. 1638 wants the time split: 150 seconds are passed as 2 and 30.
DEMO_TEXTS(QuizRooms, { 8, 1657, u"My guild's friends" }, { 8, 1659, u"Room" }, { 8, 1660, u"Asks" },
    { 8, 1661, u"There" }, { 8, 1662, u"For" }, { 8, 1663, u"Who" }, { 8, 1664, u"Answer" },
    { 8, 1674, u"Type its name" }, { 8, 1699, u"Type a number from 2 to 1000" },
    { 8, 1638, u"Quiz room: %d min %d s left" }, { 8, 70017, u"Quiz rooms" }, { 8, 70027, u"Go in" },
    { 8, 70037, u"Open a quiz room" }, { 8, 70047, u"Its name" }, { 8, 70057, u"How many" },
    { 8, 70067, u"Who may come" }, { 8, 70077, u"Open it" }, { 8, 70087, u"?" });

// 1665 to 1668 are written to end 1894, as in "The next riddle is about legends." They have no
// full stop because 1894 brings it. A right answer has two texts: 675 speaks to the winner, 709
// names him to others.
DEMO_TEXTS(QuizRoom, { 8, 70097, u"The question" }, { 8, 70107, u"Your answer" }, { 8, 70117, u"Answer" },
    { 8, 70127, u"Who is here" }, { 8, 70137, u"Colour" }, { 8, 70147, u"Invite" }, { 8, 70157, u"Send away" },
    { 21, 699, u"#playername# has come." }, { 21, 702, u"#playername# has gone." },
    { 21, 709, u"#playername# gets #money# gold for \"#answer#\"." }, { 21, 715, u"A question! Type your answer." },
    { 21, 716, u"That is the answer." }, { 8, 1873, u"The riddles begin." }, { 8, 1876, u"The answer was told." },
    { 8, 1894, u"The next riddle is about #category#." }, { 8, 1665, u"history" }, { 8, 1666, u"legends" },
    { 8, 1667, u"life in the village" }, { 8, 1668, u"its people" }, { 21, 685, u"Quiz" },
    { 21, 703, u"Your answer is on its way." }, { 21, 675, u"That was right! You get #prizemoney# gold." },
    { 21, 682, u"Quiz" }, { 21, 782, u"You are here already." }, { 21, 783, u"The examiner has sent you away." },
    { 21, 784, u"You have left the quiz." }, { 21, 785, u"#playername# invites you to a quiz. Do you go?" });

// By 730 a prize of 10,000 gold is enough and 9,999 is not. The sum is plain text and has to agree
// with the check behind it.
DEMO_TEXTS(QuizDesk, { 8, 70167, u"Your quiz" }, { 8, 70177, u"Question" }, { 8, 70187, u"Prize" },
    { 8, 70197, u"gold" }, { 8, 70207, u"Answer" }, { 8, 70217, u"What they answer" }, { 8, 70227, u"Pay the prize" },
    { 8, 70237, u"Next question" }, { 8, 70247, u"Tell the answer" }, { 8, 70257, u"Ask" },
    { 8, 70267, u"Questions to choose from" }, { 8, 70277, u"About" }, { 8, 70287, u"How hard" },
    { 8, 70297, u"Take one" }, { 8, 1669, u"easy" }, { 8, 1670, u"not so easy" }, { 8, 1671, u"hard" },
    { 8, 1672, u"for the wise" }, { 7, 942, u"You do not have that much gold." },
    { 21, 730, u"The prize must be 10,000 gold or more." }, { 21, 731, u"Prize" });

// A caption stands before the sentences that go with it: 712 before 710 and 711, 722 before 719,
// 720 and 723. The numbers do not show this, so keep the order when adding a sentence. Seven
// captions read "Quiz room", each under its own number.
DEMO_TEXTS(QuizBoxes, { 21, 713, u"Quiz room" }, { 21, 714, u"A room needs a name." }, { 21, 678, u"Quiz room" },
    { 21, 679, u"Your guild has no friends yet." }, { 21, 680, u"You belong to no guild." }, { 21, 712, u"Quiz room" },
    { 21, 710, u"Let at least two come." }, { 21, 711, u"No more than 1,000 fit in." }, { 21, 684, u"Quiz room" },
    { 21, 672, u"Go into \"#roomname#\", where #charname# asks? #entrynum# are there. For: #joinlimit#." },
    { 21, 722, u"Quiz room" }, { 21, 719, u"It is for the friends of another guild." },
    { 21, 720, u"It is for another guild." }, { 21, 723, u"The room is full." }, { 21, 677, u"Quiz room" },
    { 21, 673, u"Close the room? Everybody has to go." }, { 21, 681, u"Quiz room" },
    { 21, 674, u"The examiner has closed the room." }, { 21, 700, u"Time is over: the room is closed." });
