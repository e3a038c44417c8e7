/*
 * Supplies what is said about a player's mercenaries: hiring, naming and promoting them, their
 * skills and places in battle, what strengthens them, and their values. The tables hold data only
 * and do not call one another. What some of them share are the macros for long descriptions, which
 * the compiler joins from neighbouring literals; a change to one piece therefore reaches each text
 * built from it. Those pieces must be defined above the tables that use them. For texts with %d,
 * the count and order of the marks are an agreement with whoever passes the values.
 */
#include "demo/texts/DemoText.h"

// Two questions cover the raising of a magic: 21, 1213 for a price of one kind and 21, 1214 for
// two. The first has no place for a second item, so the choice depends on how many kinds are paid.
// 21, 242 and 21, 243 are likewise opposites, for putting a magic into use and for taking it out.
// In 8, 913 the colour marks <C02> and </C> enclose the name alone.
DEMO_TEXTS(Skills, { 8, 9600, u"Skills" }, { 8, 9601, u"Magic" }, { 8, 9602, u"Crafts" },
    { 8, 9603, u"Use it in battle" }, { 8, 9604, u"What it does" }, { 8, 9605, u"Take points back" },
    { 8, 9606, u"Raise it" }, { 8, 9607, u"Cancel" }, { 8, 9608, u"Points it has" }, { 8, 9609, u"Take back" },
    { 8, 9610, u"Take back" }, { 8, 611, u"Your squad" }, { 8, 208, u"What he knows" }, { 8, 3206, u"Your crafts" },
    { 8, 3063, u"Change the order" }, { 8, 3064, u"Keep this order" }, { 8, 6788, u"Go to a master" },
    { 8, 1089, u"Skill points" }, { 7, 2010, u"This magic works by itself. It cannot be left out." },
    { 7, 3178, u"He is lent to you. His skills stay as they are." }, { 7, 3110, u"This magic cannot be taken back." },
    { 7, 694, u"You have nothing that takes points back." }, { 7, 3650, u"Stones do not work on him." },
    { 21, 241, u"In battle" }, { 21, 242, u"Shall %s be used in battle?" },
    { 21, 243, u"Shall %s no longer be used in battle?" },
    { 21, 599, u"Do you want to take a skill point of %s back?" },
    { 21, 1246, u"Do you want to take points back? It costs #Itemname#." },
    { 21, 1247, u"Do you want to pay #Itemname# for it?" },
    { 5, 1, u"#skillname#\\rExperience #curexp# of #maxexp#\\rMasters: #heroname#" }, { 8, 4811, u"Magic stones" },
    { 8, 4812, u"Raise a magic" }, { 8, 4813, u"Stones make a magic stronger, level by level." }, { 8, 4814, u"" },
    { 8, 4898, u"Which magic" }, { 8, 4816, u"How many levels" }, { 8, 4817, u"Magic stones" },
    { 8, 4818, u"Pieces of stones" }, { 8, 913, u"<C02>#skillname#</C>\\r#skilldesc#" },
    { 7, 3367, u"Stones do not raise this magic." }, { 7, 2072, u"He has not enough skill points." },
    { 7, 2908, u"Only masters learn this magic." }, { 7, 2907, u"He knows another magic of the masters." },
    { 7, 2068, u"The magic has become stronger." }, { 7, 2946, u"You have not enough stones." },
    { 21, 1213, u"Do you want to raise #magicname# by #magiclevel# for #itemname1# x#itemnum1#?" },
    { 21, 1214,
        u"Do you want to raise #magicname# by #magiclevel# for #itemname1# x#itemnum1# and #itemname2# x#itemnum2#?" });

