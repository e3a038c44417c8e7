/*
 * Takes a folder and perhaps names of parts from the command line, makes the folder, sets it as
 * both of the platform's data folders and has the parts written. The folders must be set first,
 * since parts write into the player's folder.
 */
#include "demo/DemoPart.h"
#include "platform/CommandLine.h"
#include "platform/Paths.h"

#include <cstdio>
#include <string_view>
#include <vector>

static constexpr std::string_view kUsage =
    "kestrovia-data FOLDER [PART...]: writes the demo world's files there, or the named parts of them\n";

int main(int argc, char** argv)
{
    if (const auto answer = platform::AnswerHelp(argc, argv, kUsage))
        return *answer;
    if (argc < 2)
        return platform::RefuseArgument("what to do without a folder", kUsage);
    const std::filesystem::path folder = std::filesystem::absolute(argv[1]);
    std::filesystem::create_directories(folder);
    if (!platform::SetDataFolders(folder, folder))
        return 1;
    // Without names the list is empty, which stands for all parts.
    const std::vector<std::string_view> names(argv + 2, argv + argc);
    return WriteDemoPartsAtOnce(names) ? 0 : 1;
}
