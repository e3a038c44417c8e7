// The village's windows in a headless client, used by the window system's mouse and keys.
#pragma once

#include "client/WindowMessages.h"
#include "demo/interface/DrawnLayout.h"
#include "dialogs/community/cltChatManager.h"
#include "game/cltClientConfig.h"
#include "platform/Window.h"
#include "tests/platform/SdlInput.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIControl.h"

#include <gtest/gtest.h>

// Makes some of the client's managers public for the tests and records what would go to the
// server.
class VillageClient : public UiClient
{
public:
    explicit VillageClient(platform::Window* window) : UiClient(window)
    {
        pclChatManager = MakeOwned<cltChatManager>();
    }
    // Keeps just the type of the message, in the order of sending, and returns 1 to the caller.
    int32_t SendMsg(const cltMsg& msg) override { return sent.push_back(msg.GetType()), 1; }
    using cltClient::pclBankManager;
    using cltClient::pclPersonInfoManager;
    using cltClient::pclQuestManager;
    using cltClient::pclWareHouseManager;

    std::vector<uint16_t> sent;
};

// Members are built before the constructor's body runs, so the layouts are written when the client
// exists already, but before a test opens a window.
struct VillageWindows : testing::Test
{
    VillageWindows()
    {
        WriteLayouts();
        window->Show();
        Pump();
    }
    // The settings are shared by the whole process; without this a test that changes them would
    // affect the next one.
    ~VillageWindows() override { GetClientConfig().SetDefaults(); }

    // Hands over the waiting messages until none is left and then runs one frame, in which the
    // windows can react.
    void Pump()
    {
        for (platform::WindowMessage message; window->NextMessage(message);)
            HandleWindowMessage(*window, message);
        client.Frame();
    }
    template <class T>
    T& Open(int32_t value = 0)
    {
        client.OpenDialog(T::kId, value);
        T& dialog = *client.GetDialog<T>();
        dialog.Show();
        client.Frame();
        return dialog;
    }
    bool IsShown(WindowId id)
    {
        const CDialogInterface* const dialog = client.GetDialog(id);
        return dialog && dialog->IsVisible();
    }
    // Clicks the middle of the control. The position is taken from the control's own dialog, so it
    // works for pages within a window, too. The mouse moves there first, as a real one would.
    void Click(const CDUIControl& control)
    {
        const Point at{ control.GetDialog()->GetX() + control.GetX() + control.GetWidth() / 2,
            control.GetDialog()->GetY() + control.GetY() + control.GetHeight() / 2 };
        MoveMouse(at.x, at.y);
        ClickMouse(at.x, at.y);
        Pump();
    }
    void Click(const CDUIDialog& dialog, int32_t control) { Click(*dialog.FindControl(control)); }
    // Takes the key's place on the keyboard and its meaning, because SDL reports both.
    void Press(SDL_Scancode place, SDL_Keycode meaning)
    {
        PressKey(place, meaning);
        Pump();
    }

    // Stands before client, which keeps a plain pointer to it: members are destroyed in reverse
    // order, so the client goes first.
    std::unique_ptr<platform::Window> window = platform::Window::Create(u"tests", { 1024, 768 });
    VillageClient client{ window.get() };
};
