// The words of what is made in the hero's house.
#include "demo/texts/DemoText.h"

// The limit of two crafts is written out in words in two entries, 3347 and 1812, so both have to
// change with it. "Kind" and "Craft" each stand here twice, under different numbers.
DEMO_TEXTS(HouseCrafts, { 8, 10205, u"What he can make" }, { 8, 10215, u"Make it" }, { 8, 10225, u"Back" },
    { 8, 3349, u"Craft" }, { 8, 3351, u"Thing" }, { 8, 3350, u"Kind" },
    { 8, 4200, u"#makeskillname#: #nowmakeexp# of #limitmakeexp# for the next level" },
    { 8, 10235, u"What can be learned" }, { 8, 10245, u"This one" }, { 8, 10255, u"Not that" },
    { 8, 10265, u"What he shall learn" }, { 8, 10275, u"Teach him" }, { 8, 3342, u"Kind" }, { 8, 3343, u"Craft" },
    { 8, 3347, u"Two crafts of one kind; what he knows he keeps." },
    { 7, 1707, u"Work has begun: #itemname# x#itemnum#." }, { 7, 1812, u"He cannot learn more than two crafts." },
    { 7, 1809, u"He knows that already, and keeps it." }, { 7, 1615, u"Choose a craft first." },
    { 7, 1819, u"His skill has grown." });

// The four places are named twice, but not in the same order: 3248 is the vegetable bed, while
// 4288 is the herb bed. One number can therefore not be reckoned from the other by a fixed
// distance. The blanks at the end of "Yield: " and at the start of " min" keep a value apart from
// the word, as in "30 min".
DEMO_TEXTS(HouseGarden, { 8, 3248, u"Vegetable bed" }, { 8, 3249, u"Herb bed" }, { 8, 3250, u"Mine" },
    { 8, 3251, u"Wood" }, { 8, 3266, u"Level" }, { 8, 3267, u"Experience: " }, { 8, 3268, u"Yield: " },
    { 8, 4288, u"Herb bed" }, { 8, 4289, u"Vegetable bed" }, { 8, 4290, u"Mine" }, { 8, 4291, u"Wood" },
    { 8, 3276, u"Gather" }, { 8, 3247, u"Look after it" }, { 8, 3256, u"Water it" }, { 8, 3257, u"Water it" },
    { 8, 3258, u"Clear it" }, { 8, 3259, u"Prop it up" }, { 8, 3260, u"Manure it" }, { 8, 3261, u"Manure it" },
    { 8, 3262, u"Plant anew" }, { 8, 3263, u"Dig deeper" }, { 8, 3335, u"Gold" }, { 8, 3333, u"Yield" },
    { 8, 3334, u"Lasts" }, { 8, 4343, u" min" }, { 8, 10285, u"What makes it better" }, { 8, 10295, u"Begin" },
    { 7, 1822, u"There is nothing in it to look after." }, { 7, 1701, u"That came to nothing." },
    { 7, 1702, u"You have gathered nothing." });
