/*
 * Runs the client's program against a server inside the same process, while a script plays.
 * RunTour prepares everything the program finds at its start, hands Step to RunProgram, and
 * afterwards collects the faults and takes the parts down again. Server, options, clock and
 * recorded sound are kept in static variables, through which the scripts reach them with the
 * getters. These therefore hold good only while a tour runs.
 */
#include "demo/tour/Tour.h"

#include "client/Program.h"
#include "core/Format.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "demo/server/DemoMessenger.h"
#include "demo/tour/Answers.h"
#include "demo/tour/Edition.h"
#include "demo/tour/Proofreader.h"
#include "demo/tour/Shown.h"
#include "game/cltClientConfig.h"
#include "platform/Clock.h"
#include "platform/Paths.h"
#include "platform/Prompt.h"
#include "platform/TextWitness.h"
#include "platform/Window.h"

#include <algorithm>
#include <future>
#include <map>
#include <optional>
#include <string>

namespace demo
{
    static constexpr int64_t kFrame = 50; // milliseconds between two pictures

    static std::unique_ptr<LoopbackServer> server;
    static uint16_t loginPort = 0, gamePort = 0; // any free ones at first
    static TourOptions tour;
    // Empty when the tour runs in real time; Step then leaves the time alone.
    static std::optional<platform::TestClock> testClock;
    static std::optional<platform::RecordedSound> ears;

    LoopbackServer& GetServer() { return *server; }
    void StopServer() { server.reset(); }

    // Blocks the caller until the server has carried out three tasks, one after the other. Each
    // promise lives until its task has fulfilled it, because the wait comes before the end of the
    // round. Without a server it returns at once; from within a server's task it would wait for
    // itself.
    void WaitForServer()
    {
        // A task runs before the server reads, and perhaps after it has looked whether there is anything to read.
        constexpr int32_t rounds = 3;
        for (int32_t i = 0; server && i < rounds; i++)
        {
            std::promise<void> done;
            server->Do([&](LoopbackServer&) { done.set_value(); });
            done.get_future().wait();
        }
    }

    // Lag, foreign manner, gifts and ports are set here, whatever `wanted` says about them. The
    // old server is destroyed before the new one is made, so that its ports are free again.
    void StartServer(const ServerConfig& wanted)
    {
        server.reset();
        ServerConfig config = wanted;
        config.lag = tour.lag;
        config.foreign = tour.foreign;
        config.dayGifts = false; // a script asks for them when it wants their window
        config.loginPort = loginPort;
        config.loginPorts = 1;
        config.gamePort = gamePort;
        server = std::make_unique<LoopbackServer>(config);
        // The first server gets port 0 and picks free ones. They are remembered, because the
        // client was told its login port on the command line and must find a later server there
        // too.
        loginPort = server->GetLoginPort();
        gamePort = server->GetGamePort();
    }

    // Closes the connections from a task of the server. The server itself lives on, so the client
    // can connect again, unlike after StopServer.
    void CutConnections()
    {
        server->Do([](LoopbackServer& there) { there.ForEachPeer([](Peer& peer) { peer.Close(); }); });
    }

    const platform::RecordedSound& GetHeardSound() { return *ears; }
    uint32_t GetPlayTime() { return tour.seconds * 1000; }
    const std::string& GetWantedWindows() { return tour.windows; }
    int64_t GetHeldMemory() { return tour.heldMemory ? tour.heldMemory() : 0; }

    // The script goes first and the clock moves afterwards, so a script sees the time of the
    // current picture. A step is `tour.frame` milliseconds, or 50 if that is 0.
    static void Step()
    {
        StepScript();
        if (testClock)
            testClock->Advance(tour.frame ? tour.frame : kFrame);
    }

    // The map adds up the starts of each sound file and also puts the lines in the order of the
    // file names.
    static void TellWhatWasHeard()
    {
        std::map<std::string, int32_t> counts;
        for (const platform::RecordedSound::Start& start : ears->GetStarts())
            counts[start.file]++;
        for (const auto& [file, count] : counts)
            LogInfo("heard %d times: %s", count, file);
    }

