// What the player has to do: the tracker at the left edge, the book of quests, letters and books to read.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/quest/CFQuestConditionDlg.h"
#include "dialogs/quest/CFQuestDetailInfoV2Dlg.h"
#include "dialogs/quest/CFQuestInfoV2Dlg.h"
#include "dialogs/quest/CFStoryBookDlg.h"
#include "dialogs/quest/CFTutorialMsgDlg.h"

using namespace demo;

// Places the quest tracker, the book of quests, its filter and two further kinds of page to read,
// each as a constant table that a macro joins to its dialog. Backgrounds are separate controls,
// listed ahead of the lists and texts that lie on them and usually a little larger. Where several
// controls share one rectangle, the dialog has to choose which to show. A part picks a rectangle
// out of the art: the tracker's small buttons are 16 square but their parts are 64 by 16, room for
// four pictures side by side.
static constexpr ControlPlace kTracker[] = {
    { .name = u"imagestatic_back", .place = { 0, 0, 290, 22 }, .art = &kTitleArt },
    { .name = u"statictext_Title", .place = { 26, 1, 200, 21 }, .color = kGold, .text = 9540 },
    { .name = u"button_questIcon", .place = { 3, 3, 19, 19 }, .art = &kSmallButtonArt, .part = { 0, 32, 64, 48 } },
    { .name = u"button_hide", .place = { 271, 3, 287, 19 }, .art = &kSmallButtonArt, .part = { 0, 16, 64, 32 } },
    { .name = u"imagestatic_listBG", .place = { 0, 22, 290, 160 }, .art = &kShadeArt },
    { .name = u"listbox_questcondition",
        .place = { 0, 24, 290, 160 },
        .art = &kNoArt,
        .fontSize = 13,
        .rowHeight = 18 },
};
// The window's own size covers just the title strip, 22 high, while the list and its shade reach
// down to 160. Anything that goes by the window's size therefore leaves out the list. With kNoArt
// the window has no background of its own, and the strip is drawn by imagestatic_back.
DRAWN_LAYOUT(CFQuestConditionDlg, { { 290, 22 }, { 4, 36 }, &kNoArt }, kTracker);

