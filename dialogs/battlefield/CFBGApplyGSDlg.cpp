/*
 * Opens the entry dialog for an application and withdraws an application already made. Action
 * keeps the two buttons in step with the own character's status: applying is possible before,
 * cancelling after. Apply itself sends nothing but hands over to CFBattleGroundEntryDlg, whereas
 * Cancel asks the player and then calls the battleground manager.
 */
#include "dialogs/battlefield/CFBGApplyGSDlg.h"

#include "dialogs/battlefield/CFBattleGroundEntryDlg.h"
#include "game/PlayerNews.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameMsg.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFBGApplyGSDlg::Layout() const
{
    using D = CFBGApplyGSDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14274, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14275, u"imagestatic_explain", kNoMouse),
        Unnamed<CDUIStatic>(14276, u"statictext_title", InterfaceText(5671), kLineCentre),
        Bind<&D::explanation>(14277, u"statictext_explain"),
        Unnamed<CDUIStatic>(14278, u"statictext_bgexplain", InterfaceText(5672)),
        Bind<&D::waiting>(14279, u"colorstatic_waitcount"),
        Bind<&D::apply>(14280, u"button_apply", Click<&D::Apply>),
        Bind<&D::cancel>(14281, u"button_cancle", Click<&D::Cancel>),
        Unnamed<CDUIButton>(14273, u"button_help", Click<&D::Help>),
        CloseButton(u"button_exit", Click<&D::CloseWindow>),
    };
    static constexpr uint16_t news[] = { GAMEMSG_RESPONSE_BG_WAITCOUNT };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BattleGround/DLG_BattleGroundApplyGS.ddf",
        .dialog = u"dialog_BGApply",
        .controls = controls,
        .actionMs = 300,
        .news = news };
    return layout;
}
REGISTER_DIALOG(CFBGApplyGSDlg, CFBGApplyGSDlg::kId);

void CFBGApplyGSDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    const auto* const entry = pclClient->GetDialog<CFBattleGroundEntryDlg>();
    // Without an own character this is false, which turns the cancel button off and leaves the
    // apply button to the entry dialog's state.
    const bool hasApplied =
        self && self->GetStatus().Test(cltCharStatus::BattlegroundApplied | cltCharStatus::Battleground);
    // The apply button also stays off while the entry dialog is open, since the player is already
    // in the middle of applying. The pointer is tested first because the dialog may not exist yet.
    apply->SetEnabled(!hasApplied && !(entry && entry->IsVisible()));
    cancel->SetEnabled(hasApplied);
}

void CFBGApplyGSDlg::Apply()
{
    if (!MayApply())
        return;
    ShowDialog<CFBattleGroundEntryDlg>();
}

void CFBGApplyGSDlg::Cancel()
{
    const cltCharClient* const self = FindOwnChar();
    // Narrower than the button's test in Action: the Battleground status alone isn't enough,
    // BattlegroundApplied has to be set. Once the manager asks for the warp, the application can
    // no longer be cancelled here.
    if (self && self->GetStatus().Test(cltCharStatus::BattlegroundApplied) &&
        !pclClient->GetBattleGround().AsksForWarp())
        Ask(texts::Battleground, MessageBoxText(1382), [] { pclClient->GetBattleGround().RequestCancelApply(); });
}
