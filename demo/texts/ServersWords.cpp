// What is said about fights between servers, and events of game masters.
#include "demo/texts/DemoText.h"

// The places A1 to D4 run without a gap from 40185, four to a letter, so C2 is 40185 + 2 * 4 + 1 =
// 40194. Keep that order, as the caption can then be found by counting. 40234 stands outside this
// run.
DEMO_TEXTS(ServersCaptions, { 8, 40175, u"Fights between servers" }, { 8, 40176, u"Who waits" },
    { 8, 40177, u"A fight between servers" },
    { 8, 40178, u"Who joins fights for his server. Both sides need the same number." }, { 8, 40179, u"Servers fight" },
    { 8, 40180, u"Fight for your server. The way leads through the titans' gate." },
    { 8, 40181, u"Winners get experience and gold." }, { 8, 40182, u"The next fight" },
    { 8, 40183, u"Fights are open for half an hour." }, { 8, 40184, u"The team league" },
    { 8, 40234, u"The board of tasks" }, { 8, 40185, u"A1" }, { 8, 40186, u"A2" }, { 8, 40187, u"A3" },
    { 8, 40188, u"A4" }, { 8, 40189, u"B1" }, { 8, 40190, u"B2" }, { 8, 40191, u"B3" }, { 8, 40192, u"B4" },
    { 8, 40193, u"C1" }, { 8, 40194, u"C2" }, { 8, 40195, u"C3" }, { 8, 40196, u"C4" }, { 8, 40197, u"D1" },
    { 8, 40198, u"D2" }, { 8, 40199, u"D3" }, { 8, 40200, u"D4" });

// The text adds no zero before the seconds: 4 and 5 read "4:5".
DEMO_TEXTS(ServersSayings, { 8, 4927, u"Beaten: #killnum# of #achievenum#, time left: #min#:#sec#" });
