/*
 * Registers the English texts of a league of duels: the choice of heroes, the lobby, help, battle,
 * result and shop. Each DEMO_TEXTS makes a constant array and a static Registered object around
 * it, so nothing here has to be called; WriteTexts in DemoText.cpp walks over the lists and puts
 * them into the text tables. A text is known by its table and id together, across all files, so a
 * new line needs a pair that is still free. The name of a list becomes part of variable names and
 * must be unique within its file.
 */
#include "demo/texts/DemoText.h"

// From 6328 to 6335 a step of the choice has two texts, four ids apart: the first for the
// opponent's turn, the second for your own. The ban, for example, is 6329 when he bans and 6329 +
// 4 = 6333 when you do. In table 9, 36 to 38 end with a comma so that a target can follow, as in
// "Melee, a row of three".
DEMO_TEXTS(DavChoice, { 8, 78008, u"Hero" }, { 8, 78018, u"Ban" }, { 8, 78028, u"Pick" }, { 8, 78038, u"Places" },
    { 8, 78048, u"Time left" }, { 8, 78058, u"Search" }, { 8, 78068, u"All" }, { 8, 78078, u"Melee" },
    { 8, 78088, u"Ranged" }, { 8, 78098, u"Magic" }, { 8, 78108, u"You" }, { 8, 78118, u"Opponent" },
    { 8, 78128, u"Banned" }, { 8, 78138, u"Choose" }, { 8, 78148, u"Ready" }, { 8, 78158, u"At random" },
    { 8, 78168, u"Leave" }, { 8, 6328, u"Your opponent chooses a hero." },
    { 8, 6329, u"Your opponent bans a mercenary." }, { 8, 6330, u"Your opponent picks." },
    { 8, 6331, u"Wait until your opponent is ready." }, { 8, 6332, u"Choose your hero." },
    { 8, 6333, u"Ban a mercenary: neither of you will have him." }, { 8, 6334, u"Pick %d for your squad." },
    { 8, 6335, u"Who stands where? Click two to change their places." }, { 21, 170, u"Leave" },
    { 21, 1455, u"Leave the room? You lose the match." }, { 21, 1466, u"End the practice?" },
    { 8, 414, u"Energy: #minpower# to #maxpower#, #incpower# more each turn" }, { 8, 912, u"Attack" },
    { 9, 36, u"Melee," }, { 9, 37, u"Ranged," }, { 9, 38, u"Magic," }, { 9, 1, u"one enemy" },
    { 9, 2, u"a cross of five" }, { 9, 3, u"a column of three" }, { 9, 4, u"a row of three" },
    { 9, 5, u"and who stands behind" }, { 9, 7, u"all enemies" });

// The tiers run without a gap from 6453 for Wood up to 6459 for Champion; the text for no tier
// stands apart at 6496. 6902 and 6903 end with a space to leave room for a time, as in "The league
// opens in 2 h". In 1515, %02d keeps two digits for the minutes, so 9 and 5 give 9:05.
// "Mercenaries" stands at 78278 and at 78368, which is no clash, because only a repeated pair of
// table and id counts as one.
DEMO_TEXTS(DavLobby, { 8, 78178, u"Looking for an opponent ..." }, { 8, 78188, u"For" }, { 8, 78198, u":" },
    { 8, 78208, u"Stop" }, { 8, 78218, u"An opponent is found!" }, { 8, 78228, u"Fight" }, { 8, 78238, u"Decline" },
    { 8, 78248, u"x" }, { 8, 78258, u"Matches" }, { 8, 78268, u"My record" }, { 8, 78278, u"Mercenaries" },
    { 8, 78288, u"Ranking" }, { 8, 78298, u"Watch" }, { 8, 78308, u"Help" }, { 8, 78318, u"The league's shop" },
    { 8, 78328, u"Duel" }, { 8, 78338, u"Practice" }, { 8, 78348, u"Begin" }, { 8, 78358, u"Heroes" },
    { 8, 78368, u"Mercenaries" }, { 8, 78378, u"Talents" }, { 8, 78388, u"Strength" }, { 8, 78398, u"Dexterity" },
    { 8, 78408, u"Vitality" }, { 8, 78418, u"Wits" }, { 8, 78428, u"Damage" }, { 8, 78438, u"Energy" },
    { 8, 78448, u"Skills" }, { 8, 78458, u"Players" }, { 8, 78468, u"Tiers" }, { 8, 6321, u"Will you fight?" },
    { 8, 6322, u"Waiting for your opponent ..." }, { 8, 6453, u"Wood" }, { 8, 6454, u"Iron" }, { 8, 6455, u"Bronze" },
    { 8, 6456, u"Silver" }, { 8, 6457, u"Gold" }, { 8, 6458, u"Master" }, { 8, 6459, u"Champion" },
    { 8, 6496, u"No tier yet" }, { 8, 6461, u"%d league points" },
    { 8, 6469, u"Choose a hero and eight mercenaries against another player.\r\nWho loses his hero loses the match." },
    { 8, 6470, u"Try heroes and mercenaries against a squad of the league's own.\r\nYour record stays as it is." },
    { 8, 6471, u"Rating %d" }, { 8, 6472, u"%d matches" }, { 8, 6473, u"%d won" }, { 8, 6902, u"The league opens in " },
    { 8, 6903, u"The league is open for " }, { 8, 6827, u"%d h" }, { 8, 6828, u"%d min" }, { 8, 6507, u"Tier" },
    { 8, 6508, u"Rating" }, { 8, 6509, u"Name" }, { 8, 6595, u"All weapons" }, { 8, 6738, u"The best ten" },
    { 8, 6498, u"You have reached the tier %s!" }, { 8, 6499, u"You have lost a tier. Win it back!" },
    { 8, 192, u"Watch" }, { 21, 1467, u"Do you want to go to the league's shop?" },
    { 7, 3345, u"Wait %d seconds more." }, { 7, 3338, u"Not in a battle." }, { 12, 10, u"You are in a match already." },
    { 21, 1463, u"The league" }, { 21, 1515, u"The league is open from %d:%02d to %d:%02d." });