// 8, 1009 takes one string and then eighteen integers, in the order of the text. The last eight
// are pairs, a value and its bonus, so 12 and 3 read "12 (+3)". The plus is fixed wording: a bonus
// below zero would read "+-3". Adding or removing a mark shifts all values behind it.
DEMO_TEXTS(Formation, { 8, 9611, u"Formation" }, { 8, 9612, u"Fight by itself" },
    { 8, 1002, u"Click a fighter and then his new place. The upper row faces the enemy." },
    { 8, 1005, u"%d times left" },
    { 8, 1009,
        u"%s, level %d\\rLife %d of %d, mana %d of %d\\rAttack %d to %d, defence %d, against magic %d\\rStrength of battle %d\\rStrength %d (+%d), wits %d (+%d)\\rDexterity %d (+%d), vitality %d (+%d)" },
    { 12, 339, u"Fights, or rests" }, { 12, 340, u"By your order, or by himself" },
    { 7, 3003, u"The formation cannot be changed now." }, { 7, 2063, u"This cannot be changed now." },
    { 7, 543, u"No battle is left that fights itself." }, { 7, 302, u"Battle" },
    { 7, 304, u"You lead your squad yourself again." }, { 7, 305, u"Your squad fights by itself now." },
    { 7, 539, u"This fight does not fight itself." }, { 7, 303, u"You have not bought battles that fight themselves." },
    { 7, 2083, u"#name# rests." }, { 7, 2084, u"#name# fights with you again." },
    { 7, 2061, u"#Name# fights by himself." }, { 7, 2062, u"#Name# follows your orders." });

// The question 8, 785 and the report 7, 474 take the same three marks: the kind, the place and the
// new name. "Shall archer in place 2 be called Tomas?" is followed by "archer in place 2 is called
// Tomas now."
DEMO_TEXTS(Rename, { 8, 9613, u"A new name" }, { 8, 9614, u"His name" }, { 8, 9615, u"New name" },
    { 8, 9616, u"Name him" }, { 7, 3179, u"He is lent to you. He keeps his name." },
    { 7, 476, u"You need a paper of names." }, { 7, 474, u"#kindname# in place #slot# is called #solname# now." },
    { 8, 785, u"Shall #kindname# in place #slot# be called #solname#?" });

// Cure, recover and revive stand here twice under different numbers, 872, 1741 and 875, then 699,
// 3073 and 3059. Reword both sets together if they are to stay alike.
DEMO_TEXTS(ChooseMember, { 8, 9617, u"Who shall get it?" }, { 8, 370, u"Name" }, { 8, 872, u"Cure" },
    { 8, 1741, u"Recover" }, { 8, 875, u"Revive" }, { 8, 699, u"Cure" }, { 8, 3073, u"Recover" },
    { 8, 3059, u"Revive" }, { 8, 3060, u"Revive all" }, { 12, 130, u"Brings back all who have fallen" },
    { 7, 1377, u"You have nothing that revives all." }, { 7, 485, u"It is for nobody in your squad." });

// Where %d is filled as in printf, a percent sign has to be doubled: 15 in 8, 1893 reads "15%
// more". Texts with #buffnum# have no such marks and write it once. The blank at the end of 4870,
// 4924, 4869 and 1224 is part of the text and keeps apart whatever is put behind it.
DEMO_TEXTS(Buffs, { 8, 9620, u"Exp" }, { 8, 9621, u"Work" }, { 8, 9622, u"Attack" }, { 8, 9623, u"Magic" },
    { 8, 4834, u"Together" }, { 8, 4835, u"One by one" }, { 8, 4836, u"Cafe" },
    { 8, 4837, u"You do not play in an internet cafe." }, { 8, 4838, u"You play in an internet cafe." },
    { 8, 4839, u"There you have:" }, { 8, 4840, u"When you fight" }, { 8, 4841, u"When you work" },
    { 8, 4849, u"Experience + %d %%" }, { 8, 4850, u"More finds" }, { 8, 5267, u"More energy" },
    { 8, 4852, u"Faster crafts" }, { 8, 4853, u"Better works" }, { 8, 4854, u"Gifts for your time" },
    { 8, 4842, u"What works" }, { 8, 4843, u"How long" }, { 8, 4844, u"Renew" }, { 8, 4845, u"More experience" },
    { 8, 4846, u"Faster work" }, { 8, 4847, u"Stronger attacks" }, { 8, 4848, u"Stronger against magic" },
    { 8, 4870, u"#buffname#: #buffnum#% more " }, { 8, 4924, u"#buffname#: #buffnum#% more " },
    { 8, 4869, u"<C02>#buffname#: #buffnum#% more</C> " }, { 8, 4884, u"Experience" }, { 8, 4885, u"Work" },
    { 8, 4886, u"Attack" }, { 8, 4887, u"Defence against magic" }, { 8, 1224, u"#day# d " }, { 8, 2172, u"Your guild" },
    { 8, 2686, u"A mentor" }, { 8, 1270, u"Level" }, { 8, 1889, u"A drink" }, { 8, 2004, u"Fruit" },
    { 8, 6106, u"What you have eaten" }, { 8, 2097, u"at any time" }, { 7, 2035, u"You have it already." },
    { 8, 1890, u"Attack" }, { 8, 2005, u"Against magic" }, { 8, 1891, u"Work" }, { 8, 1892, u"Experience" },
    { 8, 1893, u"%d%% more" }, { 8, 3269, u"%d%%" }, { 8, 1899, u"for ever" });

