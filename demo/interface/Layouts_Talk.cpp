// Talks with villagers: whoever speaks stands on the left, his words on the right.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/community/CFTalkBox.h"
#include "dialogs/quest/CFNewQuestDlg.h"
#include "dialogs/quest/CFQuestEventDlg.h"
#include "dialogs/quest/CFQuestLimitNotifyDlg.h"
#include "dialogs/quest/CFQuestSelectItemDlg.h"

using namespace demo;

// Shared with the window that offers what a villager can do.
static constexpr ControlPlace kQuest[] = {
    { .name = u"imagestatic_border", .place = { 304, 0, 844, 428 }, .art = &kWindowArt },
    { .name = u"statictext_modelBase", .place = { 320, 60, 460, 404 } },
    { .name = u"statictext_modelClip", .place = { 320, 40, 460, 412 } },
    { .name = u"statictext_npcname", .place = { 318, 4, 424, 26 }, .color = kGold, .fontSize = 16 }, // off the messages
    { .name = u"statictext_questtitle", .place = { 474, 40, 830, 62 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_conversation", .place = { 478, 70, 826, 196 }, .fontSize = 15 },
    { .name = u"colorstatic_mldconversation", .place = { 478, 70, 826, 142 }, .fontSize = 15 },
    { .name = u"imagestatic_IMAGE", .place = { 516, 150, 787, 360 } },
    { .name = u"imagestatic_listBG", .place = { 474, 200, 830, 374 }, .art = &kNoArt },
    { .name = u"listbox_questlist", .place = { 474, 204, 830, 374 }, .fontSize = 15, .rowHeight = 28 },
    // These stand there on each page, also where nothing lies on them.
    { .name = u"imagestatic_condition", .place = { 474, 146, 830, 196 }, .art = &kNoArt },
    { .name = u"statictext_conditiontitle", .place = { 479, 148, 663, 168 }, .color = kGold },
    { .name = u"colorstatic_condition", .place = { 479, 170, 825, 194 } },
    { .name = u"imagestatic_mission", .place = { 474, 200, 830, 286 }, .art = &kNoArt },
    { .name = u"statictext_missiontitle", .place = { 479, 202, 663, 222 }, .color = kGold },
    { .name = u"listbox_clearcondition", .place = { 476, 224, 828, 284 }, .art = &kNoArt },
    { .name = u"statictext_timeattack", .place = { 681, 202, 726, 222 }, .color = kGold },
    { .name = u"colorstatic_timeattack", .place = { 729, 202, 825, 222 } },
    { .name = u"imagestatic_reward", .place = { 474, 290, 830, 340 }, .art = &kNoArt },
    { .name = u"statictext_rewardtitle", .place = { 479, 292, 569, 312 }, .color = kGold },
    { .name = u"colorstatic_reward", .place = { 573, 294, 825, 338 } }, // two lines
    { .name = u"statictext_quiz", .place = { 478, 350, 573, 372 }, .color = kGold, .text = 9934 },
    { .name = u"editbox_quiz", .place = { 576, 350, 830, 372 } },
    { .name = u"button_pre", .place = { 474, 386, 548, 412 }, .text = 9930 },
    { .name = u"statictext_pageCount", .place = { 550, 386, 593, 412 } },
    { .name = u"button_next", .place = { 594, 386, 668, 412 }, .text = 9931 },
    { .name = u"button_start", .place = { 474, 386, 591, 412 }, .text = 1622 },
    { .name = u"button_cancel", .place = { 594, 386, 711, 412 }, .text = 9932 },
    { .name = u"button_exit", .place = { 740, 386, 830, 412 }, .text = 9933 },
};
// It stands in the middle of the screen, where the camera shows a face: so its left part is clear.
DRAWN_LAYOUT(CFNewQuestDlg, { { 844, 428 }, { 90, 170 }, &kNoArt, DLG_OPTION_LASTDRAW }, kQuest);

static constexpr ControlPlace kNothingToDo[] = {
    { .name = u"statictext_modelBase", .place = { 16, 60, 166, 284 } },
    { .name = u"statictext_modelClip", .place = { 16, 40, 166, 292 } },
    { .name = u"statictext_npcname", .place = { 40, 4, 440, 26 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_conversation", .place = { 182, 48, 464, 250 }, .fontSize = 15 },
    { .name = u"button_exit", .place = { 364, 264, 464, 290 }, .text = 9933 },
};
DRAWN_LAYOUT(CFQuestLimitNotifyDlg, { { 480, 306 }, { 440, 210 } }, kNothingToDo);

static constexpr int32_t kRewardRow = 50;

static constexpr int32_t kRewardWidth = 236;
static constexpr ControlPlace kRewards[] = {
    // in two columns: the window shrinks with each empty pair
    { .name = u"statictext_itemname", .place = { 14, 34, 300, 54 }, .color = kGold, .text = 9936 },
    { .name = u"button_selectitem%d",
        .place = { 14, 60, 14 + kRewardRowArt.width, 60 + kRewardRow },
        .step = { kRewardWidth, kRewardRow },
        .art = &kRewardRowArt,
        .part = { 0, 50, 230, 100 },
        .perRow = 2 },
    { .name = u"listview_destselect%d",
        .place = { 18, 65, 58, 105 },
        .step = { kRewardWidth, kRewardRow },
        .art = &kNoArt,
        .perRow = 2 },
    { .name = u"statictext_destname%d",
        .place = { 66, 75, 240, 95 },
        .step = { kRewardWidth, kRewardRow },
        .perRow = 2 },
    { .name = u"button_request", .place = { 190, 318, 310, 344 }, .text = 9935 },
};
DRAWN_LAYOUT(CFQuestSelectItemDlg, { { 500, 358 } }, kRewards);

static constexpr ControlPlace kVillager[] = {
    { .name = u"statictext_title", .place = { 12, 5, 300, 25 }, .color = kGold },
    { .name = u"editbox_title", .place = { 16, 38, 344, 60 }, .art = &kNoArt, .color = kGold, .fontSize = 16 },
    { .name = u"editbox_explain", .place = { 16, 66, 344, 150 }, .art = &kNoArt, .fontSize = 15 },
    { .name = u"editbox_explain2", .place = { 16, 154, 344, 196 }, .art = &kNoArt },
    { .name = u"button_kindaction", .place = { 120, 206, 240, 232 }, .text = 9937 },
    { .name = u"button_getitem", .place = { 52, 206, 172, 232 }, .text = 9938 },
    { .name = u"button_cancelitem", .place = { 188, 206, 308, 232 }, .text = 9939 },
};
DRAWN_LAYOUT(CFQuestEventDlg, { { 360, 246 }, { 560, 200 } }, kVillager);

static constexpr ControlPlace kTalkBox[] = {
    { .name = u"editbox_lefttalk", .place = { 12, 12, 628, 78 }, .art = &kNoArt, .fontSize = 16 },
    { .name = u"editbox_righttalk", .place = { 12, 12, 628, 78 }, .art = &kNoArt, .fontSize = 16 },
};
DRAWN_LAYOUT(CFTalkBox, { { 640, 90 }, { 192, 560 }, &kShadeArt }, kTalkBox);
