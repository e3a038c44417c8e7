/*
 * Keeps the player's party in a fixed array of member slots and draws the list, the count, the
 * buttons and the small list at the screen's edge from it. News from the server changes the slots,
 * mostly through Enter and SetMember, and RefreshMemberList then shows them. Rows carry the
 * character id, by which SelectMember finds the slot again and decides which buttons are on. The
 * button handlers send requests and leave the slots alone; these change when the news comes back.
 * Enter has to come before SetMember, because it empties all slots.
 */
#include "dialogs/community/CFPartyDlg.h"

#include "dialogs/community/CFPartyInviteDlg.h"
#include "dialogs/community/CFPartyListDlg.h"
#include "dialogs/community/CFPartyModeDlg.h"
#include "dialogs/dungeon/CFRaidGroupInfoDlg.h"
#include "dialogs/map/TravelRules.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/community/PartyModes.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

const DialogLayout& CFPartyDlg::Layout() const
{
    using D = CFPartyDlg;
    static constexpr ListColumn columns[] = { { 111, kLineCentre, texts::GuildName }, { 30, kLineCentre, texts::Level },
        { 80, kLineCentre, texts::Points } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(207, u"statictext_title"),
        Bind<&D::count>(208, u"statictext_Party_User_Num", kLineCentre),
        Bind<&D::list>(210, u"listbox_Party_list", Columns(columns), HeaderColour{ 0xFFFFA5FF },
            Change<&D::SelectMember>, DoubleClick<&D::Chat>),
        Bind<&D::warp>(211, u"button_partywarp", Click<&D::Warp>),
        Bind<&D::follow>(212, u"button_partyfollow", Click<&D::Follow>),
        Bind<&D::chat>(213, u"button_privatechat", kDisabled, Click<&D::Chat>),
        Unnamed<CDUIButton>(214, u"button_partyleave", Click<&D::Leave>),
        Bind<&D::trust>(215, u"button_partytrust", Click<&D::HandOver>),
        Bind<&D::raid>(216, u"button_makeraid", Click<&D::MakeRaid>),
        Bind<&D::change>(217, u"button_change", Click<&D::ChangeMode>),
        Bind<&D::modes>(218, u"combobox_getmode"),
        Bind<&D::modeName>(219, u"statictext_SearchModeTitle"),
        Unnamed<CDUIButton>(223, u"button_help", Click<&D::Help>),
        On<&D::CloseWindow>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Party/DLG_Party.ddf",
        .dialog = u"dialog_Party",
        .controls = controls,
        .hidden = true,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFPartyDlg, CFPartyDlg::kId, Made::WithFirstNews);

// The modes are added in order from 0, so the index in the combo box is the mode itself;
// OnSearchModeChanged and ChangeMode rely on that. Reset comes last and gives the state without a
// party.
void CFPartyDlg::OnCreate()
{
    SetSelectionBar(*list, kBar350);
    for (int32_t mode = 0; mode < kPartyModes; mode++)
        modes->AddTextItem(GetKindTitleText(mode).Get(), mode);
    Reset();
}

void CFPartyDlg::Show()
{
    constexpr int32_t besideMenu = 51;
    raid->SetVisible(!IsSwitchedOff(LIMIT_RAIDGROUP));
    // Brings the buttons in line with the present selection before the window is seen.
    SelectMember();
    const auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>();
    // The window moves only if the menu exists and knows the button's place; otherwise left and
    // top hold nothing of use. A button at 10 puts it at 61.
    if (int32_t left, top; menu && menu->GetButtonPos(kLeftPartyButton, left, top))
        SetPosition(left + besideMenu, top);
    SetVisible(true);
    if (auto* const windows = GetResourceManager())
        windows->SetFocusDialog(this); // above the members' bars, which stand there, too
}

void CFPartyDlg::CloseWindow()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->RunButtonStep(kLeftPartyButton, false);
    Hide();
}

// --- Who is in it ----------------------------------------------------------------------------------------------------

int32_t CFPartyDlg::FindMember(CharId charId) const
{
    for (int32_t slot = 0; slot < kMembers; slot++)
        if (members[size_t(slot)].isUsed && members[size_t(slot)].charId == charId)
            return slot;
    return -1;
}

// Checks the range alone: an empty slot gives an entry too, so callers who need a person must look
// at isUsed.
const PartyMemberEntry* CFPartyDlg::GetMember(int32_t slot) const
{
    return slot >= 0 && slot < kMembers ? &members[size_t(slot)] : nullptr;
}

