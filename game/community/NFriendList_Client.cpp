/*
 * Looks up and counts friends in a map ordered by key. Finding by key uses that order, while
 * finding by name and counting by server go through the entries.
 */
#include "game/community/NFriendList_Client.h"

#include <algorithm>
#include <string_view>

bool NFriendList_Client::Add(const FriendRecord& record)
{
    if (!HasRoom())
        return false;
    // emplace leaves a known key untouched, and the result is true even then.
    friends.emplace(record.key, record);
    return true;
}

FriendRecord* NFriendList_Client::FindByKey(FriendKey key)
{
    const auto found = friends.find(key);
    return found != friends.end() ? &found->second : nullptr;
}

FriendRecord* NFriendList_Client::FindByName(const char16_t* name)
{
    // A null name matches nobody; of several friends with one name, the first by key is found.
    const auto found =
        std::ranges::find_if(friends, [&](const auto& each) { return name && each.second.name == name; });
    return found != friends.end() ? &found->second : nullptr;
}

int32_t NFriendList_Client::CountOnServer(int32_t server) const
{
    return int32_t(std::ranges::count_if(friends, [&](const auto& each) { return each.first.GetServer() == server; }));
}
