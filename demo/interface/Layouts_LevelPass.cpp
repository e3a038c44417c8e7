// The level pass: seven cards to a page.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/event/CFLevelPassSystemDlg.h"

using namespace demo;

// One table describes a single card and repeats it sideways by this step, with page and reward
// buttons beneath; a second small table describes a column of buttons. Cards are 78 wide, so 84
// leaves 6 between them, and the seventh ends at 598, level with button_getitem.
static constexpr Point kNext = { 84, 0 };

// Back, empty card and front share one rectangle and lie over each other. Every part of a card has
// to use kNext, or it would slip onto its neighbours.
static constexpr ControlPlace kCards[] = {
    { .name = u"statictext_title", .place = { 10, 4, 560, 24 }, .color = kGold, .text = 7804 },
    { .name = u"imagestatic_cardBack_%d", .place = { 16, 40, 94, 180 }, .step = kNext, .art = &kPanelArt },
    { .name = u"imagestatic_cardnone_%d", .place = { 16, 40, 94, 180 }, .step = kNext, .art = &kShadeArt },
    { .name = u"statictext_listnum_%d", .place = { 22, 44, 60, 62 }, .step = kNext, .color = kGrey, .fontSize = 12 },
    { .name = u"listview_rewardItem_%d",
        .place = { 33, 76, 77, 120 },
        .step = kNext,
        .art = &kPlaceArt,
        .cell = { 44, 44 } },
    { .name = u"statictext_Level_%d", .place = { 20, 142, 90, 162 }, .step = kNext, .color = kGold },
    { .name = u"imagestatic_cardFront_%d", .place = { 16, 40, 94, 180 }, .step = kNext, .art = &kShadeArt },
    { .name = u"imagestatic_check_%d",
        .place = { 74, 44, 90, 60 },
        .step = kNext,
        .art = &kChoiceArt,
        .part = { 31, 5, 44, 18 } },
    { .name = u"button_prev", .place = { 250, 192, 282, 214 }, .text = 9542 },
    { .name = u"statictext_page", .place = { 286, 192, 332, 214 } },
    { .name = u"button_next", .place = { 336, 192, 368, 214 }, .text = 9543 },
    { .name = u"button_getitem", .place = { 470, 190, 598, 216 } },
    { .name = u"button_help", .place = { 16, 190, 80, 216 }, .text = 9255 },
};
// Below the question, which shows the ticket and so stands where all of its kind do.
DRAWN_LAYOUT(CFLevelPassSystemDlg, { { 614, 228 }, { 205, 332 } }, kCards);

// Each button is 24 high and the next starts 26 lower.
static constexpr ControlPlace kPasses[] = {
    { .name = u"button_pass_%d", .place = { 4, 4, 136, 28 }, .step = { 0, 26 } },
};
// The height fits one button with 4 above and below; each further one needs 26 more.
DRAWN_LAYOUT_OF(1023, { { 140, 32 }, {}, &kFieldArt }, kPasses);