int32_t CFPartyDlg::GetMemberCount() const
{
    return int32_t(std::ranges::count(members, true, &PartyMemberEntry::isUsed));
}

// 1 if the player leads the party, 0 if not or if he is in no slot.
uint8_t CFPartyDlg::GetOwnMemberFlag() const
{
    const PartyMemberEntry* const self = GetMember(FindMember(pclClient->GetClientCharUnique()));
    return self && self->isLeader;
}

// The leader's entry speaks for the party; without a leader the mode is 0.
int32_t CFPartyDlg::GetMode() const
{
    const auto leader = std::ranges::find(members, true, &PartyMemberEntry::isLeader);
    return leader == members.end() ? 0 : leader->mode;
}

bool CFPartyDlg::IsSelf(const PartyMemberEntry& member) const { return pclClient->IsClientCharUnique(member.charId); }

void CFPartyDlg::Reset()
{
    members = {};
    // With shownMode at -1 the first leader's mode differs from it, so the next RefreshMemberList
    // sets the combo box anew.
    party = selected = shownMode = -1;
    isFixed = false;
    list->RemoveAllItems();
    count->SetText(InterfaceText(640).Get());
    for (const WindowId window : { CFPartyListDlg::kId, CFPartyInviteDlg::kId, CFPartyModeDlg::kId })
        pclClient->CloseDialog(window);
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        for (const LeftMenuButton button : { kLeftPartyButton, kLeftRaidStatusButton })
            menu->SetMenuNotify(button, false);
}

void CFPartyDlg::Enter(int32_t id, bool fixed)
{
    // First, because it sets party back to -1 and would wipe out the new id.
    Reset();
    party = id;
    isFixed = fixed;
    InvitationDlg::SendHome(CFPartyInviteDlg::kId);
    cltCharClient* const self = FindOwnChar();
    if (self)
        self->SetPartyId(id);
    if (auto* const menu = pclClient->GetOrOpenDialog<CFShortCutLeftMenuDlg>())
    {
        menu->SetMenuNotify(kLeftPartyButton, true);
        // Raid group ids count from 0; one below that means no group, and the sign stays off.
        menu->SetMenuNotify(kLeftRaidStatusButton, self && self->GetRaidGroupId() >= 0);
    }
}

// The slot is not checked and must lie from 0 to kMembers - 1. The entry is emptied first, so
// life, place, experience and following of whoever had the slot before do not pass to the new
// member.
void CFPartyDlg::SetMember(int32_t slot, const PartyPerson& person, bool isLeader, uint8_t mode)
{
    char16_t name[24];
    ResolveTextRef(name, std::size(name), std::u16string(person.name).c_str());
    PartyMemberEntry& member = members[size_t(slot)];
    member = {};
    member.isUsed = true;
    member.isLeader = isLeader;
    member.charId = person.charId;
    member.name = name;
    member.level = person.level;
    member.mode = mode;
}

// The small list at the screen's edge: it comes with the party, while news of a member leave it as hidden as it is.
void CFPartyDlg::ShowWithList()
{
    // Comes first because it opens CFPartyListDlg once there are members; the next line merely
    // looks for a window that is already there.
    RefreshMemberList();
    if (auto* const small = GetMemberCount() > 0 ? pclClient->GetDialog<CFPartyListDlg>() : nullptr)
        small->Show();
}

// --- What the server tells -------------------------------------------------------------------------------------------

void CFPartyDlg::OnPartyCreated(const PartyFounded& founded)
{
    // The founder takes slot 0 and leads, the other slot 1; both get the mode of the party.
    Enter(founded.party, founded.isFixed);
    SetMember(0, founded.leader, true, founded.mode);
    SetMember(1, founded.member, false, founded.mode);
    ShowWithList();
}

// The news holds no members, so they are asked for. When OnAllMembers gets them, party has the
// right id already, and isFixed, which that answer does not bring, is kept.
void CFPartyDlg::OnPartyJoined(const PartyJoined& joined)
{
    Enter(joined.party, joined.isFixed);
    Send(PartyMembersRequest{ party });
}

void CFPartyDlg::OnRaidPartyCreated(const PartyOfRaid& founded)
{
    Enter(founded.party, false);
    SetMember(0, founded.leader, true, founded.mode);
    ShowWithList();
}

static void LeaveParty()
{
    if (cltCharClient* const self = FindOwnChar())
        self->SetPartyId(0);
    pclClient->EndOf(LivesFor::Party);
}

