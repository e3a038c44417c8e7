#include "dialogs/battlefield/CFBattleFieldAutoMoveDlg.h"

#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFBattleFieldAutoMoveDlg::Layout() const
{
    using D = CFBattleFieldAutoMoveDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12320, u"imagestatic_automovebg1", kNoMouse),
        Unnamed<CDUIImageStatic>(12321, u"imagestatic_automovebg2", kNoMouse),
        Unnamed<CDUIImageStatic>(12322, u"imagestatic_automoveshow", kNoMouse),
        Bind<&D::portrait>(12323, u"imagestatic_automovesolimage", kNoMouse),
        Bind<&D::question>(12324, u"colorstatic_automovequestions"),
        Unnamed<CDUIButton>(12325, u"button_automoveyes", Click<&D::Go>),
        Unnamed<CDUIButton>(12326, u"button_automoveno", Click<&D::Stay>),
        On<&D::Stay>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/BattleFieldAutoMoveDlg/DLG_BattleFieldAutoMoveDlg.ddf",
        .dialog = u"dialog_bfautomove",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldAutoMoveDlg, CFBattleFieldAutoMoveDlg::kId);

static cltBFCharManagerClient* Fighters()
{
    return pclClient->GetBattleField() ? pclClient->GetBattleField()->GetChars() : nullptr;
}

void CFBattleFieldAutoMoveDlg::AskDestination(int32_t who, Point where)
{
    constexpr int32_t kQuestion = 1095, kPortraitMode = 5;
    const cltBFCharClient* const fighter = Fighters() ? Fighters()->GetFighter(who) : nullptr;
    if (!fighter)
        return;
    character = who;
    cell = where;
    question->SetText(MessageBoxText(kQuestion).Get());
    SetCharPortraitSmall(kPortraitMode, portrait, fighter->GetKind());
    CentreOnScreen();
    Show();
}

void CFBattleFieldAutoMoveDlg::Go()
{
    if (Fighters())
        Fighters()->SendOrderNow({ .kind = kBFAutoMoveSet, .character = int16_t(character), .x = cell.x, .y = cell.y });
    Stay();
}

void CFBattleFieldAutoMoveDlg::Stay()
{
    if (Fighters())
        Fighters()->CancelModes();
    Hide();
}
