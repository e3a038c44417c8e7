/*
 * Runs the client from command line to exit: RunProgram reads options, opens folders and log,
 * makes window, distributor and client, and hands over to MainLoop. Each pass takes messages and
 * network traffic, then lets the distributor run updates and decide whether RenderWorldStep draws.
 * Quitting goes through the exit mark and the game state, which the loop checks. What is built is
 * taken down in a fixed order, the client before the distributor and the engine.
 */
#include "client/Program.h"

#include "base/NProfiler.h"
#include "client/CrashPolicy.h"
#include "client/LogChannel.h"
#include "client/Renderer.h"
#include "client/Shell.h"
#include "client/StartUp.h"
#include "client/WindowMessages.h"
#include "client/cltRegistryKey.h"
#include "core/Utf.h"
#include "engine/render/NPostProcessManager.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NProcessDistributor.h"
#include "engine/world/NReflectionManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NTextHelper.h"
#include "engine/world/NVisTracker.h"
#include "engine/world/NWarFogManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/cltUrlManager.h"
#include "messenger/CQYCOClientObject.h"
#include "patcher/NPatch.h"
#include "platform/Canvas.h"
#include "platform/Clock.h"
#include "platform/CommandLine.h"
#include "platform/File.h"
#include "platform/Gpu.h"
#include "platform/Machine.h"
#include "platform/Paths.h"
#include "platform/Prompt.h"
#include "platform/Settings.h"
#include "platform/WebPage.h"
#include "platform/Window.h"
#include "present/CNLoading.h"
#include "present/ClientNetwork.h"
#include "present/DlgPosStore.h"
#include "present/NDInput.h"
#include "present/SceneHelpers.h"
#include "present/cltShapeManager.h"
#include "present/cltTextAniManager.h"
#include "scenegraph/NiRenderer.h"

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <string>
#include <vector>

namespace
{
    constexpr float kRoundsPerSecond = 33;
    constexpr int32_t kPreserveFrames = 15;

    struct Options // ours; from the first other word on, or behind "--", all is the launcher's, whatever it looks like
    {
        std::filesystem::path data, user;
        uint16_t loginPort = 0;
        bool aloud = false;
        std::vector<std::u16string> rest;
        // Points into argv; empty as long as the options were understood.
        std::string_view unknown;
    };
    constexpr std::string_view kUsage =
        "kestrovia [--data FOLDER] [--user FOLDER] [--login-port PORT] [--verbose] [--] TEXT\n"
        "\n"
        "    --data FOLDER      the game's data; usually \"data\" beside the program\n"
        "    --user FOLDER      takes what the game writes; usually ~/.local/share/kestrovia\n"
        "    --login-port PORT  where the login server listens; else the usual ones are tried\n"
        "    --verbose          says in the terminal what goes into the log file\n"
        "    TEXT               the launch text that a portal hands over; any word opens the login window\n"
        "    --help, --version\n";

    // A variable that is set but empty counts as missing. Without HOME, too, the path begins at
    // the current folder.
    std::filesystem::path UsualUserFolder()
    {
        if (const char* folder = std::getenv("XDG_DATA_HOME"); folder && *folder)
            return std::filesystem::path(folder) / "kestrovia";
        const char* home = std::getenv("HOME");
        return std::filesystem::path(home ? home : ".") / ".local/share/kestrovia";
    }

    // Who starts the game through a link or from the search path has its data beside the program itself.
    std::filesystem::path UsualDataFolder(const std::filesystem::path& named)
    {
        std::error_code error;
        const std::filesystem::path beside = named.parent_path() / "data";
        const std::filesystem::path own =
            std::filesystem::read_symlink("/proc/self/exe", error).replace_filename("data");
        const bool isBeside = named.has_parent_path() && std::filesystem::is_directory(beside, error);
        // A start as "kestrovia" from the search path has no parent path, so the real program's
        // folder is used. If that has no data either, the first guess is returned, and OpenFolders
        // can name it in its message.
        return isBeside || !std::filesystem::is_directory(own, error) ? beside : own;
    }

