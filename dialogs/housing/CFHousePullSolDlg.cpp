/*
 * Announces a mercenary in a hall of the house. ShowPulled looks him up by hall number, fills the
 * portrait and the text, queues the sound of his kind and only then shows the window, which the
 * layout keeps hidden until that call.
 */
#include "dialogs/housing/CFHousePullSolDlg.h"

#include "dialogs/housing/HouseSolTexts.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFHousePullSolDlg::Layout() const
{
    using D = CFHousePullSolDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12075, u"statictext_title", kNoMouse),
        Bind<&D::face>(12076, u"imagestatic_face", kNoMouse),
        Unnamed<CDUIButton>(12077, u"button_ok", Click<&D::CloseDialog>),
        Bind<&D::text>(12078, u"colorstatic_text", kNoMouse),
        CloseButton(u"button_destroy"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HousePullSol/DLG_HousePullSol.ddf",
        .dialog = u"dialog_HousePullSol",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHousePullSolDlg, CFHousePullSolDlg::kId);

void CFHousePullSolDlg::ShowPulled(int32_t hall)
{
    const HouseSolHall* const sol = House().GetSolHall(hall);
    // An empty result for the hall carries over into a null kind, so the one check below covers
    // both lookups. In either case the function returns before it touches the portrait, the text
    // or the window.
    const cltKindInfo* const kind = sol ? FindKindInfo(sol->kind) : nullptr;
    if (!kind)
        return;
    SetCharPortrait(face, sol->kind, true);
    text->SetText(InterfaceText(4053).With(u"solname", NameOf(*sol)));
    pclClient->QueueEffectSound(int16_t(kind->GetSoundEvent(0)));
    Show();
}
