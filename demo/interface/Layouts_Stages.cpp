// The stages that a party climbs: the application, what is called out, and the result.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/StageArt.h"
#include "dialogs/event/CFPSApplyDlg.h"
#include "dialogs/event/CFPSResultDlg.h"
#include "dialogs/event/FPopStageClearAlarmDlg.h"
#include "dialogs/event/FPopStageDashBoardDlg.h"
#include "dialogs/event/FPopStageEndAlarmDlg.h"
#include "dialogs/event/FPopStagePartyAlarmDlg.h"

using namespace demo;

// Lays out the windows of a climb in the order a party meets them: the application, the board and
// the short calls during it, then the result. The calls sit in fixed places, one under the other,
// so that several can be open at once without covering each other. The result is built from small
// helpers that turn a place, a row or a member's number into a rectangle; distances repeated
// between them have to stay equal. Long explanations carry DT_WORDBREAK so that they wrap.
static constexpr ControlPlace kApply[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 26 }, .color = kGold, .fontSize = 16 },
    { .name = u"imagestatic_explain", .place = { 10, 34, 310, 218 }, .art = &kPanelArt },
    { .name = u"statictext_explain", .place = { 18, 40, 302, 112 }, .fontSize = 13, .format = DT_WORDBREAK },
    { .name = u"statictext_psexplain",
        .place = { 18, 120, 302, 180 },
        .color = kDimText,
        .fontSize = 13,
        .format = DT_WORDBREAK },
    { .name = u"colorstatic_waitcount", .place = { 18, 188, 302, 210 }, .color = kGold },
    { .name = u"button_apply", .place = { 12, 226, 104, 250 }, .text = 31101 },
    { .name = u"button_cancel", .place = { 108, 226, 208, 250 }, .text = 31111 },
    { .name = u"button_help", .place = { 212, 226, 308, 250 }, .text = 9255 },
};
DRAWN_LAYOUT(CFPSApplyDlg, { { 320, 260 } }, kApply);

// The three captions meet edge to edge at 81 and 206, and so mark out columns of 75, 125 and 125
// pixels over the list. The list's own columns have to keep the same widths.
static constexpr ControlPlace kBoard[] = {
    { .name = u"imagestatic_listback", .place = { 4, 44, 336, 114 }, .art = &kPanelArt },
    { .name = u"statictext_title", .place = { 4, 3, 336, 23 }, .color = kGold },
    { .name = u"statictext_rank", .place = { 6, 24, 81, 42 }, .color = kDimText, .fontSize = 13 },
    { .name = u"statictext_charname", .place = { 81, 24, 206, 42 }, .color = kDimText, .fontSize = 13 },
    { .name = u"statictext_contribution", .place = { 206, 24, 331, 42 }, .color = kDimText, .fontSize = 13 },
    { .name = u"listbox_dashboard", .place = { 6, 48, 334, 112 }, .art = &kNoArt, .fontSize = 13 },
};
// From 180 the board reaches down to 298, which leaves 12 pixels above the next window at 310.
DRAWN_LAYOUT(FPopStageDashBoardDlg, { { 340, 118 }, { 60, 180 }, &kSheetArt }, kBoard);

// Below the notices, which come from above the middle on, and the board.
static constexpr ControlPlace kFound[] = {
    { .name = u"colorstatic_alarm", .place = { 8, 8, 232, 32 }, .color = kGold },
};
// Ends at 350, 12 above the call for a cleared stage. 392 + 240 / 2 = 512 gives it the same middle
// as the two calls below.
DRAWN_LAYOUT(FPopStagePartyAlarmDlg, { { 240, 40 }, { 392, 310 }, &kSheetArt }, kFound);

static constexpr ControlPlace kCleared[] = {
    { .name = u"colorstatic_alarm", .place = { 10, 12, 350, 40 }, .color = kGold, .fontSize = 20 },
};
// Runs from 362 to 414, and the closing call begins at 418. Made taller by more than 4 pixels, it
// would cover that one.
DRAWN_LAYOUT(FPopStageClearAlarmDlg, { { 360, 52 }, { 332, 362 }, &kSheetArt }, kCleared);

static constexpr ControlPlace kEnd[] = {
    { .name = u"imagestatic_back", .place = { 0, 0, 360, 70 }, .art = &kSheetArt },
    { .name = u"statictext_title", .place = { 10, 8, 350, 30 }, .color = kGold, .fontSize = 18 },
    { .name = u"colorstatic_alarm", .place = { 10, 36, 350, 60 } },
};
// imagestatic_back fills the whole 360 by 70 and brings the sheet, so the window takes kNoArt,
// unlike the calls above. Both sizes have to change together.
DRAWN_LAYOUT(FPopStageEndAlarmDlg, { { 360, 70 }, { 332, 418 }, &kNoArt }, kEnd);

// --- The result ------------------------------------------------------------------------------------------------------

