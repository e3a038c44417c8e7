/*
 * Gives the words for what things are, where they are worn, what can be said of them and why they
 * cannot be used at the moment. Each entry joins two numbers to a UTF-16 text, and the groups do
 * not refer to each other. Some texts are whole lines and end in a backslash and an r; others are
 * bare words or pieces that need something beside them. That ending is part of the text, so it has
 * to be kept or left out with care when an entry is changed.
 */
#include "demo/texts/DemoText.h"

// These are bare words, with no gap and no line ending. A kind is not the same entry as the place
// where it is worn, even if the word is the same: "Necklace" is 3, 75 as a kind and 3, 99 as a
// place, "Ring" 76 and 100.
DEMO_TEXTS(ItemKinds, { 3, 112, u"Fish" }, { 3, 107, u"Picture" }, { 3, 6673, u"Clothes of mercenaries" },
    { 3, 113, u"Tool" }, { 3, 83, u"Scroll" }, { 3, 114, u"Scroll of power" }, { 3, 82, u"Book" }, { 3, 90, u"Kit" },
    { 3, 116, u"Special thing" }, { 3, 108, u"Odds and ends" }, { 3, 96, u"Thing of a quest" }, { 3, 52, u"Axe" },
    { 3, 56, u"Cannon" }, { 3, 129, u"Whip" }, { 3, 6750, u"Knuckles" }, { 3, 57, u"Engine" }, { 3, 63, u"Shield" },
    { 3, 64, u"Orb" }, { 3, 65, u"Arrows" }, { 3, 66, u"Bullets" }, { 3, 67, u"Cannonballs" },
    { 3, 68, u"Stone that calls" }, { 3, 355, u"Instrument" }, { 3, 75, u"Necklace" }, { 3, 76, u"Ring" },
    { 3, 5, u"Guitar" }, { 3, 4, u"Saw" }, { 3, 80, u"Wood" }, { 3, 81, u"Cloth" }, { 3, 106, u"Treasure map" },
    { 3, 84, u"Crystal" }, { 3, 85, u"Jewel" }, { 3, 86, u"Stone" }, { 3, 3, u"Guard stone" }, { 3, 87, u"Element" },
    { 3, 88, u"Stamp" }, { 3, 93, u"Gesture" }, { 3, 94, u"Building plan" }, { 3, 95, u"Soul" }, { 3, 109, u"Charm" },
    { 3, 111, u"Metal" }, { 3, 115, u"Title" }, { 3, 118, u"Energy" }, { 3, 6294, u"Household tool" },
    { 3, 6377, u"Bracelet" }, { 3, 6759, u"Talisman" });

// The places are bare words, while the sorts of armour from 3550 on are lines with their ending.
// Both quick slots carry the same words, so the text alone does not tell them apart.
DEMO_TEXTS(WornPlaces, { 3, 97, u"Right hand" }, { 3, 98, u"Left hand" }, { 3, 99, u"Necklace" }, { 3, 100, u"Ring" },
    { 3, 101, u"Second ring" }, { 3, 102, u"Charm" }, { 3, 103, u"Quick slot" }, { 3, 104, u"Quick slot" },
    { 3, 3550, u"Cloth armour\\r" }, { 3, 3551, u"Leather armour\\r" },
    { 3, 3552, u"A robe: it covers the legs, too\\r" }, { 3, 3553, u"Plate armour\\r" },
    { 3, 3554, u"Heavy plate armour\\r" }, { 3, 3555, u"Armour of a mount\\r" });

