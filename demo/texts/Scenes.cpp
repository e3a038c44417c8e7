/*
 * Holds the spoken lines of a short scene about a mended ring, with the captions for leaving it or
 * going on.
 */
#include "demo/texts/DemoText.h"

// The spoken lines are numbered in steps of ten, 8 to 58; #name# is the one they speak to.
DEMO_TEXTS(Scenes, { 20, 8, u"Anna! #name# will have my mother's ring mended. Two pieces of silver ore, no more." },
    { 20, 18, u"The ring that fell into the well? Tomas fished for it for a whole summer, and caught two frogs." },
    { 20, 28, u"And a cold. Go, #name#, before he hears of it and wants to help." },
    { 20, 38, u"It shines! Do not wear it near the well, Rosa." },
    { 20, 48, u"I shall wear it on a string. And you, #name#, have a friend at the market." },
    { 20, 58, u"That is Harald's bread. He bakes as he drives: fast, and with a crust." }, { 21, 1441, u"The scene" },
    { 21, 1442, u"Leave before it ends?" }, { 8, 28008, u"Go on" });
