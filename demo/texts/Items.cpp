/*
 * Holds the lines from which the description of a thing can be put together: conditions, values,
 * gifts, uses and what furniture is worth. Values go in either through % placeholders or through
 * named # marks, and an entry keeps to one of the two. Most lines bring their own ending, so they
 * can be set one below the other.
 */
#include "demo/texts/DemoText.h"

// The borders differ: for 10, "Up to level" still takes in level 10, "Below level" stops at 9, and
// "From level" begins with 10 itself. The letters S to D fit into "Class %s".
DEMO_TEXTS(ItemLines, { 17, 2823, u"%s\\r" }, { 17, 109, u"From level %d on\\r" }, { 17, 1, u"Up to level %d\\r" },
    { 17, 2, u"Below level %d\\r" }, { 17, 9, u"For %s\\r" }, { 17, 209, u"Only for the hero himself\\r" },
    { 17, 650, u"Not for everyone\\r" }, { 17, 437, u"Takes both hands\\r" }, { 17, 25, u"Bound to you\\r" },
    { 17, 26, u"Sealed\\r" }, { 17, 329, u"Cannot be traded\\r" }, { 17, 327, u"Cannot be auctioned\\r" },
    { 17, 6052, u"Cannot be given away\\r" }, { 17, 24, u"Durability #curdurability# / #maxdurability#\\r" },
    { 17, 643, u"Made by a master of #craftname#, level #craftlv#" }, { 17, 441, u"Lasts %d days" },
    { 17, 442, u"Lasts %d hours" }, { 17, 5954, u"Class %s" }, { 17, 5955, u"S" }, { 17, 5956, u"A" },
    { 17, 5957, u"B" }, { 17, 5958, u"C" }, { 17, 5959, u"D" });

// Damage takes the lower number first, as in "Damage 10 - 15". %3.1f needs a floating-point number
// and shows one decimal, so 2.5 gives "2.5%"; strength and its like take a text instead.
DEMO_TEXTS(ItemValues, { 17, 114, u"Damage %d - %d\\r" }, { 17, 119, u"Defence %d\\r" }, { 17, 115, u"Wits %s\\r" },
    { 12, 5, u"Strength %s\\r" }, { 12, 6, u"Dexterity %s\\r" }, { 12, 7, u"Vitality %s\\r" },
    { 17, 22, u"Defence against magic %d\\r" }, { 17, 249, u"Energy %d\\r" }, { 17, 386, u"Skills +%d\\r" },
    { 17, 758, u"Second strikes %d\\r" }, { 17, 757, u"Critical hits %d\\r" }, { 17, 23, u"Evasion %3.1f%%\\r" },
    { 17, 345, u"Speed %d%%\\r" }, { 17, 116, u"Gives back %d life\\r" }, { 17, 117, u"Gives back %d mana\\r" },
    { 17, 485, u"%s, level %d\\r" }, { 17, 118, u"Heals: %s\\r" }, { 17, 5, u"Satisfies hunger\\r" },
    { 17, 28, u"Cannot be made by hand\\r" }, { 17, 122, u"Materials" }, { 17, 123, u"" });

// Experience is filled in by a mark and has a single percent sign; the lines with %3.1f need it
// doubled.
DEMO_TEXTS(ItemOptions, { 17, 4392, u"Its gifts\\r" }, { 8, 5226, u"Its sockets\\r" }, { 8, 6820, u"Rare gifts\\r" },
    { 17, 4395, u"Experience +#ATTEXP#%\\r" }, { 17, 4393, u"Steals %3.1f%% life\\r" },
    { 17, 4394, u"Steals %3.1f%% mana\\r" }, { 17, 4692, u"Life +#MAXHP#\\r" });

// The two frames differ only in the amount: "Potion  x3" comes from the first, "Potion" from the
// second.
DEMO_TEXTS(ItemFrames, { 12, 8, u"#itemname#  x#itemnum#\\r#itemtype#\\r#itemdesc#" },
    { 12, 9, u"#itemname#\\r#itemtype#\\r#itemdesc#" });

// " x %d" begins with a blank because it follows a name. "Bound to you" also stands among the
// general lines, under 25.
DEMO_TEXTS(ItemUses, { 8, 363, u"Way of fighting: %s\\r" }, { 17, 263, u"Not for the hero himself\\r" },
    { 17, 325, u"Takes %s, level %d\\r" }, { 17, 1279, u"Takes #itemname# x #itemnum#\\r" },
    { 17, 4568, u"Can be enchanted in a way of its own\\r" }, { 17, 7, u"Teaches %s\\r" },
    { 17, 8, u"Up to level %d\\r" }, { 17, 216, u"Teaches %s as well\\r" }, { 12, 169, u"Worth #num# gold\\r" },
    { 12, 210, u"Worth #num#\\r" }, { 17, 29, u"Calls %s\\r" }, { 17, 256, u"Grade %d\\r" },
    { 17, 257, u"Without a grade\\r" }, { 17, 5259, u"#Sol#, level #Level#\\r" }, { 17, 333, u"Gesture: %s\\r" },
    { 17, 334, u"Level %d\\r" }, { 17, 321, u"Opens %s\\r" }, { 17, 106, u"Becomes %s\\r" },
    { 17, 3366, u"Bound to you\\r" }, { 8, 2817, u"Handmade" }, { 3, 717, u" x %d" });

// All but the last take %d; the room in a chest comes in through a mark.
DEMO_TEXTS(ItemFurniture, { 17, 2979, u"Worth: %d\\r" }, { 17, 868, u"Comfort: %d\\r" }, { 17, 869, u"Beauty: %d\\r" },
    { 17, 871, u"Warmth: %d\\r" }, { 17, 872, u"Work: %d\\r" }, { 17, 893, u"Holds #invenstandard# things\\r" });