    // Returns the argument that follows `name`, and an empty string if the name is missing or
    // stands last. What follows is not examined, so another option in that place would be taken as
    // the value.
    static std::string ValueOf(const std::vector<std::string>& arguments, std::string_view name)
    {
        const auto found = std::ranges::find(arguments, name);
        return found == arguments.end() || found + 1 == arguments.end() ? std::string() : found[1];
    }

    // What the player chose in an earlier run: this size, and all that can be drawn, also on a machine that would begin
    // with less.
    static void ChooseOptions(Size screen)
    {
        cltClientConfig config;
        if (screen.width)
            platform::SetScreenSize(screen);
        // Load is called in either case, so that with a wanted size the other saved settings are
        // kept. Only a saved file and no wanted size end it here; without a file the defaults are
        // saved.
        if (config.Load() && !screen.width)
            return;
        if (screen.width)
            config.requestedResolution = screen;
        config.Save();
    }

    // `arguments` is taken by value because it is extended here and the program gets pointers into
    // its strings. The order matters: folders before files are made or settings saved, the server
    // before its port is passed on, and clock, sound and witness before the program starts.
    bool RunTour(const TourOptions& options, std::vector<std::string> arguments)
    {
        if (!StartScript(options.script, options.again))
        {
            NoteFault(Format("there is no script \"%s\"", options.script));
            return false;
        }
        tour = options;
        platform::SetDataFolders(ValueOf(arguments, "--data"), ValueOf(arguments, "--user")); // some files come first
        if (tour.serviceArea && !MakeEdition(tour.serviceArea))
        {
            NoteFault(Format("the files of service area %d could not be made", tour.serviceArea));
            return false;
        }
        if (tour.screen.width || tour.script != "stroll") // which measures what a newcomer gets
            ChooseOptions(tour.screen);
        StartServer();
        // Possible only now, since the port is known once the server has started.
        arguments.insert(arguments.end(), { "--login-port", std::to_string(loginPort), "demo" });
        // The pointers lead into the strings of `arguments`, which must not change from here until
        // RunProgram has returned.
        std::vector<char*> pointers;
        for (std::string& argument : arguments)
            pointers.push_back(argument.data());
        // The test clock begins at the present time and from then on moves only when Step advances
        // it.
        if (!options.realTime)
            testClock.emplace(platform::Clock::UtcTime());
        ears.emplace(options.sound);
        // Must live until after the program has ended, because the boxes it has recorded are read
        // then and noted as faults.
        const platform::ScriptedPrompts prompts; // nobody is there to answer
        SetMessengerLibrary(MakeDemoMessenger());
        // Captures nothing and reads the static `tour` instead. It is taken away again after the
        // script has ended.
        platform::textWitness = [](std::u16string_view text)
        {
            Proofread(text);
            if (!tour.shown.empty())
                NoteShown(text);
        };
        if (!tour.shown.empty() && !tour.serviceArea) // there the files are watched already
            WatchFiles();
        RunProgram(int(pointers.size()), pointers.data(), Step, options.sparse ? IsPictureNeeded : nullptr);
        for (const platform::Prompt& prompt : prompts.Shown())
            NoteFault(Format("a box came up: %s: %s", ToUtf8(prompt.caption), ToUtf8(prompt.text)));
        if (const int32_t count = CountForeignFiles())
            NoteFault(Format("%d files of another edition were looked for", count));
        EndScript();
        platform::textWitness = nullptr;
        // Has to come before `ears` is reset, since the list of sounds is read from there.
        if (!options.sound.empty())
            TellWhatWasHeard();
        if (!options.shown.empty())
            SaveShown(options.shown);
        ears.reset();
        testClock.reset();
        StopServer();
        return HasScriptSucceeded();
    }
}