// The farewell stands as a description in 8, 379 and as a question in 21, 445; both take
// #solname#, #level# and #money#. 21, 1207 names the missing thing and its number first, then asks
// for #Itemname2#, so both names need a value.
DEMO_TEXTS(Promotion, { 8, 9624, u"Your mercenary" }, { 8, 9625, u"Promote" }, { 8, 9626, u"Let go" },
    { 8, 650, u"He has the highest grade." }, { 8, 652, u"He cannot rise any further." },
    { 8, 651, u"#prevgrade# to #nextgrade#" },
    { 8, 378, u"#grade#\\rFrom level #minlevel# on\\rIt takes #needitem# x#neednum#." },
    { 8, 379, u"#solname#, level #level#\\rHe asks for #money# gold to go." }, { 8, 217, u"Let go" },
    { 8, 218, u"Promote" }, { 21, 445, u"Do you want to let #solname# go, level #level#, for #money# gold?" },
    { 21, 1394, u"Do you want to send #solname# back?" }, { 21, 1393, u"He stays with you." },
    { 21, 1207, u"#Itemname1# x#Itemnum# is missing. Have you got #Itemname2# meanwhile?" },
    { 7, 695, u"You have not enough gold." }, { 7, 1247, u"He still wears your things." },
    { 7, 2051, u"It is still missing." });

// The cost in 8, 367 needs a 64-bit integer, while the number in 8, 368 is a plain int; the two
// must not be exchanged. The weapons 689 to 693 are in small letters, so that they fit behind
// "Weapon: " in 8, 369.
DEMO_TEXTS(HiringOffice, { 8, 9627, u"Mercenaries for hire" }, { 8, 9628, u"About him" }, { 8, 9629, u"Hire" },
    { 8, 210, u"of the office" }, { 8, 366, u"Whom do you need? They all know their trade." }, { 8, 956, u"Trade" },
    { 8, 367, u"Cost: %I64d gold\\r" }, { 8, 368, u"Number: %d\\r" }, { 8, 369, u"Weapon: %s\\r" },
    { 8, 689, u"sword" }, { 8, 690, u"spear" }, { 8, 691, u"bow" }, { 8, 692, u"gun" }, { 8, 693, u"staff" },
    { 8, 215, u"From level %d on" }, { 21, 31, u"Hire" },
    { 21, 297, u"Do you want to hire #solname# for #cost# gold?" }, { 7, 287, u"Choose somebody first." },
    { 7, 412, u"Your level is too low." });

