// Clothes for mercenaries.
#include "demo/texts/DemoText.h"

// Each outfit has two entries, and the number under 6 is 24000 higher than the one under 16: 131
// goes with 24131. The names may differ, as the knight and his armour do, so a new outfit needs
// both.
DEMO_TEXTS(SkinNames, { 16, 111, u"Livery of the guard" }, { 16, 121, u"Pilgrim's habit" },
    { 16, 131, u"Knight of the fair" }, { 16, 141, u"Mummer's motley" }, { 16, 151, u"Night watch" },
    { 6, 24111, u"Livery of the guard" }, { 6, 24121, u"Pilgrim's habit" }, { 6, 24131, u"Armour of the fair" },
    { 6, 24141, u"Mummer's motley" }, { 6, 24151, u"Cloak of the night watch" });

// In the entries under 17, \\r puts a backslash and the letter r into the text, not a carriage
// return. The <C27> and </C> around the empty socket belong together.
DEMO_TEXTS(SkinWindow, { 8, 31001, u"Clothes" }, { 8, 31011, u"Wear" }, { 8, 31021, u"Own look" },
    { 8, 31031, u"Sockets" }, { 8, 31041, u"Price" }, { 8, 31051, u"What a socket can give" },
    { 8, 31061, u"New gifts" }, { 8, 31071, u"Other price" }, { 8, 31081, u"Keep" },
    { 8, 6784, u"There are no clothes for him." }, { 8, 6785, u"Choose clothes for him." },
    { 8, 6793, u"You do not own these clothes yet." }, { 8, 6794, u"New gifts for the sockets cost: %s" },
    { 8, 6795, u"<C27>an empty socket</C>" }, { 8, 6796, u"These clothes are worn out." },
    { 8, 6816, u"These clothes have no sockets." }, { 7, 3293, u"New clothes!" }, { 7, 3294, u"They do not fit him." },
    { 7, 3295, u"This is how he would look." }, { 7, 3296, u"You do not own these clothes." },
    { 7, 3297, u"He wears his own clothes again." }, { 7, 3298, u"Now you own clothes for your people: %s" },
    { 7, 3299, u"You can wear them longer now: %s" }, { 17, 5615, u"Has sockets\\r" }, { 17, 5616, u"Sockets: %d\\r" },
    { 17, 5623, u"Has no sockets\\r" });

// Equal words do not mean equal gifts: "Attack", "Magic" and "Defence" each stand under two
// numbers, so go by number. The run leaves out 6816, which is a sentence in the window's table.
DEMO_TEXTS(SkinGifts, { 8, 6801, u"Life" }, { 8, 6802, u"Mana" }, { 8, 6803, u"Critical hits" },
    { 8, 6804, u"Critical damage" }, { 8, 6805, u"Series of hits" }, { 8, 6806, u"Attack" }, { 8, 6807, u"Attack" },
    { 8, 6808, u"Magic" }, { 8, 6809, u"Magic" }, { 8, 6810, u"Defence" }, { 8, 6811, u"Magic defence" },
    { 8, 6812, u"Experience" }, { 8, 6813, u"Gold" }, { 8, 6814, u"Things found" }, { 8, 6815, u"Hit rate" },
    { 8, 6817, u"Energy" }, { 8, 7417, u"Strength" }, { 8, 7418, u"Wits" }, { 8, 7419, u"Dexterity" },
    { 8, 7420, u"Vitality" }, { 8, 7421, u"Defence" });
