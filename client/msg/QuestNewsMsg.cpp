// Single news of quests: rewards of the special quest, time limits, quests that can be done anew.
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/cltQuestManagerOld.h"
#include "net/records/QuestNews.h"
#include "ui/CDialogInterface.h"

// Applies news about quests to the player's own quest progress, or shows them as a notice, a line
// or the timer window. The handlers that change progress fetch it only once the body has been
// read, and drop the message when either is missing.
ON_GAMEMSG(GAMEMSG_RESPONSE_SPECIALQUESTREWARD)
{
    static constexpr TextId texts[] = { MessageBoxText(279), MessageBoxText(368), MessageBoxText(1115),
        MessageBoxText(280) };
    const auto reward = msg.Body<SpecialQuestReward>();
    // The test against 0 comes before the cast, which would turn a negative kind into a huge
    // number. Kinds 0 to 3 have a text; any other shows nothing.
    if (reward && reward->kind >= 0 && size_t(reward->kind) < std::size(texts))
        ShowNotice(MessageBoxText(278), texts[reward->kind].With(u"$GuildExp", reward->guildExperience));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CLEAR_SPECIALWORD)
{
    const auto word = msg.Body<int32_t>();
    if (PersonQuestProgress* const progress = word ? FindOwnQuests() : nullptr)
        progress->SetSpecialWord(*word);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ONEDAYQUESTCOUNT)
{
    const auto today = msg.Body<QuestDayCount>();
    PersonQuestProgress* const progress = today ? FindOwnQuests() : nullptr;
    if (QuestProgressEntry* const entry = progress ? progress->GetEntry(today->quest) : nullptr)
        entry->counter = today->count;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_TIMEATTACKQUESTTIME)
{
    const auto limit = msg.Body<QuestTimeAttack>();
    PersonQuestProgress* const progress = limit ? FindOwnQuests() : nullptr;
    if (!progress)
        return;
    // The start is reckoned back from the local clock: at clock 100000 with 30000 elapsed, 70000
    // is passed. A negative elapsed counts as 0, so that the start does not lie ahead of the
    // clock.
    progress->SetTimeAttack(limit->quest, limit->step, GetClock() - uint32_t(std::max(limit->elapsed, 0)));
    // Asked after the new limit is stored, since the answer decides whether the timer is shown or
    // closed.
    if (progress->TimeAttackRemaining(GetClock()) > 0)
    {
        if (CDialogInterface* const timer = GetOrOpenDialog(kQuestTimerWindow))
            timer->Show(); // also one that stands at the end of the time before
    }
    else
        CloseDialog(kQuestTimerWindow);
}

// All quests of a kind can be done again.
ON_GAMEMSG(GAMEMSG_RESPONSE_QUESTTYPEINIT)
{
    const auto first = msg.Body<int32_t>(); // the quest that names the group
    if (!first)
        return;
    const cltQuestInitInfo& groups = GetQuestManager().GetQuestInitInfo();
    // The index goes straight into GetEntry, so the null test below is what ends the handler when
    // no group is found.
    const QuestInitEntry* const group = groups.GetEntry(groups.FindByFirstQuest(*first));
    if (!group)
        return;
    ShowLine(NotifyText(547).WithValues(InterfaceText(group->value).Get()));
    if (CDialogInterface* const list = GetDialog(kQuestInitWindow))
        list->CloseNpcTalkDialog();
}
