// Mercenaries at home: those who live there, train there, or take up work.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/HouseArt.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/housing/CFHouseChangeSolConfirmDlg.h"
#include "dialogs/housing/CFHouseChangeSolDlg.h"
#include "dialogs/housing/CFHouseChangeSolResultInfoDlg.h"
#include "dialogs/housing/CFHousePullSolDlg.h"
#include "dialogs/housing/CFHouseSolHuntChangeDlg.h"
#include "dialogs/housing/CFHouseSolHuntDlg.h"
#include "dialogs/housing/CFHouseSolHuntRemove.h"
#include "dialogs/housing/CFHouseSolTrainingDlg.h"

using namespace demo;

// Fixes at compile time where the controls of eight mercenary windows stand. Each constexpr table
// lists one window's controls, and DRAWN_LAYOUT ties that table to its dialog class with a window
// size and, for some, a position. A name with %d stands for a numbered family: the entry gives the
// first member's rectangle and step shifts each later one. Small helpers build the repeated
// entries, adding the window's own margins, so a rectangle passed to a helper may be relative
// while one written out in a table is absolute.
static constexpr ControlPlace Title(std::u16string_view name, int32_t text = 0)
{
    // A text of 0 is for headings that get no fixed wording from the table, such as the one in
    // kTraining.
    return { .name = name, .place = { 12, 4, 300, 26 }, .color = kGold, .fontSize = 16, .text = text };
}

// --- Who has moved in ------------------------------------------------------------------------------------------------

static constexpr ControlPlace kMovedIn[] = {
    Title(u"statictext_title", 10005),
    { .name = u"imagestatic_face", .place = { 16, 36, 80, 114 }, .art = &kNoArt },
    { .name = u"colorstatic_text", .place = { 92, 44, 304, 108 }, .fontSize = 15 },
    { .name = u"button_ok", .place = { 112, 122, 208, 146 }, .text = 22 },
};
// The button runs from 112 to 208, so its middle, 160, is half the window's width of 320. Change
// both together.
DRAWN_LAYOUT(CFHousePullSolDlg, { { 320, 158 }, { 352, 300 } }, kMovedIn);

// --- Training --------------------------------------------------------------------------------------------------------

static constexpr Point kCard = { 118, 0 }, kNextCards = { 0, 140 };
// Places a control by its offset from the corner of a mercenary's card, so everything on a card
// moves with it and shares the same step to the next card.
static constexpr ControlPlace OnCard(std::u16string_view name, Rect place, const Art* art = nullptr, int32_t text = 0)
{
    // The first card's corner is 12, 62. The picture given as { 26, 4, 90, 82 } lands at { 38, 66,
    // 102, 144 }; the second is 118 further right at 156, and the fourth, after three in a row, is
    // back at 38 but 140 lower, at 206.
    return { .name = name,
        .place = { place.left + 12, place.top + 62, place.right + 12, place.bottom + 62 },
        .step = kCard,
        .art = art,
        .fontSize = 12,
        .text = text,
        .perRow = 3,
        .rowStep = kNextCards };
}
// imagestatic_bg0 is 354 by 420, exactly three cards of 118 across and three rows of 140 down. It
// has to be resized whenever kCard, kNextCards or the 12, 62 corner in OnCard changes.
static constexpr ControlPlace kParty[] = {
    Title(u"statictext_title", 6275),
    { .name = u"statictext_textselectparty",
        .place = { 12, 34, 90, 54 },
        .color = kGrey,
        .fontSize = 13,
        .text = 10015 },
    { .name = u"combobox_selectparty", .place = { 92, 33, 216, 55 } },
    { .name = u"colorstatic_limit", .place = { 226, 36, 366, 54 }, .fontSize = 13 },
    { .name = u"imagestatic_bg0", .place = { 12, 62, 366, 482 }, .art = &kTrainingPlacesArt },
    OnCard(u"imagestatic_solimg%d", { 26, 4, 90, 82 }, &kNoArt),
    OnCard(u"imagestatic_statusrepair%d", { 92, 4, 109, 21 }, &kNoArt),
    OnCard(u"button_solchange%d", { 0, 88, 112, 108 }),
    OnCard(u"button_changeequip%d", { 0, 110, 112, 130 }, nullptr, 10025),
    { .name = u"button_startsolhunt", .place = { 120, 486, 250, 512 }, .text = 10035 },
    { .name = u"button_repairall", .place = { 262, 486, 358, 512 }, .fontSize = 12, .text = 10605 },
};
// The left edge at 600 matters to the windows below: the ones for choosing, removing and training
// all end short of it, so the party stays in view beside them.
DRAWN_LAYOUT(CFHouseSolHuntDlg, { { 370, 522 }, { 600, 100 } }, kParty);