static constexpr ControlPlace Headline(std::u16string_view back, int32_t place)
{
    // Places count from 0. Panels are 134 wide and 142 apart, so place 2 runs from 300 to 434 with
    // 8 pixels between neighbours.
    return { .name = back, .place = { 16 + 142 * place, 40, 150 + 142 * place, 112 }, .art = &kPanelArt };
}
static constexpr ControlPlace HeadlineName(std::u16string_view name, int32_t place)
{
    // Four pixels in from the panel on each side, with the same distance of 142 as Headline;
    // change one and the captions slide off their panels.
    return { .name = name,
        .place = { 20 + 142 * place, 46, 146 + 142 * place, 66 },
        .color = kDimText,
        .fontSize = 13,
        .format = kLineCentre };
}
static constexpr ControlPlace HeadlineValue(std::u16string_view name, int32_t place)
{
    // Sits under the caption, from 72 to 104, within the panel that ends at 112. It keeps the
    // caption's left and right edges.
    return { .name = name, .place = { 20 + 142 * place, 72, 146 + 142 * place, 104 }, .color = kGold, .fontSize = 22 };
}
// Makes one line of the members' table; the %d in the name and the step of 130 spread it over the
// columns.
static constexpr ControlPlace ByMember(std::u16string_view name, int32_t row, Color color)
{
    // Lines are 20 tall and 22 apart, so row 1 is 398 to 418 and row 2 is 420 to 440, the same
    // heights as their captions on the left. The third member's column ends at 200 + 2 * 130 + 120
    // = 580, inside the window's 600.
    return { .name = name,
        .place = { 200, 376 + 22 * row, 320, 396 + 22 * row },
        .step = { 130, 0 },
        .color = color,
        .fontSize = 13 };
}
static constexpr ControlPlace Key(std::u16string_view name, int32_t member, const Art& art) // whose colour it is
{
    // Two pixels in from either side of the member's column: member 1 gives 332 to 448 in a column
    // from 330 to 450. The 130 has to match the step in ByMember. Only the art's address is kept,
    // so it must be an object that outlives the table, not a temporary.
    return { .name = name, .place = { 202 + 130 * member, 397, 318 + 130 * member, 401 }, .art = &art };
}

// The gage and its three coloured bars share one rectangle, so the table alone does not part them;
// each bar's share has to be set when the result is shown. Orange, blue and green belong to
// members 1, 2 and 3, as the Key entries say, and the two lists have to agree. The bars' 425
// pixels are five times the 85 of imagestatic_graphbox, and both start at 150.
static constexpr ControlPlace kResult[] = {
    { .name = kCaption, .place = { 12, 4, 400, 24 }, .color = kGold, .text = 79213 },
    Headline(u"imagestatic_totalplaytime", 0),
    Headline(u"imagestatic_stageclear", 1),
    Headline(u"imagestatic_bosskill", 2),
    HeadlineName(u"colorstatic_totalplaytime", 0),
    HeadlineName(u"colorstatic_stageclear", 1),
    HeadlineName(u"colorstatic_bosskill", 2),
    HeadlineValue(u"statictext_totalplaytime", 0),
    HeadlineValue(u"statictext_stageclear", 1),
    HeadlineValue(u"statictext_bosskill", 2),
    { .name = u"imagestatic_graphbox", .place = { 150, 176, 235, 304 }, .art = &kGraphArt },
    { .name = u"imagestatic_gage", .place = { 150, 188, 575, 197 }, .art = &kNoArt },
    { .name = u"imagestatic_orange", .place = { 150, 188, 575, 197 }, .art = &kOrangeArt },
    { .name = u"imagestatic_blue", .place = { 150, 188, 575, 197 }, .art = &kBlueArt },
    { .name = u"imagestatic_green", .place = { 150, 188, 575, 197 }, .art = &kGreenArt },
    { .name = u"statictext_explan", .place = { 16, 182, 146, 202 }, .fontSize = 13 },
    { .name = u"statictext_percent", .place = { 140, 306, 170, 324 }, .color = kDimText, .fontSize = 12 },
    { .name = u"statictext_stageclearcoin", .place = { 16, 349, 195, 369 }, .color = kDimText },
    { .name = u"imagestatic_coin1", .place = { 199, 350, 219, 369 }, .art = &kChoiceArt, .part = { 1, 2, 15, 15 } },
    { .name = u"statictext_coinreward", .place = { 224, 349, 300, 369 }, .color = kGold },
    ByMember(u"statictext_partymember%d", 0, kGold),
    Key(u"imagestatic_partymember1", 0, kOrangeArt),
    Key(u"imagestatic_partymember2", 1, kBlueArt),
    Key(u"imagestatic_partymember3", 2, kGreenArt),
    ByMember(u"statictext_partyreward%d", 1, 0xFFE8E4D8),
    ByMember(u"statictext_partystageclear%d", 2, 0xFFE8E4D8),
    { .name = u"statictext_contributionreward", .place = { 16, 398, 195, 418 }, .color = kDimText },
    { .name = u"statictext_totalstageclear", .place = { 16, 420, 195, 440 }, .color = kDimText },
    { .name = u"button_quit", .place = { 250, 450, 350, 474 } },
};
// 212 + 600 / 2 = 512 centres it like the calls. The quit button, 250 to 350, is centred in turn
// on the window's own middle at 300.
DRAWN_LAYOUT(CFPSResultDlg, { { 600, 484 }, { 212, 130 } }, kResult);
