// Hints for newcomers: a line or two on a plate.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/quest/CFTutorialDlg.h"

using namespace demo;

// The window itself lies where messages appear; what is to be read stands far below it, over the squad, between the
// windows of those who are spoken to and the village's.
static constexpr ControlPlace kHint[] = {
    { .name = u"colorstatic_main", .place = { 486, 396, 682, 450 }, .art = &kShadeArt, .fontSize = 13 },
    { .name = u"imagestatic_keyboard", .place = { 0, 0, 1, 1 }, .art = &kNoArt },
    { .name = u"imagestatic_mouse", .place = { 0, 0, 1, 1 }, .art = &kNoArt },
};
DRAWN_LAYOUT(CFTutorialDlg, { { 600, 60 }, { 0, 150 }, &kNoArt }, kHint);
