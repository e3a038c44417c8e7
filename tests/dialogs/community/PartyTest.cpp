// What the server tells of the party is what everybody asks CFPartyDlg for.
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/community/CFPartyInviteDlg.h"
#include "dialogs/dungeon/CFRaidGroupInfoDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "net/GameMsg.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIListBox.h"

#include <gtest/gtest.h>

namespace
{
    constexpr CharId kSelf{ 1 }, kMira{ 2 }, kElin{ 3 }, kJoren{ 4 };

    PartyPerson Person(CharId charId, std::u16string_view name)
    {
        // The level must not be 0, since a member told with level 0 counts as gone.
        PartyPerson person{ .charId = charId, .level = 5 };
        person.name = name;
        return person;
    }

    struct PartyTest : testing::Test
    {
        // The client learns its own id before the party is founded, so that it can tell which of
        // the two people it is. The founding message also brings the dialog, which is why the
        // pointer is fetched last. Every test thus starts as leader of a party of two.
        PartyTest()
        {
            constexpr std::string_view layouts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(layouts));
            client.SetClientCharUnique(kSelf);
            client.Receive(GAMEMSG_RESPONSE_PARTY_CREATEJOIN,
                PartyFounded{ .party = 9, .leader = Person(kSelf, u"Me"), .member = Person(kMira, u"Mira") });
            party = client.GetDialog<CFPartyDlg>();
        }
        void Add(const PartyPerson& person)
        {
            // Asks for doubles to be refused, which the tests of equal ids and equal names rely
            // on.
            client.Receive(GAMEMSG_RESPONSE_PARTY_ADDUSER, PartyNewMember{ .person = person, .refuseDouble = 1 });
        }

        UiClient client;
        SmallModel model{ client };
        CFPartyDlg* party = nullptr;
    };
}

TEST_F(PartyTest, MembersComeAndGo)
{
    EXPECT_TRUE(party->IsInParty() && party->GetOwnMemberFlag() == 1);
    Add(Person(kElin, u"Elin"));
    Add(Person(kJoren, u"Elin")); // of that name there is one
    Add(Person(kElin, u"Other"));
    // Me, Mira and Elin. Joren was refused for his name and "Other" for an id that was already
    // there.
    EXPECT_EQ(party->GetMemberCount(), 3);
    // Mira's going frees a place, so Joren can come in under his own name and the count is 3
    // again.
    client.Receive(GAMEMSG_RESPONSE_PARTY_DELUSER, PartyMemberGone{ .charId = kMira });
    EXPECT_FALSE(party->IsPartyMember(kMira));
    Add(Person(kJoren, u"Joren"));
    EXPECT_EQ(party->GetMemberCount(), 3);

    client.Receive(GAMEMSG_RESPONSE_PARTY_CHANGELEADER, PartyLeaderChange{ .charId = kElin });
    EXPECT_EQ(party->GetOwnMemberFlag(), 0);
    client.Receive(GAMEMSG_RESPONSE_PARTY_NOTIFYEXP, PartyMemberState{ .charId = kJoren }); // level 0: gone
    EXPECT_EQ(party->GetMemberCount(), 2);
    ASSERT_TRUE(FindOwnChar());
    EXPECT_EQ(FindOwnChar()->GetPartyId(), 9);
    // The own id among those removed ends the whole party here: Elin, who was still a member, must
    // vanish from the list too.
    client.Receive(GAMEMSG_RESPONSE_PARTY_FORCEDELUSER, PartyMemberGone{ .charId = kSelf });
    EXPECT_FALSE(party->IsInParty());
    EXPECT_EQ(FindOwnChar()->GetPartyId(), 0) << "battlegrounds and events ask for it";
    EXPECT_EQ(party->GetMemberCount(), 0);
}

TEST_F(PartyTest, AnewListedMembersStayWhereTheyAre)
{
    // Mira's whereabouts are told before the list arrives, and the list itself carries none.
    client.Receive(GAMEMSG_RESPONSE_PARTY_MAPPOS, PartyMemberPlace{ .charId = kMira, .map = 12, .x = 30, .y = 40 });
    PartyMembers all{ .party = 9 };
    all.members[0] = { .isUsed = 1, .isLeader = 1, .charId = kSelf };
    // The place has to be carried over by the id of the character: map 12 must turn up wherever
    // she is listed, here at index 2. Nothing was told of the own character, whose map is
    // therefore -1.
    all.members[2] = { .isUsed = 1, .charId = kMira };
    client.Receive(GAMEMSG_RESPONSE_PARTY_ALLUSER, all);
    ASSERT_TRUE(party->GetMember(2)->isUsed);
    EXPECT_EQ(party->GetMember(2)->place.map, 12);
    EXPECT_EQ(party->GetMember(0)->place.map, -1);
}

