#include "dialogs/battlefield/CFBattleFieldCharInfoDlg.h"

#include "dialogs/battlefield/FieldRoomTexts.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/cltSolInfo.h"
#include "game/cltClient.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFBattleFieldCharInfoDlg::Layout() const
{
    using D = CFBattleFieldCharInfoDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::level>(10630, u"statictext_name", kNoMouse),
        Bind<&D::name>(10631, u"statictext_solname", kNoMouse),
        Bind<&D::hero>(10632, u"statictext_heroname", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file =
                                                 u"DUI/BattleField/BattleFieldCharInfoDlg/DLG_BattleFieldCharInfo.ddf",
        .dialog = u"dialog_battlefieldcharinfo",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldCharInfoDlg, CFBattleFieldCharInfoDlg::kId);

static const cltBFCharClient* FindFighter(int32_t index)
{
    const cltBattleFieldRoomInfoClient* const room = FindFieldRoom();
    return room ? room->GetClientChars().GetFighter(index) : nullptr;
}

void CFBattleFieldCharInfoDlg::SetCharacter(int32_t index)
{
    if (std::exchange(character, index) == index)
        return;
    Hide();
    since = pclLogic->GetClock();
    Fill();
}

void CFBattleFieldCharInfoDlg::Fill()
{
    constexpr Color kOwn = 0xFF00FF40, kAlly = 0xFFFFFFFF, kEnemy = 0xFFFF0000;
    const cltBFCharClient* const fighter = FindFighter(character);
    if (!fighter)
        return;
    const cltBFCharCommon* const master = FindFieldRoom()->GetClientChars().FindHeroOf(fighter->GetOwner());
    level->SetText(InterfaceText(4328).With(u"$level", int32_t(fighter->GetSol()->GetLevel())));
    name->SetText(InterfaceText(4329).With(u"charname", fighter->GetDisplayName()));
    hero->SetText(master ? InterfaceText(4330).With(u"heroname", master->GetName()) : std::u16string());
    for (CDUIStatic* const text : { level, name, hero })
        text->SetTextColor(fighter->IsOwn() ? kOwn : fighter->IsMyTeam() ? kAlly : kEnemy);
}

void CFBattleFieldCharInfoDlg::Action()
{
    constexpr uint32_t kRests = 1500;
    constexpr int32_t kBeside = 60;
    const cltBFCharClient* const fighter = FindFighter(character);
    if (!fighter || fighter->IsDead())
        return Hide();
    if (pclLogic->GetClock() - since < kRests)
        return;
    const Rect place = fighter->GetScreenRect();
    SetPosition((place.left + place.right) / 2 + kBeside, place.top);
    KeepOnScreen();
    SetVisible(true);
}
