/*
 * Logs a warning once for each pair of text and number, up to 200 pairs.
 */
#include "game/OddNews.h"

#include "core/Log.h"

#include <set>
#include <string_view>
#include <utility>

void LogOddNews(const char* what, int32_t value)
{
    constexpr size_t most = 200;
    static std::set<std::pair<std::string_view, int32_t>> told;
    // The set keeps views, not copies, so the text must outlive it, as a literal does.
    if (told.size() < most && told.emplace(what, value).second)
        LogWarning("Not understood: %s %d", what, value);
}