// A topic and its answer are 110 ids apart: "How it begins" is 78498 and its answer 78608, "The
// shop" is 78578 and its answer 78688. "All topics" at 78588 has no answer. Keep the distance when
// a topic is added or moved, so that the pairs stay easy to check.
DEMO_TEXTS(DavHelp, { 8, 78478, u"The league of duels" }, { 8, 78488, u"What do you want to know?" },
    { 8, 78498, u"How it begins" }, { 8, 78508, u"Bans and picks" }, { 8, 78518, u"The match" },
    { 8, 78528, u"Its end" }, { 8, 78538, u"Ranks and tiers" }, { 8, 78548, u"Places" }, { 8, 78558, u"Whom to pick" },
    { 8, 78568, u"The book of mercenaries" }, { 8, 78578, u"The shop" }, { 8, 78588, u"All topics" },
    { 8, 78608,
        u"Press \"Begin\", and the league looks for a player as good as you are. You have half a minute to "
        u"accept. If one of you declines, the search goes on." },
    { 8, 78618,
        u"Each of you chooses a hero, then bans two mercenaries that nobody will have, then picks eight. You take "
        u"turns; when your time is over, the league chooses for you." },
    { 8, 78628,
        u"All fight at the same level and with the league's own arms. Click an enemy to strike him, or choose a "
        u"skill first. Who loses his hero loses the match." },
    { 8, 78638, u"You see what both of you have done, and can talk with your opponent until one leaves." },
    { 8, 78648, u"Each match changes your rating, and your rating decides your tier. The ten best are champions." },
    { 8, 78658,
        u"Before the match you can change who stands where. Swords and spears belong in the first row, bows and "
        u"staffs behind them." },
    { 8, 78668,
        u"Two who heal, three who hold the first row, and three who reach the last one: that has won many "
        u"matches." },
    { 8, 78678, u"All heroes and mercenaries stand there with their talents and skills. Click a portrait." },
    { 8, 78688, u"Matches bring league points, more when you win. Quill on the market place takes them." });

// The % behind #Rate# belongs to the text. It reaches the file unchanged because WriteTexts hands
// each text to Format as an argument and not as the format.
DEMO_TEXTS(DavBattle, { 8, 6580, u"Q" }, { 8, 6581, u"W" }, { 8, 6582, u"E" }, { 8, 6583, u"R" }, { 8, 6584, u"T" },
    { 8, 6585, u"Move" }, { 8, 6586, u"Guard" }, { 8, 6587, u"Flee" }, { 8, 6588, u"Click an enemy to strike" },
    { 8, 6589, u"Always" }, { 8, 6474, u"I cannot strike!" }, { 8, 6475, u"I cannot cast!" },
    { 8, 6476, u"I cannot move!" }, { 8, 78708, u"Skills used" },
    { 12, 508, u"Matches bring #Rate#% more points now." }, { 21, 1469, u"Give up? You lose the match." },
    { 21, 1470, u"Leave the match?" });

// The sign is part of 6437 and 6438, so the number has to come without one: a loss of 12 is 6438
// with 12, "(-12)", while -12 would give "(--12)". The space at the end of 6422 keeps the rating
// apart from the change behind it.
DEMO_TEXTS(DavResult, { 8, 2914, u"Leave" }, { 8, 6413, u"Damage by weapons" }, { 8, 6414, u"Damage by magic" },
    { 8, 6415, u"Life restored" }, { 8, 6416, u"Fallen" }, { 8, 6417, u"Skills used" }, { 8, 6418, u"Moves" },
    { 8, 6421, u"%d won, %d lost" }, { 8, 6422, u"Rating %d " }, { 8, 6437, u"(+%d)" }, { 8, 6438, u"(-%d)" });

DEMO_TEXTS(DavShop, { 8, 78718, u"Provisions" }, { 8, 78728, u"Rare things" }, { 8, 78738, u"Arms" },
    { 8, 6491, u"For points of the league" }, { 16, 5316, u"You fight well. What do you need?" },
    { 16, 6348, u"Trader of the league" }, { 7, 3336, u"You have too few league points." });
