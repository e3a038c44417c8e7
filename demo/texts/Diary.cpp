#include "demo/texts/DemoText.h"

DEMO_TEXTS(Diary, { 8, 3132, u"#username#'s diary" }, { 8, 3133, u"Today" }, { 8, 5242, u"There are missions" },
    { 8, 13306, u"Battles won" }, { 8, 13316, u"Quests finished" }, { 8, 13326, u"The barrow cleared" },
    { 12, 13306, u"Foxes, wolves and worse. Every victory counts." },
    { 12, 13316, u"People with work for you have a mark over their heads." },
    { 12, 13326, u"The way in is at the edge of the field. You need a key." });
