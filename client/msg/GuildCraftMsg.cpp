// What the guild makes.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/PlayerNews.h"
#include "dialogs/town/CFCSGuildCraft.h"
#include "game/common/GuildCraftMessages.h"
#include "game/common/NGuildManager_Client.h"

void cltClient::DoMsg_GAMEMSG_RESPONSE_CS_GUILDCRAFT_INFO(const cltMsg& msg)
{
    constexpr int32_t chat = 5, craftBoard = 166;
    const auto news = msg.Body<GuildCraftNews>();
    NGuildUnit* const guild = GetGuildManager() ? GetGuildManager()->GetMyGuildInfo() : nullptr;
    if (!news || !guild)
        return;
    guild->GetCraftOrder() = news->order;
    guild->GetReservations().clear();
    for (const GuildReservation& each : news->reservations)
        if (each.unique > 0)
            guild->GetReservations().push_back(each);
    guild->GetContributions().clear();
    for (const GuildContribution& each : news->contributions)
        if (each.work > 0)
            guild->GetContributions().push_back(each);
    if (auto* const dialog = GetDialog<CFCSGuildCraft>())
        dialog->RefreshAll();
    for (const int32_t dialog : { chat, craftBoard })
        RefreshDialog(dialog);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDCRAFT_INFO);