// A row's background is 71 high, which leaves a gap of 3. Six rows fit: the sixth starts at 58 + 5
// * 74 = 428 and ends at 499, just above the buttons at 507.
static constexpr int32_t kRow = 74;
// Everything numbered here steps by the same kRow, which keeps face, name, level and button on
// their own background. The third level text, for example, stands at 92 + 2 * 74 = 240.
static constexpr ControlPlace kChoice[] = {
    Title(u"statictext_title", 10045),
    { .name = u"radiobutton_listsol", .place = { 12, 34, 112, 52 }, .fontSize = 13, .text = 10055 },
    { .name = u"radiobutton_listsolhall", .place = { 118, 34, 218, 52 }, .fontSize = 13, .text = 10065 },
    { .name = u"radiobutton_listhousesol", .place = { 224, 34, 316, 52 }, .fontSize = 13, .text = 10075 },
    { .name = u"imagestatic_solbg%d", .place = { 10, 58, 312, 58 + 71 }, .step = { 0, kRow }, .art = &kTraineeArt },
    { .name = u"imagestatic_sol%d", .place = { 16, 62, 71, 125 }, .step = { 0, kRow }, .art = &kNoArt },
    { .name = u"statictext_solname%d", .place = { 84, 68, 230, 88 }, .step = { 0, kRow }, .color = kGold },
    { .name = u"statictext_sollevel%d", .place = { 84, 92, 150, 112 }, .step = { 0, kRow } },
    { .name = u"button_detailinfo%d",
        .place = { 226, 90, 304, 112 },
        .step = { 0, kRow },
        .fontSize = 12,
        .text = 10085 },
    { .name = u"button_prev", .place = { 12, 508, 42, 530 }, .text = 9716 },
    { .name = u"statictext_page", .place = { 46, 508, 104, 530 } },
    { .name = u"button_next", .place = { 108, 508, 138, 530 }, .text = 9717 },
    { .name = u"button_changehuntsol", .place = { 200, 507, 312, 531 }, .text = 10095 },
};
// Its right edge is 264 + 322 = 586, so it stands 14 to the left of the party window and level
// with its top.
DRAWN_LAYOUT(CFHouseSolHuntChangeDlg, { { 322, 540 }, { 264, 100 } }, kChoice);

// The three buttons carry the same text numbers as the three radio buttons in kChoice, so a change
// of wording reaches both windows.
static constexpr ControlPlace kLeaves[] = {
    Title(u"statictext_title", 4516),
    { .name = u"colorstatic_explain", .place = { 16, 36, 244, 54 }, .text = 10105 },
    { .name = u"button_changesol", .place = { 40, 60, 220, 84 }, .text = 10055 },
    { .name = u"button_changesolhall", .place = { 40, 90, 220, 114 }, .text = 10065 },
    { .name = u"button_changehousesol", .place = { 40, 120, 220, 144 }, .text = 10075 },
};
// It ends at 324 + 260 = 584, clear of the party window at 600.
DRAWN_LAYOUT(CFHouseSolHuntRemove, { { 260, 156 }, { 324, 260 } }, kLeaves);