// "%d d" and "%d h" are pieces for a length of time: 3 gives "3 d". Most of the others are whole
// lines. %s wants a text and %d a whole number, so "Fits to: %s" and "Heals %d life" cannot be
// filled in the same way.
DEMO_TEXTS(ItemNotices, { 17, 126, u"For battles and for peace\\r" }, { 17, 127, u"Only for battles\\r" },
    { 17, 128, u"Only for times of peace\\r" }, { 17, 129, u"Heals %d life\\r" },
    { 17, 130, u"Gives others %d life\\r" }, { 17, 223, u"Gives him %d life\\r" },
    { 17, 476, u"Gives back %d of strength\\r" }, { 17, 5126, u"Only for men\\r" }, { 17, 5128, u"Only for women\\r" },
    { 17, 175, u"Nobody has looked at it yet\\r" }, { 17, 176, u"Worth %d gold\\r" },
    { 17, 177, u"A worthless copy\\r" }, { 17, 219, u"Only a master can read it\\r" },
    { 17, 220, u"Everybody can read it\\r" }, { 17, 4742, u"At home: %d life\\r" },
    { 17, 4743, u"At home: %d mana\\r" }, { 17, 13, u"Makes a weapon better\\r" },
    { 17, 14, u"Makes armour better\\r" }, { 17, 15, u"Makes a jewel better\\r" },
    { 17, 16, u"Makes a tool better\\r" }, { 17, 107, u"Gives a title\\r" }, { 17, 113, u"Takes %d of craft\\r" },
    { 17, 488, u"%d d" }, { 17, 489, u"%d h" }, { 17, 490, u"lasting" }, { 17, 5203, u"Fits to: %s\\r" },
    { 17, 5575, u"For: %s" }, { 17, 5577, u"Worth %d" }, { 17, 5659, u"Only for mercenaries" },
    { 17, 4935, u"Only for the hero" }, { 17, 5654, u"For mercenaries" }, { 17, 4938, u"The whole set:" },
    { 8, 5932, u"parts" }, { 8, 7666, u"It has no name yet" });

// "closed" and "open" are in lower case, so either can go into the question about a bag: 2 and
// "open" give "Bag 2: open?".
DEMO_TEXTS(UsingThings, { 21, 374, u"Do you want to unpack it?" }, { 7, 443, u"That is done through the bag." },
    { 7, 946, u"Take it out first." }, { 7, 3097, u"You cannot use it now." },
    { 7, 3175, u"It has to stay where it is." }, { 7, 3177, u"Only your own mercenaries can use that." },
    { 7, 3136, u"Not during the hunt." }, { 7, 3289, u"It is shown as: %s" },
    { 7, 3291, u"Something else is shown in its place." }, { 7, 3363, u"Nobody knows this thing." },
    { 7, 3695, u"Close the other window first." }, { 7, 3694, u"It is part of a trade." },
    { 7, 3722, u"You already have one of these." }, { 7, 3079, u"Finish what you are doing first." },
    { 7, 3656, u"You have too few points." }, { 7, 3657, u"The best there is!" },
    { 21, 568, u"Bag #slotnum#: #status#?" }, { 8, 1085, u"closed" }, { 8, 1086, u"open" },
    { 8, 1082, u"A bag to rent" });

// The numbers run from 6270 to 6296, except for the dining table at 6365. Some inside that range
// belong to other groups, 6277, 6283 and 6294 among them, so a gap in this list is not a free
// number.
DEMO_TEXTS(FurnitureKinds, { 3, 6270, u"Bed" }, { 3, 6273, u"Chair" }, { 3, 6272, u"Chest" }, { 3, 6282, u"Workbench" },
    { 3, 6286, u"Desk" }, { 3, 6291, u"Bookcase" }, { 3, 6284, u"Sofa" }, { 3, 6271, u"Table" },
    { 3, 6365, u"Dining table" }, { 3, 6290, u"Books" }, { 3, 6275, u"Curtain" }, { 3, 6276, u"Doll" },
    { 3, 6278, u"Potted plant" }, { 3, 6280, u"Picture" }, { 3, 6281, u"Lamp" }, { 3, 6285, u"Stand" },
    { 3, 6287, u"Vase" }, { 3, 6288, u"Rug" }, { 3, 6292, u"Work of art" }, { 3, 6293, u"Other things" },
    { 3, 6295, u"Wallpaper" }, { 3, 6296, u"Floor tiles" });
