// What windows say in which mercenaries of the corps rise.
#include "demo/texts/DemoText.h"

DEMO_TEXTS(CorpsGradesCaptions, { 8, 40138, u"Who rises, and who leaves for it" },
    { 8, 40139, u"Both have learned all that their grade can. If it fails, both stay as they are." },
    { 8, 40140, u"He gets it" }, { 8, 40141, u"He gives it" }, { 8, 40142, u"Then" },
    { 8, 40143, u"Whoever gives his grade away leaves the corps." },
    { 8, 40144, u"Who shall come out of the marble?" });

DEMO_TEXTS(CorpsGradesSayings, { 8, 6849, u"Else for a quest alone" });
