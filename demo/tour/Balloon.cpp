// Feeds the balloon of the guilds.
#include "demo/server/Guild.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/community/CFGCPShowHelpDlg.h"
#include "dialogs/community/CFGCPShowRankDlg.h"
#include "dialogs/community/CFGuildCumulativePointBaseDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "net/GameRequest.h"

using namespace demo;

// Joins a guild, opens the balloon's window by talking to Benedetto, feeds the balloon and looks
// at the ranking. The steps build on each other: each window is waited for before it is clicked at
// or pictured.
SCRIPT(balloon)
{
    constexpr WindowId balloon = CFGuildCumulativePointBaseDlg::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    CDialogInterface::Send(GAMEMSG_REQUEST_CS_GUILDAPPLY, GuildId(kLanterns)); // only who has a guild may feed it
    // The request is answered later, so the talk begins only once the own person shows the guild.
    co_await Until(
        "the guild", [] { return FindOwnPerson()->HasGuild(); }, 5'000);
    co_await TalkTo(u"Benedetto", balloon);
    // The help opens beside the balloon's window, so it needs a wait of its own before the
    // picture.
    co_await Until(
        "the help for who comes first", [] { return IsOpen(CFGCPShowHelpDlg::kId); }, 5'000);
    co_await Wait(800);
    SavePicture("balloon-help");
    ClickControl(balloon, u"button_givefood1");
    co_await Wait(800);
    SavePicture("balloon-fed");
    ClickControl(balloon, u"button_showrank");
    co_await Until(
        "the guilds", [] { return IsOpen(CFGCPShowRankDlg::kId); }, 5'000);
    co_await Wait(500);
    SavePicture("balloon-guilds");
    // Asked last, so that it covers the requests of the whole script.
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
