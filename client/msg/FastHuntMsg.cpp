/*
 * Shows the player what his fast hunts bring him. Two messages fill the reward window, opening it
 * if need be: one with level, experience and place, the other with the answer to a choice of
 * place. Gained experience goes to the chat instead. The battle counter is stored on the player's
 * character first, and then the menu is told to update.
 */
#include "client/msg/ClientMsgMap.h"
#include "dialogs/battle/CFFastHuntRewardInfoDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameMsg.h"
#include "net/records/FastHunt.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_FASTHUNTREWARDINFO)
{
    const auto reward = msg.Body<FastHuntReward>();
    auto* const window = reward ? GetOrOpenDialog<CFFastHuntRewardInfoDlg>() : nullptr;
    if (!window)
        return;
    window->SetReward(reward->level, reward->experience);
    window->SetPlace(reward->place);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FASTHUNTREWARDSET)
{
    const auto answer = msg.Body<FastHuntRewardPlace>();
    auto* const window = answer ? GetOrOpenDialog<CFFastHuntRewardInfoDlg>() : nullptr;
    // A result above kSet is ignored, and since the window is fetched first, it may have been
    // opened by then.
    if (!window || answer->result > FastHuntRewardPlace::kSet)
        return;
    const bool isSet = answer->result == FastHuntRewardPlace::kSet;
    // Unless the place was set, the window falls back to kSquad, whatever place the answer names.
    // The player is then told why: 2930 for kRefused, 2941 for the rest.
    window->SetPlace(isSet ? answer->place : CFFastHuntRewardInfoDlg::kSquad);
    if (!isSet)
        CDialogInterface::Tell(NotifyText(answer->result == FastHuntRewardPlace::kRefused ? 2930 : 2941));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FASTHUNTREWARDRECEIVED)
{
    if (const auto gained = msg.Body<FastHuntExperience>())
        AddChatMessage(
            texts::Notice.Get(), NotifyText(gained->withBonus ? 2920 : 2940).WithValues(gained->experience).c_str(), 0);
}

// Each tenth battle brings a reward; the menu counts down to it.
ON_GAMEMSG(GAMEMSG_RESPONSE_FASTHUNTINCBATTLECOUNT)
{
    const auto battles = msg.Body<int32_t>();
    if (cltCharClient* const self = battles ? FindOwnChar() : nullptr)
        self->SetBattleCounter(*battles);
    if (auto* const menu = GetDialog<CFShortCutMenuDlg>())
        menu->UpdateBattleCount();
}
