// The battlefield's windows: the board that offers it, the squad that goes there, commands, clock, map, missions, the
// end.
#include "demo/interface/BattleArt.h"
#include "demo/interface/BattlefieldArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/battlefield/BattleFieldRoomPanel.h"
#include "dialogs/battlefield/CFBattleFieldAutoMoveDlg.h"
#include "dialogs/battlefield/CFBattleFieldBoardDlg.h"
#include "dialogs/battlefield/CFBattleFieldBurningTimeDlg.h"
#include "dialogs/battlefield/CFBattleFieldCharInfoDlg.h"
#include "dialogs/battlefield/CFBattleFieldClimateInfoDlg.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/battlefield/CFBattleFieldContributeDlg.h"
#include "dialogs/battlefield/CFBattleFieldEntryDlg.h"
#include "dialogs/battlefield/CFBattleFieldMainMapDlg.h"
#include "dialogs/battlefield/CFBattleFieldObjectHPBarDlg.h"
#include "dialogs/battlefield/CFBattleFieldPopUpDlg.h"
#include "dialogs/battlefield/CFBattleFieldProcessStateDlg.h"
#include "dialogs/battlefield/CFBattleFieldRaidRewardChatDlg.h"
#include "dialogs/battlefield/CFBattleFieldRaidRewardDiceDlg.h"
#include "dialogs/battlefield/CFBattleFieldRaidRewardDlg.h"
#include "dialogs/battlefield/CFBattleFieldScoreBoardDlg.h"
#include "dialogs/battlefield/CFBattleFieldTimerDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerActionSkipDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionLineDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionTalkDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionTalkPopUpDlg.h"

using namespace demo;

static constexpr Color kLight = 0xFFE8E4D8;

// --- The board -------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kBoard[] = {
    { .name = u"statictext_title", .place = { 20, 4, 560, 26 }, .color = kGold },
    { .name = u"button_roomlist", .place = { 12, 34, 132, 58 }, .art = &kTabArt, .text = 9770 },
    { .name = u"button_myinfo", .place = { 136, 34, 256, 58 }, .art = &kTabArt, .text = 9771 },
    { .name = u"button_help", .place = { 540, 34, 570, 58 }, .text = 9772 },
};
// The two panels that follow, 576 by 374, are cut to fit in here: they leave 8 of the width and 56
// of the height, where title and tabs stand. A larger panel needs a larger board.
DRAWN_LAYOUT(CFBattleFieldBoardDlg, { { 584, 430 } }, kBoard);

// The %s in a name stands for a word, and the step of 200 moves each further one to the right: the
// second radio button is at 216, its caption at 240. Button and caption need the same step to stay
// a pair. The list is 162 high, so six rows of 24 fit and 18 remain.
static constexpr ControlPlace kRooms[] = {
    { .name = u"listbox_roomlist", .place = { 10, 14, 440, 176 }, .rowHeight = 24 },
    { .name = u"button_prev", .place = { 160, 182, 190, 204 }, .text = 9785 },
    { u"statictext_pagenum", { 192, 182, 258, 204 } },
    { .name = u"button_next", .place = { 260, 182, 290, 204 }, .text = 9786 },
    { .name = u"radiobutton_%snum", .place = { 16, 214, 34, 232 }, .step = { 200, 0 } },
    { .name = u"statictext_%snum", .place = { 40, 212, 210, 234 }, .step = { 200, 0 } },
    { .name = u"colorstatic_detailinfo", .place = { 14, 242, 440, 366 } },
    { .name = u"button_createroom", .place = { 452, 340, 564, 366 }, .text = 9773 },
    { .name = u"button_rank", .place = { 452, 306, 564, 332 }, .text = 9829 },
};
DRAWN_LAYOUT(CFBattleFieldRoomListDlg, { { 576, 374 }, {}, &kNoArt }, kRooms);

