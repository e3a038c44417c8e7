/*
 * Picks parts out of the chain that they joined before main and runs their writers, one after the
 * other or through platform::RunApart. Both ways take their work from FindParts as closures around
 * Write, which logs how each part ended.
 */
#include "demo/DemoPart.h"

#include "core/Log.h"
#include "platform/Apart.h"
#include "platform/File.h"

#include <algorithm>
#include <functional>
#include <vector>

static bool Write(const DemoPart& part)
{
    const bool written = part.write();
    LogInfo("%s: %s", part.name, written ? "written" : "FAILED");
    return written;
}

static std::vector<std::function<bool()>> FindParts(std::span<const std::string_view> names)
{
    std::vector<std::function<bool()>> found;
    Registered<DemoPart>::ForEach(
        [&](const DemoPart& part)
        {
            // A name with a slash at its end may stand anywhere in the source's path; any other
            // must equal the part's name.
            const auto isMeant = [&](std::string_view name)
            { return name == part.name || (name.ends_with('/') && part.source.find(name) != part.source.npos); };
            if (names.empty() || std::ranges::any_of(names, isMeant))
                found.push_back([&part] { return Write(part); });
        });
    return found;
}

bool WriteDemoParts(std::span<const std::string_view> names)
{
    bool good = true;
    // The call stands on its own side of &=, so later parts are still written after one has
    // failed.
    for (const auto& write : FindParts(names))
        good &= write();
    return good;
}

bool WriteDemoPartsAtOnce(std::span<const std::string_view> names)
{
    // Paths may spell a folder in several ways: whoever comes second must find it.
    for (const char16_t* const folder : { u"DUI\\Button", u"DUI\\Image", u"DUI\\Interface", u"DUI\\Common",
             u"DUI\\BattleField", u"NGImg\\DUI", u"Housing", u"NMap", u"NModel", u"Item" })
        if (!platform::MakeFolders(folder))
            return false;
    return platform::RunApart(FindParts(names));
}
