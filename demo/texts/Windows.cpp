/*
 * Gives the windows of the client their words, with a table for each part of the screen: the login
 * and the choice of a hero, the map, the menu, the chat, the cards of the squad and the window
 * about the player. The tables mix first numbers freely, so an entry is found by both of its
 * numbers and not by its table. Values are filled in by order where a text has % marks, and by
 * name where it has # signs. The same word may stand in several tables, each time as an entry of
 * its own.
 */
#include "demo/texts/DemoText.h"

// "Delete" is here twice. 9024 stands beside "Keep", as the answer to a question, while 9022 is
// among the words for choosing a hero. Reword them one by one.
DEMO_TEXTS(FrontWindows, { 8, 9010, u"Site" }, { 8, 9011, u"Account" }, { 8, 9012, u"Password" },
    { 8, 9013, u"Remember my account" }, { 8, 9014, u"Log in" }, { 8, 9015, u"Quit" }, { 8, 9016, u"?!" },
    { 8, 9017, u"Keyboard on the screen" }, { 8, 9020, u"Enter the world" }, { 8, 9021, u"New hero" },
    { 8, 14312, u"A hero with experience" }, { 8, 9022, u"Delete" }, { 8, 9023, u"Other world" },
    { 8, 9024, u"Delete" }, { 8, 9025, u"Keep" }, { 8, 9026, u"Back to login" }, { 8, 9027, u"Welcome back" },
    { 8, 9028, u"Other hero" }, { 3, 3378, u"Type your account and your password." });

// The tip numbered 1 stands in the table Village of World.cpp, so the run here begins with 2.
// Entry 125 is no tip but a notice about files on their way.
DEMO_TEXTS(Tips, { 10, 2, u"Press Enter to talk. Everybody near you can read it." },
    { 10, 3, u"Turn the mouse wheel over the small map to see more of the land, or less." },
    { 10, 4, u"Ashgrove's inn stands at the square. Its lamp burns all night." },
    { 10, 5, u"Drag with the right mouse button to look around." },
    { 10, 6, u"The old stones on the hill are older than the village." }, { 10, 125, u"Files are being fetched ..." });

// The doubled sign in "%d%%" writes one percent sign, so 75 becomes "75%". A single one at the end
// would be read as the start of another value.
DEMO_TEXTS(MapWindow, { 12, 46, u"Closer" }, { 12, 47, u"Farther" }, { 12, 48, u"Map of the world" },
    { 8, 687, u"%d%%" }, { 8, 1146, u"Treasure" });

// Entries under 12 and under 8 stand side by side in this menu, so both numbers must be right for
// a new line. 513 and 514 are the two states of one button's words: fold it while it is open, open
// it while it is folded. The last entry has no space behind the x, so three loaves read "Bread
// x3".
DEMO_TEXTS(Menu, { 12, 315, u"Item shop" }, { 12, 313, u"Booty" }, { 12, 97, u"League" }, { 8, 5849, u"Travel" },
    { 12, 101, u"Friends" }, { 12, 102, u"The village" }, { 8, 5853, u"Storage" }, { 8, 6762, u"Star stones" },
    { 12, 107, u"Colosseum" }, { 12, 108, u"Letters" }, { 12, 260, u"Houses" }, { 12, 319, u"Furniture" },
    { 8, 7214, u"Mentor" }, { 8, 5189, u"Rewards of the hunt" }, { 8, 4833, u"What strengthens you" },
    { 8, 4974, u"Events" }, { 8, 7804, u"Level pass" }, { 12, 513, u"Fold the menu" }, { 12, 514, u"Open the menu" },
    { 8, 2960, u"#itemname# x#num#" });

// A channel can have words in three places: a short name under 8, a sentence under 7 that says who
// hears it, and a name for the listeners under 12. The guild, for one, has 8/9033, 7/14 and 12/81,
// so renaming it takes three changes. The level for speaking to the whole land is written into the
// text as 30, whereas the level for shouting is filled in at %d; if the first limit changes, the
// sentence must change too.
DEMO_TEXTS(ChatWindow, { 8, 9030, u"All" }, { 8, 79218, u":)" }, { 8, 9031, u"Land" }, { 8, 9032, u"Server" },
    { 8, 9033, u"Guild" }, { 8, 9034, u"Nation" }, { 8, 9035, u"Class" }, { 8, 9036, u"Party" }, { 8, 9037, u"Team" },
    { 8, 9038, u"Shout" }, { 8, 9039, u"Watch" }, { 8, 9040, u"Raid" }, { 8, 9041, u"Allies" }, { 8, 9042, u"League" },
    { 8, 696, u"Help" }, { 7, 13, u"You speak to all who are near." }, { 7, 14, u"You speak to your guild." },
    { 7, 15, u"You speak to your party." }, { 7, 16, u"You shout over the whole village." },
    { 7, 520, u"You speak to your class." }, { 7, 939, u"You speak to those who watch." },
    { 7, 1225, u"You speak to the whole server." }, { 7, 1539, u"You speak to your raid." },
    { 7, 1910, u"You speak to your allies." }, { 7, 3147, u"You speak to your side." }, { 12, 499, u"Your side" },
    { 7, 758, u"You speak to your nation." }, { 7, 2059, u"You speak to the whole land." },
    { 7, 1613, u"You do not listen to this channel." },
    { 7, 2060, u"Only from level 30 on can you speak to the whole land." }, { 12, 79, u"All who are near" },
    { 12, 80, u"Your party" }, { 12, 81, u"Your guild" }, { 12, 82, u"The whole village" }, { 12, 84, u"Your class" },
    { 12, 92, u"Your nation" }, { 12, 180, u"The whole land" }, { 12, 314, u"All in this house" }, { 21, 235, u"Chat" },
    { 21, 237, u"You have just shouted. Wait a while." }, { 21, 238, u"Only from level %d on can you shout." },
    { 21, 480, u"Chat" }, { 21, 481, u"You are in no guild." }, { 21, 485, u"Chat" },
    { 21, 486, u"You are in no party." }, { 21, 567, u"%s: %s" });

