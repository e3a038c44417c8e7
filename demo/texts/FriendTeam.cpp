// Teams of friends, and the balloon of the guilds.
#include "demo/texts/DemoText.h"

// Invite, Go there, Talk, Write and Visit stand twice, under 31331 to 31371 and under 31501 to
// 31541, so a renamed button needs both entries changed. The twelve letters of a ticket and level
// 50 for leaving are written into the words and do not follow a changed rule by themselves.
// Experience in 3348 is a 64-bit value, while the member in 1468 is a plain int.
DEMO_TEXTS(FriendTeam, { 8, 31301, u"My tickets" }, { 8, 31311, u"Join" }, { 8, 31321, u"Join any open team" },
    { 8, 31331, u"Invite" }, { 8, 31341, u"Go there" }, { 8, 31351, u"Talk" }, { 8, 31361, u"Write" },
    { 8, 31371, u"Visit" }, { 8, 31381, u"Leave the team" }, { 8, 31501, u"Invite" }, { 8, 31511, u"Go there" },
    { 8, 31521, u"Talk" }, { 8, 31531, u"Write" }, { 8, 31541, u"Visit" }, { 8, 31551, u"Who is it?" },
    { 8, 31401, u"Graduate" }, { 8, 31411, u"Let go" }, { 8, 31421, u"Give it to the squad" },
    { 8, 31431, u"Make public" }, { 8, 31441, u"Take back" }, { 8, 31451, u"New ticket" }, { 8, 31461, u"Look again" },
    { 8, 6425, u"Team of friends" }, { 8, 6434, u"used" }, { 8, 6435, u"unused" }, { 8, 6436, u"run out" },
    { 8, 6449, u"Team of friends" }, { 8, 6502, u"Team of friends" }, { 8, 6503, u"Team of friends" },
    { 8, 6546, u"Tickets" }, { 8, 6547, u"Tickets" }, { 8, 6570, u"Team of friends" },
    { 8, 6600, u"The team has no leader." }, { 21, 1460, u"Do you want to leave your team?" },
    { 21, 1468, u"Shall member %d of your squad get the experience?" }, { 21, 1472, u"You have left your team." },
    { 21, 1474, u"Do you want to let %s go?" }, { 21, 1476, u"You have a new ticket. Give it to somebody!" },
    { 21, 1477, u"You cannot write more tickets." }, { 21, 1479, u"He goes his own way now." },
    { 7, 3314, u"A ticket has twelve letters." }, { 7, 3316, u"That ticket is not good." },
    { 7, 3333, u"One leaves the team from level 50 on." }, { 7, 3335, u"That does not work now." },
    { 7, 3348, u"The squad has got %I64d experience." }, { 7, 3349, u"He has left the team." });

// The first number in 3356 and 3357 is the change and the second the new size: a balloon of 40
// that gets 5 more reads as growing by 5, to 45. The word shrinks already carries the direction,
// so the loss is given as a positive number.
DEMO_TEXTS(Balloon, { 16, 171, u"Keeper of the balloon" }, { 8, 31201, u"Give bread" }, { 8, 31211, u"Give a potion" },
    { 8, 31221, u"Ranks" }, { 8, 31231, u"The guilds' balloon" }, { 8, 31241, u"Whose gifts count most" },
    { 8, 31251, u"How it works" },
    { 8, 31261,
        u"Bring bread or potions for the balloon. Every gift that it likes makes it grow and earns points for your guild. Now and then it does not like one, and shrinks." },
    { 12, 506, u"Which guild has done most" }, { 12, 507, u"How it works" },
    { 7, 3356, u"The balloon grows by %d, to %d." }, { 7, 3357, u"Oh! It shrinks by %d, to %d." },
    { 7, 3358, u"Only members of a guild may feed the balloon." });

// Being through and being out each have a short label, 6078 and 6079, and a full sentence, 6082
// and 6087. The name is spelled #CharName# here but #charname# in other lists, so copy the
// spelling exactly.
DEMO_TEXTS(EventBoards, { 8, 6071, u"The ranks" }, { 8, 6072, u"Result" }, { 8, 6078, u"Through" }, { 8, 6079, u"Out" },
    { 8, 6082, u"#CharName# is through!" }, { 8, 6083, u"Event" }, { 8, 6087, u"#CharName# is out." },
    { 8, 3400, u"Points" }, { 8, 6086, u"You cannot take part now." }, { 7, 3206, u"You take part." });
