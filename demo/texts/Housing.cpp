// The words of the hero's house, of those who work there, and of the furniture shop.
#include "demo/texts/DemoText.h"

// The entry 19, 416 is nothing but a mark, so a reader sees just what is filled in for
// #myhomemaster#. The names of the buildings are not in the order of their numbers: 6343 stands
// before 6342.
DEMO_TEXTS(HouseMenus, { 4, 696, u"Furniture" }, { 4, 697, u"Decorations" }, { 4, 829, u"Wallpaper" },
    { 18, 3, u"At home" }, { 8, 9700, u"Go home" }, { 8, 4453, u"You are at home already, #username#." },
    { 8, 4334, u"What can be done here" }, { 8, 4256, u"About the house" }, { 8, 2851, u"Furnish" },
    { 8, 4396, u"Walls and floors" }, { 8, 3723, u"Store of furniture" }, { 8, 3168, u"Who works here" },
    { 8, 3037, u"Leave" }, { 3, 6340, u"Cottage" }, { 3, 6341, u"Manor" }, { 3, 6343, u"Palace" },
    { 3, 6342, u"castle" }, { 19, 416, u"#myhomemaster#" }, { 7, 3208, u"Not while you take part in an event." });

// Three sorts of words stand together here: kinds of pieces, names of single pieces, and what can
// be done with them. It takes both numbers to tell a text from the others: 3, 6277 is "Furniture",
// while 8, 6277 is the line about the trainings left today. A search for the second number alone
// finds both.
DEMO_TEXTS(HousePieces, { 3, 6277, u"Furniture" }, { 3, 6297, u"Decoration" }, { 3, 6283, u"Wallpaper and tiles" },
    { 3, 6378, u"House" }, { 6, 401, u"Oak bed" }, { 6, 402, u"Chair" }, { 6, 403, u"Settle" },
    { 6, 441, u"Painted chair" }, { 6, 404, u"Oak table" }, { 6, 405, u"Chest" }, { 6, 406, u"Bookcase" },
    { 6, 407, u"Lantern" }, { 6, 408, u"Vase of flowers" }, { 6, 409, u"Potted plant" },
    { 6, 410, u"The lake in summer" }, { 6, 411, u"Rug" }, { 6, 412, u"Post box" }, { 6, 253, u"Herb bed" },
    { 6, 421, u"Blue wallpaper" }, { 6, 422, u"Rose wallpaper" }, { 6, 423, u"Green wallpaper" },
    { 6, 431, u"Red tiles" }, { 6, 432, u"Blue tiles" }, { 8, 3969, u"Open" }, { 8, 3970, u"Sit down" },
    { 8, 3971, u"Lie down" }, { 8, 3968, u"Look at it closely" }, { 8, 3339, u"Move" }, { 8, 3340, u"Put away" },
    { 8, 4398, u"Take off" }, { 8, 328, u"Buy" }, { 8, 2083, u"Take the gift" });

// The first entry is a frame with two gaps, and the short words after it are in lower case so that
// they can stand inside it: "bedroom" and "floor" would give "For: bedroom. Goes on: floor".
DEMO_TEXTS(HousePlaces, { 17, 894, u"For: #targetzone#. Goes on: #targetspace#" }, { 17, 895, u"any room" },
    { 17, 896, u"bedroom" }, { 17, 899, u"hall" }, { 17, 905, u"floor" }, { 17, 906, u"table" }, { 17, 907, u"wall" },
    { 17, 908, u"garden" });

