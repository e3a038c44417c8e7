// Other players: menus on them, parties, friends, private words and letters.
#include "demo/texts/DemoText.h"

// The captions 9830 to 9844 begin a run that goes on through Parties, Friends and PrivateWords to
// 9886 in PostOffice. Only 9867 to 9869 and 9879 are left out, so a caption added here cannot
// simply take the next number.
DEMO_TEXTS(PlayerMenus, { 8, 9830, u"Trade" }, { 8, 9831, u"Party" }, { 8, 9832, u"Look at" }, { 8, 9833, u"Teach" },
    { 8, 9834, u"Mentor" }, { 8, 9835, u"Visit shop" }, { 8, 9836, u"Follow" }, { 8, 9837, u"House" },
    { 8, 9838, u"Copy name" }, { 8, 9839, u"Join with squad" }, { 8, 9840, u"Report" }, { 8, 9841, u"New friend" },
    { 8, 9842, u"Guild" }, { 8, 9843, u"Post office" }, { 8, 9844, u"Note" },
    { 7, 3402, u"First finish what you are at." }, { 21, 967, u"Not in a fight." },
    { 7, 379, u"You cannot whisper to yourself." });

// 405 to 407 name the ways to share booty, and 408 to 410 explain them in the same order, so 406
// "In turn" belongs to 409. Put in for #mode#, it makes 357 end in "Booty: In turn". Headings
// stand one number before their text: 350 before 351, 352 before 353, 354 before 355. 351 and 1448
// ask the same question, and a new wording has to go into both.
DEMO_TEXTS(Parties, { 8, 640, u"You are alone." }, { 8, 641, u"Members: #curmembernum# of at most #maxmembernum#" },
    { 8, 405, u"Finder" }, { 8, 406, u"In turn" }, { 8, 407, u"By lot" },
    { 8, 408, u"Whoever searches the fallen keeps what he finds." }, { 8, 409, u"Each gets something in his turn." },
    { 8, 410, u"The lot says who gets what was found." }, { 8, 9845, u"Warp there" }, { 8, 9846, u"Let lead" },
    { 8, 9847, u"Raid" }, { 8, 9848, u"Leave" }, { 8, 9849, u"Save" }, { 8, 9850, u"-" }, { 8, 9851, u"Yes" },
    { 8, 9852, u"No" }, { 8, 9853, u"Who gets the booty?" }, { 21, 344, u"Party" },
    { 21, 346, u"Choose somebody first." }, { 21, 349, u"Send %s away?" }, { 21, 350, u"Party" },
    { 21, 351, u"Leave the party?" }, { 21, 352, u"Party" }, { 21, 353, u"Your party is over." }, { 21, 354, u"Party" },
    { 21, 355, u"You were sent away from the party." }, { 21, 357, u"#leader# asks you to go together. Booty: #mode#" },
    { 21, 472, u"Warp to %s?" }, { 21, 940, u"Let #name# lead?" }, { 21, 1003, u"Turn the party into a raid?" },
    { 21, 1448, u"Leave the party?" }, { 8, 141, u"Warp" }, { 8, 2932, u"Let lead" },
    { 7, 1583, u"Only who leads can do that." }, { 7, 1949, u"#CharName# leads the party." },
    { 7, 3225, u"Not on the stage." }, { 7, 3236, u"Not on the stage." });

// The words between # signs are names of values, not text for the reader: 10 has #greeding# where
// 951 has #greeting#, so these are two different marks. 4656 is nothing but a mark and shows the
// bare name. 461, 150, 16, 431 and 444 take the name through %s instead.
DEMO_TEXTS(Friends, { 8, 9854, u"People you know" }, { 8, 9855, u"Friends" }, { 8, 9856, u"New ones" },
    { 8, 9857, u"Who shall be your friend?" }, { 8, 9858, u"Add" }, { 8, 9859, u"Remove" },
    { 8, 9860, u"What do you want to remember?" }, { 8, 4656, u"#charname#" }, { 8, 951, u"#name#: #greeting#" },
    { 21, 408, u"Friends" }, { 21, 409, u"That is you." }, { 21, 461, u"%s wants to be your friend." },
    { 21, 470, u"Friends" }, { 21, 150, u"Is %s no friend any more?" }, { 21, 16, u"%s is no longer on your list." },
    { 7, 10, u"#name# (level #level#) greets you: #greeding#" }, { 7, 403, u"#friend# has reached level #level#." },
    { 7, 431, u"%s is your friend now." }, { 7, 444, u"%s has gone." },
    { 7, 517, u"You have %d friends. That is enough." }, { 7, 1914, u"#charname# has got #itemname#." },
    { 7, 1992, u"Noted." });

