// A headless client that shows dialogs: what they draw is written down, and the test holds mouse and keyboard.
#pragma once

#include "demo/interface/LayoutWriter.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/char/cltCharManager.h"
#include "game/common/Language.h"
#include "platform/Canvas.h"
#include "platform/Clock.h"
#include "present/cltTextMotion.h"
#include "tests/TestClient.h"
#include "ui/CDUIControl.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

class UiClient : public TestClient
{
public:
    explicit UiClient(platform::Window* window = nullptr) : TestClient({}, window)
    {
        // Done in the body, when the canvas member has been constructed; the destructor takes it
        // back before that member goes.
        platform::SetCanvas(&canvas);
        SetGameState(kStatePlaying);
    }
    ~UiClient() override
    {
        Dialogs().Shutdown(); // they still ask for the canvas when they go
        platform::SetCanvas(nullptr);
    }

    cltDUIManager& Dialogs() { return GetDUIManager(); }

    // A layout for the dialog, made from its table of controls.
    template <class T>
    void InstallLayout()
    {
        // Made only to be asked for its layout. The call goes through the base class, so it does
        // not depend on how T declares Layout.
        const T dialog{};
        const DialogLayout& layout = static_cast<const CDialogInterface&>(dialog).Layout();
        folder.Install(Format(layout.file, GetLanguageFolder()), WriteLayout(layout));
    }

    // Time moves before the dialogs act, and the canvas is cleared before they draw, so its calls
    // are those of the latest frame alone.
    void Frame(uint32_t milliseconds = 20)
    {
        clock.Advance(milliseconds);
        SetClock(platform::Clock::Milliseconds());
        Dialogs().Action(GetClock());
        canvas.Clear();
        Dialogs().PreRender();
        Dialogs().Render(false);
        Dialogs().Render(true);
    }

    // Stamps the current time and the last mouse position on the message, so keys carry a place
    // too.
    bool Send(platform::WindowMessage message)
    {
        message.time = platform::Clock::Milliseconds();
        message.point = mouse;
        return Dialogs().MsgProc(message);
    }
    // The left button counts as held only in the press itself; a move sent through here is never
    // part of a drag.
    bool Mouse(uint32_t id, Point point, int32_t wheel = 0)
    {
        mouse = point;
        SetMousePos(point);
        return Send({ .id = id, .wheel = wheel, .left = id == platform::WM_LBUTTONDOWN });
    }
    void Click(Point point)
    {
        Mouse(platform::WM_MOUSEMOVE, point);
        Mouse(platform::WM_LBUTTONDOWN, point);
        Mouse(platform::WM_LBUTTONUP, point);
    }
    void Key(uint32_t key)
    {
        Send({ .id = platform::WM_KEYDOWN, .code = key });
        Send({ .id = platform::WM_KEYUP, .code = key });
    }
    // Sends one message for each UTF-16 unit, so a character beyond the basic plane arrives as
    // two. Control characters such as "\b" and "\r" go the same way.
    void Type(std::u16string_view text)
    {
        for (const char16_t character : text)
            Send({ .id = platform::WM_CHAR, .code = character });
    }

    // Clicks the middle of the button, and does nothing if the box or the button is missing or
    // hidden.
    void AnswerQuestion(bool yes)
    {
        constexpr int32_t okButton = 10, cancelButton = 11;
        const auto* const box = GetDialog<CFMsgBoxDlg>();
        const CDUIControl* const button = box ? box->FindControl(yes ? okButton : cancelButton) : nullptr;
        if (button && box->IsVisible() && button->GetVisible())
            Click({ box->GetX() + button->GetX() + button->GetWidth() / 2,
                box->GetY() + button->GetY() + button->GetHeight() / 2 });
    }

    // Within this class only Frame advances it, so messages sent between two frames carry the same
    // time.
    platform::TestClock clock;
    platform::RecordingCanvas canvas;
    Point mouse;
};
