/*
 * Works out which channel tabs the player can use, keeps the chosen channel among them, and turns
 * the filters into bits for the server and back. RefreshTabs fills the array of tabs from the
 * player's state, and ShowTabs and LayoutTabs draw from it. ChooseTab and RefreshTabs both change
 * the channel through SelectChannel, which also remembers the one before. InitTabs has to run
 * first, as RefreshTabs does nothing until then.
 */
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/NationLists.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/world/cltMapManager.h"
#include "net/records/ChatRequest.h"
#include "ui/CDUIControl.h"

#include <algorithm>

// Every tab has two buttons, in two runs of ids: tab 3 is 60 when lit and 74 when grey.
static constexpr int32_t kFirstLitTab = 57, kFirstGreyTab = 71;

CDUIControl* CFChatDlg::TabButton(int32_t tab, bool lit) const
{
    return FindControl((lit ? kFirstLitTab : kFirstGreyTab) + tab);
}

void CFChatDlg::InitTabs()
{
    // Set before the call, since RefreshTabs returns at once without it. ShowTabs follows
    // separately because RefreshTabs may still return early, when there is no own person.
    tabsReady = true;
    RefreshTabs(kChatNormal);
    ShowTabs(GetChatChannel(channel).tab);
}

void CFChatDlg::RefreshTabs(int32_t preferred)
{
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = self ? self->GetPersonInfo() : nullptr;
    if (!tabsReady || !person)
        return;
    // These numbers index tabs and are added to the button ids, and isOffered compares them with
    // the tab of a chat channel. All three have to keep the same order.
    enum Tab
    {
        kGeneral,
        kContinent,
        kServer,
        kGuild,
        kNation,
        kClassmate,
        kParty,
        kBattleground,
        kAdvertise,
        kObserver,
        kRaidGroup,
        kAlly,
        kLeague,
        kTeam,
    };
    const bool inBattleground = self->GetStatus().Test(cltCharStatus::Battleground);
    const bool inLeague = self->GetStatus().Test(cltCharStatus::LeagueApplied);
    const bool severalServers = pclClient->HasServerAttribute(kServerSeveralServers);
    const bool hasAllies = severalServers && self->GetBattlefieldIndex() >= 0;
    const cltMapManager& maps = pclClient->GetMapManager();

    const auto before = tabs;
    tabs = {};
    // Exactly one of these four is on, the first that applies: league, battleground, allies,
    // general.
    tabs[inLeague ? kLeague : inBattleground ? kBattleground : hasAllies ? kAlly : kGeneral] = true;
    if (!inBattleground)
    {
        tabs[kContinent] = severalServers || self->GetLevel() >= maps.GetContinentChatLevel(maps.GetCurrentMapIndex());
        tabs[kServer] = severalServers;
        tabs[kGuild] = person->HasGuild();
        // Reads the guild's tab, so it has to come after the line that sets it.
        tabs[kNation] = !severalServers && tabs[kGuild] && OwnNation().id;
        tabs[kClassmate] = true;
        tabs[kTeam] = inLeague && self->GetBattlegroundTeam() >= 0;
        // The team takes the party's place: who has a team in the league gets no party tab.
        tabs[kParty] = !tabs[kTeam] && self->GetPartyId() > 0;
        tabs[self->GetRaidGroupId() >= 0       ? kRaidGroup
             : self->GetBattleRoomIndex() >= 0 ? kObserver
                                               : kAdvertise] = true;
    }
    // Allies that have just appeared pull the player to their channel once. allyChosen then keeps
    // later refreshes from undoing his own choice.
    if (tabs[kAlly] && !allyChosen)
        preferred = kChatBattlefieldAlly;
    if (tabs[kAlly] || tabs[kGeneral]) // who is in a league for a while comes back to his allies as he left them
        allyChosen = tabs[kAlly];
    const auto isOffered = [&](int32_t type) { return IsOn(tabs, GetChatChannel(type).tab); };
    if (inBattleground)
        preferred = kChatBattleground;
    else if (!isOffered(preferred))
        preferred = isOffered(formerChannel) ? formerChannel : GeneralChannel();
    if (tabs != before)
    {
        ShowTabs(GetChatChannel(channel).tab);
        LayoutTabs();
    }
    // Comes after the tabs are drawn, and announces the change in the chat. An unchanged channel
    // is not announced again.
    if (preferred != channel)
        SelectChannel(preferred, true);
}

void CFChatDlg::ShowTabs(int32_t selected)
{
    for (int32_t tab = 0; tab < ChatChannel::kTabs; tab++)
    {
        // Of the two buttons of a tab at most one is visible, and neither if the tab cannot be
        // used.
        TabButton(tab, true)->SetVisible(tabs[size_t(tab)] && tab == selected);
        TabButton(tab, false)->SetVisible(tabs[size_t(tab)] && tab != selected);
    }
}

