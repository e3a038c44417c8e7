// What the smiths' other windows say.
#include "demo/texts/DemoText.h"

// The second numbers do not rise steadily, since 40227 stands between 40011 and 40012. A search
// that expects sorted rows would go astray here.
DEMO_TEXTS(StrengtheningCaptions, { 8, 40001, u"One like it" }, { 8, 40002, u"Talisman" }, { 8, 40003, u"Another one" },
    { 8, 40004, u"Special strengthening" }, { 8, 40005, u"With a risk" }, { 8, 40006, u"Without a risk" },
    { 8, 40007, u"Strengthen a mount" }, { 8, 40008, u"The polishing machine" }, { 8, 40009, u"Repaired by a master" },
    { 8, 40010, u"Both must agree before the work begins." }, { 8, 40011, u"The craft" }, { 8, 40227, u"Anew" },
    { 8, 40012, u"Exchange gear" }, { 8, 40013, u"It takes" }, { 8, 40014, u"Exchange books" }, { 8, 40015, u"Book" },
    { 8, 40016, u"Exchange materials" }, { 8, 40017, u"Choose a material below, and how much of it you give." });

// The first number goes with the sort of text: things under 6, those who serve the player under
// 16, a spoken answer under 1. A new row should keep to that.
DEMO_TEXTS(StrengtheningThings, { 6, 21569, u"Enchanter's dust" }, { 6, 21612, u"Bright stone" },
    { 6, 21622, u"Calm stone" }, { 6, 21632, u"Polish" }, { 6, 21642, u"Oats" }, { 6, 19922, u"Torn pages" },
    { 6, 19908, u"Craftsman's book" }, { 16, 1252, u"Polishing machine" }, { 16, 1262, u"Bookseller" },
    { 16, 1272, u"Cat of the blades" }, { 6, 107, u"Old king's sword" }, { 6, 108, u"River blade" },
    { 6, 4137, u"Fox charm" }, { 6, 4147, u"Wolf charm" }, { 1, 308, u"That is not a book for me." });
