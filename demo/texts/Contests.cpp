/*
 * Supplies the words for guided trips to towers, for invasions and for the gifts of a place.
 * Descriptions are tied to names by a fixed distance between their numbers.
 */
#include "demo/texts/DemoText.h"

// A description's number is the tower's plus 900: 28008 has 28908. In 6605 the fifth value is a
// whole remark, for which 6870 and 6871 begin with a space.
DEMO_TEXTS(Towers, { 18, 28008, u"The old watchtower" }, { 18, 28018, u"The mill on the hill" },
    { 8, 28908, u"From up there one sees every wolf on the meadow." },
    { 8, 28918, u"The miller is gone. Something else grinds there at night." },
    { 8, 28928, u"Today the way there is safe." }, { 8, 28938, u"Lead me there" },
    { 8, 6605, u"%s\r\rFor %d to %d people. The guide takes %s gold.%s It has %d floors." },
    { 8, 6870, u" They are %d levels below you." }, { 8, 6871, u" They are %d levels above you." },
    { 21, 1490, u"%s: %s gold. Shall we go?" }, { 21, 1491, u"You are strengthened already. Go there all the same?" });

// The invaders 28948 to 28968 have their descriptions 30 higher, in the same order. 29008 and
// 29018 stand under both 8 and 7 with different texts.
DEMO_TEXTS(Invasions, { 8, 6826, u"%d days" }, { 8, 6827, u"%d h" }, { 8, 6828, u"%d min" }, { 8, 6829, u"left" },
    { 8, 6838, u"They are here!" }, { 8, 6839, u"Nobody knows when" }, { 8, 6840, u"-" },
    { 8, 28948, u"Raiders in the hills" }, { 8, 28958, u"The cursed company" }, { 8, 28968, u"The three brothers" },
    { 8, 28978, u"They come for the hens first, and for the inn after that." },
    { 8, 28988, u"They died a hundred years ago. Nobody has told them." },
    { 8, 28998, u"Each one says that the other two have begun it." }, { 8, 29008, u"Invasions out of history" },
    { 8, 29018, u"Who" }, { 8, 29028, u"When" }, { 8, 29038, u"To arms!" }, { 8, 29048, u"What was called out" },
    { 7, 29008, u"The raiders come over the hills!" }, { 7, 29018, u"#playername# has beaten #bossname#!" });

// "%%" is printf's way to print one percent sign: 20 gives "Experience + 20 %".
DEMO_TEXTS(MapGifts, { 21, 1483, u"What this place gives today" }, { 7, 3351, u"Experience + %d %%" },
    { 7, 3352, u"Gold + %d %%" }, { 7, 3353, u"Finds + %d %%" }, { 7, 3354, u"Luck + %d %%" },
    { 7, 3355, u"Beasts may carry: #itemname#" }, { 8, 29058, u"Today, here" });
