// The tour: the game with a server of its own, played by a script. The scripts share these parts of the way.
#pragma once

#include "core/Geometry.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Script.h"
#include "platform/Sound.h"

#include <filesystem>
#include <string>
#include <vector>

namespace demo
{
    struct TourOptions
    {
        std::string script = "road";
        bool again = false;      // once more in the same run
        int32_t serviceArea = 0; // 0: the usual one
        int32_t lag = 0;         // milliseconds until the server is heard
        bool foreign = false;    // a server as others run theirs
        Size screen;             // none: the usual one
        uint32_t seconds = 30;   // for scripts that go on as long as one likes
        bool sparse = false;     // most pictures are left out: much faster where no graphics card draws
        bool realTime = false;   // as fast as the clock, else as fast as pictures are drawn
        uint32_t frame = 0;      // milliseconds that a picture stands for; 0: as in the game
        int64_t (*heldMemory)() = nullptr;
        std::filesystem::path sound; // a file that gets what is heard
        std::filesystem::path shown; // ... all that the player has read, and which files were looked for
        std::string windows;         // whose layouts are looked at
    };
    bool RunTour(const TourOptions& options, std::vector<std::string> arguments); // those of the program

    LoopbackServer& GetServer();
    void StopServer();                                 // the machine is gone: no port answers
    void StartServer(const ServerConfig& config = {}); // on the same ports as before
    void CutConnections();

    const platform::RecordedSound& GetHeardSound(); // what the player hears
    uint32_t GetPlayTime();                         // milliseconds
    const std::string& GetWantedWindows();
    int64_t GetHeldMemory(); // bytes that the program has asked for and not given back; the graphics driver's own apart

    // The demo account, from the login window to …
    Script GoToWorlds();
    Script GoToCharacters();
    Script GoToVillage();
    Script GoToBank(); // of the village
}
