// The master of The Lanterns takes them out of their nation, founds one of their own, rules it and gives it up again.
#include "core/WindowIds.h"
#include "demo/server/Guild.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Wishes.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFGuildCreateDlg.h"
#include "dialogs/community/CFNationBaseDlg.h"
#include "dialogs/community/CFNationChiefBaseDlg.h"
#include "dialogs/community/CFNationInviteAcceptDlg.h"
#include "dialogs/community/CFNationOneNationInfoDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/cltClient.h"
#include "game/community/GuildRecord.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationTable.h"
#include "ui/CDUIListBox.h"

using namespace demo;

// Leads a guild through everything that can be done with a nation, from leaving one to founding,
// ruling and dissolving its own. Nearly every step begins at the envoy Lucan, whose windows offer
// different things depending on whether the guild has a nation. The steps build on each other: the
// invited millers are the second row that the capital moves to and that is later removed, and
// GoBack returns the guild to a league. Own and CountGuilds read the client's table, so a wait on
// them ends only when the server's news has arrived. The guild's record on the server is changed
// on the way and is set again at the end.
static constexpr WindowId kEnvoy = CFNationBaseDlg::kId, kChief = CFNationChiefBaseDlg::kId,
                          kFounding = kNation_CreateConfirmWindow, kInviting = kNationInviteWindow;
static constexpr char kName[] = "BrightRoad";
// The same name as kName, which is typed, in the form in which the client's table keeps it.
static constexpr std::u16string_view kWideName = u"BrightRoad";

// Read anew at each call, so that the waits see what has changed since.
static const MyNationInfo& Own() { return pclClient->GetNationTable().GetOwn(); }
// The list has places that may be empty; only those with an id count.
static size_t CountGuilds()
{
    return size_t(std::ranges::count_if(Own().guilds, [](const auto& guild) { return bool(guild.id); }));
}

static Script SeeEnvoy()
{
    co_await TalkTo(u"Lucan", kEnvoy);
    co_await Wait(900);
}

