/*
 * Supplies the words for the ranks of players, guilds and servers. The first list has the headings
 * and the sentences that explain each kind of rank, the second the column titles, results and
 * formats for the rows beneath. The same word often has several numbers, so one column can be
 * renamed without touching the others.
 */
#include "demo/texts/DemoText.h"

// Headings and buttons run from 8960 to 8981 without a gap. The six sentences that begin with Who
// each explain one kind of rank.
DEMO_TEXTS(HallOfFame, { 8, 8960, u"Hall of fame" }, { 8, 8961, u"Leagues" }, { 8, 8962, u"Dungeons" },
    { 8, 8963, u"Fame" }, { 8, 8964, u"The highest dungeon" }, { 8, 8965, u"Battle grounds" },
    { 8, 8966, u"The stage" }, { 8, 8967, u"Battlefields" }, { 8, 8968, u"Guilds" }, { 8, 8969, u"Nations" },
    { 8, 8970, u"Our own" }, { 8, 8971, u"For one" }, { 8, 8972, u"Raid groups" }, { 8, 8973, u"Who has most" },
    { 8, 8974, u"Servers" }, { 8, 8975, u"Who came furthest" }, { 8, 8976, u"Ranks of" }, { 8, 8977, u"Look up" },
    { 8, 8978, u"Area" }, { 8, 8979, u"Mission" }, { 8, 8980, u"Who was there" }, { 8, 8981, u"The best in dungeons" },
    { 8, 1848, u"Who wins in the league and in tournaments." },
    { 8, 1849, u"Who clears dungeons and missions fastest." }, { 8, 4422, u"Who is known on the battlefields." },
    { 8, 5756, u"Who comes furthest in the highest dungeon." }, { 8, 6304, u"Who wins on the battle grounds." },
    { 8, 6305, u"Who gets furthest on the stage." }, { 21, 801, u"Ranks" }, { 7, 1010, u"Look up these ranks?" });

// Points stands under 1840, 4797, 4482, 5667 and 6297, and a new word for all of them has to be
// put in five times. Dates put the day before the month in both 2072 and 1589, though the names
// between the # signs differ, #dd# and #mm# against #day# and #mon#. In 1865 the doubled percent
// sign prints one, so 63 becomes 63%.
DEMO_TEXTS(Ranks, { 8, 120, u"League" }, { 8, 2068, u"Weekly tournament" }, { 8, 2069, u"Tournament of all servers" },
    { 8, 666, u"Guild" }, { 8, 1572, u"Time" }, { 8, 4404, u"Party" }, { 8, 1370, u"Class" }, { 8, 1840, u"Points" },
    { 8, 1223, u"Won" }, { 8, 1841, u"Fights" }, { 8, 1865, u"%d%%" }, { 8, 1855, u"-" }, { 8, 2071, u"When" },
    { 8, 2072, u"#dd#/#mm#/#yy#, #hour#:#min#" }, { 8, 2073, u"Won" }, { 8, 2074, u"Lost" }, { 8, 2075, u"Fights" },
    { 8, 1333, u"#win# won, #lose# lost, #victory# cups" }, { 8, 4797, u"Points" }, { 8, 4482, u"Points" },
    { 8, 1658, u"Guild" }, { 8, 4413, u"From" }, { 8, 4414, u"To" }, { 8, 4415, u"Server" }, { 8, 4416, u"Result" },
    { 8, 4166, u"#hour#:#min#:#sec#" }, { 8, 4420, u"Won" }, { 8, 4421, u"Lost" }, { 8, 4904, u"all servers" },
    { 8, 4905, u"#server#" }, { 8, 5803, u"Won" }, { 8, 5804, u"Lost" }, { 8, 5667, u"Points" }, { 8, 5805, u"Beaten" },
    { 8, 5808, u"Battle ground" }, { 8, 6296, u"Stages" }, { 8, 6297, u"Points" }, { 8, 5755, u"Time" },
    { 8, 5706, u"Stage" }, { 8, 5754, u"The highest dungeon" }, { 8, 5727, u"#min# minutes" }, { 8, 3989, u"Fallen" },
    { 8, 3990, u"#count#" }, { 8, 1677, u"No." }, { 8, 1678, u"For" }, { 8, 1679, u"Time" }, { 8, 1580, u"Result" },
    { 8, 1582, u"time over" }, { 8, 1583, u"fallen" }, { 8, 1619, u"given up" },
    { 8, 1589, u"#day#/#mon#, #hour#:#min#: #claretime#" }, { 8, 1584, u"Rank %d: %s" }, { 8, 2171, u"level %d" });