// List, radio buttons, details and rank button stand exactly where kRooms has them, so nothing
// jumps between the two panels; move them in both. The paging is left out, and the button to apply
// takes the place of the one that creates a room.
static constexpr ControlPlace kOwnRoom[] = {
    { .name = u"listbox_applyroomlist", .place = { 10, 14, 440, 176 }, .rowHeight = 24 },
    { .name = u"radiobutton_%snum", .place = { 16, 214, 34, 232 }, .step = { 200, 0 } },
    { .name = u"statictext_%snum", .place = { 40, 212, 210, 234 }, .step = { 200, 0 } },
    { .name = u"colorstatic_detailinfo", .place = { 14, 242, 440, 366 } },
    { .name = u"button_apply", .place = { 452, 340, 564, 366 }, .text = 9774 },
    { .name = u"button_rank", .place = { 452, 306, 564, 332 }, .text = 9829 },
};
// No art here, as with the room list, so what lies behind the panel stays visible.
DRAWN_LAYOUT(CFBattleFieldMyInfoDlg, { { 576, 374 }, {}, &kNoArt }, kOwnRoom);

// --- Who goes --------------------------------------------------------------------------------------------------------

static constexpr int32_t kRowTop = 62;
// Three columns: the characters up to 231, the chosen one from 250 to 430, the field from 446 to
// 766. The three grid buttons, 58 wide and 3 apart, fill the middle column exactly. As each row
// has a checkbox of 16 by 16, button_apply lies around it without art and gives a larger field to
// press. button_char ends at 200, before button_apply starts at 202, so the two do not compete for
// a press.
static constexpr ControlPlace kEntry[] = {
    { .name = u"statictext_title", .place = { 20, 4, 760, 26 }, .color = kGold },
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
    { .name = u"imagestatic_charview1", .place = { 250, 44, 430, 290 }, .art = &kPanelArt },
    { .name = u"button_magicgrid", .place = { 252, 470, 292, 510 }, .art = &kSkillIconArt, .part = { 0, 0, 40, 40 } },
    { .name = u"imagestatic_gridicon",
        .place = { 262, 300, 269, 307 },
        .art = &kFieldRangeArt,
        .part = { 0, 0, 7, 7 } },
    { .name = u"button_movegrid", .place = { 250, 444, 308, 466 }, .text = 9775 },
    { .name = u"button_attackgrid", .place = { 311, 444, 369, 466 }, .text = 9776 },
    { .name = u"button_viewgrid", .place = { 372, 444, 430, 466 }, .text = 9777 },
    { .name = u"imagestatic_map", .place = { 446, 44, 766, 204 }, .art = &kNoArt },
    { .name = u"colorstatic_timer", .place = { 446, 208, 766, 230 }, .color = kGold },
    { .name = u"colorstatic_roominfo", .place = { 446, 234, 766, 320 } },
    { .name = u"colorstatic_missioninfo", .place = { 446, 326, 766, 450 }, .color = kLight },
    { .name = u"button_entry", .place = { 636, 474, 766, 508 }, .text = 9778 },
    { .name = u"button_help", .place = { 600, 474, 630, 508 }, .text = 9772 },
};
// The window ends 14 to the right of the last column, at 766 + 14 = 780.
DRAWN_LAYOUT(CFBattleFieldEntryDlg, { { 780, 526 } }, kEntry);

// Two buttons of 78 with 4 between them start at the texts' left edge of 12; the second ends at
// 172, well inside the 262 wide window.
static constexpr ControlPlace kPopUp[] = {
    { .name = u"statictext_bfname", .place = { 12, 8, 220, 28 }, .color = kGold },
    { .name = u"colorstatic_timer", .place = { 12, 30, 250, 50 } },
    { .name = u"colorstatic_applyinfo", .place = { 12, 54, 250, 140 } },
    { .name = u"button_automove", .place = { 12, 146, 90, 168 }, .text = 9779 },
    { .name = u"button_giveup", .place = { 94, 146, 172, 168 }, .text = 9780 },
};
DRAWN_LAYOUT(CFBattleFieldPopUpDlg, { { 262, 176 }, {}, &kShadeArt }, kPopUp);

// --- On the field ----------------------------------------------------------------------------------------------------

