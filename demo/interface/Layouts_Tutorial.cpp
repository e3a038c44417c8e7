// Hints for newcomers: a line on a plate below the sky.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/FrontArt.h"
#include "dialogs/world/CFTutorialDlg.h"

using namespace demo;

static constexpr ControlPlace kHint[] = {
    { .name = u"colorstatic_main", .place = { 20, 8, 580, 52 }, .art = &kNoArt, .fontSize = 16 },
    { .name = u"imagestatic_keyboard", .place = { 0, 0, 1, 1 }, .art = &kNoArt },
    { .name = u"imagestatic_mouse", .place = { 0, 0, 1, 1 }, .art = &kNoArt },
};
DRAWN_LAYOUT(CFTutorialDlg, { { 600, 60 }, { 212, 150 }, &kPlateArt }, kHint);
