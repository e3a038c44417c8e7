// What is seldom said: by game masters, about others' luck, when something went wrong.
#include "demo/texts/DemoText.h"

// Two kinds of marks stand in these tables. %d and %s are filled by position as in printf, so
// their number, order and types must fit the values passed: in 21, 1415 the first %s is where the
// player came from and the second where to log in. Marks such as #year# carry a name instead,
// which must keep its spelling. An entry is told apart by both of its numbers, since 21, 169 here
// and 7, 169 in the hall of mercenaries are different texts.
DEMO_TEXTS(RareFaults, { 21, 405, u"Quest #quest#: #text# is no picture." },
    { 21, 169, u"#address# is closed until #year#-#month#-#day#, #hour#:#min#:#sec#." },
    { 21, 208, u"Your account is closed until #year#-#month#-#day#, #hour#:#min#." }, { 21, 192, u"Whose account" },
    { 21, 193, u"#account# has #char1#, #char2# and #char3#." }, { 21, 20, u"Write no more than %d letters." },
    { 21, 1415, u"You came here from %s. Log in at %s." }, { 8, 5925, u"Proof by %s" },
    { 7, 120, u"#accountid# is logged in elsewhere." }, { 7, 428, u"It takes level %d." },
    { 7, 41, u"#name# has lost #exp# of experience." }, { 7, 1605, u"It takes #itemname#." });

// Names between # signs differ in case from entry to entry, as #itemname# in 7, 1149 and
// #ITEMNAME# in 7, 3282, so copy each one as its own entry spells it. The sign or letter before a
// mark belongs to the text: 5 for #itemnum# in 0, 43 reads "x5". In 7, 484 the values go string,
// number, string. 7, 3119 is nothing but %s, so its whole wording comes from the value.
DEMO_TEXTS(RareGains, { 7, 23, u"For level #level# you get #money# gold." }, { 7, 989, u"You have got %d gold." },
    { 7, 664, u"#village# gives you #itemname#." }, { 7, 943, u"#rank#: #itemname#!" },
    { 7, 1109, u"You will be #titlename# for #min# minutes more." }, { 7, 429, u"The shop has earned %d gold." },
    { 7, 1101, u"#item# is yours." }, { 7, 2092, u"#name# has been seen in #mapname#." },
    { 21, 1293, u"Place #slot# is taken." }, { 7, 895, u"%d more to go." }, { 7, 3025, u"%s is as good as new." },
    { 7, 1023, u"#itemname1#, +#rank1#, has stayed #itemname2#, +#rank2#." }, { 7, 2893, u"+#gold# gold" },
    { 7, 376, u"#itemname# x#itemnum# #addition#" }, { 7, 167, u"#user# has earned you #exp# of experience." },
    { 21, 199, u"#name# stays #lefttime# minutes longer." }, { 21, 162, u"#item# x#num# is sold for #money# gold." },
    { 0, 5, u"#name# is level #level# now and gets #money# gold." },
    { 0, 26, u"#solname# wants #money# gold and is #pleasure# content." }, { 0, 43, u"#itemname# x#itemnum# is made." },
    { 0, 44, u"#itemname#: #itemcraftnum# of #itemnum# are made." }, { 7, 484, u"%s has %d of %s now." },
    { 7, 234, u"You have thrown #itemname# x#itemnum# away." }, { 7, 1, u"You have got %s." },
    { 0, 57, u"#solname# has gone to #username#." }, { 0, 55, u"%s has come back." },
    { 3, 124, u"#userneme# has paid #gold# gold, #total# in all." }, { 7, 1838, u"#name# is called #changename# now." },
    { 8, 5539, u"#CharName# has won #Num# fights in a row!" }, { 7, 2030, u"Only from level #min# to #max#." },
    { 7, 3282, u"It takes #ITEMNAME#." }, { 7, 816, u"%s: %d and %d." }, { 7, 845, u"%s: %d and %d more." },
    { 7, 852, u"%s: %d, then %d." }, { 7, 865, u"%s is at %d now." }, { 7, 864, u"%s is only at %d now." },
    { 7, 928, u"%s: %d now." }, { 7, 2048, u"Day #day#, #condition1# to go." },
    { 7, 2040, u"#itemname1# has reached +#rank1#." },
    { 7, 1209, u"#repairitem# is as good as new, with #dura# points, for #materialnum# x #material#." },
    { 7, 1149, u"It takes #itemname#." }, { 7, 3119, u"%s" }, { 7, 1852, u"#CharName# has read #ScrollName#." },
    { 7, 797, u"%d points more." }, { 8, 3071, u"#skillname#: +#skillexp#" });

// Entries under 21 ask and those under 7 and 8 tell, so 21, 554 asks whether something shall begin
// anew and 7, 546 reports that it does. In 21, 660 the first %s is the weapon as it is and the
// second what it becomes; exchanged values would turn the question round.
DEMO_TEXTS(RareQuestions, { 21, 1242, u"Shall it be done for #Num# gold?" },
    { 21, 1537, u"You will get %s. Shall the wheel turn?" }, { 21, 1533, u"Do you take %s?" },
    { 21, 660, u"Shall the weapon %s become %s?" }, { 21, 554, u"Shall %s begin anew?" },
    { 7, 546, u"%s begins anew." }, { 8, 7034, u"The wheel stands at %s." },
    { 8, 2795, u"#itemname#: #mindura# of #maxdura#" });

