/*
 * Words for hiring, befriending and teaching mercenaries, and for raising a hero's skills and
 * grade. Two kinds of gaps occur: %d and %s are filled by position and must fit the type that is
 * passed, while a name between hash marks, such as #term#, says itself what belongs there. Group
 * 21 holds questions together with short captions for them.
 */
#include "demo/texts/DemoText.h"

// The price has one line for gold, 3069, and one for points, 3070. The names between hash marks
// differ in their capitals, #Gold# there and #gold# in 861, so keep each one as it is written.
DEMO_TEXTS(Hiring, { 7, 1161, u"You have too few points." }, { 7, 2980, u"That takes a service that you do not have." },
    { 7, 348, u"You have too little money." }, { 8, 6893, u"This one serves another captain." },
    { 8, 2726, u"#name#, #term# days" }, { 8, 5358, u"(with a service)" }, { 8, 955, u"A mercenary for some time" },
    { 8, 3069, u"#term# days: #Gold# gold" }, { 8, 3070, u"#term# days: #Point# points" }, { 21, 922, u"Serve longer" },
    { 21, 921, u"How long shall he stay?" }, { 8, 447, u"Way %d" }, { 8, 181, u"The hall of mercenaries" },
    { 8, 1868, u"How he feels" }, { 8, 1898, u"fond of you" }, { 8, 1908, u"cold" },
    { 8, 1897, u"Talk to him now and then, and he fights better." }, { 8, 227, u"Greet him" },
    { 8, 1909, u"Give him something" }, { 8, 2085, u"Gifts cost money." },
    { 8, 3126, u"One of yours has something to say" }, { 8, 3127, u"An old soldier has something to say" },
    { 1, 2387, u"He is here already." }, { 7, 1384, u"#solname# stays longer." }, { 7, 2983, u"Not now." },
    { 7, 1205, u"He has learned it." }, { 7, 916, u"He has got %s." }, { 7, 432, u"You have found %s." },
    { 7, 433, u"%s was found." }, { 8, 900, u"Skills" }, { 8, 11, u"Learn" }, { 8, 9, u"Experience" },
    { 8, 6787, u"Points" }, { 8, 5850, u"Needed" }, { 8, 6786, u"Points needed" },
    { 8, 4566, u"There is nothing more to learn." }, { 7, 19, u"#exp# of experience are missing." },
    { 7, 415, u"He teaches you up to level %d." }, { 21, 33, u"Learn" }, { 21, 34, u"Learn more" },
    { 8, 1864, u"Points left: #skillbonus#" }, { 8, 2745, u"#curskill# / #maxskill#" }, { 8, 899, u"Learn" },
    { 21, 861, u"The lesson costs #gold# gold. Do you want it?" });

// 737 takes two integers and then a floating-point number, and %% prints a single percent sign:
// 250, 1000 and 25.0 give "250 - 1000 (25.00%)". An integer in the third place would be undefined
// behaviour.
DEMO_TEXTS(HeroGrades, { 8, 5111, u"Points: #Point#" }, { 8, 5127, u"Level #SkillLevel#" }, { 8, 5128, u"Now" },
    { 8, 5129, u"Next" }, { 21, 1231, u"Learn" }, { 21, 1232, u"Do you want to learn #Name#? That takes #Num#." },
    { 21, 964, u"A higher grade" }, { 21, 965, u"Do you want to begin the next grade?" },
    { 7, 698, u"Choose a hero first." }, { 8, 2641, u"That takes another hero of level 100." }, { 8, 735, u"%d - %d" },
    { 8, 737, u"%d - %d (%.2f%%)" });
