// What the game says in other service areas alone.
#include "demo/texts/DemoText.h"

DEMO_TEXTS(Abroad, { 8, 715, u" ten " }, { 8, 716, u" hundred " }, { 8, 717, u" thousand" }, { 8, 718, u" myriad " },
    { 8, 719, u" (10^8) " }, { 8, 720, u" (10^12)" }, { 8, 721, u" (10^16)" });
