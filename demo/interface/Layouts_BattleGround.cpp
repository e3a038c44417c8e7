// The battleground: applications, who goes along, what one sees while it is played, what its points buy.
#include "demo/interface/BattlefieldArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/EventArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/battlefield/BattleGroundTimers.h"
#include "dialogs/battlefield/CFBGAffairResultDlg.h"
#include "dialogs/battlefield/CFBGApplyDlg.h"
#include "dialogs/battlefield/CFBGApplyGSDlg.h"
#include "dialogs/battlefield/CFBGPointRewardDlg.h"
#include "dialogs/battlefield/CFBGScoreDlg.h"
#include "dialogs/battlefield/CFBattleGroundChatDlg.h"
#include "dialogs/battlefield/CFBattleGroundEntryDlg.h"
#include "dialogs/battlefield/CFBattleGroundMiniMapDlg.h"
#include "dialogs/login/cltFProgressBarDlg.h"

using namespace demo;

// For the names in the score window, each beside the flag of its side.
static constexpr Color kRed = 0xFFFF7A6A, kBlue = 0xFF7AA8FF;
// Shown at its full 164 by 164 both in the entry window and as the small map, so neither place
// stretches it.
static constexpr Art kGroundArt{ u"dui/interface/BattleGroundMainMapImage_01.tga", 164, 164, false };
// Four squares of 21 side by side; the exit button's place is 21 by 21 to match.
static constexpr Art kCrossArt{ u"DUI/Common/new_close_button_21x21.tga", 84, 21, false };
// Two flags of 24 by 24: the left half is the red one, the right half the blue one.
static constexpr Art kFlagArt{ u"DUI/Demo/GroundFlags.tga", 48, 24, false };
// Five squares of 40 by 40; the layout below starts with the first.
static constexpr Art kGroundGiftsArt{ u"DUI/Demo/GroundGifts.tga", 200, 40, false };

// The two buttons are 100 wide and 8 apart, which leaves 66 free on either side of the 340 wide
// window.
static constexpr ControlPlace kApply[] = {
    { .name = u"statictext_title", .place = { 20, 4, 300, 24 }, .color = kGold },
    { .name = u"statictext_bgexplain", .place = { 14, 34, 326, 54 }, .fontSize = 13 },
    { .name = u"statictext_explain", .place = { 14, 58, 326, 78 }, .fontSize = 13 },
    { .name = u"colorstatic_waitcount", .place = { 14, 84, 326, 108 }, .fontSize = 13 },
    { .name = u"button_apply", .place = { 66, 118, 166, 142 }, .text = 123 },
    { .name = u"button_cancle", .place = { 174, 118, 274, 142 }, .text = 93 },
    { .name = u"button_exit", .place = { 314, 4, 335, 25 }, .art = &kCrossArt },
};
// Both application dialogs take this window and the same table, so a change to either shows in
// both.
static constexpr WindowPlace kApplyWindow{ { 340, 152 }, { 300, 260 }, &kWindowArt };
DRAWN_LAYOUT(CFBGApplyDlg, kApplyWindow, kApply);
DRAWN_LAYOUT(CFBGApplyGSDlg, kApplyWindow, kApply);

// The parts of the character row are given as offsets from this top, so the row moves as a whole.
static constexpr int32_t kRowTop = 62;
// The checkbox, 16 square, stands in the middle of the 48 high row. Around it lies button_apply,
// 26 by 28 and without art, which makes a larger field to press. button_char ends at 200 and
// button_apply starts at 202, so a press belongs to one of them only.
static constexpr ControlPlace kEntry[] = {
    { .name = u"statictext_title", .place = { 20, 4, 560, 26 }, .color = kGold },
    { .name = u"statictext_charlist", .place = { 16, 36, 240, 58 }, .color = kGold },
    { .name = u"imagestatic_charbg",
        .place = { 12, kRowTop, 231, kRowTop + 48 },
        .art = &kFieldRowArt,
        .part = { 0, 0, 219, 59 } },
    { .name = u"button_char", .place = { 12, kRowTop, 200, kRowTop + 48 }, .art = &kNoArt },
    { .name = u"imagestatic_portrait", .place = { 17, kRowTop + 5, 55, kRowTop + 43 }, .art = &kNoArt },
    { .name = u"colorstatic_charname", .place = { 62, kRowTop + 6, 200, kRowTop + 44 } },
    { .name = u"checkbox_apply", .place = { 206, kRowTop + 16, 222, kRowTop + 32 } },
    { .name = u"button_apply", .place = { 202, kRowTop + 10, 228, kRowTop + 38 }, .art = &kNoArt },
    { .name = u"statictext_charinfo", .place = { 250, 36, 400, 58 }, .color = kGold },
    { .name = u"imagestatic_charview1", .place = { 250, 62, 400, 290 }, .art = &kPanelArt },
    { .name = u"statictext_mapninfo", .place = { 414, 36, 578, 58 }, .color = kGold },
    { .name = u"imagestatic_map", .place = { 414, 62, 578, 226 }, .art = &kGroundArt },
    { .name = u"colorstatic_roominfo", .place = { 250, 300, 578, 420 }, .fontSize = 13 },
    { .name = u"button_entry", .place = { 448, 470, 578, 500 } },
    { .name = u"button_exit", .place = { 340, 470, 440, 500 }, .text = 8906 },
};
// The right column and the lower buttons end 14 before the window's edges: 592 - 578 and 514 -
// 500.
DRAWN_LAYOUT(CFBattleGroundEntryDlg, { { 592, 514 }, {}, &kWindowArt }, kEntry);

