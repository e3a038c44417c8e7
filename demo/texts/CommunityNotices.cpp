/*
 * Supplies the lines that tell of guilds, gains, talks and nations. Some have places for values
 * marked by names between # signs, others printf's %s and %d, which are filled by position. Which
 * kind a text has must stay as it is, because the two are filled in different ways.
 */
#include "demo/texts/DemoText.h"

// 328 gives both the gain and the new total: 50 points on top of 200 read as 50 won and 250 now.
// 349 gives the loss alone. 512 takes its gold as a number through %d, but 23 takes it through %s
// and so needs it already written as text.
DEMO_TEXTS(GuildNews, { 7, 328, u"The guild has won #incpoint# points and has #curpoint# now." },
    { 7, 349, u"The guild has lost #decpoint# points." }, { 7, 337, u"The guild has reached level %d." },
    { 7, 512, u"%s has paid %d gold into the guild's purse." }, { 5, 23, u"%s gold were taken out." },
    { 7, 381, u"Guild" }, { 8, 2602, u"Last seen on #day#/#month#, #year#" }, { 8, 2604, u"here now" },
    { 8, 4220, u"Guild" }, { 21, 1137, u"The guild's purse holds #guildmoney# gold." }, { 0, 1208, u"This guild" },
    { 0, 1209, u"Do you want to tear the guild apart?" }, { 7, 1488, u"Type the guild's name." },
    { 8, 3237, u"Change the name" }, { 8, 87, u"Guild fight" },
    { 7, 1771,
        u"#CharName#: #GuildExp# of experience, #GuildPoint# points for the guild, and #VillPoint# for #Villtype#." },
    { 7, 1745, u"#CharName# has won #GuildPoint# points and #GuildExp# of experience for the guild." },
    { 7, 366, u"Their general has fallen!" }, { 7, 920, u"#charname# of #guild# leads the fight." },
    { 21, 1473, u"%s has left the team." }, { 21, 1481, u"%s had to leave the team." }, { 7, 2054, u"#name# is here." },
    { 8, 1208, u"The guild" }, { 21, 1080, u"Letter box" }, { 21, 1079, u"Do you want to send it to #recvname#?" });

// 1024 shows a thing before and after, with the marks ending in 1 for the old and in 2 for the
// new. 809 and 810 take the same two values, a string and a number.
DEMO_TEXTS(ChatLines, { 7, 4, u"#skillname#: +#skillexp#" }, { 7, 2037, u"You have gained #exp# of experience." },
    { 7, 34, u"#solname# has reached level #level# in #skill#." }, { 7, 809, u"%s: %d" },
    { 7, 1024, u"#itemname1#, +#rank1#, has become #itemname2#, +#rank2#." }, { 7, 810, u"%s: only %d" },
    { 7, 1355, u"Craft: +#gainmakeexp#" }, { 7, 1769, u"You have got #ItemName# x#Num#." },
    { 7, 1768, u"Your bag is full." }, { 7, 1672, u"Everybody will hear it." }, { 7, 480, u"Notice" },
    { 8, 953, u"He does not answer." }, { 21, 868, u"#name# talks to you." }, { 21, 869, u"He does not want to talk." },
    { 21, 870, u"He is talking to somebody else." }, { 21, 871, u"He is gone." });

DEMO_TEXTS(NationNews, { 7, 724, u"The nation is founded." });