// In the exchange 21, 187, #solname1# is the one who stays behind and #solname# the one who comes
// along. Swapped values would ask for the opposite. 21, 200 and 21, 201 move a single one and
// therefore need only one name and level. Renting for the first time (21, 197) and renting longer
// (21, 198) are separate questions with the same price mark.
DEMO_TEXTS(SolHall, { 8, 9630, u"Hall of mercenaries" }, { 8, 9631, u"<" }, { 8, 9632, u">" },
    { 8, 9633, u"Take along" }, { 8, 9634, u"Home" }, { 8, 220, u"Leave here" }, { 8, 221, u"Take along" },
    { 8, 1379, u"Exchange" }, { 8, 219, u"Rent longer" }, { 12, 23, u"#solname#, level #sollevel#" },
    { 12, 127,
        u"#solname#, lent until #date#\\rLevel #currentlevel# of #maxlevel#\\rExperience #currentexp# of #nextexp#\\r" },
    { 21, 181, u"Rent it" }, { 21, 187, u"Shall #solname1# wait here and #solname# come along?" },
    { 21, 200, u"Shall #solname#, level #level#, wait here?" },
    { 21, 201, u"Shall #solname#, level #level#, come along?" },
    { 21, 197, u"Do you want to rent this place for #itemname#?" },
    { 21, 198, u"Do you want to rent this place longer for #itemname#?" },
    { 7, 169, u"You cannot leave yourself behind." }, { 7, 170, u"Nobody is there." }, { 7, 171, u"He has fallen." },
    { 7, 172, u"Choose a place first." }, { 7, 173, u"The place is no longer yours." },
    { 7, 177, u"Choose a place first." }, { 7, 178, u"Choose somebody first." }, { 7, 179, u"Your squad is full." },
    { 7, 180, u"Nobody waits there." }, { 7, 181, u"There is no such place." }, { 7, 182, u"The time is over." },
    { 7, 817, u"You have nothing that rents a place." }, { 7, 1194, u"Not in a battle." },
    { 7, 1338, u"Not on a battlefield." }, { 7, 3176, u"He is lent to you." });

// 7, 476 names the paper of names in fixed words, so a new name for 6, 341 has to be made there as
// well.
DEMO_TEXTS(SquadThings, { 6, 341, u"Paper of names" }, { 6, 343, u"Letter of honour" },
    { 6, 351, u"Book of fireballs" }, { 6, 352, u"Book of lightning" }, { 6, 353, u"Book of blessings" },
    { 6, 21559, u"Magic stone" }, { 6, 21560, u"Piece of a magic stone" });

// %.0f takes a floating-point value and prints it without decimals, so 12.6 reads "Chance 13%".
// The blows, shots and magics beside it take an int, and the wrong type would print nonsense. 4,
// 196 and 4, 929 have a string right before the number, which leaves room for a sign: "+" and 5
// give "Energy +5".
DEMO_TEXTS(MagicWords, { 4, 123, u"Level %d" }, { 4, 124, u"Mana %d" }, { 4, 125, u"Needs a target" },
    { 4, 126, u"Reaches %d rows" }, { 4, 127, u"Weapon: %s" }, { 4, 128, u"Strength %d" }, { 4, 129, u"Dexterity %d" },
    { 4, 130, u"Attack %d" }, { 4, 131, u"Defence %d" }, { 4, 132, u"Against magic %d" }, { 4, 133, u"Critical %d" },
    { 4, 134, u"Power " }, { 4, 135, u"Strength of the magic %d" }, { 4, 136, u"Chance %.0f%%" },
    { 4, 148, u"For some turns: %d" }, { 4, 196, u"Marks %s%d" }, { 4, 322, u"Takes %d of the gauge" },
    { 4, 929, u"Energy %s%d" }, { 4, 1298, u"Lasts until the battle ends" }, { 4, 2021, u"Shares %.0f%%" },
    { 4, 2022, u"Blows %d%%" }, { 4, 2023, u"Shots %d%%" }, { 4, 2024, u"Magics %d%%" }, { 4, 155, u"Effects" },
    { 4, 2008, u"Vitality %d" }, { 4, 2009, u"Wits %d" });

