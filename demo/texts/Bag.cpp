// The bag, and what the player wears.
#include "demo/texts/DemoText.h"

DEMO_TEXTS(ItemWindows, { 8, 9080, u"How many?" }, { 8, 9081, u"Move" }, { 8, 6920, u"Open boxes" },
    { 8, 5869, u"Extra bags" }, { 8, 5864, u"F%d" }, { 8, 1143, u"Sort" }, { 8, 2812, u"All" }, { 8, 2804, u"Gear" },
    { 8, 2805, u"Packs" }, { 8, 2810, u"Food" }, { 8, 5867, u"Books" }, { 8, 2811, u"Quests" },
    { 8, 5857, u"Throw away" }, { 8, 1088, u"Extra bag %d  %s" }, { 8, 5865, u"Fight" }, { 8, 5855, u"Person" },
    { 8, 5856, u"Skills" }, { 8, 5110, u"Speciality" }, { 8, 6342, u"Looks" }, { 8, 5854, u"Show ..." },
    { 8, 5656, u"Take off" }, { 8, 786, u"Rename" }, { 8, 9084, u"Helmet" }, { 8, 9085, u"Dress" },
    { 8, 9086, u"Face" }, { 8, 9087, u"Weapon" }, { 8, 9088, u"Hat" }, { 8, 9089, u"Armour" }, { 8, 9090, u"Mount" });

DEMO_TEXTS(MemberValues,
    { 8, 5831,
        u"<C04>Life  #life# / #maxlife##bonuslife#</C>\\r<C07>Mana  #mana# / #maxmana#</C>\\rStrength  #str#   (+#addstr#)\\rDexterity  #dex#   (+#adddex#)\\rVitality  #vit#   (+#addvit#)\\rWits  #int#   (+#addint#)\\r" },
    { 8, 6070,
        u"<C10>Attack  #mindamage# - #maxdamage##herodamage#</C>\\r<C07>Defence  #def##herodef#</C>\\rAgainst magic  #magicdef#\\rStrength in battle  #battlepower#\\r" },
    { 8, 5866, u" (+%d)" }, { 8, 5870, u"<C25>Speed  %d%%</C>" },
    { 8, 5832,
        u"<C06>#charname#</C>\\rLevel  #level#\\rExperience  #curexp# / #nextexp#\\rFree points  #bonuspoint#\\rGiven points  #sumaddstatus# / #maxaddstatus#\\rSkill points  #skillpoint#\\rBorn  #birthday#" },
    { 8, 5834, u"Gained for good" }, { 8, 5346, u"Strength" }, { 8, 5347, u"Dexterity" }, { 8, 5348, u"Vitality" },
    { 8, 5349, u"Wits" }, { 8, 5350, u"Defence" }, { 8, 5351, u"Against magic" }, { 8, 5352, u"Critical" },
    { 8, 5353, u"Series" }, { 8, 5354, u"Least attack" }, { 8, 5355, u"Most attack" },
    { 8, 5356, u"Least damage of things" }, { 8, 5357, u"Most damage of things" },
    { 8, 5833, u"\\rWith you for  #date#" }, { 8, 5835, u"<C06>#classtype#</C>\\rMagic level  #addskill#\\r" });

DEMO_TEXTS(ItemFacts, { 17, 5960, u"With gifts" }, { 17, 5961, u"" }, { 12, 3, u"Fills %d\\r" });

DEMO_TEXTS(ItemNews, { 7, 238, u"You have used %s." }, { 7, 237, u"#itemname# is worn out: #durability#." },
    { 7, 239, u"You have thrown #itemname# away. It has lasted to #durability#." },
    { 7, 1230, u"That does not fit there." }, { 7, 1989, u"Your bag is full." }, { 7, 2981, u"Take it off first." },
    { 7, 3168, u"A stack is split inside one bag." },
    { 7, 3216, u"Click what you want to throw away, then the bin again." }, { 7, 1113, u"You are trading that." },
    { 7, 1114, u"You are trading that." }, { 7, 3094, u"Not yet." }, { 21, 473, u"Throw away" },
    { 21, 1078, u"Throw #itemname# (#itemnum#) away?" }, { 21, 1, u"Kestrovia" }, { 21, 117, u"Use #itemname#?" },
    { 21, 262, u"Open #itemname#?" }, { 7, 375, u"You got #itemname# x #itemnum#." });

DEMO_TEXTS(Storage, { 8, 5852, u"Rent" }, { 8, 2897, u"Extend" }, { 8, 6941, u"Puts equal things side by side" },
    { 8, 7715, u"Talismans" }, { 8, 6625, u"Rent this page" }, { 8, 6626, u"Pay with" },
    { 8, 6632, u"Choose what you pay with." }, { 8, 7716, u"Choose what you pay with." },
    { 21, 1388, u"This page costs #fee# coins. Rent it?" }, { 7, 486, u"You do not have enough money." },
    { 7, 3668, u"Close the boxes first." });

