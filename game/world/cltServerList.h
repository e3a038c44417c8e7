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