// The two treasure texts look alike but do not take the same values: 7, 626 wants #time# and
// #villname#, while 21, 798 wants #name1# and #Villname#. In 8, 5084 the middle number is the row
// of wins: 10, 3 and 4 give "10 won (3 in a row), 4 lost".
DEMO_TEXTS(RareNews, { 7, 51, u"#charname# has brought #npcnum# people." },
    { 7, 54, u"#charname# looks after #village# now." },
    { 7, 52, u"#guild# has brought #npcnum# people to #village#." },
    { 7, 71, u"#charname# has given #itemname# x#itemnum#." },
    { 7, 626, u"At #time# a treasure was found near #villname#, in #mapname# at #posx#, #posy#." },
    { 21, 798, u"#name1# has been found near #Villname#, in #mapname# at #posx#, #posy#." },
    { 5, 351, u"#user# has reached level #level#." }, { 8, 4399, u"%d of %d" },
    { 8, 5084, u"#win# won (#win2# in a row), #lose# lost" }, { 8, 5072, u"Rating: #Rating1# of #Rating2#" },
    { 8, 4607, u"From level #limitlevel#, best at #recommendlevel#" }, { 8, 570, u"#name#, #date#" });

// Thanks can bring gold, experience and an item, and the seven entries cover each mixture of the
// three in which at least one is present. The entry has to be chosen by what is really given,
// because its marks name just those rewards: 50 gold and two loaves without experience is 7, 598,
// "thanks you with 50 gold and bread x2". There is no entry for thanks without a reward.
DEMO_TEXTS(ThanksForHelp, { 7, 593, u"#name# thanks you with #money# gold." },
    { 7, 594, u"#name# thanks you: +#exp# of experience, #money# gold." },
    { 7, 595, u"#name# thanks you: +#exp# of experience, #money# gold and #item# x#itemnum#." },
    { 7, 596, u"#name# thanks you: +#exp# of experience." },
    { 7, 597, u"#name# thanks you: +#exp# of experience and #item# x#itemnum#." },
    { 7, 598, u"#name# thanks you with #money# gold and #item# x#itemnum#." },
    { 7, 599, u"#name# thanks you with #item# x#itemnum#." });

// %I64d is the Microsoft form for a 64-bit integer. The experience must be passed in that width,
// as a 32-bit value would be misread. 7, 2920 differs from 7, 2940 only by the gift. The two
// weapons are bare words in small letters, like the weapons of the hiring office.
DEMO_TEXTS(AnswersToWhispers, { 7, 174, u"%s talks to you alone now." }, { 7, 175, u"%s is not here." },
    { 7, 176, u"%s does not want to talk." }, { 7, 2920, u"The hunt has brought %I64d of experience, with a gift." },
    { 7, 2940, u"The hunt has brought %I64d of experience." }, { 21, 163, u"The money is at the market." },
    { 8, 1626, u"axe" }, { 8, 1627, u"cannon" });

// None of these has a mark, so they need no values. The level 100 in 7, 1942 is therefore fixed
// wording and has to be changed by hand if the rule changes. A missing ticket (7, 882 and 7, 879)
// is told apart from a ticket of the wrong kind (7, 2105).
DEMO_TEXTS(RareRefusals, { 7, 236, u"You do not have enough gold." }, { 7, 216, u"You have no life left." },
    { 7, 1396, u"The server has not answered. Try it again." }, { 7, 706, u"Only who leads the guild may take that." },
    { 7, 2939, u"One of them has no life left." }, { 7, 1172, u"You belong to none." },
    { 7, 2116, u"Choose his world first." }, { 7, 3682, u"End your trade first." },
    { 7, 3184, u"Close the window for the move of mercenaries first." },
    { 7, 1844, u"It does not go with what works already." }, { 7, 545, u"You cannot pay the fee." },
    { 7, 1876, u"Not again today." }, { 7, 3000, u"You have fought already." },
    { 21, 753, u"You have a room already." }, { 7, 882, u"It takes a ticket for other looks." },
    { 7, 879, u"It takes a ticket for the change." }, { 7, 880, u"Not now." },
    { 7, 881, u"He looks like that already." }, { 7, 1942, u"Only who has reached level 100 may choose that weapon." },
    { 7, 2105, u"Your ticket is for another change." });

// "Another family" stands under 21, 1144 and 21, 1525, so a change of wording has to be made
// twice. Only the exchange in 8, 4826 takes values, the wanted thing first and its price second:
// "Do you want bread x2 for ore x5?"
DEMO_TEXTS(RareChoices, { 21, 656, u"To the fight" }, { 21, 659, u"Another trade" }, { 21, 661, u"Other looks" },
    { 21, 1144, u"Another family" }, { 21, 662, u"Shall he change like this?" }, { 21, 1525, u"Another family" },
    { 21, 1526, u"Shall he become an archer?" }, { 21, 1523, u"Do you want to leave the fight of the nations?" },
    { 8, 1014, u"Begin anew" }, { 8, 4824, u"Exchange" },
    { 8, 4826, u"Do you want #ItemUnique# x#ItemNum# for #NeedItem# x#NeedNum#?" });

// 8, 5068 and 8, 5069 are separate keys with one wording; keep both when editing.
DEMO_TEXTS(RareWords, { 8, 1739, u"The fight has begun." }, { 8, 893, u"The matches are over." },
    { 8, 5088, u"Rented" }, { 8, 5068, u"Team league" }, { 8, 5069, u"Team league" }, { 12, 39, u"About it" });
