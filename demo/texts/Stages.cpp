// The stages that a party climbs.
#include "demo/texts/DemoText.h"

// A word between two # signs is a gap to be filled, while the same word outside them stays. With 2
// and 5, row 1417 reads "Looking for a party: 2 min 5 s", so a translation may change "min" but
// not "#min#". Whoever fills #level# must give the lowest level that is let in, because the
// sentence goes on with "and higher".
DEMO_TEXTS(Stages, { 21, 1416, u"The sooner you apply, the sooner a party is found." },
    { 21, 1417, u"<C06>Looking for a party: #min# min #sec# s</C>" },
    { 21, 1418,
        u"Three stages, one after the other, and a king at the end. Two others climb with you: the more each of you does, the more he gets." },
    { 21, 1419, u"The stages" }, { 21, 1424, u"The stages" }, { 21, 1425, u"Do you want to withdraw?" },
    { 21, 1438, u"Nobody else wanted to climb. Try again later." }, { 21, 1439, u"The stages are over" },
    { 8, 31101, u"Apply" }, { 8, 31111, u"Withdraw" }, { 8, 6235, u"Stages" },
    { 8, 6288, u"Your party for the stages is here" }, { 8, 6292, u"Click to see how it went" },
    { 12, 500, u"The stages" }, { 7, 3231, u"You take part in something else." },
    { 7, 3232, u"The stages are for level #level# and higher." }, { 7, 3240, u"You have climbed enough for today." },
    { 7, 3256, u"Leave your party first: you get one there." });

// These are bare captions without gaps, so each figure has to be shown beside its caption.
// "Stages" is also the text of 8, 6235 above, and a new wording has to change both.
DEMO_TEXTS(StageResult, { 8, 79213, u"How it went" }, { 8, 6224, u"Time" }, { 8, 6225, u"Stages" },
    { 8, 6226, u"Kings beaten" }, { 8, 6227, u"Blows" }, { 8, 6228, u"Damage done" }, { 8, 6229, u"Damage taken" },
    { 8, 6230, u"Healing" }, { 8, 6231, u"Help" }, { 8, 6232, u"Stages climbed" }, { 8, 6233, u"Coins for the stages" },
    { 8, 6234, u"Coins for the part" });
