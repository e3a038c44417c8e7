/*
 * Words for what comes up over the game: the menu on another player, the squad's cards, the
 * defeat, finds in the monster book and the treasure hunt, and waiting. Some entries are whole
 * sentences, others are pieces that go into or behind another text, so their small first letters
 * and missing full stops are needed. Gaps are written with hash marks in some texts and as printf
 * codes in others, and a new wording has to keep the kind it finds.
 */
#include "demo/texts/DemoText.h"

// 1633 begins with a small letter and has no gap, so what was copied has to be put in front of it,
// with a space between. Report, Challenge and "Not on this stage." each occur under two numbers.
DEMO_TEXTS(RightClick, { 8, 9900, u"Whisper" }, { 8, 9901, u"Trade" }, { 8, 9902, u"Invite" }, { 8, 9903, u"Look at" },
    { 8, 9904, u"Teach" }, { 8, 9905, u"Mentor" }, { 8, 9906, u"Stall" }, { 8, 9907, u"Follow" }, { 8, 9908, u"House" },
    { 8, 9909, u"Copy name" }, { 8, 9910, u"Join, all" }, { 8, 9911, u"Attack" }, { 8, 9912, u"Report" },
    { 8, 9913, u"Join the battle" }, { 8, 9914, u"Make friends" }, { 8, 9915, u"Into the guild" },
    { 8, 139, u"Watch the battle" }, { 8, 160, u"Join" }, { 8, 197, u"Challenge" }, { 8, 1624, u"Challenge" },
    { 8, 72, u"Battle" }, { 8, 2894, u"Report" }, { 3, 715, u"Stay here" }, { 21, 277, u"Fight against %s?" },
    { 21, 416, u"%s is wanted. Fight?" }, { 21, 1092, u"Report that %s plays by a program?" }, { 21, 358, u"Trade" },
    { 21, 403, u"You and your partner must have reached level 3." }, { 7, 1633, u"is on the clipboard." },
    { 7, 3215, u"You take part in an event: stay here." }, { 7, 1833, u"Not in a battle." },
    { 7, 3142, u"Not now: a match is waiting." }, { 7, 3257, u"Not on this stage." }, { 7, 3114, u"Not in here." },
    { 7, 3234, u"Not on this stage." });

DEMO_TEXTS(SquadCards, { 7, 1374, u"Nothing in your bag brings the fallen back." },
    { 7, 1375, u"That cannot be used here." }, { 7, 1376, u"That cannot be used yet." },
    { 7, 1378, u"That cannot be used from there." }, { 7, 1383, u"Not in a battle." },
    { 8, 3200, u"#num# shots left" });

// In 462 \r\n is a real line break, so the two losses stand on lines of their own.
DEMO_TEXTS(Defeat, { 8, 9920, u"Defeated" }, { 8, 9921, u"Your squad has fallen" },
    { 21, 462, u"Money lost: #money#\r\nExperience lost: #exp#" });

DEMO_TEXTS(Findings, { 8, 9922, u"News" }, { 8, 9923, u"Monster book" }, { 8, 9924, u"A treasure map" },
    { 21, 82, u"its looks" }, { 21, 83, u"where it lives" }, { 21, 84, u"what it carries" }, { 21, 981, u"everything" },
    { 21, 86, u"#monster#: you have found out more, #info#." }, { 21, 993, u"#monster#: you know all about it now." },
    { 21, 541, u"#monster#: you now know #info#." }, { 8, 398, u"The book shows what you know." },
    { 8, 784, u"Known of all: %.1f %%" },
    { 7, 617, u"Since #time# (#localtime# with you) a treasure lies near #villname#, in #mapname# at #posx#, #posy#." },
    { 7, 628, u"#hour#:#min#" }, { 7, 619, u"No treasure lies hidden. The next one comes in #time#." },
    { 7, 621, u"The map leads nowhere." }, { 7, 622, u"#hour# hours, #min# minutes" }, { 7, 623, u"#min# minutes" },
    { 7, 624, u"#sec# seconds" }, { 7, 636, u"Somebody else has found it." }, { 7, 637, u"The treasure is gone." });

DEMO_TEXTS(Waiting, { 3, 497, u"Please wait" }, { 21, 755, u"A duel" }, { 21, 763, u"%d seconds" },
    { 8, 867, u"%d seconds" }, { 8, 1030, u"To #mapname#: #charnum# are waiting" });
