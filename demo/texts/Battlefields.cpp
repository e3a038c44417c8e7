// The battlefields: their windows, commands and missions.
#include "demo/texts/DemoText.h"

DEMO_TEXTS(FieldWords, { 3, 9, u"Merits" }, { 3, 10, u"Damage" }, { 3, 11, u"Merit" }, { 3, 14, u"Sum" },
    { 3, 15, u"Bonus" }, { 3, 23, u"Kills / falls" }, { 3, 37, u"#curHP# / #MaxHP#" }, { 3, 39, u"The ship is full." },
    { 3, 42, u"There is no ship." }, { 3, 43, u"He cannot come aboard." }, { 3, 44, u"The ship is too far away." },
    { 3, 119, u"There is no room to leave the ship." }, { 3, 121, u"He has only just come aboard." },
    { 3, 40, u"He has left the ship." }, { 3, 41, u"He cannot leave the ship." }, { 3, 6339, u"#name#  #HP#" },
    { 3, 6479, u"For all who fight with you\\r" }, { 3, 6349, u"Blows +#ability# %\\r" },
    { 3, 6350, u"Defence +#ability# %\\r" }, { 3, 6351, u"Steps +#ability#\\r" }, { 3, 6352, u"Reach +#ability#\\r" },
    { 3, 6353, u"Sight +#ability#\\r" }, { 3, 9751, u"Whetstone: blows are a fifth stronger" },
    { 3, 9752, u"Good boots: two steps more" }, { 3, 9753, u"Fine steel: blows are much stronger" });

DEMO_TEXTS(FieldNews, { 7, 531, u"You are in a battle." }, { 7, 956, u"He has acted already." },
    { 7, 1305, u"Somebody of your choice has no strength left." }, { 7, 1306, u"Somebody of your choice is away." },
    { 7, 1397, u"One of yours has still to find his strength." }, { 7, 1748, u"You have something else to do." },
    { 7, 1799, u"That is not for your group." }, { 7, 1845, u"You have not enough fame for that." },
    { 7, 1311, u"There is nobody to hit." }, { 7, 1317, u"You are in a battle." },
    { 7, 1319, u"There is no room left." }, { 7, 1320, u"Too few have come: the battlefield is closed." },
    { 7, 1326, u"So many cannot come along." }, { 7, 1343, u"That is not yours to give up." },
    { 7, 1363, u"You are on a battlefield already." }, { 7, 1369, u"#user# has given up #map#." },
    { 7, 1398, u"He has found new strength." }, { 7, 1425, u"He is not hurt." },
    { 7, 1434, u"You cannot pay for that." }, { 7, 1535, u"#name# has fallen." },
    { 7, 1536, u"Your group has no part in that." }, { 7, 1595, u"It works at something already." },
    { 7, 1596, u"The carpenters begin." }, { 7, 1597, u"You cannot pay for that." },
    { 7, 1599, u"The carpenters have finished." }, { 7, 1600, u"It has made one already." },
    { 7, 1601, u"No fighter comes." }, { 7, 1666, u"You carry nothing to lay on the ground." },
    { 7, 1667, u"The trap is ready." }, { 7, 1668, u"The trap is given up." }, { 7, 1674, u"That cannot be made now." },
    { 7, 1678, u"No trap can lie there." }, { 7, 1806, u"An enemy's trap is destroyed." },
    { 7, 1677, u"He lays a trap." }, { 7, 1684, u"There is no room for that." },
    { 7, 1687, u"He is still laying the last one." }, { 7, 1686, u"A trap has closed." },
    { 7, 1692, u"The hut begins: #name#" }, { 7, 1695, u"The hut works at something already." },
    { 7, 1696, u"#name# has destroyed #objectname#." }, { 7, 1699, u"Done: #upgrade#, level #upgradelevel#" },
    { 7, 1700, u"Given up: #upgrade#, level #upgradelevel#" }, { 7, 1708, u"You do not have enough money." },
    { 7, 1713, u"He goes on by himself." }, { 7, 1714, u"There is no way." }, { 7, 1715, u"He has stopped." },
    { 7, 1716, u"He has arrived." }, { 7, 1724, u"Something is in his way." },
    { 7, 1749, u"Your level is too low for that battlefield." }, { 7, 1825, u"#name# has come." },
    { 7, 1826, u"#name# has left." }, { 7, 1827, u"It is free again." }, { 7, 1828, u"Wait until it is your turn." },
    { 7, 1829, u"Without his engine he cannot do that." },
    { 7, 1837, u"Who fights at close quarters can stand on his guard." }, { 7, 1841, u"Not on this battlefield." },
    { 7, 1860, u"Choose where to begin." }, { 7, 1866, u"The water rises." }, { 7, 1872, u"The water falls." },
    { 7, 1913, u"Not yet." }, { 7, 2003, u"You are in another battle." }, { 7, 2025, u"He cannot do that now." },
    { 7, 2032, u"#TBSobject# is attacked!" }, { 7, 2951, u"He cannot come back." },
    { 7, 2963, u"#charname# has won: #item#" }, { 7, 2965, u"#charname# has rolled #NUM#." },
    { 7, 2967, u"Who wants this: #item#?" }, { 7, 2968, u"All is given away." }, { 7, 2969, u"Winners:" },
    { 7, 2971, u"#charname# wins with #NUM#." }, { 7, 2973, u"Dice" }, { 7, 2974, u"Dice" },
    { 7, 3076, u"Not enough strength has gathered yet." }, { 7, 3083, u"Wait until it is your turn." },
    { 7, 3169, u"There is no lightning in this weather." });