// "Strength" also stands in PersonWindow as 8/79036 and in SocketGifts as 17/4326, and none of the
// three follows the others.
DEMO_TEXTS(ToolBar, { 8, 164, u"Your money" }, { 8, 4347, u"Strength" });

// One digit is kept behind the point, so 12.34 reads "12.3". The place wants a floating-point
// value; a whole number handed over there would not be converted.
DEMO_TEXTS(
    SquadCards, { 8, 4174, u"Experience: %.1f" }, { 8, 5845, u"Specialised in" }, { 8, 7319, u"From your collection" });

// The date here puts the month first: the third of May 1990 reads 5/3/1990, while the dates in the
// table Village of World.cpp begin with the day. In the two entries with #titlename# the doubled
// backslash leaves a backslash and the letter r in the text, not a control character, and it must
// stay doubled. The limit of favourites is written out as "twenty" and does not follow a limit
// that changes elsewhere.
DEMO_TEXTS(PersonWindow, { 8, 9220, u"About you" }, { 8, 9221, u"Belongings" }, { 8, 9222, u"Points" },
    { 8, 9223, u"Tournaments" }, { 8, 4355, u"Places" }, { 8, 9224, u"In your purse" }, { 8, 9225, u"In the bank" },
    { 8, 9226, u"Wear" }, { 8, 9227, u"All titles" }, { 8, 9228, u"What you have for sale" }, { 8, 79006, u"In use" },
    { 8, 79016, u"Dungeons" }, { 8, 79026, u"Birthday" }, { 8, 79036, u"Strength" }, { 8, 79046, u"Switched on" },
    { 8, 4548, u"Where the keys lead" }, { 8, 703, u"Knowing the enemy" }, { 8, 704, u"Fights by itself" },
    { 8, 705, u"Walks by itself" }, { 8, 2696, u"Stronger in battle" }, { 8, 4654, u"Party with monsters" },
    { 8, 5238, u"Work goes faster" }, { 8, 5686, u"Quests from afar" }, { 8, 79056, u"Renew" }, { 8, 2636, u"Service" },
    { 8, 2638, u"On" }, { 8, 5104, u"Open again in" }, { 8, 5105, u"#num# times" },
    { 8, 2047, u"#charname# was born on #month#/#day#/#year#." }, { 21, 1116, u"#titlename#\\r#text#" },
    { 21, 1478, u"#titlename#\\r#text#" }, { 8, 4, u"Item" }, { 8, 136, u"Number" }, { 8, 156, u"Price" },
    { 8, 351, u"pc." }, { 8, 1342, u"None" }, { 8, 1886, u"By" }, { 8, 1887, u"What" },
    { 8, 1888, u"How much, how long" }, { 8, 9230, u"Quests" }, { 8, 9231, u"Duels" }, { 8, 9234, u"Crafts" },
    { 8, 9236, u"Hunts" }, { 8, 9237, u"Trades" }, { 8, 9232, u"Battles won" }, { 8, 9233, u"Battles joined" },
    { 8, 9235, u"Fishing" }, { 8, 9238, u"Deposits" }, { 8, 9239, u"Miles travelled" }, { 8, 9240, u"Riding" },
    { 8, 9241, u"Trading" }, { 8, 9242, u"?" }, { 8, 9243, u"Your titles" }, { 8, 9244, u"Favourite, or not" },
    { 8, 6108, u"Title" }, { 8, 6109, u"What it gives" }, { 21, 825, u"Title" },
    { 21, 826, u"Do you want to be called #titlename#?" }, { 21, 954, u"Do you want to wear no title?" },
    { 21, 1431, u"You have twenty favourites. Forget one first." }, { 7, 3219, u"You wear this title." },
    { 7, 3226, u"#titlename# is one of your favourites now." }, { 7, 3227, u"#titlename# is no longer a favourite." });

// Titles and words that stand in the layouts themselves.
DEMO_TEXTS(Captions, { 8, 32001, u"Your bag" }, { 8, 32002, u"Team of friends" }, { 8, 32003, u"Tickets of your team" },
    { 8, 32004, u"You belong to no team. A ticket lets a friend join yours." }, { 8, 32005, u"The whole field" },
    { 8, 32006, u"What your miles give" }, { 8, 32007, u"The gift of the day" }, { 8, 32008, u"The shop on the web" },
    { 8, 32009, u"Making friends" }, { 8, 32010, u"Cards of luck" }, { 8, 32011, u"The lucky machine" },
    { 8, 32013, u"What was won" }, { 8, 32012, u"What stands in the middle is yours." });

DEMO_TEXTS(MoreTips, { 12, 17, u"Party" }, { 12, 18, u"Guild room" }, { 12, 19, u"Close the guild room" },
    { 8, 6712, u"An open socket" }, { 17, 5612, u"" }, { 6, 41113, u"A gift for all who vote" },
    { 6, 41114, u"Another one" });
