/*
 * Gives the words for the great jar, its counter and its stages.
 */
#include "demo/texts/DemoText.h"

// The pairs "%d of %d" take the part before the whole, as in "2 of 3". The gold is %s, so it has
// to arrive as text.
DEMO_TEXTS(JarCounter, { 16, 212, u"Keeper of the jar" }, { 8, 6981, u"For training" }, { 8, 6982, u"For a rank" },
    { 8, 6983, u"Climb in (%d of %d)" }, { 8, 6985, u"Points" }, { 8, 6986, u"For level %d and above" },
    { 8, 6987, u"Sefa takes %s gold" }, { 8, 6988, u"This week: climb in (%d of %d)" },
    { 8, 6989, u"This week: clear stages (%d of %d)" }, { 8, 6990, u"This month: beat enemies (%d of %d)" },
    { 8, 29408, u"The great jar" }, { 8, 29418, u"Prizes" }, { 8, 29428, u"Who leads" }, { 8, 29438, u"Not today" },
    { 8, 6834, u"The great jar" }, { 21, 1534, u"The great jar stands in Millbrook. Shall we go there?" });

// The last entry takes two texts and then a number, in that order.
DEMO_TEXTS(JarStages, { 8, 6992, u"Stage %d" }, { 8, 6993, u"It lasts %d turns." },
    { 8, 6994, u"Quick: up to %d turns" }, { 8, 6995, u"Experience: %d" }, { 8, 6996, u"Rank: %s" },
    { 8, 6997, u"Stage %d was reached." }, { 8, 29448, u"What it is worth" }, { 8, 29458, u"Good" },
    { 21, 1528, u"%s: %s is number %d now!" });
