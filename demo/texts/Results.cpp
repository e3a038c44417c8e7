/*
 * Supplies the words for a record of fights: captions, kinds of fights, outcomes, grades and lines
 * with counts or dates, all in one table of number pairs and texts.
 */
#include "demo/texts/DemoText.h"

// The ways a fight ends come in two sets: 1197 to 1199 from the winner's side, 1200 to 1202 from
// the loser's, which is why "by time" stands twice. Grades rise with their numbers, from 669 to
// 680. The % in 1371 is single because that text has named marks only: 6, 4, 10 and 60 give "6 won
// and 4 lost of 10 (60%)".
DEMO_TEXTS(Results, { 8, 8982, u"Classes" }, { 8, 8983, u"All fights" }, { 8, 8984, u"The last ones" },
    { 8, 1186, u"Against" }, { 8, 1187, u"Result" }, { 8, 1188, u"How" }, { 8, 2065, u"Tournament" },
    { 8, 1743, u"Weekend cup" }, { 8, 2671, u"relay" }, { 8, 1189, u"all" }, { 8, 1193, u"#win# won, #lose# lost" },
    { 8, 1182, u"of late" }, { 8, 1371, u"#win# won and #lose# lost of #count# (#per#%)" }, { 8, 1334, u"Together" },
    { 8, 1183, u"all" }, { 8, 1184, u"Duel" }, { 8, 1190, u"League 1:1" }, { 8, 1191, u"League 3:3" },
    { 8, 1927, u"#charname#" }, { 8, 1195, u"Won" }, { 8, 1196, u"Lost" }, { 8, 1197, u"all beaten" },
    { 8, 1198, u"they gave up" }, { 8, 1199, u"by time" }, { 8, 1200, u"given up" }, { 8, 1201, u"by time" },
    { 8, 1202, u"all fell" }, { 8, 1211, u"Tournament" }, { 8, 1212, u"Tournament" }, { 8, 1213, u"Guild tournament" },
    { 8, 1214, u"Guild tournament" }, { 8, 1628, u"Team league" }, { 8, 1629, u"Nations" },
    { 8, 1322, u"the first #num# of all" }, { 8, 1323, u"the best #num# above 20,000" },
    { 8, 1324, u"from #min# points on" }, { 8, 1325, u"#min# to #max# points" }, { 8, 926, u"none" },
    { 8, 669, u"Recruit" }, { 8, 670, u"Fighter" }, { 8, 671, u"Soldier" }, { 8, 672, u"Guard" },
    { 8, 673, u"Veteran" }, { 8, 674, u"Captain" }, { 8, 675, u"Champion" }, { 8, 676, u"Master" },
    { 8, 677, u"Grand master" }, { 8, 678, u"Hero" }, { 8, 679, u"Legend" }, { 8, 680, u"First of all" },
    { 12, 85, u"#type#, #day#/#month#, #hour#:#min#" }, { 12, 88, u"#name# and #num# more" });
