// When a dungeon counts as cleared. The server judges; the client shows it.
#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

class NDataLoader;

class cltIndunSuccess
{
public:
    enum Kind : int32_t
    {
        kKillCount = 0,
        kAllKill = 1,
        kBossKill = 2,
        kClearMonsterHunt = 5,
        kReset = 7,
    };
    struct Target
    {
        int32_t a = 0, b = 0, c = 0, d = 0; // the first two from 0, the others from 1
    };
    static constexpr size_t kTargets = 6;

    static std::unique_ptr<cltIndunSuccess> Create(const char16_t* keyword); // null when there is no such condition

    explicit cltIndunSuccess(Kind kind) : kind(kind) {}

    bool Load(NDataLoader& table); // its own lines; false when it cannot be used with them
    void Set(const Target& values);
    int32_t GetKind() const { return kind; }
    const std::vector<Target>& GetTargets() const { return targets; }  // of a kill count
    const std::array<int32_t, 2>& GetValues() const { return values; } // of the others

private:
    Kind kind;
    std::vector<Target> targets;
    std::array<int32_t, 2> values{};
};