static constexpr ControlPlace kTimer[] = {
    { .name = u"imagestatic_gagebar", .place = { 13, 40, 287, 49 }, .art = &kTurnBarArt, .part = { 0, 0, 274, 9 } },
    { .name = u"imagestatic_num1", .place = { 122, 4, 150, 38 }, .art = &kTurnDigitsArt, .part = { 1, 1, 41, 34 } },
    { .name = u"imagestatic_num2", .place = { 150, 4, 178, 38 }, .art = &kTurnDigitsArt, .part = { 1, 1, 41, 34 } },
    { .name = u"statictext_expnum%d",
        .place = { 84, 52, 111, 85 },
        .step = { 27, 0 },
        .art = &kGainDigitsArt,
        .part = { 0, 0, 27, 33 } },
    { .name = u"statictext_exptext", .place = { 20, 54, 80, 74 }, .color = kGold },
    { .name = u"statictext_timer", .place = { 40, 56, 260, 78 }, .color = kGold },
    { .name = u"button_start", .place = { 90, 60, 210, 86 }, .text = 9781 },
};
// Same size and position as the timer of an ordinary battle, so the clock does not jump between
// the two. The digits, 122 to 178, are centred on 150, and the exp digits join up because their
// step of 27 equals their width. The exp text, the timer's words and the start button share the
// strip from 54 to 86, so they cannot be read at the same time.
DRAWN_LAYOUT(CFBattleFieldTimerDlg, { { 300, 90 }, { 0, 56 }, &kNoArt }, kTimer);

// A slot is as wide as its step, so neighbours touch; it is 38 high in rows of 40, which leaves 2
// between the rows.
static constexpr int32_t kSlot = 43, kSlotHeight = 40;
// Button, key and overlay of a command must lie on top of each other, so the three runs get their
// grid from here and differ only in name and art. The part may be left out, as for the keys, which
// have no art.
static constexpr ControlPlace SlotRow(std::u16string_view name, const Art& art, Rect part = {})
{
    // After five slots the run goes on one row lower. The fifth slot starts at 4 + 4 * 43 = 176
    // and ends at 219, inside the 224 wide menu; the sixth is back at 4, with its top at 26 + 40 =
    // 66.
    return { .name = name,
        .place = { 4, 26, 4 + kSlot, 26 + 38 },
        .step = { kSlot, 0 },
        .art = &art,
        .part = part,
        .perRow = 5,
        .rowStep = { 0, kSlotHeight } };
}
// The small buttons at the top are 21 apart and count their texts up from 8600, so the second
// shows 8601. Three of them end at 66, just before the title at 68; a fourth would run into it.
// The autocast marks start at 26 + 2 * 40 = 106, the top of the third row of slots, and must
// follow kSlotHeight.
static constexpr ControlPlace kCommands[] = {
    { .name = u"imagestatic_bg", .place = { 0, 0, 224, 150 }, .art = &kShadeArt },
    { .name = u"statictext_title", .place = { 68, 4, 190, 22 }, .color = kGold, .fontSize = 13 },
    { .name = u"button_mini", .place = { 193, 6, 220, 19 }, .art = &kFoldArt, .part = { 0, 0, 108, 13 } },
    { .name = u"button_%s", .place = { 4, 3, 24, 23 }, .step = { 21, 0 }, .text = 8600, .textStep = 1 },
    SlotRow(u"button_menu%s", kBattleButtonArt, { 0, 0, 172, 38 }),
    SlotRow(u"imagestatic_shortkey%s", kNoArt),
    SlotRow(u"imagestatic_Enable%s", kOverlayArt, { 0, 0, 40, 40 }),
    { .name = u"imagestatic_autocast%d",
        .place = { 4, 26 + 2 * kSlotHeight, 44, 66 + 2 * kSlotHeight },
        .step = { kSlot, 0 },
        .art = &kAutoCastArt,
        .part = { 0, 0, 40, 40 } },
};
// The shade is the control imagestatic_bg and not the window's art, so its size is changed in the
// table as well as here.
DRAWN_LAYOUT(CFBattleFieldCommandMenuDlg, { { 224, 150 }, {}, &kNoArt }, kCommands);

