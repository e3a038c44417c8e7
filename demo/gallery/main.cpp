// kestrovia-gallery FOLDER [--shot PICTURE.png]: the interface's widgets in sample dialogs. FOLDER is a data folder
// that kestrovia-data has filled.
#include "client/Renderer.h"
#include "demo/gallery/Gallery.h"
#include "demo/models/DemoModels.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/cltClient.h"
#include "game/world/cltServerList.h"
#include "net/FrontMsg.h"
#include "net/records/Login.h"
#include "platform/Canvas.h"
#include "platform/Clock.h"
#include "platform/File.h"
#include "platform/Paths.h"
#include "platform/Window.h"
#include "ui/CDUIControl.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

#include <cstdio>
#include <cstring>
#include <filesystem>
#include <fstream>

using namespace platform;

namespace
{
    // The clock is set first because Action takes its time from it. The fill covers all 1024 by
    // 768 pixels with an opaque colour, so nothing of the last frame shows through. PreRender goes
    // before the two Render passes, and Flush before Present, so that what was drawn on the canvas
    // is in the picture shown.
    void DrawFrame(cltClient& client)
    {
        client.SetClock(Clock::Milliseconds());
        client.GetDUIManager().Action(client.GetClock());
        GetCanvas().FillRect({ 0, 0, 1024, 768 }, 0xFF46586B);
        client.GetDUIManager().PreRender();
        client.GetDUIManager().Render(false);
        client.GetDUIManager().Render(true);
        GetCanvas().Flush();
        gpu::Present();
    }

    // The state goes into the upper 16 bits of the first status word, so state 2 becomes 0x20000.
    // The number is the id cut to 16 bits; the two agree only for ids up to 65535.
    WorldRecord World(int32_t id, std::u16string_view name, int32_t state)
    {
        WorldRecord world;
        world.number = uint16_t(id);
        world.id = id;
        world.open = 1;
        world.statusWords[0] = state << 16;
        world.name = name;
        return world;
    }

#pragma pack(push, 1)
    // Packed, so that the records follow the two bytes of the count without a gap. The count is
    // filled in by hand and must agree with the array of three.
    struct WorldsAnswer
    {
        uint16_t count;
        WorldRecord worlds[3];
    };
#pragma pack(pop)

    void OpenAll(cltClient& client)
    {
        // The worlds are loaded before a dialog is opened, so that the world list finds them
        // there.
        client.GetServerList().Load(FrontMsg(kFrontWorlds,
            WorldsAnswer{ 3, { World(1, u"Lantern", 0), World(2, u"Harbour", 2), World(3, u"겨울숲", 4) } }));
        constexpr struct
        {
            WindowId id;
            Point place;
        } dialogs[] = {
            { kGalleryShop, { 20, 20 } },
            { kGalleryMembers, { 282, 20 } },
            { kGalleryLetter, { 744, 20 } },
            { kGalleryChat, { 20, 296 } },
            { kGalleryAmount, { 354, 284 } },
            { kGalleryOptions, { 500, 284 } },
            { kGalleryNotice, { 744, 260 } },
            { kGalleryHero, { 744, 452 } },
            { CFSelectWorldListDlg::kId, { 20, 508 } },
        };
        for (const auto& dialog : dialogs)
            if (CDialogInterface* const open = client.GetOrOpenDialog(dialog.id))
            {
                open->SetPosition(dialog.place.x, dialog.place.y);
                open->Show();
            }

        MsgBoxInfo question;
        // The question names the notice dialog, so this has to come after the loop that opens it.
        question.Set(client.GetDialog(kGalleryNotice), u"Question",
            u"Take the <C06>lantern</C> with you? 등불을 가져갈까요?", MsgBoxInfo::kYesNo, 5, 0);
        client.ShowMsgBox(question);
        client.GetDialog(CFMsgBoxDlg::kId)->SetPosition(370, 560);
    }

    // The result is the state of the stream after the write, so a path that cannot be opened gives
    // false.
    bool SaveShot(cltClient& client, const char* path)
    {
        for (int32_t i = 0; i < 30; i++) // colours move to their places, and the tool tip comes
        {
            constexpr Point ring = { 130, 96 };
            // The pointer is set in the window and also sent as a message. The shop stands at (20,
            // 20), so the point lies 110 across and 76 down in it.
            client.GetMainWindow()->SetPointerPosition(ring);
            client.GetDUIManager().MsgProc({ .id = WM_MOUSEMOVE, .point = ring });
            DrawFrame(client);
        }
        const auto png = EncodePng(gpu::ReadTarget(gpu::MainTarget()));
        std::ofstream file(path, std::ios::binary);
        return bool(file.write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size())));
    }

    void Show(cltClient& client, Window& window)
    {
        for (;;)
        {
            // The waiting messages are all handled before the next frame is drawn; closing leaves
            // at once, without another frame.
            WindowMessage message;
            while (window.NextMessage(message))
                if (message.id == WM_CLOSE || message.id == WM_DESTROY)
                    return;
                else
                    client.GetDUIManager().MsgProc(message);
            DrawFrame(client);
        }
    }
}

int main(int argc, char** argv)
{
    // Null unless there are exactly three arguments with "--shot" in the middle. With "x --shoot
    // y" it is null and argc is 4, so the usage is printed.
    const char* const shot = argc == 4 && !std::strcmp(argv[2], "--shot") ? argv[3] : nullptr;
    if (argc != 2 && !shot)
    {
        std::fputs(
            "kestrovia-gallery FOLDER [--shot PICTURE.png]: the interface's widgets in sample dialogs\n", stderr);
        return 2;
    }
    const std::filesystem::path folder = std::filesystem::absolute(argv[1]);
    const auto window = SetDataFolders(folder, folder) ? Window::Create(u"Interface", { 1024, 768 }) : nullptr;
    if (!window)
        return 1;
    if (!FileExists(u"NChar3D\\Char\\HEROMSWD2\\HEROMSWD2.kfm"))
        demo::WriteHero(u"NChar3D\\Char\\HEROMSWD2", "HEROMSWD2");
    // The source is sought from the working folder and skipped if it is not there.
    if (!FileExists(u"Shaders\\Fragments.xml") && std::filesystem::exists("data/Shaders")) // they come with the program
        std::filesystem::copy("data/Shaders", folder / "Shaders", std::filesystem::copy_options::recursive);
    // The inner block ends the client's life before ShutdownEngine runs, while the window still
    // exists. If Init fails, this stays false and the program returns 1.
    bool good = false;
    {
        cltClient client(u"Interface", window.get(), 2);
        client.CheckEdition();
        if (client.Init())
        {
            client.SetGameState(kStatePlaying);
            OpenAll(client);
            if (!shot)
                Show(client, *window);
            good = !shot || SaveShot(client, shot);
        }
    }
    ShutdownEngine();
    return !good;
}
