// Places that are open for a while, with a ticket.
#include "demo/texts/DemoText.h"

// The order here is free, as WriteTexts sorts by id: 6409 comes before 6410 in the file although
// it stands behind it here. The number of a festival ground can be read from its id only for 101
// to 105, which are 7592 plus the number, so 103 is 7695. The older ones follow no such rule: the
// first is 5368, the sixth 6035 and the eleventh 7198.
DEMO_TEXTS(EventMaps, { 8, 2822, u"The land of the dwarves" }, { 8, 3720, u"Santa's village" },
    { 8, 5366, u"The football field" }, { 8, 5367, u"The old mine" }, { 8, 5368, u"The first festival ground" },
    { 8, 5562, u"The world of the festival" }, { 8, 5828, u"The war in the barrow" },
    { 8, 5836, u"The world below the sea" }, { 8, 6035, u"The sixth festival ground" }, { 8, 6075, u"The ice rink" },
    { 8, 6877, u"Riva's house" }, { 8, 6242, u"Arlec's stage" }, { 8, 5926, u"The field of pumpkins" },
    { 8, 6410, u"The birthday table" }, { 8, 6409, u"The garden of the dryads" },
    { 8, 6462, u"Mister Christmas's house" }, { 8, 6613, u"The field of monsters" },
    { 8, 6614, u"The lair of nobody knows whom" }, { 8, 6621, u"The second field of monsters" },
    { 8, 6622, u"The third field of monsters" }, { 8, 6791, u"The hard ones" }, { 8, 6792, u"The harder ones" },
    { 8, 7180, u"The hardest ones" }, { 8, 6884, u"The beer tent" }, { 8, 6918, u"The barrow of the dead" },
    { 8, 6930, u"The reaper's field" }, { 8, 6976, u"The witches' forest" }, { 8, 6977, u"The gate of love" },
    { 8, 7041, u"The hot springs" }, { 8, 7167, u"The ape's island" }, { 8, 7196, u"The garden of the game cafe" },
    { 8, 7198, u"The eleventh festival ground" }, { 8, 7693, u"Festival ground 101" },
    { 8, 7694, u"Festival ground 102" }, { 8, 7695, u"Festival ground 103" }, { 8, 7696, u"Festival ground 104" },
    { 8, 7697, u"Festival ground 105" }, { 8, 7720, u"The palace of the Medici" });