DEMO_TEXTS(Packs, { 8, 2883, u"Take" }, { 8, 9082, u"There is inside" });

DEMO_TEXTS(ItemMenu, { 8, 4644, u"Wear" }, { 8, 4645, u"Take off" }, { 8, 4646, u"Enchant" }, { 8, 4647, u"Repair" },
    { 8, 4648, u"Repair well" }, { 8, 4649, u"Strengthen" }, { 8, 5207, u"Sockets" }, { 8, 4651, u"Close" },
    { 8, 6306, u"About it" }, { 8, 7447, u"Use" }, { 8, 7448, u"Stop using" }, { 8, 3390, u"Train" },
    { 8, 7565, u"Combine" });

DEMO_TEXTS(NotForHim, { 7, 223, u"Your level is too low for that." }, { 7, 886, u"Your level is too high for that." },
    { 7, 419, u"Only the hero can use that." }, { 7, 418, u"That is not for heroes." },
    { 7, 86, u"He cannot use such things." }, { 7, 11, u"He does not fight that way." },
    { 7, 682, u"Only the hero can use that." }, { 7, 1164, u"That is not for heroes." }, { 3, 92, u"Pack" },
    { 17, 17, u"A right click opens it\\r" });

// Whatever lasts, or cannot be taken back, is asked for.
DEMO_TEXTS(QuestionsBeforeUse, { 21, 375, u"Use #itemname#? Your guild then bears this mark." },
    { 21, 376, u"Use #itemname#? You then see how strong your enemies are." },
    { 21, 629, u"Use #itemname#? You then gain more experience." },
    { 21, 377, u"Use #itemname#? Your squad can then fight by itself." },
    { 21, 378, u"Use #itemname#? You then travel with less trouble." },
    { 21, 630, u"Use #itemname#? What it does lasts for a while." },
    { 21, 819, u"Use #itemname#? Your squad is stronger in its next battles." },
    { 21, 820, u"Use #itemname#? Your squad is stronger in many battles." },
    { 21, 873, u"Use #itemname#? Your squad is stronger for #useday# days." },
    { 21, 633, u"Use #itemname#? No monster then stops you on the road." },
    { 21, 882, u"Use #itemname#? You then lose nothing when you fall." },
    { 21, 1239, u"Use #itemname# for the mercenary at place #slot#?" },
    { 21, 1295, u"Use #itemname#? The mercenary at place #slot# rises to a higher level." },
    { 21, 1290, u"Use #itemname#? The mercenary at place #slot# gains experience." },
    { 21, 1389, u"Shall the mercenary at place #slot# use #itemname#?" },
    { 21, 1149, u"Do you want to give up #itemname# for it?" },
    { 21, 1358, u"Use #itemname#? It can be used only once." },
    { 21, 1392, u"Use #itemname#? Your squad is then strongest in battle." },
    { 21, 1399, u"Use #itemname#? You then get another task for your card." },
    { 21, 1501, u"Use #itemname#? You can then wear things that are above your level." },
    { 21, 1502, u"#itemname2# works already. Use #itemname#, so that it works for longer?" },
    { 21, 1503, u"#itemname2# works already. Use #itemname# in its place?" },
    { 21, 1524, u"Use #itemname#? More of your squad can then fight at once." },
    { 21, 1580, u"Use #itemname#? Everybody can then call two." },
    { 21, 1581, u"Use #itemname#? Everybody can then call three." },
    { 21, 1582, u"Use #itemname#? Everybody can then call four." },
    { 21, 1142, u"Use #itemname#? #solname# (level #level#) then joins your squad." },
    { 21, 1028, u"Use #itemname#? You then have a house." }, { 21, 1068, u"Do you want to unpack #itemname#?" },
    { 21, 1240, u"For a mercenary" }, { 21, 1148, u"An exchange" });

DEMO_TEXTS(WordsOfTheBag, { 7, 240, u"%s is mended, but wears out sooner now." }, { 7, 241, u"%s is mended." },
    { 7, 1233, u"The repair was called off." }, { 17, 21, u"\\rPut together, it becomes #itemname# x#itemnum#." },
    { 17, 20, u"\\rMixed, it becomes #itemname# x#itemnum#." }, { 17, 19, u"\\rIt becomes #itemname# x#itemnum#." },
    { 7, 3732, u"This mount cannot be exchanged." }, { 8, 7550, u"Exchange of a mount" },
    { 8, 7551, u"Do you want #itemname2# x#itemnum2# for #itemname1# x#itemnum1#?" },
    { 21, 1390, u"Take #item# x#num# out of the shop's box?" }, { 7, 3410, u"How it shines! It is stronger now." },
    { 7, 3411, u"It has stayed as it was." });
