/*
 * Supplies the words of simple boxes, of the choice of a world and of the cards. In WorldList,
 * 3042 opens with a comma because it reads on from 1099, as in "North: 2 of your characters, 5
 * waiting".
 */
#include "demo/texts/DemoText.h"

DEMO_TEXTS(Boxes, { 8, 22, u"OK" }, { 8, 24, u"Cancel" }, { 8, 182, u"Yes" }, { 8, 183, u"No" }, { 8, 3182, u"Close" });

// 9000 and more: what only the demo's layouts show.
DEMO_TEXTS(WorldList, { 8, 1099, u"%s: %d of your characters" }, { 8, 3042, u", %d waiting" },
    { 8, 9000, u"Choose a world" }, { 8, 9001, u"Connect" }, { 8, 9002, u"Do not ask again" }, { 7, 326, u"Notice" },
    { 7, 676, u"This world is crowded. Only those whose characters live there may enter." },
    { 21, 1193, u"This world is closed." }, { 21, 1194, u"This world is full." }, { 21, 1197, u"World list" });

DEMO_TEXTS(Cards, { 8, 3014, u"What the examination brought" }, { 8, 3023, u"Turn a card. What lies below is yours." },
    { 8, 5306, u"Your board is full" }, { 8, 5307, u"Turn a card for it." });
