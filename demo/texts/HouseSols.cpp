// The words of mercenaries who live, train or work in the hero's house.
#include "demo/texts/DemoText.h"

// The words between # marks, such as #solname#, are gaps to be filled with a value, and their
// spelling counts: one text here writes #solname# and another #SolName#, so neither can be put for
// the other without a look at what fills it. In the thanks for a gift, 50 for #get_exp# and 10 for
// #bonus_exp# would read "Experience: 50, and 10 more". The entries do not follow the order of
// their numbers.
DEMO_TEXTS(HouseLodgers, { 7, 1785, u"Somebody at home has a wish." }, { 8, 4309, u"At home" },
    { 8, 4295, u"Good to see you, #username#!" }, { 8, 4296, u"It is good to have a bed of one's own." },
    { 8, 4297, u"All is quiet. I have looked at every window." }, { 8, 4298, u"Show me what you can do." },
    { 8, 4300, u"Is there anything that you wish for?" },
    { 8, 4301, u"Well ... #sol_giftitemname# would be fine. #sol_giftitemnum# of it, if you can." },
    { 8, 4302, u"Here, take it." }, { 8, 4303, u"Another time." }, { 8, 4306, u"I can wait." },
    { 8, 4308, u"Let us talk of something else." }, { 8, 4299, u"Come along with me!" },
    { 8, 4307, u"You have not got #sol_giftitemnum# of it: #sol_giftitemname#. But it was a kind thought." },
    { 8, 4485, u"For me? Thank you! (Experience: #get_exp#, and #bonus_exp# more)" }, { 8, 4305, u"With pleasure." },
    { 8, 4053, u"#solname# lives in your house now." }, { 8, 10005, u"Somebody has moved in" },
    { 7, 3230, u"#SolName# has left the house." }, { 7, 1491, u"You need this for it: #itemname#." },
    { 8, 10145, u"New name" });

// Where a text has two %d, their order is part of its meaning: 500 and 30 give "500 gold, 30
// minutes". Turning the sentence round would put the minutes where the gold belongs, and nothing
// would warn of it.
DEMO_TEXTS(HouseTraining, { 8, 6275, u"Training at home" }, { 8, 6277, u"Trainings left today: %d" },
    { 8, 6279, u"party" }, { 12, 318, u"Look at what he wears" }, { 8, 4512, u"Choose somebody" },
    { 8, 4516, u"Take him out" }, { 8, 10015, u"Who trains" }, { 8, 10025, u"Equipment" }, { 8, 10035, u"Train" },
    { 8, 10045, u"Who shall train?" }, { 8, 10055, u"Your squad" }, { 8, 10065, u"Your hall" },
    { 8, 10075, u"Your house" }, { 8, 10085, u"Details" }, { 8, 10095, u"Let him train" },
    { 8, 10105, u"Where shall he go?" }, { 8, 5404, u"Close" }, { 8, 6281, u"What the training takes" },
    { 8, 6282, u"Begin" }, { 8, 6284, u"%d gold, %d minutes" }, { 8, 6285, u"The training" },
    { 8, 6286, u"Experience: %d, and %d more" }, { 8, 6294, u"Trains alone." },
    { 8, 6295, u"He knows all that can be learned here." }, { 7, 3280, u"They have trained well." },
    { 7, 3277, u"They have trained enough for today." }, { 7, 3278, u"You have not got what they need." },
    { 7, 3279, u"There is nobody to train." }, { 7, 3283, u"Wait until the training is over." });

// Going to work and coming back to the squad have a question, a line for the cost and a "Yes"
// each, under numbers of their own, so a change to one leaves the other as it was. The questions
// use different marks as well: #solname# and #employ# on the way in, #employeename# and #solkind#
// on the way back.
DEMO_TEXTS(HouseJobs, { 16, 175, u"Sweeper" }, { 16, 185, u"Steward" }, { 16, 195, u"Alfredo" },
    { 16, 1713, u"Alfredo" }, { 8, 10115, u"Work in your house" }, { 8, 10125, u"Begin to work" },
    { 8, 10135, u"Come back" },
    { 8, 3077, u"Tired of fighting? Spearmen sweep well, and monks keep a house in order." },
    { 8, 3163, u"Your squad" }, { 8, 3081, u"Employ" }, { 8, 3078, u"Name" }, { 8, 3079, u"Level" },
    { 8, 3080, u"Job" }, { 8, 4068, u"Who works in your house can take up arms again, if your squad has room." },
    { 8, 4069, u"In your house" }, { 8, 4072, u"Call back" }, { 8, 4070, u"Who" }, { 8, 4071, u"Was" },
    { 8, 3201, u"New work" }, { 8, 3082, u"Shall #solname# work in your house as #employ#?" },
    { 8, 3087, u"That costs" }, { 8, 3196, u"Yes" }, { 8, 4076, u"Back to the squad" },
    { 8, 4077, u"Shall #employeename# fight as #solkind# again?" }, { 8, 4079, u"To work again costs" },
    { 8, 4081, u"Yes" }, { 8, 3387, u"Somebody new in your house" }, { 8, 3197, u"New in the house: #employ#" },
    { 8, 3084, u"Whom you do not see there waits to be called: look into the list of who works in the house." },
    { 8, 4082, u"Back in the squad" }, { 8, 4083, u"Back with you: #solkind#" },
    { 8, 4084, u"Back at your side, ready to fight." }, { 7, 1850, u"Choose somebody of your squad." },
    { 7, 1851, u"Choose somebody who works in your house." }, { 7, 1427, u"He has to get on his feet first." },
    { 7, 1447, u"He knows no work for a house." });

// A group may consist of a single entry; this one speaks of all worn pieces at once, not of a
// chosen one.
DEMO_TEXTS(HuntersGear, { 12, 343, u"Repair all that is worn out" });
