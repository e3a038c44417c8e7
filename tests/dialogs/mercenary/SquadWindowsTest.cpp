// The player looks after his squad: skills, places, names, the hall; and the server's answers.
#include "dialogs/league/CFBFTeamLeagueSelectSolDlg.h"
#include "dialogs/mercenary/BuffBonuses.h"
#include "dialogs/mercenary/CFBattleArrayChangeDlg.h"
#include "dialogs/mercenary/CFCharInfoDlg.h"
#include "dialogs/mercenary/CFHappyLevelupDlg.h"
#include "dialogs/mercenary/CFMagicSkillUpDlg.h"
#include "dialogs/mercenary/CFSkillInfoDlg.h"
#include "dialogs/mercenary/CFSolChangeNameDlg.h"
#include "dialogs/mercenary/CFSolGradeFireDlg.h"
#include "dialogs/mercenary/CFSolHallDlg.h"
#include "dialogs/mercenary/ServiceList.h"
#include "dialogs/notice/CMsgBox3Dlg.h"
#include "game/char/SolRecord.h"
#include "game/char/cltBuffKindTable.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/common/DateTexts.h"
#include "game/starstone/CKZStoneUseManager.h"
#include "net/GameMsg.h"
#include "net/records/Mercenaries.h"
#include "net/records/PersonRequests.h"
#include "net/records/SolHall.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
    // Keeps what would be sent and reports success, so the windows go on as if a server had taken
    // the message.
    class SendingClient : public UiClient
    {
    public:
        int32_t SendMsg(const cltMsg& msg) override { return sent.push_back(msg), 1; }
        // Looks at the last message alone. An earlier request is hidden by a later one of another
        // type, so a test has to ask right after the step it checks.
        template <class T>
        std::optional<T> Sent() const // the last one, if it is of that type
        {
            return sent.empty() || sent.back().GetType() != T::kType ? std::nullopt : sent.back().Body<T>();
        }
        std::vector<cltMsg> sent;
    };

    enum Kind : int32_t
    {
        kHero = 1,
        kSpearman = 102,
        kMonk = 105,
    };
    // The place is the index in the squad and differs from the position in the formation: the monk
    // has place 2 and stands at position 4.
    constexpr int32_t kMonkPlace = 2;

    // Gives each test a hero with two mercenaries, a spearman and a monk who knows two magics.
    // They arrive as server messages, so the records pass through the same handling as in the
    // game.
    class SquadWindows : public testing::Test
    {
    protected:
        SquadWindows()
        {
            constexpr std::string_view layouts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(layouts));
            client.GetCharManager().GetChar(kOwnSlot)->Init(kOwnSlot, { .unique = { 1 } }, kHero, {}, true);
            client.GetCharManager().AddChar(*client.GetCharManager().GetChar(kOwnSlot)); // he stands on no map
            // The clock starts at the first day of year 1; dates in the tests below are meant
            // against it.
            client.SetCurDateTime(PackedTime::Make(1, 1, 1, 0));
            Arrive(1, { .kind = kSpearman, .level = 3, .life = 50, .position = 1 });
            SolRecord monk{ .kind = kMonk, .level = 3, .skillPoints = 4, .life = 50, .position = 4 };
            monk.skills[0] = { SkillId{ 1 }, 2, 1 };
            monk.skills[1] = { SkillId{ 3 }, 1, 1 };
            Arrive(kMonkPlace, monk);
        }

        // The message carries the mercenary as plain bytes, hence the copy. A second arrival at
        // the same place replaces who was there, which a test below uses to change the monk.
        void Arrive(uint8_t place, const SolRecord& sol)
        {
            MemberRecord record{ .head = { .place = place } };
            std::memcpy(record.sol, &sol, sizeof record.sol);
            client.Receive(GAMEMSG_RESPONSE_SOL, record);
        }
        // Shows the dialog and runs one frame of 700 before handing it out, so that its contents
        // have been updated when a test reads or presses something.
        template <class T>
        T& Open()
        {
            client.OpenDialog(T::kId);
            T& dialog = *client.GetDialog<T>();
            dialog.Show();
            client.Frame(700);
            return dialog;
        }
        // The name has to exist in the layout. A control of another type throws std::bad_cast,
        // which ends the test.
        template <class T>
        static T& Control(const CDUIDialog& dialog, const char16_t* name)
        {
            return dynamic_cast<T&>(*dialog.FindControlByName(name));
        }
        // Hits the middle of the control, whose position is relative to its dialog. Unlike Open it
        // runs no frame, so a test that needs one has to ask for it.
        void Press(const CDUIDialog& dialog, const char16_t* name)
        {
            const CDUIControl& control = *dialog.FindControlByName(name);
            client.Click({ dialog.GetX() + control.GetX() + control.GetWidth() / 2,
                dialog.GetY() + control.GetY() + control.GetHeight() / 2 });
        }
        cltPersonInfoChild& Self() { return *client.GetPersonInfoManager().GetPersonInfo(kOwnSlot); }

        SendingClient client;
        // Declared after the client it works on, so it is also destroyed before it.
        SmallModel model{ client };
    };
}

