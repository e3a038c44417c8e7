// The demo world's server alone, until it is interrupted.
#include "demo/server/LoopbackServer.h"
#include "platform/CommandLine.h"
#include "platform/Paths.h"

#include <csignal>
#include <cstdio>

// Runs the server from the command line: it sets the data folder, loads the configuration, prints
// a line for each message and sleeps until SIGINT or SIGTERM, or ends early with 1 if the folder
// or a port fails.
static constexpr std::string_view kUsage =
    "kestrovia-server [FOLDER [FILE]]: serves the demo world on this machine until it is interrupted\n"
    "\n"
    "    FOLDER  the data folder; usually this one\n"
    "    FILE    says what the server offers; usually server.ini in that folder\n"
    "\n"
    "It writes a line for each message that it receives.\n";

int main(int argc, char** argv)
{
    if (const auto answer = platform::AnswerHelp(argc, argv, kUsage))
        return *answer;
    const std::filesystem::path folder = argc > 1 ? argv[1] : ".";
    if (!platform::SetDataFolders(folder, folder))
        return std::fprintf(stderr, "no such folder: %s\n", folder.c_str()), 1;

    sigset_t ends; // blocked before the server's thread starts, which inherits it
    sigemptyset(&ends);
    sigaddset(&ends, SIGINT);
    sigaddset(&ends, SIGTERM);
    // A blocked signal stays pending, so one that comes during the start is not lost but ends the
    // sigwait below.
    sigprocmask(SIG_BLOCK, &ends, nullptr);

    ServerConfig config;
    config.Load(argc > 2 ? std::filesystem::path(argv[2]).u16string() : u"server.ini");
    LoopbackServer server(config);
    if (!server.IsListening())
        return std::fprintf(stderr, "a port is taken: does another server run?\n"), 1;
    server.SetListener(
        [](const ReceivedMsg& msg)
        {
            std::printf("%s %u, %zu bytes\n", msg.game ? "game" : "login", msg.type, msg.frame.size());
            // Lines to a pipe or file would otherwise wait in the buffer of stdout.
            std::fflush(stdout);
        });
    std::printf("serving login on port %u, game on port %u\n", server.GetLoginPort(), server.GetGamePort());
    std::fflush(stdout);

    int which;
    // Going on from here, instead of dying by the signal, lets the destructors of server and
    // config run.
    sigwait(&ends, &which);
}