// Four pictures of 240 by 320 meet at 264 and 368 and make one map of 480 by 640. button_mainmap
// covers exactly that area without art, so that the whole map can be pressed; if the map moves,
// the button must move with it. The point that shows how clear the map is starts 2 inside its bar.
static constexpr ControlPlace kMap[] = {
    { .name = kCaption, .place = { 14, 4, 300, 24 }, .color = kGold, .text = 32005 },
    { .name = u"statictext_curpoint", .place = { 20, 696, 180, 716 }, .color = kGold },
    { .name = u"imagestatic_mapimage1", .place = { 24, 48, 264, 368 }, .art = &kNoArt },
    { .name = u"imagestatic_mapimage2", .place = { 264, 48, 504, 368 }, .art = &kNoArt },
    { .name = u"imagestatic_mapimage3", .place = { 24, 368, 264, 688 }, .art = &kNoArt },
    { .name = u"imagestatic_mapimage4", .place = { 264, 368, 504, 688 }, .art = &kNoArt },
    { .name = u"colorstatic_timer", .place = { 190, 696, 330, 716 } },
    { .name = u"button_mainmap", .place = { 24, 48, 504, 688 }, .art = &kNoArt },
    { .name = u"button_mapalphaprev", .place = { 340, 694, 370, 716 }, .text = 9782 },
    { .name = u"statictext_mapalphabar", .place = { 374, 701, 470, 709 }, .art = &kFieldArt }, // how clear the map is
    { .name = u"imagestatic_mapalphapoint", .place = { 376, 697, 390, 713 }, .art = &kSelectArt },
    { .name = u"button_mapalphanext", .place = { 474, 694, 504, 716 }, .text = 9783 },
};
// 248 is (1024 - 528) / 2, the middle of a screen 1024 wide. The lower edge is at 36 + 724 = 760,
// so on a height of 768 there is hardly room to grow.
DRAWN_LAYOUT(CFBattleFieldMainMapDlg, { { 528, 724 }, { 248, 36 } }, kMap);

// Each entry is 24 high with 4 around it, so a further one needs 28 more of the window's height:
// 60 would become 88.
static constexpr ControlPlace kMapMenu[] = {
    { .name = u"button_selectcommandercenter", .place = { 4, 4, 124, 28 }, .text = 70801 },
    { .name = u"button_cure", .place = { 4, 32, 124, 56 }, .text = 70802 },
};
DRAWN_LAYOUT(CFBattleFieldMainMapPopUpDlg, { { 128, 60 } }, kMapMenu);

// The name and the hero's name share the line from 18 to 32 and meet at 40, so a wider first field
// takes its room from the second.
static constexpr ControlPlace kCharInfo[] = {
    // as small as its words, for others stand beside him; red reads on black alone
    { .name = u"statictext_solname", .place = { 4, 3, 114, 18 }, .fontSize = 13 },
    { .name = u"statictext_name", .place = { 4, 18, 40, 32 }, .fontSize = 12 },
    { .name = u"statictext_heroname", .place = { 40, 18, 114, 32 }, .fontSize = 12 },
    { .name = u"statictext_synastryinfo", .place = { 4, 32, 114, 46 }, .fontSize = 12 },
};
DRAWN_LAYOUT(CFBattleFieldCharInfoDlg, { { 118, 49 }, {}, &kInkArt }, kCharInfo);

// The full bar is 200 wide, two pixels for each percent, and the shade shows 2 around it on every
// side. It has no art in this table.
static constexpr ControlPlace kObjectLife[] = {
    { .name = u"statictext_hp", .place = { 0, 0, 208, 18 }, .fontSize = 12 },
    { .name = u"imagestatic_hpbg", .place = { 2, 20, 206, 31 }, .art = &kShadeArt },
    { .name = u"imagestatic_hp", .place = { 4, 22, 204, 29 }, .art = &kNoArt },
};
DRAWN_LAYOUT(CFBattleFieldObjectHPBarDlg, { { 208, 34 }, {}, &kNoArt }, kObjectLife);

// The answers are 90 wide and 16 apart, which leaves 60 free on both sides of the 316 wide window.
static constexpr ControlPlace kAutoMove[] = {
    { .name = u"imagestatic_automovesolimage", .place = { 16, 38, 66, 88 }, .art = &kNoArt },
    { .name = u"colorstatic_automovequestions", .place = { 78, 40, 300, 90 } },
    { .name = u"button_automoveyes", .place = { 60, 100, 150, 124 }, .text = 9787 },
    { .name = u"button_automoveno", .place = { 166, 100, 256, 124 }, .text = 9788 },
};
DRAWN_LAYOUT(CFBattleFieldAutoMoveDlg, { { 316, 134 } }, kAutoMove);