// Both limits of ten are written as words, with no placeholder, so a different limit would not
// show here until the texts are changed by hand. "It is too far away." stands under 1727 and again
// under 1728; whoever rewords one should look at the other. The single signs "<" and ">" are whole
// texts of their own.
DEMO_TEXTS(Furnishing, { 8, 9710, u"Furnish your house" }, { 8, 9711, u"Furniture" }, { 8, 9712, u"Decoration" },
    { 8, 9713, u"Walls" }, { 8, 9714, u"Floors" }, { 8, 9715, u"Keep it so" }, { 8, 9716, u"<" }, { 8, 9717, u">" },
    { 8, 9720, u"Turn left" }, { 8, 9721, u"Turn right" }, { 8, 9722, u"Here it stands" }, { 8, 9723, u"Elsewhere" },
    { 8, 9724, u"Put it away" }, { 8, 9725, u"The other way round" }, { 21, 1113, u"Furnish your house" },
    { 21, 1114, u"Leave without keeping what you have changed?" }, { 7, 1577, u"Stand up first." },
    { 7, 1823, u"Not while your guests are eating." }, { 7, 1585, u"The bed is taken." },
    { 7, 1586, u"That place is taken." }, { 7, 1727, u"It is too far away." }, { 7, 1728, u"It is too far away." },
    { 7, 1791, u"You have to know more for that." }, { 7, 1792, u"It is worn out." },
    { 7, 1879, u"No more than ten chests." }, { 7, 2931, u"No more than ten of these." },
    { 7, 1875, u"There is no room left for what this chest could hold." }, { 7, 1954, u"Empty it first." },
    { 8, 9730, u"Choose furniture" }, { 8, 9731, u"Try it out; the market has it." }, { 3, 6956, u"All" });

// Labels and values are kept apart: 4259 to 4264 are the labels, and 4265 to 4269 hold gaps for
// numbers. The same mark does not mean the same thing in each of them: 3 and 5 give "3 of 5" in
// entry 4265, but "3 today, 5 in all" in entry 4269. So the values have to be chosen for each
// entry, not once for the whole group.
DEMO_TEXTS(HouseFacts, { 8, 4259, u"People at work" }, { 8, 4260, u"Furniture" }, { 8, 4261, u"Your level" },
    { 8, 4262, u"Worth" }, { 8, 4263, u"Visitors" }, { 8, 4264, u"Living here" }, { 8, 4265, u"#num1# of #num2#" },
    { 8, 4266, u"#num1# of #num2#" }, { 8, 4267, u"#num#" }, { 8, 4268, u"#num#" },
    { 8, 4269, u"#num1# today, #num2# in all" }, { 8, 4274, u"Places in chests" }, { 8, 4275, u"All chests" },
    { 8, 4345, u"#currentnum# of #maxnum# places in use" }, { 8, 9727, u"Kept clean" }, { 8, 9728, u"Not worn" },
    { 8, 9729, u"There is no garden and no workshop here yet." }, { 8, 9718, u"Workshops" }, { 8, 9719, u"Chests" },
    { 7, 1817, u"There is no chest in this house." });

// None of these texts has a gap to fill, so they can be shown as they stand. "All chests" has two
// entries, 79219 and 9745, and each has to be changed by itself.
DEMO_TEXTS(HouseChests, { 8, 3204, u"Ice box" }, { 8, 3307, u"Chest" }, { 8, 9740, u"In the chest" },
    { 8, 9741, u"In your bag" }, { 8, 79219, u"All chests" }, { 8, 9742, u"How many" }, { 8, 9743, u"Put it in" },
    { 8, 9744, u"Take it out" }, { 8, 9745, u"All chests" }, { 8, 9746, u"Chosen" });

// Two manners of filling in meet in this group: the title takes a name for #char#, the postage
// takes a whole number for %d. With 25 the latter reads "Postage: 25", and no word for the money
// follows.
DEMO_TEXTS(HousePost, { 8, 9750, u"Post box" }, { 8, 9751, u"Look again" }, { 8, 3760, u"Receive" },
    { 8, 3965, u"Write a letter" }, { 8, 4022, u"The post box of #char#" }, { 8, 9752, u"Kept for" },
    { 8, 9753, u"From" }, { 8, 9754, u"Take it" }, { 8, 9755, u"Send" }, { 8, 9756, u"Money" }, { 8, 9757, u"Words" },
    { 8, 1139, u"Postage: %d" });

