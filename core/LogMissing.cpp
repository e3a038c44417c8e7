/*
 * Remembers lines in a set under a lock, so threads may share it.
 */
#include "core/LogMissing.h"

#include <mutex>
#include <set>

bool IsFirstToMiss(const std::string& line)
{
    static std::mutex lock;
    static std::set<std::string> told;
    const std::lock_guard guard(lock);
    return told.insert(line).second;
}
