#include "demo/tour/Script.h"

#include "core/Log.h"
#include "demo/tour/Anew.h"
#include "demo/tour/Answers.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Trial.h"
#include "dialogs/login/CFLoginDlg.h"
#include "engine/world/N3DCBackgroundLoader.h"
#include "game/FrontScreens.h"
#include "game/cltClient.h"
#include "platform/Clock.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <thread>

using namespace std::chrono_literals;

namespace demo
{
    namespace
    {
        Script script;
        std::coroutine_handle<> waiting;
        std::function<bool()> condition;
        const char* awaited = nullptr; // null: only time passes
        uint32_t since = 0, patience = 0;
        std::chrono::steady_clock::time_point sinceReally;
        int32_t faults = 0;
        bool arrived = false;
        bool hasCome = false;     // what was awaited: it is drawn once before the script goes on and looks at it
        bool hasAnswered = false; // the server, all that it was asked
    }

    void NoteFault(const std::string& text)
    {
        faults++;
        LogError("tour: %s", text);
        std::fprintf(stderr, "tour: %s\n", text.c_str());
    }

    void Pause::await_suspend(std::coroutine_handle<> who) const noexcept { waiting = who; }

    Pause Until(const char* what, std::function<bool()> isThere, uint32_t time)
    {
        awaited = what;
        condition = std::move(isThere);
        since = platform::Clock::Milliseconds();
        sinceReally = std::chrono::steady_clock::now();
        patience = time;
        return {};
    }

    Pause Wait(uint32_t milliseconds)
    {
        awaited = nullptr;
        since = platform::Clock::Milliseconds();
        patience = milliseconds;
        return {};
    }

    Pause NextPicture()
    {
        hasAnswered = true;
        return Wait(0);
    }

    void Expect(bool good, const char* what)
    {
        if (!good)
        {
            NoteFault(Format("wrong: %s", what));
            SavePicture(Format("wrong-%d", faults).c_str());
        }
    }

    static Script PlayTwice(Script (*play)())
    {
        co_await play();
        pclClient->ReturnToFront(kLoginScreen);
        co_await Until("the login window again", [] { return IsOpen(CFLoginDlg::kId); });
        StartServer(); // it remembers nothing; what the client remembers shows
        co_await play();
    }

    bool StartScript(std::string_view name, bool again)
    {
        Registered<NamedScript>::ForEach(
            [&](const NamedScript& entry)
            {
                if (entry.name == name)
                    script = again ? PlayTwice(entry.play) : entry.play();
            });
        return !script.IsDone();
    }

    // On its way into the game a client gives silent servers up, and its clock may run much faster than theirs.
    static void StayNearTheServer()
    {
        constexpr std::chrono::milliseconds lead = 5s, pause = 50ms;
        const std::chrono::milliseconds waited(platform::Clock::Milliseconds() - since);
        if (waited - (std::chrono::steady_clock::now() - sinceReally) > lead)
            std::this_thread::sleep_for(pause);
    }

    // What a script asks and then looks at after a while is answered by then, however busy the machine is.
    static void LetServerAnswer()
    {
        constexpr std::chrono::milliseconds delivery = 2ms;
        WaitForServer();
        std::this_thread::sleep_for(delivery);
    }

    void PlayInstead(Script other)
    {
        new Script(std::exchange(script, std::move(other))); // never ended: it may be what calls
        waiting = {};
        condition = nullptr;
        hasCome = hasAnswered = false;
    }

    static void GoOn()
    {
        if (script.IsDone() || !pclClient->GetClock()) // the first pass has not begun
            return;
        if (!waiting)
            script.Start();
        else
        {
            // The server lives in real time: on a busy machine its answer takes longer than the game's clock says. So
            // do the loaders, for whose models the loading picture stays.
            constexpr std::chrono::milliseconds leastPatience = 30s;
            const std::chrono::milliseconds wanted = std::max(leastPatience, std::chrono::milliseconds(patience));
            const bool hasWaited = std::chrono::steady_clock::now() - sinceReally >=
                                   (GetBackgroundLoader().GetQueuedCount() ? 5 * wanted : wanted);
            const bool late = platform::Clock::Milliseconds() - since >= patience && (hasWaited || !awaited);
            if (hasCome || (!awaited && late && hasAnswered))
            {
                hasCome = hasAnswered = false;
                std::exchange(waiting, {}).resume();
            }
            else if (!awaited && late)
            {
                LetServerAnswer(); // the next pass reads it
                hasAnswered = true;
            }
            else if (awaited && condition())
                hasCome = true;
            else if (late)
            {
                NoteFault(Format("%s did not come within %d seconds; state %d, open windows:%s", awaited,
                    patience / 1000, pclClient->GetGameState(), NamesOfOpenWindows()));
                SavePicture("lost");
                EndScript();
                cltCommonLogic::RequestExit(true);
                return;
            }
            else if (awaited && !pclClient->IsInWorld())
                StayNearTheServer();
        }
        if (script.IsDone())
        {
            arrived = true;
            cltCommonLogic::RequestExit(true);
        }
    }

    void StepScript()
    {
        NoteOpened();
        GoOn();
        if (!script.IsDone())
            CompareAnew();
        else if (IsTrial())
            EndTrial(); // it was lost on its way
    }

    bool IsPictureNeeded()
    {
        constexpr uint32_t soon = 200, interval = 16;
        if (IsTrial())
            return false;
        static uint32_t passes = 0;
        const uint32_t waited = platform::Clock::Milliseconds() - since;
        return ++passes % interval == 0 || hasCome || (!awaited && waited + soon >= patience);
    }

    void EndScript()
    {
        waiting = {};
        condition = nullptr;
        script = {};
    }

    bool HasScriptSucceeded() { return arrived && faults == 0; }
}
