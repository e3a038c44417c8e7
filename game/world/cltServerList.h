// The worlds that the login server offers. Copies go out, so that the list may change while it is shown.
#pragma once

#include "core/WhoIds.h"
#include "net/records/WorldRecord.h"

#include <mutex>
#include <vector>

class FrontMsg;

class cltServerList
{
public:
    static constexpr int32_t kMaxWorlds = 100;

    void Load(const FrontMsg& msg);
    void UpdateStatus(const FrontMsg& msg); // the worlds keep their order
    void Clear();

    int32_t GetCount() const;
    bool GetRecord(int32_t number, WorldRecord& out) const; // 1..count
    bool FindServer(int32_t worldId, WorldRecord& out) const;

private:
    mutable std::mutex lock;
    std::vector<WorldRecord> worlds;
};

bool IsOtherServer(int32_t server); // than the player's, with people of the same names and numbers; 0 is none
bool IsOwnPerson(PersonId who, int32_t server);   // the player, and nobody of his number elsewhere
bool AreServersApart(int32_t one, int32_t other); // where several meet; not everybody is told with his
