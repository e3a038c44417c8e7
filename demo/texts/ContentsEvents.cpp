/*
 * Supplies the words for events held at set times: a common part for waiting, beginning and
 * ending, then the rules and calls of three games among flowers, at fishing and in a quiz.
 */
#include "demo/texts/DemoText.h"

// Times need two values, minutes and the seconds left over: 125 seconds go in as 2 and 5 and read
// "2 min 5 s". 6044 is nothing but a mark for the event's name.
DEMO_TEXTS(ContentsEvents, { 8, 6044, u"#OPENEVENTNAME01#" }, { 8, 6046, u"It begins in #min# min #second# s." },
    { 8, 6059, u"All gather for #min# min #second# s more." }, { 8, 6061, u"It begins in #min# min #second# s." },
    { 8, 2144, u"#min# min #second# s are left." }, { 8, 2145, u"The next round begins in #min# min #second# s." },
    { 8, 2146, u"It ends in #min# min #second# s." }, { 8, 6080, u"All come together. Be there in time!" },
    { 8, 6081, u"Nobody can apply any more. Who has not applied can watch." },
    { 21, 1402, u"Do you want to give up? You cannot come back." }, { 21, 1403, u"You do not take part any more." });

// 6048 to 6057 are ten pieces of one saying. Joined in the order of their numbers they give "Roses
// have thorns!!", with the spaces between words left out, so none can be changed or moved alone.
DEMO_TEXTS(FlowerEvent, { 8, 6058, u"Among the flowers" },
    { 8, 6045,
        u"Somebody speaks among the flowers. Walk while he does. When he falls silent he turns round: whoever moves then is out." },
    { 8, 6048, u"Ro" }, { 8, 6049, u"se" }, { 8, 6050, u"s" }, { 8, 6051, u"ha" }, { 8, 6052, u"ve" },
    { 8, 6053, u"th" }, { 8, 6054, u"or" }, { 8, 6055, u"ns" }, { 8, 6056, u"!" }, { 8, 6057, u"!" },
    { 7, 3199, u"Walk while he speaks, and stand when he is silent." },
    { 7, 3209, u"Three rounds, then you have won." }, { 7, 3210, u"He hesitates before he falls silent." },
    { 7, 3211, u"Good luck!" });

// 6085 has a single % after a named mark, not the doubled one that printf needs. The five times in
// 3205 are fixed words.
DEMO_TEXTS(FishEvent, { 8, 2142, u"#OPENEVENTNAME02#" }, { 8, 2141, u"The great fish" },
    { 8, 2143, u"It is too heavy for one alone. Press Space when the float is in the coloured zone, and all pull." },
    { 8, 6085, u"Catch: #rate# %" }, { 7, 2122, u"Press Space when the float is in the zone." },
    { 7, 3203, u"The nearer it is, the faster it pulls." },
    { 7, 3204, u"A small zone brings it nearer than a wide one." }, { 7, 3205, u"Who lets it go five times is out." },
    { 7, 3207, u"Good luck!" }, { 7, 3213, u"Press Space, or you are out soon!" });

// The questions are 1 to 3 under the first number 31. 6068 says "Three questions" in words, so a
// fourth would need that line changed too. The right answers are not part of these texts.
DEMO_TEXTS(QuizEvent, { 8, 6069, u"Yes or no" },
    { 8, 6068, u"Three questions. Stay where you are for a yes, and walk away for a no." }, { 8, 6073, u"Question %d" },
    { 8, 6074, u"Yes: stay. No: walk away." }, { 8, 6076, u"Quiz" }, { 8, 6077, u"" },
    { 7, 3202, u"Stay for a yes, walk away for a no." }, { 31, 1, u"Does the smith of the village mend weapons?" },
    { 31, 2, u"Can one fish without a rod?" }, { 31, 3, u"Is there a barrow near the village?" });