    Options ReadOptions(int argc, char** argv)
    {
        Options options{
            .data = UsualDataFolder(argv[0]),
            .user = UsualUserFolder(),
            .rest = {},
            .unknown = {},
        };
        int i = 1;
        // Stops at the first word without dashes: "--verbose token --data x" turns on verbose and
        // passes token, --data and x to the launcher.
        for (; i < argc && std::string_view(argv[i]).starts_with("--"); ++i)
        {
            const std::string_view argument = argv[i];
            if (argument == "--")
            {
                ++i;
                break;
            }
            // An option that needs a value but stands last matches none of these and ends up as
            // unknown.
            if (argument == "--data" && i + 1 < argc)
                options.data = argv[++i];
            else if (argument == "--user" && i + 1 < argc)
                options.user = argv[++i];
            else if (argument == "--login-port" && i + 1 < argc)
                options.loginPort = uint16_t(std::atoi(argv[++i]));
            else if (argument == "--verbose")
                options.aloud = true;
            else
                options.unknown = argument;
        }
        for (; i < argc; ++i)
            options.rest.push_back(ToUtf16(argv[i]));
        return options;
    }

    // A folder that came from another machine may belong to somebody else: then the game runs, and forgets.
    bool OpenFolders(const Options& options)
    {
        constexpr std::u16string_view caption = u"Kestrovia", trial = u"trial.tmp";
        const std::u16string data = ToUtf16(options.data.string()), user = ToUtf16(options.user.string());
        const bool areThere = platform::SetDataFolders(options.data, options.user);
        std::error_code error;
        // The missing data folder is blamed first. If the data are there, the fault lies with the
        // user folder, whether it was refused or the trial file could not be written; in the
        // latter case the answer is still true.
        if (!areThere && !std::filesystem::is_directory(options.data, error))
            platform::ShowPrompt(caption,
                Format(
                    u"The game's data are not in\n%s\n\nStart the game with ./play, or name their folder: --data FOLDER",
                    data));
        else if (!areThere || !platform::WriteFile(trial, ""))
            platform::ShowPrompt(caption,
                Format(u"The game cannot write to\n%s\n\nName another folder for what it keeps: --user FOLDER", user));
        else
            platform::DeleteFile(trial);
        return areThere;
    }

    // Runs the steps of one pass: at most three messages, the network, a round's share of updates, and the picture.
    class MainLoop
    {
    public:
        explicit MainLoop(platform::Window& window, bool (*isSeen)()) : window(window), isSeen(isSeen) {}

        void Run(void (*eachPass)())
        {
            while (RunPass())
                if (eachPass)
                    eachPass();
        }

    private:
        // Answers false to end the loop. A pass that comes before its time waits and does nothing
        // else, so the steps below keep to the frame rate.
        bool RunPass()
        {
            FrameClock& clock = GetFrameClock();
            if (!clock.Tick())
            {
                // Cut to whole milliseconds: 0.0025 s waits 2. A message that arrives is not taken
                // here but in a later pass, once the clock allows one.
                window.WaitForMessage(uint32_t(clock.GetWaitingTime() * 1000));
                return true;
            }
            UpdateProfiler();
            PROFILE("MainGameLoop");
            platform::ServePrompts();
            if (!TakeMessages())
                return false;
            ProcessPendingQuit();
            // While an exit mark stands, the loop goes on even in the quit state, so the notice
            // stays readable. ProcessPendingQuit runs just before and can clear the mark, and the
            // loop then ends in this same pass.
            if (pclClient->GetGameState() == kStateQuit && !cltCommonLogic::GetExitMark())
                return false;

            const uint32_t now = platform::Clock::Milliseconds();
            // GetClock still holds the time of the last pass here; setting the clock first would
            // make each frame time 0.
            pclClient->SetFrameTime(now - pclClient->GetClock());
            pclClient->SetClock(now);
            {
                PROFILE("NetworkOperation");
                pclClient->NetworkOperation();
                GetMessengerClientObject().Action();
            }
            // Without a world, messages and network still go on, but nothing is updated or drawn.
            if (GetCurrentWorldManager())
                RunRound(clock);
            return true;
        }

