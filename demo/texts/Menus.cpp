/*
 * Gives the wording of the status bar, the menus beside it, the ways out of the game, the chat's
 * filters and commands, and the tips on the event buttons. An entry is two numbers and a UTF-16
 * text, and each list goes to DEMO_TEXTS under a name of its own. The preprocessor splits at the
 * commas inside the braces too, so that macro has to take a variable number of arguments. The
 * lists are plain data, and whatever shows a text with %d in it has to supply the number.
 */
#include "demo/texts/DemoText.h"

// Character, World, Community and System each have a list of their own below. The item shop's
// entry stands in SystemMenu.
DEMO_TEXTS(StatusBar, { 8, 9050, u"Character" }, { 8, 9051, u"World" }, { 8, 9052, u"Community" }, { 8, 9053, u"Shop" },
    { 8, 9054, u"System" });

// Many labels are followed by their key: 4103 is Skills and 4143 its K. The distance of 40 holds
// up to 4106 only, for 4109 is followed by 4147, so a key's number cannot be worked out from its
// label's. Where no letter is given, the text is one space, which is not the same as an empty
// string.
DEMO_TEXTS(CharacterMenu, { 8, 4103, u"Skills" }, { 8, 4143, u"K" }, { 8, 4104, u"About you" }, { 8, 4144, u"V" },
    { 8, 6196, u"Corps" }, { 8, 6258, u" " }, { 8, 4105, u"Mercenary hall" }, { 8, 4145, u"H" },
    { 8, 6126, u"Hall of the corps" }, { 8, 6220, u" " }, { 8, 4106, u"Your stall" }, { 8, 4146, u" " },
    { 8, 4107, u"Enchant" }, { 8, 4108, u"Enchant and mend" }, { 8, 4109, u"Gestures" }, { 8, 4147, u" " },
    { 8, 4110, u"Formation" }, { 8, 4148, u"B" }, { 8, 4111, u"Diary" }, { 8, 4149, u"J" }, { 8, 5330, u"Missions" },
    { 8, 5331, u" " }, { 8, 5621, u"Play by itself" }, { 8, 6638, u"Attendance" }, { 8, 6639, u" " },
    { 8, 7310, u"Collections" }, { 8, 7622, u" " }, { 8, 110, u"Crafts" }, { 8, 7621, u" " });

DEMO_TEXTS(WorldMenu, { 8, 4113, u"Knowledge" }, { 8, 4114, u"Mercenaries" }, { 8, 4150, u" " },
    { 8, 4115, u"Monsters" }, { 8, 4151, u" " }, { 8, 4116, u"Things" }, { 8, 4117, u"People" }, { 8, 4118, u"Magic" },
    { 8, 4119, u"Hunting grounds" }, { 8, 4120, u"Quests" }, { 8, 4152, u"L" }, { 8, 4121, u"Collections" },
    { 8, 4122, u"Collection: mounts" }, { 8, 4254, u"Collection: masks" }, { 8, 4123, u"Collection: clothes" },
    { 8, 4547, u"Collection: keys" }, { 8, 7311, u"Collection: weapons" }, { 8, 7312, u"Collection: armour" },
    { 8, 7313, u"Collection: jewellery" }, { 8, 4124, u"Map of the world" }, { 8, 4153, u"M" }, { 8, 4125, u"Help" },
    { 8, 4154, u"F1" }, { 8, 6713, u"Star stones" });

// The lists go by menu and not by ranges of numbers: Houses has 4112, right after the diary's 4111
// in CharacterMenu.
DEMO_TEXTS(CommunityMenu, { 8, 4126, u"Post office" }, { 8, 4155, u"P" }, { 8, 4127, u"Notice board" },
    { 8, 4156, u" " }, { 8, 4128, u"Guilds" }, { 8, 4157, u"G" }, { 8, 1706, u"Duels" }, { 8, 4130, u"Fame" },
    { 8, 4131, u"Hall of fame" }, { 8, 4133, u"Masters of crafts" }, { 8, 4136, u"Whom you ignore" },
    { 8, 5130, u"Recommendations" }, { 8, 5218, u"Private trades" }, { 8, 4112, u"Houses" });

