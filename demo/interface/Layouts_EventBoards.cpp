// What everybody sees of an event: who is in it, who is out, and the ranks.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/event/FEventContentsAlarmDlg.h"
#include "dialogs/event/FEventContentsDashBoardDlg.h"
#include "dialogs/event/FEventContentsRankListDlg.h"

using namespace demo;

static constexpr ControlPlace kAlarm[] = {
    { .name = u"colorstatic_alarm", .place = { 10, 12, 350, 40 }, .color = kGold, .fontSize = 18 },
};
// Centred on a screen 1024 wide: (1024 - 360) / 2 = 332.
DRAWN_LAYOUT(FEventContentsAlarmDlg, { { 360, 52 }, { 332, 150 }, &kSheetArt }, kAlarm);

// The headings above and the own line below the list share their edges, 6 to 81 for the rank and
// 81 to 226 for the name. Move an edge in both rows, or the columns no longer stand under each
// other.
static constexpr ControlPlace kBoard[] = {
    { .name = u"imagestatic_listback", .place = { 4, 44, 236, 214 }, .art = &kPanelArt },
    { .name = u"statictext_title", .place = { 4, 3, 236, 23 }, .color = kGold },
    { .name = u"statictext_rank", .place = { 6, 24, 81, 42 }, .color = kDimText, .fontSize = 13 },
    { .name = u"statictext_charname", .place = { 81, 24, 226, 42 }, .color = kDimText, .fontSize = 13 },
    { .name = u"listbox_dashboard", .place = { 6, 48, 234, 210 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imagestatic_myranklistback", .place = { 4, 216, 236, 240 }, .art = &kFieldArt },
    { .name = u"statictext_myrank",
        .place = { 6, 218, 81, 238 },
        .color = kGold,
        .fontSize = 13,
        .format = kLineCentre },
    { .name = u"statictext_mycharname",
        .place = { 81, 218, 226, 238 },
        .color = kGold,
        .fontSize = 13,
        .format = kLineCentre },
};
DRAWN_LAYOUT(FEventContentsDashBoardDlg, { { 240, 244 }, { 60, 180 }, &kSheetArt }, kBoard);

// A cell of the own line below the list. Its height is fixed at 344 to 364, so a caller gives only
// the left and right edges; right is an edge and not a width.
static constexpr ControlPlace Own(std::u16string_view name, int32_t left, int32_t right)
{
    return { .name = name, .place = { left, 344, right, 364 }, .color = kGold, .fontSize = 13 };
}

// The four own cells touch, each starting where the one before ends: 107, 307, 381. Their row lies
// 2 inside its picture, which runs from 342 to 366, so that picture and the row in Own have to
// move together.
static constexpr ControlPlace kRanks[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 26 }, .color = kGold, .fontSize = 16 },
    { .name = u"imagestatic_listback", .place = { 8, 34, 592, 336 }, .art = &kPanelArt },
    { .name = u"listbox_ranklist", .place = { 12, 38, 588, 332 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imagestatic_myranklistback", .place = { 8, 342, 592, 366 }, .art = &kFieldArt },
    Own(u"statictext_myrank", 12, 107),
    Own(u"statictext_mycharname", 107, 307),
    Own(u"statictext_mylevel", 307, 381),
    Own(u"statictext_sucess", 381, 572),
    { .name = u"button_quit", .place = { 250, 374, 350, 398 } },
};
// Centred as well: (1024 - 600) / 2 = 212.
DRAWN_LAYOUT(FEventContentsRankListDlg, { { 600, 408 }, { 212, 150 } }, kRanks);
