/*
 * Keeps a filter window at the market's side and turns its rows into the effect part of a
 * MarketQuestion. Show resets the rows and docks the window, and Action keeps it docked or hides
 * it once the market is gone. The search button goes to the market, whose buying page reads the
 * rows back through GetFilters while this window is visible.
 */
#include "dialogs/town/CFMarketDetailSearchDlg.h"

#include "dialogs/town/CFMarketDlg.h"
#include "game/cltClient.h"
#include "game/starstone/cltStarStoneManager.h"
#include "game/town/MarketMessages.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

const DialogLayout& CFMarketDetailSearchDlg::Layout() const
{
    using D = CFMarketDetailSearchDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::kinds>(100, u"combobox_effecttype%d", From(1), Change<&D::OnKindChosen>),
        Bind<&D::min>(110, u"editbox_effectvaluemin%d", From(1), kDigits | kDisabled),
        Bind<&D::max>(120, u"editbox_effectvaluemax%d", From(1), kDigits | kDisabled),
        Bind<&D::corner>(130, u"statictext_position", kHidden),
        Unnamed<CDUIButton>(131, u"button_requestrefreshorder", Click<&D::SearchAgain>),
        Unnamed<CDUIButton>(132, u"button_closedlg", Click<&D::Hide>),
        Unnamed<CDUIButton>(kCloseButton, u"button_close", Click<&D::Hide>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Market/DLG_MarketDetailSearch.ddf",
        .dialog = u"dialog_marketdetailsearch",
        .controls = controls,
        .actionMs = 100,
        .hidden = true,
        .whole = true,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFMarketDetailSearchDlg, CFMarketDetailSearchDlg::kId);

void CFMarketDetailSearchDlg::OnCreate()
{
    constexpr int32_t kEffects = 28;
    // The kind is stored as the entry's data, because kinds without a text are skipped and
    // position and kind can differ: if kind 3 has no text, kind 4 moves up a place but keeps the
    // data 4.
    for (CDUIComboBox* const list : kinds)
        for (int32_t kind = 0; kind < kEffects; kind++)
            if (const int32_t text = pclClient->GetStarStoneManager().GetEffectValue(kind); text > 0)
                list->AddTextItem(InterfaceText(text).Get(), kind);
}

void CFMarketDetailSearchDlg::Show()
{
    // Showing it twice must not wipe the filters that the player has set.
    if (IsVisible())
        return;
    for (int32_t row = 0; row < kRows; row++)
    {
        kinds[size_t(row)]->SetSelectedIndex(0);
        // Called outright, so the limits are cleared and locked even if setting the index raises
        // no change.
        OnKindChosen(row);
    }
    Dock();
    CDialogInterface::Show();
}

void CFMarketDetailSearchDlg::Action()
{
    if (!pclClient->GetDialog(CFMarketDlg::kId))
        Hide();
    else if (IsVisible())
        Dock();
}

void CFMarketDetailSearchDlg::Dock()
{
    // The left edge is the market's right edge plus the corner's offset: a market at 100 that is
    // 400 wide, with a corner at 5, gives 505.
    if (const CDialogInterface* const market = pclClient->GetDialog(CFMarketDlg::kId))
        SetPosition(market->GetX() + market->GetWidth() + corner->GetX(), market->GetY() + corner->GetY());
}

// The first of them is none.
void CFMarketDetailSearchDlg::OnKindChosen(int32_t row)
{
    // Both limits are emptied at every change, so numbers typed for one effect are not applied to
    // the next.
    for (CDUIEditBox* const limit : { min[size_t(row)], max[size_t(row)] })
    {
        limit->SetText(u"");
        limit->SetEnabled(kinds[size_t(row)]->GetSelectedIndex() > 0);
    }
}

void CFMarketDetailSearchDlg::GetFilters(MarketQuestion& question) const
{
    for (size_t row = 0; row < kRows; row++)
    {
        const CDUIComboBoxItem* const chosen = kinds[row]->GetSelectedItem();
        // A row without a selection counts as effect 0, and negative limits become 0.
        question.effects[row] = chosen ? int32_t(chosen->data) : 0;
        question.min[row] = std::max(GetControlNumber(min[row]), 0);
        question.max[row] = std::max(GetControlNumber(max[row]), 0);
    }
}

void CFMarketDetailSearchDlg::SearchAgain()
{
    if (auto* const market = pclClient->GetDialog<CFMarketDlg>())
        market->SearchAgain();
}
