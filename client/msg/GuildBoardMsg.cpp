// Guilds that look for people.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFGuildAddAcceptDlg.h"
#include "dialogs/community/CFGuildBoardDlg.h"
#include "dialogs/community/CFGuildBoard_DetailInfoDlg.h"
#include "dialogs/town/CFGuild_ChiefMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/community/GuildMessages.h"
#include "game/community/NGuildManager_Client.h"

// Shows guilds that look for members and brings in their invitations. List, detail and invitation
// arrive in two forms: the CS messages carry the client's own records, the others a different
// layout that is declared inside the handler and copied field by field into those same records.
// From there both forms take one path to the board, the detail window or the invitation dialog.
// The last handler instead stores a text in the own guild and tells the chief's menu.
ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDBOARDLIST)
{
    SetGuildSystemOn(true); // the server speaks so
    const auto page = msg.Body<GuildBoardPage>();
    if (auto* const board = page ? GetDialog<CFGuildBoardDlg>() : nullptr)
        board->SetPage(*page);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDDETAILINFO)
{
    const auto detail = msg.Body<GuildDetail>();
    // A detail opens its window when needed, while a board page is dropped if the board is not
    // there.
    if (auto* const window = detail ? GetOrOpenDialog<CFGuildBoard_DetailInfoDlg>() : nullptr)
        window->ShowDetail(*detail);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDINVITE)
{
    if (const auto invitation = msg.Body<GuildInvitation>())
        InvitationDlg::Invite<CFGuildAddAcceptDlg>(*invitation);
}

// --- Servers without the community's own guilds say the same in their way --------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDBOARDLIST)
{
    struct OldPost
    {
        GuildId guild;
        int32_t writer;
        TextField<24> writerName;
        TextField<20> guildName;
        TextField<256> text;
    };
    struct OldPage
    {
        uint16_t page, pages;
        OldPost posts[GuildBoardPage::kPosts];
    };
    // The layout must match the message, and a changed field would shift all that follows it: 4 +
    // 4 + 48 + 40 puts the text at byte 96, and its 512 bytes end the post at 608.
    static_assert(sizeof(OldPost) == 608 && offsetof(OldPost, text) == 96 && offsetof(OldPage, posts) == 4);
    const auto told = msg.Body<OldPage>();
    auto* const board = told ? GetDialog<CFGuildBoardDlg>() : nullptr;
    if (!board)
        return;
    GuildBoardPage page;
    page.page = told->page;
    page.pages = told->pages;
    for (int32_t i = 0; i < GuildBoardPage::kPosts; i++)
    {
        const OldPost& post = told->posts[i];
        // Skipping leaves slot i at its default instead of moving later posts up.
        if (post.text.empty()) // it was taken down
            continue;
        page.posts[i].guild = post.guild;
        page.posts[i].writer = post.writer;
        page.posts[i].writerName = std::u16string_view(post.writerName);
        page.posts[i].guildName = std::u16string_view(post.guildName);
        page.posts[i].text = std::u16string_view(post.text);
    }
    board->SetPage(page);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDDETAILINFO)
{
    struct OldDetail
    {
        GuildId guild;
        TextField<20> name;
        TextField<128> pointPolicy;
        TextField<128> moneyPolicy;
    };
    // 4 bytes for the guild, 40 for the name and 256 for the first policy make 300.
    static_assert(offsetof(OldDetail, moneyPolicy) == 300);
    const auto told = msg.Body<OldDetail>();
    auto* const window = told ? GetOrOpenDialog<CFGuildBoard_DetailInfoDlg>() : nullptr;
    if (!window)
        return;
    GuildDetail detail{ .guild = told->guild };
    detail.name = told->name;
    detail.pointPolicy = told->pointPolicy;
    detail.moneyPolicy = told->moneyPolicy;
    window->ShowDetail(detail);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ADDGUILDPERSON)
{
    struct OldInvitation
    {
        GuildId guild;
        int32_t person;
        TextField<20> guildName;
        TextField<24> name;
    };
    static_assert(offsetof(OldInvitation, name) == 48);
    const auto told = msg.Body<OldInvitation>();
    if (!told)
        return;
    GuildInvitation invitation{ .guild = told->guild, .person = told->person };
    invitation.guildName = told->guildName;
    invitation.name = told->name;
    InvitationDlg::Invite<CFGuildAddAcceptDlg>(invitation);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDBOARDREGIST)
{
    // value is not used below, but it keeps the text in its place at byte 8.
    struct Posted
    {
        int16_t board;
        int32_t value;
        TextField<kPostedLength> text;
    };
    // Turns the board number of the message into the guild's own place for the text: board 0 goes
    // to place 3, board 1 to place 0.
    constexpr int32_t places[kPostedTexts] = { 3, 0, 1, 2 }; // vacancies, notice, policies
    const auto posted = msg.Body<Posted>();
    NGuildUnit* const own = FindOwnGuild();
    // The number comes from the message, so its range is checked before it serves as an index.
    if (!posted || !own || posted->board < 0 || posted->board >= kPostedTexts)
        return;
    own->SetPostedText(places[posted->board], posted->text);
    if (auto* const menu = GetDialog<CFGuild_ChiefMenuDlg>())
        menu->OnBoardRegistered(places[posted->board]);
    GetGuildManager().RefreshDialogs();
}
