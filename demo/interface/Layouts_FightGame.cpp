// The fight game: bets, bracket, and the small window beside the menu.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "dialogs/pvp/CFFightGameDlg.h"
#include "dialogs/pvp/CFFightGamePopUp.h"
#include "dialogs/pvp/CFListOfMatchDlg.h"

using namespace demo;

// Its 620 by 430 is exactly the place of the frame in kBracket, 10 to 630 and 34 to 464. The
// portraits there are set by hand to fit this drawing, so a new picture means new places.
static constexpr Art kBracketArt{ u"DUI/Demo/Bracket.tga", 620, 430, false };
// The size equals the place of imagestatic_bg in kBets, 4 to 378 and 108 to 546.
static constexpr Art kBoardArt{ u"DUI/Interface/FightGame_374X438_00_000_OneBG.tga", 374, 438, false };

// It must be constexpr, because the constexpr table below calls it. The name is only a view, so
// pass a literal, which lives as long as the program.
static constexpr ControlPlace Tab(std::u16string_view name, int32_t place, int32_t text)
{
    // Tabs are 92 wide and start every 94 pixels, which leaves a gap of 2. Place 2 gives 4 + 188 =
    // 192 to 96 + 188 = 284. Place 3 ends at 378, so in a window of 382 there is no room for a
    // fifth.
    return { .name = name, .place = { 4 + 94 * place, 34, 96 + 94 * place, 58 }, .art = &kTabArt, .text = text };
}

