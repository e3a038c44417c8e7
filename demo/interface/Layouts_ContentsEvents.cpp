// Events that lead through phases: their forms, and what one plays with.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/FishingEventArt.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/event/CFEventFishAchiveDlg.h"
#include "dialogs/event/CFEventFishApplyDlg.h"
#include "dialogs/event/CFEventFishGaugeDlg.h"
#include "dialogs/event/CFEventFlowerActionApplyDlg.h"
#include "dialogs/event/CFEventFlowerActionTextDlg.h"
#include "dialogs/event/CFEventOXQuizApplyDlg.h"
#include "dialogs/event/CFEventOXQuizChatDlg.h"

using namespace demo;

// Builds the layouts of event windows: forms to apply or give up, sheets for words and questions,
// and the fishing gauge with its catch bar. Form returns the five controls that the flower and
// quiz forms have in common, and its argument names the button for giving up. That button takes
// the same place as the one for applying, so only one of them can be seen properly at a time. The
// resulting tables are constants, tied to their dialogs by DRAWN_LAYOUT.
static constexpr auto Form(std::u16string_view giveUp)
{
    // A plain array cannot be returned from a function, so to_array makes a std::array and counts
    // the entries itself. The name is only a view, so giveUp must point to text that lasts, as the
    // literals passed below do.
    return std::to_array<ControlPlace>({
        { .name = u"statictext_title", .place = { 12, 4, 280, 24 }, .color = kGold },
        { .name = u"statictext_eventexplain", .place = { 12, 36, 308, 118 }, .art = &kNoArt, .fontSize = 13 },
        { .name = u"statictext_explain",
            .place = { 12, 122, 308, 160 },
            .art = &kNoArt,
            .color = kGold,
            .fontSize = 13 },
        { .name = u"button_apply", .place = { 12, 166, 112, 190 }, .text = 31024 },
        { .name = giveUp, .place = { 12, 166, 112, 190 }, .text = 31034 },
    });
}
// The text stays left of 148 in a window 320 wide. Being narrower, the explanation gets more
// height, 144 instead of 82.
static constexpr ControlPlace kFishForm[] = {
    // the gauge of the catch will stand over its right half
    { .name = u"statictext_title", .place = { 12, 4, 148, 24 }, .color = kGold },
    { .name = u"statictext_eventexplain", .place = { 12, 32, 148, 176 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"statictext_explain", .place = { 12, 180, 148, 216 }, .art = &kNoArt, .color = kGold, .fontSize = 13 },
    { .name = u"button_apply", .place = { 12, 220, 112, 244 }, .text = 31024 },
    { .name = u"button_giveup", .place = { 12, 220, 112, 244 }, .text = 31034 },
};
// The two forms differ only in the capitals of the button's name. Keep each spelling as it is, one
// for each dialog.
static constexpr auto kForm = Form(u"button_giveup"), kFlowerForm = Form(u"button_GiveUp");
static constexpr WindowPlace kFormWindow{ { 320, 202 }, { 300, 160 } };
DRAWN_LAYOUT(CFEventFlowerActionApplyDlg, kFormWindow, kFlowerForm);
// Same corner and width as the shared form, but 256 high: the buttons end at 244, and 12 remain
// below, as in the other form (190 + 12 = 202).
DRAWN_LAYOUT(CFEventFishApplyDlg, { { 320, 256 }, { 300, 160 } }, kFishForm);
DRAWN_LAYOUT(CFEventOXQuizApplyDlg, kFormWindow, kForm);

static constexpr ControlPlace kWords[] = {
    { .name = u"colorstatic_text_FlowerAction", .place = { 12, 10, 348, 78 }, .art = &kNoArt, .fontSize = 16 },
};
// Centred on a screen 1024 wide: 332 + 360 / 2 = 512. The question and the gauge below follow the
// same sum, so a new width needs a new left edge.
DRAWN_LAYOUT(CFEventFlowerActionTextDlg, { { 360, 88 }, { 332, 40 }, &kSheetArt }, kWords);

static constexpr ControlPlace kQuestion[] = {
    { .name = u"colorstatic_curnum", .place = { 14, 10, 446, 30 }, .art = &kNoArt, .color = kGold },
    { .name = u"statictext_explain", .place = { 14, 34, 446, 78 }, .art = &kNoArt, .fontSize = 16 },
    { .name = u"colorstatic_notice", .place = { 14, 82, 446, 102 }, .art = &kNoArt, .color = kGold, .fontSize = 13 },
};
DRAWN_LAYOUT(CFEventOXQuizChatDlg, { { 460, 110 }, { 282, 40 }, &kSheetArt }, kQuestion);

// The mark's picture and the flashes of a hit have the same middle.
static constexpr ControlPlace kGauge[] = {
    { .name = u"statictext_event_fish_text", .place = { 16, 8, 330, 28 }, .color = kGold, .fontSize = 13 },
    { .name = u"statictext_rate", .place = { 340, 8, 470, 28 }, .fontSize = 13 },
    { .name = u"imagestatic_fish_bg", .place = { 76, 74, 404, 102 }, .art = &kFieldArt },
    { .name = u"imagestatic_hit_rect", .place = { 221, 77, 259, 99 }, .art = &kHitZoneArt, .part = { 0, 0, 38, 22 } },
    { .name = u"imagestatic_hit_rect_fever",
        .place = { 230, 77, 250, 99 },
        .art = &kHitZoneArt,
        .part = { 38, 0, 58, 22 } },
    { .name = u"imagestatic_event_fish_ind", .place = { 155, 32, 325, 144 }, .art = &kFishMarkArt },
    { .name = u"statictext_gauge_rect", .place = { 80, 77, 400, 99 } },
    { .name = u"statictext_timecount",
        .place = { 200, 32, 280, 68 },
        .color = kGold,
        .fontSize = 28,
        .format = kLineCentre },
};
// Each flash is cut from kHitZoneArt at the size it is shown: 38 wide from 0 to 38, and 20 wide
// from 38 to 58. Change place and part together. The gauge runs from 80 to 400, so its middle is
// 240, the same as for both flashes and the mark.
DRAWN_LAYOUT(CFEventFishGaugeDlg, { { 480, 124 }, { 272, 40 }, &kSheetArt }, kGauge);

// Everything is centred on 34, half the width of 68. The entry empty_gauge_height has the bar's
// rectangle but no art, and so holds the full height of 200 apart from the picture.
static constexpr ControlPlace kAchievement[] = {
    { .name = u"imagestatic_achivebg", .place = { 20, 0, 48, 200 }, .art = &kFieldArt },
    { .name = u"empty_gauge_height", .place = { 24, 0, 44, 200 } },
    { .name = u"imagestatic_achive_gauge", .place = { 24, 0, 44, 200 }, .art = &kCatchBarArt },
    { .name = u"imagestatic_ind", .place = { 21, 0, 47, 12 }, .art = &kCatchMarkArt },
    { .name = u"statictext_rate", .place = { 4, 206, 64, 226 }, .color = kGold },
};
// Over the form, which is framed.
DRAWN_LAYOUT(CFEventFishAchiveDlg, { { 68, 232 }, { 60, 280 }, &kSheetArt, DLG_OPTION_LASTDRAW | DLG_OPTION_TOPDRAW },
    kAchievement);