// A percent sign is written once beside a # mark, as in "rests: #per#%", but twice after %d,
// because in the printf manner a single one would begin another placeholder: 40 gives "40%" in
// both cases. The lines on crafts come in two shapes, for two crafts (159 and 158) and for one
// (325 and 324). Somebody with one craft needs the shorter shape, or the comma and the second pair
// of gaps would be left over. Several jobs are named twice, the cook under 74 and 1752.
DEMO_TEXTS(HouseWorkers, { 16, 71, u"Wenzel" }, { 16, 72, u"Steward" }, { 16, 73, u"Craftsman" },
    { 16, 273, u"Craftswoman" }, { 16, 74, u"Cook" }, { 16, 1750, u"Steward" }, { 16, 1751, u"Sweeper" },
    { 16, 1752, u"Cook" }, { 16, 1753, u"Craftsman" }, { 16, 1754, u"Guard" }, { 16, 1755, u"Gardener" },
    { 8, 3195, u"Helper" }, { 8, 4045, u"at work" }, { 8, 3156, u"rests: #per#%" }, { 8, 3154, u"talks with you" },
    { 8, 618, u"busy" }, { 8, 4050, u"free" }, { 8, 3170, u"waits to be called" }, { 8, 4373, u"knows no craft" },
    { 8, 9760, u"Who works here" }, { 8, 9761, u"Here" }, { 8, 9762, u"Waiting" }, { 8, 9763, u"Call" },
    { 8, 9764, u"Send on leave" }, { 12, 267, u"Energy: #energy_Per#%" },
    { 7, 1435, u"#solname# works in your house now." }, { 7, 1458, u"#solname# has gone on leave." },
    { 8, 3381, u"#solname# will be glad of some free days." },
    { 8, 3382, u"That costs you #employ_vacation_gold# gold." }, { 7, 1429, u"You do not have enough money." },
    { 7, 1767, u"Not now: somebody is being talked to." }, { 8, 3312, u"#soljob# #solname#, Lv. #sollevel#" },
    { 8, 9765, u"Leave" }, { 7, 1793, u"Give him a moment: your will has to grow to %d%%." },
    { 7, 1529, u"Give him a moment: your will has to grow to %d%%." },
    { 12, 159, u"#makeskill1# #makelevel1#, #makeskill2# #makelevel2#" },
    { 12, 158, u"#makeskill1# #makelevel1#, #makeskill2# #makelevel2#" }, { 12, 325, u"#makeskill1# #makelevel1#" },
    { 12, 324, u"#makeskill1# #makelevel1#" }, { 12, 162, u"Teach him a craft" },
    { 12, 166, u"See how he gets on with you" }, { 12, 167, u"He gathers new strength" }, { 12, 168, u"He has a wish" },
    { 12, 170, u"Leave him to his work" }, { 7, 1426, u"You have no house." },
    { 7, 1869, u"Not while you are talking with somebody." });

// Questions and their answers follow one another, but nothing in the table ties them together;
// that lies with whoever picks the numbers. Entry 5205 has four gaps, a name and a level for each
// of two crafts. #job1# and #job1level# begin alike, so the closing # belongs to the mark:
// replacing the bare word job1 would spoil the longer one too. The wish for a red potion has two
// outcomes, 5235 when it is given and 5255 when there is none to give.
DEMO_TEXTS(HouseTalks, { 28, 5201, u"Good day, #username#! What shall I make for you?" },
    { 28, 5285, u"Let me see what you can make." }, { 28, 5202, u"What can you do?" }, { 28, 5203, u"How are you?" },
    { 28, 5204, u"Have a rest." }, { 28, 5205, u"I know #job1# (level #job1level#) and #job2# (level #job2level#)." },
    { 28, 5206, u"I see." }, { 28, 5207, u"Well, thank you! It is good to have a roof over one's head." },
    { 28, 5208, u"I am glad." }, { 28, 5209, u"Thank you. I sit down for a while." }, { 28, 5210, u"Until later." },
    { 28, 5215, u"Is there anything that you need?" }, { 28, 5225, u"My back ... A red potion would do me good." },
    { 28, 5235, u"Here is one." }, { 28, 5245, u"That is better! I feel as strong as ever." },
    { 28, 5255, u"But you have not got one yourself." },
    { 28, 5265, u"I have strong hands, but nobody has taught me a craft." }, { 28, 5275, u"I teach you one." },
    { 28, 5295, u"There is work that waits. Shall I go on with it?" }, { 28, 5305, u"Yes, go on." },
    { 28, 5315, u"I am at it, as you see." }, { 28, 5325, u"Leave it for now." },
    { 28, 5335, u"I can hardly lift my arms. Let me rest first." },
    { 28, 5345, u"It is done! Take it, then I can begin something new." },
    { 28, 5355, u"Somebody has begun something, but I do not know how that is made." });

