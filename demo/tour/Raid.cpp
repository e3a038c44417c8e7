// Founds a raid group, calls others, sees who is ready, and leads them into the old king's barrow.
#include "core/Utf.h"
#include "core/WindowIds.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "demo/world/Barrow.h"
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/dungeon/CFRaidGrouReadyBattleDlg.h"
#include "dialogs/dungeon/CFRaidGroupInfoDlg.h"
#include "dialogs/dungeon/CFRaidGroupMemberStatusDlg.h"
#include "dialogs/dungeon/CFRaidPopUpMenu.h"
#include "dialogs/menu/CFRightMouseMenuDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/cltClient.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "game/dungeon/cltRaidGroupIndunManagerClient.h"

using namespace demo;

static constexpr WindowId kList = CFRaidGroupInfoDlg::kId, kStatus = kRaidGroupIndunWindow;

static int32_t CountRaiders() { return pclClient->GetRaidGroup().CountFlagged(); }

static Script FoundRaid()
{
    static constexpr WindowId menu = CFRightMouseMenuDlg::kId, party = CFPartyDlg::kId;
    co_await OpenMenuOf(u"Elin", menu);
    ClickControl(menu, u"button_party");
    // Two members are the hero and Elin; the raid is then made out of this party, so Elin is in it
    // from the start.
    co_await Until("the party", [] { return pclClient->GetDialog<CFPartyDlg>()->GetMemberCount() == 2; });
    pclClient->GetDialog(party)->Show();
    co_await Wait(500);
    ClickControl(party, u"button_makeraid");
    co_await Agree();
    co_await Until("the raid group", [] { return IsOpen(kList); });
    pclClient->GetDialog(party)->Hide();
}

// Calls one player into the raid and waits until he is counted. Whoever already has a role in it
// is passed over, as no invitation would raise the count and the wait at the end would fail.
static Script Call(const char* name)
{
    static constexpr WindowId invitation = kRaidGroupInviteWindow;
    const int32_t before = CountRaiders();
    if (pclClient->GetRaidGroup().GetRoleByName(ToUtf16(name).c_str()) >= 0)
        co_return; // he came with the party
    // The window of invitations stays open from one call to the next, so only the first call has
    // to open it.
    if (!IsOpen(invitation))
        ClickControl(kList, u"button_invateraid");
    co_await Until("the invitation", [] { return IsOpen(invitation); });
    const Rect box = PlaceOf(invitation, u"editbox_charname");
    // The click at the right end puts the caret behind the old name, so that the backspaces take
    // it away. Ten are enough for the names used here, the longest of which has five letters; a
    // name of more than ten would leave a rest.
    ClickAt({ box.right - 10, (box.top + box.bottom) / 2 }); // behind the last name
    for (int32_t i = 0; i < 10; i++)
        PressBackspace();
    Type(name);
    ClickControl(invitation, u"button_invate");
    co_await Until("who was called", [before] { return CountRaiders() == before + 1; });
}

// Parties and members count from 0, but the lists are named from 1: party 1, member 2 is in
// "listbox_partylist2", 16 * 2 + 8 = 40 below its top. The number is a single character, so this
// works for parties 0 to 8.
static Point RaiderOnScreen(int32_t party, int32_t member)
{
    constexpr int32_t rowHeight = 16;
    const Rect list = PlaceOf(kList, (u"listbox_partylist" + std::u16string(1, char16_t(u'1' + party))).c_str());
    return { (list.left + list.right) / 2, list.top + rowHeight * member + rowHeight / 2 };
}

