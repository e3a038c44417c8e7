// All about the player's person: what he owns, his points, his titles.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "dialogs/community/CFFavoriteMainDlg.h"
#include "dialogs/community/CFFavoriteSubAddUpdateDlg.h"
#include "dialogs/community/CFFavoriteSubDelDlg.h"
#include "dialogs/community/CFFavoriteSubNameUpdateDlg.h"
#include "dialogs/mercenary/CFFortuneInfoDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "dialogs/mercenary/CFPointInfoDlg.h"
#include "dialogs/mercenary/CFTitleInfoDlg.h"
#include "dialogs/pvp/CFTournamentInfoDlg.h"

using namespace demo;

// Lays out the player's window with its row of tabs, four pages of one common size, the list of
// titles and three small windows for remembered places. The tables are compile-time constants, and
// the macro after each one joins it to a dialog class. Tab computes the place of a tab from its
// index, so the row stays even. The pages share kPage, whose size has to suit the room under the
// tabs. Control names are plain strings, so a changed letter still compiles.
static constexpr ControlPlace Tab(std::u16string_view name, int32_t place, int32_t text)
{
    // Tabs are 96 wide and 98 apart, which leaves 2 between them. Index 0 spans 12 to 108 and
    // index 3 spans 306 to 402, inside a window 418 wide; a fifth tab would end at 500 and not
    // fit.
    return { .name = name, .place = { 12 + 98 * place, 36, 108 + 98 * place, 60 }, .art = &kTabArt, .text = text };
}

// imagestatic_pos is one unit in size and has no art, so it serves as a spot and not as a picture.
// A page of kPage's size put at 12, 66 ends at 406, 488, which is 12 short of the window's right
// and bottom edges.
static constexpr ControlPlace kPerson[] = {
    { .name = u"statictext_MainTitle", .place = { 40, 4, 378, 26 }, .color = kGold, .fontSize = 16, .text = 9220 },
    Tab(u"button_NormalInfo", 0, 9221),
    Tab(u"button_PointInfo", 1, 9222),
    Tab(u"button_GradeInfo", 2, 9223),
    Tab(u"button_BuffInfo", 3, 4355),
    { .name = u"imagestatic_pos", .place = { 12, 66, 13, 67 }, .art = &kNoArt },
};
DRAWN_LAYOUT(CFPersonalInfoDlg, { { 418, 500 }, { 40, 120 } }, kPerson);

// Four dialogs use this size, so a change reaches all of them. Their controls go as far as 384 to
// the right and 412 down, which is the least that has to fit.
static constexpr WindowPlace kPage{ { 394, 422 }, {}, &kPanelArt };