TEST_F(SquadWindows, MagicsChangeTheirOrder)
{
    auto& skills = Open<CFSkillInfoDlg>();
    auto& list = Control<CDUIListBox>(skills, u"listbox_skillselect");
    EXPECT_EQ(list.GetCount(), 0) << "the hero knows none";
    skills.SelectSquadRow(2);
    ASSERT_EQ(list.GetCount(), 2);
    EXPECT_EQ(std::u16string_view(list.GetItemText(0, 0)), u"[Q]");
    EXPECT_EQ(std::u16string_view(list.GetItemText(0, 1)), u"Fireball");

    // The same button begins the change and ends it. Ended without a move, it must not bother the
    // server.
    Press(skills, u"button_skillchange");
    Press(skills, u"button_skillchange");
    EXPECT_FALSE(client.Sent<SkillOrder>()) << "nothing was moved";

    // SelectItem only sets the choice, so the event is sent by hand. Choosing the second magic in
    // the first row has to push the first one into the other row, or one magic would stand there
    // twice.
    const auto exchange = [&]
    {
        Press(skills, u"button_skillchange");
        auto& first = Control<CDUIComboBox>(skills, u"combobox_skillchange1");
        first.SelectItem(1);
        skills.SendEvent(EVENT_DUI_COMBOBOX_SELECTION_CHANGED, true, &first);
        EXPECT_EQ(std::u16string_view(list.GetItemText(1, 1)), u"Fireball") << "the other row follows";
    };
    exchange();
    SolSkillSlot& third = *Self().GetSol(kMonkPlace)->GetSkill(2);
    // The magic is learned while the change is open. The order on the screen still knows two
    // magics and would lose the third, so it is not sent.
    third = { SkillId{ 2 }, 1, 1 }; // he reads a book
    Press(skills, u"button_skillchange");
    EXPECT_FALSE(client.Sent<SkillOrder>()) << "one that lacks what he has learned";
    // Taken away again, so that the next exchange starts from two magics.
    third = {};

    exchange();
    EXPECT_EQ(std::u16string_view(list.GetItemText(1, 0)), u"[W]");
    Press(skills, u"button_skillchange");
    const auto order = client.Sent<SkillOrder>();
    ASSERT_TRUE(order);
    EXPECT_EQ(order->place, kMonkPlace);
    // The order names all five slots, and the unused ones follow empty.
    EXPECT_THAT(order->skills, ElementsAre(SkillId{ 3 }, SkillId{ 1 }, SkillId(), SkillId(), SkillId()));
}

TEST_F(SquadWindows, StonesRaiseAMagicAsFarAsItGoes)
{
    using Stones = CKZStoneUseManager;
    // Levels are split where a band ends. From 17, three lead to 20 and the other two fall into
    // the second band; from 78, two reach the end at 80 and the remaining three are dropped.
    EXPECT_THAT(Stones::SplitLevelBands(17, 5), ElementsAre(3, 2, 0, 0));
    EXPECT_THAT(Stones::SplitLevelBands(78, 5), ElementsAre(0, 0, 0, 2)) << "nothing beyond the last band";

    model.Put(20, Stones::kStone, 30);
    client.OpenDialog(CFMagicSkillUpDlg::kId);
    auto& raising = *client.GetDialog<CFMagicSkillUpDlg>();
    raising.SetSol(kMonkPlace, { 1 });
    auto& count = Control<CDUIEditBox>(raising, u"editbox_skillnum");
    // Three levels cost three stones here, which the frame below lets the window work out.
    count.SetText(u"3");
    client.Frame(1100);
    EXPECT_EQ(std::u16string_view(Control<CDUIEditBox>(raising, u"editbox_stone").GetText()), u"3");
    Press(raising, u"button_ok");
    // The question was about magic 1. The answer must raise that one, from level 2 by 3, whatever
    // the window shows by now.
    raising.SetSol(kMonkPlace, { 3 }); // meanwhile the player looks at another one
    client.AnswerQuestion(true);
    const auto raised = client.Sent<SkillRaise>();
    ASSERT_TRUE(raised);
    EXPECT_EQ(raised->skill.value, 1);
    EXPECT_EQ(raised->level, 2);
    EXPECT_EQ(raised->levels, 3);
}

