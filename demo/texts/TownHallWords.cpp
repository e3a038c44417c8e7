// What the town hall says.
#include "demo/texts/DemoText.h"

// The rows from 40129 to 40137 are the digits 1 to 9, and the digit is the number less 40128:
// 40134 gives 6. A digit put in elsewhere would break that count.
DEMO_TEXTS(TownHallCaptions, { 8, 40028, u"Whom to fight" }, { 8, 40029, u"The guilds' training centre" },
    { 8, 40030, u"The best guilds" }, { 8, 40031, u"Build and pull down" }, { 8, 40032, u"Buildings" },
    { 8, 40033, u"Give a building an owner:" }, { 8, 40034, u"Choose him" }, { 8, 40035, u"What visitors read here" },
    { 8, 40036, u"Money of the town for the guild" }, { 8, 40037, u"How the town looks" }, { 8, 40038, u"Design" },
    { 8, 40039, u"Buildings of the town" }, { 8, 40040, u"What could be built" }, { 8, 40041, u"Its site" },
    { 8, 40042, u"Pull it down" }, { 8, 40043, u"Build it" }, { 8, 40044, u"An owner for a building" },
    { 8, 40045, u"He shall have it" }, { 8, 40046, u"Your guild wants to rule" }, { 8, 40047, u"Money for the guild" },
    { 8, 40048, u"Transfer" }, { 8, 40129, u"1" }, { 8, 40130, u"2" }, { 8, 40131, u"3" }, { 8, 40132, u"4" },
    { 8, 40133, u"5" }, { 8, 40134, u"6" }, { 8, 40135, u"7" }, { 8, 40136, u"8" }, { 8, 40137, u"9" });

// The %s in row 394 is what is to be given away: "Mill" makes "Mill: who shall have it?" The colon
// lets a name stand there without an article.
DEMO_TEXTS(TownHallSayings, { 8, 294, u"Position" }, { 8, 358, u"Ranks" }, { 8, 394, u"%s: who shall have it?" });
