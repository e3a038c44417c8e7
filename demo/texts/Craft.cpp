// What the bench and the craft book say.
#include "demo/texts/DemoText.h"

// Things have the first number 6. Materials are 303 to 306, and the kits start at 22000. Their
// names are also fit to be put into other texts: with 22000 as #productkitname#, 422 in Bench
// begins "Kit for a sword is packed".
DEMO_TEXTS(CraftThings, { 6, 303, u"Leather" }, { 6, 304, u"Ash wood" }, { 6, 305, u"Healing herbs" },
    { 6, 306, u"Flour" }, { 6, 21300, u"Craftsman's tools" }, { 6, 22000, u"Kit for a sword" },
    { 6, 22010, u"Kit for a spear" }, { 6, 22030, u"Kit for a bow" }, { 6, 22080, u"Kit for armour" },
    { 6, 22090, u"Kit for a cap" }, { 6, 22120, u"Kit for gloves" }, { 6, 22130, u"Kit for trousers" },
    { 6, 22140, u"Kit for boots" }, { 6, 22200, u"Lunch box" }, { 6, 22210, u"Box of potions" });

// The first number 4 is shared with CraftRanks, whose ranks lie in between: 52 to 55 come right
// before the swords at 56, and 257 and 258 fall between books and cloth. A new craft must keep
// clear of both tables. The names also serve inside sentences, as #skillname# in "The craft of
// Swords, level 12", so a longer phrase here would spoil those.
DEMO_TEXTS(CraftNames, { 4, 56, u"Swords" }, { 4, 57, u"Spears" }, { 4, 58, u"Axes" }, { 4, 59, u"Bows" },
    { 4, 60, u"Guns" }, { 4, 61, u"Cannons" }, { 4, 62, u"Staffs" }, { 4, 63, u"Helmets" }, { 4, 64, u"Armour" },
    { 4, 65, u"Trousers" }, { 4, 66, u"Gloves" }, { 4, 67, u"Boots" }, { 4, 68, u"Shields" }, { 4, 69, u"Orbs" },
    { 4, 70, u"Arrows" }, { 4, 71, u"Bullets" }, { 4, 72, u"Balls" }, { 4, 73, u"Food" }, { 4, 74, u"Potions" },
    { 4, 76, u"Machines" }, { 4, 77, u"Buildings" }, { 4, 206, u"Errands" }, { 4, 207, u"Crystals" },
    { 4, 210, u"Gestures" }, { 4, 211, u"Scrolls" }, { 4, 212, u"Guard stones" }, { 4, 217, u"Charms" },
    { 4, 218, u"Metals" }, { 4, 219, u"Fish" }, { 4, 220, u"Tools" }, { 4, 225, u"Books" }, { 4, 261, u"Cloth" },
    { 4, 283, u"Spells" }, { 4, 355, u"Instruments" }, { 4, 460, u"Guitars" }, { 4, 461, u"Saws" },
    { 4, 518, u"Jewellery" }, { 4, 1735, u"Whips" }, { 4, 2258, u"Claws" });

// Several texts are pieces of one description. 474 opens the list of materials, and 472 ends in a
// comma and a space so that the next name can follow: "Made of: Leather, Ash wood, ". 475, 514,
// 660, 661 and 220 each end in a backslash and an r, which closes their line. In 514 <C08> and
// </C> belong together, and neither can go without the other. 444 is a heading of its own under
// 21, though 9270 has the same word.
DEMO_TEXTS(Bench, { 8, 9270, u"Bench" }, { 8, 9271, u"Choose" }, { 8, 9272, u"Change" }, { 8, 9273, u"Pack" },
    { 8, 9274, u"Stop" }, { 8, 9275, u"Packing ..." }, { 8, 9276, u"pieces" }, { 8, 472, u"#itemname#, " },
    { 8, 473, u"Choose what you want to make: first its kind, then the thing itself." }, { 8, 474, u"Made of: " },
    { 8, 475, u"Makes %d\\r" }, { 8, 514, u"<C08>Takes the craft of #skillname#, level #level#</C>\\r" },
    { 8, 660, u"Your materials are enough for %d.\\r" }, { 8, 661, u"Work for #itemnum#: #work#\\r" },
    { 7, 220, u"The craft of #skillname#, level #level#\\r" }, { 7, 144, u"First choose what you want to make." },
    { 7, 146, u"That lies there already." }, { 7, 148, u"All the materials are there." },
    { 7, 149, u"Some of the materials are missing." }, { 7, 150, u"That is too worn to be of use." },
    { 7, 154, u"No stack of #itemname# is large enough." }, { 7, 156, u"That is too little." },
    { 7, 157, u"That is not needed here." }, { 7, 158, u"At least #craftunit# are made at once." },
    { 7, 159, u"#craftnum# will be made." }, { 7, 350, u"How many?" },
    { 7, 422, u"#productkitname# is packed: #itemname# x #num#" }, { 11, 16, u"Your bag is full." },
    { 21, 444, u"Bench" }, { 21, 246, u"You do not know this craft well enough, and it may fail. Go on?" });

