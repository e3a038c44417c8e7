/*
 * Announces in the top right corner what somebody has won, with a model effect and a fanfare, and
 * takes itself away after about eight seconds. ShowItemGainNotice is the way in: it checks the
 * news, opens the dialog and hands over to ShowItem, which fills the controls and notes the time.
 * Action compares that time with the clock, and Talk opens a secret chat with the winner.
 */
#include "dialogs/mercenary/CFNotifyCongratulationCashDlg.h"

#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/UiHost.h"

const DialogLayout& CFNotifyCongratulationCashDlg::Layout() const
{
    using D = CFNotifyCongratulationCashDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::effectPlace>(6444, u"statictext_nifpos", kNoMouse),
        Bind<&D::talk>(6442, u"button_ToMsg", kHidden, Click<&D::Talk>),
        Unnamed<CDUIButton>(6443, u"button_Close", Click<&D::CloseDialog>),
        Bind<&D::title>(6437, u"statictext_Title", kLineCentre, kNoMouse),
        Bind<&D::notice>(6438, u"statictext_Notice", kLineCentre, kNoMouse),
        Bind<&D::notice2>(6439, u"statictext_Notice2", kLineCentre, kNoMouse),
        Unnamed<CDUIImageStatic>(6440, u"imagestatic_imageBack", kNoMouse),
        Bind<&D::item>(6441, u"listview_Item"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/NotifyCongratulation/DLG_NotifyCongratulationCash.ddf",
        .dialog = u"dialog_NotifyCongratulationCash",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 100,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFNotifyCongratulationCashDlg, CFNotifyCongratulationCashDlg::kId);

void CFNotifyCongratulationCashDlg::OnCreate()
{
    // Done once here, before ShowItem loads the first model into the set.
    effect.SetOwner(this);
    SetPosition(ui::ScreenSize().width - GetWidth(), 0);
}

void CFNotifyCongratulationCashDlg::ShowItem(const cltItem& won, const char16_t* owner, CharId charId)
{
    constexpr int32_t kTitle = 623, kWho = 2086, kWhat = 4971, kFanfare = 62, kEffect = 0;
    constexpr const char16_t* kModel = u"NGimg\\DUI\\Congratulation_FX01.nif";
    winner = charId;
    // An id of zero or less means that there is nobody to talk to, so the button goes; Talk tests
    // the same again.
    talk->SetVisible(winner.value > 0);
    title->SetText(InterfaceText(kTitle).Get());
    // The model is loaded the first time and kept for later news. Its size follows the control: a
    // width of 200 gives 20. If loading fails, the news appears without the effect.
    if (effect.HasModel(kEffect) || effect.LoadModel(kEffect, kModel, float(effectPlace->GetWidth()) / 10))
    {
        effect.PlaceModel(kEffect, effectPlace->GetX(), effectPlace->GetY());
        effect.ShowModel(kEffect);
    }
    if (const std::u16string name = FullName(won); !name.empty())
    {
        notice->SetText(InterfaceText(kWho).With(u"id", owner));
        notice2->SetText(InterfaceText(kWhat).With(u"itemname", name, u"$itemnum", int32_t(won.count)));
        cltItem shown = won;
        shown.count = 0; // the words have it
        SetItemInfoToListView(item, &shown);
    }
    pclClient->QueueEffectSound(kFanfare);
    // Taken anew for each piece of news, so a second one in an open window gets its full time.
    start = pclClient->GetClock();
    SetVisible(true);
}

void CFNotifyCongratulationCashDlg::Action()
{
    constexpr uint32_t kLong = 8000;
    // Shown at 10000, it is still there at 18000 and goes at the first call after that; calls come
    // every 100 ms.
    if (IsVisible() && pclClient->GetClock() - start > kLong)
        Hide();
}

void CFNotifyCongratulationCashDlg::Talk()
{
    if (winner.value > 0)
        pclClient->RequestSecretChat(winner);
}

void ShowItemGainNotice(const cltItem& item, const char16_t* owner, CharId charId)
{
    // The test comes first, so news without an item or an owner does not even open the dialog.
    auto* const dialog =
        item.unique > 0 && owner ? pclClient->GetOrOpenDialog<CFNotifyCongratulationCashDlg>() : nullptr;
    if (dialog)
        dialog->ShowItem(item, owner, charId);
}
