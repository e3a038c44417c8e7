#include "demo/texts/DemoText.h"

DEMO_TEXTS(BattleCommands, { 8, 577, u"Attack" }, { 8, 578, u"Take" }, { 8, 579, u"Move" }, { 8, 584, u"Defend" },
    { 8, 989, u"Flee" }, { 8, 489, u"Lv. %d" }, { 8, 4666, u"Used by himself." }, { 8, 4667, u"Only on your order." },
    { 8, 4668, u"Always on." }, { 8, 4669, u"Switched off." }, { 8, 4383, u"%s  Lv. %d" },
    { 8, 4820, u"He fights by himself." }, { 8, 9958, u"Experience" }, { 8, 9959, u"Gold" });

DEMO_TEXTS(BattleToolTips, { 12, 12, u"An empty place" },
    { 12, 13, u"#solname#  Lv. #currentlevel#/#maxlevel# (+#skillbonus#)\r\n#currentexp# of #nextexp#\r\n" },
    { 12, 42, u"Go to another place of the formation. A click on the ground does the same." },
    { 12, 43, u"Strike an enemy. A click on him does the same." }, { 12, 44, u"Take what a fallen enemy leaves." },
    { 12, 45, u"Stay on guard: blows cost half." }, { 12, 58, u"Try to get away with the whole squad." },
    { 12, 59, u"The squad fights by itself: %d battles left" }, { 12, 60, u"The squad fights by itself." },
    { 12, 76, u"Leave the battle" }, { 12, 77, u"Stop looking on" }, { 12, 78, u"End the turn" },
    { 12, 320, u"#skillname#  Lv. #skilllevel#\r\n#skilldesc#\r\n#auto#" },
    { 12, 321, u"#skillname#  Lv. #skilllevel#\r\n#skilldesc#\r\n#auto#\r\nReady in #leftturn# turns" },
    { 12, 322, u"%s  Lv. %d\r\n%s\r\n%s" }, { 12, 323, u"%s  Lv. %d\r\n%s\r\n%s" });

DEMO_TEXTS(BattleQuestions, { 21, 369, u"Do you want to stop looking on?" },
    { 21, 370, u"Enemies are still standing. Do you want to run away?" }, { 21, 371, u" What was won so far is lost." },
    { 12, 511, u"Leave the nation's battle" }, { 21, 372, u"Do you want to leave the battle?" }, { 21, 373, u"Battle" },
    { 21, 1376, u"Do you want to leave the battleground?" }, { 21, 1437, u"Do you want to leave the stage?" });

DEMO_TEXTS(BattleNews, { 7, 345, u"Sudden death: whoever is hit now falls." },
    { 7, 544, u"This skill works by itself." }, { 7, 945, u"It does nothing to a %s." },
    { 7, 413, u"There is a scroll that brings you more from each fight." },
    { 7, 414, u"There is a scroll that brings you twice as much." },
    { 7, 502, u"The merchants of the item shop have it." }, { 8, 5944, u"You rise again ..." },
    { 7, 1285, u"You have found #gold# gold." }, { 7, 1153, u"Quests that count today: #num# of #maxnum#" });

DEMO_TEXTS(BattleRefusals, { 3, 1790, u"I am dizzy ..." }, { 3, 1792, u"Somebody stands before him." },
    { 3, 1794, u"I cannot: %s." }, { 3, 1795, u"He cannot be reached: %s." }, { 3, 1796, u"I have acted already." },
    { 3, 1797, u"I have not enough mana." }, { 3, 1798, u"I need more time for that." },
    { 3, 1799, u"Something is missing for that." }, { 3, 1800, u"There is nothing to take." },
    { 3, 2536, u"I am standing there." }, { 3, 2575, u"He is not hurt." }, { 3, 2576, u"I have acted already." },
    { 3, 2577, u"I have not enough mana." }, { 3, 2578, u"I need more time for that." }, { 3, 2989, u"I cannot: %s." },
    { 3, 2990, u"He cannot be hit: %s." }, { 3, 2993, u"Not on him." }, { 3, 3027, u"Not in this battle." },
    { 3, 5726, u"I have acted already." }, { 3, 6259, u"Somebody stands before him." },
    { 3, 6260, u"Something is missing for that." });

DEMO_TEXTS(BattleCalls, { 1, 1023, u"#skillname#!" }, { 1, 1024, u"#skillname# for #enemyname#!" });

DEMO_TEXTS(SkillDescriptions, { 4, 13, u"stunned" }, { 4, 21, u"A ball of fire that burns one enemy." },
    { 4, 22, u"Lightning from a clear sky." }, { 4, 23, u"Heals a companion." },
    { 4, 24, u"A star falls on all enemies." });

DEMO_TEXTS(GaugeSkills, { 4, 1614, u"#SkillName#" }, { 4, 1620, u"Takes a full gauge." },
    { 8, 5742, u"Choose it for your gauge: it fires when that is full." },
    { 8, 5743, u"Choose it for your gauge in the window of its skills. It fires when the gauge is full." },
    { 8, 5636, u"Give it up" }, { 8, 5637, u"Forget this skill? That costs #Num# x #ItemName#." },
    { 7, 3072, u"You have given the skill up." }, { 7, 3073, u"For that you need: #ItemName#" },
    { 7, 3077, u"You have learned: #SkillName#" }, { 7, 3078, u"Your gauge now fires: #SkillName#" },
    { 7, 3082, u"You cannot learn that." }, { 7, 3093, u"Your gauge fires nothing now." },
    { 8, 31104, u"Skills of the gauge" }, { 8, 31114, u"Choice" }, { 8, 31124, u"Learned" }, { 8, 31134, u"OK" },
    { 8, 31144, u"Close" }, { 8, 31154, u"Give up" }, { 8, 31164, u"+" }, { 8, 31174, u"A full gauge fires:" });

DEMO_TEXTS(BattleLuck, { 7, 3372, u"You are lucky: their leader has left something!" },
    { 7, 3373, u"%d%% more for %d minutes." });

DEMO_TEXTS(RareWordsOfBattles, { 7, 3749, u"This fight does not fight itself." },
    { 12, 61, u"No fights that fight themselves are left." },
    { 7, 435, u"Everything is hidden. The same keys bring it back." }, { 7, 436, u"Everything is there again." },
    { 7, 1941, u"The shop is closed while you fight." }, { 7, 2930, u"The experience cannot go there." },
    { 7, 2941, u"Nobody there can take the experience." }, { 7, 2959, u"The training begins!" }, { 21, 36, u"A skill" },
    { 21, 37, u"You first have to learn that." }, { 8, 1880, u"put off" }, { 8, 518, u"called off" },
    { 8, 1097, u"being prepared" }, { 8, 519, u"decided" }, { 8, 520, u"forgotten" }, { 8, 2967, u"without a day" });
