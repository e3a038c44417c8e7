// What small notices say.
#include "demo/texts/DemoText.h"

// Each text is complete without values. 40228 stands outside the run of 40024 to 40027.
DEMO_TEXTS(SmallNoticesCaptions, { 8, 40024, u"Your place of origin is sent ..." },
    { 8, 40025, u"You will be taken back to the login." }, { 8, 40228, u"In the game cafe" },
    { 8, 40026, u"You play in a game cafe: experience and loot are better there." },
    { 8, 40027, u"More points today" });