// What a member can do, by how he fights.
#define BASE u"Strength %d (%d)\\rWits %d (%d)\\rSkill %d (%d)\\rHealth %d (%d)\\rDamage %d - %d\\r"
// One value more than BASE, eleven instead of ten: wits has two numbers in its brackets. With the
// values of the one put into the other, everything after wits would slip by one place.
#define BASE_OF_MAGES u"Strength %d (%d)\\rWits %d (%d, %d)\\rSkill %d (%d)\\rHealth %d (%d)\\rDamage %d - %d\\r"
// Three integers, and no \\r at the end, because this piece closes a text. Whatever is put behind
// it has to begin with its own \\r.
#define LAST u"Deathblow %d\\rHits %d\\rSeries %d"
// Nine named marks and no %d, so it does not depend on the order of values. The backslash at the
// end of a line carries the macro on and must be the last character there. The text ends without
// \\r, which is why the lent ones add theirs before "Lent for".
#define STATE                                                                                                          \
    u"Life #life# of #maxlife#\\rMana #mana# of #maxmana#\\rExperience #curexp# of #nextexp#\\r"                       \
    u"Skill points #skillpoint#\\rPoints to give #bonuspoint#\\rBorn #birthday#"
// The variants differ in which value has a further number in brackets. 4830, 4919, 4920, 4921 and
// 4922 each take sixteen integers, but the extra one belongs to defence, deathblow, hits, wits or
// magic defence. A right count is therefore no proof of the right entry: the order has to fit as
// well. 4932 has no extra and takes fifteen, while 5031 has three and takes eighteen. Of the texts
// made from STATE, only 5270 and 5272 need #date#.
DEMO_TEXTS(MemberState, { 8, 79096, u"Let go" }, { 8, 79106, u"Promote" },
    { 8, 495, BASE u"Defence %d\\rMagic defence %d\\rDeathblow %d" },
    { 8, 4830, BASE u"Defence %d (%d)\\rMagic defence %d\\r" LAST },
    { 8, 4921, BASE_OF_MAGES u"Defence %d\\rMagic defence %d\\r" LAST },
    { 8, 4932, BASE u"Defence %d\\rMagic defence %d\\r" LAST },
    { 8, 5031, BASE u"Defence %d\\rMagic defence %d\\rDeathblow %d (%d)\\rHits %d (%d)\\rSeries %d (%d)" },
    { 8, 4919, BASE u"Defence %d\\rMagic defence %d\\rDeathblow %d (%d)\\rHits %d\\rSeries %d" },
    { 8, 4918, BASE u"(%d)\\rDefence %d\\rMagic defence %d\\r" LAST },
    { 8, 4920, BASE u"Defence %d\\rMagic defence %d\\rDeathblow %d\\rHits %d (%d)\\rSeries %d" },
    { 8, 4922, BASE u"Defence %d\\rMagic defence %d (%d)\\r" LAST },
    { 8, 4923, BASE u"(%d)\\rDefence %d (%d)\\rMagic defence %d\\r" LAST }, { 8, 535, u"Magic\\r" },
    { 8, 497, u"#solname#, level #level#, squad #solnum# of #solmax#" },
    { 8, 539, u"#solname#, level #level#, grade #grade#" }, { 8, 5268, STATE }, { 8, 5269, STATE },
    { 8, 5270, STATE u"\\rLent for #date#" }, { 8, 5271, STATE }, { 8, 5272, STATE u"\\rLent for #date#" },
    { 8, 5273, STATE });

// Fifteen integers, ten from BASE, two for defence and three from LAST, which gives the same text
// as 8, 4932. The two are written out separately, so a change here does not reach that entry.
#define HEROS_WHOLE BASE u"Defence %d\\rMagic defence %d\\r" LAST

// The additions come after the fifteen shared values: 5411 takes seventeen in all, 5412 and 5740
// sixteen. A mark added to BASE or LAST would move these last ones too.
DEMO_TEXTS(StrengthOfHeroes, { 8, 5411, HEROS_WHOLE u"\\rPower %d\\rSteps %d more" },
    { 8, 5412, HEROS_WHOLE u"\\rMagic level %d" }, { 8, 5740, HEROS_WHOLE u"\\rMagic %d" });

