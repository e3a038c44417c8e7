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
    { .name = u"imagestatic_border", .place = { 304, 68, 844, 496 }, .art = &kWindowArt },
    { .name = u"statictext_modelBase", .place = { 320, 128, 460, 472 } },
    { .name = u"statictext_modelClip", .place = { 320, 108, 460, 480 } },
    { .name = u"statictext_npcname", .place = { 318, 72, 424, 94 }, .color = kGold, .fontSize = 16 },
    { .name = u"statictext_questtitle", .place = { 474, 108, 830, 130 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_conversation", .place = { 478, 138, 826, 264 }, .fontSize = 15 },
    { .name = u"colorstatic_mldconversation", .place = { 478, 138, 826, 210 }, .fontSize = 15 },
    { .name = u"imagestatic_IMAGE", .place = { 516, 218, 787, 428 } },
    { .name = u"imagestatic_listBG", .place = { 474, 268, 830, 442 }, .art = &kNoArt },
    { .name = u"listbox_questlist", .place = { 474, 272, 830, 442 }, .fontSize = 15, .rowHeight = 28 },
    // These stand there on each page, also where nothing lies on them.
    { .name = u"imagestatic_condition", .place = { 474, 214, 830, 264 }, .art = &kNoArt },
    { .name = u"statictext_conditiontitle", .place = { 479, 216, 663, 236 }, .color = kGold },
    { .name = u"colorstatic_condition", .place = { 479, 238, 825, 262 } },
    { .name = u"imagestatic_mission", .place = { 474, 268, 830, 354 }, .art = &kNoArt },
    { .name = u"statictext_missiontitle", .place = { 479, 270, 663, 290 }, .color = kGold },
    { .name = u"listbox_clearcondition", .place = { 476, 292, 828, 352 }, .art = &kNoArt },
    { .name = u"statictext_timeattack", .place = { 681, 270, 726, 290 }, .color = kGold },
    { .name = u"colorstatic_timeattack", .place = { 729, 270, 825, 290 } },
    { .name = u"imagestatic_reward", .place = { 474, 358, 830, 408 }, .art = &kNoArt },
    { .name = u"statictext_rewardtitle", .place = { 479, 360, 569, 380 }, .color = kGold },
    { .name = u"colorstatic_reward", .place = { 573, 362, 825, 406 } }, // two lines
    { .name = u"statictext_quiz", .place = { 478, 418, 573, 440 }, .color = kGold, .text = 9934 },
    { .name = u"editbox_quiz", .place = { 576, 418, 830, 440 } },
    { .name = u"button_pre", .place = { 474, 454, 548, 480 }, .text = 9930 },
    { .name = u"statictext_pageCount", .place = { 550, 454, 593, 480 } },
    { .name = u"button_next", .place = { 594, 454, 668, 480 }, .text = 9931 },
    { .name = u"button_start", .place = { 474, 454, 591, 480 }, .text = 1622 },
    { .name = u"button_cancel", .place = { 594, 454, 711, 480 }, .text = 9932 },
    { .name = u"button_exit", .place = { 740, 454, 830, 480 }, .text = 9933 },
};
// It stands in the middle of the screen, where the camera shows a face and messages come up: so it is clear on the left
// and above.
DRAWN_LAYOUT(CFNewQuestDlg, { { 844, 496 }, { 90, 136 }, &kNoArt, DLG_OPTION_LASTDRAW }, kQuest);

// The clip reaches 20 higher and 8 lower than the base of the figure, the same margins as in the
// table kQuest. Whoever moves one of the two should move the other by as much. Figure and words
// stay apart: one ends at 166, the other begins at 182.
static constexpr ControlPlace kNothingToDo[] = {
    { .name = u"statictext_modelBase", .place = { 16, 60, 166, 284 } },
    { .name = u"statictext_modelClip", .place = { 16, 40, 166, 292 } },
    { .name = u"statictext_npcname", .place = { 40, 4, 440, 26 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_conversation", .place = { 182, 48, 464, 250 }, .fontSize = 15 },
    { .name = u"button_exit", .place = { 364, 264, 464, 290 }, .text = 9933 },
};
// The button ends 16 before the right and the lower edge, at 464 and 290, so both sizes of the
// window follow from it.
DRAWN_LAYOUT(CFQuestLimitNotifyDlg, { { 480, 306 }, { 440, 210 } }, kNothingToDo);

// A cell of 40 with 5 above and below. The part of the art in kRewards is also 50 high, but
// written out as 50 to 100, so it does not follow when this value changes.
static constexpr int32_t kRewardRow = 50;

// This is the way from one column to the next and not the width of a button, which comes from
// kRewardRowArt. The part taken from the art is 230 wide, 6 less than the step.
static constexpr int32_t kRewardWidth = 236;
// With two in a row, the fourth reward stands on the right in the second row: 14 + 236 = 250 and
// 60 + 50 = 110. Its cell is at 254, 115 and its name at 302, 125, because button, cell and name
// share step and .perRow; if one of them differed, they would drift apart. Five rows end at 310,
// just above the button at 318, which makes room for ten rewards.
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
// The size given here is the full one, for five rows. The button from 190 to 310 stands in the
// middle of the width of 500.
DRAWN_LAYOUT(CFQuestSelectItemDlg, { { 500, 358 } }, kRewards);

// The buttons are meant for two cases. button_kindaction stands alone in the middle, from 120 to
// 240; button_getitem and button_cancelitem stand as a pair with 52 free on both sides. The pair
// overlaps the single button, so they must not show together.
static constexpr ControlPlace kVillager[] = {
    { .name = u"statictext_title", .place = { 12, 5, 300, 25 }, .color = kGold },
    { .name = u"editbox_title", .place = { 16, 38, 344, 60 }, .art = &kNoArt, .color = kGold, .fontSize = 16 },
    { .name = u"editbox_explain", .place = { 16, 66, 344, 150 }, .art = &kNoArt, .fontSize = 15 },
    { .name = u"editbox_explain2", .place = { 16, 154, 344, 196 }, .art = &kNoArt },
    { .name = u"button_kindaction", .place = { 120, 206, 240, 232 }, .text = 9937 },
    { .name = u"button_getitem", .place = { 52, 206, 172, 232 }, .text = 9938 },
    { .name = u"button_cancelitem", .place = { 188, 206, 308, 232 }, .text = 9939 },
};
// The buttons end at 232, and 14 below them give the height of 246.
DRAWN_LAYOUT(CFQuestEventDlg, { { 360, 246 }, { 560, 200 } }, kVillager);

// Both texts have the same place and no ground of their own. Words in both at once would be
// written over each other, so one has to be empty or hidden while the other speaks.
static constexpr ControlPlace kTalkBox[] = {
    { .name = u"editbox_lefttalk", .place = { 12, 12, 628, 78 }, .art = &kNoArt, .fontSize = 16 },
    { .name = u"editbox_righttalk", .place = { 12, 12, 628, 78 }, .art = &kNoArt, .fontSize = 16 },
};
// 12 are free around the words on each side. The middle lies at 192 + 320 = 512, so a wider box
// needs a smaller left edge. The shade is the ground for both texts, since neither has one.
DRAWN_LAYOUT(CFTalkBox, { { 640, 90 }, { 192, 560 }, &kShadeArt }, kTalkBox);
