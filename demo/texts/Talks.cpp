/*
 * Gives people in the villages their words, and the quest windows their captions, buttons and
 * warnings. One table covers quests from the first greeting to the reward, one holds small talk,
 * and one the talk about villagers who join a guild or bring it something. The talk about
 * villagers gets its buttons from the quest table, so the two have to be read together.
 */
#include "demo/texts/DemoText.h"

// Some rows are pieces to be joined to others. ": done" starts with a colon so that it can follow
// a title, and "#hour# h " ends in a blank so that minutes can follow: 1 and 20 give "1 h 20 min".
// Both kinds of gaps occur side by side: 21, 452 takes its level as %d, 21, 453 as #level#.
DEMO_TEXTS(QuestTalk, { 1, 1, u"Good day to you." },
    { 1, 9001, u"Halt! Oh, it is only you. I keep this gate, and I keep an ear on the road. What is it?" },
    { 3, 5064, u"I have nothing for you today." }, { 1, 103, u"All done" }, { 1, 104, u"There is something to do" },
    { 2, 17, u"What is to be done" }, { 2, 20, u"Your reward" }, { 2, 63, u"What it needs" }, { 2, 215, u"Time" },
    { 2, 19, u"Answer the question" }, { 2, 94, u"Look at the map of the world" }, { 2, 178, u"From level %d on" },
    { 2, 257, u"#num# experience" }, { 2, 258, u"#num# gold" }, { 5, 114, u": done" },
    { 8, 1485, u"What is to be done" }, { 8, 522, u"It is done" }, { 8, 6302, u"Choose" },
    { 8, 1622, u"I am on my way" }, { 8, 729, u"under way" }, { 8, 1510, u"done" }, { 8, 1616, u"#hour# h " },
    { 8, 1617, u"#minute# min" }, { 8, 1618, u"#second# s" }, { 8, 3068, u"#second# s" },
    { 8, 3067, u"Another task runs against the clock." }, { 8, 9930, u"Go back" }, { 8, 9931, u"Go on" },
    { 8, 9932, u"Give it up" }, { 8, 9933, u"Farewell" }, { 8, 9934, u"Your answer" }, { 8, 9935, u"Take it" },
    { 8, 9936, u"Choose your reward" }, { 8, 962, u"A villager" },
    { 8, 412, u"Guilds win villagers for their village." }, { 8, 413, u"(%d gold)" }, { 8, 9937, u"Persuade" },
    { 8, 9938, u"Take the gift" }, { 8, 9939, u"Refuse" }, { 21, 451, u"Not yet" },
    { 21, 452, u"Come back when you have reached level %d." },
    { 21, 453, u"You must know #what# as far as level #level#." }, { 21, 442, u"Your bag is full." },
    { 21, 478, u"Give it up" }, { 21, 479, u"Do you really want to give this task up?" },
    { 21, 552, u"Your bag is full" }, { 21, 553, u"Make room first: you get something to carry." });

// These are whole speeches without gaps, which can be shown as they are.
DEMO_TEXTS(Greetings,
    { 1, 9011, u"Ah, a new face. I was young when the old stones on the hill were already old. Walk up there once." },
    { 1, 9012, u"If you see six brown hens, they are mine. If you see seven, one is my neighbour's. Do not tell him." },
    { 1, 9013, u"Apples, bread, cheese! Not today? Then at least take good advice: the inn has the better soup." },
    { 1, 9014, u"I carry the water for the whole inn. You would not believe how much soup this village eats." },
    { 1, 9015, u"I bet I am faster than you! To the well and back. Ready? Go!" },
    { 1, 9016, u"Pip says there are wolves in the hills. I have only seen foxes. They were nice, until they bit me." });

// Row 176 asks a question, and 205 and 256 answer a yes and a no to it. The matching buttons are
// 8, 9938 and 8, 9939 in QuestTalk.
DEMO_TEXTS(VillagerEvent, { 1, 176, u"I brought something for your guild. Do you want it?" },
    { 1, 177, u"I live in %s. Does your guild want me?" }, { 1, 178, u"I work for other people, for now." },
    { 1, 179, u"I already work for your guild." }, { 1, 180, u"I only talk to people who have a guild." },
    { 1, 205, u"Use it well." }, { 1, 256, u"Then I shall keep it." });