DEMO_TEXTS(FieldWindows, { 8, 484, u"Class" }, { 8, 523, u"Time left: #hour# h #min# min #sec# s" }, { 8, 536, u"%d" },
    { 8, 864, u"vs" }, { 8, 948, u"What was won" }, { 8, 1528, u"Needs " }, { 8, 1534, u"Give up" },
    { 8, 1753, u"Battlefield" }, { 8, 2899, u"#itemname# x #num#" }, { 8, 2979, u"Begins in #min# min #sec# s" },
    { 8, 2983, u"Companions with each hero: #maxsol#\\r" }, { 8, 2990, u"#min# min #sec# s" },
    { 8, 3320, u"Already there: #charnum# of #maxcharnum#\\r" }, { 8, 3324, u"Battlefield" },
    { 8, 3331, u"Enemies: #moncount# of #monmaxcount#\\r" }, { 8, 3359, u"Battlefield" }, { 8, 3995, u"Stop making" },
    { 8, 4002, u"#name#\\rLv. #level# #job#" }, { 8, 4061, u"From level" }, { 8, 4095, u"#min# min" },
    { 8, 4246, u"#min# min #sec# s" }, { 8, 4328, u"Lv. #level#" }, { 8, 4329, u"#charname#" },
    { 8, 4330, u"of #heroname#" }, { 8, 4366, u"#selectname#" },
    { 8, 4367, u"Engines: #mechanum# of #mechamaxnum#\\r" }, { 8, 4407, u"Merits" },
    { 8, 4162, u"#charname# goes here." }, { 8, 4331, u"Extra damage: #damage# %" }, { 8, 4435, u"Who" },
    { 8, 4437, u"Experience" }, { 8, 4438, u"Bonus" }, { 8, 4471, u" " }, { 8, 6139, u"%s" }, { 8, 4439, u"Skip" },
    { 8, 4440, u"Waiting for the others ..." }, { 8, 4441, u"The battle is over" }, { 8, 4442, u"All together" },
    { 8, 4451, u"All fighters" }, { 8, 4464, u"#CharName#: #Money# gold" }, { 8, 4556, u"Heroes: #num#" },
    { 8, 4557,
        u"For #num1# hero, at most #num2# minutes.\\rOpening it costs #num3# gold, #num4# more with help.\\rFame: #num5# to #num6#, yours #num7#." },
    { 8, 4570, u"Who goes along: #solnum# of #solmax#" }, { 8, 4734, u"Skip the scene" },
    { 8, 4862, u"#num# fighters" }, { 8, 4863, u"#num# fighters" },
    { 8, 5261, u"The fallen can come back #NUM# times." }, { 8, 5262, u"First way" }, { 8, 5263, u"Second way" },
    { 8, 8600, u"K" }, { 8, 8601, u"H" }, { 8, 8602, u"T" }, { 8, 8603, u"S" }, { 8, 9770, u"Battlefields" },
    { 8, 9771, u"Your battlefield" }, { 8, 9772, u"?" }, { 8, 9773, u"Open" }, { 8, 9774, u"Go there" },
    { 8, 9775, u"Steps" }, { 8, 9776, u"Reach" }, { 8, 9777, u"Sight" }, { 8, 9778, u"To the field!" },
    { 8, 9779, u"Walk" }, { 8, 9780, u"Give up" }, { 8, 9781, u"Begin now" }, { 8, 9782, u"-" }, { 8, 9783, u"+" },
    { 8, 9784, u"Missions" }, { 8, 9785, u"<" }, { 8, 9786, u">" }, { 8, 9787, u"Yes" }, { 8, 9788, u"No" },
    { 8, 9789, u"Again" }, { 8, 9790, u"1" }, { 8, 9791, u"2" }, { 8, 9792, u"3" }, { 8, 9793, u"4" },
    { 8, 9794, u"5" }, { 8, 9795, u"6" }, { 8, 9796, u"7" }, { 8, 9797, u"8" }, { 8, 9798, u"Roll the dice" },
    { 8, 9799, u"x" }, { 8, 9829, u"Records" }, { 8, 70801, u"We begin here" }, { 8, 70802, u"We are cured here" },
    { 8, 2989, u"Choose one of your main buildings with the right button." }, { 8, 4662, u"Defender" },
    { 8, 4663, u"Attacker" }, { 8, 3713, u"#CharName#: #Num# #Itemname#, #Money# gold" });