// Needs a nation: the same button of the envoy opens the founding when there is none, as
// OpenFounding uses it.
static Script OpenChiefsWindow()
{
    co_await SeeEnvoy();
    ClickControl(kEnvoy, u"button_use");
    co_await Until(
        "the chief's window", [] { return IsOpen(kChief); }, 5'000);
    co_await Wait(700);
}

// Clicks a little below the middle of a row, counting from 0. With rows of 20, row 1 is clicked 20
// + 10 + 2 = 32 below the list's top. The list must not be scrolled, as only the row's number is
// reckoned with.
static void ChooseGuild(WindowId window, const char16_t* list, int32_t row)
{
    const int32_t height = Find<CDUIListBox>(window, list)->GetItemHeight();
    const Rect place = PlaceOf(window, list);
    ClickAt({ place.left + 60, place.top + row * height + height / 2 + 2 });
}

static Script LeaveLeague()
{
    Expect(!Own().IsLedBy(kLanterns), "others lead");
    co_await OpenChiefsWindow();
    SavePicture("nation-member");
    Expect(!IsOffered(kChief, u"button_destroynation"), "only the chief dissolves it");
    // The first button chooses what is to be done, and button_option then carries it out after a
    // question. The other matters in this window go the same way.
    ClickControl(kChief, u"button_leavenation");
    co_await Wait(300);
    ClickControl(kChief, u"button_option");
    co_await Agree("nation-leave");
    // An empty id means that the guild belongs to no nation.
    co_await Until(
        "that they are free", [] { return !Own().id; }, 5'000);
    SavePicture("nation-left");
}

// Leaves the window open with the name typed in, so the caller only has to press the button.
static Script OpenFounding(const char* name)
{
    co_await SeeEnvoy();
    ClickControl(kEnvoy, u"button_use");
    co_await Until(
        "the founding", [] { return IsOpen(kFounding); }, 5'000);
    co_await Wait(400);
    ClickControl(kFounding, u"editbox_guildname");
    Type(name);
    co_await Wait(300);
}

// A refusal changes nothing that could be waited for, so a fixed time passes before the look. The
// window must still be open, because the next try presses its button again.
static Script SeeRefusal(const char* picture)
{
    ClickControl(kFounding, u"button_makeguild");
    co_await Wait(700);
    SavePicture(picture);
    Expect(IsOpen(kFounding) && !Own().id, "there is no new nation yet");
}

// It takes a good name, a high level and a full purse.
static Script Found()
{
    co_await OpenFounding("The Bright Road");
    co_await SeeRefusal("nation-bad-name");
    // Opened anew for the second name. From then on it stays open with that name, and only the
    // level and the purse change between the tries.
    CloseWindow(kFounding);
    co_await Wait(300);
    co_await OpenFounding(kName);
    co_await SeeRefusal("nation-too-low");
    AskServer(
        [](GamePeer& player)
        {
            // The level is set in the server's record first, and LeadGuild then brings it to the
            // player. The wait below makes sure that the client knows it before the next try.
            GetLanterns().level = 30;
            LeadGuild(player);
        });
    co_await Until(
        "the higher level", [] { return FindOwnGuild()->GetLevel() == 30; }, 5'000);
    co_await SeeRefusal("nation-too-poor");
    AskServer(
        [](GamePeer& player)
        {
            // With the level already at 30, the purse is the last thing that was in the way.
            GetLanterns().money = 9'000'000;
            LeadGuild(player);
        });
    co_await Until(
        "the full purse", [] { return FindOwnGuild()->GetMoney() == 9'000'000; }, 5'000);
    ClickControl(kFounding, u"button_makeguild");
    co_await Until(
        "the new nation", [] { return Own().name == kWideName; }, 5'000);
    co_await Wait(500);
    SavePicture("nation-founded");
    CloseWindow(CFGuildCreateDlg::kId);
}

static Script PostNotice()
{
    co_await OpenChiefsWindow();
    ClickControl(kChief, u"button_nationnotice");
    co_await Wait(400);
    // The first click on this button opens the text for writing, the second one below posts it.
    ClickControl(kChief, u"button_changenotice");
    co_await Wait(300);
    ClickControl(kChief, u"editbox_noticetext");
    Type("Everybody brings a light.");
    co_await Wait(300);
    SavePicture("nation-notice");
    ClickControl(kChief, u"button_changenotice");
    // Compares with the client's table and not with the field, which shows the words before they
    // are posted.
    co_await Until(
        "the notice", [] { return Own().notice == std::u16string_view(u"Everybody brings a light."); }, 5'000);
    co_await Wait(500);
    SavePicture("nation-notice-posted");
    CloseWindow(kChief);
}

// The list of people is opened only if it is closed, since the second invitation finds it still
// there. It ends with a click into the name field, so the caller can type at once.
static Script OpenInvitation()
{
    static constexpr WindowId people = CFCommunityListDlg::kId;
    if (!IsOpen(people))
        ClickControl(CFShortCutMenuDlg::kId, u"button_friendlist");
    co_await Until(
        "the nation's page", [] { return IsOffered(people, u"button_nation"); }, 5'000);
    ClickControl(people, u"button_nation");
    co_await Until(
        "that he may invite", [] { return IsOffered(people, u"button_NONAME1"); }, 5'000);
    ClickControl(people, u"button_NONAME1");
    co_await Until(
        "the invitation", [] { return IsOpen(kInviting); }, 5'000);
    co_await Wait(300);
    ClickControl(kInviting, u"editbox_guildname");
}

static Script InviteMillers()
{
    co_await OpenInvitation();
    // A name that no guild has comes first. Nothing is to change, so there is only a fixed wait
    // and a picture.
    Type("Nobody at all");
    co_await Wait(200);
    ClickControl(kInviting, u"button_makeguild");
    co_await Wait(800);
    SavePicture("nation-unknown");
    CloseWindow(kInviting);
    co_await Wait(300);
    co_await OpenInvitation();
    Type("Millbrook Millers");
    co_await Wait(200);
    ClickControl(kInviting, u"button_makeguild");
    // His own guild and the millers make two.
    co_await Until(
        "the millers", [] { return CountGuilds() == 2; }, 5'000);
    co_await Wait(500);
    SavePicture("nation-joined");
    CloseWindow(kInviting);
    CloseWindow(CFCommunityListDlg::kId);
}

static Script MoveCapital()
{
    // Noted beforehand, as the wait asks only whether the capital has become another.
    const int32_t before = Own().capital;
    co_await OpenChiefsWindow();
    ClickControl(kChief, u"button_changecapitalcity");
    co_await Wait(300);
    ClickControl(kChief, u"button_option"); // no guild is chosen
    co_await Wait(500);
    // Without a chosen guild there must be no question to agree to.
    Expect(!IsOpen(CFMsgBoxDlg::kId), "it is somebody's village");
    // Row 0 is his own guild, so row 1 is the millers.
    ChooseGuild(kChief, u"listbox_nationmemberlist", 1);
    co_await Wait(300);
    SavePicture("nation-capital");
    ClickControl(kChief, u"button_option");
    co_await Agree("nation-capital-question");
    co_await Agree("nation-capital-answer"); // the master of that village
    co_await Until(
        "the new capital", [=] { return Own().capital != before; }, 5'000);
}

// Clicks the given row of the given list, so the Hill Union has to stand in that row; the name is
// not looked for.
static Script OpenHillUnion(const char16_t* tab, const char16_t* list, int32_t row)
{
    co_await SeeEnvoy();
    ClickControl(kEnvoy, tab);
    co_await Wait(900);
    ChooseGuild(kEnvoy, list, row);
    co_await Until(
        "what it is like", [] { return IsOpen(CFNationOneNationInfoDlg::kId); }, 5'000);
    co_await Wait(800);
}

static Script MakeWarAndPeace()
{
    static constexpr WindowId one = CFNationOneNationInfoDlg::kId;
    // Looks up the nation's id by its name each time, so it can serve as the condition of a wait
    // and does not rely on an older answer.
    const auto isHostile = []
    {
        const NationTable& nations = pclClient->GetNationTable();
        return nations.IsAtWar(Own().id, nations.FindIdByName(u"The Hill Union"));
    };
    co_await OpenHillUnion(u"button_nationlist", u"listbox_nationlist", 0);
    SavePicture("nation-other");
    ClickControl(one, u"button_applyguild");
    co_await Agree("nation-hostility");
    co_await Until("that they are enemies", isHostile, 5'000);
    co_await Wait(500);
    SavePicture("nation-enemies");
    // Closed so that the second visit begins with a new talk and another tab.
    CloseWindow(kEnvoy);
    co_await Wait(800);
    co_await OpenHillUnion(u"button_nationrelationship", u"listbox_hostle", 0);
    SavePicture("nation-hostile");
    // The same button that declared hostility now offers peace, since the two are enemies.
    ClickControl(one, u"button_applyguild");
    co_await Agree("nation-peace");
    co_await Until(
        "peace", [=] { return !isHostile(); }, 5'000);
    co_await Wait(500);
    SavePicture("nation-friends");
    CloseWindow(kEnvoy);
    co_await Wait(800);
}

static Script GiveItUp()
{
    co_await OpenChiefsWindow();
    ClickControl(kChief, u"button_removeguild");
    co_await Wait(300);
    // The first try must fail, so it is followed by a fixed wait and a count that is still two.
    ChooseGuild(kChief, u"listbox_nationmemberlist", 0); // his own
    co_await Wait(300);
    ClickControl(kChief, u"button_option");
    co_await Agree("nation-remove-own");
    co_await Wait(700);
    SavePicture("nation-own-stays");
    Expect(CountGuilds() == 2, "the leading guild cannot be sent away");
    // The window is opened again before each of the next two steps, so that each starts from the
    // envoy.
    co_await OpenChiefsWindow();
    ClickControl(kChief, u"button_removeguild");
    co_await Wait(300);
    ChooseGuild(kChief, u"listbox_nationmemberlist", 1);
    co_await Wait(300);
    ClickControl(kChief, u"button_option");
    co_await Agree("nation-remove");
    // The millers have to be gone from the client's table before the nation is dissolved.
    co_await Until(
        "that the millers are gone", [] { return CountGuilds() == 1; }, 5'000);
    co_await OpenChiefsWindow();
    ClickControl(kChief, u"button_destroynation");
    co_await Wait(300);
    ClickControl(kChief, u"button_option");
    co_await Agree("nation-destroy");
    co_await Until(
        "the end of the nation", [] { return !Own().id; }, 5'000);
    co_await Wait(500);
    SavePicture("nation-destroyed");
}

static Script GoBack()
{
    static constexpr WindowId question = CFNationInviteAcceptDlg::kId;
    // The server is asked for an invitation, since the guild has no nation now and cannot invite
    // itself.
    AskServer([](GamePeer& player) { Grant(player, u"nation"); });
    co_await Until(
        "the invitation", [] { return IsOpen(question); }, 5'000);
    co_await Wait(500);
    SavePicture("nation-invited");
    ClickControl(question, u"button_guildaddaccept");
    // The league has its guild and his, two together.
    co_await Until(
        "the league", [] { return CountGuilds() == 2; }, 5'000);
    Expect(!IsOpen(question), "he has answered");
}

SCRIPT(nation)
{
    co_await GoToVillage();
    co_await Wait(1500);
    AskServer([](GamePeer& player) { LeadGuild(player); });
    // Later steps use the guild that FindOwnGuild gives without asking whether there is one, so it
    // has to be there first.
    co_await Until(
        "his guild", [] { return FindOwnGuild() != nullptr; }, 5'000);
    co_await LeaveLeague();
    co_await Found();
    co_await PostNotice();
    co_await InviteMillers();
    co_await MoveCapital();
    co_await MakeWarAndPeace();
    co_await GiveItUp();
    co_await GoBack();
    AskServer(
        [](GamePeer&)
        {
            // Level 30 and nine million were only for the founding. The record belongs to the
            // server and not to this script, so it would keep them for whatever runs next.
            GetLanterns().level = 12; // as others know it
            GetLanterns().money = 84'000;
        });
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
