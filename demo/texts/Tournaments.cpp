/*
 * Supplies the texts for the championship and the weekend cup, from applying through the draw and
 * the rounds to the news of who has won. Most gaps are filled by name; the count of those who
 * applied is a %d.
 */
#include "demo/texts/DemoText.h"

// The prize lists hold real line breaks (\r\n) and fill three lines; the first prize has no number
// before it. The news of a winner comes in pairs, with and without #guildname#, so that a winner
// without a guild does not leave "of" with nothing after it. #LEVEL1# and #LEVEL2# are in
// capitals, unlike the other gaps.
DEMO_TEXTS(Tournaments, { 8, 1744, u"For fighters of the class #class#." },
    { 8, 5871, u"For the levels #LEVEL1# to #LEVEL2#." }, { 8, 1074, u"Squads stay as they are." },
    { 8, 1745, u"You can apply for #min# min #sec# s." }, { 8, 1746, u"The opponents are drawn: #min# min #sec# s." },
    { 8, 859, u"The opponents are drawn." }, { 8, 861, u"The fights go on." }, { 8, 1786, u"The fights pause." },
    { 8, 1828, u"Weekend cup, round #round#" }, { 8, 1749, u"Matches of the weekend cup" },
    { 8, 5546, u"#itemname#\r\n#num2# x #itemname2#\r\n#num3# x #itemname3#" },
    { 8, 1824, u"#itemname#\r\n#num2# x #itemname2#\r\n#num3# x #itemname3#" },
    { 8, 2672, u"The winners of all servers meet." }, { 8, 2673, u"The next round begins in #min# min #sec# s." },
    { 8, 198, u"Server" }, { 8, 1785, u"Won" }, { 8, 1776, u"One match a round. Who loses one goes home." },
    { 21, 787, u"Championship" }, { 8, 1770, u"Championship: #roundtype#, round #round#" }, { 8, 1771, u"first draw" },
    { 8, 1772, u"second draw" }, { 8, 1773, u"last sixteen" }, { 8, 1774, u"semi-final" }, { 8, 1775, u"final" },
    { 8, 1787, u"#winnum# won" }, { 8, 1789, u"#charname# is the champion!" },
    { 8, 2684, u"#name# has won the #title#: #itemname#, #num2# x #itemname2#" },
    { 8, 2685, u"#name# of #guildname# has won the #title#: #itemname#, #num2# x #itemname2#" },
    { 8, 1748, u"#name# of #guildname# has won the weekend cup: #itemname#, #num2# x #itemname2#" },
    { 8, 1825, u"#name# has won the weekend cup: #itemname#, #num2# x #itemname2#" }, { 8, 623, u"Good news" },
    { 7, 1000, u"The championship is open: apply now!" }, { 7, 389, u"%d have applied." });
