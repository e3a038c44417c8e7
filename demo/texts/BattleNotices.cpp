#include "demo/texts/DemoText.h"

DEMO_TEXTS(FallenHints, { 0, 151, u"One of your mercenaries has fallen. He gets up again after the fight." },
    { 0, 152, u"In the hospital he is healed at once." }, { 0, 153, u"One of them is down. Look after the next!" });

DEMO_TEXTS(BattleNotices, { 7, 608, u"The camera follows the fight." }, { 7, 609, u"The camera stays where it is." },
    { 12, 74, u"The camera follows the fight" }, { 12, 75, u"The camera stays where it is" },
    { 7, 267, u"This does them hardly any harm." }, { 7, 386, u"You cannot leave this fight." },
    { 7, 1857, u"#Mechanic# still carries somebody." }, { 7, 1893, u"He sits in an engine." },
    { 7, 1853, u"Given up by #CharName#: #Mechanic#." }, { 7, 855, u"You hit %s with %s, %s and %s." },
    { 7, 856, u"%s hits you with %s, %s and %s." }, { 7, 3711, u"Not in a battle." },
    { 7, 1277, u"Choose something first." }, { 7, 964, u"%s could not take the place of %s." },
    { 7, 965, u"%s takes the place of %s." }, { 7, 894, u"%s: you know %s for a while." }, { 7, 123, u"%s is back:" },
    { 7, 1349, u"#charname# (#solname#) has used #item# on #solname2#." }, { 7, 613, u"Place %d against %s: %d %%" },
    { 7, 612, u"Place %d" }, { 7, 611, u"Place %d, %d %%" }, { 7, 610, u"The result" },
    { 7, 775, u"#fromchar# has challenged #tochar#." }, { 21, 1139, u"Do you want to take this engine apart?" },
    { 21, 1140, u"Take it apart" }, { 21, 1093, u"Do you want him to come back?" }, { 21, 1082, u"Get in" },
    { 21, 1083, u"Do you want him to get in?" }, { 8, 4035, u"Being repaired" }, { 8, 2965, u"#itemname# x#itemnum#" },
    { 9, 96, u"Cannon" }, { 11, 0, u"none" });

DEMO_TEXTS(LongFights, { 7, 3159, u"#min# minutes are left." }, { 7, 3160, u"It begins in #min# minutes." },
    { 7, 274, u"Foes left: %d" }, { 8, 6164, u"Strength #Power#" }, { 8, 6179, u"He has a higher grade now!" },
    { 8, 6180, u"It did not work this time." }, { 8, 906, u"The village stands" });
