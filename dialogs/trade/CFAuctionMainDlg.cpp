/*
 * Runs the auction house window: three tabs, each with a list as a child window, and two buttons
 * whose effect depends on the tab. A click on a tab goes through ChooseTab to SelectTab, which
 * shows one list and hides the others. Pages that arrive go through SetPage to the list they are
 * meant for, even if it is hidden, while Action serves the shown list alone. The two buttons take
 * the selected lot from that list and hand it to a dialog of its own, which CloseAll closes again
 * along with the window.
 */
#include "dialogs/trade/CFAuctionMainDlg.h"

#include "dialogs/trade/AuctionTexts.h"
#include "dialogs/trade/CFAuctionBidDlg.h"
#include "dialogs/trade/CFAuctionBuyListDlg.h"
#include "dialogs/trade/CFAuctionCancelDlg.h"
#include "dialogs/trade/CFAuctionRegistDlg.h"
#include "dialogs/trade/CFAuctionSpotSaleDlg.h"
#include "dialogs/trade/CFAuctionTenderListDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFAuctionMainDlg::Layout() const
{
    using D = CFAuctionMainDlg;
    static constexpr const char16_t* tabs[] = { u"buylist", u"tenderlist", u"selllist" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12447, u"statictext_title", kNoMouse),
        Bind<&D::tabs>(12448, u"button_%s", Each{ tabs }, Click<&D::ChooseTab>),
        Bind<&D::actions>(12451, u"button_action%d", From(1), Click<&D::Act>),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Auction/DLG_AuctionMain.ddf",
        .dialog = u"dialog_AuctionMain",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 500,
        .hidden = true,
        .until = Moment::Map,
        .opacity = 156 / 255.f };
    return layout;
}
REGISTER_DIALOG(CFAuctionMainDlg, CFAuctionMainDlg::kId);

void CFAuctionMainDlg::OnCreate()
{
    // The order has to be that of Tab, since tab is used directly as an index here, in the
    // captions and in the buttons.
    lists = { CreateChild<CFAuctionBuyListDlg>(), CreateChild<CFAuctionTenderListDlg>(),
        CreateChild<CFAuctionSellListDlg>() };
    constexpr int32_t belowTabs = 51;
    for (AuctionListDlg* const list : lists)
        list->SetPosition(0, belowTabs);
    // Comes last because it shows and hides the lists just made.
    SelectTab(kAll);
}

// --- Tabs ------------------------------------------------------------------------------------------------------------

void CFAuctionMainDlg::SelectTab(int32_t newTab)
{
    // One row for each tab, one column for each button; the first two tabs share their captions
    // because both serve to bid and to buy.
    constexpr int32_t captions[kTabs][2] = { { 1304, 1305 }, { 1304, 1305 }, { 4590, 4591 } };
    tab = newTab;
    SelectButton(tabs, tab);
    for (size_t i = 0; i < actions.size(); i++)
        actions[i]->SetText(InterfaceText(captions[tab][i]).Get());
    for (int32_t i = 0; i < kTabs; i++)
        i == tab ? lists[size_t(i)]->Show() : lists[size_t(i)]->Hide();
}

// Separate from SelectTab so that the lock holds back the player's clicks but not the first
// selection in OnCreate.
void CFAuctionMainDlg::ChooseTab(int32_t newTab)
{
    if (isLocked)
        return;
    SelectTab(newTab);
}

// The lists call this to keep the player from changing tabs for a moment. A further call during
// the lock starts the time anew; Action ends it.
void CFAuctionMainDlg::LockTabs()
{
    isLocked = true;
    lockTime = pclClient->GetClock();
    for (CDUIButton* const button : tabs)
        button->SetEnabled(false);
}

void CFAuctionMainDlg::Action()
{
    constexpr uint32_t lockLength = 499;
    // At least 500 must have passed on the clock. This is looked at only when Action runs, so the
    // lock ends with the first call after that, not on the dot.
    if (isLocked && pclClient->GetClock() - lockTime > lockLength)
    {
        isLocked = false;
        for (CDUIButton* const button : tabs)
            button->SetEnabled(true);
    }
    lists[size_t(tab)]->Action();
}