DEMO_TEXTS(FieldToolTips, { 12, 141, u"Lay a trap" }, { 12, 183, u"End the turn of your whole squad" },
    { 12, 184, u"Leave the battlefield" }, { 12, 185, u"Walk: click the ground" },
    { 12, 259, u"Click whom it shall hit. A right click takes it back." }, { 12, 189, u"Put ashore" },
    { 12, 190, u"All leave the ship" }, { 12, 191, u"Use the building" }, { 12, 194, u"Stop the work" },
    { 12, 196, u"Stop making" }, { 12, 197, u"How far he walks in a turn" }, { 12, 198, u"How far he strikes" },
    { 12, 199, u"How far he sees" }, { 12, 201, u"Back" }, { 12, 202, u"Take the trap back" },
    { 12, 252, u"#name#, level #GradeLevel#: #UseGold# gold\\r#ability#\\r#tooltip#" },
    { 12, 254, u"Go on by himself, turn by turn" }, { 12, 255, u"He goes on by himself: stop him" },
    { 12, 256, u"Click where it shall be. A right click takes it back." }, { 12, 262, u"#ObjectName#\\r#Explain#" },
    { 12, 266, u"Who did how much" },
    { 12, 268, u"Walks #movedistance#, strikes #attackdistance#, sees #viewdistance# cells far" },
    { 12, 303, u"Give up the engine" }, { 12, 317, u"How the wind blows" }, { 12, 333, u"Skip the scene" },
    { 12, 334, u"The others still watch" }, { 12, 335, u"End his turn" },
    { 12, 337, u"Battlefields bring more while this lasts" });

DEMO_TEXTS(FieldKinds, { 16, 64, u"Recruiter" }, { 16, 321, u"River ferry" }, { 16, 322, u"Stone thrower" },
    { 16, 323, u"Hound" });

DEMO_TEXTS(FieldThings, { 6, 815, u"Hunter's net" }, { 6, 816, u"Pot of embers" });

DEMO_TEXTS(FieldMaps, { 18, 90, u"Wolf Meadow" }, { 18, 91, u"Ferry Bend" }, { 18, 92, u"The Ember Hall" });

