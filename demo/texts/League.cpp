/*
 * Gives the words for two leagues, for watching a fight, for news and for the names of the
 * classes. The two leagues have separate entries even where the sentence is the same, so a change
 * often has to be made twice. The class names run without a gap from 14087 to 14113, three steps
 * to each animal, and the step falls from 3 to 1 as the number rises: 14090 is "Hen 3", 14092 "Hen
 * 1".
 */
#include "demo/texts/DemoText.h"

// Texts that begin with a blank or a comma, such as " (for points)" and ", %d won in a row", are
// meant to follow other words. The record takes a name and then four whole numbers: 10, 7, 3 and
// 70 give "10 fights, 7 won, 3 lost (70 %)". The rise to a better class, the matches going on and
// the time left are worded alike for both leagues.
DEMO_TEXTS(League, { 8, 1361, u"League" }, { 8, 3379, u"Second league" }, { 3, 682, u" (for practice)" },
    { 3, 683, u" (for points)" }, { 8, 1386, u", %d won in a row" },
    { 8, 1368, u"Who wins here rises to a better class." }, { 8, 3378, u"Who wins here rises to a better class." },
    { 8, 1823, u"The next league opens in #hour# h #minute# min." }, { 8, 891, u"Winners rise, losers sink." },
    { 8, 1431, u"Only up to class %d." }, { 8, 1320, u"The best %d get a prize." }, { 8, 1432, u"%d classes fight." },
    { 8, 862, u"You can apply for #min# min #sec# s." }, { 8, 894, u"The matches go on." },
    { 8, 3716, u"The matches go on." }, { 8, 1369, u"Time left: #hour# h #min# min #sec# s" },
    { 8, 3717, u"Time left: #hour# h #min# min #sec# s" },
    { 8, 1928, u"The next round is drawn in #min# min #sec# s." }, { 8, 863, u"Your match begins in #time# seconds." },
    { 8, 860, u"The next round begins in #min# min #sec# s." }, { 8, 1380, u"Matches of the league" },
    { 8, 3752, u"Matches of the second league" }, { 8, 123, u"Take part" }, { 8, 93, u"Withdraw" },
    { 8, 644, u"League" }, { 8, 866, u"Where" }, { 8, 3208, u"Helpers" }, { 8, 3270, u"Helpers" },
    { 8, 3279, u"Hire helpers for your squad" }, { 8, 3278, u"Look for helpers whom one can hire for the league?" },
    { 8, 1381, u"%s" }, { 8, 1382, u"You have won!" }, { 8, 1383, u"You have lost." },
    { 8, 1384, u"%s: %d fights, %d won, %d lost (%d %%)" }, { 8, 8985, u"The squad fights by itself" },
    { 8, 8986, u"Matches" }, { 8, 8987, u"Go there" }, { 8, 1385, u"Your matches so far: #recordcount#" });

// "#id#" shows only what is filled in; the single signs are complete texts.
DEMO_TEXTS(WatchedBattle, { 8, 1821, u"Fights: #point#" }, { 8, 1827, u"#id#" }, { 8, 14902, u"Magic" },
    { 8, 14912, u"-" }, { 8, 14922, u"<" }, { 8, 14932, u">" });

// Entry 524 is for a fighter without an opponent, who rises all the same. The level in entry 17 is
// a mark, the class in 645 a %d.
DEMO_TEXTS(LeagueNews, { 7, 487, u"A competition is open: apply now!" },
    { 7, 1084, u"The second league is open: apply now!" }, { 7, 17, u"That takes level #level#." },
    { 7, 85, u"Not while you fight." }, { 7, 522, u"Nobody can apply in the last %d minutes." },
    { 7, 3030, u"Your squad has too few members for the league." }, { 7, 1512, u"Not during a battle." },
    { 7, 294, u"Choose a fight first." }, { 7, 3023, u"#charname# (#class#) has won #num# times in a row!" },
    { 21, 523, u"Your match" }, { 21, 524, u"You have no opponent this time and rise by yourself." },
    { 21, 525, u"#village#: #char1# against #char2#" }, { 21, 527, u"Do you want to withdraw from the league?" },
    { 21, 528, u"League" }, { 21, 529, u"The league is over." },
    { 21, 645, u"Only fighters up to class %d take part. Do you want to apply?" }, { 21, 802, u"League" });

// Other names than those of the grades in battles of turns, short enough for their narrow columns.
DEMO_TEXTS(LeagueClasses, { 3, 14087, u"Ant 3" }, { 3, 14088, u"Ant 2" }, { 3, 14089, u"Ant 1" },
    { 3, 14090, u"Hen 3" }, { 3, 14091, u"Hen 2" }, { 3, 14092, u"Hen 1" }, { 3, 14093, u"Cat 3" },
    { 3, 14094, u"Cat 2" }, { 3, 14095, u"Cat 1" }, { 3, 14096, u"Dog 3" }, { 3, 14097, u"Dog 2" },
    { 3, 14098, u"Dog 1" }, { 3, 14099, u"Owl 3" }, { 3, 14100, u"Owl 2" }, { 3, 14101, u"Owl 1" },
    { 3, 14102, u"Fox 3" }, { 3, 14103, u"Fox 2" }, { 3, 14104, u"Fox 1" }, { 3, 14105, u"Elk 3" },
    { 3, 14106, u"Elk 2" }, { 3, 14107, u"Elk 1" }, { 3, 14108, u"Bull 3" }, { 3, 14109, u"Bull 2" },
    { 3, 14110, u"Bull 1" }, { 3, 14111, u"Lion 3" }, { 3, 14112, u"Lion 2" }, { 3, 14113, u"Lion 1" });
