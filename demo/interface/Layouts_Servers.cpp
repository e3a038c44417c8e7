// Fights between servers, the first way to battlefields, and events that game masters call.
#include "demo/interface/BattleArt.h"
#include "demo/interface/BattleNewsArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Places.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/battlefield/CFServerFightIntoRoomInfoDlg.h"
#include "dialogs/battlefield/CFServerFightReserveListDlg.h"
#include "dialogs/battlefield/CFServerFightRoomInfoDlg.h"
#include "dialogs/event/CFGMEventVillageDefenceDlg.h"
#include "dialogs/notice/CFEventViewDlg.h"

using namespace demo;

// Tables for server fights, battlefields and called events, written mostly with shared helpers:
// Heading, Line, Push and their like describe one control, and Many turns such a control into a
// series by adding steps. The tables go to DRAWN_LAYOUT with a dialog class, or to DRAWN_LAYOUT_OF
// with a number. Where a helper gets no text id, the table leaves the wording open. In this first
// table the picture and the list box share a rectangle and have to move together.
static constexpr ControlPlace kRooms[] = {
    Heading(u"statictext_title", { 12, 4, 600, 24 }, 40175),
    Picture(u"imagestatic_battleroombg", { 14, 34, 690, 274 }),
    { .name = u"listbox_battleroomlist", .place = { 14, 34, 690, 274 } },
    Push(u"button_prevpage", { 300, 282, 336, 304 }, 9542),
    Line(u"statictext_page", { 340, 284, 364, 302 }),
    Push(u"button_nextpage", { 368, 282, 404, 304 }, 9543),
    Push(u"button_reservelist", { 454, 280, 570, 304 }, 40176),
    Push(u"button_intobattle", { 574, 280, 690, 304 }),
};
DRAWN_LAYOUT(CFServerFightRoomInfoDlg, { { 704, 316 } }, kRooms);

static constexpr ControlPlace kWaiting[] = {
    Heading(u"statictext_title", { 12, 4, 300, 24 }),
    { .name = u"listbox_PrivateChatRejectList", .place = { 14, 34, 330, 274 } },
    Push(u"button_prevpage", { 124, 282, 160, 304 }, 9542),
    Line(u"statictext_page", { 160, 284, 184, 302 }),
    Push(u"button_nextpage", { 184, 282, 220, 304 }, 9543),
    Push(u"button_Cancel", { 14, 280, 114, 304 }, 31111),
    Push(u"button_help", { 230, 280, 330, 304 }, 9960),
};
DRAWN_LAYOUT(CFServerFightReserveListDlg, { { 344, 316 } }, kWaiting);

static constexpr ControlPlace kRoom[] = {
    Heading(u"statictext_applyroomlist", { 40, 4, 560, 24 }, 40177),
    Picture(u"imagestatic_bg1", { 14, 34, 594, 94 }),
    { .name = u"listbox_applyroomlist", .place = { 14, 34, 594, 94 } },
    Lines(u"colorstatic_explain", { 16, 102, 592, 142 }, 40178),
    Push(u"button_apply", { 254, 150, 354, 174 }, 31311),
};
DRAWN_LAYOUT(CFServerFightIntoRoomInfoDlg, { { 608, 186 } }, kRoom);

static constexpr ControlPlace kNews[] = {
    Heading(u"statictext_title", { 12, 7, 250, 24 }, 40179),
    Lines(u"colorstatic_explain", { 16, 34, 284, 74 }, 40180),
    Heading(u"colorstatic_rewardexplain", { 16, 78, 284, 96 }, 40181, 13),
    Push(u"button_warptitan", { 46, 106, 146, 130 }, 9524),
    Push(u"button_help", { 154, 106, 254, 130 }, 9960),
};
// Opens at 600, 100, as do 684, 694 and CFEventViewDlg, so two of them shown together would cover
// each other unless one is moved.
DRAWN_LAYOUT_OF(681, { { 300, 142 }, { 600, 100 } }, kNews);

// kLeagueHours below has the same places and window size, but names no text for
// statictext_lgexplain, while here it is the fixed text 40183.
static constexpr ControlPlace kSchedule[] = {
    Heading(u"statictext_title", { 12, 7, 250, 24 }, 40182),
    Lines(u"statictext_explain", { 16, 34, 284, 104 }),
    Lines(u"statictext_lgexplain", { 16, 108, 284, 146 }, 40183, 13),
    Push(u"button_help", { 100, 152, 200, 176 }, 9960),
};
DRAWN_LAYOUT_OF(684, { { 300, 188 }, { 600, 100 } }, kSchedule);

