/*
 * Shows the raid group as ten lists and lets its leader move people by two clicks, one on the
 * person and one on the target. The rows are rebuilt from the client's raid table, and row numbers
 * equal places, so a click translates directly into a RaidPlace. Select keeps the first click in
 * source and hands both places to Move, which asks before it sends the request. The lists are not
 * changed here after a move; they follow when RefreshParty is called again. The buttons open
 * neighbouring windows or send requests of their own.
 */
#include "dialogs/dungeon/CFRaidGroupInfoDlg.h"

#include "core/WindowIds.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/dungeon/CFRaidGroupInviteSelectDlg.h"
#include "dialogs/dungeon/CFRaidGroupMemberStatusDlg.h"
#include "dialogs/dungeon/CFRaidPopUpMenu.h"
#include "dialogs/dungeon/PickedRaider.h"
#include "dialogs/dungeon/RaidMemberLook.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/PartyModes.h"
#include "game/community/cltPostOfficeStore.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "net/GameRequest.h"
#include "net/records/Party.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"
#include "ui/ShortText.h"

const DialogLayout& CFRaidGroupInfoDlg::Layout() const
{
    using D = CFRaidGroupInfoDlg;
    static constexpr ListColumn columns[] = { { 20, kLineCentre }, { 58, kLineLeft }, { 24, kLineRight } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(11455, u"statictext_title"),
        Bind<&D::lives>(11456, u"button_raidstatus", Click<&D::ToggleLives>),
        Bind<&D::invite>(11457, u"button_invateraid", Click<&D::Invite>),
        Bind<&D::ready>(11458, u"button_readybattle", Click<&D::CheckReadiness>),
        Bind<&D::share>(11459, u"combobox_selectraidreward"),
        Bind<&D::mini>(11460, u"button_mini", Click<&D::ToggleMini>),
        Bind<&D::help>(11461, u"buttonhelp_help", Click<&D::Help>),
        Bind<&D::warp>(11462, u"button_warpmaster", Click<&D::AskWarpToLeader>),
        Bind<&D::post>(11463, u"button_postoffice", Click<&D::OpenPost>),
        Bind<&D::numbers>(11464, u"statictext_party%d", From{ 1 }, kLineCentre),
        Bind<&D::lists>(11475, u"listbox_partylist%d", From{ 1 }, Columns(columns), Change<&D::Select>,
            DoubleClick<&D::Chat>, When<EVENT_DUI_LISTBOX_RBUTTONDOWN, &D::OpenMenu>),
        On<&D::CloseAll>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RaidGroup/DLG_Raidgrouplist.ddf",
        .dialog = u"dialog_raidgrouplist",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFRaidGroupInfoDlg, CFRaidGroupInfoDlg::kId);

void CFRaidGroupInfoDlg::OnCreate()
{
    for (int32_t party = 0; party < kParties; party++)
    {
        numbers[size_t(party)]->SetText(Format(u"%d", party + 1));
        CDUIListBox& list = *lists[size_t(party)];
        list.ShowHeader(false);
        list.EnableItemToolTips(true);
        SetSelectionBar(list, kBar275);
    }
    // Blank rows come first, so the lists have their full number of places before any party is
    // refreshed.
    RefreshList();
    for (int32_t mode = 0; mode < kPartyModes; mode++)
        share->AddTextItem(GetKindTitleText(mode).Get(), mode);
    // The choice is open only if the table gives a value of 0 or more for the player's own id.
    share->SetEnabled(pclClient->GetRaidGroup().GetValueById(pclClient->GetClientCharUnique().value) >= 0);
    // The same attribute hides the share box and shows the post button, so one of the two is
    // visible. ToggleMini repeats the rule when it brings the controls back.
    const bool noSharing = pclClient->HasServerAttribute(kServerSeveralServers);
    share->SetVisible(!noSharing);
    post->SetVisible(noSharing);
    SetPosition(40, 82);
}

// --- The lists -------------------------------------------------------------------------------------------------------

void CFRaidGroupInfoDlg::RefreshList()
{
    for (CDUIListBox* const list : lists)
    {
        list->RemoveAllItems();
        // An empty row stands for an empty place. It keeps row and place numbers equal and gives
        // the leader something to click as a target.
        for (int32_t row = 0; row < RaidParty::kMembers; row++)
            list->AddItem({});
    }
}

void CFRaidGroupInfoDlg::RefreshParty(int32_t party)
{
    constexpr int32_t weaponIcons = 6, iconWidth = 20, iconHeight = 15, margin = 5;
    // A party number from outside the ten is ignored, so callers may pass one on unchecked.
    if (party < 0 || party >= kParties)
        return;
    CDUIListBox& list = *lists[size_t(party)];
    std::optional<ListRefill> refill(std::in_place, list);
    for (int32_t place = 0; place < RaidParty::kMembers; place++)
    {
        const RaidGroupMember* const member = pclClient->GetRaidGroup().FindThere({ party, place });
        CDUIListBoxItem row;
        // Of whom too little is known stays blank. The others keep their rows: a click on one means the place.
        if (member && member->level >= 0 && member->kind >= 0)
        {
            const std::u16string name(member->name);
            if (const int32_t icon = FindWeaponIcon(member->kind); icon >= 0)
                row.SetColumnIcon(
                    0, GetResourceManager()->GetPresetTexture(weaponIcons), icon, 0, iconWidth, iconHeight);
            row.SetUserValue(0, member->id);
            // The name is cut to the column less the margin, which leaves 53 of a width of 58. The
            // whole name goes into the long text below.
            row.SetColumnText(1, Shorten(list, name, list.GetColumnWidth(1) - margin, u".."));
            row.SetColumnLongText(1, name.c_str());
            row.SetColumnColor(1, RoleColour(*member));
            row.SetColumnText(2, Format(u"%d", member->level));
        }
        list.AddItem(row);
    }
    // Ended by hand instead of at the end of the function, because the next lines read the
    // selection and need the list with its refill finished.
    refill.reset();
    if (source.party == party) // he may stand in another place by now, or nowhere
        source = list.GetSelectedIndex() < 0 ? RaidPlace() : RaidPlace{ party, list.GetSelectedIndex() };
}

void CFRaidGroupInfoDlg::RefreshAllParties()
{
    for (int32_t party = 0; party < kParties; party++)
        RefreshParty(party);
}

// Forgets the source as well as the bars. It leaves clicked alone, since Chat reads that after a
// selection may have been cleared.
void CFRaidGroupInfoDlg::ClearSelections()
{
    for (CDUIListBox* const list : lists)
        list->ClearSelection();
    source = {};
}

// --- Moving people ---------------------------------------------------------------------------------------------------

void CFRaidGroupInfoDlg::Select(int32_t party)
{
    RaidGroupMemberTable& raid = pclClient->GetRaidGroup();
    const RaidPlace chosen{ party, lists[size_t(party)]->GetSelectedIndex() };
    // Without a selected row there is no place to work with, and an earlier source stays as it
    // was.
    if (!chosen.IsSet())
        return;
    clicked = chosen; // a double click still needs it
    const RaidGroupMember* const member = raid.FindThere(chosen);
    // While the post office is visible, a click fills in the addressee instead of starting a move.
    // This holds for everyone, so it comes before the test for the leader.
    if (const auto* const office = pclClient->GetDialog<CFPostOfficeBaseDlg>(); office && office->IsVisible())
    {
        if (member)
            OpenPostOfficeSendTo(member->name, kHomeNotTold);
        return;
    }
    // Only the leader may move people, and a move can't begin at an empty place. In both cases the
    // bar goes away too.
    if (raid.GetOwnRole() != RaidGroupMember::kLeader || (!source.IsSet() && !member))
        return ClearSelections();
    // The first click sets the source. A second click on the same row leaves it set and starts
    // nothing.
    if (!source.IsSet() || source == chosen)
    {
        source = chosen;
        return;
    }
    // Going to an empty place in one's own party would change nothing of note, so it ends the
    // choice. With source {2, 0}, an empty {2, 1} clears it, while an empty {3, 1} leads to Move.
    if (party == source.party && !member)
        return ClearSelections();
    Move(source, chosen);
}

void CFRaidGroupInfoDlg::Move(RaidPlace from, RaidPlace to)
{
    RaidGroupMemberTable& raid = pclClient->GetRaidGroup();
    const RaidGroupMember* const moved = raid.FindThere(from);
    const RaidGroupMember* const other = raid.FindThere(to);
    // Select passes source as from. Both places are taken by value, so clearing source here
    // doesn't change what is about to be sent.
    ClearSelections();
    if (!moved)
        return;
    // Locked while the question is open, so that no second move can begin. Both answers below have
    // to unlock it again.
    SetInputEnabled(false);
    // The second name stays empty when the target is free, and the question then uses text 1023
    // instead of 1020, which is for two people changing places.
    const std::u16string first(moved->name), second(other ? std::u16string(other->name) : std::u16string());
    Ask(
        QuestionAbout(MessageBoxText(1021), MessageBoxText(other ? 1020 : 1023).With(u"char1", first, u"char2", second),
            { PickRaider(from), PickRaider(to) }),
        [=, this]
        {
            Send(RaidMoveRequest{ from, to });
            SetInputEnabled(true);
        },
        [this] { SetInputEnabled(true); });
}

void CFRaidGroupInfoDlg::SetInputEnabled(bool on)
{
    for (CDUIListBox* const list : lists)
        list->SetEnabled(on);
    invite->SetEnabled(on);
    ready->SetEnabled(on);
}

void CFRaidGroupInfoDlg::OpenMenu(int32_t party)
{
    constexpr int32_t rowHeight = 20;
    CDUIListBox& list = *lists[size_t(party)];
    const RaidPlace place{ party, std::max(list.GetMouseOverIndex(), list.GetSelectedIndex()) };
    // Covers an empty place as well as an index of -1 when no row is meant.
    if (!pclClient->GetRaidGroup().FindThere(place))
        return;
    // Opens at the middle of the list's width and level with the row: place 2 lies 2 * 20 = 40
    // below the top of the list.
    if (auto* const menu = pclClient->GetOrOpenDialog<CFRaidPopUpMenu>())
        menu->OpenFor(place.party, place.member, GetX() + list.GetX() + list.GetWidth() / 2,
            GetY() + list.GetY() + rowHeight * place.member);
    list.ClearSelection();
}

void CFRaidGroupInfoDlg::Chat(int32_t party)
{
    RaidGroupMemberTable& raid = pclClient->GetRaidGroup();
    // Reads clicked and not the selection, which Select may have cleared by the time of the double
    // click. The party is compared so that a click in another list doesn't count.
    const RaidGroupMember* const member = clicked.party == party ? raid.FindThere(clicked) : nullptr;
    if (member && member->id > 0 && !pclClient->IsClientCharUnique({ member->id }))
        pclClient->RequestSecretChat(CharId{ member->id }, u"");
    // Select may have taken the same row as a source on the way; a chat shouldn't leave a
    // half-begun move behind.
    ClearSelections();
}

// --- Buttons ---------------------------------------------------------------------------------------------------------

void CFRaidGroupInfoDlg::Invite()
{
    // Officers may invite too: only roles below kOfficer are turned away.
    if (pclClient->GetRaidGroup().GetOwnRole() < RaidGroupMember::kOfficer)
        return Tell(texts::LeaderOnly);
    ShowDialog(kRaidGroupInviteWindow);
}

// The small view of everybody's life.
void CFRaidGroupInfoDlg::ToggleLives()
{
    // A window that was open is closed by this very call, and the button has done its work.
    if (pclClient->CloseDialog(CFRaidGroupMemberStatusDlg::kId))
        return;
    ShowDialog<CFRaidGroupMemberStatusDlg>();
    // The window was just opened and has to be filled from the raid table at once.
    if (auto* const status = pclClient->GetDialog<CFRaidGroupMemberStatusDlg>())
        status->RefreshAll();
}

// Only sends the request. It neither looks at the player's role nor opens the countdown window.
void CFRaidGroupInfoDlg::CheckReadiness() { Send(RaidReadyCheck{}); }

void CFRaidGroupInfoDlg::AskWarpToLeader()
{
    RaidGroupMemberTable& raid = pclClient->GetRaidGroup();
    // Kept as a string of its own, which the answer below copies, so the request names the leader
    // the question named even if the group has changed meanwhile.
    const std::u16string leader(raid.FindLeaderName());
    if (leader.empty())
        return;
    // The leader can't travel to himself and gets a notice instead of the question.
    if (raid.IsOwnCharLeader())
        return Tell(NotifyText(1294));
    Ask(InterfaceText(141), MessageBoxText(472).WithValues(leader).c_str(),
        [leader]
        {
            PartyWarp request;
            request.name = leader;
            Send(request);
        });
}

void CFRaidGroupInfoDlg::OpenPost()
{
    // Once this window is visible, clicks in the lists go to its addressee, as Select provides.
    pclClient->GetOrOpenDialog<CFPostOfficeBaseDlg>();
    Send(GAMEMSG_REQUEST_POSTOFFICE_RECVLIST, int32_t(0));
}

void CFRaidGroupInfoDlg::ToggleMini()
{
    constexpr Size small{ 230, 27 }, whole{ 281, 366 };
    isMini = !isMini;
    const bool noSharing = pclClient->HasServerAttribute(kServerSeveralServers);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ invite, ready, warp })
        control->SetVisible(!isMini);
    share->SetVisible(!isMini && !noSharing);
    post->SetVisible(!isMini && noSharing);
    for (size_t party = 0; party < lists.size(); party++)
    {
        numbers[party]->SetVisible(!isMini);
        lists[party]->SetVisible(!isMini);
    }
    const Size size = isMini ? small : whole;
    SetLocationAndSize(GetX(), GetY(), size.width, size.height);
    KeepOnScreen();
    SetBackgroundTextureRect(0, 0, size.width, size.height);
    // The buttons that stay keep their distance to the right edge: 230 - 281 = -51 when shrinking,
    // +51 when growing. The moves are relative, so each change must be undone by its opposite.
    const int32_t aside = isMini ? small.width - whole.width : whole.width - small.width;
    lives->MoveBy(aside, 0);
    mini->MoveBy(aside, 0);
    help->MoveBy(aside, 0);
}

void CFRaidGroupInfoDlg::Help()
{
    constexpr int32_t topic = 160;
    ShowGameHelper(topic);
}

// The menu and the invitation window belong to this one and go first, so that neither is left
// alone on the screen.
void CFRaidGroupInfoDlg::CloseAll()
{
    pclClient->CloseDialog(CFRaidPopUpMenu::kId);
    pclClient->CloseDialog(kRaidGroupInviteWindow);
    CloseDialog();
}

// Needs no window. Without an own character, or with a negative id, nothing is sent; otherwise the
// message carries the bare bytes of the id.
void RequestRaidGroupCreate(CharId charId)
{
    cltCharClient* const self = FindOwnChar();
    if (charId.value >= 0 && self)
        self->SendMsg(cltMsg(GAMEMSG_REQUEST_RAIDGROUPCREATE, sizeof charId, &charId));
}
