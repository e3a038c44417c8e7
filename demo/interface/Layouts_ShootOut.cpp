// The penalties on the green.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/PenaltyArt.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/event/CFEventTournamentApplyDlg.h"
#include "dialogs/event/CFEventTournamentTableDlg.h"
#include "dialogs/event/CFWorldCupEventScoreDlg.h"
#include "dialogs/event/CFWorldCupEventSelectPosDlg.h"

using namespace demo;

static constexpr Art kRowsArt{ u"DUI/Demo/BracketNames.tga", 480, 24, false },
    kLineArt{ u"DUI/Demo/BracketLine.tga", 32, 2, false };

// button_apply and button_giveup share one rectangle, so only one can be in view at a time;
// button_showtable keeps its own place beside them.
static constexpr ControlPlace kApply[] = {
    { .name = u"statictext_title", .place = { 12, 4, 190, 24 }, .color = kGold },
    { .name = u"statictext_eventexplain", .place = { 10, 32, 212, 98 }, .art = &kNoArt, .fontSize = 12 },
    { .name = u"statictext_explain",
        .place = { 10, 100, 212, 130 },
        .color = kGold,
        .fontSize = 12,
        .format = DT_WORDBREAK },
    { .name = u"colorstatic_waitcount", .place = { 10, 132, 212, 152 }, .art = &kNoArt, .fontSize = 12 },
    { .name = u"button_apply", .place = { 10, 158, 108, 182 }, .text = 31024 },
    { .name = u"button_giveup", .place = { 10, 158, 108, 182 }, .text = 31034 },
    { .name = u"button_showtable", .place = { 112, 158, 210, 182 }, .text = 31014 },
};
// Beside a low button of the menu: so narrow that the squad's cards stay free.
DRAWN_LAYOUT(CFEventTournamentApplyDlg, { { 220, 190 }, { 300, 160 } }, kApply);

static constexpr ControlPlace kTable[] = {
    { .name = u"statictext_title", .place = { 12, 4, 560, 24 }, .color = kGold, .text = 31004 },
    { .name = u"imagestatic_tablebg", .place = { 16, 40, 584, 380 }, .art = &kNoArt },
    { .name = u"statictext_namebg", .place = { 16, 40, 176, 64 }, .art = &kRowsArt, .part = { 0, 0, 160, 24 } },
    { .name = u"statictext_namebase", .place = { 16, 40, 176, 64 } },
    { .name = u"imagestatic_LineBase", .place = { 16, 40, 32, 42 }, .art = &kLineArt, .part = { 0, 0, 16, 2 } },
};
DRAWN_LAYOUT(CFEventTournamentTableDlg, { { 600, 396 }, { 212, 180 } }, kTable);

// --- On the pitch: goal, keeper and shooter stay in sight ---

static constexpr ControlPlace Mark(std::u16string_view name, int32_t left)
{
    // The cut starts at 52, two widths of 26 into the art, and its 26 by 25 go into a place of 18
    // by 18. Marks are 22 apart, so 4 stay free between them.
    return { .name = name,
        .place = { left, 32, left + 18, 50 },
        .step = { 22, 0 },
        .art = &kShotsArt,
        .part = { 52, 0, 78, 25 } };
}

// The second side lies 216 to the right of the first: the name steps from 8 to 224, and its marks
// start at 250 instead of 34. The two scores stand around x 196, the middle of the window.
static constexpr ControlPlace kScore[] = {
    { .name = u"statictext_playername%d", .place = { 8, 6, 168, 28 }, .step = { 216, 0 }, .fontSize = 15 },
    { .name = u"statictext_score%d", .place = { 170, 4, 194, 30 }, .step = { 28, 0 }, .color = kGold, .fontSize = 20 },
    Mark(u"imagestatic_pos1_%d", 34),
    Mark(u"imagestatic_pos2_%d", 250),
};
DRAWN_LAYOUT(CFWorldCupEventScoreDlg, { { 392, 56 }, { 316, 2 }, &kShadeArt }, kScore);

// On a goal that is drawn below the real one, which both see from another side.
static constexpr ControlPlace Aim(std::u16string_view name, int32_t x, int32_t y)
{
    return { .name = name, .place = { x, y, x + 46, y + 46 }, .art = &kAimArt, .part = { 0, 0, 76, 76 } };
}
static constexpr ControlPlace Chance(std::u16string_view name, int32_t x, int32_t y)
{
    // Takes the same corner as Aim and fills the foot of that square: for 108, 422 the square ends
    // at 468 and the text runs from 453 to 471.
    return { .name = name, .place = { x, y + 31, x + 46, y + 49 }, .color = kGold, .fontSize = 13 };
}

// An Aim and the Chance of the same number must be given the same corner, or the figure leaves its
// square. The columns are 131 apart around x 262, the middle of 524. The gauge bar lies inside its
// field, 5 from the sides and 3 from top and bottom.
static constexpr ControlPlace kChoice[] = {
    Aim(u"imagestatic_pos1", 108, 422),
    Aim(u"imagestatic_pos2", 239, 422),
    Aim(u"imagestatic_pos3", 370, 422),
    Aim(u"imagestatic_pos4", 108, 482),
    Aim(u"imagestatic_pos5", 370, 482),
    Chance(u"statictext_score1", 108, 422),
    Chance(u"statictext_score2", 239, 422),
    Chance(u"statictext_score3", 370, 422),
    Chance(u"statictext_score4", 108, 482),
    Chance(u"statictext_score5", 370, 482),
    { .name = u"statictext_text1", .place = { 90, 356, 434, 378 }, .color = kGold, .fontSize = 16 },
    { .name = u"statictext_text2", .place = { 90, 378, 434, 396 }, .fontSize = 13 },
    { .name = u"imagestatic_gagebg", .place = { 112, 398, 412, 410 }, .art = &kFieldArt },
    { .name = u"imagestatic_gagebar", .place = { 117, 401, 407, 407 }, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } },
};
DRAWN_LAYOUT(CFWorldCupEventSelectPosDlg, { { 524, 540 }, {}, &kPenaltyArt }, kChoice);
