// How a war between nations, a dungeon's ranking and the election of the emperor are followed.
#include "dialogs/community/NationWar.h"

#include "dialogs/community/CFCandidateDlg.h"
#include "dialogs/community/CFNationDungeonContributionDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/community/NationTable.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

#include <gtest/gtest.h>

#include <memory>

namespace
{
    struct WarClient : UiClient
    {
        WarClient() { pclNationTable = MakeOwned<NationTable>(); }
        // Keeps the type of each message and nothing of its body, and reports 1 to the caller.
        // Tests compare the whole list, so order and number of requests count too.
        int32_t SendMsg(const cltMsg& msg) override { return sent.push_back(msg.GetType()), 1; }

        std::vector<uint16_t> sent;
    };

    struct NationWarTest : testing::Test
    {
        NationWarTest()
        {
            constexpr std::string_view layouts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(layouts));
        }

        // A control that is missing or of another class gives "none", so the comparison fails with
        // a readable text where a null pointer would end the run.
        static std::u16string TextOf(const CDialogInterface& dialog, const char16_t* name)
        {
            const auto* const control = dynamic_cast<const CDUIStatic*>(dialog.FindControlByName(name));
            return control ? control->GetText() : u"none";
        }

        WarClient client;
        const SmallModel model{ client };
    };
}

TEST_F(NationWarTest, TheBoardFollowsEveryChange)
{
    constexpr auto enemySoldiers = u"statictext_enemysoldiernum";
    const auto state = std::make_unique<NationWarState>();
    state->own = { .id{ 1 }, .soldiers = 40, .generals = 2, .name{ u"Oak" } };
    state->enemies[0] = { .id{ 2 }, .soldiers = 30, .generals = 3, .name{ u"Elm" } };
    // Index 5 leaves empty places between the two enemies. The combo box must still hold two
    // entries, and the first of them is the one shown.
    state->enemies[5] = { .id{ 3 }, .soldiers = 20, .generals = 1, .name{ u"Ash" } };
    client.Receive(GAMEMSG_RESPONSE_NFMYNATION, *state);
    const auto* const board = client.GetDialog<CFNationWarStatusBaseDlg>();
    ASSERT_TRUE(board);
    auto& enemies = static_cast<CDUIComboBox&>(*board->FindControlByName(u"combobox_enemynationname"));
    ASSERT_EQ(enemies.GetCount(), 2);
    EXPECT_EQ(TextOf(*board, enemySoldiers), u"30");

    // The cases build on each other: every row starts from what the one before it left. A change
    // gives its kind, a number of soldiers, the enemy's id and the own nation's id, with 0 for the
    // side it does not concern. So 25 for enemy 2 alters Elm, and 39 for nation 1 alters the own
    // side. When Elm goes, Ash with its 20 soldiers takes over the display, and when Ash goes too,
    // 0 is left.
    const struct
    {
        NationWarChange change;
        std::u16string_view own, enemy;
        int32_t enemies;
    } cases[] = {
        { { NationWarChange::kSoldiers, 25, 2, 0 }, u"40", u"25", 2 },
        { { NationWarChange::kSoldiers, 39, 0, 1 }, u"39", u"25", 2 },
        { { NationWarChange::kSoldiers, 11, 9, 0 }, u"39", u"25", 2 }, // of nobody who fights here
        { { NationWarChange::kGone, 0, 0, 1 }, u"39", u"25", 2 },      // the own nation does not go
        { { NationWarChange::kGone, 0, 2, 0 }, u"39", u"20", 1 },
        { { NationWarChange::kGone, 0, 3, 0 }, u"39", u"0", 0 },
        { { NationWarChange::kSoldiers, 5, 0, 0 }, u"39", u"0", 0 }, // not of an empty place
    };
    for (const auto& c : cases)
    {
        // The difference of the pointers is the index of the case, which a failure then names.
        SCOPED_TRACE(&c - cases);
        client.Receive(GAMEMSG_RESPONSE_NFMYNATIONMINI, c.change);
        EXPECT_EQ(TextOf(*board, u"statictext_mysoldiernum"), c.own);
        EXPECT_EQ(TextOf(*board, enemySoldiers), c.enemy);
        EXPECT_EQ(enemies.GetCount(), c.enemies);
    }
    client.Receive(GAMEMSG_RESPONSE_NFSTATUS, NationWarStatus{ NationWarStatus::kOver });
    // The window is looked for after a frame, so that a close put off until then has happened.
    client.Frame();
    EXPECT_FALSE(client.GetDialog<CFNationWarStatusBaseDlg>());
}

