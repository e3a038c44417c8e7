// The servers that a player can change to: from a file at first, then as the server tells.
#pragma once

#include "core/Idle.h"

#include <cstdint>
#include <vector>

struct ServerListEntry
{
    int32_t value1 = 0, value2 = 0;
    bool flag1 = false, flag2 = false;
};

class cltServerListFile
{
public:
    bool LoadServerList();
    void SetFromServer(const ServerListEntry* records, int32_t count); // null: nothing arrived
    void CopyList(std::vector<ServerListEntry>& list) const { list.insert(list.end(), entries.begin(), entries.end()); }

private:
    std::vector<ServerListEntry> entries;
    Idle<bool> fromServer;
};
