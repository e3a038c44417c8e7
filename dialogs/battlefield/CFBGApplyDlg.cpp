/*
 * Sends the player towards the battleground by a warp request to the entrance that the
 * battleground manager names. Action sets the apply button from the own character's status, and
 * Apply checks MayApply before it chooses between a prompt and the warp itself. The explanation,
 * the waiting count, the help and the button pointer are bound here but belong to the shared form.
 */
#include "dialogs/battlefield/CFBGApplyDlg.h"

#include "dialogs/dungeon/DungeonTime.h"
#include "dialogs/map/TravelRules.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameMsg.h"
#include "net/records/WorldMapWarp.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFBGApplyDlg::Layout() const
{
    using D = CFBGApplyDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14264, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14265, u"imagestatic_explain", kNoMouse),
        Unnamed<CDUIStatic>(14266, u"statictext_title", InterfaceText(5671), kLineCentre),
        Bind<&D::explanation>(14267, u"statictext_explain", texts::ApplyTimes),
        Unnamed<CDUIStatic>(14268, u"statictext_bgexplain", InterfaceText(5672)),
        Bind<&D::waiting>(14269, u"colorstatic_waitcount"),
        Bind<&D::apply>(14270, u"button_apply", Click<&D::Apply>),
        Unnamed<CDUIButton>(14272, u"button_help", Click<&D::Help>),
        CloseButton(u"button_exit", Click<&D::CloseWindow>),
    };
    static constexpr uint16_t news[] = { GAMEMSG_RESPONSE_BG_WAITCOUNT };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BattleGround/DLG_BattleGroundApply.ddf",
        .dialog = u"dialog_BGApply",
        .controls = controls,
        .actionMs = 300,
        .news = news };
    return layout;
}
REGISTER_DIALOG(CFBGApplyDlg, CFBGApplyDlg::kId);

void CFBGApplyDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    // Off without an own character as well as after an application, so a second click can't apply
    // again once the status has arrived.
    apply->SetEnabled(self && !self->GetStatus().Test(cltCharStatus::BattlegroundApplied));
}

void CFBGApplyDlg::Apply()
{
    const auto& ground = pclClient->GetBattleGround();
    if (!MayApply())
        return;
    // If the manager asks for a warp and the server lacks the several-servers attribute, the
    // prompt takes the place of the request below. Both conditions are needed; otherwise the warp
    // request is sent directly.
    if (ground.AsksForWarp() && !pclClient->HasServerAttribute(kServerSeveralServers))
        return GoToTitanPrompt(this, true);
    const MapPosition entrance = ground.GetEntrance();
    // GatePosition goes with explicit coordinates here: map, x and y all come from the one
    // entrance that was read above.
    AskForWarp({ .map = entrance.map,
        .x = entrance.x,
        .y = entrance.y,
        .value12 = 0,
        .value13 = 0,
        .mode = SystemWarpRequest::GatePosition });
}
