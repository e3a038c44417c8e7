/*
 * Registers the texts of events that give things away: gifts for coming each day, bingo, a
 * calendar, a lottery, cards, common goals and a wheel. Lists are split by topic only; in the
 * files their rows mix with those of other lists in the same table.
 */
#include "demo/texts/DemoText.h"

// 6573 is used in table 3 and in table 8 for different texts, which is allowed because the table
// is part of the key. In the dates %02d fills up with a zero, so month 3 and day 7 become 03-07.
DEMO_TEXTS(Attendance, { 8, 79212, u"After so many days you get:" }, { 8, 79255, u"Today's gift" },
    { 3, 6573, u"I am here" }, { 3, 6574, u"%d-%02d-%02d to %d-%02d-%02d" }, { 8, 4865, u"Experience" },
    { 8, 4866, u"Craft" }, { 8, 4867, u"Attack" }, { 8, 4868, u"Defence" }, { 8, 2800, u"That makes %d days." },
    { 8, 4775, u"You get %s (%d)." }, { 8, 5588, u"Week %d" }, { 8, 5557, u"A new week begins." },
    { 8, 6573, u"For coming" }, { 8, 5587, u"And this as well." }, { 8, 6629, u"Today is day %d of the month." },
    { 8, 6630, u"Gifts from %d-%02d-%02d to %d-%02d-%02d" }, { 12, 509, u"A surprise" },
    { 21, 1493, u"The gift of day %d: %s" }, { 7, 3198, u"There are no gifts this month." },
    { 7, 151, u"Your level is not right for that." });

DEMO_TEXTS(GiftsOfTheHour, { 8, 5453, u"A gift" }, { 8, 5454, u"You get #item#." },
    { 21, 1328, u"You may rise by %d levels." }, { 8, 3396, u"Notice" });

DEMO_TEXTS(DailyBingo, { 8, 6013, u"Bingo of the day" }, { 8, 6014, u"To open the next gift: " },
    { 8, 6016, u"A gift for a complete line" }, { 8, 6019, u"wait for a new task" },
    { 8, 6020, u"It is yours. Win another battle for the next one." }, { 8, 6029, u"use %s (%d of %d)" },
    { 8, 6030, u"have %s (%d of %d)" }, { 8, 6031, u"finish \"%s\" (%d of %d)" },
    { 8, 6032, u"finish a quest (%d of %d)" }, { 8, 6033, u"beat %s (%d of %d)" },
    { 8, 6034, u"win a battle (%d of %d)" }, { 8, 6036, u"All gifts are yours. Tomorrow there is a new card." },
    { 8, 9980, u"Line 1" }, { 8, 9981, u"Line 2" }, { 8, 9982, u"Line 3" }, { 8, 9983, u"Line 4" },
    { 8, 9984, u"Line 5" }, { 8, 9985, u"Complete!" }, { 8, 9986, u"Open a gift" }, { 7, 3197, u"A new task." });

DEMO_TEXTS(EventCalendar, { 8, 5760, u"Read more" }, { 8, 5800, u"Go there" }, { 8, 9987, u"Fair" },
    { 21, 1314, u"What is on" }, { 21, 1315, u"Open the event's page in your browser?" },
    { 21, 1384, u"Travel to the event?" });

DEMO_TEXTS(Lottery, { 8, 6191, u"costs %d" }, { 8, 6192, u"%d times" }, { 8, 6189, u"#itemname# (#num#)" },
    { 8, 6219, u"#itemname# +#rank# (#num#)" }, { 8, 9964, u"Try your luck" }, { 8, 9965, u"The upper two rows" },
    { 8, 9966, u"Other prizes" }, { 8, 9967, u"You have won!" },
    { 7, 1020, u"Your bag is full: the rest comes by letter." });

// The eight cards have ids without a gap, from 3015 for the clover to 3022 for the fool.
DEMO_TEXTS(CardsOfLuck, { 8, 3015, u"Clover" }, { 8, 3016, u"Horseshoe" }, { 8, 3017, u"Star" }, { 8, 3018, u"Moon" },
    { 8, 3019, u"Sun" }, { 8, 3020, u"Heart" }, { 8, 3021, u"Crown" }, { 8, 3022, u"Fool" });

DEMO_TEXTS(GoalsOfTheServer, { 8, 6022, u"win battles" }, { 8, 6023, u"make things" }, { 8, 6024, u"finish quests" },
    { 8, 6025, u"gather things" });

// 1530 is the plain question before a turn, and 1538 the one that warns of a good chance about to
// be lost.
DEMO_TEXTS(WheelOfThings, { 8, 7043, u"Class S: %s" }, { 8, 7036, u"At best: class %s" },
    { 8, 7050, u"At worst: class %s" }, { 7, 3659, u"No more than that at once." },
    { 21, 1530, u"Shall the wheel turn now?" },
    { 21, 1538, u"Your good chance is lost if the wheel turns now. Shall it turn all the same?" },
    { 8, 2062, u"Winner: #tournament#" });

// The first two are bingo tasks in the form of those in DailyBingo, but without a name, so they
// take two numbers only.
DEMO_TEXTS(RareGoalsOfTheCard, { 8, 6842, u"finish the task of the morning (%d of %d)" },
    { 8, 6843, u"finish the task of the evening (%d of %d)" }, { 8, 5198, u"The cubes on trial" });
