/*
 * Shows the leader ten rows of members, a menu for one of them, and a bar for the experience they
 * gather. AskServer requests both the team and the experience; SetMembers and SetExperience take
 * the data and fill the controls. While the dialog is visible, Action asks again every 30 seconds,
 * but not under an open menu. A click on a row is looked up in `members`, the copy that SetMembers
 * keeps, so rows and copy must stay in the same order.
 */
#include "dialogs/community/CFFriendTeamLeaderDlg.h"

#include "core/Format.h"
#include "dialogs/community/CFInstructInfoDlg.h"
#include "game/char/KZPannelManager.h"
#include "game/char/PickedMember.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "net/records/FriendTeam.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>

const DialogLayout& CFFriendTeamLeaderDlg::Layout() const
{
    using D = CFFriendTeamLeaderDlg;
    // The order counts: Act gets the position in this list, tests it against 5 for "know" and
    // casts the others to FriendAction.
    static constexpr const char16_t* actions[] = { u"party", u"warp", u"talk", u"post", u"home", u"know" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(2, u"button_ticketDlg", Click<&D::OpenTicketWindow>),
        Bind<&D::names>(
            10, u"colorstatic_membername%d", From(0), When<EVENT_DUI_COLORSTATOC_LBUTTONDOWN, &D::OpenMenu>),
        Bind<&D::levels>(
            20, u"colorstatic_memberlevel%d", From(0), When<EVENT_DUI_COLORSTATOC_LBUTTONDOWN, &D::OpenMenuAtLevel>),
        Bind<&D::graduations>(30, u"button_membergraduation%d", From(0), kHidden, Click<&D::Graduate>),
        Bind<&D::releases>(40, u"button_member_release%d", From(0), kHidden, Click<&D::AskToRelease>),
        Bind<&D::use>(50, u"button_ExpUse", kDisabled, Click<&D::AskToUseExperience>),
        Bind<&D::gathered>(51, u"colorstatic_expCur"),
        Bind<&D::needed>(52, u"colorstatic_expMax"),
        Bind<&D::bar>(53, u"imagestatic_expBar", kNoMouse | kHidden),
        Bind<&D::menuBack>(
            54, u"imagestatic_leadermenubg", kHidden, When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::CloseMenu>),
        Bind<&D::actions>(60, u"button_leader_%s", Each{ actions }, kHidden, Click<&D::Act>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FriendTeamDlg/DLG_FriendTeamLeader.ddf",
        .dialog = u"dialog_friendteamleader",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 1000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFriendTeamLeaderDlg, CFFriendTeamLeaderDlg::kId);

// Read once, before SetExperience first moves the bar; read later, it would be the top of a partly
// filled bar.
void CFFriendTeamLeaderDlg::OnCreate() { barTop = bar->GetY(); }

void CFFriendTeamLeaderDlg::AskServer()
{
    // Noted when the request leaves, not when data comes, so an unanswered request is repeated
    // after 30 seconds and not at each Action.
    asked = pclClient->GetClock();
    AskForTeam();
    AskForExperience();
}

void CFFriendTeamLeaderDlg::AskForExperience() { Send(GAMEMSG_REQUEST_FRIEND_TEAM_ACC_EXP_GET, uint8_t(0)); }

void CFFriendTeamLeaderDlg::ShowTeam(bool request)
{
    // SetMembers comes through here for each new list. Leaving early keeps an open menu open and
    // sends no further request.
    if (IsVisible())
        return;
    asked = pclClient->GetClock();
    // False means that the team is already at hand, as in SetMembers; asking for it again from
    // there would only fetch the same list twice.
    request ? AskServer() : AskForExperience();
    ShowMenu(false);
    SetVisible(true);
    SetAction(true, Layout().actionMs);
}

void CFFriendTeamLeaderDlg::Action()
{
    constexpr uint32_t isFresh = 30'000, menuStays = 3'000;
    // Both ages are unsigned differences, so they stay right when the clock wraps: from 0xFFFFFF00
    // to 0x00000100 is 512 ms.
    const uint32_t now = pclClient->GetClock();
    if (!IsVisible())
        return;
    if (menuBack->GetVisible() && now - menuOpened >= menuStays)
        ShowMenu(false);
    // Comes after the closing above, so the call that closes an old menu can also ask for fresh
    // data.
    if (!menuBack->GetVisible() && now - asked >= isFresh)
        AskServer();
}

void CFFriendTeamLeaderDlg::SetMembers(const FriendTeamMember* records, int32_t count)
{
    enum
    {
        kCanGraduate = 2,
    };
    ShowTeam(false);
    // Copies the records, so the caller's buffer is needed only during this call. Members past the
    // tenth are kept but get no row.
    members.assign(records, records + count);
    for (size_t i = 0; i < kRows; i++)
    {
        // Rows beyond the list get null, which blanks their texts and hides both buttons; nothing
        // of a longer, earlier list remains.
        const FriendTeamMember* const member = i < members.size() ? &members[i] : nullptr;
        const bool graduates = member && member->state == kCanGraduate;
        names[i]->SetText(member ? std::u16string(member->name) : std::u16string());
        levels[i]->SetText(member ? Format(u"Lv.%d", member->level) : std::u16string());
        graduations[i]->SetVisible(graduates);
        // Never shown together with the graduation button, and not for a member whose mustStay is
        // 1.
        releases[i]->SetVisible(member && !graduates && member->mustStay != 1);
    }
}

// --- What one does with a member -------------------------------------------------------------------------------------

void CFFriendTeamLeaderDlg::OpenMenu(int32_t row) { OpenMenuAt(row, *names[size_t(row)]); }
void CFFriendTeamLeaderDlg::OpenMenuAtLevel(int32_t row) { OpenMenuAt(row, *levels[size_t(row)]); }

void CFFriendTeamLeaderDlg::OpenMenuAt(int32_t row, const CDUIControl& place)
{
    constexpr int32_t canBeReached = 1;
    // The cast turns a negative row into a huge number, so one test covers both ends as well as
    // blank rows. A member in state 2, who can graduate, gets no menu either.
    if (size_t(row) >= members.size() || members[size_t(row)].state != canBeReached)
        return;
    // Copies id and name, so the menu still means the same person if SetMembers replaces the list
    // while it is open.
    chosen = { members[size_t(row)].personId, std::u16string(members[size_t(row)].name) };
    ShowMenu(true, { place.GetX(), place.GetY() });
}

void CFFriendTeamLeaderDlg::ShowMenu(bool on, Point corner)
{
    constexpr int32_t left = 10, top = 35, step = 35;
    menuBack->SetVisible(on);
    for (CDUIButton* const action : actions)
        action->SetVisible(on);
    if (!on)
        return;
    menuOpened = pclClient->GetClock();
    menuBack->SetLocation(corner.x, corner.y);
    // Buttons stand 35 apart: for a corner at 200, 100 the third one goes to 210, 100 + 35 + 2 *
    // 35 = 205.
    for (int32_t i = 0; i < kActions; i++)
        actions[size_t(i)]->SetLocation(corner.x + left, corner.y + top + i * step);
}

void CFFriendTeamLeaderDlg::Act(int32_t button)
{
    constexpr int32_t know = 5;
    // Hiding the menu leaves `chosen` as it is, so it can still be used below.
    ShowMenu(false);
    if (button != know)
        ActOnFriend(*this, FriendAction(button), chosen, FriendTeamWarp::kToMember);
    else if (auto* const info = pclClient->GetOrOpenDialog<CFInstructInfoDlg>())
        info->Open({}, FullPersonId(chosen.personId));
}

void CFFriendTeamLeaderDlg::Graduate(int32_t row)
{
    // Sends at once, while AskToRelease goes through AskToSend. Both use the same message and
    // differ in `kind`.
    if (size_t(row) < members.size())
        Send(GAMEMSG_REQUEST_FRIEND_TEAM_RELEASE,
            FriendTeamRelease{ .personId = members[size_t(row)].personId, .kind = FriendTeamRelease::kGraduates });
}

void CFFriendTeamLeaderDlg::AskToRelease(int32_t row)
{
    if (size_t(row) >= members.size())
        return;
    ShowMenu(false);
    const FriendTeamMember& member = members[size_t(row)];
    AskToSend(InterfaceText(6503), MessageBoxText(1474).WithValues(member.name), GAMEMSG_REQUEST_FRIEND_TEAM_RELEASE,
        FriendTeamRelease{ .personId = member.personId, .kind = FriendTeamRelease::kReleased });
}

void CFFriendTeamLeaderDlg::OpenTicketWindow() { OpenTickets(); }

// --- Their experience ------------------------------------------------------------------------------------------------

void CFFriendTeamLeaderDlg::SetExperience(int64_t now, int64_t max)
{
    constexpr int32_t fullHeight = 300, width = 100;
    gathered->SetText(Format(u"Cur Exp : %I64u", uint64_t(now)));
    needed->SetText(Format(u"Max Exp : %I64u", uint64_t(max)));
    // The test for zero is needed: 0 >= 0 would otherwise enable the button when there is nothing
    // to reach.
    use->SetEnabled(max != 0 && now >= max);
    bar->SetVisible(max != 0);
    if (max == 0)
        return;
    // Zero has returned above, so the division holds, and the clamp keeps a surplus from growing
    // the bar past 300.
    const double share = std::clamp(double(now) / double(max), 0.0, 1.0);
    const auto height = int32_t(share * fullHeight);
    bar->SetTextureRect({ 0, 0, 100, 10 });
    // The bar grows upwards from a fixed bottom: 150 of 600 gives a height of 75 and a top at
    // barTop + 225, ending at barTop + 300.
    bar->SetLocationAndSize(bar->GetX(), barTop + fullHeight - height, width, height);
}

void CFFriendTeamLeaderDlg::AskToUseExperience()
{
    const int32_t place = pclClient->GetSquadSelection().GetSelected();
    // The selection counts from 0 and the text from 1, so place 0 is shown as 1.
    AskToSend(InterfaceText(6425), MessageBoxText(1468).WithValues(place + 1), GAMEMSG_REQUEST_FRIEND_TEAM_ACC_EXP_USE,
        PickedMember::InSquad(place), [](SquadPlace who) { return SquadPlace32(who); });
}
