/*
 * Supplies the words for a penalty contest: its rules and rounds, the choices of shooter and
 * keeper, and the notices about goals, results and taking part.
 */
#include "demo/texts/DemoText.h"

// A higher number is a later round, from 6249 for the first to 6253 for the final, though they are
// listed backwards. Their wording fits behind "Next: the" in 8, 6248 and 7, 3250, so keep them
// without an article. An equal score has two texts, depending on who gets the coin.
DEMO_TEXTS(ShootOut, { 8, 6245, u"Penalties on the green" },
    { 8, 6246,
        u"Two players, one ball. Whoever shoots chooses a corner of the goal, and whoever keeps it guesses which." },

    { 8, 6247, u"It begins in #min# min #Second# s." }, { 8, 6248, u"Next: the #tour#." }, { 8, 6253, u"final" },
    { 8, 6252, u"semi-final" }, { 8, 6251, u"quarter-final" }, { 8, 6250, u"last sixteen" },
    { 8, 6249, u"first round" }, { 8, 6264, u"Where do you shoot?" }, { 8, 6265, u"Space: there!" },
    { 8, 6266, u"Where will it come?" }, { 8, 6267, u"Space: leap!" }, { 8, 6273, u"You have won on the green!" },
    { 8, 31004, u"Who meets whom" }, { 8, 31014, u"Table" }, { 8, 31024, u"Apply" }, { 8, 31034, u"Give up" },
    { 7, 3247, u"You take part. Wait for the start." }, { 7, 3248, u"You do not take part." },
    { 7, 3250, u"You have won! #winnum# more to win. Next: the #tour#." }, { 7, 3261, u"Leave the house first." },
    { 7, 3262, u"Goal!" }, { 7, 3263, u"Caught!" }, { 7, 3264, u"You have it!" }, { 7, 3265, u"It is in the net." },
    { 7, 3266, u"You have lost. Well shot, all the same." }, { 7, 3270, u"Equal! The coin is for you." },
    { 7, 3271, u"Equal! The coin is for the other one." }, { 7, 3105, u"Not while you are in a party or a raid." },

    { 21, 1184, u"Penalties" }, { 21, 1445, u"Your opponent has not come. You are in the next round." });
