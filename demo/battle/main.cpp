// kestrovia-battle --data FOLDER --shots PICTURES: enters the village by itself, meets a pack of beasts and fights it
// with clicks, and saves pictures on the way.
#include "client/Program.h"
#include "client/cltClient.h"
#include "client/present/CNLoading.h"
#include "client/present/cltBattleCharManager.h"
#include "core/Format.h"
#include "core/Log.h"
#include "demo/server/BattleRules.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Hands.h"
#include "demo/tour/Tour.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "platform/Image.h"
#include "scenegraph/NiRenderer.h"
#include "tests/platform/SdlInput.h"
#include "ui/CDUIControl.h"
#include "ui/CDialogInterface.h"

#include <cstdio>
#include <fstream>
#include <optional>
#include <string_view>
#include <vector>

namespace
{
    std::filesystem::path pictures;
    // Lives from before RunProgram until after it; EachPass starts the battle through it.
    std::optional<LoopbackServer> server;
    // The run only moves forward through these. main returns 0 only if kDone was reached, so a run
    // that ends sooner counts as failed.
    enum
    {
        kArrives,
        kMeets,
        kFights,
        kRests,
        kDone,
    } step = kArrives;
    // All three are times of the client's clock. since is when the present step began or, while
    // arriving, when the login was last clicked. lastClick stays 0 until the first blow, and
    // EachPass relies on that.
    uint32_t since = 0, lastPicture = 0, lastClick = 0;
    int32_t pictureNumber = 0;

    void Save(const char* what)
    {
        // The number leads the file's name, so the pictures sort as they were taken:
        // 00-village.png, then 01-battle.png.
        const auto png = platform::EncodePng(NiRenderer::GetRenderer()->Capture());
        std::ofstream file(pictures / Format("%02d-%s.png", pictureNumber++, what), std::ios::binary);
        file.write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
    }

    void Arrive(uint32_t now)
    {
        constexpr int32_t login = 34, loginButton = 502;
        const CDialogInterface* const dialog = pclClient->GetDialog(login);
        const CDUIControl* const button = dialog ? dialog->FindControl(loginButton) : nullptr;
        // since moves on with each click, so the login is tried again after a pause for as long as
        // its dialog stays open.
        if (button && dialog->IsVisible() && now - since > 1000)
        {
            demo::FillDemoAccount();
            // A control's place counts from its dialog's corner, so both are added; the rest leads
            // from the button's corner to its inside.
            demo::ClickAt({ dialog->GetX() + button->GetX() + 20, dialog->GetY() + button->GetY() + 10 });
            since = now;
        }
        // Being entered is not enough: the loading screen must exist and be hidden again before
        // the village can be seen.
        if (!pclClient->IsGameEntered() || !pclClient->GetLoading() || pclClient->GetLoading()->IsShown())
            return;
        step = kMeets;
        since = now;
    }

    // Strikes whoever stands first, or ends the turn when nobody can.
    void Fight(uint32_t now)
    {
        constexpr uint32_t kPause = 1500, kPictures = 700, kLongest = 90'000;
        const cltBattleManagerClient& battle = *pclClient->GetBattleManager();
        cltBattleCharManager& figures = *pclClient->GetBattleChars();
        // Stands before the question whose turn it is, so the others' moves are pictured too. The
        // village took number 0, which leaves 1 to 59 for the battle.
        if (now - lastPicture > kPictures && pictureNumber < 60)
        {
            lastPicture = now;
            Save("battle");
        }
        // since still holds the time when the battle was asked for. If the program ends while the
        // step is kFights, main reports a failure.
        if (now - since > kLongest)
            cltCommonLogic::RequestExit(true);
        if (!battle.IsOwnTeamTurn() || battle.IsWaitingForOther() || now - lastClick < kPause)
            return;
        // Figures count from 1. The lowest living one that owner 1 does not have is taken each
        // time, so the blows stay on one figure until it falls.
        for (int32_t i = 1; i < cltBattleCharManager::kChars; i++)
            if (figures.IsActive(i) && figures.GetBattleChar(i)->GetOwner() != 1 && figures.GetBattleChar(i)->GetLife() > 0)
            {
                // The place is asked for anew at each blow, as it is where the figure stands on
                // the screen now.
                const Rect place = figures.GetBattleChar(i)->GetScreenRect();
                const Point middle{ (place.left + place.right) / 2, (place.top + place.bottom) / 2 };
                LogInfo("battle: strikes figure %d at %d, %d", i, middle.x, middle.y);
                MoveMouse(middle.x, middle.y);
                demo::ClickAt(middle);
                lastClick = now;
                return;
            }
    }

    void EachPass()
    {
        constexpr uint32_t kRest = 2500, kPatience = 120'000;
        // RunProgram gets this function as its callback, so nothing here may block: each wait is a
        // comparison with the clock and an early return.
        const uint32_t now = pclClient->GetClock();
        const auto* const battle = pclClient->GetBattleManager();
        switch (step)
        {
            case kArrives: return Arrive(now);
            case kMeets:
                if (now - since < kRest)
                    return;
                Save("village");
                // The battle begins on the server, for whoever plays there; the client's battle
                // state is only watched from here on.
                server->Do([](LoopbackServer& running)
                    { running.ForEachPlayer([](GamePeer& player) { StartBattle(player, 1); }); });
                step = kFights;
                since = now;
                return;
            case kFights:
                if (battle->GetBattleState() == cltBattleManagerClient::kRunning)
                    return Fight(now);
                // The state is not kRunning before the battle as well as after it, and lastClick
                // tells the two apart. While no blow has fallen, the battle may still be coming
                // and gets time until kPatience is over; after a blow it has ended.
                if (lastClick == 0 && now - since < kPatience)
                    return;
                step = kRests;
                since = now;
                return;
            case kRests:
                // Leaves time between the end of the battle and the last picture.
                if (now - since < kRest)
                    return;
                Save("road");
                step = kDone;
                cltCommonLogic::RequestExit(true);
                return;
            case kDone: return;
        }
    }
}

int main(int argc, char** argv)
{
    // The process number gives each run a player's folder of its own, so two at once do not mix;
    // it is removed at the end.
    const std::filesystem::path user =
        std::filesystem::temp_directory_path() / ("kestrovia-battle-" + std::to_string(getpid()));
    std::string userOption = user.string();
    std::vector<char*> arguments = { argv[0] };
    // --shots and its folder are kept back, and everything else goes on to the program. With
    // nothing after it, --shots is passed on as well, pictures stays empty, and the usage is
    // shown.
    for (int i = 1; i < argc; i++)
        if (std::string_view(argv[i]) == "--shots" && i + 1 < argc)
            pictures = std::filesystem::absolute(argv[++i]);
        else
            arguments.push_back(argv[i]);
    if (pictures.empty())
        return std::fputs("kestrovia-battle --data FOLDER --shots PICTURES\n", stderr), 2;
    std::filesystem::create_directories(pictures);
    // The argument list holds plain char pointers, so these are writable arrays, and they and
    // userOption must live until RunProgram returns.
    char userFlag[] = "--user", launch[] = "ServerAutoRun_1_0";
    arguments.insert(arguments.end(), { userFlag, userOption.data(), launch });

    server.emplace();
    // Asked before the client starts, which would otherwise have no server of this run to log in
    // to.
    if (!server->IsListening())
        return std::fputs("a port is taken: does another server run?\n", stderr), 1;
    RunProgram(int(arguments.size()), arguments.data(), EachPass);
    server.reset();
    std::filesystem::remove_all(user);
    return step == kDone ? 0 : 1;
}
