// The level pass.
#include "demo/texts/DemoText.h"

// The number in brackets does not follow from the entry's own number: 3758 says (6), but 3757 says
// (7). Sorting the entries anew must not change which bracket belongs to which.
DEMO_TEXTS(LevelPass, { 8, 12895, u"Level pass" },
    { 8, 7805, u"Open the pass with your ticket? Each level then has its reward." },
    { 6, 21420, u"Ticket for a level pass" }, { 7, 3752, u"This pass is not open yet: use its ticket." },
    { 7, 3754, u"That ticket is for another pass." }, { 7, 3759, u"You need a ticket for this pass." },
    { 7, 3753, u"The pass gives you nothing (2)." }, { 7, 3755, u"The pass gives you nothing (4)." },
    { 7, 3756, u"The pass: done (5)." }, { 7, 3758, u"The pass: done (6)." }, { 7, 3757, u"The pass: done (7)." });
