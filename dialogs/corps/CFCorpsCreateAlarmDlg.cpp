/*
 * Keeps a small clickable invitation on screen and opens CFCorpsCreate when its text is clicked.
 * Every 100 ms Action works out whether the window is wanted and passes a change on to Appear,
 * which switches the window and its glow together. Show and Hide go through Appear too, but they
 * also set isDismissed, so a window once hidden is not brought back by the next tick.
 */
#include "dialogs/corps/CFCorpsCreateAlarmDlg.h"

#include "dialogs/community/CFChatDlg.h"
#include "dialogs/corps/CFCorpsCreate.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/community/cltCorpsManager.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

static constexpr int32_t kGlow = 0;

const DialogLayout& CFCorpsCreateAlarmDlg::Layout() const
{
    using D = CFCorpsCreateAlarmDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(2, u"imagestatic_BG", kNoMouse),
        Bind<&D::portrait>(5186, u"imagestatic_portrait"),
        Bind<&D::text>(5187, u"imagestatic_text", When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::OpenCorps>),
        CloseButton(u"button_dummy", kHidden | kForEscape, Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuestAlarm/DLG_QuestAlarm.ddf",
        .dialog = u"dialog_questalarm",
        .controls = controls,
        .actionMs = 100 };
    return layout;
}
REGISTER_DIALOG(CFCorpsCreateAlarmDlg, CFCorpsCreateAlarmDlg::kId, Made::KeepsNews);

void CFCorpsCreateAlarmDlg::OnCreate()
{
    constexpr float size = 2.885f;
    effects.SetOwner(this);
    // The owner is set first, then the model is loaded into its slot, and only then is it placed
    // by that slot.
    effects.LoadModel(kGlow, u"NGimg\\QuestAlarmEffect.nif", size);
    effects.PlaceModel(kGlow, back->GetX() + back->GetWidth() / 2, back->GetY() + back->GetHeight() / 2);
    SetCharPortrait(portrait, pclClient->GetCorpsManager().GetRandomAlarmKind(), true);
    text->SetToolTipText(std::u16string(InterfaceText(6259).Get()) + u"\r\n" + InterfaceText(6260).Get());
    Reposition();
}

void CFCorpsCreateAlarmDlg::Reposition()
{
    if (const auto* const chat = pclClient->GetDialog<CFChatDlg>())
        chat->PlaceAbove(*this);
}

// Leaves isDismissed alone, so hiding for a battle does not count as a dismissal and the window
// returns afterwards.
void CFCorpsCreateAlarmDlg::Appear(bool on)
{
    SetVisible(on);
    if (on)
        effects.ShowModel(kGlow);
    else
        effects.HideAll();
}

void CFCorpsCreateAlarmDlg::Show()
{
    isDismissed = false;
    Appear(true);
}

void CFCorpsCreateAlarmDlg::Hide()
{
    isDismissed = true;
    Appear(false);
}

void CFCorpsCreateAlarmDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    const bool isWanted = self && !self->IsInBattle() && !isDismissed && !HasAppliedForShootOut();
    // Acts only on a change; otherwise the glow would be shown anew ten times a second.
    if (isWanted != IsVisible())
        Appear(isWanted);
}

void CFCorpsCreateAlarmDlg::OpenCorps() { pclClient->GetOrOpenDialog<CFCorpsCreate>(); }
