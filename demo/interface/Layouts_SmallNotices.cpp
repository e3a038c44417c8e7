// Small notices that say one thing, and go by themselves or at a click.
#include "demo/interface/BattleArt.h"
#include "demo/interface/BattleNewsArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Places.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/world/CFSwimTimer.h"

using namespace demo;

// Lays out a handful of little windows, each as a table of controls followed by the macro that
// ties it to a window's size. After the size may come a position and an art of the window's own.
// Most are tied to a number, the last to a dialog class.
static constexpr Rect kTitle = { 12, 4, 290, 24 };

static constexpr ControlPlace kGained[] = {
    Heading(u"statictext_title", kTitle, 12815),
    Things(u"listview_item", { 14, 36 }),
    Lines(u"editbox_explain", { 70, 36, 304, 84 }),
};
DRAWN_LAYOUT_OF(121, { { 320, 96 } }, kGained);

static constexpr ControlPlace kUnderWay[] = {
    Heading(u"statictext_anibg", { 12, 6, 248, 26 }, 40024),
    { .name = u"statictext_parameterbar", .place = { 14, 32, 246, 40 }, .art = &kSelectArt },
};
// The left edge follows from the width: 382 + 260 / 2 = 512, the same middle line as the login
// notice and the diving gauge. A new width needs a new left edge.
DRAWN_LAYOUT_OF(663, { { 260, 50 }, { 382, 0 }, &kDropArt }, kUnderWay);

static constexpr ControlPlace kBackToLogin[] = {
    Heading(u"statictext_explain", { 16, 10, 344, 30 }, 40025),
    Line(u"statictext_count", { 16, 34, 344, 54 }),
};
DRAWN_LAYOUT_OF(548, { { 360, 64 }, { 332, 280 }, &kDropArt }, kBackToLogin);

static constexpr ControlPlace kPersonEvent[] = {
    Heading(kCaption, { 12, 4, 300, 24 }, 9922),
    Picture(u"imagestatic_bg1", { 20, 70, 340, 150 }, kSpecialDayArt),
    Picture(u"imagestatic_event", { 14, 34, 346, 186 }, kNoArt),
};
// imagestatic_event encloses imagestatic_bg1 on every side, so their arts have to be chosen
// together.
DRAWN_LAYOUT_OF(437, { { 360, 200 } }, kPersonEvent);

static constexpr ControlPlace kCafe[] = {
    Heading(kCaption, { 12, 4, 280, 24 }, 40228),
    Lines(u"pcroominfo", { 16, 36, 304, 110 }, 40026),
};
DRAWN_LAYOUT_OF(443, { { 320, 122 } }, kCafe);

static constexpr ControlPlace kPointEvents[] = {
    Heading(u"statictext_title", { 30, 4, 290, 24 }, 40027),
    { .name = u"listbox_eventlist", .place = { 14, 34, 306, 134 } },
};
DRAWN_LAYOUT_OF(796, { { 320, 148 } }, kPointEvents);
// Digits of the air that is left, beside a bar.
static constexpr ControlPlace kDiving[] = {
    Picture(u"statictext_bg", { 0, 0, 76, 100 }, kDropArt),
    { .name = u"statictext_gage", .place = { 8, 8, 16, 92 }, .art = &kLifeArt },
    Picture(u"statictext_count1", { 20, 34, 46, 66 }, kAirDigitsArt),
    Picture(u"statictext_count2", { 46, 34, 72, 66 }, kAirDigitsArt),
};
// statictext_bg fills the whole 76 by 100 window and carries the backdrop, so the window itself
// takes kNoArt. The digits meet at x 46 and read as one number.
DRAWN_LAYOUT(CFSwimTimer, { { 76, 100 }, { 474, 40 }, &kNoArt }, kDiving);