// 8, 4385 asks about the name that was typed in and needs #changename#; its caption 8, 4386 needs
// nothing. 21, 835 and 21, 1513 put the same question, but the second is for one who comes from
// the guild. 8, 6894 is one line of an offer, such as "7 days: letter x1 (from level 20)".
DEMO_TEXTS(MercenaryQuestions, { 21, 974, u"Another class" }, { 21, 1229, u"What heroes can become" },
    { 21, 1230, u"Do you want to learn this: #Name#?" }, { 8, 4386, u"A name for him" },
    { 8, 4385, u"Shall he be called #changename#?" },
    { 8, 6894, u"#rentaltime# days: #itemname# x#itemnum# (from level #level#)" }, { 21, 1511, u"Who shall come?" },
    { 21, 1510, u"Shall #selectsolname1# come? The others then stay away." }, { 8, 485, u"A first companion" },
    { 21, 1180, u"Shall he come along? He asks for nothing." }, { 21, 1181, u"Shall he join your squad?" },
    { 21, 835, u"Do you want to have him for that time?" },
    { 21, 1513, u"Do you want to have him from the guild for that time?" },
    { 21, 969, u"Happy birthday! One of your squad has risen." }, { 8, 902, u"Monsters" },
    { 7, 3286, u"He looks like that now." });

// Eleven bonuses stand here in two forms. Those under 21 take an int, write the plus themselves
// and end with \\r: 5 gives "Attack +5%". Those under 8 begin with a blank and take a string,
// which has to bring its own sign. "Everything" and the four qualities count in points and have no
// percent sign; life, attack and the others have one. A new bonus needs both forms.
DEMO_TEXTS(BonusesOfTitles, { 21, 1012, u"Attack +%d%%\\r" }, { 21, 1013, u"Magic defence +%d%%\\r" },
    { 21, 1014, u"Work +%d%%\\r" }, { 21, 1024, u"Experience +%d%%\\r" }, { 21, 1331, u"Skills +%d%%\\r" },
    { 21, 1546, u"Everything +%d\\r" }, { 21, 1547, u"Strength +%d\\r" }, { 21, 1548, u"Dexterity +%d\\r" },
    { 21, 1549, u"Vitality +%d\\r" }, { 21, 1550, u"Wits +%d\\r" }, { 21, 1551, u"Life +%d%%\\r" },
    { 21, 953, u"This title does nothing any more. Wear it all the same?" }, { 8, 6111, u" Attack %s%%" },
    { 8, 6112, u" Magic defence %s%%" }, { 8, 6113, u" Work %s%%" }, { 8, 6114, u" Experience %s%%" },
    { 8, 6115, u" Skills %s%%" }, { 8, 7095, u" Everything %s" }, { 8, 7096, u" Strength %s" },
    { 8, 7097, u" Dexterity %s" }, { 8, 7098, u" Vitality %s" }, { 8, 7099, u" Wits %s" }, { 8, 7100, u" Life %s%%" });

// Numbers in brackets, as in "News of the squad (14)", are fixed wording; the value comes after
// the colon. 7, 967 and 7, 1201 tell of battles gained, 7, 968 and 7, 1202 of those left. 7, 722
// says "less" in words, so it wants the amount without a minus: 5 reads "5 less".
DEMO_TEXTS(CountsOfThePlayer, { 7, 967, u"You have #num# strong battles more." },
    { 7, 968, u"#num# strong battles are left." }, { 7, 1201, u"You have #num# very strong battles now." },
    { 7, 1202, u"#num# very strong battles are left." }, { 7, 972, u"Your stamina is back: #num#" },
    { 7, 973, u"Your stamina goes down: #num#" }, { 7, 1062, u"Talks of today: #num#" },
    { 7, 1351, u"Things examined today: #num#" }, { 7, 1144, u"Helped today: #num#" },
    { 7, 1175, u"Gathered today: #num#" }, { 7, 152, u"%d more" }, { 7, 722, u"%d less" },
    { 3, 1782, u"News of the squad (14): %d" }, { 3, 1319, u"Experience: %d" },
    { 8, 643, u"News of the squad (22): %d" }, { 8, 1437, u"News of the squad (23): %d" },
    { 3, 1783, u"News of the squad (25): %d" }, { 3, 1784, u"News of the squad (26): %d" },
    { 7, 587, u"That is as far as it goes." }, { 7, 929, u"That is as high as it gets." },
    { 7, 3, u"#skillname# has reached level #skilllevel#." });
