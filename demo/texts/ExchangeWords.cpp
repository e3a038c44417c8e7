// What is said where old things make a new one.
#include "demo/texts/DemoText.h"

DEMO_TEXTS(ExchangeCaptions, { 8, 40154, u"Luck is with you!" }, { 8, 40155, u"Make one" },
    { 8, 40156, u"This season" }, { 8, 40157, u"Put things in" }, { 8, 40233, u"Put it in?" });

DEMO_TEXTS(ExchangeSayings, { 21, 1531, u"Put %s in? You do not get it back." },
    { 21, 1532, u"Put %s and %d more in? You do not get them back." },
    { 21, 1536, u"One of them is of the best grade!" }, { 7, 3658, u"This season has nothing to show yet." });