// The tallest thing on a line is the 44 high item picture, so 46 leaves a gap of 2. Nine lines
// fit: the ninth picture ends at 33 + 8 * 46 + 44 = 445, above the buttons at 456.
static constexpr Point kNextLine = { 0, 46 };
static constexpr ControlPlace OnLine(std::u16string_view name, int32_t left, int32_t right, int32_t top = 10)
{
    // The top is counted from the first line's upper edge at 34. The default of 10 gives 44 to 62,
    // about the middle of the face beside it, and the second line follows at 90 to 108.
    return { .name = name, .place = { left, 34 + top, right, 52 + top }, .step = kNextLine, .fontSize = 13 };
}
// colorstatic_resultexp%d covers 190 to 506, the same stretch as the needed item, its number, its
// description and the money. The two sets can only be read if one is hidden while the other shows.
static constexpr ControlPlace kTraining[] = {
    Title(u"colorstatic_title"),
    { .name = u"imagestatic_face%d", .place = { 12, 34, 46, 76 }, .step = kNextLine, .art = &kNoArt },
    { .name = u"colorstatic_solinfo%d", .place = { 56, 36, 180, 76 }, .step = kNextLine, .fontSize = 13 },
    { .name = u"imagestatic_reqitem%d", .place = { 190, 33, 234, 77 }, .step = kNextLine, .art = &kNoArt },
    OnLine(u"colorstatic_reqitemnum%d", 240, 262),
    OnLine(u"colorstatic_reqitemdesc%d", 264, 360),
    OnLine(u"colorstatic_reqmoney%d", 364, 506),
    OnLine(u"colorstatic_resultexp%d", 190, 506),
    { .name = u"button_startsoltraining", .place = { 130, 456, 250, 480 } },
    { .name = u"button_close", .place = { 266, 456, 386, 480 }, .text = 3317 },
};
DRAWN_LAYOUT(CFHouseSolTrainingDlg, { { 516, 490 }, { 78, 110 } }, kTraining);

// --- Work ------------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kWork[] = {
    Title(u"statictext_title", 10115),
    { .name = u"button_input", .place = { 10, 34, 194, 56 }, .art = &kTabArt, .fontSize = 13, .text = 10125 },
    { .name = u"button_output", .place = { 196, 34, 380, 56 }, .art = &kTabArt, .fontSize = 13, .text = 10135 },
    { .name = u"colorstatic_expain", .place = { 14, 64, 376, 104 }, .fontSize = 13 },
    { .name = u"statictext_NONAME2", .place = { 14, 108, 376, 126 }, .color = kGrey, .fontSize = 13 },
    { .name = u"listbox_changelist1", .place = { 10, 130, 380, 340 } },
    { .name = u"listbox_changelist2", .place = { 10, 130, 380, 340 } },
    { .name = u"button_change", .place = { 130, 350, 260, 374 } },
};
// Both lists have the same rectangle, one for each of the two tabs above, so only one should be
// visible at a time. The tabs, 184 wide with 2 between them, together span the lists' width from
// 10 to 380.
DRAWN_LAYOUT(CFHouseChangeSolDlg, { { 390, 386 } }, kWork);

// The sign between the portraits reuses text 9717, which the next-page button in kChoice also
// carries. The fee is split into a grey caption and a separate value beside it.
static constexpr ControlPlace kSure[] = {
    { .name = u"colorstatic_title", .place = { 12, 5, 250, 25 }, .color = kGold, .fontSize = 16 },
    { .name = u"imagestatic_portrait1", .place = { 46, 40, 110, 118 }, .art = &kNoArt },
    { .name = u"colorstatic_explain", .place = { 134, 70, 166, 90 }, .fontSize = 18, .text = 9717 },
    { .name = u"imagestatic_portrait2", .place = { 180, 40, 244, 118 }, .art = &kNoArt },
    { .name = u"colorstatic_confirmMsg", .place = { 16, 126, 284, 164 } },
    { .name = u"statictext_feeTitle", .place = { 16, 168, 160, 188 }, .color = kGrey },
    { .name = u"statictext_fee", .place = { 164, 168, 284, 188 } },
    { .name = u"button_changeemployee", .place = { 44, 196, 144, 220 } },
    { .name = u"button_cancel", .place = { 156, 196, 256, 220 }, .text = 24 },
};
// The two buttons, 44 to 144 and 156 to 256, lie evenly about 150, the middle of the window.
DRAWN_LAYOUT(CFHouseChangeSolConfirmDlg, { { 300, 232 } }, kSure);

// The large field from 60 to 330 has no picture of its own here, and the two explanations keep
// clear of it, one ending at 54 and the other starting at 336.
static constexpr ControlPlace kNewJob[] = {
    Title(u"statictext_title"),
    { .name = u"colorstatic_explain1", .place = { 16, 34, 309, 54 }, .color = kGold },
    { .name = u"colorstatic_AniBG", .place = { 10, 60, 315, 330 }, .art = &kNoArt },
    { .name = u"colorstatic_explain2", .place = { 16, 336, 309, 374 }, .fontSize = 13 },
    { .name = u"button_ok", .place = { 112, 380, 212, 404 }, .text = 22 },
};
DRAWN_LAYOUT(CFHouseChangeSolResultInfoDlg, { { 325, 414 } }, kNewJob);
