// Guilds that look for people.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFGuildAddAcceptDlg.h"
#include "dialogs/community/CFGuildBoardDlg.h"
#include "dialogs/community/CFGuildBoard_DetailInfoDlg.h"
#include "game/PlayerNews.h"

void cltClient::DoMsg_GAMEMSG_RESPONSE_CS_GUILDBOARDLIST(const cltMsg& msg)
{
    SetGuildSystemOn(true); // the server speaks so
    const auto page = msg.Body<GuildBoardPage>();
    if (auto* const board = page ? GetDialog<CFGuildBoardDlg>() : nullptr)
        board->SetPage(*page);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDBOARDLIST);

void cltClient::DoMsg_GAMEMSG_RESPONSE_CS_GUILDDETAILINFO(const cltMsg& msg)
{
    const auto detail = msg.Body<GuildDetail>();
    if (auto* const window = detail ? GetOrOpenDialog<CFGuildBoard_DetailInfoDlg>() : nullptr)
        window->ShowDetail(*detail);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDDETAILINFO);

void cltClient::DoMsg_GAMEMSG_RESPONSE_CS_GUILDINVITE(const cltMsg& msg)
{
    const auto invitation = msg.Body<GuildInvitation>();
    if (auto* const question = invitation ? GetOrOpenDialog<CFGuildAddAcceptDlg>() : nullptr)
        question->Ask(*invitation);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDINVITE);

void cltClient::DoMsg_GAMEMSG_RESPONSE_GUILDDETAILINFO(const cltMsg& msg)
{
    struct OldDetail
    {
        int32_t guild = 0;
        char16_t name[20] = {}, pointPolicy[128] = {}, moneyPolicy[128] = {};
    };
    const auto told = msg.Body<OldDetail>();
    auto* const window = told ? GetOrOpenDialog<CFGuildBoard_DetailInfoDlg>() : nullptr;
    if (!window)
        return;
    GuildDetail detail{ .guild = told->guild };
    CopyText(detail.name, std::size(detail.name), FieldText(told->name));
    std::ranges::copy(told->pointPolicy, detail.pointPolicy);
    std::ranges::copy(told->moneyPolicy, detail.moneyPolicy);
    window->ShowDetail(detail);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDDETAILINFO);
