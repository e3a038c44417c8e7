/*
 * Reports a defeat and takes itself away again. ShowDeath writes the losses, shows the window and
 * has ShowLeader add the falling figure and its voice. Action measures the time from shownAt,
 * which ShowDeath sets anew.
 */
#include "dialogs/world/CFDeathDlg.h"

#include "game/char/KindFlag.h"
#include "game/char/KindVoices.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/UiHost.h"

const DialogLayout& CFDeathDlg::Layout() const
{
    using D = CFDeathDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(455, u"statictext_title"),
        Bind<&D::figure>(456, u"statictext_solback"),
        Unnamed<CDUIStatic>(457, u"statictext_deathtitle"),
        Bind<&D::notice>(458, u"statictext_notice"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/DeathDlg/DLG_Death.ddf", .dialog = u"dialog_death", .controls = controls, .actionMs = 200
    };
    return layout;
}
REGISTER_DIALOG(CFDeathDlg, CFDeathDlg::kId, Made::KeepsNews);

void CFDeathDlg::OnCreate()
{
    SetScaledPosition(*this, 300, 150);
    // Without this, the first Action could find the time long over and close the window at once.
    shownAt = ui::Clock();
}

void CFDeathDlg::ShowDeath(int64_t moneyLost, int64_t experienceLost)
{
    // A second defeat while the window is open gets the full time again.
    shownAt = ui::Clock();
    notice->SetText(MessageBoxText(462).With(
        u"money", Format(u"%d", moneyLost).c_str(), u"exp", Format(u"%d", experienceLost).c_str()));
    SetVisible(true);
    ShowLeader();
}

void CFDeathDlg::ShowLeader()
{
    constexpr int32_t falls = 14;
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    const cltKindInfo* const kind = self && person ? person->GetMaster().GetKindInfo() : nullptr;
    // Without a character, or for a kind that is no USERCHAR, the text stands alone, with no
    // figure and no sound.
    if (!kind || !kind->HasAtbFlag(KindFlag::USERCHAR))
        return;
    cltCharAppearance look;
    self->GetSolAppearance(look, 0);
    view.Show(*figure, kind->GetKind(), &look, kShowAll);
    view.Play(falls);
    pclClient->QueueEffectSound(int16_t(kind->GetSoundEvent(kindvoice::kGreets)));
}

void CFDeathDlg::Action()
{
    constexpr uint32_t stay = 20'000;
    // Shown at 5,000, it closes at the first check after 25,000.
    if (ui::Clock() - shownAt > stay)
        CloseDialog();
}
