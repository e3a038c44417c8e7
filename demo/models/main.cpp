// kestrovia-models FOLDER: writes the demo world's models there: scenery under NModel/Demo, the hero under
// NChar3D/Char/HEROMSWD2.
#include "demo/models/DemoModels.h"
#include "platform/Paths.h"

#include <cstdio>
#include <filesystem>

int main(int count, char** arguments)
{
    if (count != 2)
    {
        std::fprintf(stderr, "kestrovia-models FOLDER\n");
        return 2;
    }
    const std::filesystem::path folder = arguments[1];
    std::filesystem::create_directories(folder);
    const bool good = platform::SetDataFolders(folder, folder) && demo::WriteModels(u"NModel\\Demo") &&
                      demo::WriteHero(u"NChar3D\\Char\\HEROMSWD2", "HEROMSWD2");
    if (!good)
        std::fprintf(stderr, "the models could not be written to %s\n", arguments[1]);
    return !good;
}