// 14, 263 and 264 show the same progress for work of one's own, work made in the house and food
// cooked there, so their second halves should stay alike: 3 and 10 read "3 of 10 done". 6388 to
// 6390 begin small because they are put into a sentence, such as "You go on with the kitchen." in
// 1811.
DEMO_TEXTS(CraftWork, { 8, 9290, u"Go" }, { 8, 9291, u"End" }, { 8, 9292, u"Get" }, { 8, 697, u"Take it (%d)" },
    { 12, 14, u"#itemname# x #itemnum#\\r#craftnum# of #totalcraftnum# done" },
    { 12, 263, u"#itemname# x #itemnum#, made in the house\\r#craftnum# of #totalcraftnum# done" },
    { 12, 264, u"#itemname# x #itemnum#, cooked in the house\\r#craftnum# of #totalcraftnum# done" },
    { 3, 6388, u"your own work" }, { 3, 6389, u"the kitchen" }, { 3, 6390, u"the workshop" },
    { 7, 1811, u"You go on with #maketype1#." }, { 7, 498, u"You take #itemname#." },
    { 7, 499, u"#itemname# x#num# is finished." }, { 7, 500, u"#itemname# is finished: #num#" },
    { 21, 494, u"Your work" }, { 21, 260, u"Stop this work? Its materials are lost." });

// The ranks are listed from apprentice to legend, but their numbers jump: after 55, the master,
// comes 257 and not 56, which is the swords in CraftNames. The next rank can therefore not be
// found by adding one.
DEMO_TEXTS(CraftRanks, { 4, 52, u"apprentice" }, { 4, 53, u"journeyman" }, { 4, 54, u"craftsman" },
    { 4, 55, u"master" }, { 4, 257, u"grand master" }, { 4, 258, u"artist" }, { 4, 627, u"legend" });

// 464 and 419 are the same line about a material, once plain and once within <C08> markup, and
// should be changed together. Needing 10 and having 4, both say "10, you have 4". In 1865 the
// doubled sign prints one: 75 gives "75%". 108 under 17 repeats 475 of Bench, so that wording
// lives in two places. 7523 to 7533 name the kinds to choose from, without 7529 to 7531.
DEMO_TEXTS(CraftBook, { 8, 9280, u"Crafts" }, { 8, 9281, u"Search" }, { 8, 9282, u"By level" }, { 8, 9283, u"By name" },
    { 8, 9284, u"To the teacher" }, { 8, 9285, u"Market" }, { 8, 9286, u"Shops" }, { 8, 9287, u"Its price" },
    { 8, 9288, u"Their price" }, { 8, 7528, u"All" }, { 8, 7523, u"Clothing" }, { 8, 7524, u"For fighters" },
    { 8, 7525, u"Weapons" }, { 8, 7526, u"Second hand" }, { 8, 7527, u"To be used" }, { 8, 7532, u"Materials" },
    { 8, 7533, u"Other things" }, { 8, 4316, u"Make it here" }, { 8, 148, u"What others ask for it" },
    { 8, 7659, u"Look for the material on the market" }, { 8, 7660, u"Look for the material in players' shops" },
    { 8, 1865, u"%d%%" }, { 8, 5992, u"Lv. %d" }, { 8, 464, u"#itemname#: #neednum#, you have #havenum#\\r" },
    { 8, 419, u"<C08>#itemname#: #neednum#, you have #havenum#</C>\\r" }, { 5, 644, u"Taught by #heroname#\\r" },
    { 5, 307, u"Friends in need show how these are made." }, { 5, 2, u"The next rank of #skillname# is #skilllevel#." },
    { 17, 108, u"Makes %d\\r" }, { 17, 663, u"Work: #num#\\r" }, { 17, 4, u"#skillname#, level #skilllevel#\\r" },
    { 7, 537, u"Nobody knows such a thing." }, { 7, 538, u"Nobody can make that now." },
    { 21, 439, u"#itemname# is made #CraftUnit# at a time. Make #itemnum#?" });