// News of another party than the present one is ignored. The message is for those outside a raid
// group, and the group is looked up before LeaveParty ends things.
void CFPartyDlg::OnPartyDeleted(int32_t id)
{
    if (!IsInParty() || id != party)
        return;
    const cltCharClient* const self = FindOwnChar();
    if (self && self->GetRaidGroupId() < 0)
        pclClient->ShowNotifyMsg(MessageBoxText(352).Get(), MessageBoxText(353).Get());
    LeaveParty();
}

void CFPartyDlg::OnMemberAdded(const PartyNewMember& added)
{
    const std::u16string_view name = added.person.name;
    // An empty name counts as double, but either is refused just when refuseDouble is 1.
    const bool isDouble = name.empty() || std::ranges::any_of(members,
                                              [&](const PartyMemberEntry& member) { return member.name == name; });
    // The first gap is filled: with 0, 1 and 3 taken the newcomer gets slot 2. A full party or a
    // character already in it drops the news.
    const auto free = std::ranges::find(members, false, &PartyMemberEntry::isUsed);
    if (free == members.end() || (added.refuseDouble == 1 && isDouble) || IsPartyMember(added.person.charId))
        return;
    SetMember(int32_t(free - members.begin()), added.person, added.isLeader, added.mode);
    RefreshMemberList();
}

// When another member goes, his slot is emptied and the others keep theirs. When it is the player
// himself, the whole party ends for him, and the message comes if he was expelled.
void CFPartyDlg::OnMemberLeft(CharId charId, bool expelled)
{
    const int32_t slot = FindMember(charId);
    if (slot < 0)
        return;
    if (!IsSelf(members[size_t(slot)]))
    {
        members[size_t(slot)] = {};
        return RefreshMemberList();
    }
    LeaveParty();
    if (expelled)
        pclClient->ShowNotifyMsg(MessageBoxText(354).Get(), MessageBoxText(355).Get());
}

void CFPartyDlg::OnAllMembers(const PartyMembers& all)
{
    if (party != all.party) // one in which he was before he came back, or that his raid group has put him into
        Enter(all.party, false);
    // Taken after Enter, which empties the slots, so place and experience are carried over within
    // the same party but not from an earlier one.
    const auto before = std::exchange(members, {});
    for (int32_t slot = 0; slot < kMembers; slot++)
    {
        const PartyMemberRecord& record = all.members[slot];
        if (!record.isUsed)
            continue;
        PartyPerson person{ .charId = record.charId, .level = record.level };
        person.name = record.name;
        SetMember(slot, person, record.isLeader, all.mode);
        // After SetMember, which empties the entry; set before it, life and the values known from
        // before would be lost.
        members[size_t(slot)].maxLife = record.maxLife;
        members[size_t(slot)].life = record.life;
        // Of those who stay it does not tell where they are, nor what they have won.
        if (const auto known = std::ranges::find(before, record.charId, &PartyMemberEntry::charId);
            known != before.end())
        {
            members[size_t(slot)].place = known->place;
            members[size_t(slot)].experience = known->experience;
        }
    }
    ShowWithList();
}

// An id that is not in the party is ignored, since the loop would otherwise leave no leader at
// all. It writes the flag of every slot, so the former leader loses it.
void CFPartyDlg::OnLeaderChanged(CharId charId)
{
    if (!IsPartyMember(charId))
        return;
    for (PartyMemberEntry& member : members)
        member.isLeader = member.isUsed && member.charId == charId;
    RefreshMemberList();
}

// Needs no RefreshMemberList, because the list has no column for the place.
void CFPartyDlg::SetMemberMapPos(const PartyMemberPlace& place)
{
    if (const int32_t slot = FindMember(place.charId); slot >= 0)
        members[size_t(slot)].place = { place.map, place.x, place.y };
}

void CFPartyDlg::OnMemberStatus(const PartyMemberState& state)
{
    // A level below 1 means that the member is gone. It counts as leaving, so the player gets no
    // message about being expelled.
    if (state.level < 1)
        return OnMemberLeft(state.charId, false);
    const int32_t slot = FindMember(state.charId);
    if (slot < 0)
        return;
    PartyMemberEntry& member = members[size_t(slot)];
    member.level = state.level;
    member.experience = state.experience;
    member.maxLife = state.maxLife;
    member.life = state.life;
    RefreshMemberList();
}

