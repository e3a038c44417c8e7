/*
 * Offers a longer stay for a lent mercenary, for a short or a long term, and sends the request.
 * Open stores who is meant and fills both options from the league's table. Confirm trusts none of
 * that and looks up the mercenary, the offer and the price again, since they may have changed
 * while the window was open. The window stays open after sending, until the answer comes.
 */
#include "dialogs/mercenary/CFSolRentalTimeExtensionDlg.h"

#include "game/battle/cltLeagueSolList.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIRadioButton.h"

// Passed to FindPosForKind to look up the offer for a mercenary's kind.
static constexpr int32_t kShort = 1, kLong = 7; // terms

const DialogLayout& CFSolRentalTimeExtensionDlg::Layout() const
{
    using D = CFSolRentalTimeExtensionDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(7081, u"statictext_title", MessageBoxText(922)),
        Bind<&D::text>(7082, u"colorstatic_explane", MessageBoxText(921)),
        Bind<&D::shortTerm>(7083, u"radiobutton_threeday"),
        Bind<&D::longTerm>(7084, u"radiobutton_sevenday"),
        Unnamed<CDUIButton>(7085, u"button_OK", Click<&D::Confirm>),
        Unnamed<CDUIButton>(7086, u"button_Cancel", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/LeagueSolRentalDlg/DLG_SolRentalTimeExtention.ddf",
        .dialog = u"dialog_solrentaltimeextention",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFSolRentalTimeExtensionDlg, CFSolRentalTimeExtensionDlg::kId);

void CFSolRentalTimeExtensionDlg::OnCreate()
{
    shortTerm->SetChecked(true);
    SetPosition(480, 150);
}

// Null unless the place holds a member who is there and is rented. Both the options and Confirm go
// through this, so a member of the player's own gets no offer.
static const cltSolInfo* FindLent(int32_t place)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltSolInfo* const sol = self ? self->GetSol(place) : nullptr;
    return sol && sol->IsUsed() && IsRented(*sol) ? sol : nullptr;
}

void CFSolRentalTimeExtensionDlg::Open(int32_t slot)
{
    member = PickedMember::InSquad(slot);
    SetVisible(true);
    FillOption(kShort, *shortTerm);
    FillOption(kLong, *longTerm);
    // The short term is chosen unless the long one is the only one on offer. With neither, the
    // short one is checked though disabled, and Confirm then finds no offer and sends nothing.
    const bool isOnlyLong = !shortTerm->GetEnabled() && longTerm->GetEnabled();
    shortTerm->SetChecked(!isOnlyLong);
    longTerm->SetChecked(isOnlyLong);
}

void CFSolRentalTimeExtensionDlg::FillOption(int32_t term, CDUIRadioButton& button)
{
    constexpr int32_t kForMoney = 3069, kForPoints = 3070, kForItems = 6894;
    const cltSolInfo* const sol = FindLent(member.GetPlace());
    const cltLeagueSolList& offers = pclClient->GetLeagueSolRental();
    const SolRentalOffer* const offer = sol ? offers.GetEntry(offers.FindPosForKind(sol->GetKind(), term)) : nullptr;
    // Set before the early return, so an option without an offer is disabled and loses the text of
    // the previous member.
    button.SetEnabled(offer);
    if (!offer)
        return button.ClearText();
    // The price follows the mercenary's level here, not the player's as in the first rental.
    // Confirm has to use the same level, or the price shown and the price checked would differ.
    if (offer->money > 0)
        button.SetText(InterfaceText(kForMoney).With(u"$term", term, u"$8Gold", offer->GetMoneyPrice(sol->GetLevel())));
    else if (offer->battlePoints > 0)
        button.SetText(
            InterfaceText(kForPoints).With(u"$term", term, u"$Point", offer->GetPointPrice(sol->GetLevel())));
    else if (const std::u16string& item = ItemName({ offer->item }); !item.empty())
        button.SetText(InterfaceText(kForItems).With(u"itemname", item, u"$itemnum", offer->itemCount, u"$level",
            offer->masterLevel, u"$rentaltime", offer->term));
}

void CFSolRentalTimeExtensionDlg::Confirm()
{
    constexpr int32_t kTooPoor = 486, kTooFewPoints = 1161, kRefused = 169;
    // 0 means that neither option is checked; the test below then ends the method.
    const int32_t term = shortTerm->IsChecked() ? kShort : longTerm->IsChecked() ? kLong : 0;
    // IsThere comes first, because the place alone could by now belong to somebody else.
    const cltSolInfo* const sol = member.IsThere() ? FindLent(member.GetPlace()) : nullptr;
    if (!sol)
        return CloseDialog(); // he has gone
    const cltLeagueSolList& offers = pclClient->GetLeagueSolRental();
    const int32_t position = offers.FindPosForKind(sol->GetKind(), term);
    const SolRentalOffer* const offer = offers.GetEntry(position);
    // Not checked for null: FindLent has just found the mercenary through the same person.
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!term || !offer)
        return;
    if (offer->money > 0 && self->GetMoney() < offer->GetMoneyPrice(sol->GetLevel()))
    {
        pclClient->QueueEffectSound(kRefused);
        return Tell(NotifyText(kTooPoor));
    }
    if (offer->money <= 0 && self->GetBattleRank().points < offer->GetPointPrice(sol->GetLevel()))
        return Tell(NotifyText(kTooFewPoints));
    // Sends the offer's place in the table and not the term, together with the member picked in
    // Open.
    Send(SolRentalExtension{ .offer = position, .place = member }); // the answer closes the window
}
