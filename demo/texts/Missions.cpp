// Missions of the day, and Harald, who can be won over.
#include "demo/texts/DemoText.h"

DEMO_TEXTS(Missions, { 8, 13426, u"Tasks" }, { 8, 13436, u"People" }, { 8, 6704, u"in %d minutes" },
    { 8, 886, u"#npcname# is in #villagename#." },
    { 8, 885, u"#npcname# is in #villagename#, near #nearvillagename#." }, { 21, 1453, u"Go there?" },
    { 7, 1160, u"That is not the answer." }, { 2, 349, u"Find the answer (%d/%d)" }, { 31, 6, u"well" },
    { 8, 13406, u"A riddle" },
    { 1, 13406,
        u"No more bread! Tell me: it has no legs and stays where it is, and still the water runs to it. "
        u"What is it?" });

DEMO_WORDS(Missions, { u"%d없엉[%d/%d]", u"Task %d (%d/%d)" }, { u"NPC", u"Who" });

DEMO_TEXTS(Persuasion, { 8, 6642, u"%s x %d" }, { 8, 6666, u"He wants something else" }, { 8, 6667, u"Done" },
    { 8, 6706, u"Harald" }, { 8, 6707, u"Call him" }, { 8, 6708, u"Give up? He forgets all that you gave him." },
    { 8, 13446, u"Make friends" }, { 8, 13456, u"Give up" }, { 8, 13466, u"He is pleased" },
    { 8, 13476, u"He is sick of it" }, { 1, 2911, u"I do not know you. Why should I talk to you?" },
    { 1, 2914, u"Again? Do I look hungry to you?" }, { 1, 2967, u"Not now." },
    { 1, 13416, u"Well, well. What have you got there?" }, { 7, 3365, u"He is your friend already." },
    { 7, 3366, u"He talks to you again in %d minutes and %d seconds." }, { 7, 3369, u"That is not done yet." },
    { 7, 3400, u"He is content again." });
