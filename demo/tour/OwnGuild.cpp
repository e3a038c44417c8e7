// Founds a guild in the hall and gives it up; then leads The Lanterns, who have grown large.
#include "core/WindowIds.h"
#include "demo/server/Guild.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "dialogs/town/CFGuildDlg.h"
#include "dialogs/town/CFGuild_ChiefMenuDlg.h"
#include "dialogs/town/CFGuild_MemberMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/community/GuildRecord.h"
#include "game/community/NGuildManager_Client.h"

using namespace demo;

static constexpr WindowId kHall = CFGuildDlg::kId, kFounding = kMakeGuildWindow, kChief = CFGuild_ChiefMenuDlg::kId,
                          kPanel = kVillageStrInfoWindow;

// Leaves the panel and the hall open. The menu is clicked only if the panel isn't there yet, so
// this can begin from either state.
static Script OpenHall()
{
    if (!IsOpen(kPanel))
        ClickControl(CFShortCutMenuDlg::kId, u"button_village");
    co_await Until(
        "the village's panel", [] { return IsOpen(kPanel); }, 5'000);
    co_await Wait(500);
    ClickControl(kPanel, u"button_str5");
    co_await Until(
        "the hall", [] { return IsOpen(kHall); }, 5'000);
    co_await Wait(1'000);
}

// The hall must be open already. It is called once for each guild that he leads, since the menu
// closes when the first one ends.
static Script OpenChiefsMenu()
{
    ClickControl(kHall, u"button_chiefmenu");
    co_await Until(
        "the chief's menu", [] { return IsOpen(kChief); }, 5'000);
    co_await Wait(600);
}

// Tries a name that must be refused, then one that must be taken, in the same window. It needs a
// player without a guild and leaves him as the chief of one.
static Script Found()
{
    SavePicture("guild-none");
    ClickControl(kHall, u"button_makeguild");
    co_await Until(
        "the founding", [] { return IsOpen(kFounding); }, 5'000);
    co_await Wait(400);
    ClickControl(kFounding, u"editbox_guildname");
    Type("Night");
    co_await Wait(200);
    Type(" owls");
    co_await Wait(200);
    ClickControl(kFounding, u"button_makeguild");
    co_await Wait(700);
    SavePicture("guild-bad-name");
    // Both halves are needed: the window still waits for a better name, and no guild has come of
    // the first one.
    Expect(IsOpen(kFounding) && !FindOwnGuild(), "a name has no blanks");
    // "Night owls" has ten letters with its blank: five go here and five after the box has been
    // clicked again. Were one left, it would stand in front of the next name.
    for (int32_t letter = 0; letter < 5; letter++)
        PressBackspace();
    ClickControl(kFounding, u"editbox_guildname");
    for (int32_t letter = 0; letter < 5; letter++)
        PressBackspace();
    Type("Owls");
    co_await Wait(300);
    SavePicture("guild-name");
    ClickControl(kFounding, u"button_makeguild");
    co_await Until(
        "the guild", [] { return FindOwnGuild() != nullptr; }, 5'000);
    co_await Wait(800);
    SavePicture("guild-founded");
}

// Needs the guild that Found has made. At its end he has none, as LeadLanterns requires: that one
// waits for any guild at all, and would otherwise go on at once with the old one.
static Script GiveItUp()
{
    co_await OpenChiefsMenu();
    SavePicture("guild-chief");
    ClickControl(kChief, u"button_destroyguild");
    co_await Wait(500);
    SavePicture("guild-destroy");
    ClickControl(kChief, u"button_ok");
    co_await Until(
        "the end of the guild", [] { return !FindOwnGuild(); }, 5'000);
    co_await Wait(800);
    SavePicture("guild-destroyed");
    Expect(IsOffered(kHall, u"button_makeguild"), "he may found another one");
    Expect(!IsOpen(kChief), "there is nothing to lead");
}

// Raises the guild by one level, then takes money out of its purse, first too little and then
// enough. The hall must still be open.
static Script LeadLanterns()
{
    AskServer(
        [](GamePeer& player)
        {
            // The server's own record, not a copy, so what is written here stays after this
            // script; that is why the end of it writes other values back.
            GuildRecord& guild = GetLanterns();
            guild.level = 110;
            guild.exp = 9'000'000;
            guild.point = 15'000;
            // After the values, so that it finds them already in the record.
            LeadGuild(player);
        });
    co_await Until(
        "The Lanterns", [] { return FindOwnGuild() != nullptr; }, 5'000);
    co_await Wait(500);
    co_await OpenChiefsMenu();
    ClickControl(kChief, u"button_managelevel");
    co_await Wait(800);
    SavePicture("guild-level");
    ClickControl(kChief, u"button_guildlevelup");
    co_await Agree("guild-level-question");
    co_await Until(
        "the next level", [] { return FindOwnGuild()->GetLevel() == 111; }, 5'000);
    co_await Wait(600);
    SavePicture("guild-level-up");
    co_await Agree();

    // Taken before the first try, as both tries are measured against it: the first must leave it
    // as it is, the second must add 50,000.
    const int64_t money = FindOwnPerson()->GetMoney();
    ClickControl(kChief, u"button_getmoney");
    co_await Wait(400);
    ClickControl(kChief, u"editbox_money");
    Type("50");
    co_await Wait(300);
    ClickControl(kChief, u"button_getguildmoney");
    co_await Agree("guild-too-little");
    Expect(FindOwnPerson()->GetMoney() == money, "nobody takes small coins");
    ClickControl(kChief, u"editbox_money");
    // The box still holds the "50" that was refused, so these three make it 50000.
    Type("000");
    co_await Wait(300);
    SavePicture("guild-money");
    ClickControl(kChief, u"button_getguildmoney");
    co_await Agree("guild-money-question");
    co_await Until(
        "the gold", [=] { return FindOwnPerson()->GetMoney() == money + 50'000; }, 5'000);
    co_await Wait(500);
    SavePicture("guild-money-taken");
    // The purse held 84,000 and 50,000 went to him, which leaves 34,000. A change to the guild's
    // starting money or to the sum typed above changes this number.
    Expect(FindOwnGuild()->GetMoney() == 34'000, "the rest stays in the purse");
    AskServer(
        [](GamePeer&)
        {
            GuildRecord& guild = GetLanterns(); // as others know it
            guild.level = 12;
            guild.exp = 66'000;
            guild.point = 3'400;
            guild.money = 84'000;
        });
}

// Goes by the members' menu, not the chief's, which LeadLanterns has left open and which is
// therefore closed first. The guild is gone for him only after the second button, the one that
// confirms.
static Script LeaveLanterns()
{
    static constexpr WindowId menu = CFGuild_MemberMenuDlg::kId;
    CloseWindow(kChief);
    co_await Wait(500);
    ClickControl(kHall, u"button_membermenu");
    co_await Until(
        "the members' menu", [] { return IsOpen(menu); }, 5'000);
    co_await Wait(400);
    ClickControl(menu, u"button_quitguild");
    co_await Wait(400);
    SavePicture("guild-leave");
    ClickControl(menu, u"button_QuitOK");
    co_await Until(
        "that he has left", [] { return !FindOwnGuild(); }, 5'000);
    co_await Wait(500);
    SavePicture("guild-left");
}

// The order matters, as each part begins with what the one before leaves: the open hall, a guild
// to give up, none before The Lanterns come, and their membership to end. The faults are counted
// last, so that they cover all of it.
SCRIPT(own_guild)
{
    StartServer({ .kind = 16, .level = 130 });
    co_await GoToVillage();
    co_await Wait(1500);
    co_await OpenHall();
    co_await Found();
    co_await GiveItUp();
    co_await LeadLanterns();
    co_await LeaveLanterns();
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
