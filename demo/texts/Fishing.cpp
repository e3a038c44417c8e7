// What people do with their hands, and at the lake.
#include "demo/texts/DemoText.h"

// The second number alone does not identify a text: 380 is used here with 7 and again in FishNames
// with 6. Keep both numbers when an entry is moved or copied.
DEMO_TEXTS(GestureNames, { 12, 38, u"#emoname1# has to be learned first, from #itemname#." }, { 8, 13003, u"Sit" },
    { 8, 13013, u"Search" }, { 8, 13023, u"Fish" }, { 7, 411, u"You know how to do this: %s" },
    { 7, 351, u"You look round ..." }, { 7, 380, u"Only in a battle is something hidden." });

// Several refusals lie close together but tell different things: 826 sends the player to the lake,
// 827 closer to the water, and 821 and 848 speak of missing gear.
DEMO_TEXTS(FishingWindow, { 8, 13033, u"Rod" }, { 8, 13043, u"Bait" }, { 8, 13053, u"Throw it" }, { 8, 13063, u"Stop" },
    { 8, 13073, u"_" }, { 8, 1426, u"A rod, some bait, and a good place by the water." },
    { 7, 819, u"Nothing bites here." }, { 7, 820, u"It got away." }, { 7, 821, u"You need a rod and bait." },
    { 7, 826, u"Go down to the lake first." }, { 7, 827, u"Go closer to the water." },
    { 7, 840, u"You do not know how to use that yet." }, { 7, 848, u"You have no rod, or nothing to put on it." },
    { 7, 1594, u"One can only fish at the lake." }, { 7, 2904, u"Your bag is full." });

DEMO_TEXTS(Angler, { 8, 13083, u"Give them" }, { 1, 396, u"Points for fish" }, { 1, 326, u"Albert" },
    { 1, 335, u"Caught anything? I give points for every fish that can be eaten." },
    { 1, 508, u"#fishpoint# points for you. Well caught!" }, { 1, 509, u"Show me what you have caught." },
    { 16, 163, u"Angler" });

DEMO_TEXTS(FishNames, { 6, 380, u"Fishing rod" }, { 6, 381, u"Worms" }, { 6, 382, u"Roach" }, { 6, 383, u"Trout" },
    { 6, 384, u"Pike" }, { 6, 385, u"Old boot" });

DEMO_TEXTS(MapsNearby, { 18, 169, u"The lake" }, { 18, 170, u"The arena" });

// The price in 52 and 53 is written %I64d, the Microsoft form for a 64-bit integer, because gold
// can pass 2,147,483,647, the most that %d can show. The caller has to hand over a 64-bit value to
// match. Both entries have the same words, so change them together, while 80 takes its price by
// the name #fee# instead.
DEMO_TEXTS(ArenaBuildings, { 8, 13093, u"Arena" }, { 8, 261, u"Bank" }, { 11, 20, u"Who needs our help?" },
    { 21, 52, u"That costs %I64d gold. Shall we?" }, { 21, 53, u"That costs %I64d gold. Shall we?" },
    { 21, 80, u"To #village# for #fee# gold?" }, { 21, 489, u"Take all your money out of the bank?" },
    { 7, 42, u"Choose somebody first." });
