// A character moves to another world; mercenaries go from one character to another.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/EventArt.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/login/CFAccountSolTransDlg.h"
#include "dialogs/login/CFServerChangeDlg.h"

using namespace demo;

// Lays out the move of a character to another server and the transfer of mercenaries between
// characters. Both windows hold several stages or pages in one table, laid over the same ground,
// so their controls are meant to be seen in turns. Shared rectangles and the card helper keep the
// overlapping parts in line with each other.
static constexpr ControlPlace Nowhere(std::u16string_view name) { return { .name = name, .art = &kNoArt }; }
// Also used for the combo boxes of kTransfer, which pass 0 as their text.
static constexpr ControlPlace Button(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .fontSize = 13, .text = text };
}

// The warning, the checklist and the server list use both rectangles, and the name stage uses
// kHead. A change here therefore moves several stages together; the panel behind the name field
// repeats the left, top and right of kBody as literals and has to be changed by hand.
static constexpr Rect kHead{ 16, 64, 404, 84 }, kBody{ 12, 90, 408, 290 };

// The step marks move 100 to the right each time while their picture moves 30 along the art: the
// first shows 30 to 60, the second 60 to 90. The strip's first 30 are thus left out.
static constexpr ControlPlace kMove[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 17842 },
    Nowhere(u"imagestatic_titleleft"),
    Nowhere(u"imagestatic_titleright"),
    { .name = u"imagestatic_adjustbg", .place = { 420, 64, 578, 292 }, .art = &kPanelArt },
    Nowhere(u"imagestatic_stepborderBG"),
    { .name = u"imagestatic_step%d",
        .place = { 46, 32, 66, 58 },
        .step = { 100, 0 },
        .art = &kClockArt,
        .part = { 30, 0, 60, 40 },
        .partStep = { 30, 0 } },
    { .name = u"colorstatic_warningTitle", .place = kHead, .color = kGold },
    { .name = u"colorstatic_Warning", .place = kBody },
    { .name = u"colorstatic_checklistTitle", .place = kHead, .color = kGold },
    { .name = u"listbox_CheckList", .place = kBody },
    { .name = u"colorstatic_serverlistTitle", .place = kHead, .color = kGold },
    { .name = u"listbox_SEVERLIST", .place = kBody },
    { .name = u"colorstatic_Notice", .art = &kNoArt },
    { .name = u"imagestatic_DupNamebg", .place = { 12, 90, 408, 190 }, .art = &kPanelArt },
    { .name = u"colorstatic_nameTitle", .place = kHead, .color = kGold, .text = 17852 },
    { .name = u"statictext_name", .place = { 24, 108, 84, 130 }, .text = 17862 },
    { .name = u"editbox_charname", .place = { 88, 108, 270, 132 } },
    Button(u"button_checkdupid", { 278, 107, 396, 133 }, 17872),
    { .name = u"colorstatic_nameNote", .place = { 24, 144, 396, 184 }, .fontSize = 13, .text = 17882 },
    Button(u"button_prev", { 12, 300, 102, 324 }, 17892),
    Button(u"button_next", { 106, 300, 196, 324 }, 17902),
    Button(u"button_changeServer", { 224, 300, 314, 324 }, 17912),
    Button(u"button_cancel", { 318, 300, 408, 324 }, 24),
};
DRAWN_LAYOUT(CFServerChangeDlg, { { 590, 334 } }, kMove);

// Four cards with gaps of 6 end at 14 + 3 * 128 + 122 = 520, which leaves 14 of the window's 534
// at the right.
static constexpr int32_t kCardWidth = 122, kCardHeight = 110;
// The parts of a card differ in place but share one step, so they stay together from card to card.
// After four cards the row moves down by 116: the fifth back stands at 14, 178. A second row ends
// at 288, just above the choices at 300, so eight cards fit.
static constexpr ControlPlace Card(std::u16string_view name, Rect place, const Art* art = nullptr)
{
    return { .name = name,
        .place = place,
        .step = { kCardWidth + 6, 0 },
        .art = art,
        .fontSize = 12,
        .perRow = 4,
        .rowStep = { 0, kCardHeight + 6 } };
}

// The cards, the list to receive from and the record list all start near the top and overlap. The
// picture's 49 to 101 centres it on a card from 14 to 136; it is a literal and does not follow
// kCardWidth. The two record headings take texts 17992 and 18002.
static constexpr ControlPlace kTransfer[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 17922 },
    Nowhere(u"imagestatic_title"),
    Nowhere(u"imagestatic_titletype"),
    Nowhere(u"tatictext_titletype"),
    Nowhere(u"imagestatic_solallback"),
    Nowhere(u"imagestatic_line"),
    Button(u"button_helper", { 456, 32, 520, 54 }, 9541),
    Button(u"button_send", { 12, 32, 112, 54 }, 17932),
    Button(u"button_recv", { 116, 32, 216, 54 }, 17942),
    Button(u"button_recode", { 220, 32, 320, 54 }, 17952),
    Card(u"button_solback%d", { 14, 62, 14 + kCardWidth, 62 + kCardHeight }),
    Card(u"imagestatic_soledge%d", { 0, 0, 0, 0 }, &kNoArt),
    Card(u"imagestatic_solimage%d", { 49, 66, 101, 118 }, &kNoArt),
    Card(u"colorstatic_solinfo%d", { 18, 122, 134, 168 }),
    { .name = u"colorstatic_sendchoice", .place = { 14, 300, 110, 320 }, .color = kGold, .text = 17962 },
    Button(u"combobox_optionchoice", { 14, 322, 178, 344 }, 0),
    Button(u"combobox_serverchoice", { 184, 322, 348, 344 }, 0),
    Button(u"combobox_charchoice", { 354, 322, 520, 344 }, 0),
    Nowhere(u"statictext_fee"),
    { .name = u"statictext_recvfromchar", .place = { 14, 62, 160, 82 }, .color = kGold, .text = 17972 },
    { .name = u"statictext_recvfromsol", .place = { 164, 62, 400, 82 }, .color = kGold, .text = 17982 },
    { .name = u"listbox_recvsol", .place = { 12, 86, 522, 240 }, .fontSize = 13, .rowHeight = 38 },
    Nowhere(u"imagestatic_recvback"),
    Nowhere(u"imagestatic_recvsoledge%s"),
    { .name = u"imagestatic_recvsolimage", .place = { 14, 252, 78, 316 }, .art = &kNoArt },
    { .name = u"colorstatic_recvsolexplain", .place = { 90, 258, 400, 310 } },
    { .name = u"statictext_recodetext%d",
        .place = { 14, 62, 200, 82 },
        .step = { 230, 0 },
        .color = kGold,
        .text = 17992,
        .textStep = 10 },
    { .name = u"listbox_recodelist", .place = { 12, 86, 522, 340 }, .fontSize = 12, .rowHeight = 36 },
    Nowhere(u"imagestatic_recodeback"),
    Button(u"button_reflesh", { 14, 354, 114, 378 }, 9817),
    Button(u"button_sendrecv", { 400, 354, 520, 378 }, 18012),
};
DRAWN_LAYOUT(CFAccountSolTransDlg, { { 534, 390 }, { 200, 100 } }, kTransfer);
