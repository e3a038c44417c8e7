#include "demo/DemoPart.h"

#include "core/Log.h"

#include <algorithm>

bool WriteDemoParts(std::span<const std::string_view> names)
{
    bool good = true;
    Registered<DemoPart>::ForEach(
        [&](const DemoPart& part)
        {
            const auto isMeant = [&](std::string_view name)
            { return name == part.name || (name.ends_with('/') && part.source.find(name) != part.source.npos); };
            if (!names.empty() && std::ranges::none_of(names, isMeant))
                return;
            const bool written = part.write();
            LogInfo("%s: %s", part.name, written ? "written" : "FAILED");
            good &= written;
        });
    return good;
}