// The buttons for the allies count up from text 9790: the second, at 42, shows 9791. At 230 high
// the list holds eleven rows of 20 and has 10 left over.
static constexpr ControlPlace kMerits[] = {
    { .name = u"button_ally%d",
        .place = { 8, 8, 40, 28 },
        .step = { 34, 0 },
        .art = &kTabArt,
        .text = 9790,
        .textStep = 1 },
    { .name = u"listbox_contribute", .place = { 8, 32, 296, 262 }, .rowHeight = 20 },
    { .name = u"button_prev", .place = { 90, 268, 116, 288 }, .text = 9785 },
    { .name = u"statictext_pagenum", .place = { 118, 268, 172, 288 } },
    { .name = u"button_next", .place = { 174, 268, 200, 288 }, .text = 9786 },
    { .name = u"button_refresh", .place = { 216, 268, 296, 288 }, .text = 9789 },
};
DRAWN_LAYOUT(CFBattleFieldContributeDlg, { { 304, 296 }, { 90, 230 }, &kFieldArt }, kMerits);

// One button that fills its window. The window starts at the same height as the list of merits,
// 230, and ends at 84, which is 6 before the list's left edge at 90; the two can therefore stand
// side by side.
static constexpr ControlPlace kMeritsButton[] = {
    { .name = u"button_show", .place = { 0, 0, 84, 20 }, .art = &kTabArt, .text = 4407 },
};
// This layout is keyed by a number where the others name a dialog class, so no class name leads
// here in a search.
DRAWN_LAYOUT_OF(621, { { 84, 20 }, { 0, 230 }, &kNoArt }, kMeritsButton);

// Without art the button draws no picture; it only marks the 40 by 40 area that belongs to the
// tooltip.
static constexpr ControlPlace kClimate[] = {
    { .name = u"button_tooltip", .place = { 31, 20, 71, 60 }, .art = &kNoArt },
};
DRAWN_LAYOUT(CFBattleFieldClimateInfoDlg, { { 100, 80 }, { 0, 14 }, &kNoArt }, kClimate);

// The gauge's place and its part are both 120 wide, so the bar is not stretched sideways. Keep the
// two widths equal.
static constexpr ControlPlace kBurning[] = {
    { .name = u"imagestatic_gage", .place = { 6, 22, 126, 30 }, .art = &kTurnBarArt, .part = { 0, 0, 120, 9 } },
    { .name = u"colorstatic_time", .place = { 6, 2, 126, 20 }, .color = kGold },
};
DRAWN_LAYOUT(CFBattleFieldBurningTimeDlg, { { 132, 36 }, {}, &kShadeArt }, kBurning);

// Three cards of the same build, 100 wide and 104 apart. Within a card the picture starts at 4,
// the number at 48 and the cancel button at 76, so the second card has them at 108, 152 and 180.
// The names differ by word and not by number, so each card is written out, and a change to one has
// to be repeated in the other two.
static constexpr ControlPlace kJobs[] = {
    { .name = u"imagestatic_upgradebg", .place = { 0, 0, 100, 48 }, .art = &kShadeArt },
    { .name = u"imagestatic_upgradeimg", .place = { 4, 4, 44, 44 }, .art = &kSkillIconArt, .part = { 0, 0, 40, 40 } },
    { .name = u"imagestatic_upgradeturnnumber",
        .place = { 48, 8, 72, 38 },
        .art = &kGainDigitsArt,
        .part = { 0, 0, 24, 30 } },
    { .name = u"button_upgradecancel", .place = { 76, 14, 96, 34 }, .text = 9799 },
    { .name = u"imagestatic_makebg", .place = { 104, 0, 204, 48 }, .art = &kShadeArt },
    { .name = u"imagestatic_makeimg", .place = { 108, 4, 148, 44 }, .art = &kNoArt },
    { .name = u"imagestatic_maketurnnumber",
        .place = { 152, 8, 176, 38 },
        .art = &kGainDigitsArt,
        .part = { 0, 0, 24, 30 } },
    { .name = u"button_makecancel", .place = { 180, 14, 200, 34 }, .text = 9799 },
    { .name = u"imagestatic_trapbg", .place = { 208, 0, 308, 48 }, .art = &kShadeArt },
    { .name = u"imagestatic_trapimg", .place = { 212, 4, 252, 44 }, .art = &kNoArt },
    { .name = u"imagestatic_trapturnnumber",
        .place = { 256, 8, 280, 38 },
        .art = &kGainDigitsArt,
        .part = { 0, 0, 24, 30 } },
    { .name = u"button_trapcancel", .place = { 284, 14, 304, 34 }, .text = 9799 },
};
DRAWN_LAYOUT(CFBattleFieldProcessStateDlg, { { 310, 48 }, { 600, 100 }, &kNoArt }, kJobs);

