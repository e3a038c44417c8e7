// The hall of fame and its boards, and the window of the ranks' keeper.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "dialogs/event/CFHallMaxLevIndunRankDlg.h"
#include "dialogs/pvp/CFHallofFameDlg.h"
#include "dialogs/pvp/RankBoards.h"

using namespace demo;

// Lays out the hall with its tabs, the ranking pages sized for it, and the smaller window of the
// ranks' keeper with two pages of its own. Tab works out a rectangle from place and row: place 5
// in row 1 gives 652, 60, 776, 82. Board turns a set of control names into one common arrangement,
// which many pages use; the others have tables of their own. A page is as large as the
// imagestatic_childpos field of its window, so those numbers have to change together.
static constexpr ControlPlace Tab(std::u16string_view name, int32_t place, int32_t row, int32_t text)
{
    constexpr int32_t width = 124, gap = 4, height = 22;
    const int32_t left = 12 + place * (width + gap), top = 34 + row * (height + gap);
    return {
        .name = name, .place = { left, top, left + width, top + height }, .art = &kTabArt, .fontSize = 13, .text = text
    };
}

// Places may repeat: place 0 of row 1 is given to three tabs and place 1 of row 1 to two, so tabs
// sharing a spot cover each other if they are shown together. Six tabs fill a row, up to 776. A
// third row would begin at 86 and run into the explanation at 88.
static constexpr ControlPlace kHall[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 8960 },
    Tab(u"button_leaguerank", 0, 0, 8961),
    Tab(u"button_guildindunrank", 1, 0, 8962),
    Tab(u"button_bfserverfightrank", 2, 0, 8963),
    Tab(u"button_maxlevindun", 3, 0, 8964),
    Tab(u"button_battlegroundrank", 4, 0, 8965),
    Tab(u"button_popstagerank", 5, 0, 8966),
    Tab(u"button_battlefieldrank", 0, 1, 8967),
    Tab(u"button_guildrank", 1, 1, 8968),
    Tab(u"button_nationrank", 2, 1, 8969),
    Tab(u"button_guildinfo", 3, 1, 8970),
    Tab(u"button_personindunrank", 4, 1, 8971),
    Tab(u"button_raidgroupindunrank", 5, 1, 8972),
    Tab(u"button_bffamepointrank", 0, 1, 8973),
    Tab(u"button_bfserverfightresult", 1, 1, 8974),
    Tab(u"button_maxlevindunrank", 0, 1, 8975),
    { .name = u"colorstatic_explain", .place = { 14, 88, 776, 108 }, .color = kGrey, .fontSize = 13 },
    { .name = u"imagestatic_childpos", .place = { 10, 110, 780, 592 }, .art = &kNoArt },
};
DRAWN_LAYOUT(CFHallofFameDlg, { { 790, 602 }, { 117, 60 } }, kHall);

// All boards look alike; each calls its controls as it likes.
struct BoardNames
{
    // The boards below give these names by order alone, and since they share one type, two swapped
    // names still compile. A page that leaves out own gets it empty, and search falls back to
    // button_search, which the boards here rely on. The views do not own their text, so pass
    // string literals.
    std::u16string_view label, choice, list, back, page, next, own = {}, search = u"button_search";
};

static constexpr std::array<ControlPlace, 8> Board(const BoardNames& names)
{
    // The outer braces belong to the std::array, the inner ones to the plain array within. Eight
    // entries are made whether or not a page names own; without that name the list still ends at
    // 420 and the strip below it stays reserved. A ninth control needs a larger array size in the
    // return type.
    return { {
        { .name = names.label, .place = { 8, 6, 108, 26 }, .color = kGrey, .text = 8976 },
        { .name = names.choice, .place = { 112, 5, 332, 27 } },
        { .name = names.search, .place = { 342, 4, 442, 28 }, .text = 8977 },
        { .name = names.list, .place = { 6, 34, 764, 420 }, .fontSize = 13, .rowHeight = 18 },
        { .name = names.own, .place = { 6, 426, 764, 446 }, .fontSize = 13 },
        { .name = names.back, .place = { 320, 452, 350, 474 }, .text = 9803 },
        { .name = names.page, .place = { 352, 452, 412, 474 } },
        { .name = names.next, .place = { 414, 452, 444, 474 }, .text = 9804 },
    } };
}
// Equals the hall's imagestatic_childpos: 780 - 10 = 770 wide and 592 - 110 = 482 high.
static constexpr WindowPlace kBoard{ { 770, 482 }, {}, &kPanelArt };

