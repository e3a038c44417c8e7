/*
 * Provides the texts for guild life: finding or founding a guild, the facts shown about it, what
 * members may do and what its leaders decide. The lists follow these roles, with the short button
 * labels of the leaders in a list of their own. Both ways of filling in values occur, and one text
 * even mixes them, so look at the text itself before changing how it is filled.
 */
#include "demo/texts/DemoText.h"

// 74 begins with a comma and a space so that it can follow 72 directly, as in a guild's name, led
// by Albert. In 114 the level comes first and the friends second; both are ints, so swapped values
// would go unnoticed and turn level 20 and 5 friends into level 5 and 20 friends.
DEMO_TEXTS(GuildHall, { 11, 162, u"Who travels together gets home safely." }, { 8, 389, u"My guild" },
    { 8, 478, u"All guilds" }, { 8, 103, u"Name" }, { 8, 390, u"Rank" }, { 8, 391, u"Points" }, { 8, 392, u"Gold" },
    { 8, 961, u"No." }, { 0, 104, u"Guild" }, { 0, 106, u"People" }, { 0, 107, u"Its words" }, { 8, 793, u"-" },
    { 12, 89, u"Ten pages on" }, { 12, 90, u"Ten pages back" }, { 8, 1783, u"Recruit" }, { 0, 129, u"Member" },
    { 0, 181, u"Officer" }, { 8, 1881, u"Deputy" }, { 8, 632, u"Master" }, { 11, 72, u"%s" },
    { 11, 74, u", led by %s" }, { 0, 110, u"You have a guild already." },
    { 0, 111, u"You have no guild. Look at the list, and apply where you like it, or found one yourself." },
    { 0, 112, u"That is for officers." }, { 0, 114, u"Whoever founds a guild needs level %d and %d friends." },
    { 0, 115, u"A guild cannot have that name." }, { 0, 116, u"You need level #minlevel# for that." },
    { 8, 9360, u"Members" }, { 8, 9361, u"Lead it" }, { 8, 9362, u"What I can do" }, { 8, 9363, u"Found a guild" },
    { 8, 9364, u"Apply" }, { 8, 9365, u"About the guild" }, { 8, 9366, u"A new guild" }, { 8, 9367, u"Its name" },
    { 8, 9368, u"<<" }, { 8, 9369, u">>" });

// Most entries end in a backslash and an r, so each fact can close its own line when they are
// strung together. 289 mixes both styles: the names take the two amounts, %.0f takes a double
// without decimals and %% prints one percent sign. With 450 of 600 and the value 75.0 it reads
// Experience: 450 of 600 (75%).
DEMO_TEXTS(GuildFacts, { 11, 286, u"Points: #GuildPoint#\\r" }, { 11, 76, u"Level: %d\\r" },
    { 11, 289, u"Experience: #curexp# of #nextexp# (%.0f%%)" }, { 11, 287, u"Gold: #GuildMoney#\\r" },
    { 11, 288, u"Taxes each month: #GuildTax#\\r" }, { 11, 80, u"People: #curmembernum# of #maxmembernum#\\r" },
    { 8, 2974, u"Work: #todaypoint# today, #guildactivepoint# lately\\r" }, { 11, 81, u"Rules %s\\r" },
    { 11, 82, u"Rules %s\\r" }, { 11, 256, u"\\r" }, { 11, 255, u"Points for: %s\\r" }, { 11, 257, u"Gold for: %s\\r" },
    { 11, 258, u"not said" });

// The minus sign in 3141 belongs to the text, so 100 shows as -100 and a value that is negative
// already would get two signs. The least gift of 10,000 gold is fixed in the words of 128, unlike
// the least withdrawal in GuildChief, which comes in as #minmoney#.
DEMO_TEXTS(GuildMember, { 8, 9370, u"Give money" }, { 8, 9371, u"Leave the guild" }, { 8, 9372, u"The guild's quest" },
    { 8, 9373, u"Dungeons" }, { 8, 9374, u"Who worked" }, { 8, 9375, u"Vote on the master" }, { 8, 9376, u"Craft" },
    { 8, 9377, u"Yes" }, { 8, 9378, u"No" }, { 8, 9379, u"Give it" },
    { 11, 279, u"The guild's purse pays for what all need." },
    { 0, 126, u"Do you want to leave your guild? You will have to apply anew." },
    { 0, 128, u"Give 10,000 gold or more." }, { 8, 1092, u"There is no reason to vote about the master." },
    { 8, 1093, u"The master has not been seen for long. Shall there be a new one?" }, { 8, 3150, u"Today" },
    { 8, 3141, u"-#num#" }, { 8, 3142, u"In all: #totalpoint#" });

