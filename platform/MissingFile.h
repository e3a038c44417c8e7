// Files may come while the game runs: a patcher brings them. What was missing once is worth another look then.
#pragma once

#include <atomic>
#include <cstdint>

namespace platform
{
    inline std::atomic<uint32_t> broughtFiles; // so far

    // Remembers that a file was not there, until others have come.
    class MissingFile
    {
    public:
        void Set(bool isMissing) { missedAt = isMissing ? int64_t(broughtFiles) : -1; }
        bool IsStillMissing() const { return missedAt == int64_t(broughtFiles); }
        bool MayHaveCome() const { return missedAt >= 0 && !IsStillMissing(); }

    private:
        int64_t missedAt = -1; // it was there
    };
}
