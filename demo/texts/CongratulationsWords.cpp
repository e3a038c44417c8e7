// What congratulations say.
#include "demo/texts/DemoText.h"

// 40021 ends in a colon because the reward is named after it, so it cannot stand last.
DEMO_TEXTS(CongratulationsCaptions, { 8, 40018, u"A prize" }, { 8, 40019, u"Congratulations!" },
    { 8, 40020, u"Your server has won!" }, { 8, 40021, u"Its fighters stood to the end. All of you are rewarded:" },
    { 8, 40022, u"For everybody on this server" }, { 8, 40023, u"Good luck!" });
