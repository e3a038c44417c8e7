/*
 * Gives the training hall its words, in two tables: one for the hall itself, with stages, points,
 * ranks and prizes, and one for the missions and the shop. The texts hold no results, only names
 * between # signs, or %s, where a value belongs. An entry is told apart by its two numbers
 * together, since the tables mix several first numbers.
 */
#include "demo/texts/DemoText.h"

// The names between # signs differ in their use of capitals from entry to entry, as in
// #StagePoint#, #CPOINT# and #NRANK#, so copy them letter by letter. With 3 and 120, entry 5691
// reads "Stage 3: 120 points".
DEMO_TEXTS(Training, { 18, 173, u"The training hall" }, { 8, 5690, u"Stage #Stage# is won" },
    { 8, 5691, u"Stage #Stage#: #StagePoint# points" }, { 8, 5692, u"#StageItem#, for stage #Stage#" },
    { 8, 5694, u"#SumStagePoint# points, and those for missions" },
    { 8, 5734, u"Up to stage #PreStage#: #PreStagePoint# points" },
    { 8, 5735, u"Beasts of stage #Stage#: #MONStagePoint# points" },
    { 8, 5759, u"Missions of stage #Stage#: #MPoint# points" }, { 8, 5767, u"Points" }, { 8, 5768, u"Beasts" },
    { 8, 5769, u"Missions" }, { 8, 4293, u"All" }, { 8, 5995, u"Prize" }, { 8, 5996, u"Sum" },
    { 8, 5771, u"#CPOINT# points" }, { 8, 5772, u"Stages won: #Rstage#" }, { 8, 5770, u"Your best rank: #NRANK#" },
    { 8, 5776, u"Prize: #ITEMNAME# (#NUM#)" }, { 8, 5707, u"Your rank: #NEWRANK#" },
    { 8, 5697, u"Stages won: #STAGE#" }, { 8, 5699, u"Your best run: #TOPPOINT# points" },
    { 8, 5701, u"Your best rank: #TOPRANK#" }, { 8, 5817, u"#Name# (#server#)" }, { 8, 5818, u"#DragonPoint# points" },
    { 8, 71003, u"The training hall" }, { 8, 71013, u"A new name leads the ranks" }, { 8, 71023, u"Begin" },
    { 8, 71033, u"Shop" }, { 8, 71043, u"What may help you in there" }, { 8, 71053, u"Stage" }, { 8, 71063, u"Prize" },
    { 21, 1362, u"It is not taken back." });

// Some entries are pieces rather than sentences. "the training" begins with a small letter and so
// fits into the middle of a question such as "Do you give up %s?". Entries 5730 and 5731 share one
// wording under two numbers; a change to one leaves the other as it was.
DEMO_TEXTS(TrainingMissions, { 8, 5762, u"Missions" }, { 8, 5729, u"#CURRENTNUM# / #TOTALNUM#" },
    { 8, 5730, u"Beat #MONName#" }, { 8, 5731, u"Beat #MONName#" }, { 8, 5745, u"Bring #MONName#" },
    { 8, 5748, u"Use #ItemName#" }, { 8, 5749, u"Cast #MagicName#" }, { 8, 5750, u"(more points)" },
    { 8, 5751, u"(most points)" }, { 8, 5752, u"Wear #ItemName#" }, { 8, 5753, u"the training" },
    { 8, 5758, u"Cast any magic" }, { 21, 666, u"Do you give up %s?" },
    { 7, 3111, u"#MissionName#: #BonusPoint# points" }, { 7, 3120, u"The missions of this stage are done." },
    { 7, 3115, u"You have bought all that you may." }, { 21, 1375, u"Leave the shop?" },
    { 1, 2523, u"Take what you need. Down there nobody sells you anything." });
