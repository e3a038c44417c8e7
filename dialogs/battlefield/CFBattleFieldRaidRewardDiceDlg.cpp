/*
 * Shows one roll as a number after its dice animation has had time to run. ShowRoll stores the
 * value and the clock, and Action works out from the time elapsed whether the digits are hidden or
 * visible. Once their time is over it sets roll back to zero, which ends the display.
 */
#include "dialogs/battlefield/CFBattleFieldRaidRewardDiceDlg.h"

#include "game/cltClient.h"
#include "present/ScreenAnimation.h"
#include "present/cltTextAniManager.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFBattleFieldRaidRewardDiceDlg::Layout() const
{
    using D = CFBattleFieldRaidRewardDiceDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::digits>(13573, u"imagestatic_dicenumber%d", From(1), kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/FBattleFieldRaidRewardDlg/DLG_BattleFieldRaidRewardDice.ddf",
        .dialog = u"dialog_battlefieldrewarddice",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 1, // every frame
        .hidden = true,
        .layer = 200,
        .until = Moment::FightOver
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldRaidRewardDiceDlg, CFBattleFieldRaidRewardDiceDlg::kId);

void CFBattleFieldRaidRewardDiceDlg::ShowRoll(int32_t value)
{
    constexpr int32_t kSound = 4746;
    if (value < 1)
        return;
    roll = value;
    // Set ahead of the animation check, so the number still appears if the animation is not found
    // or is already playing. A further roll starts the wait anew.
    rolled = pclLogic->GetClock();
    const int32_t dice = cltTextAniManager::GetAniIndex(u"RAIDREWARD_DICE2");
    if (dice < 0 || pclClient->GetTextAni().IsPlaying(dice))
        return;
    pclClient->QueueEffectSound(kSound);
    PlayOnScreen(u"RAIDREWARD_DICE2");
}

// The dice roll for a while; then the number stands there for a moment.
void CFBattleFieldRaidRewardDiceDlg::Action()
{
    constexpr uint32_t kRolls = 2000, kStands = 1500;
    constexpr int32_t kWidth = 40, kHeight = 58;
    const uint32_t elapsed = pclLogic->GetClock() - rolled;
    const bool shown = roll > 0 && elapsed >= kRolls && elapsed < kRolls + kStands;
    int32_t place = 100;
    for (CDUIImageStatic* const digit : digits)
    {
        // For a roll of 47 the places 100, 10 and 1 give 0, 4 and 7, so leading zeros are shown;
        // the 4 is cut from x 161 to 200.
        const int32_t left = kWidth * (roll / place % 10);
        digit->SetTextureRect({ left + 1, 1, left + kWidth, kHeight });
        digit->SetVisible(shown);
        place /= 10;
    }
    if (roll > 0 && elapsed >= kRolls + kStands)
        roll = 0;
}