TEST_F(NationWarTest, WhoLeavesHisNationLeavesItsWar)
{
    // The war below is that of nation 1, so the client has to know first that this is its own.
    client.Receive(GAMEMSG_RESPONSE_MYNATIONINFO, MyNationInfo{ .id{ 1 }, .name{ u"Oak" } });
    const auto state = std::make_unique<NationWarState>();
    state->own = { .id{ 1 }, .name{ u"Oak" } };
    client.Receive(GAMEMSG_RESPONSE_NFMYNATION, *state);
    client.Receive(GAMEMSG_RESPONSE_MYNATIONINFO, MyNationInfo{ .id{ 1 }, .name{ u"Oak" } }); // told once more
    client.Frame();
    EXPECT_TRUE(client.GetDialog<CFNationWarStatusBaseDlg>());
    // An empty record means no nation. Unlike the repeated one above, it has to close both the
    // board and the title with the time.
    client.Receive(GAMEMSG_RESPONSE_MYNATIONINFO, MyNationInfo());
    client.Frame();
    EXPECT_FALSE(client.GetDialog<CFNationWarStatusBaseDlg>());
    EXPECT_FALSE(client.GetDialog<CFNationWarTimeTitleDlg>());
}

TEST_F(NationWarTest, RanksGuildsByWhatTheyDid)
{
    auto* const window = client.GetOrOpenDialog<CFNationDungeonContributionDlg>();
    ASSERT_TRUE(window);
    // Without a dungeon there is nothing to ask for, so no request may go out.
    window->SetDungeon({});
    EXPECT_TRUE(client.sent.empty());
    window->SetDungeon({ NationId{ 1 }, 1 });
    EXPECT_EQ(client.sent, std::vector<uint16_t>{ GuildContributionsRequest::kType });

    client.Receive(GAMEMSG_RESPONSE_DUNGEONCONTRIBUTEGUILDINFO,
        GuildContributions{ .guilds = { TextField<20>(u"Owls"), TextField<20>(u"Foxes"), TextField<20>(u"Moles") },
            .points = { 5, 90, 0, 70 } });
    const auto& list = static_cast<const CDUIListBox&>(*window->FindControlByName(u"listbox_nationdungeoncontri"));
    ASSERT_EQ(list.GetCount(), 2);
    EXPECT_EQ(std::u16string_view(list.GetItemText(0, 1)), u"Foxes");
    EXPECT_EQ(std::u16string_view(list.GetItemText(1, 0)), u"2");

    // A dungeon held by a guild ranks persons, where that of a nation ranked guilds. The same list
    // is filled anew.
    window->SetDungeon({ GuildId{ 1 }, 1 });
    auto persons = std::make_unique<PersonContributions>();
    *persons = { .names = { TextField<24>(u"Ann"), TextField<24>(u"Ben") },
        .guilds = { TextField<20>(u"Owls"), TextField<20>(u"Owls") },
        .points = { 8, 6 },
        .page = 3,
        .people = 22 };
    client.Receive(GAMEMSG_RESPONSE_DUNGEONCONTRIBUTEPERSONINFO, *persons);
    ASSERT_EQ(list.GetCount(), 2);
    // With ten to a page, the second row of page 3 is 2 * 10 + 2 = 22, which is also the last of
    // the 22 people.
    EXPECT_EQ(std::u16string_view(list.GetItemText(1, 0)), u"22");

    // Shown first, so that the check below sees the menu's button hide it.
    window->Show();
    auto* const menu = client.GetOrOpenDialog<CFShortCutLeftMenuDlg>();
    ASSERT_TRUE(menu);
    menu->RunButtonStep(kLeftContributionButton, false);
    EXPECT_FALSE(window->IsVisible()) << "he has no guild any more";
}

TEST_F(NationWarTest, WhoStandsForEmperorHasSomethingToSay)
{
    client.Receive(GAMEMSG_RESPONSE_MYNATIONINFO, MyNationInfo{ .id{ 4 }, .name{ u"Oak" } });
    client.GetPersonInfoManager().GetPersonInfo(kOwnSlot)->SetPersonId({ 7 });
    const struct
    {
        const char16_t *title, *pledge;
        bool sent;
    } cases[] = { { u"Tea", u"For everybody", false }, { u"Free tea", u"Yes", false }, { u"Teas", u"Free", true } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(&c - cases);
        auto* const form = client.GetOrOpenDialog<CFCandidateDlg>();
        form->ShowRegistration();
        static_cast<CDUIEditBox&>(*form->FindControlByName(u"editbox_name")).SetText(c.title);
        static_cast<CDUIEditBox&>(*form->FindControlByName(u"editbox_explan")).SetText(c.pledge);
        // Cleared after the form is shown, so that what is compared below was sent by the click.
        client.sent.clear();
        const CDUIControl& create = *form->FindControlByName(u"button_create");
        client.Click({ form->GetX() + create.GetX() + 5, form->GetY() + create.GetY() + 5 });
        const std::vector<uint16_t> asked{ GAMEMSG_REQUEST_EMPERORVOTE_CANDIDATE_ADD,
            GAMEMSG_REQUEST_EMPERORVOTE_CANDIDATE_GETLIST }; // with him among them
        // The order matters: the list is asked for after the candidate was added, or it could come
        // back without him.
        EXPECT_EQ(client.sent, c.sent ? asked : std::vector<uint16_t>());
    }
}
