// The player's friends, on any server.
#pragma once

#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstdint>
#include <map>

class CDUIListBox;

using FriendKey = FullPersonId;

struct FriendRecord
{
    FriendKey key;
    TextField<24> name;
    TextField<64> text;
    uint8_t level = 0;
    uint8_t online = 0;
};
static_assert(sizeof(FriendRecord) == 188);

class NFriendList_Client
{
public:
    static constexpr int32_t kMaxFriends = 100;
    static constexpr int32_t kPageRows = 18;

    bool HasRoom() const { return friends.size() < kMaxFriends; }
    bool Add(const FriendRecord& record); // a friend who is there already keeps his record
    int32_t Remove(FriendKey key) { return int32_t(friends.erase(key)); }
    void Clear() { friends.clear(); }

    FriendRecord* FindByKey(FriendKey key);
    FriendRecord* FindByName(const char16_t* name);
    int32_t CountOnServer(int32_t server) const;
    const std::map<FriendKey, FriendRecord>& GetFriends() const { return friends; }

    void FillListBox(CDUIListBox& list, int32_t page) const; // those who are online first
    void FillNameList(CDUIListBox& list) const;              // only those who are online

private:
    std::map<FriendKey, FriendRecord> friends;
    Lives ofHero{ LivesFor::Hero, *this };
};