// Seven have room. Allies of a battlefield come first.
void CFChatDlg::LayoutTabs()
{
    constexpr size_t max = 7, ally = 11;
    std::vector<int32_t> order;
    // Tabs 1, 5, 8 and 11 are ordered 11, 1, 5, 8. With firstTab 10 and a width of 50 they stand
    // at 10, 60, 110 and 160. Both buttons of a tab get the same place, so lighting one moves
    // nothing.
    for (int32_t tab = 0; tab < ChatChannel::kTabs; tab++)
        if (tabs[size_t(tab)])
            order.insert(size_t(tab) == ally ? order.begin() : order.end(), tab);
    const int32_t y = TabButton(0, true)->GetY(), width = TabButton(0, true)->GetWidth();
    for (size_t i = 0; i < std::min(order.size(), max); i++)
        for (const bool lit : { false, true })
            TabButton(order[i], lit)->SetLocation(firstTab + int32_t(i) * width, y);
}

void CFChatDlg::ChooseTab(CDUIControl* button)
{
    // The id is read as that of a grey button: 74 gives tab 3. Tab 0 stands for more than one
    // channel, so GeneralChannel picks which.
    const int32_t tab = button->GetId() - kFirstGreyTab;
    SelectChannel(tab == 0 ? GeneralChannel() : GetChatTypeOfTab(tab), true);
}

void CFChatDlg::SelectChannel(int32_t type, bool notice)
{
    const ChatChannel& wanted = GetChatChannel(type);
    if (type >= kChatTypes || wanted.tab == ChatChannel::kTabs)
        return;
    if (type == kChatNation && (!tabs[size_t(wanted.tab)] || IsSwitchedOff(LIMIT_NATIONINFO)))
        return;
    // Kept so that SetContinentMap can tell whether a later map lies on another continent.
    if (type == kChatContinent)
        continentMap = pclClient->GetMapManager().GetCurrentMapIndex();
    if (notice)
        AddNotice(InterfaceText(wanted.name).Get(), NotifyText(wanted.notice).Get(), false, false);
    // RefreshTabs falls back on this when the new channel's tab disappears.
    formerChannel = channel;
    channel = type;
    ShowTabs(wanted.tab);
}

void CFChatDlg::SetContinentMap(int32_t map)
{
    const cltMapManager& maps = pclClient->GetMapManager();
    // A move within the same continent leaves the remembered map as it is.
    if (channel == kChatContinent && maps.GetContinent(map) != maps.GetContinent(continentMap))
        continentMap = map;
}

// --- Filters: the server keeps them as bits ---

template <size_t count>
static uint32_t MaskOf(const std::array<bool, count>& filters)
{
    // The last two channels have no box of their own, and share the bits of the first two.
    constexpr size_t bits = 12;
    uint32_t mask = 0;
    // Filters 0 and 2 alone give 1 + 4 = 5. With none on, bit 12 is sent, 4096, which ApplyMask
    // reads as all off.
    for (size_t i = 0; i < std::min(count, bits); i++)
        mask |= filters[i] ? 1u << i : 0;
    return mask ? mask : 1u << bits; // none at all would come back as all
}

template <size_t count>
static void ApplyMask(std::array<bool, count>& filters, uint32_t mask)
{
    constexpr size_t bits = 12;
    // A mask with the top bit set leaves the filters untouched, and 0 switches all on. Filter 12
    // reads bit 0 and filter 13 bit 1, as the remainder by 12 says.
    if (int32_t(mask) >= 0)
        for (size_t i = 0; i < count; i++)
            filters[i] = mask == 0 || mask & 1u << i % bits;
}

// Both masks go out together, so a change of one box sends the state of all.
void CFChatDlg::SendOptions() const { Send(ChatOptions{ MaskOf(channelFilters), MaskOf(systemFilters) }); }

void CFChatDlg::SetChannelFilter(int32_t index, bool on)
{
    if (index < 0 || size_t(index) >= channelFilters.size())
        return;
    channelFilters[size_t(index)] = on;
    SendOptions();
}

void CFChatDlg::SetSystemFilter(int32_t index, bool on)
{
    if (index < 0 || size_t(index) >= systemFilters.size())
        return;
    systemFilters[size_t(index)] = on;
    SendOptions();
}

void CFChatDlg::ApplyChatOption(uint32_t mask, uint32_t systemMask)
{
    // Takes over what the server keeps without calling SendOptions, so nothing is sent back.
    ApplyMask(channelFilters, mask);
    ApplyMask(systemFilters, systemMask);
}
