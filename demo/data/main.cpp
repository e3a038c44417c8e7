// kestrovia-data FOLDER [PART…]: writes the files of the demo world, or the named parts of them.
#include "demo/DemoPart.h"
#include "platform/Paths.h"

#include <cstdio>
#include <string_view>
#include <vector>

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
    const std::vector<std::string_view> names(argv + 2, argv + argc);
    return WriteDemoParts(names) ? 0 : 1;
}
