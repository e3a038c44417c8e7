// kestrovia-play --data FOLDER: the game with the demo world's server beside it and the demo account filled in.
#include "client/Program.h"
#include "client/cltClient.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Tour.h"

#include <cstdio>
#include <vector>

static void HelpLogin()
{
    static bool filled = false; // once: what the player types stays
    const bool isOpen = pclClient->GetDialog(34);
    if (isOpen && !filled)
        demo::FillDemoAccount();
    filled = isOpen;
}

int main(int argc, char** argv)
{
    const LoopbackServer server;
    if (!server.IsListening())
        return std::fprintf(stderr, "a port is taken: does another server run?\n"), 1;
    char launch[] = "demo";
    std::vector<char*> arguments(argv, argv + argc);
    arguments.push_back(launch);
    return RunProgram(int(arguments.size()), arguments.data(), HelpLogin);
}
