// What hangs on the menus' buttons.
#include "demo/texts/DemoText.h"

// The numbers do not run with the order of the list: 40235 opens it, and 40236 stands between
// 40206 and 40207. A caption is told by its pair of numbers, as 8 and 40211 for the arena, not by
// its place.
DEMO_TEXTS(MenuNoticesCaptions, { 8, 40235, u"How long you have played" }, { 8, 40201, u"Who has invited you?" },
    { 8, 40202, u"Somebody who plays already gets a present for you." },
    { 8, 40203, u"His name can be given only once." }, { 8, 40204, u"The town's monument" },
    { 8, 40205, u"Open its page" }, { 8, 40206, u"Your account's page is open in the browser." },
    { 8, 40236, u"For regular players" }, { 8, 40207, u"The city's gate" }, { 8, 40208, u"Great square" },
    { 8, 40209, u"Market hall" }, { 8, 40210, u"Merchants" }, { 8, 40211, u"Arena" }, { 8, 40212, u"Houses" },
    { 8, 40213, u"Battlefields" }, { 8, 40214, u"The gate" }, { 8, 40215, u"The market" },
    { 8, 40216, u"Players' pages" }, { 8, 40217, u"Players' pictures" });
