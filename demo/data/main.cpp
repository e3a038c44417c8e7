// kestrovia-data FOLDER [PART…]: writes the files of the demo world, or the named parts of them.
#include "core/Log.h"
#include "demo/DemoPart.h"
#include "platform/Paths.h"

#include <algorithm>
#include <cstdio>
#include <string_view>

int main(int argc, char** argv)
{
    if (argc < 2)
    {
        std::fputs("kestrovia-data FOLDER [PART...]: writes the demo world's files there\n", stderr);
        return 2;
    }
    const std::filesystem::path folder = std::filesystem::absolute(argv[1]);
    std::filesystem::create_directories(folder);
    if (!platform::SetDataFolders(folder, folder))
        return 1;
    bool good = true;
    Registered<DemoPart>::ForEach(
        [&](const DemoPart& part)
        {
            const auto isNamed = [&](const char* name) { return std::string_view(name) == part.name; };
            if (argc > 2 && std::none_of(argv + 2, argv + argc, isNamed))
                return;
            const bool written = part.write();
            LogInfo("%s: %s", part.name, written ? "written" : "FAILED");
            good &= written;
        });
    return good ? 0 : 1;
}
