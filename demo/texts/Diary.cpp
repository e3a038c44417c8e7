/*
 * Registers the texts of a diary, of the history told in it and of a board of missions.
 */
#include "demo/texts/DemoText.h"

// A goal uses one id in two tables: its title is in table 8 and its explanation in table 12.
// "Battles won" is 13306 in table 8, and 13306 in table 12 says what counts. These are different
// keys, so there is no clash.
DEMO_TEXTS(Diary, { 8, 3132, u"#username#'s diary" }, { 8, 3133, u"Today" }, { 8, 3134, u"Grounds" },
    { 8, 3245, u"History" }, { 8, 3140, u"More about it" }, { 8, 5242, u"There are missions" },
    { 8, 13306, u"Battles won" }, { 8, 13316, u"Quests finished" }, { 8, 13326, u"The barrow cleared" },
    { 12, 13306, u"Foxes, wolves and worse. Every victory counts." },
    { 12, 13316, u"People with work for you have a mark over their heads." },
    { 12, 13326, u"The way in is at the edge of the field. You need a key." });

// A story has the id of its headline plus ten: the bridge is 10 and its story 20, the winter 12
// and its story 22.
DEMO_TEXTS(History, { 27, 10, u"The bridge of Millbrook stands" }, { 27, 11, u"The barrow is opened" },
    { 27, 12, u"The long winter ends" },
    { 27, 20, u"Two hundred years ago the millers laid its last stone. The first to cross it was a goose." },
    { 27, 21, u"A shepherd looked for a lamb and found a door. He did not go in. Others did." },
    { 27, 22, u"In the fifth month the snow was gone. Who had saved seed was a rich man." });

// 400 in table 12 is empty on purpose of its row: Cell turns it into a pair of quotes, without
// which the reader would pass over the row. The missions run from 13706 to 13756 in steps of ten.
DEMO_TEXTS(MissionBoard, { 8, 5243, u"Missions" }, { 8, 5244, u"Missions" }, { 8, 5245, u"New board" },
    { 8, 5249, u"Change" }, { 8, 5250, u"Another mission costs #num# x #itemname#. Change it?" },
    { 8, 5251, u"New board" },
    { 8, 5252, u"A new board costs #num# x #itemname#. All that stands here is gone. Go on?" },
    { 8, 5247, u"Your prize" }, { 8, 5248, u"Take it now?" }, { 8, 5302, u"Take it" }, { 8, 5308, u"All is done!" },
    { 8, 5309, u"Take five prizes, and there is one more." }, { 8, 5310, u"One more prize" },
    { 8, 5301, u"Five lines: this is for you." }, { 8, 5311, u"Well done!" },
    { 8, 5246, u"You have all that there is. Come back tomorrow." }, { 12, 399, u"So far" }, { 12, 400, u"" },
    { 12, 401, u"- done" }, { 12, 13706, u"Win battles" }, { 12, 13716, u"Finish quests" },
    { 12, 13726, u"Clear the barrow" }, { 12, 13736, u"Buy something of a merchant" },
    { 12, 13746, u"Sell something to a trader" }, { 12, 13756, u"Make something yourself" });