// 911 and 952 end in a colon and a space because the spoken words follow them. 990 takes a string
// and then a number, so "Ada" and 3 give "Ada and 3 more". In printf style the values go in by
// position, and turning the two round would read a number as a string. 1037 and 1038 are the two
// sides of one switch. The faces 9820 to 9829 have the first number 3, unlike the captions in 8
// that go on from 9830.
DEMO_TEXTS(PrivateWords, { 8, 911, u"%s: " }, { 8, 952, u"%s: " }, { 8, 844, u"Only the two of you read this." },
    { 8, 990, u"%s and %d more" }, { 8, 994, u"%s has come." }, { 8, 995, u"%s has left." },
    { 8, 996, u"That was not sent." }, { 8, 997, u"He does not want to talk now." }, { 8, 1000, u"%s has left." },
    { 8, 1003, u"Nobody of that name is here." }, { 8, 1004, u"The room is full." },
    { 7, 40, u"You are in %d private chats already." }, { 7, 1293, u"You do not want to hear him." },
    { 8, 9861, u"Menu" }, { 8, 9862, u"Invite" }, { 8, 9863, u"Colour" }, { 8, 9864, u"Who" }, { 8, 9865, u":)" },
    { 8, 9866, u"Whom you do not hear" }, { 8, 9870, u"New friend" }, { 8, 9871, u"Go there" },
    { 8, 9872, u"Warp there" }, { 8, 9873, u"Teach" }, { 8, 9874, u"Write a letter" }, { 8, 9875, u"Look at" },
    { 8, 9876, u"Ask into guild" }, { 8, 9877, u"Do not hear" }, { 8, 9878, u"House" }, { 8, 2076, u"Where" },
    { 8, 943, u"Warp" }, { 21, 544, u"Warp to %s?" }, { 21, 545, u"Go to %s?" }, { 21, 194, u"Private chat" },
    { 21, 195, u"Nobody of that name is here." }, { 21, 1169, u"Hear nothing of #charname# any more?" },
    { 21, 1170, u"Private chat" }, { 7, 1040, u"That is you." }, { 7, 1037, u"You do not hear #id# any more." },
    { 7, 1038, u"You hear #id# again." }, { 7, 228, u"You cannot warp there." }, { 7, 3249, u"Not during the event." },
    { 3, 9820, u"smile" }, { 3, 9821, u"laugh" }, { 3, 9822, u"sad" }, { 3, 9823, u"wink" }, { 3, 9824, u"surprise" },
    { 3, 9825, u"tongue" }, { 3, 9826, u"love" }, { 3, 9827, u"joy" }, { 3, 9828, u"sleepy" }, { 3, 9829, u"alarm" });

// Letters to one person and to many have separate texts. 1801 names one sum, while 2663 names the
// share and the total: 500 gold each for 4 people is 2000 in all. 567 and 2666 divide things in
// the same way. The least sum of 1,000 gold in 306 is fixed in the text, but the greatest in 1064
// comes in through %d. "Post office" stands under 362, 59 and 127, so renaming it means changing
// all three, and the same goes for "#num# people" under 2664 and 1879.
DEMO_TEXTS(PostOffice, { 8, 79209, u"For whom" }, { 8, 79210, u"Name" }, { 8, 79211, u"You wrote to" },
    { 8, 9880, u"Write" }, { 8, 9881, u"Letters" }, { 8, 9882, u"Record" }, { 8, 9883, u"Thing" }, { 8, 9884, u"Send" },
    { 8, 9885, u"Take it" }, { 8, 9886, u"News" }, { 8, 1434, u"To friends" }, { 8, 2678, u"To one" },
    { 8, 2643, u"the guild" }, { 8, 2642, u"your friends" }, { 8, 2644, u"the nation" }, { 8, 582, u"To #sender#" },
    { 8, 2664, u"#num# people" }, { 8, 2669, u"#num# friends" }, { 8, 1879, u"#num# people" },
    { 8, 1801, u"With #sendmoney# gold (#hanmoney#), fee #sendfee#" },
    { 8, 2663, u"With #sendmoney# gold each, #totalmoney# in all (fee #feemoney#)" },
    { 8, 567, u"#itemname# x#itemnum#" }, { 8, 2666, u"#itemname# x#itemnum# each, #totalnum# in all" },
    { 8, 7182, u"(fee #Fee#)" }, { 8, 2646, u"For many letters: #exfee# gold" }, { 8, 1800, u"#curlen# of #maxlen#" },
    { 8, 568, u"Words alone" }, { 8, 5946, u"#itemname# x#itemnum#, #recvmoney# gold" }, { 8, 5601, u"The village" },
    { 8, 648, u"What" }, { 8, 4961, u"Kept for" }, { 8, 362, u"Post office" }, { 8, 59, u"Post office" },
    { 3, 6392, u"Only words" }, { 11, 228, u"That is you." }, { 7, 43, u"That takes %d percent of a day's strength." },
    { 7, 1064, u"At most %d gold." }, { 7, 1158, u"Only simple things go to many." },
    { 7, 1169, u"You do not have enough for all." }, { 7, 1171, u"There is nobody to write to." },
    { 7, 1173, u"You have no friends here." }, { 7, 1673, u"That is taken elsewhere." },
    { 7, 1944, u"You do not want to hear him." }, { 7, 3223, u"There is no room for all of it." },
    { 21, 300, u"To whom?" }, { 21, 301, u"Choose the thing again." }, { 21, 302, u"How many of it?" },
    { 21, 306, u"At least 1,000 gold, or none." }, { 21, 1325, u"Send this to #recvname# of #recvserver#?" },
    { 21, 966, u"The post office holds no more letters for you." }, { 8, 127, u"Post office" }, { 8, 189, u"Talk" });