TEST_F(SquadWindows, ABetterMercenaryLearnsMoreMagics)
{
    constexpr int32_t noRoom = 20, best = 2;
    // Type 0 has room for two magics: with one known a second is allowed, with two known the
    // answer is code 20. The best type still takes a fourth.
    const struct
    {
        const char* what;
        int32_t memberType, known, code;
    } cases[] = { { "one, as many bring along", 0, 1, 0 }, { "two", 0, 2, noRoom }, { "three of five", best, 3, 0 } };
    for (const auto& c : cases)
    {
        SolRecord monk{ .kind = kMonk, .level = 3, .skillPoints = 4, .life = 50, .memberType = c.memberType };
        // Magics 1 to known are filled in and known + 1 is asked for, so a refusal cannot come
        // from a magic that he already has.
        for (int32_t i = 0; i < c.known; i++)
            monk.skills[i] = { SkillId{ i + 1 }, 1, 1 };
        Arrive(kMonkPlace, monk);
        cltServerResponseValue reason;
        EXPECT_EQ(Self().CanRaiseMagic(kOwnSlot, kMonkPlace, SkillId{ c.known + 1 }, reason), c.code == 0) << c.what;
        EXPECT_EQ(reason.code, c.code) << c.what;
    }
}

TEST_F(SquadWindows, ADressCoversTheArmourAndADecorationDoesNot)
{
    constexpr int32_t decoration = 8, dress = 9;
    model.Slot(decoration).SetNew(SmallModel::kOre);
    model.Slot(dress).SetNew(SmallModel::kJerkin);
    cltCharAppearance look;
    ASSERT_TRUE(client.GetCharManager().GetChar(kOwnSlot)->GetSolAppearance(look, 0));
    EXPECT_EQ(look.body, SmallModel::kOre);
    EXPECT_EQ(look.face, SmallModel::kJerkin);
}

TEST_F(SquadWindows, FightersChangeTheirPlaces)
{
    auto& formation = Open<CFBattleArrayChangeDlg>();
    const auto asked = [&] { return client.Sent<FormationRequest>(); };
    // An empty place selects nobody, so the press on 4 is the first choice, and the second press
    // on 4 takes it back.
    Press(formation, u"button_sol_8"); // nobody stands there
    Press(formation, u"button_sol_4");
    Press(formation, u"button_sol_4"); // and back
    EXPECT_FALSE(asked());
    Press(formation, u"button_sol_4");
    Press(formation, u"button_sol_8");
    ASSERT_TRUE(asked());
    EXPECT_EQ(asked()->from, 4);
    EXPECT_EQ(asked()->to, 8);

    // Who rests is told by the server.
    Press(formation, u"button_enable2");
    // The button sends a request and changes nothing itself: GetTakePart keeps its 0 until the
    // server's message brings the 1.
    const auto rest = client.Sent<RestRequest>();
    ASSERT_TRUE(rest);
    EXPECT_EQ(rest->place, 1);
    EXPECT_EQ(rest->rests, 1);
    EXPECT_EQ(Self().GetSol(1)->GetTakePart(), 0);
    client.Receive(GAMEMSG_RESPONSE_SOLPOSCHECKBOX, RestSwitch{ { .place = 1, .value = 1 }, 0 });
    EXPECT_EQ(Self().GetSol(1)->GetTakePart(), 1);

    // The fighter at 4 is chosen before the news arrives. If the news dropped that choice, the
    // press on 7 would be a first one, and the last message would still be the one about resting.
    Press(formation, u"button_sol_4");
    client.Receive(GAMEMSG_RESPONSE_SOLPOSCHECKBOX, RestSwitch{ { .place = 1, .value = 0 }, 0 });
    Press(formation, u"button_sol_7");
    ASSERT_TRUE(asked()) << "that news was not about places";
    EXPECT_EQ(asked()->to, 7);
}