static Script OrderRaid()
{
    static constexpr WindowId menu = CFRaidPopUpMenu::kId, ready = CFRaidGrouReadyBattleDlg::kId;
    // The first click chooses the second member of the first party, the next one the place he is
    // to go to, the third in the second party. The pause keeps the two clicks apart.
    for (const Point at : { RaiderOnScreen(0, 1), RaiderOnScreen(1, 2) }) // who came first goes to the second party
    {
        ClickAt(at);
        co_await Wait(400);
    }
    co_await Agree("raid-move");
    // The move must have arrived before the right click below, which aims at the same place, and
    // before the later condition, which reads the role of whoever stands there.
    co_await Until("the new place", [] { return pclClient->GetRaidGroup().FindThere({ 1, 2 }) != nullptr; });
    RightClickAt(RaiderOnScreen(1, 2));
    co_await Until("the menu of who was clicked at", [] { return IsOpen(menu); });
    co_await Wait(300);
    SavePicture("raid-menu");
    ClickControl(menu, u"button_makesubmaster");
    co_await Until("the new rank",
        [] {
            return pclClient->GetRaidGroup().FindThere({ 1, 2 })->role == RaidGroupMember::kOfficer;
        });
    ClickControl(kList, u"button_raidstatus");
    co_await Until("the small view", [] { return IsOpen(CFRaidGroupMemberStatusDlg::kId); });
    // The list is closed so that the picture shows the small view alone, then it is opened again
    // from the menu, because the next buttons belong to it.
    CloseWindow(kList);
    co_await Wait(500);
    SavePicture("raid-group");
    ClickControl(CFShortCutLeftMenuDlg::kId, u"button_raidstatus");
    co_await Until("the list", [] { return IsOpen(kList); });
    ClickControl(kList, u"button_raidstatus");
    ClickControl(kList, u"button_readybattle");
    co_await Until("the countdown", [] { return IsOpen(ready); });
    co_await Wait(2'500);
    SavePicture("raid-ready");
    co_await Wait(4'500);
    // Looked at seven seconds after the countdown opened, so that those who answer have had time
    // to. The first member of the second party must exist and still not be ready.
    const RaidGroupMember* const dreamer = pclClient->GetRaidGroup().GetMember(RaidPlace{ 1, 0 });
    Expect(dreamer && !dreamer->isReady, "one of them is not ready");
    SavePicture("raid-not-ready");
    CloseWindow(ready);
}

SCRIPT(raid)
{
    // The server is started with its own level for the hero before he enters, so that GoToVillage
    // meets a hero of level 40.
    StartServer({ .level = 40 });
    co_await GoToVillage();
    co_await Wait(2'000);
    co_await FoundRaid();
    for (const char* const name : { "Mira", "Elin", "Joren" }) // one of them is in the party
        co_await Call(name);
    co_await OrderRaid();
    // Closes the list and opens it a second time, to see that its parts are found again after the
    // group has changed.
    CloseWindow(kList);
    co_await Wait(300);
    ClickControl(CFShortCutLeftMenuDlg::kId, u"button_raidstatus");
    co_await Until("the group once more", [] { return IsOpen(kList); });
    Expect(Find<CDUIControl>(kList, u"listbox_partylist1"), "the list is there");
    co_await Wait(500);
    SavePicture("raid-again");
    CloseWindow(kList);

    // He is put down 14 away from the entrance along y and walks the rest, because it is stepping
    // in that has to bring up the dungeon's window.
    co_await BeginNear(kBarrowEntrance.x, kBarrowEntrance.y + 14);
    co_await WalkInto(kBarrowEntrance);
    co_await Until("the dungeon's window", [] { return IsOpen(kStatus); });
    co_await Wait(800);
    SavePicture("raid-gate");
    ClickControl(kStatus, u"button_warp");
    // IsInVillage is asked for in the barrow as well, so by itself it does not tell where he is;
    // only the map's number does. Both together mean that he has arrived there and can act.
    co_await Until("the barrow", [] { return OwnMap() == kBarrowMapNumber && IsInVillage(); });
    co_await Wait(2'000);
    SavePicture("raid-inside");
    ClickControl(kStatus, u"button_giveup");
    co_await Agree("raid-gives-up");
    co_await Until("the way home", [] { return OwnMap() == kVillageMapNumber && IsInVillage(); });
    // The window belongs to the dungeon, so it has to vanish on the way home without being closed
    // by the script.
    Expect(!IsOpen(kStatus), "the dungeon's window is gone");
    co_await Wait(1'500);
    SavePicture("raid-home");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