// The button_%s entry stands for a row: each next button moves 94 to the right and its text number
// grows by 10. Four fit, the last at 292 to 382 with text 79036; the next number, 79046, already
// belongs to checkbox_isuse. Two pairs share their room, listbox_uselist with colorstatic_explain
// and button_renewals with button_InDunReset, so showing both of a pair at once puts one over the
// other.
static constexpr ControlPlace kAssets[] = {
    { .name = u"statictext_currentmoney_title", .place = { 12, 10, 130, 30 }, .color = kDimText, .text = 9224 },
    { .name = u"statictext_currentmoney", .place = { 140, 10, 378, 30 }, .color = kGold },
    { .name = u"statictext_bankmoney_title", .place = { 12, 32, 130, 52 }, .color = kDimText, .text = 9225 },
    { .name = u"statictext_bankmoney", .place = { 140, 32, 378, 52 }, .color = kGold },
    { .name = u"combobox_Title", .place = { 12, 60, 192, 82 } },
    { .name = u"button_ComboUpdate", .place = { 198, 59, 284, 83 }, .text = 9226 },
    { .name = u"button_titlelist", .place = { 290, 59, 380, 83 }, .text = 9227 },
    { .name = u"statictext_market", .place = { 12, 92, 300, 112 }, .color = kGold, .text = 9228 },
    { .name = u"listbox_sellitem", .place = { 10, 114, 384, 232 } },
    { .name = u"button_%s",
        .place = { 10, 242, 100, 266 },
        .step = { 94, 0 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = 79006,
        .textStep = 10 },
    { .name = u"listbox_uselist", .place = { 10, 270, 384, 384 } },
    { .name = u"colorstatic_explain", .place = { 16, 276, 378, 380 }, .art = &kNoArt },
    { .name = u"checkbox_isuse", .place = { 12, 389, 180, 409 }, .fontSize = 13, .text = 79046 },
    { .name = u"button_renewals", .place = { 284, 387, 384, 411 }, .fontSize = 13, .text = 79056 },
    { .name = u"button_InDunReset", .place = { 264, 387, 384, 411 }, .fontSize = 13, .text = 8907 },
};
DRAWN_LAYOUT(CFFortuneInfoDlg, kPage, kAssets);

// The five parts of a row are separate entries, or four beside the heading, and stay level because
// each has the same step of 30. The title's text number grows by one per row from 9230, while the
// help button has no textStep and keeps 9242 throughout. Twelve rows use 9230 to 9241 and their
// last background ends at 64 + 11 * 30 = 394; a thirteenth would end at 424, below the page's 422.
static constexpr ControlPlace kPoints[] = {
    { .name = u"imagestatic_pointbg%s", .place = { 12, 38, 380, 64 }, .step = { 0, 30 }, .art = &kNoArt },
    { .name = u"statictext_title", .place = { 12, 10, 300, 30 }, .color = kGold, .text = 9222 },
    { .name = u"statictext_point_title_%d",
        .place = { 16, 40, 200, 62 },
        .step = { 0, 30 },
        .text = 9230,
        .textStep = 1 },
    { .name = u"statictext_PointView_%d", .place = { 210, 40, 320, 62 }, .step = { 0, 30 }, .color = kGold },
    { .name = u"button_help_%d", .place = { 350, 40, 376, 62 }, .step = { 0, 30 }, .text = 9242 },
};
DRAWN_LAYOUT(CFPointInfoDlg, kPage, kPoints);

// The last four entries form a panel that lies over the records, from 40, 40 to 384, 360. It
// crosses both record lists and the three tab buttons, so it has to be hidden for those to be
// reached. Its heading uses the same text number, 8982, as button_battlegradeinfo.
static constexpr ControlPlace kResults[] = {
    { .name = u"statictext_battlegrade", .place = { 12, 10, 72, 30 }, .color = kDimText, .text = 1370 },
    { .name = u"statictext_battlegradeinfo", .place = { 76, 10, 176, 30 }, .art = &kNoArt, .color = kGold },
    { .name = u"statictext_battlepoint", .place = { 180, 10, 240, 30 }, .color = kDimText, .text = 1840 },
    { .name = u"statictext_battlepointinfo", .place = { 244, 10, 304, 30 }, .color = kGold },
    { .name = u"button_battlegradeinfo", .place = { 310, 8, 384, 32 }, .fontSize = 13, .text = 8982 },
    { .name = u"statictext_tournamenrecord", .place = { 12, 40, 292, 60 }, .color = kGold, .text = 8983 },
    { .name = u"button_tournamentrecord", .place = { 310, 38, 384, 60 }, .fontSize = 13, .text = 9817 },
    { .name = u"listbox_tournamentrecord", .place = { 10, 64, 384, 224 }, .fontSize = 13 },
    { .name = u"button_normalleaguerecord",
        .place = { 10, 232, 130, 254 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = 8984 },
    { .name = u"button_bfteamleaguerecord",
        .place = { 134, 232, 254, 254 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = 1190 },
    { .name = u"button_bfteamleaguerecord1",
        .place = { 258, 232, 378, 254 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = 1191 },
    { .name = u"listbox_newrecord", .place = { 10, 256, 384, 412 }, .fontSize = 13 },
    { .name = u"imagestatic_gradeinfobg", .place = { 40, 40, 384, 360 }, .art = &kRimArt },
    { .name = u"statictext_gradeinfo", .place = { 52, 48, 300, 68 }, .color = kGold, .text = 8982 },
    { .name = u"button_gradeclose", .place = { 300, 46, 376, 68 }, .fontSize = 13, .text = 8906 },
    { .name = u"listbox_gradeinfo", .place = { 50, 74, 376, 352 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFTournamentInfoDlg, kPage, kResults);

// The list is 294 high with rows of 38, so seven whole rows fit and 28 is left over.
static constexpr ControlPlace kTitles[] = {
    { .name = u"statictext_MainTitle", .place = { 40, 4, 400, 26 }, .color = kGold, .text = 9243 },
    { .name = u"listbox_titlelist", .place = { 12, 36, 428, 330 }, .rowHeight = 38 },
    { .name = u"button_apply", .place = { 12, 340, 172, 366 }, .text = 9244 },
};
// Stands to the right of the player's window, which starts at 40 and is 418 wide: 458 plus a gap
// of 12 gives 470. Widening that window means moving this one.
DRAWN_LAYOUT(CFTitleInfoDlg, { { 440, 378 }, { 470, 160 } }, kTitles);

// The two numbered button columns have to match the rows of listbox_favorite. The list is 150 high
// with rows of 30, so it shows five, and the buttons step by the same 30. The fifth pair spans 158
// to 182, still inside the list's bottom at 186. Change rowHeight and both steps together.
static constexpr ControlPlace kFavorites[] = {
    { .name = u"colorstatic_title", .place = { 12, 10, 380, 30 }, .color = kGold, .text = 9968 },
    { .name = u"listbox_favorite", .place = { 10, 36, 236, 186 }, .rowHeight = 30 },
    { .name = u"button_teleport%d", .place = { 242, 38, 308, 62 }, .step = { 0, 30 }, .text = 9969 },
    { .name = u"button_automove%d", .place = { 312, 38, 384, 62 }, .step = { 0, 30 }, .text = 9970 },
    { .name = u"button_add", .place = { 10, 196, 130, 220 }, .text = 9971 },
    { .name = u"button_edit", .place = { 137, 196, 257, 220 }, .text = 9972 },
    { .name = u"button_del", .place = { 264, 196, 384, 220 }, .text = 9973 },
    { .name = u"colorstatic_info", .place = { 12, 232, 382, 412 }, .color = kDimText },
};
DRAWN_LAYOUT(CFFavoriteMainDlg, kPage, kFavorites);

// Title and subtitle carry no text number here, unlike in the two tables that follow, so their
// words have to be set by the dialog.
static constexpr ControlPlace kRemember[] = {
    { .name = u"colorstatic_title", .place = { 40, 4, 300, 26 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_subtitle", .place = { 16, 38, 324, 58 } },
    { .name = u"editbox_mapname", .place = { 16, 62, 324, 86 } },
    { .name = u"button_ok", .place = { 60, 100, 160, 124 }, .text = 9971 },
    { .name = u"button_cancel", .place = { 180, 100, 280, 124 }, .text = 24 },
};
// This size and position are repeated for the next two dialogs, so the three appear in the same
// spot. The middle is at 342 + 170 = 512.
DRAWN_LAYOUT(CFFavoriteSubAddUpdateDlg, { { 340, 138 }, { 342, 300 } }, kRemember);

// The name is typed into an imeedit control here, where the other two small windows have
// editbox_mapname in the same rectangle. The name has to keep matching the kind of control.
static constexpr ControlPlace kRenamePlace[] = {
    { .name = u"colorstatic_title", .place = { 40, 4, 300, 26 }, .color = kGold, .fontSize = 16, .text = 9972 },
    { .name = u"colorstatic_subtitle", .place = { 16, 38, 324, 58 }, .text = 9974 },
    { .name = u"imeedit_nameedit", .place = { 16, 62, 324, 86 } },
    { .name = u"button_ok", .place = { 60, 100, 160, 124 }, .text = 22 },
    { .name = u"button_cancel", .place = { 180, 100, 280, 124 }, .text = 24 },
};
DRAWN_LAYOUT(CFFavoriteSubNameUpdateDlg, { { 340, 138 }, { 342, 300 } }, kRenamePlace);

// Text 9973 serves as title and as the caption of button_ok, and it is also on button_del of the
// list, so rewording it changes all three.
static constexpr ControlPlace kForget[] = {
    { .name = u"colorstatic_title", .place = { 40, 4, 300, 26 }, .color = kGold, .fontSize = 16, .text = 9973 },
    { .name = u"colorstatic_subtitle", .place = { 16, 38, 324, 58 }, .text = 9975 },
    { .name = u"editbox_mapname", .place = { 16, 62, 324, 86 } },
    { .name = u"button_ok", .place = { 60, 100, 160, 124 }, .text = 9973 },
    { .name = u"button_cancel", .place = { 180, 100, 280, 124 }, .text = 24 },
};
DRAWN_LAYOUT(CFFavoriteSubDelDlg, { { 340, 138 }, { 342, 300 } }, kForget);