TEST_F(SquadWindows, WhoWasAskedAboutIsDismissed)
{
    Self().SetMoney(1'000'000);
    client.OpenDialog(CFSolGradeFireDlg::kId);
    auto& window = *client.GetDialog<CFSolGradeFireDlg>();
    window.SetMode(kMonkPlace, CFSolGradeFireDlg::kDismissal);
    client.Frame();
    Press(window, u"button_fire");
    // In this mode the first argument is a kind, 105, and no longer a place. A window that read
    // its current target on the answer would dismiss the wrong number.
    window.SetMode(kMonk, CFSolGradeFireDlg::kPreview); // meanwhile the player looks at something else
    client.AnswerQuestion(true);
    ASSERT_TRUE(client.Sent<DismissRequest>());
    EXPECT_EQ(client.Sent<DismissRequest>()->place, kMonkPlace);
}

TEST_F(SquadWindows, ANameNeedsItsPaper)
{
    client.OpenDialog(CFSolChangeNameDlg::kId);
    auto& naming = *client.GetDialog<CFSolChangeNameDlg>();
    naming.SetSquadTarget(kMonkPlace);
    client.Frame();
    // Goes the whole way of a renaming and tells whether a request is the last message. The
    // refused names have to come first, because a request once sent stays in the list and would
    // make later calls true.
    const auto name = [&](const char16_t* text)
    {
        Control<CDUIEditBox>(naming, u"editbox_newname").SetText(text);
        Press(naming, u"button_confirm");
        client.AnswerQuestion(true);
        return client.Sent<SolNameRequest>().has_value();
    };
    EXPECT_FALSE(name(u"Anselm")) << "no paper";
    // Item 341 is the paper, so from here on only the name itself can be refused.
    model.Put(20, 341);
    EXPECT_FALSE(name(u"Anselm of Ashgrove")) << "too long";
    EXPECT_TRUE(name(u"Anselm"));
    NewSolName news{ .place = kMonkPlace };
    news.name = u"Anselm";
    client.Receive(GAMEMSG_RESPONSE_SETSOLNAME, news);
    EXPECT_EQ(std::u16string_view(Self().GetSolName(kMonkPlace)), u"Anselm");

    // The request from above would otherwise satisfy the check at the end.
    client.sent.clear();
    client.OpenDialog(CFSolChangeNameDlg::kId);
    client.GetDialog<CFSolChangeNameDlg>()->SetSquadTarget(kMonkPlace);
    client.Frame();
    // The place is the same but its holder is not. The window has to notice the difference between
    // the question's target and who stands there now.
    Self().GetSol(kMonkPlace)->SetKind(kSpearman); // somebody else stands there now
    Press(*client.GetDialog<CFSolChangeNameDlg>(), u"button_confirm");
    client.AnswerQuestion(true);
    EXPECT_FALSE(client.Sent<SolNameRequest>()) << "he was not asked for";
}

TEST_F(SquadWindows, TheHallAsksForItsPagesAndKeepsThem)
{
    client.OpenDialog(CFSolHallDlg::kId);
    auto& hall = *client.GetDialog<CFSolHallDlg>();
    // Opening is enough to ask for a page.
    const auto asked = client.Sent<HallRequest<uint8_t>>();
    ASSERT_TRUE(asked);
    EXPECT_EQ(asked->command, HallCommand::kPage);
    // Place 3 of page 2 belongs to entry 13 of the table, which is where the level is looked up.
    HallPageNews page{ .page = 2 };
    page.places[3].kind = kSpearman;
    page.places[3].level = 12;
    client.Receive(GAMEMSG_RESPONSE_TGAMEMSG, page);
    EXPECT_TRUE(hall.IsVisible());
    EXPECT_EQ(client.GetPersonInfoManager().GetTableEntry(kOwnSlot, 13)->GetLevel(), 12);
    page.page = 4;
    client.Receive(GAMEMSG_RESPONSE_TGAMEMSG, page); // there is none
}