// The minute in 8806 is plain text and does not follow a changed duration by itself. 658 and 153
// are opposites, to put up and to take down. 625 and 650 say the same under two numbers, so they
// should be reworded together.
DEMO_TEXTS(Sayings, { 8, 8800, u"Looking for others" }, { 8, 8801, u"My lines" }, { 8, 8802, u"Gestures" },
    { 8, 8803, u"Emoticons" }, { 8, 8804, u"Show them as pictures" }, { 8, 8805, u"Loudspeaker" },
    { 8, 8806, u"Everybody in the land will read it for a minute." }, { 8, 1104, u"Key" },
    { 8, 1106, u"Shift and a function key write these lines wherever you type." }, { 7, 590, u"Your lines are kept." },
    { 7, 398, u"You have not learnt that yet." }, { 7, 2036, u"Sitting down gives strength back." },
    { 8, 153, u"Take down" }, { 8, 658, u"Put up" }, { 7, 625, u"Your leader does that." },
    { 7, 650, u"Your leader does that." }, { 7, 347, u"Choose somebody first." },
    { 8, 2734, u"#name# watches over the land and asks to talk with you." });

// 264 is the heading and 265 the text below it, the same pairing of neighbours as in Parties. With
// "Ada" it reads "Ada does not want to come along."
DEMO_TEXTS(RefusedCompany, { 21, 264, u"Party" }, { 21, 265, u"%s does not want to come along." });

// The price of 1,000 gold is written out in 3074, 27 and 28, so a new price has to be entered
// three times. Level 20 is fixed in 3074 too, while 1763 gets its level through %d, and both must
// name the same one. The captions start a row in steps of ten at 14002, which GuildCompany,
// GuildBoard and LoginQueue carry on to 14162.
DEMO_TEXTS(FreeBoard, { 8, 14002, u"The board" }, { 8, 14012, u"Written by" }, { 8, 14022, u"Write to" },
    { 8, 14032, u"Take mine down" }, { 8, 14042, u"Remove" }, { 8, 14052, u"Whisper" }, { 8, 565, u"No." },
    { 8, 656, u"Write" }, { 8, 636, u"Change mine" }, { 8, 668, u"Change" }, { 8, 75, u"On the board" },
    { 8, 3, u"Off the board" }, { 8, 3074, u"From level 20 on, everybody has one post here. It costs 1,000 gold." },
    { 21, 27, u"Shall this go on the board? It costs 1,000 gold." },
    { 21, 28, u"Shall this take the place of what you wrote before? It costs 1,000 gold." },
    { 21, 29, u"Shall it go off the board?" }, { 7, 1756, u"Write %d characters or more." },
    { 7, 1757, u"It is on the board." }, { 7, 1758, u"The board has your new words." },
    { 7, 1762, u"It is off the board." }, { 7, 1763, u"From level %d on you may write here." },
    { 7, 564, u"You need %d gold for that." });

// 555 takes three strings by position. Since all are of one type, no check of types would notice
// two of them changing places, and the sentence would merely name the wrong one. Keep their order
// when rewording it. 556 is the heading for 557.
DEMO_TEXTS(GuildCompany, { 8, 14062, u"From the guild" }, { 8, 14072, u"Who shall come to us?" },
    { 8, 14082, u"Invite" }, { 8, 14092, u"Workshop" }, { 8, 14102, u"Our village" }, { 21, 556, u"Invite" },
    { 21, 557, u"You are in the guild already." }, { 7, 1131, u"Not here: several servers meet in this place." },
    { 21, 555, u"%s invites you: %s would like you to join. Will you go along with %s?" });