DEMO_TEXTS(FieldQuestions, { 21, 986, u"You have been sent away from the battlefield." },
    { 21, 1087, u"Stop this work? What was paid is lost." }, { 21, 1088, u"Stop the training?" },
    { 21, 1091, u"Shall he leave the trap that he lays?" }, { 21, 1094, u"The hut" },
    { 21, 1095, u"Shall he go there by himself, turn by turn?" }, { 21, 1096, u"Shall he stop?" },
    { 21, 1097, u"Shall #name# go on?" }, { 21, 1099, u"Battlefield" }, { 21, 1176, u"Open #mapname#?" });

DEMO_TEXTS(FieldRefusals, { 26, 36, u"He has walked already." }, { 26, 37, u"Somebody or something stands there." },
    { 26, 38, u"That is too far to walk." }, { 26, 39, u"That is too far." }, { 26, 61, u"Shepherds' hut" },
    { 26, 62, u"Carpenters' yard" }, { 26, 63, u"Stakes" }, { 26, 64, u"Keep" }, { 26, 65, u"Watchtower" },
    { 26, 66, u"Net" }, { 26, 67, u"Embers" });

DEMO_TEXTS(FieldMissions, { 29, 91, u"open" }, { 29, 92, u"done" }, { 29, 93, u"runs" }, { 29, 94, u"Missions" },
    { 29, 95, u"No." }, { 29, 96, u"Mission" }, { 29, 97, u"State" }, { 29, 101, u"Drive out the wolves" },
    { 29, 102,
        u"Wolves have taken the meadow above the village. Drive them out, all five of them, and the shepherds can come back. The key M shows the whole field." },
    { 29, 103,
        u"Wolves sit behind stakes on the other bank. The ferry takes your squad across the river, and the carpenters make a thrower for the stakes." },
    { 29, 104,
        u"Bears have come into the hall below the stones, and somebody has brought them. Four bridges lead over the embers to where they lie." });

DEMO_TEXTS(FieldCommands, { 3, 26, u"Use it" }, { 3, 27, u"Train a fighter" }, { 3, 28, u"Make it better" },
    { 3, 38, u"Move it" }, { 8, 3143, u"Make" }, { 8, 3144, u"Group" }, { 8, 3145, u"Look around" },
    { 8, 3146, u"Signals" }, { 8, 3316, u"Actions" }, { 8, 3317, u"Back" }, { 8, 3318, u"Fight" }, { 8, 3319, u"Use" },
    { 8, 3718, u"#CharName# x #Num#" }, { 12, 139, u"Make" }, { 12, 140, u"Who fights with you" },
    { 12, 142, u"End the turn early, if all agree" }, { 12, 153, u"Leave the battlefield" },
    { 21, 948, u"Battlefield" }, { 21, 949, u"Go there with them?" });

// Where the list of battlefields leads.
DEMO_TEXTS(FieldPlaces, { 18, 495, u"First battlefield" }, { 18, 551, u"Second battlefield" },
    { 18, 552, u"Third battlefield" }, { 18, 522, u"Sea palace" }, { 18, 523, u"Jungle temple" },
    { 18, 524, u"Insect nest" }, { 18, 525, u"River valley" }, { 18, 547, u"Ice caves" }, { 18, 530, u"Old factory" },
    { 18, 532, u"Karst hills" }, { 18, 534, u"Nine lakes" }, { 18, 537, u"Sunflower fields" });

DEMO_TEXTS(FieldsOfSeveralServers, { 7, 2112, u"#charname# of #server# has won: #item#" },
    { 7, 2113, u"#charname# of #server# has rolled #NUM#." },
    { 7, 2114, u"#charname# of #server# has won with #NUM#." }, { 8, 4495, u"It is full." },
    { 8, 4405, u"The league of the servers" }, { 12, 342, u"Won in a row\\r" }, { 12, 341, u"#win# battles won" },
    { 8, 5844, u"#server# has held #towername# for #day# days!" }, { 18, 20339, u"the tower of the servers" },
    { 7, 1315, u"Leave your party first." }, { 7, 1316, u"First end what you do now." });