TEST_F(PartyTest, HisRaidGroupsListNamesAllWhenItOpensAnew)
{
    constexpr int32_t firstList = 11475;
    const auto tell = [&](int32_t place, std::u16string_view name)
    {
        RaidPartyOf told{ .party = place };
        told.members.members[0] = { .isThere = 1, .id = 5, .level = 7, .kind = 1 };
        told.members.members[0].name = name;
        // He still takes up row 1. If he were skipped, Mira would slide from row 2 into his and a
        // click would mean the wrong member.
        told.members.members[1] = { .isThere = 1, .id = 6, .level = -1 }; // nothing is known of him
        told.members.members[2] = { .isThere = 1, .id = 7, .level = 7, .kind = 1 };
        told.members.members[2].name = u"Mira";
        client.Receive(GAMEMSG_RESPONSE_RAIDGROUPLIST, told);
    };
    tell(0, u"Elin");
    client.CloseDialog(CFRaidGroupInfoDlg::kId);
    // News of party 1 opens the window again. The list of party 0, told before it was closed, must
    // be filled from what the client has kept, not from this message.
    tell(1, u"Joren");
    auto* const window = client.GetDialog<CFRaidGroupInfoDlg>();
    ASSERT_TRUE(window);
    const auto* const list = dynamic_cast<const CDUIListBox*>(window->FindControl(firstList));
    ASSERT_TRUE(list && list->GetItem(0));
    EXPECT_EQ(list->GetItem(0)->columns[1].longText, u"Elin");
    ASSERT_TRUE(list->GetItem(2));
    EXPECT_EQ(list->GetItem(2)->columns[1].longText, u"Mira") << "a click there means the third place";
}

TEST_F(PartyTest, HisOwnPlaceInTheRaidGroupMayBeToldBeforeItsNumber)
{
    // This list says that the party is number 2 in the raid group, before the client has heard
    // that it joined one. The next message must not wipe it: party 2, place 1 has to hold the own
    // id.
    PartyMembers all{ .group = 2, .party = 9 };
    all.members[1] = { .isUsed = 1, .charId = kSelf };
    client.Receive(GAMEMSG_RESPONSE_PARTY_ALLUSER, all);
    client.Receive(GAMEMSG_RESPONSE_RAIDGROUPALLLIST, RaidGroupJoined{ .party = 2, .group = 4 });
    const RaidGroupMember* const self = client.GetRaidGroup().FindThere({ 2, 1 });
    EXPECT_TRUE(self && self->id == kSelf.value);
}

TEST_F(PartyTest, AFullPartyTakesNobodyElse)
{
    // A party holds three. The founding two and Elin fill it, so Joren is turned away and nobody
    // already in it is pushed out.
    Add(Person(kElin, u"Elin"));
    Add(Person(kJoren, u"Joren"));
    EXPECT_FALSE(party->IsPartyMember(kJoren));
    EXPECT_TRUE(party->IsPartyMember(kSelf));
}

TEST_F(PartyTest, WhoAsksThriceIsAnsweredOnce)
{
    const auto invite = [&](CharId inviter, std::u16string_view name)
    {
        PartyInvitation invitation{ .inviter = inviter, .party = 4 };
        invitation.name = name;
        client.Receive(GAMEMSG_RESPONSE_PARTY_INVITE, invitation);
    };
    // Answers one invitation by hiding its window and tells whether there was one. The frame
    // afterwards lets the next waiting invitation come up, so calls in a row count those that are
    // left.
    const auto refuse = [&]
    {
        auto* const window = client.GetDialog<CFPartyInviteDlg>();
        const bool isAsked = window && window->IsVisible();
        if (isAsked)
            window->Hide();
        client.Frame();
        return isAsked;
    };
    // Three from Elin and one from Joren make two questions, hence the third refusal finds none.
    for (int32_t i = 0; i < 3; i++)
        invite(kElin, u"Elin");
    invite(kJoren, u"Joren");
    EXPECT_TRUE(refuse());
    EXPECT_TRUE(refuse()) << "Joren";
    EXPECT_FALSE(refuse());
    // Her earlier invitations are dropped only while one is open or waiting; once it is answered,
    // a new one has to be shown.
    invite(kElin, u"Elin");
    EXPECT_TRUE(refuse()) << "she asks anew";
}