// The two sides mirror each other about the middle: the red flag spans 6 to 30, the blue one 400 -
// 30 = 370 to 394, and the names likewise. The score fills the 120 between the names.
static constexpr ControlPlace kScore[] = {
    { .name = u"colorstatic_timelimit",
        .place = { 172, 2, 292, 20 },
        .art = &kNoArt,
        .color = 0xFFE4B200,
        .fontSize = 13 },
    { .name = u"statictext_score", .place = { 140, 18, 260, 44 }, .color = kGold, .fontSize = 18 },
    { .name = u"imagestatic_redflag", .place = { 6, 12, 30, 36 }, .art = &kFlagArt, .part = { 0, 0, 24, 24 } },
    { .name = u"imagestatic_blueflag", .place = { 370, 12, 394, 36 }, .art = &kFlagArt, .part = { 24, 0, 48, 24 } },
    { .name = u"statictext_redcharname", .place = { 34, 14, 140, 34 }, .color = kRed, .fontSize = 13 },
    { .name = u"statictext_bluecharname", .place = { 260, 14, 366, 34 }, .color = kBlue, .fontSize = 13 },
};
DRAWN_LAYOUT(CFBGScoreDlg, { { 400, 46 }, { 312, 33 }, &kPanelArt }, kScore); // above the line of who walks by himself

