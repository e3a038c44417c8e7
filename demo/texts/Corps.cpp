/*
 * Supplies the words for three corps, their six people, their hall and their lessons. One person's
 * name, title and description lie in three tables and are tied by their numbers, so somebody new
 * needs an entry in each.
 */
#include "demo/texts/DemoText.h"

DEMO_TEXTS(CorpsOrder, { 8, 6194, u"By kind" });

// The number is that of the person's name in CorpsNames plus 21000: 138, the Frost lance, has
// 21138 about the length of a lance. The six go in steps of ten.
DEMO_TEXTS(CorpsPeople, { 1, 21118, u"Goes in first, and comes out last." },
    { 1, 21128, u"Sees a fox at three hundred paces, and lets it go." },
    { 1, 21138, u"Keeps everybody at the length of a lance." }, { 1, 21148, u"Shoots best when fingers freeze." },
    { 1, 21158, u"Knows every herb, and most jokes." }, { 1, 21168, u"Rises early. Enemies do not." });

// Here the distance to CorpsNames is 5000, so 138 has the title 5138, "Lance of the Frost Watch".
// The first number 9 keeps titles apart from other texts.
DEMO_TEXTS(CorpsTitles, { 9, 5118, u"Sword of the Embers" }, { 9, 5128, u"Gun of the Embers" },
    { 9, 5138, u"Lance of the Frost Watch" }, { 9, 5148, u"Bow of the Frost Watch" }, { 9, 5158, u"Staff of the Dawn" },
    { 9, 5168, u"Sword of the Dawn" });

// 118 to 168 are the numbers from which titles and descriptions are reckoned, so changing one
// moves the other two. The corps themselves are 28608 to 28628, each with its description 30
// higher: 28618 goes with 28648.
DEMO_TEXTS(CorpsNames, { 16, 118, u"Ember blade" }, { 16, 128, u"Ember hunter" }, { 16, 138, u"Frost lance" },
    { 16, 148, u"Frost archer" }, { 16, 158, u"Dawn healer" }, { 16, 168, u"Dawn blade" }, { 8, 28608, u"The Embers" },
    { 8, 28618, u"The Frost Watch" }, { 8, 28628, u"The Dawn" },
    { 8, 28638, u"They strike first and talk later. Whoever rides with them needs thick boots." },
    { 8, 28648, u"They hold the passes all winter long. Nobody has seen one of them run." },
    { 8, 28658, u"They come when the night is over, and patch up what is left." });

// 502 to 504 name the corps as Dawn, Embers and Frost Watch, but 28608 to 28628 begin with the
// Embers, so one row cannot be turned into the other by adding a number. Breaks differ too: 501
// holds a backslash and an r, while 6272 holds a real carriage return and line feed. 6287 ends and
// 5766 begins with a space, as each is joined to something else.
DEMO_TEXTS(CorpsWindows, { 8, 6196, u"Corps" }, { 8, 6127, u"Put in" }, { 8, 6128, u"Exchange" },
    { 8, 6129, u"Take along" }, { 8, 6130, u"Send home" }, { 8, 6131, u"About him" }, { 8, 6132, u"More places" },
    { 8, 6134, u"Training" }, { 8, 6135, u"More places cost #gold# gold. Build them?" }, { 8, 6197, u"The corps" },
    { 8, 6198, u"Level #Level#   (#CurExp# of #NextExp#)" }, { 8, 6203, u"This is my corps" },
    { 8, 6287, u"Its gift: " }, { 8, 5766, u" Stage" }, { 8, 6259, u"Three corps look for good people" },
    { 8, 6260, u"Three corps look for good people. Have a look!" }, { 8, 6274, u"He wants to come along. Let him in!" },
    { 8, 6272, u"#skillname#\r\n#skilldesc#" }, { 21, 1440, u"Shall this be your corps? It costs #MONEY# gold." },
    { 7, 3217, u"He does not join anybody today." }, { 7, 3218, u"Somebody waits for you already." },
    { 7, 3222, u"The hall has more places now." }, { 7, 3228, u"The hall takes mercenaries of the corps alone." },
    { 7, 3229, u"#SolName# has left the hall." }, { 7, 3611, u"You cannot pay for that." },
    { 7, 2014, u"Your squad is full." }, { 12, 501, u"#SolName#\\r\\r#Corps#\\r\\rLevel #CurrentLevel# of #MaxLevel#" },
    { 12, 502, u"The Dawn" }, { 12, 503, u"The Embers" }, { 12, 504, u"The Frost Watch" },
    { 8, 28708, u"Which corps calls you?" }, { 8, 28718, u"Have a look at them" }, { 8, 28728, u"Who comes along?" },
    { 8, 28738, u"Take along" }, { 8, 28748, u"Back" }, { 8, 28758, u"Strength" }, { 8, 28768, u"Wits" },
    { 8, 28778, u"Dexterity" }, { 8, 28788, u"Vitality" }, { 8, 28798, u"Defence" }, { 8, 28808, u"Against magic" },
    { 8, 28818, u"Skills" }, { 8, 28828, u"Its people" });

// The orders by grade go from lowest (6157) to highest (6158), but those by level the other way,
// highest (6159) before lowest (6160). 6183 to 6185 praise more strongly with each number.
DEMO_TEXTS(CorpsLessons, { 8, 6172, u"Lessons" }, { 8, 6160, u"Lowest level first" },
    { 8, 6159, u"Highest level first" }, { 8, 6157, u"Lowest grade first" }, { 8, 6158, u"Highest grade first" },
    { 8, 6163, u"Level #Level# of #MaxLevel#" }, { 8, 6183, u"Well done!" }, { 8, 6184, u"Very well done!" },
    { 8, 6185, u"Nobody has ever learned so much!" }, { 8, 6237, u"There are new tricks to show." },
    { 8, 6238, u"He knows many new tricks." }, { 8, 6239, u"He could teach others now." },
    { 7, 3239, u"You cannot pay for that lesson." }, { 8, 29188, u"Who learns" },
    { 8, 29068, u"From whom? They leave after that." }, { 8, 29078, u"Level" }, { 8, 29088, u"Experience" },
    { 8, 29098, u"Gold" }, { 8, 29108, u"Begin" }, { 8, 29118, u"Choose anew" }, { 8, 29128, u"Let them begin" },
    { 8, 29138, u"Not yet" }, { 8, 29148, u"Good" }, { 8, 29158, u"A lesson" },
    { 8, 29168, u"Nobody waits in the hall." });