// --- Missions --------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kMissions[] = {
    { .name = u"statictext_title", .place = { 10, 4, 370, 26 }, .color = kGold },
    { .name = u"listbox_mission", .place = { 10, 34, 380, 162 } },
    { .name = u"button_prev", .place = { 140, 168, 170, 190 }, .text = 9785 },
    { u"statictext_page", { 172, 168, 218, 190 } },
    { .name = u"button_next", .place = { 220, 168, 250, 190 }, .text = 9786 },
    { .name = u"statictext_mission", .place = { 14, 198, 378, 260 } },
};
// The page buttons and the page number span 140 to 250, about the middle of the 392 wide window.
// Below them the text of the mission has its own field, from 198 to 260.
DRAWN_LAYOUT(CFBattleFieldTriggerMissionDlg, { { 392, 272 }, { 10, 150 } }, kMissions);

// The button's part is taken from the menu's own picture of kSignOther, so it follows if that
// picture moves within kMenuArt. Since the table is constexpr, PictureOf has to be usable at
// compile time. The text lies inside the shade, 8 from its left edge.
static constexpr ControlPlace kMissionLines[] = {
    { .name = u"imagestatic_missionbg", .place = { 42, 8, 322, 30 }, .art = &kShadeArt },
    { .name = u"statictext_mission", .place = { 50, 8, 318, 30 }, .color = kGold },
    { .name = u"button_mission",
        .place = { 2, 0, 40, 38 },
        .art = &kMenuArt,
        .part = PictureOf(kSignOther).part }, // and lit
};
DRAWN_LAYOUT(CFBattleFieldTriggerMissionLineDlg, { { 326, 134 }, { 0, 95 }, &kNoArt }, kMissionLines);

// The card fills the window and the title lies 10 inside it on both sides; a longer title needs a
// wider card and a wider window.
static constexpr ControlPlace kTalk[] = {
    { .name = u"imagestatic_titlebg", .place = { 0, 0, 560, 44 }, .art = &kCardArt },
    { .name = u"statictext_title", .place = { 10, 4, 550, 40 }, .fontSize = 18 },
};
DRAWN_LAYOUT(CFBattleFieldTriggerMissionTalkDlg, { { 560, 44 }, {}, &kNoArt }, kTalk);

// The figure takes the left side up to 166, the words start at 180. The skip button shows the
// second strip of its art, 32 to 64, which at 152 is four times the button's width of 38. Its
// caption ends at 546, 6 before the button.
static constexpr ControlPlace kTalkPopUp[] = {
    { .name = u"imagestatic_charview1", .place = { 6, 6, 166, 206 }, .art = &kNoArt },
    { .name = u"statictext_name", .place = { 180, 12, 590, 34 }, .color = kGold },
    { .name = u"colorstatic_text", .place = { 180, 40, 590, 170 } },
    { .name = u"button_skip", .place = { 552, 172, 590, 204 }, .art = &kTalkSkipArt, .part = { 0, 32, 152, 64 } },
    { .name = u"imagestatic_skiptext", .place = { 390, 176, 546, 200 }, .art = &kNoArt },
};
DRAWN_LAYOUT(CFBattleFieldTriggerMissionTalkPopUpDlg, { { 602, 212 }, { 40, 250 }, &kShadeArt }, kTalkPopUp);

// Button and words share the same place, the whole window, so the words lie on the button.
static constexpr ControlPlace kSkip[] = {
    { .name = u"button_skip", .place = { 0, 0, 120, 24 } },
    { .name = u"statictext_skip", .place = { 0, 0, 120, 24 } },
};
// 452 + 120 / 2 = 512, so it stands in the middle of a screen 1024 wide.
DRAWN_LAYOUT(CFBattleFieldTriggerActionSkipDlg, { { 120, 24 }, { 452, 150 }, &kNoArt }, kSkip);