void CFAuctionMainDlg::EnableActions(bool first, bool second)
{
    actions[0]->SetEnabled(first);
    actions[1]->SetEnabled(second);
}

bool CFAuctionMainDlg::IsSecondEnabled() const { return actions[1]->GetEnabled(); }

void CFAuctionMainDlg::SetPage(const AuctionPage& page)
{
    // The numbers in a page follow another order than the tabs: list 2 gives places[1], which is
    // kOwn, and so lists[2]. The range check below keeps other numbers from reading past the
    // table.
    constexpr Tab places[] = { kAll, kOwn, kBids }; // by the list's number
    if (page.list >= kAllLots && page.list <= kOwnBids)
        lists[places[page.list - 1]]->SetPage(page);
}

void CFAuctionMainDlg::RefreshCurrentList() { lists[size_t(tab)]->RefreshAfterChange(); }

// --- What can be done ------------------------------------------------------------------------------------------------

template <class T>
static T* OpenAnew()
{
    // Without this, GetOrOpenDialog could hand back a dialog that is still open with the lot
    // chosen before.
    pclClient->CloseDialog(T::kId);
    T* const dialog = pclClient->GetOrOpenDialog<T>();
    if (dialog)
        dialog->Show();
    return dialog;
}

// Nobody bids on what he sells himself.
const AuctionListing* CFAuctionMainDlg::FindForeignLot() const
{
    // Gives null without a word if no lot is selected or the player's own person is not known.
    // Only a lot of his own brings the sound and the message, so callers need no message of their
    // own.
    constexpr int16_t refused = 3;
    const AuctionListing* const lot = lists[size_t(tab)]->GetSelectedLot();
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!lot || !self || lot->seller != self->GetPersonId().value)
        return self ? lot : nullptr;
    pclClient->QueueEffectSound(refused);
    Tell(NotifyText(1987));
    return nullptr;
}

void CFAuctionMainDlg::ActFirst()
{
    // Putting something up for sale needs no selected lot, so this comes before FindForeignLot.
    if (tab == kOwn)
        return void(OpenAnew<CFAuctionRegistDlg>());
    // The final false marks a call from the auction house; the notice window passes true in the
    // same place.
    if (const AuctionListing* const lot = FindForeignLot())
        if (auto* const dialog = OpenAnew<CFAuctionBidDlg>())
            dialog->SetLot(ItemOf(*lot), lot->price, lot->id, false);
}

void CFAuctionMainDlg::ActSecond()
{
    if (tab == kOwn)
    {
        // An own lot is just what is wanted here, so FindForeignLot is not asked. With nothing
        // selected, no dialog opens.
        const AuctionListing* const own = lists[kOwn]->GetSelectedLot();
        if (auto* const dialog = own ? OpenAnew<CFAuctionCancelDlg>() : nullptr)
            dialog->SetLot(ItemOf(*own), own->id);
    }
    else if (const AuctionListing* const lot = FindForeignLot())
        if (auto* const dialog = OpenAnew<CFAuctionSpotSaleDlg>())
            dialog->SetLot(ItemOf(*lot), lot->buyPrice, lot->id, false);
}

void CFAuctionMainDlg::CloseAll()
{
    // These are windows of their own, not children, so they have to be closed by their numbers.
    for (const WindowId dialog :
        { CFAuctionCancelDlg::kId, CFAuctionBidDlg::kId, CFAuctionSpotSaleDlg::kId, CFAuctionRegistDlg::kId })
        pclClient->CloseDialog(dialog);
    CloseDialog();
}

void CFAuctionMainDlg::Leave()
{
    // CloseAll by itself does not end the talk; only this way out, taken by the close button,
    // does.
    pclClient->GetScreenEffect().EndTalkIn(kId);
    CloseAll();
}