// Some advice comes in two strengths: a garden that "could do with some care" (5003) and one that
// "withers away" (5004), or a worker who is tired (5001) and one who can hardly stand (5002).
// Entry 5031 greets a guest and therefore names the owner through #charname#, while 5071 and 5072
// speak to the owner and need no name. 5062 promises a list, so 5063 is there for a house that has
// no praise yet.
DEMO_TEXTS(Steward, { 8, 4387, u"Steward" }, { 8, 4388, u"Albert" }, { 8, 4389, u"What do you advise?" },
    { 8, 4391, u"Anything else?" }, { 8, 4392, u"Let us talk of something else." }, { 8, 4424, u"How is the house?" },
    { 8, 4425, u"Show me the furniture." }, { 8, 4444, u"What do visitors like here?" }, { 8, 4450, u"Show me." },
    { 28, 5003, u"One of the gardens could do with some care." }, { 28, 5004, u"One of the gardens withers away!" },
    { 28, 5056, u"Welcome home! This is still missing: #itemtype1#" },
    { 28, 5001, u"#solname1# looks tired. A rest would do good." },
    { 28, 5002, u"#solname1# can hardly stand. Send #solname2# to rest!" },
    { 28, 5031, u"Welcome to the house of #charname#." }, { 28, 5058, u"#itemname# is worn out." },
    { 28, 5060, u"All in order. I can show you what stands here." },
    { 28, 5062, u"Your visitors have praised some pieces. I have a list." },
    { 28, 5063, u"Nobody has praised anything yet." }, { 28, 5064, u"Some pieces here are much praised." },
    { 28, 5065, u"Look round! There is much to like." }, { 28, 5071, u"Welcome home! The fire is lit." },
    { 28, 5072, u"Good to see you. It was quiet here without you." },
    { 28, 5081,
        u"What you buy in the show house lies in your bag. Put it into the store of furniture, and it can stand here." },
    { 28, 5082, u"A right click on a piece shows what can be done with it." },
    { 28, 5083, u"On furniture that has a top, smaller things can stand." },
    { 28, 5091, u"A desk would make this a place to work in." });

// The long text stands on a line of its own but is still one single string. It names no amount, so
// it holds for a piece of any price.
DEMO_TEXTS(FurnitureShop, { 8, 4670, u"Show house" },
    { 8, 4673,
        u"Walk round, sit down, lie down. What you like is yours for its price: click on it with the right button." },
    { 8, 4497, u"Go in" }, { 8, 9997, u"Good-bye" });

// For the eight values the number is thirty and the place in the row: the third is 33, the eighth
// 38. The doubled backslash puts two characters into the text, a backslash and the letter r, and
// not a carriage return; with 7 for %d, entry 33 reads "Third value 7" with those two characters
// after it.
DEMO_TEXTS(RareWordsOfHouses, { 7, 1859, u"That is made in your own house only." }, { 8, 23, u"Begin anew" },
    { 11, 31, u"First value %d\\r" }, { 11, 32, u"Second value %d\\r" }, { 11, 33, u"Third value %d\\r" },
    { 11, 34, u"Fourth value %d\\r" }, { 11, 35, u"Fifth value %d\\r" }, { 11, 36, u"Sixth value %d\\r" },
    { 11, 37, u"Seventh value %d\\r" }, { 11, 38, u"Eighth value %d\\r" });
