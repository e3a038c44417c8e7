// The worlds that the login server offers. Copies go out, since the network's side fills it while the list is shown.
#pragma once

#include "net/records/WorldRecord.h"

#include <cstdint>

#include <cstddef>
#include <mutex>
#include <span>
#include <vector>

class cltServerList
{
public:
    static constexpr int32_t kMaxWorlds = 100;

    void Load(std::span<const std::byte> message);         // front message 1002
    void UpdateStatus(std::span<const std::byte> message); // front message 9012

    int32_t GetCount() const;
    bool GetRecord(int32_t number, WorldRecord& out) const; // 1..count
    bool FindServer(int32_t worldId, WorldRecord& out) const;

private:
    mutable std::mutex lock;
    std::vector<WorldRecord> worlds;
};