static constexpr ControlPlace kBook[] = {
    { .name = u"statictext_title", .place = { 40, 4, 700, 26 }, .color = kGold, .fontSize = 16, .text = 9520 },
    { .name = u"button_main", .place = { 12, 36, 112, 58 }, .art = &kTabArt, .text = 9521 },
    { .name = u"button_sub", .place = { 114, 36, 214, 58 }, .art = &kTabArt, .text = 9522 },
    { .name = u"button_sub%d",
        .place = { 12, 62, 96, 82 },
        .step = { 88, 0 },
        .fontSize = 13,
        .text = 9530,
        .textStep = 1 },
    { .name = u"imagestatic_mainListBG", .place = { 12, 60, 368, 330 }, .art = &kPanelArt },
    { .name = u"imagestatic_subListBG", .place = { 12, 84, 368, 330 }, .art = &kPanelArt },
    { .name = u"statictext_mainListAnchor", .place = { 14, 62, 366, 328 } },
    { .name = u"statictext_subListAnchor", .place = { 14, 86, 366, 328 } },
    { .name = u"listbox_defaultquest", .place = { 14, 62, 366, 328 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imeedit_search", .place = { 12, 338, 170, 360 }, .fontSize = 13 },
    { .name = u"button_search", .place = { 174, 338, 228, 360 }, .fontSize = 13, .text = 9527 },
    { .name = u"button_stopserch", .place = { 232, 338, 276, 360 }, .fontSize = 13, .text = 9528 },
    { .name = u"button_detailset", .place = { 280, 338, 368, 360 }, .fontSize = 13, .text = 9526 },
    { .name = u"imagestatic_gaugeBG", .place = { 12, 370, 368, 390 }, .art = &kFieldArt },
    { .name = u"statictext_gage", .place = { 14, 385, 366, 389 }, .art = &kBarsArt, .part = { 0, 8, 84, 12 } },
    { .name = u"statictext_allinfo", .place = { 22, 368, 360, 386 }, .fontSize = 13 },
    { .name = u"statictext_quest", .place = { 384, 36, 704, 56 }, .color = kGold, .fontSize = 15 },
    { .name = u"imagestatic_scenarioQuestBG", .place = { 380, 58, 704, 150 }, .art = &kPanelArt },
    { .name = u"listbox_scenarioquest", .place = { 382, 60, 702, 148 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imagestatic_explainBG", .place = { 380, 154, 704, 286 }, .art = &kPanelArt },
    { .name = u"editbox_explain", .place = { 384, 158, 700, 282 }, .art = &kNoArt },
    { .name = u"editbox_missiontitle",
        .place = { 382, 288, 560, 306 },
        .art = &kNoArt,
        .color = kGold,
        .fontSize = 13 },
    { .name = u"colorstatic_timeattacktitle", .place = { 570, 288, 620, 306 }, .color = kGold },
    { .name = u"colorstatic_timeattack", .place = { 624, 288, 704, 306 } },
    { .name = u"imagestatic_missionBG", .place = { 380, 306, 704, 342 }, .art = &kNoArt },
    { .name = u"editbox_mission", .place = { 384, 308, 700, 340 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imagestatic_rewardBG", .place = { 380, 346, 704, 390 }, .art = &kNoArt },
    { .name = u"listbox_reward", .place = { 382, 348, 702, 388 }, .art = &kNoArt, .fontSize = 13, .rowHeight = 18 },
    { .name = u"checkbox_favorite", .place = { 14, 402, 234, 422 }, .color = kGrey, .fontSize = 13, .text = 9529 },
    { .name = u"button_questinit", .place = { 252, 400, 368, 424 }, .text = 9525 },
    { .name = u"button_automove", .place = { 380, 400, 496, 424 }, .text = 9524 },
    { .name = u"button_questcancel", .place = { 500, 400, 616, 424 }, .text = 9523 },
    { .name = u"button_help", .place = { 676, 400, 704, 424 }, .text = 9541 },
};
// Two columns fill the width: 12 to 368 and 380 to 704, with 12 between them and 12 at either side
// of 716. Widening one means shifting the other and the window.
DRAWN_LAYOUT(CFQuestInfoV2Dlg, { { 716, 436 }, { 48, 150 } }, kBook);

// Three boxes start at 14, but checkbox_ready starts at 34, which sets it under checkbox_notGoing
// as a part of it. Rows are 24 apart, so a new one also moves the button and the window's height
// of 176.
static constexpr ControlPlace kFilter[] = {
    { .name = u"statictext_title", .place = { 16, 5, 180, 25 }, .color = kGold, .text = 9534 },
    { .name = u"checkbox_going", .place = { 14, 38, 184, 58 }, .text = 9535 },
    { .name = u"checkbox_notGoing", .place = { 14, 62, 184, 82 }, .text = 9536 },
    { .name = u"checkbox_ready", .place = { 34, 86, 184, 106 }, .text = 9537 },
    { .name = u"checkbox_complete", .place = { 14, 110, 184, 130 }, .text = 9538 },
    { .name = u"button_close", .place = { 50, 140, 150, 164 }, .text = 9539 },
};
DRAWN_LAYOUT(CFQuestDetailInfoV2Dlg, { { 200, 176 } }, kFilter);

// Both backgrounds start at 0, 0 and differ only in width, 351 against 360, so one would cover the
// other. The texts and buttons have a single place that serves with either.
static constexpr ControlPlace kStoryBook[] = {
    { .name = u"imagestatic_leftbg", .place = { 0, 0, 351, 440 }, .art = &kPanelArt },
    { .name = u"imagestatic_rightbg", .place = { 0, 0, 360, 440 }, .art = &kPanelArt },
    { .name = u"editbox_title", .place = { 27, 55, 329, 78 }, .art = &kNoArt, .color = kGold, .fontSize = 16 },
    { .name = u"editbox_EXPLAIN", .place = { 28, 84, 330, 380 }, .art = &kNoArt, .fontSize = 15 },
    { .name = u"button_pre", .place = { 119, 390, 147, 412 }, .text = 9542 },
    { .name = u"statictext_pagenum", .place = { 153, 390, 207, 412 } },
    { .name = u"button_next", .place = { 212, 390, 240, 412 }, .text = 9543 },
    { .name = u"button_close", .place = { 253, 390, 333, 412 }, .text = 9539 },
};
// The window takes kNoArt because its backgrounds already fill it: imagestatic_rightbg has the
// full 360 by 440. A new window size has to be carried over to that entry.
DRAWN_LAYOUT(CFStoryBookDlg, { { 360, 440 }, { 300, 120 }, &kNoArt }, kStoryBook);