// 6367, 6368, 6372 and 6373 are written small to fill #state# after a colon, as in "Kit for a
// sword: in the making". 4488 quotes the caption 12842, "To be made", and would send people to a
// name that is not there if only one of them were changed. 4230 has a single % behind its mark,
// since nothing in it is in printf style. 546 and 1105 are headings for 547 and 1106.
DEMO_TEXTS(GuildWorkshop, { 8, 12840, u"The guild's workshop" }, { 8, 12841, u"In the making" },
    { 8, 12842, u"To be made" }, { 8, 12843, u"Who has worked on it" }, { 8, 12844, u"Give it up" },
    { 8, 12845, u"What shall we make next?" }, { 8, 12846, u"Give materials" }, { 8, 12847, u"Begin" },
    { 8, 12848, u"Take back" }, { 8, 14302, u"The guild's workshop" },
    { 0, 245, u"We make #itemname# x#itemnum#: #worknum# of work." }, { 0, 246, u"Done: #itemname# x#itemnum#." },
    { 0, 247, u"#username# has worked: #curcraft# of #totalcraft#." }, { 8, 2998, u"#itemname# x#num#: #worknum#%" },
    { 8, 4224, u"Member" }, { 8, 4225, u"Work" }, { 8, 4226, u"Share" }, { 8, 4237, u"Material" },
    { 8, 4238, u"Needed" }, { 8, 4239, u"Carried" },
    { 8, 4488, u"The bench is free. Choose what to begin under \"To be made\"." },
    { 8, 4229, u"#itemname#: #state#\\rWork: #work# of #needwork#\\rOrdered by #registname#\\rCraft: #craftname#" },
    { 8, 4230, u"#perwork#% are done; it will be #num#.\\rThe guild gets #guildpoint# points for it." },
    { 8, 4227, u"#itemname#: #state#\\rWork: #needwork#. #skillname#, level #level#" },
    { 8, 4228, u"#itemname#, ordered by #charname#\\rWork: #needwork#. #skillname#, level #level#" },
    { 8, 4232, u"Pieces: #num#. Points for the guild: #guildpoint#" },
    { 8, 4790, u"For guilds from level #guildlevel# on" },
    { 8, 4788, u"Guilds have this place from level #guildlevel# on." }, { 3, 6367, u"in the making" },
    { 3, 6368, u"finished" }, { 3, 6372, u"all materials are there" }, { 3, 6373, u"materials are missing" },
    { 21, 546, u"The guild's workshop" }, { 21, 547, u"Give this up? Materials and work are lost." },
    { 21, 1105, u"The guild's workshop" }, { 21, 1106, u"No place is free: first begin something, or take it back." },
    { 21, 1109, u"Give your materials for this order?" }, { 21, 1110, u"You have not the money for this." });

// 380 puts person and craft together: "Ada", 40, "master" and "Swords" give "Ada, level 40: master
// of Swords". The words of CraftRanks fit #grade# because they are written small.
DEMO_TEXTS(CraftMasters, { 8, 12890, u"Craft" }, { 8, 12891, u"Write a letter" }, { 8, 12892, u"Talk" },
    { 8, 373, u"Rank" }, { 8, 744, u"Grade" }, { 8, 380, u"#name#, level #level#: #grade# of #skillname#" });