static constexpr ControlPlace kLeagueHours[] = {
    Heading(u"statictext_title", { 12, 4, 250, 24 }, 40184),
    Lines(u"statictext_explain", { 16, 34, 284, 104 }),
    Lines(u"statictext_lgexplain", { 16, 108, 284, 146 }),
    Push(u"button_help", { 100, 152, 200, 176 }, 9960),
};
DRAWN_LAYOUT_OF(694, { { 300, 188 }, { 600, 100 } }, kLeagueHours);

// --- Battlefields ---

static constexpr ControlPlace kApplication[] = {
    Heading(u"statictext_title", { 12, 4, 230, 24 }, 8967),
    Line(u"statictext_applynum", { 16, 36, 244, 54 }, 28728),
    Field(u"combobox_roomindex", { 16, 60, 126, 82 }),
    Field(u"combobox_allyindex", { 134, 60, 244, 82 }),
    Push(u"button_apply", { 14, 94, 88, 118 }, 31101),
    Push(u"button_applycancel", { 92, 94, 168, 118 }, 31111),
    Push(u"button_help", { 172, 94, 246, 118 }, 9960),
};
DRAWN_LAYOUT_OF(606, { { 260, 130 } }, kApplication);

// C++ allows no array of zero elements, so the empty table is a default span of size 0. The window
// gets no controls from it and consists of kBattleOverArt alone.
static constexpr std::span<const ControlPlace> kOnlyPicture;
DRAWN_LAYOUT_OF(616, { { 320, 80 }, { 352, 100 }, &kBattleOverArt }, kOnlyPicture);

// The mission buttons stand four to a line, 60 apart: the fourth runs from 14 + 3 * 60 = 194 to
// 250, flush with the wide buttons below. Lines are 28 apart, and four fit, since the last ends at
// 34 + 3 * 28 + 24 = 142, before 150.
static constexpr ControlPlace kBoardTools[] = {
    Heading(kCaption, { 12, 4, 220, 24 }, 40234),
    Many(Push(u"button_Mission%s", { 14, 34, 70, 58 }, 40185), { 60, 0 }, 4, { 0, 28 }, 1),
    Push(u"button_BoardInit", { 14, 150, 250, 174 }),
    Push(u"button_BoardComplete", { 14, 178, 250, 202 }),
};
DRAWN_LAYOUT_OF(780, { { 264, 214 } }, kBoardTools);

// --- Events ---

static constexpr ControlPlace kBonus[] = {
    Heading(u"statictext_title", { 20, 4, 220, 24 }),
    Lines(u"colorstatic_explain", { 16, 34, 238, 84 }, 0, 13),
    Many(Line(u"statictext_bonus_%s", { 16, 92, 130, 110 }), { 0, 24 }),
    Many(Heading(u"statictext_bonus_%s_per", { 136, 92, 238, 110 }, 0, 13), { 0, 24 }),
};
// Names and figures both step by 24, which keeps a bonus and its value on one line. Four lines
// fit: the last ends at 92 + 3 * 24 + 18 = 182 of 196. The 0 in the table holds the place of the
// text id, because the 13 after it cannot be passed without one.
DRAWN_LAYOUT(CFEventViewDlg, { { 254, 196 }, { 600, 100 } }, kBonus);

static constexpr ControlPlace kHunt[] = {
    Heading(u"statictext_title", { 12, 4, 250, 24 }),
    Line(u"statictext_eventexplain", { 16, 36, 284, 54 }),
    Line(u"statictext_subexplainleft", { 16, 58, 284, 76 }),
    Push(u"button_viewranking", { 46, 88, 146, 112 }, 31221),
    Push(u"button_exit", { 154, 88, 254, 112 }, 874),
};
DRAWN_LAYOUT_OF(754, { { 300, 124 }, { 60, 200 } }, kHunt);

// Three digits fit before the percent picture: 74 + 3 * 34 = 176, and that starts at 180. The step
// equals a digit's width, so they stand without gaps, and the cut part is as large as the place,
// 34 by 45.
static constexpr ControlPlace kDefence[] = {
    Picture(u"imagestatic_bar", { 0, 0, 260, 72 }, kShadeArt),
    Heading(u"colorstatic_txtdefence", { 10, 4, 250, 22 }),
    Many(
        { .name = u"imagestatic_num%d", .place = { 74, 24, 108, 69 }, .art = &kTurnsLeftArt, .part = { 0, 0, 34, 45 } },
        { 34, 0 }),
    { .name = u"imagestatic_percent", .place = { 180, 30, 206, 62 }, .art = &kPercentArt },
};
// The window has no art; imagestatic_bar, at the full 260 by 72, is its ground and must follow a
// change in size.
DRAWN_LAYOUT(CFGMEventVillageDefenceDlg, { { 260, 72 }, { 382, 40 }, &kNoArt }, kDefence);
