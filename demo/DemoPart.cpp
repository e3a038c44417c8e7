#include "demo/DemoPart.h"

#include "core/Log.h"

#include <algorithm>

bool WriteDemoParts(std::span<const std::string_view> names)
{
    bool good = true;
    Registered<DemoPart>::ForEach(
        [&](const DemoPart& part)
        {
            if (!names.empty() && std::ranges::find(names, part.name) == names.end())
                return;
            const bool written = part.write();
            LogInfo("%s: %s", part.name, written ? "written" : "FAILED");
            good &= written;
        });
    return good;
}
