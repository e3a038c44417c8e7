/*
 * Supplies the words for fights between guilds, from staking points and applying to the count of
 * the fallen and the end. The main list has the windows and usual messages, the second one the
 * rarer news of the score and the time.
 */
#include "demo/texts/DemoText.h"

// A prize of one kind has a text without an amount, 487 and 490, and one with it, 488 and 491:
// three trout read as 3 x Trout. By the words of 229 a guild of level 10 stakes 20 points or more,
// up to what it has. The break in 493 is a real carriage return and line feed.
DEMO_TEXTS(GuildFight, { 8, 8174, u"Guild fight" }, { 8, 8094, u"Your guild's stake" }, { 8, 8104, u"How many points" },
    { 8, 8114, u"Stake" }, { 8, 8124, u"Fighters" }, { 8, 8134, u"Fallen" }, { 8, 8144, u"Generals" },
    { 8, 8154, u"East: who" }, { 8, 8164, u"West: who" }, { 3, 992, u"East" }, { 3, 993, u"West" },
    { 3, 2287, u"Commander of the west" }, { 3, 2288, u"Commander of the east" },
    { 8, 487, u"The guilds fight for #itemname#." }, { 8, 488, u"The guilds fight for #itemnum# x #itemname#." },
    { 8, 490, u"The guilds fight for #itemname#." }, { 8, 491, u"The guilds fight for #itemnum# x #itemname#." },
    { 8, 492, u"Masters can apply for #min# min #sec# s." }, { 8, 493, u"#name#\r\nLevel #level#, #point# points" },
    { 8, 667, u"Points" }, { 8, 1055, u"%s" }, { 8, 865, u"%s" },
    { 21, 394, u"The guilds take their places. Seconds left:" },
    { 21, 228, u"Only the master of a guild can stake its points." },
    { 21, 229, u"A guild stakes at least twice its level, and no more than it has." },
    { 21, 560, u"The guild fight is over." }, { 7, 194, u"You belong to no guild." },
    { 7, 197, u"Not while you fight." }, { 7, 362, u"The guilds fight in %d seconds!" },
    { 7, 363, u"The guilds fight!" }, { 7, 364, u"Not while you fight." }, { 7, 360, u"Fallen among us: %d" },
    { 7, 361, u"#charname# has fallen." });

// The score in 555 takes two numbers and then a name.
DEMO_TEXTS(RareNewsOfGuildFights, { 7, 358, u"%d of their people are left." },
    { 7, 359, u"%d of our people are left." }, { 7, 553, u"We have %d points." }, { 7, 554, u"They have %d points." },
    { 7, 555, u"%d : %d against %s" }, { 7, 565, u"%d minutes are left." }, { 7, 566, u"%d minutes are over." });
