/*
 * Checks how the client keeps nations, their relations and their link to guilds, mostly by handing
 * it server messages and reading the tables and windows afterwards. Messages pass through the
 * client into the nation table and the guild manager, which the client used here creates up front.
 * Dialogs then show what was received, and characters find out through guild and nation whether
 * they are at war. Tests with dialogs need the layout in place before the dialog opens.
 */
#include "base/Lzf.h"
#include "dialogs/community/CFNationBaseDlg.h"
#include "dialogs/community/CFNationChiefBaseDlg.h"
#include "dialogs/community/CFNationOneNationInfoDlg.h"
#include "game/char/Lookups.h"
#include "game/community/GuildMessages.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationTable.h"
#include "net/GameMsg.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"

#include <gtest/gtest.h>

#include <memory>
#include <vector>

namespace
{
    struct NationClient : UiClient
    {
        // Both have to exist before the first message or getter, since the tests write into them
        // directly.
        NationClient()
        {
            pclNationTable = MakeOwned<NationTable>();
            pclGuildManager = MakeOwned<NGuildManager_Client>();
        }
    };
}

TEST(Nations, RelationsFillTheirOwnList)
{
    constexpr int32_t enemies = 5706, hostiles = 5707;
    NationClient client;
    const SmallModel model(client);
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    client.Receive(GAMEMSG_RESPONSE_MYNATIONINFO, MyNationInfo{ .id{ 4 }, .name{ u"Oak" } });
    ASSERT_TRUE(client.GetOrOpenDialog<CFNationBaseDlg>());

    // The own nation, Oak, was told above, so it can be recognised among the names below. Three
    // names go in and two rows come out.
    NationRelations relations{ .list = NationRelations::kEnemies, .head = { .name{ u"Elm" } } };
    const char16_t* const names[] = { u"Elm", u"Oak", u"Ash" }; // the head and the own nation are no rows of their own
    for (size_t i = 0; i < std::size(names); i++)
        relations.nations[i].name = names[i];
    // The lists lie in child dialogs, so all children are searched. The -1 keeps a missing list
    // apart from an empty one.
    const auto count = [&](int32_t list)
    {
        const auto* const window = client.GetDialog<CFNationBaseDlg>();
        const CDUIListBox* found = nullptr;
        for (int32_t i = 0; i < window->GetChildCount(); i++)
            if (const auto* const box = dynamic_cast<const CDUIListBox*>(window->GetChildDialog(i)->FindControl(list)))
                found = box;
        return found ? found->GetCount() : -1;
    };
    client.Receive(GAMEMSG_RESPONSE_MYNATIONWARINFO, relations);
    EXPECT_EQ(count(enemies), 2);
    relations.list = NationRelations::kHostile;
    // The same names under another kind: they have to leave the enemies' list as well as fill the
    // other.
    client.Receive(GAMEMSG_RESPONSE_MYNATIONWARINFO, relations);
    EXPECT_EQ(count(enemies), 0);
    EXPECT_EQ(count(hostiles), 2);
}

TEST(Nations, StayWithTheGuildThatThePlayerLeaves)
{
    constexpr GuildId guild{ 12 };
    NationClient client;
    const SmallModel model(client);
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    FindOwnChar()->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
    FindOwnPerson()->SetName(u"Ann");
    GuildRecord record;
    record.id = guild;
    auto own = std::make_unique<NGuildUnit>(record);
    own->AddMember({ .who{ 3, { 9 } }, .name{ u"Ann" } });
    // The manager takes the guild over; own is null from here on.
    client.GetGuildManager().SetMyGuildInfo(std::move(own));
    client.Receive(GAMEMSG_RESPONSE_MYNATIONINFO, MyNationInfo{ .id{ 4 }, .name{ u"Oak" } });
    const auto leave = [&](int32_t server)
    {
        client.Receive(GAMEMSG_RESPONSE_CS_GUILDMEMBER,
            GuildMemberNews{ .guild = guild, .member{ .who{ server, { 9 } } } }); // by the key alone
    };
    // The member is number 9 of server 3. Number 9 of server 2 is another person, so guild and
    // nation must both remain.
    leave(2); // somebody else of that number
    EXPECT_TRUE(client.GetGuildManager().GetMyGuildInfo());
    EXPECT_EQ(client.GetNationTable().GetOwn().id.value, 4);
    leave(3);
    EXPECT_FALSE(client.GetGuildManager().GetMyGuildInfo());
    // The nation was had through the guild, so leaving the one has to clear the other too.
    EXPECT_FALSE(client.GetNationTable().GetOwn().id);
}

