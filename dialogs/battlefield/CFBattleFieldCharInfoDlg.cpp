/*
 * Shows a small card beside the fighter under the mouse, with his level, name and hero and, for an
 * enemy, how the selected fighter would fare against him. SetCharacter notes whom the mouse is on
 * and starts the wait. Action runs every frame, fills the card anew and shows it once the wait is
 * over.
 */
#include "dialogs/battlefield/CFBattleFieldCharInfoDlg.h"

#include "game/battlefield/BFRateTables.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/cltSolInfo.h"
#include "game/cltClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFBattleFieldCharInfoDlg::Layout() const
{
    using D = CFBattleFieldCharInfoDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(10629, u"imagestatic_bg", kNoMouse),
        Bind<&D::level>(10630, u"statictext_name", kNoMouse),
        Bind<&D::name>(10631, u"statictext_solname", kNoMouse),
        Bind<&D::hero>(10632, u"statictext_heroname", kNoMouse),
        Unnamed<CDUIStatic>(10633, u"statictext_synastry", kNoMouse),
        Bind<&D::affinity>(10634, u"statictext_synastryinfo", kNoMouse),
        Unnamed<CDUIColorStatic>(10634, u"colorstatic_upgradeinfo", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file =
                                                 u"DUI/BattleField/BattleFieldCharInfoDlg/DLG_BattleFieldCharInfo.ddf",
        .dialog = u"dialog_battlefieldcharinfo",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true,
        .until = Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldCharInfoDlg, CFBattleFieldCharInfoDlg::kId);

void CFBattleFieldCharInfoDlg::OnCreate()
{
    back->SetAlpha(0.5f);
    SetOptionFlag(DLG_OPTION_MSG_OFF, true); // the field below it takes the mouse
}

void CFBattleFieldCharInfoDlg::SetCharacter(int32_t index)
{
    // The same number again changes nothing. Otherwise repeated calls for one fighter would
    // restart the wait and the card would never appear.
    if (std::exchange(character, index) == index)
        return;
    // The card of the one before goes at once, and the new one has to wait his full time.
    Hide();
    since = pclLogic->GetClock();
    Fill();
}

void CFBattleFieldCharInfoDlg::Fill()
{
    constexpr Color kOwn = 0xFF00FF40, kAlly = 0xFFFFFFFF, kEnemy = 0xFFFF0000;
    const cltBFCharClient* const fighter = FieldFighters().GetFighter(character);
    if (!fighter)
        return;
    const cltBFCharCommon* const master = FieldFighters().FindHeroOf(fighter->GetOwner());
    level->SetText(InterfaceText(4328).With(u"$level", int32_t(fighter->GetSol()->GetLevel())));
    name->SetText(InterfaceText(4329).With(u"charname", fighter->GetDisplayName()));
    // A fighter whose hero is not on the field gets an empty line here.
    hero->SetText(master ? InterfaceText(4330).With(u"heroname", master->GetName()) : std::u16string());
    // His own fighters are tested before the team: green for the player's own, white for the rest
    // of his side, red for enemies.
    for (CDUIStatic* const text : { level, name, hero })
        text->SetTextColor(fighter->IsOwn() ? kOwn : fighter->IsMyTeam() ? kAlly : kEnemy);
    constexpr int32_t kDamage = 4331;
    const cltBFCharClient* const selected = FieldFighters().GetSelectedChar();
    // The line about damage needs a selected fighter and an enemy under the mouse; otherwise it is
    // cleared, so that no old value stays.
    if (!selected || fighter->IsMyTeam())
        return affinity->ClearText();
    // The order of the two matters: first the fighter under the mouse, then the selected one.
    const auto damage = pclLogic->GetBFRateTables().GetAffinity(
        fighter->GetMotionClass(), selected->GetMotionClass(), FieldRoom().GetMode() == 1);
    affinity->SetText(InterfaceText(kDamage).With(u"$damage", damage));
}

void CFBattleFieldCharInfoDlg::Action()
{
    constexpr uint32_t kRests = 1500;
    constexpr int32_t kBeside = 60;
    const cltBFCharClient* const fighter = FieldFighters().GetFighter(character);
    // This also covers number -1, for which no fighter is found.
    if (!fighter || fighter->IsDead())
        return Hide();
    Fill(); // another one may have his number by now, or be chosen to strike
    // With the mouse on him since 10000, the card appears from 11500 on.
    if (pclLogic->GetClock() - since < kRests)
        return;
    const Rect place = fighter->GetScreenRect();
    // The card starts 60 to the right of his middle: between 300 and 340 that is 380. It is placed
    // anew each frame and so follows him, and KeepOnScreen must come after it.
    SetPosition((place.left + place.right) / 2 + kBeside, place.top);
    KeepOnScreen();
    SetVisible(true);
}
