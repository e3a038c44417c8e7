// What hangs on the menus' buttons, and windows that open a page of the web.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Places.h"
#include "demo/interface/VillageArt.h"

using namespace demo;

// Small windows are described here: notes on stamina and rest, columns of buttons, a coupon form,
// and frames for pages that open in the browser. Each is a short table followed by
// DRAWN_LAYOUT_OF, which ties it to a number where other layouts name a dialog class. The notes
// and the first column of buttons share the corner 60, 200.
static constexpr ControlPlace kStrength[] = {
    Heading(u"statictext_staminatile", { 12, 4, 220, 24 }),
    Lines(u"statictext_StaminaInfoText", { 16, 34, 238, 94 }, 0, 13),
    Push(u"button_detailinfo", { 77, 102, 177, 126 }, 3140),
};
DRAWN_LAYOUT_OF(486, { { 254, 138 }, { 60, 200 } }, kStrength);

static constexpr ControlPlace kAboutStrength[] = {
    Heading(u"statictext_staminatile", { 12, 4, 220, 24 }),
    Lines(u"colorstatic_staminaexplain", { 16, 34, 238, 174 }, 0, 13),
};
DRAWN_LAYOUT_OF(487, { { 254, 186 }, { 60, 200 } }, kAboutStrength);

static constexpr ControlPlace kRest[] = { Heading(kCaption, { 12, 4, 260, 24 }, 40235),
    Lines(u"statictext_TiredInfoText", { 16, 34, 284, 134 }, 0, 13) };
DRAWN_LAYOUT_OF(485, { { 300, 146 }, { 60, 200 } }, kRest);

// The window puts its buttons below each other.
static constexpr ControlPlace kJourneys[] = {
    { .name = u"button_%s", .place = { 0, 0, 140, 22 }, .fontSize = 13, .text = 40207, .textStep = 1 },
};
// Nine buttons of 22 fill the 198 exactly. Their texts run from 40207 to 40215, and the next table
// starts at 40216, so a tenth button would take a text from there.
DRAWN_LAYOUT_OF(319, { { 140, 198 }, { 60, 200 }, &kNoArt }, kJourneys);

static constexpr ControlPlace kFanPages[] = {
    { .name = u"button_link%s",
        .place = { 0, 0, 140, 24 },
        .step = { 0, 26 },
        .fontSize = 13,
        .text = 40216,
        .textStep = 1 },
};
// Two buttons of 24 with 2 between them make 50.
DRAWN_LAYOUT_OF(973, { { 140, 50 }, { 780, 200 }, &kNoArt }, kFanPages);

static constexpr ControlPlace kCoupon[] = {
    Heading(u"statictext_title", { 12, 4, 300, 24 }, 40201),
    Line(u"statictext_info", { 16, 36, 344, 54 }, 40202),
    Lines(u"colorstatic_info2", { 16, 58, 344, 94 }, 40203, 13),
    Line(u"statictext_playername", { 16, 102, 90, 122 }, 9614),
    Field(u"imeedit_name", { 94, 100, 254, 124 }),
    Push(u"button_add", { 76, 136, 176, 160 }, 31134),
    Push(u"button_help", { 184, 136, 284, 160 }, 9960),
};
// The two buttons, from 76 to 284, are centred in the width of 360.
DRAWN_LAYOUT_OF(730, { { 360, 172 } }, kCoupon);

// --- Pages of the web: they open in the player's browser ---

static constexpr ControlPlace kMonument[] = {
    Heading(u"statictext_title", { 30, 4, 270, 24 }, 40204),
    Push(u"button_Change", { 90, 42, 210, 66 }, 40205),
};
DRAWN_LAYOUT_OF(724, { { 300, 80 } }, kMonument);

static constexpr ControlPlace kCharge[] = {
    Heading(u"statictext_title", { 30, 4, 330, 24 }, 40206),
};
DRAWN_LAYOUT_OF(722, { { 360, 40 }, { 200, 54 } }, kCharge);

static constexpr ControlPlace kRegulars[] = {
    Heading(kCaption, { 12, 4, 260, 24 }, 40236),
    Push(u"button_exit", { 90, 36, 210, 60 }, 9060),
};
DRAWN_LAYOUT_OF(748, { { 300, 74 } }, kRegulars);

static constexpr ControlPlace kWelcome[] = {
    Heading(u"statictext_title", { 30, 4, 570, 24 }, 9027),
    Picture(u"imagestatic_WelcomeImage", { 12, 34, 600, 604 }, kNoArt),
};
// The picture's area is 588 by 570 and keeps 12 free on the left, right and bottom.
DRAWN_LAYOUT_OF(721, { { 612, 616 } }, kWelcome);

static constexpr ControlPlace kCredits[] = { Push(u"button_exit", { 0, 0, 100, 26 }, 17892) };
// The button fills the whole window, which has no art, so nothing else is drawn around it.
DRAWN_LAYOUT_OF(182, { { 100, 26 }, { 900, 720 }, &kNoArt }, kCredits);