// Writes the mode into all slots, so whoever leads next has the same one and RefreshMemberList
// finds no difference from shownMode. A value that is no party mode changes nothing.
void CFPartyDlg::OnSearchModeChanged(uint8_t mode)
{
    if (!IsPartyMode(mode))
        return;
    shownMode = mode;
    modes->SetSelectedIndex(mode);
    modeName->SetText(GetKindTitleText(mode).Get());
    for (PartyMemberEntry& member : members)
        member.mode = mode;
}

void CFPartyDlg::SetMemberFollowValue(int32_t slot, uint8_t value)
{
    // A slot outside the range is ignored.
    if (GetMember(slot))
        members[size_t(slot)].following = value;
}

// --- The list --------------------------------------------------------------------------------------------------------

void CFPartyDlg::RefreshMemberList()
{
    constexpr Color leading = 0xFF00FF00;
    {
        // The inner braces end refill before the code below reads the count and the selection.
        const ListRefill refill(*list);
        for (int32_t slot = 0; slot < kMembers; slot++)
        {
            const PartyMemberEntry& member = members[size_t(slot)];
            if (!member.isUsed)
                continue;
            CDUIListBoxItem row;
            // Empty slots get no row, so row and slot differ: with slots 0 and 2 taken, slot 2 is
            // row 1. The id kept here is what leads back from a row to its member.
            row.SetColumnTextAndValue(0, member.name, member.charId.value);
            row.SetColumnText(1, Format(u"%d", member.level));
            row.SetColumnText(2, Format(u"%I64u", member.experience));
            if (member.isLeader)
                row.SetColor(leading);
            list->AddItem(row);
            if (member.isLeader && member.mode != shownMode) // the leader may be choosing another one
                OnSearchModeChanged(member.mode);
        }
    }
    const cltCharClient* const self = FindOwnChar();
    const bool leads = GetOwnMemberFlag();
    change->SetEnabled(leads);
    modes->SetEnabled(leads);
    raid->SetEnabled(leads && self && self->GetRaidGroupId() < 0);
    count->SetText(InterfaceText(641).With(u"$curmembernum", GetMemberCount(), u"$maxmembernum", kMembers));
    SelectMember();
    // An empty party hides the window and does not open the small list.
    if (GetMemberCount() < 1)
        return Hide();
    if (auto* const small = pclClient->GetOrOpenDialog<CFPartyListDlg>())
        small->SetMembers(*this);
}

// Gives the row in the list, not the slot, or -1 if nobody with this id is shown.
int32_t CFPartyDlg::FindRow(CharId charId) const
{
    for (int32_t row = 0; row < list->GetCount(); row++)
        if (CharId{ int32_t(list->GetItem(row)->columns[0].userValue) } == charId)
            return row;
    return -1;
}

// The member may have left since he was selected, so an emptied slot counts as no selection.
const PartyMemberEntry* CFPartyDlg::GetSelected() const
{
    const PartyMemberEntry* const member = GetMember(selected);
    return member && member->isUsed ? member : nullptr;
}

// Takes the selection from the list anew and sets the four buttons by it. Warp, follow and chat
// need another member than the player; handing over also needs him to lead and to be in no raid
// group.
void CFPartyDlg::SelectMember()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    selected = row ? FindMember({ int32_t(row->columns[0].userValue) }) : -1;
    const cltCharClient* const self = FindOwnChar();
    const PartyMemberEntry* const member = GetSelected();
    const bool isOther = member && !IsSelf(*member);
    for (CDUIButton* const button : { warp, follow, chat })
        button->SetEnabled(isOther);
    trust->SetEnabled(isOther && GetOwnMemberFlag() && self && self->GetRaidGroupId() < 0);
}

// Sets both without looking at selection or lead; the next RefreshMemberList works them out again
// by its own rules.
void CFPartyDlg::EnableRaidButtons(bool on)
{
    raid->SetEnabled(on);
    trust->SetEnabled(on);
}

// --- Buttons ---------------------------------------------------------------------------------------------------------

static bool IsOnStage()
{
    const cltCharClient* const self = FindOwnChar();
    return self && self->GetStatus().Test(cltCharStatus::PopStage);
}

void CFPartyDlg::Chat()
{
    // Reads the row again, so that selected fits the list at the moment of the click.
    SelectMember();
    const PartyMemberEntry* const member = GetSelected();
    if (!member)
        pclClient->ShowNotifyMsg(MessageBoxText(344).Get(), MessageBoxText(346).Get());
    else if (!IsSelf(*member))
        pclClient->RequestSecretChat(member->charId, member->name.c_str());
}

