// kestrovia-tour --data FOLDER [--shots PICTURES]: plays the demo by itself, with a server of its own.
#include "client/Program.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Tour.h"

#include <cstdio>
#include <cstdlib>
#include <string_view>
#include <vector>

int main(int argc, char** argv)
{
    const std::filesystem::path user =
        std::filesystem::temp_directory_path() / ("kestrovia-tour-" + std::to_string(getpid()));
    std::string userOption = user.string();
    std::vector<char*> arguments = { argv[0] };
    std::filesystem::path pictures;
    for (int i = 1; i < argc; i++)
    {
        if (std::string_view(argv[i]) == "--shots" && i + 1 < argc)
            pictures = std::filesystem::absolute(argv[++i]);
        else
            arguments.push_back(argv[i]);
    }
    char userFlag[] = "--user", launch[] = "demo";
    arguments.insert(arguments.end(), { userFlag, userOption.data(), launch });

    const LoopbackServer server;
    if (!server.IsListening())
        return std::fprintf(stderr, "a port is taken: does another server run?\n"), 1;
    demo::PrepareTour(pictures);
    RunProgram(int(arguments.size()), arguments.data(), demo::StepTour);
    std::filesystem::remove_all(user);
    return demo::HasTourArrived() ? 0 : 1;
}
