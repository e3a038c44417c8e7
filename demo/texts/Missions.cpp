// Missions of the day, and Harald, who can be won over.
#include "demo/texts/DemoText.h"

// 13406 occurs twice, as a caption in group 8 and as the riddle itself in group 1, so the second
// number alone does not tell an entry. The riddle is written as two adjacent literals, which the
// compiler joins; the space at the end of the first keeps "to it." and "What" apart. 885 needs
// three names where 886 needs two.
DEMO_TEXTS(Missions, { 8, 13426, u"Tasks" }, { 8, 13436, u"People" }, { 8, 6704, u"in %d minutes" },
    { 8, 886, u"#npcname# is in #villagename#." },
    { 8, 885, u"#npcname# is in #villagename#, near #nearvillagename#." }, { 21, 1453, u"Go there?" },
    { 7, 1160, u"That is not the answer." }, { 2, 349, u"Find the answer (%d/%d)" }, { 31, 6, u"well" },
    { 8, 13406, u"A riddle" },
    { 1, 13406,
        u"No more bread! Tell me: it has no legs and stays where it is, and still the water runs to it. "
        u"What is it?" });

// These entries have no numbers, so only the wording on the left tells them apart. In the first,
// both halves take three integers in the same order: 2, 1 and 5 give "Task 2 (1/5)". The name
// Missions serves DEMO_TEXTS above as well, so a change to either macro must keep apart what the
// two make of it.
DEMO_WORDS(Missions, { u"%d없엉[%d/%d]", u"Task %d (%d/%d)" }, { u"NPC", u"Who" });

// 3366 wants the waiting time already split: 125 seconds are passed as 2 and 5. 6642 takes the
// name first and the count second; the other way round, %s would take the count for a pointer.
DEMO_TEXTS(Persuasion, { 8, 6642, u"%s x %d" }, { 8, 6666, u"He wants something else" }, { 8, 6667, u"Done" },
    { 8, 6706, u"Harald" }, { 8, 6707, u"Call him" }, { 8, 6708, u"Give up? He forgets all that you gave him." },
    { 8, 13446, u"Make friends" }, { 8, 13456, u"Give up" }, { 8, 13466, u"He is pleased" },
    { 8, 13476, u"He is sick of it" }, { 1, 2911, u"I do not know you. Why should I talk to you?" },
    { 1, 2914, u"Again? Do I look hungry to you?" }, { 1, 2967, u"Not now." },
    { 1, 13416, u"Well, well. What have you got there?" }, { 7, 3365, u"He is your friend already." },
    { 7, 3366, u"He talks to you again in %d minutes and %d seconds." }, { 7, 3369, u"That is not done yet." },
    { 7, 3400, u"He is content again." });

// Those with numbers above 6000 are goals of the daily card, too, where they end a sentence.
DEMO_TEXTS(MissionGoals, { 8, 6381, u"fight a battle (%d of %d)" }, { 8, 6382, u"fight with your party (%d of %d)" },
    { 8, 6383, u"fight in a tournament (%d of %d)" }, { 8, 6384, u"strengthen something (%d of %d)" },
    { 8, 6385, u"take something apart (%d of %d)" }, { 8, 6386, u"hear where a material comes from (%d of %d)" },
    { 8, 6387, u"finish the task of the day (%d of %d)" }, { 8, 6388, u"catch a fish (%d of %d)" },
    { 8, 6389, u"send a mercenary on a journey (%d of %d)" }, { 8, 6390, u"eat at a feast (%d of %d)" },
    { 8, 3188, u"Unpack things" }, { 2, 320, u"Fight on a battlefield (%d/%d)" },
    { 2, 321, u"Finish a battlefield's task (%d/%d)" }, { 2, 322, u"Win a tournament's match (%d/%d)" },
    { 2, 323, u"Watch a tournament's match (%d/%d)" }, { 2, 324, u"Go into a dungeon alone (%d/%d)" },
    { 2, 325, u"Go into your guild's dungeon (%d/%d)" }, { 2, 345, u"Go into your nation's dungeon (%d/%d)" },
    { 2, 326, u"Go into a raid group's dungeon (%d/%d)" }, { 2, 327, u"Examine something (%d/%d)" },
    { 2, 329, u"Gather something (%d/%d)" }, { 2, 330, u"Give a feast (%d/%d)" },
    { 2, 331, u"Rest in somebody's house (%d/%d)" }, { 2, 333, u"Talk to Vulcanus (%d/%d)" },
    { 2, 334, u"Talk to Harward (%d/%d)" }, { 2, 335, u"Trade at the market (%d/%d)" },
    { 2, 341, u"Trade at the auction (%d/%d)" }, { 2, 346, u"Trade at the trading post (%d/%d)" },
    { 2, 336, u"Bet on a fight (%d/%d)" }, { 2, 337, u"Write on a board (%d/%d)" },
    { 2, 340, u"Read a scroll for battles (%d/%d)" }, { 2, 338, u"Visit %s (%d/%d)" },
    { 2, 339, u"Have less than %d%% of your strength left (%d/%d)" }, { 2, 343, u"Make %s (%d/%d)" },
    { 2, 344, u"Make something (%d/%d)" }, { 2, 348, u"Find what is hidden (%d/%d)" },
    { 7, 3364, u"You have too much strength left for that." });

// These goals have no gaps, unlike those above that end in a counter, so progress such as (1/3)
// cannot be formatted into them.
DEMO_TEXTS(MissionsAmongPeople, { 12, 427, u"Hear how something is made" }, { 12, 428, u"Tell how something is made" },
    { 12, 429, u"Hear of a monster" }, { 12, 430, u"Tell of a monster" },
    { 12, 432, u"Tell where a material comes from" }, { 12, 435, u"Work at something" }, { 12, 438, u"Talk to Demere" },
    { 12, 439, u"Talk to Medici" }, { 12, 440, u"Talk to Concourt" }, { 12, 442, u"Talk to Columbus" },
    { 12, 443, u"Talk to Livingston" }, { 12, 446, u"Talk to Wildcat" });