TEST_F(SquadWindows, APlaceOfTheHallIsRentedUntilADateOrForSomeHours)
{
    const PackedTime end = PackedTime::Make(4, 2, 3, 0);
    const auto hour = uint32_t(PackedDateToHours(end).count());
    HallRentNews news{ .index = 13 };
    // The second number decides how the first is read. With 0 the first is a packed end date;
    // otherwise it is a starting hour to which the second is added, so hour - 720 and 720 hours
    // meet at the same end. The largest value means without end.
    const auto rentedUntil = [&](uint32_t first, uint32_t second)
    {
        news.rented[0] = first;
        news.rented[1] = second;
        client.Receive(GAMEMSG_RESPONSE_TGAMEMSG, news);
        return client.GetPersonInfoManager().GetTableEntry(kOwnSlot, 13)->storedPeriod;
    };
    EXPECT_EQ(rentedUntil(end.value, 0), end);
    EXPECT_EQ(rentedUntil(hour - 720, 720), end);
    EXPECT_EQ(rentedUntil(hour, uint32_t(-1)).Year(), 1023u) << "for good";
}

TEST_F(SquadWindows, TheLeagueTakesAlsoWhoWaitsInTheHall)
{
    // A page is 4 bytes of head, eight entries of 120 bytes and the page number in the last byte,
    // 965 in all. The first byte is the command, 22.
    std::array<uint8_t, 4 + 8 * 120 + 1> page = { 22 };
    page[4 + 120] = kSpearman; // the second of the page
    page[4 + 120 + 4] = 12;    // his level
    page.back() = 2;
    client.Receive(GAMEMSG_RESPONSE_TGAMEMSG, page);
    const auto* const choice = client.GetDialog<CFBFTeamLeagueSelectSolDlg>();
    ASSERT_TRUE(choice && choice->IsVisible());
    // Page 2 begins at entry 8, as pages count from 1 and hold eight, so its second mercenary is
    // entry 9.
    EXPECT_EQ(client.GetPersonInfoManager().GetTableEntry(kOwnSlot, 9)->GetLevel(), 12);
    client.Frame();
    // Clears the list first, so a pair of zeros means that this very press sent nothing.
    const auto ask = [&](const char16_t* button)
    {
        client.sent.clear();
        Press(*choice, button);
        const auto request = client.Sent<HallRequest<uint8_t>>();
        return request ? std::pair(request->command, int32_t(request->value)) : std::pair(0, 0);
    };
    EXPECT_EQ(ask(u"button_next"), std::pair(22, 3));
    client.GetCharManager().GetChar(kOwnSlot)->GetTeamLeagueSlots()[0] = kMonkPlace + 1; // nobody
    Press(*choice, u"button_sol1");
    // The second button of page 2 stands for entry 9, and that number is sent, not the place on
    // the page.
    EXPECT_EQ(ask(u"button_apply"), std::pair(14, 9)) << "he joins the squad";
}

// Of some bonuses only the best counts.
TEST_F(SquadWindows, BuffsAddUp)
{
    // Resets the buffs first, so sums do not carry over from one call to the next. All of them end
    // in year 900, long after the clock of this fixture, and so count as running.
    const auto give = [&](std::initializer_list<int32_t> buffs)
    {
        Self().GetBuffs().Reset();
        for (const int32_t buff : buffs)
            Self().GetBuffs().SetBuffEntry(buff, { .kind = buff, .end = PackedTime::Make(900, 1, 1, 0) });
        return std::pair(SumBuffs(BuffCategory::Exp).percent, SumBuffs(BuffCategory::MagicDefence).percent);
    };
    // 100 is the value without any buff, and the buffs are added on top: the first gives 50 for
    // experience and 10 for magic defence.
    EXPECT_EQ(give({}), std::pair(100, 100));
    EXPECT_EQ(give({ BUFF_POWERBATTLE3 }), std::pair(150, 110));
    EXPECT_EQ(give({ BUFF_POWERBATTLE3, 95 }), std::pair(200, 110));
    EXPECT_EQ(give({ BUFF_POWERBATTLE3, 95, BUFF_BONUSEXP_PLUS100 }), std::pair(250, 110));
    EXPECT_EQ(give({ 73, 74 }), std::pair(150, 150)) << "two sweets";
}