// What masters say of their craft.
DEMO_TEXTS(MastersOfWeapons,
    { 1, 145, u"A good sword begins in the fire. Make one after the other, and your hand learns by itself." },
    { 1, 146, u"A spear is as good as its shaft. Choose the wood before you think of the blade." },
    { 1, 151, u"An axe wants weight. Do not spare the iron." },
    { 1, 156, u"A bow is bent slowly. Whoever hurries hears it break." },
    { 1, 161, u"Guns forgive nothing. Measure twice, and drill once." },
    { 1, 166, u"A cannon is a bell that does not ring. Cast it like one." },
    { 1, 171, u"A staff chooses whoever carries it. We only take the bark away." },
    { 1, 236, u"Arrows are made by the hundred. Find your pace, and keep it." },
    { 1, 241, u"A bullet has to be round. All the rest is powder." },
    { 1, 246, u"Balls for cannons are heavy work. Begin with the small ones." },
    { 1, 589, u"An instrument is only wood and air. Listen before you glue it." },
    { 1, 2530, u"A whip is plaited in one evening. Do not put it down in between." },
    { 1, 3092, u"What you wear on your fist must fit your fist. Take its measure first." },
    { 1, 1144, u"A guitar in battle? Make it so loud that nobody asks." },
    { 1, 1143, u"A saw has a hundred teeth. Sharpen each." });

// The first seven follow CraftNames from helmets at 63 to orbs at 69, and jewels and cloth come
// after them. Their own numbers follow another order: 206 to 231 go in steps of five, starting
// with armour. MastersOfWeapons goes on with 236 to 246 and the cook has 251, so a number that is
// absent here may be taken there.
DEMO_TEXTS(MastersOfDress, { 1, 216, u"A helmet is a pot that thinks. Leave room for the ears." },
    { 1, 206, u"Armour is made of many small pieces. So is patience." },
    { 1, 226, u"Trousers have to survive the saddle. Sew them twice." },
    { 1, 366, u"Five fingers, five seams. There is no short way to a glove." },
    { 1, 231, u"Boots are judged by the road, not by the buyer." },
    { 1, 211, u"A shield bends, or it breaks. Choose wood that bends." },
    { 1, 221, u"An orb needs a steady hand and a dark room." },
    { 1, 273, u"A jewel is small, and so are its mistakes. Look closely." },
    { 1, 937, u"Cloth remembers each thread that was left out." });

// Neighbouring numbers do not mean related crafts: 291 is about scrolls, 292 engines, 293 metal
// and 294 tools. Each saying fits one craft alone, so a number mixed up with the next makes a
// master speak of somebody else's work. 291 and 982 both speak of scrolls, but 982 means those for
// battles.
DEMO_TEXTS(MastersOfOtherCrafts, { 1, 251, u"Cooking is easy: taste it before the others do." },
    { 1, 268, u"Medicine is bitter because it works. Or the other way round." },
    { 1, 292, u"An engine wants oil, and a kind word in the morning." },
    { 1, 318, u"To show what one feels is a craft, too. Begin with a smile." },
    { 1, 291, u"Write a scroll in one breath. Magic does not like pauses." },
    { 1, 361, u"Houses are built from below. You would not believe how many forget it." },
    { 1, 317, u"Crystals grow. All that you do is wait for them." },
    { 1, 319, u"A guardian stone sleeps until you carve its eyes." },
    { 1, 867, u"A charm works when its maker believes in it." },
    { 1, 293, u"Metal tells you when it is ready. Watch its colour." },
    { 1, 321, u"Fish are prepared on the day they are caught." },
    { 1, 294, u"Good tools make good tools. Begin with a hammer." },
    { 1, 320, u"A book is bound last, and read first." },
    { 1, 982, u"Scrolls for battles are short. Nobody reads long ones there." },
    { 1, 278, u"Some things are made once only. I can show you how." });

// These go in steps of six, from 1627 to 1651, apart from the numbers of the other masters. They
// speak of work such as collecting, harvesting and felling trees, for which CraftNames has no
// entry.
DEMO_TEXTS(MastersOfLife, { 1, 1627, u"A house lives by what is done in it. Let me show you." },
    { 1, 1633, u"Whoever looks down finds more. Collect, and do not be choosy." },
    { 1, 1639, u"The mountain gives to those who knock for long enough." },
    { 1, 1645, u"Harvest in the morning, before the dew has gone." },
    { 1, 1651, u"Look where the tree wants to fall, and stand elsewhere." });
