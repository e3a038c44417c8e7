/*
 * Reads the player's own quest progress and the items recommended for him, and sends the request
 * that begins or cancels a guild quest. HasGuildQuest looks at entry 0 of his quests, and
 * BeginOrEndGuildQuest relies on it.
 */
#include "dialogs/town/GuildQuest.h"

#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/quest/PersonQuestProgress.h"
#include "net/records/QuestTalk.h"
#include "ui/CDialogInterface.h"

#include <algorithm>
#include <span>

bool HasGuildQuest()
{
    const PersonQuestProgress* const progress = FindOwnQuests();
    return progress && progress->IsQuestUnderWay(0);
}

QuestOrder FindQuestOrder()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    int16_t orders[6];
    // Without an own person the count stays 0, so the unfilled array is not read.
    const int32_t count = self ? self->GetRecommendedItems(orders) : 0;
    if (!count)
        return {};
    const auto isThere = [&](int16_t item)
    { return pclClient->GetPersonInfoManager().FindItemInMaster(kOwnSlot, item).IsFound(); };
    // The first order is the one named, but finding one of the counted items is enough for
    // isThere.
    return { orders[0], std::ranges::any_of(std::span(orders).first(size_t(count)), isThere) };
}

void BeginOrEndGuildQuest(GuildQuest quest, int32_t village, bool ends)
{
    const auto kind = int32_t(quest);
    if (HasGuildQuest() != ends)
        return; // what he agreed to has been done meanwhile
    if (ends)
        CDialogInterface::Send(CancelQuestRequest{ .step = kind });
    else
        CDialogInterface::Send(GuildQuestRequest{ kind, village });
}
