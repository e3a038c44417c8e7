/*
 * Offers a scroll for two periods and sends what the player picks. ShowOfferOf looks the scroll up
 * by buff kind and hands it to ShowOffer, which keeps the figures in offer, fills the texts and
 * only then makes the box visible. Buy completes the same record with the chosen period, asks
 * CanUse and sends it. Two boxes with different layouts bind their controls to the same inherited
 * members, so this code serves both.
 */
#include "dialogs/notice/ScrollOfferDlg.h"

#include "dialogs/notice/CMsgBox2Dlg.h"
#include "dialogs/notice/CMsgBox3Dlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/BuffTable.h"
#include "game/common/CommonTexts.h"
#include "game/item/cltItemManagerCommon.h"
#include "game/starstone/CKZStoneUseManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIRadioButton.h"

const DialogLayout& CMsgBox2Dlg::Layout() const
{
    using D = CMsgBox2Dlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(13100, u"statictext_title", InterfaceText(219), kLineLeft),
        Bind<&D::explanation>(13101, u"colorstatic_explain1"),
        Bind<&D::week>(13102, u"radiobutton_7Days"),
        Bind<&D::month>(13103, u"radiobutton_30days"),
        Unnamed<CDUIButton>(13104, u"button_ok", texts::Yes, Click<&D::Buy>),
        Unnamed<CDUIButton>(13105, u"button_cancel", texts::No, Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/MsgBoxDlg/DLG_MsgBox2Dlg.ddf",
        .dialog = u"dialog_MsgBox2",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CMsgBox2Dlg, CMsgBox2Dlg::kId);

const DialogLayout& CMsgBox3Dlg::Layout() const
{
    using D = CMsgBox3Dlg;
    // The same members are bound as in the other box, under other ids. The extra close button does
    // just what "No" does.
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(13106, u"statictext_title", InterfaceText(219), kLineLeft),
        Bind<&D::explanation>(13107, u"colorstatic_explain1"),
        Bind<&D::week>(13108, u"radiobutton_7Days"),
        Bind<&D::month>(13109, u"radiobutton_30days"),
        Unnamed<CDUIButton>(13110, u"button_ok", texts::Yes, Click<&D::Buy>),
        Unnamed<CDUIButton>(13111, u"button_cancel", texts::No, Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(13112, u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/MsgBoxDlg/DLG_MsgBox3Dlg.ddf",
        .dialog = u"dialog_MsgBox3",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CMsgBox3Dlg, CMsgBox3Dlg::kId);

void OfferAutoBattle(const CDialogInterface* menu)
{
    constexpr int32_t autoBattle = 1;
    auto* const offer = pclClient->GetOrOpenDialog<CMsgBox2Dlg>();
    if (!offer)
        return;
    // Right edge of the screen, directly above the menu: on a screen 1024 wide, with a box of 300
    // by 200 and the menu at y 700, it goes to 724, 500.
    if (menu)
        offer->SetPosition(pclClient->GetScreenWidth() - offer->GetWidth(), menu->GetY() - offer->GetHeight());
    offer->ShowOfferOf(autoBattle);
}

// Another offer in the open box leaves the player's choice.
void ScrollOfferDlg::OnCreate() { week->SetChecked(true); }

void ScrollOfferDlg::ShowOfferOf(int32_t buffKind)
{
    if (const StoneTimerFunction* const scroll = pclClient->GetMagicStoneInfo().FindTimerFunc(buffKind))
        ShowOffer(*scroll);
}

void ScrollOfferDlg::ShowOffer(const StoneTimerFunction& scroll)
{
    // This replaces the whole record, so name and description must be set after it, or they would
    // be lost.
    offer = { .buffKind = scroll.id,
        .nameText = scroll.nameText,
        .priceItem = scroll.values[0],
        .weekPrice = scroll.values[1],
        .monthPrice = scroll.values[2],
        .value = scroll.value };
    offer.name = scroll.name;
    offer.description = scroll.description;

    const std::u16string& price = ItemName({ offer.priceItem });
    explanation->SetText(MessageBoxText(1198).With(u"ScrollName", scroll.name.c_str()));
    week->SetText(MessageBoxText(1200).With(u"itemname", price, u"$num1", offer.weekPrice));
    month->SetText(MessageBoxText(1206).With(u"itemname", price, u"$num2", offer.monthPrice));
    SetVisible(true);
}

bool ScrollOfferDlg::CanUse() const
{
    // The loop compares the offered kind with the first number only, so the pair stands here in
    // both orders.
    constexpr int32_t exclusive[][2] = { { 15, 43 }, { 43, 15 } };
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!person)
        return false;
    // From 0 on the offer is refused; only a negative result goes on to the exclusive pairs.
    if (pclClient->GetBuffSubRecords().GetType(person->GetBuffSubKind(), offer.buffKind) >= 0)
    {
        Tell(NotifyText(2035));
        return false;
    }
    for (const auto& [wanted, other] : exclusive)
        if (offer.buffKind == wanted && person->HasBuff(other))
        {
            Tell(NotifyText(1844));
            return false;
        }
    return true;
}

void ScrollOfferDlg::Buy()
{
    offer.period = month->IsChecked() ? ScrollOffer::Month : ScrollOffer::Week;
    // The kind is checked first, so CanUse tells the player nothing about an empty offer. The box
    // closes even after a refusal.
    if (offer.buffKind >= 0 && CanUse())
        Send(offer);
    CloseDialog();
}