// Two pages share this space: listbox_myinfo, 116 to 462, lies over the search row, the betting
// list and the money rows. The table does not say which are visible, so that choice belongs to
// other code, and a control added here must join one page or the other. Text 8044 follows both
// sums, so the two rows always show the same word.
static constexpr ControlPlace kBets[] = {
    { .name = u"statictext_title", .place = { 12, 4, 324, 24 }, .color = kGold },
    Tab(u"button_win", 0, 1407),
    Tab(u"button_exacta", 1, 1408),
    Tab(u"button_quinella", 2, 1409),
    Tab(u"button_myinfo", 3, 8004),
    { .name = u"colorstatic_explain", .place = { 6, 64, 378, 104 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"imagestatic_bg", .place = { 4, 108, 378, 546 }, .art = &kBoardArt },
    { .name = u"statictext_player", .place = { 8, 112, 72, 134 }, .color = kDimText, .text = 8014 },
    { .name = u"combobox_player", .place = { 74, 112, 204, 134 } },
    { .name = u"button_search", .place = { 210, 111, 290, 135 }, .text = 8024 },
    { .name = u"button_reload", .place = { 294, 111, 374, 135 }, .text = 9817 },
    { .name = u"listbox_battinginfo", .place = { 10, 146, 372, 340 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_prev", .place = { 130, 346, 160, 368 }, .text = 9803 },
    { .name = u"statictext_page", .place = { 162, 346, 222, 368 } },
    { .name = u"button_next", .place = { 224, 346, 254, 368 }, .text = 9804 },
    { .name = u"statictext_money", .place = { 14, 390, 122, 412 }, .color = kDimText, .text = 8034 },
    { .name = u"editbox_money", .place = { 128, 390, 248, 412 } },
    { .name = u"statictext_gold1", .place = { 254, 390, 292, 412 }, .color = kDimText, .text = 8044 },
    { .name = u"statictext_formoneytitle", .place = { 14, 418, 122, 440 }, .color = kDimText, .text = 8054 },
    { .name = u"statictext_formoney", .place = { 128, 418, 244, 440 }, .color = kGold },
    { .name = u"statictext_gold2", .place = { 254, 418, 292, 440 }, .color = kDimText, .text = 8044 },
    { .name = u"button_batting", .place = { 296, 402, 368, 428 }, .text = 8064 },
    { .name = u"listbox_myinfo", .place = { 10, 116, 372, 462 }, .art = &kNoArt, .fontSize = 13, .rowHeight = 36 },
    { .name = u"button_reloadmyinfo", .place = { 278, 474, 378, 498 }, .text = 9817 },
    { .name = u"button_programs", .place = { 4, 474, 144, 498 }, .text = 8074 },
};
// Narrow: notices begin right of it.
DRAWN_LAYOUT(CFFightGameDlg, { { 382, 508 }, { 40, 90 } }, kBets);

// The tree narrows upwards around x = 320, the middle of the Winner. The finals are centred on 165
// and 475, and the semifinals step by 155 from 58, so number 3 spans 523 to 581. Each portrait has
// a button of the same rectangle without art; move both or clicks miss the picture. The seven
// battleview buttons are written out since their rows hold one, two and four; the last four repeat
// the semifinal columns 58, 213, 368 and 523. Names are plain strings, which the compiler cannot
// check against the dialog.
static constexpr ControlPlace kBracket[] = {
    { .name = u"statictext_MatchTitle", .place = { 12, 4, 400, 24 }, .color = kGold, .text = 8074 },
    { .name = u"imagestatic_Listofmatch_Frame", .place = { 10, 34, 630, 464 }, .art = &kBracketArt },
    { .name = u"imagestatic_Winner", .place = { 291, 40, 349, 111 }, .art = &kNoArt },
    { .name = u"imagestatic_Final_left", .place = { 136, 146, 194, 217 }, .art = &kNoArt },
    { .name = u"imagestatic_Final_right", .place = { 446, 146, 504, 217 }, .art = &kNoArt },
    { .name = u"imagestatic_SemiFinal_%d", .place = { 58, 258, 116, 329 }, .step = { 155, 0 }, .art = &kNoArt },
    { .name = u"imagestatic_QuarterFinal_%d", .place = { 20, 370, 78, 441 }, .step = { 77, 0 }, .art = &kNoArt },
    { .name = u"button_Winner", .place = { 291, 40, 349, 111 }, .art = &kNoArt },
    { .name = u"button_FInalLeft", .place = { 136, 146, 194, 217 }, .art = &kNoArt },
    { .name = u"button_FInalRight", .place = { 446, 146, 504, 217 }, .art = &kNoArt },
    { .name = u"button_SemiFinal_%d", .place = { 58, 258, 116, 329 }, .step = { 155, 0 }, .art = &kNoArt },
    { .name = u"button_QuarterFinal_%d", .place = { 20, 370, 78, 441 }, .step = { 77, 0 }, .art = &kNoArt },
    { .name = u"button_battleview1", .place = { 291, 170, 349, 192 }, .text = 8947 },
    { .name = u"button_battleview2", .place = { 136, 282, 194, 304 }, .text = 8947 },
    { .name = u"button_battleview3", .place = { 446, 282, 504, 304 }, .text = 8947 },
    { .name = u"button_battleview4", .place = { 58, 446, 116, 468 }, .text = 8947 },
    { .name = u"button_battleview5", .place = { 213, 446, 271, 468 }, .text = 8947 },
    { .name = u"button_battleview6", .place = { 368, 446, 426, 468 }, .text = 8947 },
    { .name = u"button_battleview7", .place = { 523, 446, 581, 468 }, .text = 8947 },
    { .name = u"button_refresh", .place = { 540, 36, 630, 60 }, .text = 9817 },
};
// The frame leaves 10 pixels at either side of the 640. The title's text 8074 also labels
// button_programs in kBets.
DRAWN_LAYOUT(CFListOfMatchDlg, { { 640, 476 }, { 190, 130 } }, kBracket);

static constexpr ControlPlace kPopUp[] = {
    { .name = u"statictext_fightgametitle", .place = { 12, 4, 230, 24 }, .color = kGold },
    { .name = u"statictext_fgpopuptime", .place = { 12, 32, 248, 52 }, .fontSize = 13 },
    { .name = u"listbox_fglocpc", .place = { 10, 56, 250, 146 }, .fontSize = 13 },
    { .name = u"button_selectwarp", .place = { 12, 154, 126, 178 }, .text = 8987 },
    { .name = u"button_remotebatting", .place = { 134, 154, 248, 178 }, .text = 8084 },
};
// Two buttons of 114, a gap of 8 and a margin of 12 at each end make up the width of 260.
DRAWN_LAYOUT(CFFightGamePopUp, { { 260, 188 }, { 500, 300 } }, kPopUp);
