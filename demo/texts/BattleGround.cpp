#include "demo/texts/DemoText.h"

DEMO_TEXTS(BattleGround, { 8, 5662, u"#min# min #sec# s" }, { 8, 5668, u"Goals" }, { 8, 5669, u"Prize" },
    { 8, 5670, u"Leave" }, { 8, 5671, u"Battleground" }, { 8, 5672, u"Bring their flag to your own goal." },
    { 8, 5673, u"From level #level#. One can apply for #min# min #second# s." },
    { 8, 5674, u"#waitnum# of #startnum# are there." }, { 8, 5677, u"Your leader and four others go along." },
    { 8, 5678, u"Take part" }, { 8, 5679, u"Who goes along?" }, { 8, 5684, u"Do you want to leave the battleground?" },
    { 8, 5708, u"#char1# has beaten #char2#." }, { 8, 5709, u"#flagchar# has the flag of the #team#." },
    { 8, 5711, u"The #team# have scored: #num#." }, { 8, 5712, u" (#redscore# : #bluescore#)" }, { 8, 5713, u"Reds" },
    { 8, 5714, u"Blues" }, { 8, 5746, u"You take the flag ..." }, { 8, 5781, u"Turns left" }, { 8, 5795, u"Merit" },
    { 8, 815, u"No." }, { 8, 4000, u"Who is it?" }, { 8, 4001, u"Where" }, { 8, 8194, u"x" },
    { 8, 8204, u"Battleground points" }, { 8, 8214, u"You have" }, { 8, 8224, u"Get" }, { 8, 8234, u"Exchange" },
    { 8, 2973, u"Exchange" }, { 1, 2544, u"Whoever fights on the battleground gets points. Choose what you like." });

DEMO_TEXTS(BattleGroundNews, { 7, 3096, u"Choose four who go along." }, { 7, 3098, u"He is too weak." },
    { 7, 3124, u"You need more experience for that." }, { 7, 3125, u"Your team has won!" },
    { 7, 3126, u"Your team has lost." }, { 7, 3139, u"#flagplayer# has the blue flag!" },
    { 7, 3140, u"#flagplayer# has the red flag!" }, { 7, 3144, u"#flagplayer# scores! #redscore# : #bluescore#" },
    { 7, 3154, u"You run like the wind." }, { 7, 3148, u"The battleground is open: apply now!" },
    { 7, 3149, u"You take part in something else." }, { 7, 1295, u"Not in this state." },
    { 7, 1751, u"You do not have so many points." }, { 21, 1378, u"Battleground" },
    { 21, 1382, u"Do you want to withdraw?" }, { 21, 1383, u"It begins in a moment." },
    { 21, 1385, u"You have applied. It begins as soon as all are there." },
    { 21, 946, u"Do you want #itemnum# x #selectitem#?" });
