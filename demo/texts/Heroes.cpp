/*
 * Holds the texts for making, choosing and deleting a hero, in about the order a player meets
 * them: trade, name and looks, then the list of heroes. Two short lists at the end name the looks
 * and the tickets.
 */
#include "demo/texts/DemoText.h"

DEMO_TEXTS(HeroKind, { 8, 9460, u"Choose a trade" }, { 8, 9461, u"Wanderers" }, { 8, 9462, u"Guardians" },
    { 8, 9463, u"Huntresses" }, { 8, 9464, u"Strength" }, { 8, 9465, u"Wits" }, { 8, 9466, u"Dexterity" },
    { 8, 9467, u"Vitality" }, { 8, 9468, u"Defence" }, { 8, 9469, u"Go on" }, { 8, 9470, u"Back" },
    { 8, 2137, u"Damage" }, { 8, 5583, u"Energy" }, { 16, 4, u"Magician" });

// The limit of twelve letters is fixed in 9476 but comes in as %d in 814, so the two agree only
// while the value passed is 12.
DEMO_TEXTS(HeroFigure, { 8, 9471, u"Name and looks" }, { 8, 9472, u"Who is it?" }, { 8, 9473, u"A man" },
    { 8, 9474, u"A woman" }, { 8, 9475, u"Name" }, { 8, 9476, u"Up to twelve letters, without spaces." },
    { 8, 9477, u"Is the name free?" }, { 8, 9478, u"Face" }, { 8, 9479, u"Hair" }, { 8, 9480, u"Colour of the hair" },
    { 8, 9481, u"Make the hero" }, { 8, 4057, u"The road is long, and the company is good." },
    { 7, 226, u"Letters only, please." }, { 7, 227, u"Nobody can be called that." },
    { 7, 814, u"A name has one letter at least and %d at most." }, { 21, 44, u"Notice" },
    { 21, 46, u"The name is free." }, { 21, 93, u"Name" }, { 21, 94, u"Somebody is called that already." },
    { 21, 255, u"Shall this hero set out?" }, { 21, 256, u"New hero" });

// Deleting has two questions: 249 still lets the player change his mind, 600 is final. The wait in
// 1103 pads its last two numbers to two digits, so 5, 7 and 9 show as 5:07:09. The five places are
// written into 3172.
DEMO_TEXTS(HeroList, { 7, 697, u"He is to be deleted already." }, { 7, 1525, u"Take back the hero in keeping first." },
    { 7, 3172, u"All five places are taken. Delete a hero first." },
    { 7, 321, u"The connection to the game server is lost. Log in again." },
    { 21, 249, u"Delete this hero? You can change your mind for a while." }, { 21, 250, u"Delete a hero" },
    { 21, 600, u"Delete him for good?" }, { 21, 601, u"Keep this hero?" },
    { 8, 1103, u"Can be deleted in %d:%02d:%02d" }, { 8, 5998, u"Nobody here yet" },
    { 8, 5999, u"Make a hero, and he can set out into the world." }, { 8, 6000, u"Make a hero" });

DEMO_TEXTS(LookNames, { 6, 40201, u"First" }, { 6, 40202, u"Second" }, { 6, 40203, u"Third" }, { 6, 40204, u"Fourth" },
    { 6, 40205, u"Fifth" });

DEMO_TEXTS(HeroTickets, { 6, 4127, u"Bag ticket" }, { 6, 4077, u"Ticket of trades" }, { 6, 4087, u"Ticket of looks" },
    { 6, 4097, u"Ticket of families" });