void CFPartyDlg::Warp()
{
    constexpr int32_t lockedMap = 101;
    const cltCharClient* const self = FindOwnChar();
    const PartyMemberEntry* const member = GetSelected();
    if (!member)
        return void(pclClient->ShowNotifyMsg(MessageBoxText(344).Get(), MessageBoxText(346).Get()));
    if (IsOnStage())
        return Tell(texts::NotOnStage);
    // From map 101 nobody but a game master gets away by this button, and the player cannot warp
    // to himself. Both end without a message.
    if (!self || IsSelf(*member) || (self->GetMapIndex() == lockedMap && !IsGameMaster(self)))
        return;
    // Copies name and id, because the slot behind member may have changed by the time the question
    // is answered. Whether travel is forbidden is asked at that moment too, not when the button is
    // pressed.
    Ask(InterfaceText(141), MessageBoxText(472).WithValues(member->name).c_str(),
        [name = member->name, charId = member->charId]
        {
            if (IsTravelForbidden())
                return;
            PartyWarp request;
            // The id goes along just on a server with kServerSeveralServers; elsewhere the name
            // alone tells whom to reach.
            if (pclClient->HasServerAttribute(kServerSeveralServers))
                request.charId = charId;
            request.name = name;
            Send(request);
        });
}

void CFPartyDlg::MoveToMember(CharId charId)
{
    if (cltCharClient* const self = FindOwnChar())
        self->RequestMoveToChar(charId);
}

void CFPartyDlg::Follow()
{
    constexpr int32_t cannotFollow = 3;
    const cltCharClient* const self = FindOwnChar();
    const PartyMemberEntry* const member = GetSelected();
    // The two refusals come before the look at the selection, so they are told even if nobody is
    // chosen.
    if (self && self->GetMoveState() == cannotFollow)
        return Tell(texts::WantsNoCompany);
    if (IsOnStage())
        return Tell(texts::NotOnStage);
    if (member && !IsSelf(*member))
        MoveToMember(member->charId);
}

// Who leads sends the chosen one away.
void CFPartyDlg::Leave()
{
    if (IsOnStage())
        return Tell(NotifyText(3225));
    SelectMember();
    const PartyMemberEntry* const member = GetSelected();
    // The player leaves himself if he has chosen nobody or himself, or if he does not lead.
    // Otherwise the button expels the chosen member.
    if (!member || IsSelf(*member) || !GetOwnMemberFlag())
    {
        // Keeps the party as it was when asked. If he is in another one by the time he answers,
        // the request still names the old party and the window stays open. A fixed party has its
        // own pair of texts.
        Ask(MessageBoxText(isFixed ? 1419 : 350), MessageBoxText(isFixed ? 1448 : 351),
            [this, left = party]
            {
                Send(PartyLeave{ left });
                if (party == left)
                    Hide();
            });
        return;
    }
    // Nobody can be expelled from a fixed party, so the button then does nothing.
    if (!isFixed)
        AskToSend(
            MessageBoxText(350), MessageBoxText(349).WithValues(member->name), PartyExpel{ party, member->charId });
}

void CFPartyDlg::HandOver()
{
    if (IsOnStage())
        return Tell(texts::NotOnStage);
    // Keeps id and name by value and no pointer to the slot. IsThere looks for the row anew, so it
    // tells whether the member is still listed while the question stands.
    struct Picked
    {
        bool IsThere() const { return window->FindRow(charId) >= 0; }
        const std::u16string& GetName() const { return name; }

        const CFPartyDlg* window;
        CharId charId;
        std::u16string name;
    };
    if (const PartyMemberEntry* const member = GetSelected())
        AskToSend(InterfaceText(2932), MessageBoxText(940).With(u"name", member->name.c_str()),
            Picked{ this, member->charId, member->name },
            [this](const Picked& next) {
                // Built on sending, so party and row are those of that moment. The row counts
                // shown members, not slots.
                return PartyNewLeader{ party, next.charId, FindRow(next.charId) };
            });
}

void CFPartyDlg::MakeRaid()
{
    if (IsOnStage())
        return Tell(NotifyText(3236));
    Ask(texts::RaidGroup, MessageBoxText(1003), [] { RequestRaidGroupCreate(pclClient->GetClientCharUnique()); });
}

// The combo box index is the mode, as OnCreate filled it. The slots and shownMode keep the old
// mode until news of the new one arrives.
void CFPartyDlg::ChangeMode() { Send(PartyModeChange{ party, modes->GetSelectedIndex() }); }

void CFPartyDlg::Help()
{
    constexpr int32_t topic = 20;
    ShowGameHelper(topic);
}