        bool TakeMessages()
        {
            PROFILE("PeekMessageProc");
            platform::WindowMessage message;
            // Three at most, and the rest wait for the next pass, so a flood of messages cannot
            // hold up the network and the picture.
            for (int i = 0; i < 3 && window.NextMessage(message); ++i)
                if (!HandleWindowMessage(window, message))
                    return false;
            return true;
        }

        void RunRound(const FrameClock& clock)
        {
            {
                PROFILE("PreserveLoading");
                CNLoading& loading = pclClient->GetLoading();
                if (loading.TakePreserveRequest() && !loading.IsShown())
                    loading.ShowLoadingScreen(kPreserveFrames);
            }
            NProcessDistributor& distributor = *GetProcessDistributor();
            // Set before the updates, which are to work with this pass's time.
            distributor.SetFrameTime(clock.GetTime());
            NTextHelper::GetHelper().Update(float(clock.GetTime()));
            {
                PROFILE("MainAction");
                const int64_t start = platform::Clock::Ticks();
                distributor.UpdateBeforeRender();
                GetFrameClock().durations.update = float(platform::Clock::Ticks() - start) / 10;
                if (!distributor.IsTooEarly())
                    MoveCameraByKeys();
                cltShapeManager& shapes = pclClient->GetShapeManager();
                constexpr int32_t everyModel = 0, changedModels = 1;
                // Every model is updated only when a round was due; those that changed are updated
                // in each pass, even one too early for a round.
                if (!distributor.IsTooEarly())
                    shapes.UpdateShapeModel(everyModel);
                shapes.UpdateShapeModel(changedModels);
            }
            // A null isSeen means that the picture is always wanted. It is asked only when the
            // distributor wants to render.
            if (distributor.ShouldRender() && (!isSeen || isSeen()))
            {
                RenderWorldStep();
                if (cltClientConfig& config = GetClientConfig(); config.autoGraphicMode && pclClient->IsInGame())
                    config.AdaptGraphicLevel(clock.GetFrameRate());
            }
            distributor.UpdateAfterRender();
            // Outside the condition above: input is processed in rounds without a picture, too.
            pclClient->GetInput().ProcessInput();
        }

        platform::Window& window;
        bool (*isSeen)();
    };

    // Developers read in the chat window how the measuring goes.
    class ProfileReport : public NProfiler::ICallback
    {
    public:
        ProfileReport()
        {
            constexpr float longest = 100; // seconds
            // The profiler keeps a pointer to this object, so the destructor must take it back.
            // RunProgram holds the report until after the loop.
            SetProfileCallback(this);
            SetProfileTimeLimit(longest);
        }
        ~ProfileReport() override { SetProfileCallback(nullptr); }
        void OnStart(float seconds) override { Say(Format(u"Start. Wait %.1f sec.", seconds)); }
        void OnStop() override
        {
            WriteProfileCsv(u"Config/Profile.csv");
            Say(u"Complete! Saved to Config/Profile.csv");
        }

    private:
        static void Say(const std::u16string& text)
        {
            constexpr int32_t system = 7;
            pclClient->AddChatMessage(u"Profiler", text.c_str(), system);
        }
    };

    // What the publisher shows to who leaves.
    void OpenLastPage()
    {
        constexpr int32_t farewell = 8, maximised = 3;
        pclClient->GetUrlManager().OpenUrl(farewell, maximised);
    }