// 562 has %s twice and needs the new master's name for both places; with one argument the second
// would read something that was not passed. 797 takes the member first and the new rank second.
// The percent signs in 4786 are single because its values come in by name, so it must not be used
// as a printf format. #GuildLevel# and #guildlevel# are spelled differently in 1209 and 1210, so
// keep each as it stands.
DEMO_TEXTS(GuildChief, { 8, 297, u"Members" }, { 8, 298, u"Who wants to join" }, { 8, 299, u"Disband the guild" },
    { 8, 300, u"Give up the village" }, { 8, 301, u"The guild's money" }, { 8, 303, u"Welcome" }, { 8, 305, u"Refuse" },
    { 8, 1118, u"Vacancies" }, { 8, 1121, u"Write whom you are looking for. It costs %d gold." }, { 8, 1122, u"%s" },
    { 8, 1536, u"Notice for all members" }, { 8, 1537, u"Nothing is posted." },
    { 8, 1553, u"What there are points for" }, { 8, 1554, u"What there is gold for" },
    { 8, 1555, u"Nothing is posted." }, { 8, 1556, u"Nothing is posted." }, { 8, 4784, u"The next level" },
    { 8, 4785,
        u"Level #GuildLevel#\\rExperience: #curexp# of #nextexp#\\rPoints: #curguildpoint# of #needguildpoint#\\r" },
    { 8, 4786, u"Room for #num# people\\rDamage +#attackbuf#%, defence +#defencebuf#%, work +#workbuf#%" },
    { 8, 6193, u"All ranks" }, { 0, 118, u"Name" }, { 0, 119, u"Expel" }, { 0, 120, u"Shall this member go?" },
    { 0, 121, u"A new rank" }, { 0, 136, u"Take #minmoney# gold or more." },
    { 11, 163, u"Shall the guild be no more?" }, { 11, 284, u"What you take out comes into your own purse." },
    { 11, 285, u"Shall the guild give up %s?" }, { 21, 134, u"The guild's money" }, { 21, 561, u"A new master" },
    { 21, 562, u"Shall %s lead the guild from now on? You will have to do what %s says." },
    { 21, 797, u"Shall %s be %s from now on?" }, { 21, 842, u"A higher level" },
    { 21, 1071, u"Take #gold# gold out of the guild's purse?" }, { 21, 1208, u"A higher level" },
    { 21, 1209, u"Level #GuildLevel# costs #needguildpoint# points. Shall we?" },
    { 21, 1210, u"Your guild has reached level #guildlevel#. #current# of #total# places are taken." },
    { 7, 329, u"The guild has reached level %d." },
    { 7, 1365, u"You have worked for your guild: #guildcontribution#." },
    { 7, 2052, u"It has cost #needguildpoint# points." });

// The numbers run on without a gap from GuildHall, 9360 to 9369, through GuildMember, 9370 to
// 9379, to 9398 here. A further label for the first two lists therefore cannot just take the next
// number, as it is in use.
DEMO_TEXTS(GuildChiefButtons, { 8, 9380, u"Members" }, { 8, 9381, u"Applicants" }, { 8, 9382, u"Money" },
    { 8, 9383, u"Notice" }, { 8, 9384, u"Vacancies" }, { 8, 9385, u"Policies" }, { 8, 9386, u"Level" },
    { 8, 9387, u"Village" }, { 8, 9388, u"Disband" }, { 8, 9389, u"Give the rank" }, { 8, 9390, u"Expel" },
    { 8, 9391, u"Write" }, { 8, 9392, u"Post it" }, { 8, 9393, u"Take it down" }, { 8, 9394, u"Take it" },
    { 8, 9395, u"Anew" }, { 8, 9396, u"Raise the level" }, { 8, 9397, u"In the purse" }, { 8, 9398, u"How much?" });
