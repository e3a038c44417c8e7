/*
 * Keeps one table that ties each chat type to its tab, filter, text ids and colour, and searches
 * it by type or by tab.
 */
#include "dialogs/community/ChatChannels.h"

#include <algorithm>
#include <iterator>

static constexpr int32_t kNoTab = ChatChannel::kTabs, kAlways = ChatChannel::kFilters;
// The columns follow the fields of ChatChannel. Tab 0 stands twice, and the search by tab takes
// the first row, so kChatNormal must stay above kChatHousing.
static constexpr ChatChannel kChannels[] = {
    { kChatNormal, 0, 0, 696, 13, 79, 2 },
    { kChatAdvertise, 8, 7, 696, 16, 82, 2 },
    { 7, kNoTab, kAlways, -1, -1, -1, 12 },
    { kChatParty, 6, 1, 696, 15, 80, 11 },
    { kChatGuild, 3, 2, 696, 14, 81, 10 },
    { kChatStart, kNoTab, kAlways, -1, -1, -1, 12 },
    { kChatClassmate, 5, 4, 696, 520, 84, 21 },
    { 14, kNoTab, kAlways, -1, -1, -1, 14 },
    { kChatNation, 4, 3, 696, 758, 92, 17 },
    { kChatObserver, 9, 6, 696, 939, -1, 13 },
    { 17, kNoTab, kAlways, -1, -1, -1, 23 },
    { kChatServer, 2, kAlways, 696, 1225, -1, 24 },
    { kChatRaidGroup, 10, 5, 696, 1539, -1, 25 },
    { kChatContinent, 1, 8, 696, 2059, 180, 18 },
    { 21, kNoTab, kAlways, -1, -1, -1, 6 },
    { kChatHousing, 0, 0, 696, 13, 314, 3 },
    { kChatBattlefieldAlly, 11, 9, 696, 1910, -1, 33 },
    { kChatLeague, 12, 0, 696, 13, 314, 3 },
    { 26, 13, 0, 696, 1910, -1, 33 },
    { kChatBattleground, 7, 10, 696, 3147, 499, 28 },
};

const ChatChannel& GetChatChannel(int32_t type)
{
    // Static, because a reference to it is returned for unknown types.
    static constexpr ChatChannel none;
    const auto* const found = std::ranges::find(kChannels, type, &ChatChannel::type);
    return found == std::end(kChannels) ? none : *found;
}

int32_t GetChatTypeOfTab(int32_t tab)
{
    // kNoTab is what several rows hold for having no tab; searched for, it would wrongly find type
    // 7 instead of giving -1.
    const auto* const found =
        tab == kNoTab ? std::end(kChannels) : std::ranges::find(kChannels, tab, &ChatChannel::tab);
    return found == std::end(kChannels) ? -1 : found->type;
}