TEST(Nations, WarIsBetweenThemNotBetweenGuildsOfTheirNumbers)
{
    constexpr NationId own{ 4 }, enemy{ 9 }, neutral{ 5 };
    // The neutral guild bears the number 9 on purpose, the same as the enemy nation. Code that
    // compared a guild's number with the list of enemies would find a war here.
    constexpr GuildId ofEnemy{ 30 }, ofNeutral{ 9 };
    NationClient client;
    const SmallModel model(client);
    client.GetNationTable().GetOwn().id = own;
    client.GetNationTable().SetNation({ own, TextField<20>(u"Oak"), {}, { enemy } }, 0);
    for (const auto& [guild, nation] : { std::pair(ofEnemy, enemy), std::pair(ofNeutral, neutral) })
    {
        GuildRecord record;
        record.id = guild;
        record.nation = nation;
        client.GetGuildManager().AddGuild(record);
    }
    // Declared after the client and so destroyed before it. That is why its place is set to null
    // at the end: the manager would otherwise keep a pointer to a dead character.
    cltCharClient other(&client.GetCharManager());
    client.GetCharManager().PlaceChar({ 2 }, &other);
    FindOwnChar()->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
    other.Init({ 2 }, { .unique = { 2 } }, 1, {}, true);
    // Both carry the flag throughout, so the differing answers below come from the nations alone.
    for (cltCharClient* const fighter : { FindOwnChar(), &other })
        fighter->GetStatus().SetFlags(cltCharStatus::GuildWar);
    FindPerson({ 2 })->SetGuild(ofEnemy, u"Elm", 0, 0);
    EXPECT_TRUE(FindOwnChar()->IsAtWarWith(other));
    FindPerson({ 2 })->SetGuild(ofNeutral, u"Ash", 0, 0);
    EXPECT_FALSE(FindOwnChar()->IsAtWarWith(other));
    client.GetCharManager().PlaceChar({ 2 }, nullptr);
}

TEST(Nations, ComePacked)
{
    NationClient client;
    const auto all = std::make_unique<AllNations>();
    all->kind = AllNations::kAll;
    // A place far into the table with empty ones before it: reading must not stop at the first
    // gap.
    all->nations[99] = { .id{ 7 }, .name{ u"Ash" } };
    std::vector<std::byte> packed(sizeof *all);
    // The buffer shrinks to the packed size, which is also the length sent. A result of 0, when
    // packing fails, leaves it empty and ends the test below.
    packed.resize(LzfCompress(std::as_bytes(std::span(all.get(), 1)), packed));
    ASSERT_FALSE(packed.empty());
    client.DispatchServerMsg(cltMsg(GAMEMSG_RESPONSE_ALLNATIONINFO, int32_t(packed.size()), packed.data()), 1);
    EXPECT_EQ(client.GetNationTable().FindIdByName(u"Ash").value, 7);
}

TEST(Nations, TheServerSaysWhetherTheChiefCanBeVotedOut)
{
    constexpr int32_t impeach = 5667;
    NationClient client;
    client.InstallLayout<CFNationChiefBaseDlg>();
    auto* const table = client.GetOrOpenDialog<CFNationChiefBaseDlg>();
    ASSERT_TRUE(table);
    // Refusing comes first, so that the second round shows the button being enabled again and not
    // just left as it was.
    for (const bool can : { false, true })
    {
        client.Receive(GAMEMSG_RESPONSE_MASTERCENSURE, { can, MasterCensure::kNation });
        EXPECT_EQ(table->FindControl(impeach)->GetEnabled(), can);
    }
}