    void SetUpDistributor(const cltClientConfig& config)
    {
        pclClient->RegisterGameLogicUpdater(); // first: characters and camera follow what it decides
        NWorldManager::RegisterUpdater();
        pclClient->RegisterAfterRenderUpdater();
        GetFrameClock().SetFrameRateLimit(config.userFps);
        // Allows up to 400 rounds a second; the fixed rate of 33 gives one about every 30 ms.
        constexpr float kShortestRound = 0.0025f;
        if (config.useAutoFps)
            GetProcessDistributor()->SetRoundPeriod(kShortestRound);
        else
            GetProcessDistributor()->SetRoundRate(kRoundsPerSecond);
    }
}

void ProcessPendingQuit()
{
    constexpr uint32_t kLastWords = 2000; // milliseconds in which a notice can be read
    const uint32_t mark = cltCommonLogic::GetExitMark();
    // The mark is the clock's time when the exit was asked for, 0 for none. With a mark of 5000
    // the game still waits at 7000 and quits at 7001.
    if (mark == 0 || pclClient->GetClock() - mark <= kLastWords)
        return;
    // Both lines are needed: the loop ends only in the quit state and with no mark standing.
    cltCommonLogic::ClearExitMark();
    pclClient->SetGameState(kStateQuit);
}

// What the world's picture is made with: seen by the sun, by those who lift the fog of war, and by still water.
static void PrepareWorldPicture(NWorldManager& world)
{
    const cltClientConfig& config = GetClientConfig();
    if (config.showShadow)
        world.DrawShadow();
    if (world.GetTerrain().IsWarFogOn())
        world.GetWarFog().RenderPre();
    world.DrawWater(float(GetFrameClock().GetTime()));
    if (config.waterReflect && IsWaterReflection())
        world.GetReflections().Render();
    pclClient->GetTextAni().SetBackGroundTexture();
}

// Gauges of work, animations and loading screens go on with the pictures, and others wait for their ends. So some are
// made while the window is minimised, too, as it is behind another program when the game fills the screen.
static bool IsPictureDue()
{
    constexpr uint32_t kUnseenPause = 250;
    static uint32_t last = 0;
    const uint32_t now = pclClient->GetClock();
    // A minimised window gets a picture at most every 250 ms, about four a second. In any other
    // state the picture is due at once, and its time is noted for when the window is minimised.
    if (pclClient->GetMainWindow()->IsMinimised() && now - last < kUnseenPause)
        return false;
    last = now;
    return true;
}

// Draws in layers: the world and the client's first part between the start and end of the effects,
// then the client's second part and the developers' texts straight onto the screen, so the effects
// do not touch these.
void RenderWorldStep()
{
    PROFILE("RenderWorld");
    NiRenderer* renderer = NiRenderer::GetRenderer();
    if (!renderer || !IsPictureDue())
        return;
    NWorldManager& world = *GetCurrentWorldManager();
    NPostProcessManager& effects = *GetPostProcessManager();
    // A busy world is neither prepared nor drawn, but both of the client's parts still are, so the
    // screen goes on changing meanwhile.
    if (!world.IsBusy())
        PrepareWorldPicture(world);
    effects.OnRenderFrameStart(float(GetFrameClock().GetTime()));
    if (!world.IsBusy())
        NWorldManager::DrawActiveWorld();
    pclClient->Game3DDraw1();
    // What the canvas has gathered must be drawn before the effects end their frame; later it
    // would land on top of their result.
    platform::GetCanvas().Flush();
    effects.OnRenderFrameEnd();

    // Clears nothing, because the picture that the effects have made is already there.
    renderer->BeginTarget(nullptr, NiRenderer::kClearNone);
    pclClient->Game3DDraw2();
    constexpr Point words{ 15, 200 }; // for developers
    NTextHelper::GetHelper().Draw(renderer, words.x, words.y, nullptr);
    GetPerformanceOverlay().DrawVisualTrackers(float(GetFrameClock().GetTime()));
    platform::GetCanvas().Flush();
    renderer->EndTarget();
    // Has to come before Present: after a swap the contents of the back buffer are undefined.
    world.FinishCapture();
    platform::gpu::Present();
}

