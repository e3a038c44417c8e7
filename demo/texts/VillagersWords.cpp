// What windows of villagers say.
#include "demo/texts/DemoText.h"

// The list is not sorted by number: 40218 stands between 40059 and 40060, and 40229 before 40062.
// Search for a number instead of expecting it in its place, above all before taking a new one.
// None of these texts has a place for a value, so names and amounts cannot be put in without
// adding one.
DEMO_TEXTS(VillagersCaptions, { 8, 40049, u"What he teaches" }, { 8, 40050, u"What you know" },
    { 8, 40051, u"Find somebody" }, { 8, 40052, u"Quests once more" }, { 8, 40053, u"The book-keeper of quests" },
    { 8, 40054, u"Choose a group" }, { 8, 40055, u"Your first mercenaries" }, { 8, 40056, u"Who shall go with you?" },
    { 8, 40057, u"Take him along" }, { 8, 40058, u"A mercenary waits for you" }, { 8, 40059, u"The keeper of souls" },
    { 8, 40218, u"Your next companion" }, { 8, 40060, u"He is kept for you until you have room in your squad." },
    { 8, 40061, u"Keep him" }, { 8, 40229, u"A wanderer" }, { 8, 40062, u"Come along!" }, { 8, 40063, u"Win him over" },
    { 8, 40064, u"Anger" }, { 8, 40065, u"Favour" }, { 8, 40066, u"Greet him kindly, or bring him something." },
    { 8, 40067, u"Heroes among the mercenaries" }, { 8, 40068, u"Mercenaries of the league" },
    { 8, 40069, u"Sweets of the white day" }, { 8, 40070, u"The messenger" },
    { 8, 40071, u"Your belongings go with you." }, { 8, 40072, u"You can still go elsewhere later." },
    { 8, 40073, u"Another server" },
    { 8, 40145, u"Whoever fights in the league can hire one of its people for some days." },
    { 8, 40146, u"Points to give" }, { 8, 40147, u"Level, and the wanted one" });

// Entry 4549 names a price for each group and no total: three groups mean three tickets. As it
// holds no number to fill in, it stays true for whatever count is chosen.
DEMO_TEXTS(VillagersSayings, { 8, 1017, u"Group" }, { 8, 1018, u"How many" },
    { 8, 4549, u"Choose what you want to do once more. It takes a ticket for each group." },
    { 8, 2808, u"Bring me sweets, and I give you something for them." },
    { 8, 2809, u"Thank you! See what I have for you." }, { 8, 3738, u"Mercenary" });
