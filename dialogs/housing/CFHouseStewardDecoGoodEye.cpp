/*
 * Lists, ten rows to a page, the placed pieces of furniture whose numbers SetGoodEyeList is given.
 * That method filters the numbers into pieces, goes back to the first page and has ShowRows fill
 * the controls; the page buttons run ShowRows again. Each drawing looks the records up anew by
 * number, so a piece that has left the house since then leaves its row hidden. Ask only sends a
 * request and leaves the rows as they are.
 */
#include "dialogs/housing/CFHouseStewardDecoGoodEye.h"

#include "dialogs/housing/StewardRows.h"
#include "dialogs/menu/HelpButton.h"
#include "game/cltClient.h"
#include "game/housing/HouseGuestMessages.h"
#include "game/housing/cltHousingManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"

const DialogLayout& CFHouseStewardDecoGoodEye::Layout() const
{
    using D = CFHouseStewardDecoGoodEye;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11745, u"imagestatic_back%d", Numbers{ 1, 2 }, kNoMouse),
        Unnamed<CDUIColorStatic>(11747, u"colorstatic_title", kNoMouse),
        Unnamed<CDUIButton>(11744, u"button_help", Help<194>),
        PageText<&D::pager>(11749, u"static_page"),
        PageButton<&D::pager, -1, &D::ShowRows>(11750, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowRows>(11751, u"button_next"),
        Unnamed<CDUIButton>(11752, u"button_ok", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(11753, u"button_refresh", Click<&D::Ask>),
        Bind<&D::slots>(11754, u"imagestatic_slot%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Select>),
        Bind<&D::icons>(11765, u"listview_deco%d", From(1), kNoMouse),
        Bind<&D::names>(11776, u"colorstatic_deconame%d", From(1), kNoMouse),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseStewardDlg/DLG_StewardDecoGoodEye.ddf",
        .dialog = u"dialog_steward_decostate",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseStewardDecoGoodEye, CFHouseStewardDecoGoodEye::kId);

// Drops numbers below 1, unknown pieces, pieces not placed and pieces without an item. Duplicates
// stay and take a row each.
void CFHouseStewardDecoGoodEye::SetGoodEyeList(std::span<const int16_t> numbers)
{
    pieces.clear();
    for (const int16_t number : numbers)
        if (const SofumRecord* const record = number > 0 ? House().FindSofum(number) : nullptr;
            record && record->isPlaced && House().GetItem(*record))
            pieces.push_back(number);
    if (pieces.empty())
        return CloseDialog();
    // The pager outlives a list, so without this a new list could open on the page last turned to.
    pager.page = 0;
    pager.SetCount(int32_t(pieces.size()), kRows);
    ShowRows();
    Show();
}

void CFHouseStewardDecoGoodEye::ShowRows()
{
    for (int32_t row = 0; row < kRows; row++)
    {
        // With First() at 10 and 12 pieces, rows 0 and 1 take pieces 10 and 11, and rows 2 to 9
        // are hidden.
        const auto at = size_t(row), number = size_t(pager.First() + row);
        const SofumRecord* const record = number < pieces.size() ? House().FindSofum(pieces[number]) : nullptr;
        for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ slots[at], icons[at], names[at] })
            part->SetVisible(record);
        if (!record)
            continue;
        ShowPiece(*record, *icons[at], *names[at]);
        // Turning the page drops the highlight, since no choice is stored.
        ShowRowChosen(*slots[at], false);
    }
}

void CFHouseStewardDecoGoodEye::Select(int32_t row)
{
    for (int32_t i = 0; i < kRows; i++)
        ShowRowChosen(*slots[size_t(i)], i == row);
}

void CFHouseStewardDecoGoodEye::Ask() { Send(PraisedPieces::kRequest, uint8_t(PraisedPieces::kList)); }
