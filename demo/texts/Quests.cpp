/*
 * Words for quests: the tasks and their rewards, the book that lists them, and hints for battle.
 * Some lines are put together from pieces, so the spaces at their ends matter: the weekdays end
 * with one so that several can stand in a row. Captions are in group 8, notices in group 7 and the
 * questions about walking in group 21.
 */
#include "demo/texts/DemoText.h"

// 18 begins with a space because it follows a task: 22 and 18 make "Bring Apples (done)".
DEMO_TEXTS(QuestTasks, { 2, 3, u"#itemname# x#itemnum#" }, { 2, 18, u" (done)" }, { 2, 22, u"Bring %s" },
    { 2, 42, u"Hunt: %s" }, { 2, 48, u"Do what #npcname# asks for: #quest#" },
    { 2, 53, u"First: #npcname#, \"#quest#\"" }, { 2, 157, u"Talk to %s" }, { 2, 167, u"Experience:" },
    { 2, 168, u"Gold:" }, { 2, 169, u"Gift:" }, { 2, 170, u"Coins:" },
    { 2, 179, u"#skillname# from level #skilllevel# on" }, { 2, 259, u"#num# coins" });

// \\r leaves a backslash and an r in the text, not a carriage return, and <C05> and </C> enclose
// the status in 496; a new wording has to keep them. 940 and 941 read alike but are two entries.
// 9535 to 9538 go on from 9534, as in "Show quests that are done". 2665 rounds to whole numbers:
// 41.7 gives "42%".
DEMO_TEXTS(QuestBook, { 8, 4470, u"Quest" }, { 8, 1137, u"Who gives it" }, { 8, 838, u"State" }, { 8, 839, u"Step" },
    { 8, 834, u"Quest:" }, { 8, 2665, u"%.0f%% of all that there is to do" },
    { 8, 448, u"You have not heard of this yet." }, { 8, 496, u"#desc#\\r\\r<C05>#status#</C>\\r\\rReward: #reward#" },
    { 8, 6149, u"A task for you alone" }, { 8, 940, u"%s\\r\\rReward: %s" }, { 8, 941, u"%s\\r\\rReward: %s" },
    { 8, 9520, u"The book of quests" }, { 8, 9521, u"The story" }, { 8, 9522, u"By the way" },
    { 8, 9523, u"Give it up" }, { 8, 9524, u"Go there" }, { 8, 9525, u"Start anew" }, { 8, 9526, u"Which ones?" },
    { 8, 9527, u"Find" }, { 8, 9528, u"All" }, { 8, 9529, u"Keep it on top" }, { 8, 9530, u"Village" },
    { 8, 9531, u"Hunt" }, { 8, 9532, u"Craft" }, { 8, 9533, u"Other" }, { 8, 9534, u"Show quests that are" },
    { 8, 9535, u"under way" }, { 8, 9536, u"not begun" }, { 8, 9537, u"open to you now" }, { 8, 9538, u"done" },
    { 8, 9539, u"Close" }, { 8, 9540, u"Quests" }, { 8, 9542, u"<" }, { 8, 9543, u">" }, { 8, 9541, u"?" },
    { 3, 3852, u"done" }, { 7, 3017, u"Done: #questname#" }, { 7, 3407, u"It stays on top of the list." },
    { 7, 3408, u"It goes back into the list." }, { 7, 121, u"Not during a battle." }, { 12, 120, u"Not yet. " },
    { 12, 304, u"On #day#" }, { 12, 305, u"Monday " }, { 12, 306, u"Tuesday " }, { 12, 307, u"Wednesday " },
    { 12, 308, u"Thursday " }, { 12, 309, u"Friday " }, { 12, 310, u"Saturday " }, { 12, 311, u"Sunday " },
    { 12, 312, u"every day" }, { 21, 1443, u"Shall your hero walk there by himself?" },
    { 21, 1444, u"%s%s\\rShall your hero walk there by himself?" }, { 8, 6262, u"#QUEST#" },
    { 8, 6263, u"Somebody has a quest for you." });

// None of these has a gap, so they need no values.
DEMO_TEXTS(BattleHints, { 8, 5385, u"Click on one of your fighters." },
    { 8, 5386, u"Click on an enemy to strike him." }, { 8, 5388, u"Choose a skill, then whom it is for." },
    { 8, 5389, u"Hold a key and click to choose several." }, { 8, 6702, u"Press the space bar to jump." });