static constexpr auto kLeague = Board({ u"statictext_leaguetype", u"combobox_leaguetype", u"listbox_rank",
    u"button_rankprev", u"statictext_pagecount", u"button_ranknext", u"listbox_myrank" });
DRAWN_LAYOUT(CFLeagueRankDlg, kBoard, kLeague);

static constexpr auto kHighest = Board({ u"statictext_induntype", u"combobox_induntype", u"listbox_rank",
    u"button_rankprev", u"statictext_pagecount", u"button_ranknext", u"listbox_myrank" });
DRAWN_LAYOUT(CFHallMaxLevIndunRankDlg, kBoard, kHighest);

static constexpr auto kBattleGround = Board({ u"statictext_battlegroundtype", u"combobox_BattleGroundtype",
    u"listbox_rank", u"button_rankprev", u"statictext_pagecount", u"button_ranknext", u"listbox_myrank" });
DRAWN_LAYOUT(CFBattleGroundRankDlg, kBoard, kBattleGround);

static constexpr auto kStage = Board({ u"statictext_popstagetype", u"combobox_popstagetype", u"listbox_rank",
    u"button_rankprev", u"statictext_pagecount", u"button_ranknext", u"listbox_myrank" });
DRAWN_LAYOUT(CFPopStageRankDlg, kBoard, kStage);

static constexpr auto kFame = Board({ u"statictext_type", u"combobox_type", u"listbox_rank", u"button_prev",
    u"statictext_page", u"button_next", u"listbox_myrank" });
DRAWN_LAYOUT(CFBattleFieldFamePointListDlg, kBoard, kFame);
// Two dialogs share kFame, so a changed name in it must suit both.
DRAWN_LAYOUT(CFBattleFieldServerFightResultListDlg, kBoard, kFame);

// This board and the next two give no name for own, so they name no control for the strip between
// list and page buttons.
static constexpr auto kDungeon = Board({ u"statictext_dunname", u"combobox_induntype", u"listbox_rankguildlist",
    u"button_priv", u"statictext_pageset", u"button_next" });
DRAWN_LAYOUT(CFDungeonRankListDlg, kBoard, kDungeon);

static constexpr auto kPerson = Board({ u"statictext_personindunname", u"combobox_personinduntype",
    u"listbox_personindunrank", u"button_prev", u"statictext_page", u"button_next" });
DRAWN_LAYOUT(CFPersonIndunRankListDlg, kBoard, kPerson);

static constexpr auto kRaid = Board({ u"statictext_raidgroupindunname", u"combobox_raidgroupinduntype",
    u"listbox_raidgroupindunrank", u"button_prev", u"statictext_page", u"button_next" });
DRAWN_LAYOUT(CFRaidGroupIndunRankListDlg, kBoard, kRaid);

// Two choices and a second button stand in the top row, so Board does not fit. Without a line
// below the list, the list reaches down to 446 instead of 420. Text 8980 on the detail button is
// also the title of the window that follows.
static constexpr ControlPlace kBattlefield[] = {
    { .name = u"statictext_area", .place = { 8, 6, 78, 26 }, .color = kGrey, .text = 8978 },
    { .name = u"combobox_areatype", .place = { 82, 5, 262, 27 } },
    { .name = u"statictext_mission", .place = { 272, 6, 342, 26 }, .color = kGrey, .text = 8979 },
    { .name = u"combobox_missiontype", .place = { 346, 5, 526, 27 } },
    { .name = u"button_search", .place = { 536, 4, 636, 28 }, .text = 8977 },
    { .name = u"button_detailsearch", .place = { 642, 4, 762, 28 }, .text = 8980 },
    { .name = u"listbox_rank", .place = { 6, 34, 764, 446 }, .fontSize = 13, .rowHeight = 18 },
    { .name = u"button_prev", .place = { 320, 452, 350, 474 }, .text = 9803 },
    { .name = u"statictext_page", .place = { 352, 452, 412, 474 } },
    { .name = u"button_next", .place = { 414, 452, 444, 474 }, .text = 9804 },
};
DRAWN_LAYOUT(CFBattleFieldRankListDlg, kBoard, kBattlefield);