std::u16string GetWindowTitle()
{
    switch (pclLogic ? pclLogic->GetServiceArea() : 0) // the window is there before the client
    {
        case 1: return u"케스트로비아(c) 온라인";
        case 4: return u"凯斯特罗维亚(c) Online";
        default: return u"Kestrovia(c) Online";
    }
}

// Answers 0 also when the start is called off by PrepareStart or when the client does not come up;
// 1 stands for unusable folders or no window.
int RunProgram(int argc, char** argv, void (*eachPass)(), bool (*isSeen)())
{
    // Help is answered before a folder is touched or a log begun.
    if (const auto answer = platform::AnswerHelp(argc, argv, kUsage))
        return *answer;
    platform::KeepMemorySmall();
    const Options options = ReadOptions(argc, argv);
    if (!options.unknown.empty())
        return platform::RefuseArgument(options.unknown, kUsage);
    if (!OpenFolders(options))
        return 1;
    // Needs the folders, since its files lie there. As the first of the long-lived objects it is
    // destroyed last and can still take lines from the shutdown.
    const ProgramLog log(options.aloud);
    platform::ForgetSecretWebPage();
    InstallCrashPolicy();
    const int32_t serviceArea = platform::EditionNumber(u"ServiceArea").value_or(2);
    LaunchInfo launch = ReadArguments(options.rest);
    GiveWayToUpdate(serviceArea);
    if (!PrepareStart(launch, serviceArea))
        return 0;

    cltClientConfig& config = GetClientConfig();
    // Settings that could not be loaded mean a first start. Modes and position are checked before
    // the window is made from these settings.
    const bool isFirstStart = !config.Load();
    config.FindDisplayModes();
    config.CheckWindowPosition();
    const std::unique_ptr<platform::Window> window = platform::Window::Create(GetWindowTitle(), config.resolution);
    if (!window)
        return 1;

    const ProfileReport profileReport;
    CreateProcessDistributor();
    {
        // The block ends the client's life before the distributor and the engine are destroyed,
        // which it uses while it lives.
        cltClient client(GetWindowTitle(), window.get(), serviceArea, launch);
        client.CheckEdition();
        cltRegistryKey().WriteInstallInfo(u"kestrovia", ToUtf16(options.data.string()), client.GetVersion());
        // Each condition guards the next: no patch starts once an exit is marked, and the client
        // is initialised only if the patch has started. Otherwise the game goes straight to the
        // cleanup below.
        if (!cltCommonLogic::GetExitMark() && StartPatch(serviceArea, launch.webAddress) && client.Init())
        {
            if (isFirstStart)
                config.SetStartLevel(); // the graphics device runs by now
            // Set before StartPlay, so the login can already use the port from the command line.
            client.GetNetwork().loginPort = options.loginPort;
            RenewCrashFacts();
            client.StartPlay();
            GetMessengerClientObject().Start();
            // Comes after Init and StartPlay and before the loop, whose rounds run the updaters
            // registered here.
            SetUpDistributor(config);
            MainLoop(*window, isSeen).Run(eachPass);
            GetMessengerClientObject().Stop();
            // Still inside the block, because the address comes from the client's own table.
            OpenLastPage();
            // A full-screen position would overwrite the place that the player chose for the
            // window.
            if (!window->IsFullScreen())
                config.windowPos = window->Position();
            config.Save();
            DlgPosStore::Get().Save();
        }
        platform::StopPrompts();
        FinishPatch(serviceArea);
        // Runs while the client still lives: it registered steps of its own, and none may be left
        // that point to it once it is gone.
        GetProcessDistributor()->RemoveAllSteps();
    }
    DestroyProcessDistributor();
    ShutdownEngine();
    return 0;
}