DEMO_TEXTS(SystemMenu, { 8, 4139, u"Options" }, { 8, 4159, u"O" }, { 8, 4140, u"Our web page" },
    { 8, 6102, u"Leave the game" }, { 8, 6103, u"Esc" }, { 8, 4141, u"Item shop" }, { 8, 4142, u"Received things" },
    { 8, 2768, u"Coupons" });

// Group 8 holds what stands on buttons and headings here, group 7 whole sentences. Each of the
// four countdowns takes one integer, so 3738 with 5 reads "The game ends in 5 ...".
DEMO_TEXTS(WaysOut, { 8, 4504, u"Leave the game" }, { 8, 4546, u"Today" }, { 8, 9060, u"Back to the game" },
    { 8, 9061, u"Other world" }, { 8, 9062, u"Other hero" }, { 8, 9063, u"Back to login" }, { 8, 9064, u"Quit" },
    { 8, 9065, u"Stay" }, { 8, 9066, u"Stay here" }, { 7, 3738, u"The game ends in %d ..." },
    { 7, 3739, u"To the heroes in %d ..." }, { 7, 3740, u"To the worlds in %d ..." },
    { 7, 3741, u"To the login in %d ..." }, { 7, 482, u"Whoever leaves a battle loses it." });

DEMO_TEXTS(ChatFilters, { 8, 9070, u"Who is heard" }, { 8, 9071, u"What is told" }, { 8, 9072, u"Notices" },
    { 8, 9073, u"Experience" }, { 8, 9074, u"Rumours" }, { 8, 9075, u"Things" }, { 8, 9076, u"Fights" },
    { 8, 9077, u"Crafts" });

// 702 and 705 say the same but are two entries, so a new wording for one leaves the other as it
// is.
DEMO_TEXTS(ChatCommands, { 7, 702, u"That is you." }, { 7, 699, u"Only the party's leader invites." },
    { 7, 700, u"You are in no party." }, { 7, 701, u"Nobody knows where that is." },
    { 7, 704, u"You are your own best friend already." }, { 7, 705, u"That is you." },
    { 7, 548, u"A guild has room for %d." });

// The level is written into the sentence, not filled in. If the storage opens at another level,
// this text has to be changed by hand.
DEMO_TEXTS(MenuRefusals, { 7, 3166, u"The storage is for those who have reached level 20." });

// What the buttons of the main menu and of the events beside it say.
DEMO_TEXTS(MenuToolTips, { 12, 95, u"War of the guilds" }, { 12, 99, u"Masters' tournament" }, { 12, 100, u"Bonus" },
    { 12, 103, u"Tournament" }, { 12, 105, u"Board of the guild" }, { 12, 111, u"Wagers" },
    { 12, 112, u"Companies' dungeon" }, { 12, 113, u"Guilds' dungeon" }, { 12, 114, u"Duel" },
    { 12, 115, u"War of the nations" }, { 12, 119, u"Nations' dungeon" }, { 12, 122, u"Auction" },
    { 12, 123, u"Weekend tournament" }, { 12, 124, u"Champions" }, { 12, 265, u"Fight of the worlds" },
    { 12, 462, u"News" }, { 12, 498, u"Battleground" }, { 12, 500, u"The stages" }, { 12, 512, u"League of duels" },
    { 8, 1941, u"Dungeon for one" }, { 8, 2160, u"Jar of luck" }, { 8, 3361, u"Raid" }, { 8, 4735, u"League" },
    { 8, 5125, u"Back to the own world" }, { 8, 5371, u"Guest house bonus" }, { 8, 5470, u"Points of the event" },
    { 8, 5666, u"Battleground" }, { 8, 6003, u"Mission of the world" }, { 8, 6083, u"Event" },
    { 8, 6144, u"Trading houses" }, { 8, 6190, u"Box of surprises" }, { 8, 6235, u"Stages" }, { 8, 6606, u"Tower" },
    { 8, 6800, u"Missions of the day" }, { 8, 6861, u"Invasion" }, { 8, 6971, u"Players' meeting place" },
    { 8, 7044, u"Exchange of items" });
