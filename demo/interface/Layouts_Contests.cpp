// Towers, invasions, and what a place gives today.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/event/CFTowerDlg.h"
#include "dialogs/event/FMapBuffEventDlg.h"
#include "dialogs/event/HistoryInvasionDlgs.h"

using namespace demo;

static constexpr ControlPlace kTowers[] = {
    { .name = u"statictext_title", .place = { 40, 4, 360, 26 }, .color = kGold, .fontSize = 16, .text = 6606 },
    { .name = u"listbox_towerlist", .place = { 14, 36, 386, 206 }, .fontSize = 15, .rowHeight = 41 },
    { .name = u"statictext_explanation", .place = { 18, 216, 382, 300 } },
    { .name = u"button_move", .place = { 130, 308, 270, 334 }, .text = 28938 },
};
DRAWN_LAYOUT(CFTowerDlg, { { 400, 346 } }, kTowers);

static constexpr ControlPlace kInvasions[] = {
    { .name = u"statictext_title", .place = { 40, 4, 490, 26 }, .color = kGold, .fontSize = 16, .text = 29008 },
    { .name = u"imagestatic_theme", .place = { 15, 36, 515, 211 }, .art = &kNoArt },
    { .name = u"statictext_explain", .place = { 18, 218, 512, 240 }, .fontSize = 15 },
    { .name = u"statictext_listHeader1", .place = { 40, 246, 255, 266 }, .color = kGold, .text = 29018 },
    { .name = u"statictext_listHeader2", .place = { 255, 246, 470, 266 }, .color = kGold, .text = 29028 },
    { .name = u"listbox_defenceList", .place = { 40, 268, 490, 398 }, .fontSize = 15, .rowHeight = 24 },
    { .name = u"button_move", .place = { 190, 408, 340, 436 }, .text = 29038 },
    { .name = u"button_help", .place = { 470, 408, 510, 436 }, .text = 9541 },
};
DRAWN_LAYOUT(CFHistoryInvasionEventMainDlg, { { 530, 448 } }, kInvasions);

static constexpr ControlPlace kBanner[] = {
    { .name = u"colorstatic_msg", .place = { 0, 18, 800, 50 }, .color = kGold, .fontSize = 24 },
};
DRAWN_LAYOUT(CFHistoryInvasionEventMsgDlg, { { 1024, 64 }, { 0, 110 }, &kShadeArt }, kBanner);

static constexpr ControlPlace kLog[] = {
    { .name = u"imagestatic_titleBack", .place = { 0, 0, 280, 26 }, .art = &kPanelArt },
    { .name = u"imagestatic_msgBack", .place = { 0, 26, 280, 116 }, .art = &kShadeArt },
    { .name = u"statictext_title", .place = { 10, 3, 240, 23 }, .color = kGold, .text = 29048 },
    { .name = u"button_min", .place = { 250, 3, 274, 23 }, .text = 9542 },
    { .name = u"colorstatic_msg", .place = { 8, 30, 272, 112 } },
};
DRAWN_LAYOUT(CFHistoryInvasionEventMsgLogDlg, { { 280, 116 }, { 60, 410 }, &kNoArt }, kLog);

static constexpr ControlPlace kGifts[] = { { .name = u"colorstatic_BufList", .place = { 12, 34, 248, 120 } } };
DRAWN_LAYOUT(FMapBuffEventDlg, { { 260, 130 } }, kGifts);