// The second team repeats the first 168 lower. Each list lies 4 inside its frame, so frame and
// list must be moved together.
static constexpr ControlPlace kResult[] = {
    { .name = u"statictext_title", .place = { 14, 4, 560, 26 }, .color = kGold },
    { .name = u"imagestatic_team1", .place = { 10, 32, 566, 192 }, .art = &kNoArt },
    { .name = u"imagestatic_team2", .place = { 10, 200, 566, 360 }, .art = &kNoArt },
    { .name = u"listbox_team1", .place = { 14, 36, 562, 188 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"listbox_team2", .place = { 14, 204, 562, 356 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_quit", .place = { 350, 368, 450, 392 } },
    { .name = u"button_exit", .place = { 460, 368, 560, 392 }, .text = 8906 },
};
DRAWN_LAYOUT(CFBGAffairResultDlg, { { 576, 402 }, { 188, 150 }, &kWindowArt }, kResult);

// The text keeps 4 free on each side of the 300 by 120 panel.
static constexpr ControlPlace kNews[] = {
    { .name = u"chatedit_bgchatandbuff", .place = { 4, 4, 296, 116 }, .art = &kNoArt, .fontSize = 13 },
};
DRAWN_LAYOUT(CFBattleGroundChatDlg, { { 300, 120 }, { 8, 36 }, &kPanelArt }, kNews);

// The time stands right under the picture and is just as wide, so it stays centred on it if
// centred at all. The window is wider than this one pair.
static constexpr ControlPlace kGifts[] = {
    { .name = u"imagestatic_BuffInfo", .place = { 0, 0, 40, 40 }, .art = &kGroundGiftsArt, .part = { 0, 0, 40, 40 } },
    { .name = u"statictext_BuffRemainTime", .place = { 0, 40, 40, 58 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFBattleGroundBuffInfoDlg, { { 150, 58 }, { 680, 90 }, &kNoArt }, kGifts);

static constexpr ControlPlace kTurns[] = {
    { .name = u"statictext_turn", .place = { 4, 4, 96, 22 }, .fontSize = 13 },
    { .name = u"statictext_remainturnnum", .place = { 4, 22, 96, 50 }, .color = kGold, .fontSize = 18 },
};
DRAWN_LAYOUT(CFBGRemainTurnDlg, { { 100, 54 }, { 0, 90 }, &kPanelArt }, kTurns);

// One control fills the whole window, which has no art of its own.
static constexpr ControlPlace kMap[] = {
    { .name = u"imagestatic_map", .place = { 0, 0, 164, 164 }, .art = &kGroundArt }
};
// 860 + 164 = 1024, so the map touches the right edge of a screen 1024 wide.
DRAWN_LAYOUT(CFBattleGroundMiniMapDlg, { { 164, 164 }, { 860, 25 }, &kNoArt }, kMap);

// How far something is that takes a while; the bar's ends and its middle find their places themselves.
static constexpr ControlPlace ProgressPart(std::u16string_view name, int32_t left, int32_t right)
{
    // Head, bar and tail are cut from the same slice of the gauge, 52 by 5, and drawn 10 high at
    // whatever width the caller gives.
    return { .name = name, .place = { left, 28, right, 38 }, .art = &kGaugeArt, .part = { 4, 0, 56, 5 } };
}
// The pieces meet without a gap, the head ending at 35 where the bar starts, and the bar at 335
// where the tail starts. statictext_back is the black shadow of statictext_text, one pixel to the
// right and down; the two need the same words, size and format, or the shadow shows as a second
// text.
static constexpr ControlPlace kProgress[] = {
    ProgressPart(u"imagestatic_progressbar", 35, 335),
    ProgressPart(u"imagestatic_progressbarhead", 23, 35),
    ProgressPart(u"imagestatic_progressbartail", 335, 347),
    { .name = u"statictext_back", .place = { 11, 6, 359, 26 }, .color = 0xFF000000, .format = kLineCentre },
    { .name = u"statictext_text", .place = { 10, 5, 358, 25 }, .format = kLineCentre },
};
// 328 is (1024 - 368) / 2, the middle of a screen 1024 wide.
DRAWN_LAYOUT(cltFProgressBarDlg, { { 368, 48 }, { 328, 470 }, &kShadeArt }, kProgress);

// The row's background, item, name and price share the step of 50, which keeps them in line. Five
// rows fit: the fifth ends at 119 + 4 * 50 = 319, while a sixth would run under the page buttons
// at 326.
static constexpr ControlPlace kRewards[] = {
    { .name = u"statictext_title", .place = { 12, 4, 340, 24 }, .color = kGold, .text = 8204 },
    { .name = u"colorstatic_explain", .place = { 14, 32, 372, 66 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imagestatic_selectback%d",
        .place = { 12, 70, 372, 119 },
        .step = { 0, 50 },
        .art = &kRewardArt,
        .part = { 0, 0, 360, 49 } },
    { .name = u"listview_item%d", .place = { 17, 74, 57, 114 }, .step = { 0, 50 } },
    { .name = u"statictext_itemname%d", .place = { 68, 84, 280, 104 }, .step = { 0, 50 } },
    { .name = u"statictext_point%d", .place = { 290, 84, 362, 104 }, .step = { 0, 50 }, .color = kGold },
    { .name = u"button_prev", .place = { 142, 326, 172, 348 }, .text = 9803 },
    { .name = u"statictext_page", .place = { 174, 326, 214, 348 } },
    { .name = u"button_next", .place = { 216, 326, 246, 348 }, .text = 9804 },
    { .name = u"statictext_mypointtitle", .place = { 14, 358, 110, 380 }, .color = kDimText, .text = 8214 },
    { .name = u"statictext_mypoint", .place = { 112, 358, 180, 380 }, .color = kGold },
    { .name = u"statictext_itemnumtitle", .place = { 186, 358, 226, 380 }, .color = kDimText, .text = 8224 },
    { .name = u"editbox_itemnum", .place = { 228, 358, 276, 380 } },
    { .name = u"button_exchange", .place = { 284, 357, 372, 381 }, .text = 8234 },
};
DRAWN_LAYOUT(CFBGPointRewardDlg, { { 384, 392 }, { 60, 120 } }, kRewards);