// --- The end ---------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kScores[] = {
    { .name = u"statictext_title", .place = { 12, 4, 870, 26 }, .color = kGold },
    { .name = u"imagestatic_bg%d",
        .place = { 14, 64, 449, 112 },
        .step = { 435, 0 },
        .art = &kResultArt,
        .part = { 0, 0, 371, 48 } },
    { .name = u"listbox_scorelist", .place = { 14, 118, 884, 408 }, .rowHeight = 20 },
    { .name = u"listbox_myscore", .place = { 14, 412, 884, 434 }, .rowHeight = 20 },
    { .name = u"button_myscore", .place = { 14, 36, 134, 60 }, .art = &kTabArt },
    { .name = u"button_allyscore", .place = { 138, 36, 258, 60 }, .art = &kTabArt },
    { .name = kCaption, .place = { 14, 116, 884, 410 }, .art = &kRimArt }, // the list may be shorter
    { .name = kCaption, .place = { 20, 440, 200, 458 }, .color = kGold, .fontSize = 13, .text = 32013 },
    { .name = u"listview_list_%d", .place = { 20, 464, 60, 504 }, .step = { 144, 0 } },
    { .name = u"statictext_list_%d", .place = { 62, 464, 160, 504 }, .step = { 144, 0 }, .fontSize = 12 },
    { .name = u"button_prev", .place = { 774, 438, 804, 460 }, .text = 9785 },
    { u"statictext_page", { 806, 438, 852, 460 } },
    { .name = u"button_next", .place = { 854, 438, 884, 460 }, .text = 9786 },
};
// Above what is rolled for, which opens below the screen's middle.
DRAWN_LAYOUT(CFBattleFieldScoreBoardDlg, { { 898, 514 }, { 63, 36 } }, kScores);

// Previous, present and next item stand below each other beside the item's picture. The next ones
// are 17 apart: the second spans 93 to 109, while a third, from 110 to 126, would run into the
// dice button at 120.
static constexpr ControlPlace kRewards[] = {
    { .name = u"statictext_title", .place = { 10, 4, 330, 26 }, .color = kGold },
    { .name = u"listview_item", .place = { 14, 52, 54, 92 } },
    { .name = u"statictext_previtem", .place = { 64, 34, 330, 52 }, .fontSize = 12 },
    { .name = u"statictext_nowitem", .place = { 64, 54, 330, 74 } },
    { .name = u"statictext_nextitem%d", .place = { 64, 76, 330, 92 }, .step = { 0, 17 }, .fontSize = 12 },
    { .name = u"statictext_remaintime", .place = { 14, 96, 54, 114 }, .color = kGold },
    { .name = u"button_dice", .place = { 120, 120, 220, 144 }, .text = 9798 },
};
DRAWN_LAYOUT(CFBattleFieldRaidRewardDlg, { { 340, 152 }, { 590, 540 } }, kRewards);

// Three dice fit, for the third ends at 2 * 42 + 40 = 124 of the window's 126. The part starts one
// pixel inside the art.
static constexpr ControlPlace kDice[] = {
    { .name = u"imagestatic_dicenumber%d",
        .place = { 0, 0, 40, 58 },
        .step = { 42, 0 },
        .art = &kDiceArt,
        .part = { 1, 1, 40, 58 } },
};
// 449 + 126 / 2 = 512 puts three dice in the middle of a screen 1024 wide; another number of dice
// needs a new width and a new left edge.
DRAWN_LAYOUT(CFBattleFieldRaidRewardDiceDlg, { { 126, 58 }, { 449, 300 }, &kNoArt }, kDice);

// The resize button is 21 square, and its part is a strip four times as wide, 84 by 21. The strip
// starts at 147 = 7 * 21, which makes it the eighth in the art if strips of that height are
// counted from the top. The title ends at 180 to leave the two buttons their room.
static constexpr ControlPlace kRewardTalk[] = {
    { .name = u"statictext_title", .place = { 8, 4, 180, 22 }, .color = kGold },
    { .name = u"chatedit_raidrewardchat", .place = { 6, 28, 280, 214 } },
    { .name = u"button_resize", .place = { 215, 3, 236, 24 }, .art = &kRewardTalkArt, .part = { 0, 147, 84, 168 } },
    { .name = u"button_mini", .place = { 238, 5, 258, 21 }, .text = 9782 },
};
// The lower edge is at 530 + 220 = 750, so a screen 768 high leaves 18 below the window.
DRAWN_LAYOUT(CFBattleFieldRaidRewardChatDlg, { { 287, 220 }, { 8, 530 }, &kShadeArt }, kRewardTalk);