// Names run across before they run down: perRow 3 sends the fourth to the start of the next row.
// The fifth stands in the second column of the second row, at 40 + 124 = 164 and 36 + 22 = 58. The
// party labels step down by the same 22, which keeps each beside its row. Ten rows fit into the
// height of 268.
static constexpr ControlPlace kParty[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 8980 },
    { .name = u"statictext_party%d", .place = { 10, 36, 34, 56 }, .step = { 0, 22 }, .color = kGrey },
    { .name = u"statictext_charname%d",
        .place = { 40, 36, 160, 56 },
        .step = { 124, 0 },
        .fontSize = 13,
        .perRow = 3,
        .rowStep = { 0, 22 } },
};
DRAWN_LAYOUT(CFBattleFieldRankListDetailDlg, { { 420, 268 }, { 20, 236 } }, kParty);

static constexpr ControlPlace kOwn[] = {
    { .name = u"radiobutton_guildcheck", .place = { 8, 6, 108, 26 }, .text = 666 },
    { .name = u"radiobutton_checknation", .place = { 112, 6, 212, 26 }, .text = 1319 },
    { .name = u"combobox_rankinduntype", .place = { 220, 5, 440, 27 } },
    { .name = u"button_searchindun", .place = { 450, 4, 550, 28 }, .text = 8977 },
    { .name = u"colorstatic_listguildinfor", .place = { 8, 36, 762, 56 } },
    { .name = u"listbox_clearinfor", .place = { 6, 62, 764, 474 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFDungeonRankMyListDlg, kBoard, kOwn);

// --- The ranks' keeper -----------------------------------------------------------------------------------------------

static constexpr ControlPlace kKeeper[] = {
    { .name = u"statictext_guilaondunTtle", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 8981 },
    { .name = u"editbox_rankexplain", .place = { 12, 34, 428, 54 }, .fontSize = 13, .text = 1849 },
    { .name = u"button_guildrank", .place = { 12, 60, 132, 82 }, .art = &kTabArt, .fontSize = 13, .text = 8968 },
    { .name = u"button_nationrank", .place = { 136, 60, 256, 82 }, .art = &kTabArt, .fontSize = 13, .text = 8969 },
    { .name = u"button_guildinfo", .place = { 260, 60, 380, 82 }, .art = &kTabArt, .fontSize = 13, .text = 8970 },
    { .name = u"imagestatic_childpos", .place = { 10, 84, 430, 440 }, .art = &kNoArt },
};
// This window goes by the number 294 instead of a dialog class. Its tabs carry the texts 8968 to
// 8970, as three of the hall's tabs do.
DRAWN_LAYOUT_OF(294, { { 440, 450 }, { 50, 50 } }, kKeeper);

// Equals the keeper's imagestatic_childpos: 430 - 10 = 420 wide and 440 - 84 = 356 high.
static constexpr WindowPlace kKeepersBoard{ { 420, 356 }, {}, &kPanelArt };
// The control names are those of kDungeon, placed for a page 350 narrower and without a search
// button.
static constexpr ControlPlace kRanking[] = {
    { .name = u"statictext_dunname", .place = { 8, 6, 98, 26 }, .color = kGrey, .text = 8976 },
    { .name = u"combobox_induntype", .place = { 102, 5, 322, 27 } },
    { .name = u"listbox_rankguildlist", .place = { 6, 34, 414, 322 }, .fontSize = 13 },
    { .name = u"button_priv", .place = { 150, 328, 180, 350 }, .text = 9803 },
    { .name = u"statictext_pageset", .place = { 182, 328, 238, 350 } },
    { .name = u"button_next", .place = { 240, 328, 270, 350 }, .text = 9804 },
};
DRAWN_LAYOUT(CFIndunRankingDlg, kKeepersBoard, kRanking);

// The control names are those of kOwn. There the search button ends at 550, but this page is 420
// wide, so the choice and the button move to a second row and the list begins at 84 instead of 62.
static constexpr ControlPlace kGuildInform[] = {
    { .name = u"radiobutton_guildcheck", .place = { 8, 6, 98, 26 }, .text = 666 },
    { .name = u"radiobutton_checknation", .place = { 102, 6, 192, 26 }, .text = 1319 },
    { .name = u"combobox_rankinduntype", .place = { 8, 31, 228, 53 } },
    { .name = u"button_searchindun", .place = { 236, 30, 336, 54 }, .text = 8977 },
    { .name = u"colorstatic_listguildinfor", .place = { 8, 60, 412, 80 }, .fontSize = 13 },
    { .name = u"listbox_clearinfor", .place = { 6, 84, 414, 350 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFGuildInformDlg, kKeepersBoard, kGuildInform);
