/*
 * Shows the portrait of the waiting mercenary with a glow near the lower right corner of the
 * screen, and a click on its text asks the server to let him join. Action runs every 100
 * milliseconds and brings the visible state in line with the battle state and the player's
 * dismissal. Hide records that dismissal, and Show takes it back.
 */
#include "dialogs/corps/CFCorpsWaitDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

static constexpr int32_t kGlow = 0;

const DialogLayout& CFCorpsWaitDlg::Layout() const
{
    using D = CFCorpsWaitDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(2, u"imagestatic_BG", kNoMouse),
        Bind<&D::portrait>(15503, u"imagestatic_portrait", kNoMouse),
        Bind<&D::text>(15504, u"imagestatic_text", Tip{ InterfaceText(6274) },
            When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::LetHimCome>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Corps/CorpsWaitDlg.ddf",
        .dialog = u"dialog_Corps_Wait",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 100 };
    return layout;
}
REGISTER_DIALOG(CFCorpsWaitDlg, CFCorpsWaitDlg::kId, Made::KeepsNews);

void CFCorpsWaitDlg::OnCreate()
{
    constexpr int32_t fromRight = 219, fromBottom = 129;
    constexpr float size = 2.885f;
    // Measured from the lower right corner: a screen of 1024 by 768 gives 805, 639.
    SetPosition(pclClient->GetScreenWidth() - fromRight, pclClient->GetScreenHeight() - fromBottom);
    effects.SetOwner(this);
    effects.LoadModel(kGlow, u"NGimg\\CorpsWaitEffect.nif", size);
    effects.PlaceModel(kGlow, back->GetX() + back->GetWidth() / 2, back->GetY() + back->GetHeight() / 2);
    UpdatePortrait();
}

// The glow is a model apart from the controls, so it is switched along with them. The dismissal is
// left alone, which lets Action hide the window in battle and bring it back afterwards.
void CFCorpsWaitDlg::Appear(bool on)
{
    SetVisible(on);
    if (on)
        effects.ShowModel(kGlow);
    else
        effects.HideAll();
}

void CFCorpsWaitDlg::Show()
{
    isDismissed = false;
    Appear(true);
}

void CFCorpsWaitDlg::Hide()
{
    isDismissed = true;
    Appear(false);
}

void CFCorpsWaitDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    const bool isWanted = self && !self->IsInBattle() && !isDismissed;
    // Acts only on a change, so the glow is not started again at each tick.
    if (isWanted != IsVisible())
        Appear(isWanted);
}

// Keeps the former picture if nobody waits.
void CFCorpsWaitDlg::UpdatePortrait()
{
    if (cltCharClient* const self = FindOwnChar(); self && self->GetWaitingCorps().kind > 0)
        SetCharPortrait(portrait, self->GetWaitingCorps().kind, true);
}

// A full squad is refused here, before anything is sent. The window stays open after the request.
void CFCorpsWaitDlg::LetHimCome()
{
    constexpr int32_t squadIsFull = 2014;
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!self)
        return;
    if (self->CountSquad() >= cltPersonInfo::kSquad)
        return Tell(NotifyText(squadIsFull));
    Send(GAMEMSG_REQUEST_CORPS_SET_WAIT_SOL, int32_t(0));
}