// 1123 takes two strings, first what was written and then the writer: "Notice" and "Ada" give
// "Notice, written by Ada". A wording that puts the writer first would need its values in the
// other order.
DEMO_TEXTS(GuildBoard, { 8, 14112, u"Guilds look for people" },
    { 8, 14122, u"Choose one, and ask about it before you apply." }, { 8, 14132, u"About it" }, { 8, 14142, u"Apply" },
    { 8, 1123, u"%s, written by %s" }, { 7, 1074, u"You have a guild already." });

// 14162 says that the player is counted, so the number in 1495 has to include him: with two others
// waiting it reads "3 people".
DEMO_TEXTS(LoginQueue, { 8, 14152, u"This world is full" }, { 8, 14162, u"Waiting for a place, you included:" },
    { 8, 1495, u"#num# people" });

DEMO_TEXTS(SquadGains, { 8, 2724, u"What the battle has taught" });

// Three kinds of news come in one version for each tie: teacher, pupil, guild and those who belong
// to you. Greetings are 57, 58, 246 and 473, new levels 470, 471, 407 and 472, and departures 445
// to 448. The versions for friends are 10, 403 and 444 in Friends. 407 has named marks, while the
// other three about levels take %s and then %d, so they cannot be filled in the same way. The team
// has only arrivals and departures, with separate lines for its leader.
DEMO_TEXTS(NewsOfThoseYouKnow, { 7, 57, u"Your teacher #name# (level #level#) greets you: #greeding#" },
    { 7, 58, u"Your pupil #name# (level #level#) greets you: #greeding#" },
    { 7, 246, u"#name# (level #level#) of your guild greets you: #greeding#" },
    { 7, 473, u"#name# (level #level#), who belongs to you, greets you: #greeding#" },
    { 7, 470, u"Your teacher %s has reached level %d." }, { 7, 471, u"Your pupil %s has reached level %d." },
    { 7, 407, u"#guildmember# of your guild has reached level #level#." },
    { 7, 472, u"%s, who belongs to you, has reached level %d." }, { 7, 445, u"Your teacher %s has gone." },
    { 7, 446, u"Your pupil %s has gone." }, { 7, 447, u"%s of your guild has gone." },
    { 7, 448, u"%s, who belongs to you, has gone." }, { 7, 3340, u"%s of your team is here." },
    { 7, 3341, u"Your leader %s is here." }, { 7, 3343, u"%s of your team has gone." },
    { 7, 3344, u"Your leader %s has gone." });

// The number in brackets in 3704 to 3707 and 3710 is the text's own number less 3700: 3710 shows
// (10). 8 and 9 have no text here. 1950 starts with a space because it is put behind other words.
// 128 occurs twice, as "To the board" under 8 and "Write to him" under 21, so the first number
// decides which one is meant.
DEMO_TEXTS(AnswersOfOthers, { 21, 164, u"Whispering" }, { 21, 165, u"He does not want to whisper." },
    { 21, 166, u"A trade" }, { 21, 167, u"He does not want to trade." }, { 8, 3756, u"Loudspeaker" },
    { 8, 3757, u"Your words were not sent. Try it later." },
    { 7, 2128, u"Here you can call to the whole continent from level 51 on." }, { 7, 1950, u" (with help)" },
    { 8, 2132, u"Choose a server" }, { 8, 128, u"To the board" }, { 21, 128, u"Write to him" }, { 8, 76, u"Change it" },
    { 21, 26, u"Only from level %d on can you write on the board." }, { 7, 3704, u"The server refuses that pair (4)." },
    { 7, 3705, u"The server refuses that pair (5)." }, { 7, 3706, u"The server refuses that pair (6)." },
    { 7, 3707, u"The server refuses that pair (7)." }, { 7, 3710, u"The server refuses that pair (10)." },
    { 16, 1279, u"Somebody" }, { 13, 1, u"Can you help me? (%d)" }, { 7, 229, u"The names are hidden." },
    { 7, 230, u"The names are back." });

// 1772 to 1776 begin small and have no full stop, as they are parts of sentences. They suit
// #Villtype# in 1771 of GuildNews: "5 for the village's trade". 311 likewise lacks its subject and
// needs a name in front.
DEMO_TEXTS(RareNewsOfGuilds, { 7, 1772, u"the village's trade" }, { 7, 1773, u"the village's crafts" },
    { 7, 1774, u"the village's fields" }, { 7, 1775, u"the village's walls" }, { 7, 1776, u"the village's learning" },
    { 7, 310, u"The guild has news for you." }, { 7, 311, u"is here." },
    { 0, 85, u"#guildname# has #guildpoint# points. Offer #minpoint# or more." },
    { 0, 83, u"Another guild offers more." }, { 7, 728, u"Only the head of a guild can found a nation." },
    { 7, 730, u"The server refuses that nation (6)." }, { 7, 708, u"Your guild has too few points." });
