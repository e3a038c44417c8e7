/*
 * Checks that an open guild menu follows a change of the player's own rank. The guild is built by
 * hand with the player as deputy, the menu is opened, and then a message from the server makes him
 * an officer, which must hide the member list and leave the applicant list.
 */
#include "dialogs/town/CFGuild_ChiefMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/community/NGuildManager_Client.h"
#include "net/GameMsg.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

#include <memory>

TEST(GuildMenu, WhoLosesHisRankLosesWhatItOpened)
{
    constexpr GuildId guild{ 12 };
    constexpr int32_t self = 9, memberList = 2682, applicantList = 2690;
    UiClient client;
    const SmallModel model(client);
    client.InstallLayout<CFGuild_ChiefMenuDlg>();
    FindOwnChar()->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
    FindOwnPerson()->SetName(u"Ann");
    GuildRecord record;
    record.id = guild;
    auto own = std::make_unique<NGuildUnit>(record);
    // The id 9 has to match the one in the message below, as that is how the member is found.
    own->AddMember({ .who{ 0, { self } }, .name{ u"Ann" }, .rank = kGuildDeputy });
    client.GetGuildManager().SetMyGuildInfo(std::move(own));
    const auto* const menu = client.GetOrOpenDialog<CFGuild_ChiefMenuDlg>();
    ASSERT_TRUE(menu);
    EXPECT_TRUE(menu->FindControl(memberList)->GetVisible());
    client.Receive(GAMEMSG_RESPONSE_CS_GUILDMEMBERCHANGE,
        GuildMemberChange{
            .kind = GuildMemberChange::kRank, .guild = guild, .who{ 0, { self } }, .value = kGuildOfficer });
    // No frame runs in between, so the message itself must bring the menu up to date.
    EXPECT_FALSE(menu->FindControl(memberList)->GetVisible());
    EXPECT_TRUE(menu->FindControl(applicantList)->GetVisible());
}
