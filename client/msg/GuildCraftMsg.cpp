// What the guild makes.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/CFGuildCraftChat.h"
#include "game/community/GuildCraftMessages.h"
#include "game/community/NGuildManager_Client.h"

// Replaces the own guild's craft order, reservations and contributions with what the message
// brings, leaving out empty entries, and then updates the craft windows and the craft chat.
ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDCRAFT_INFO)
{
    struct News
    {
        GuildCraftOrder order;
        GuildReservation reservations[GuildCraftNews::kReservations];
    };
    const auto news = msg.Body<News>();
    NGuildUnit* const guild = GetGuildManager().GetMyGuildInfo();
    if (!news || !guild)
        return;
    // Must be worked out before the next line overwrites the old order; a repeated message with
    // the same id is not announced again.
    const bool isNew = news->order.unique > 0 && guild->GetCraftOrder().id != news->order.id;
    guild->GetCraftOrder() = news->order;
    guild->GetReservations().clear();
    for (const GuildReservation& each : news->reservations)
        if (each.unique > 0)
            guild->GetReservations().push_back(each);
    guild->GetContributions().clear();
    for (const GuildContribution each : msg.Records<GuildContribution>(sizeof(News), GuildCraftNews::kContributions))
        if (each.work > 0)
            guild->GetContributions().push_back(each);
    GetGuildManager().RefreshCrafts();
    // An order whose unique is below 1 counts as none, so the craft chat is hidden.
    if (auto* const chat = GetDialog<CFChatDlg>(); chat && news->order.unique < 1)
        chat->GetGuildCraftChat()->Hide();
    else if (chat && isNew)
        chat->GetGuildCraftChat()->AddCraftLine(news->order.name, CFGuildCraftChat::kStarted);
}