TEST_F(SquadWindows, AServiceThatRanOutCanBeRenewed)
{
    constexpr int32_t fightsByItself = 1;
    const auto isListed = [=]
    { return std::ranges::count(ListServices(), fightsByItself, &RunningService::buff) == 1; };
    EXPECT_FALSE(isListed()) << "he never had it";
    // The service ended in the second month of year 1, and the clock now stands at the start of
    // year 2. It has to be listed although it no longer runs, unlike one that was never there.
    client.SetCurDateTime(PackedTime::Make(2, 1, 1, 0));
    Self().GetBuffs().SetBuffEntry(fightsByItself, { fightsByItself, PackedTime::Make(1, 2, 1, 0) });
    EXPECT_TRUE(isListed());
}

TEST_F(SquadWindows, AnotherPlayersSquadIsLookedAt)
{
    const auto isShown = [&]
    { return client.GetDialog<CFCharInfoDlg>() && client.GetDialog<CFCharInfoDlg>()->IsVisible(); };
    // A record without a person must not open the window.
    client.Receive(GAMEMSG_RESPONSE_PERSONPRIVATEINFO, PersonPrivateInfo{});
    EXPECT_FALSE(isShown()) << "nobody";

    PersonPrivateInfo mira{ .charId = CharId{ 2 }, .name{ u"Mira" }, .showsEquipment = 1 };
    // The buttons go by position and not by the order of the records: the monk is the second
    // record but belongs to colorstatic_sol4, and the second button stays empty.
    const SolRecord squad[] = { { .kind = kHero, .level = 12, .life = 90, .position = 1 },
        { .kind = kMonk, .level = 9, .life = 50, .position = 4 } };
    for (size_t i = 0; i < std::size(squad); i++)
        std::memcpy(mira.members[i], &squad[i], sizeof squad[i]);
    client.Receive(GAMEMSG_RESPONSE_PERSONPRIVATEINFO, mira);
    ASSERT_TRUE(isShown());
    const auto& dialog = *client.GetDialog<CFCharInfoDlg>();
    const auto textOf = [&](const char16_t* control)
    { return std::u16string_view(Control<CDUIColorStatic>(dialog, control).GetText()); };
    EXPECT_NE(textOf(u"colorstatic_sol1"), u"");
    EXPECT_EQ(textOf(u"colorstatic_sol2"), u"") << "nobody stands there";

    const auto title = [&] { return std::u16string(Control<CDUIStatic>(dialog, u"statictext_title").GetText()); };
    EXPECT_EQ(title(), u"Mira");
    Press(dialog, u"colorstatic_sol4");
    // The title first names the player and changes once one of his mercenaries is chosen.
    EXPECT_NE(title(), u"Mira");
}

TEST_F(SquadWindows, ANewLevelIsPraised)
{
    constexpr std::string_view levels[] = { "LevelNews" };
    ASSERT_TRUE(WriteDemoParts(levels));
    client.SetMaxLevel(50);
    auto& news = *client.GetOrOpenDialog<CFHappyLevelupDlg>();
    EXPECT_FALSE(news.IsVisible());
    // Level 9 comes first because nothing here closes the window again once level 10 has opened
    // it.
    for (const auto& [level, isPraised] : { std::pair{ 9, false }, { 10, true } })
    {
        Self().GetMaster().SetLevel(int16_t(level));
        // The level is set before arming, and the frame of 600 gives the window time to appear.
        news.Arm();
        client.Frame(600);
        EXPECT_EQ(news.IsVisible(), isPraised) << level;
    }
}

TEST_F(SquadWindows, AScrollIsOrderedForAMonth)
{
    auto& offer = Open<CMsgBox3Dlg>();
    offer.ShowOffer({ .id = 1, .name = u"Guards", .values = { SmallModel::kPotion, 3, 10 } });
    Press(offer, u"radiobutton_30days");
    // The second offer replaces everything but the chosen period, so the order carries its id 2
    // and its month price 12, not the 10 of the first.
    offer.ShowOffer({ .id = 2, .name = u"Tents", .values = { SmallModel::kPotion, 4, 12 } }); // the month stays chosen
    Press(offer, u"button_ok");
    const auto order = client.Sent<ScrollOffer>();
    ASSERT_TRUE(order);
    EXPECT_EQ(order->buffKind, 2);
    EXPECT_EQ(order->monthPrice, 12);
    EXPECT_EQ(order->period, ScrollOffer::Month);
}
