/*
 * Holds the texts about betting on arena fights: the betting windows, the news during a
 * tournament, the keeper's title and some rarer notices. There is no logic here, only lists of
 * entries handed to DEMO_TEXTS, each entry being two numbers and a UTF-16 text. A text is told
 * apart by both numbers together, and values enter it through % conversions or through names
 * between # signs.
 */
#include "demo/texts/DemoText.h"

// The three questions under 1412 to 1414 stand again under 2933 to 2935, so a new wording has to
// go into both sets. A win is told by 1428 when the bet names two fighters and by 1429 when it
// names one, which is why #kind2# is missing there. In 1469 the minutes come before the seconds:
// 125 seconds read as 2 min 5 s.
DEMO_TEXTS(FightGame, { 8, 1390, u"Bets on the arena" }, { 8, 2937, u"Bets on the arena, from afar" },
    { 8, 1397, u"No." }, { 8, 1398, u"Fighters" }, { 8, 1399, u"Odds" }, { 8, 1404, u"No." }, { 8, 1405, u"Bet" },
    { 8, 1406, u"On whom, and how much" }, { 8, 1407, u"Winner" }, { 8, 1408, u"First two" }, { 8, 1409, u"Pair" },
    { 8, 1412, u"Who wins the final?" }, { 8, 1413, u"Who wins, and who comes second?" },
    { 8, 1414, u"Which two meet in the final?" }, { 8, 1416, u"No bets are taken at present." },
    { 8, 1417, u"What you have bet on this game." }, { 8, 1418, u"%s before %s" }, { 8, 2933, u"Who wins the final?" },
    { 8, 2934, u"Who wins, and who comes second?" }, { 8, 2935, u"Which two meet in the final?" }, { 8, 1395, u"%s" },
    { 8, 8004, u"My bets" }, { 8, 8014, u"Fighter" }, { 8, 8024, u"Find" }, { 8, 8034, u"Your stake" },
    { 8, 8044, u"gold" }, { 8, 8054, u"You would get" }, { 8, 8064, u"Bet" }, { 8, 8074, u"All matches" },
    { 8, 8084, u"Bet from here" }, { 8, 1468, u"Fights in the arena" }, { 8, 1469, u"It goes on in %d min %d s." },
    { 8, 1470, u"Where they fight" }, { 8, 1472, u"The first round" }, { 8, 1473, u"The semi-finals" },
    { 8, 1474, u"The final" }, { 8, 515, u"over" }, { 8, 516, u"they fight" }, { 8, 517, u"to come" },
    { 21, 963, u"Do you want to go to the fight? (#mapname#)" },
    { 8, 1428, u"#name# has won #money# gold: #type#, #kind1# and #kind2#" },
    { 8, 1429, u"#name# has won #money# gold: #type#, #kind1#" });

// Results have one text for each kind of bet, 830 to 832, and the odds come last as %s, so they
// must arrive as finished text and not as a number.
DEMO_TEXTS(FightGameNews, { 21, 640, u"You have bet %s gold." }, { 21, 635, u"No more bets are taken." },
    { 21, 636, u"You do not have so much gold." }, { 21, 638, u"You can place %d bets." },
    { 21, 641, u"You have bet on this already." }, { 21, 642, u"Bets are taken for %d minutes." },
    { 21, 650, u"How much do you want to bet?" }, { 21, 651, u"The least stake is %s gold." },
    { 7, 824, u"Not so fast!" }, { 7, 841, u"Not so fast!" }, { 7, 828, u"The arena opens in %d minutes." },
    { 7, 829, u"No more bets: the fighters come in." }, { 7, 830, u"%s has won! Odds: %s" },
    { 7, 831, u"%s has won before %s! Odds: %s" }, { 7, 832, u"%s and %s were in the final! Odds: %s" },
    { 7, 833, u"The first round begins." }, { 7, 834, u"The semi-finals begin." }, { 7, 835, u"The final begins." },
    { 7, 836, u"%s has beaten %s." }, { 7, 837, u"First round: %s against %s" },
    { 7, 838, u"Semi-final: %s against %s" }, { 7, 839, u"Final: %s against %s" },
    { 7, 866, u"The highest stake is %s hundred million gold." });

DEMO_TEXTS(ArenaKeeper, { 16, 76, u"Keeper of the arena" });

DEMO_TEXTS(RareNewsOfTheArena, { 7, 853, u"%d minutes are left to bet." },
    { 7, 854, u"The arena is closed for today." }, { 7, 296, u"The arena gives your money back." });
