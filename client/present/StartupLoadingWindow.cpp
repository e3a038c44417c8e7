/*
 * Draws the loading screen, a picture with a progress bar and a line of text, and presents each
 * frame itself. Create decides whether there is a window at all; Show loads the pictures and draws
 * first, then SetProgress and StepProgress redraw until a value above 100 releases the pictures.
 * Without a window those calls do nothing.
 */
#include "present/StartupLoadingWindow.h"

#include "core/Format.h"
#include "core/Log.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "patcher/NPatch.h"
#include "platform/Canvas.h"
#include "platform/Clock.h"
#include "platform/Machine.h"
#include "platform/Window.h"
#include "present/NGameImageConverter.h"
#include "present/ScreenSpace.h"
#include "present/cltD3DFontManager.h"
#include "present/managers/cltLoadingImgManagerClient.h"

#include <algorithm>

namespace
{
    constexpr int32_t kBarWidth = 804, kBarHeight = 13;
    constexpr Point kPicturePlace{ 118, 117 }, kBarPlace{ 124, 623 };
    constexpr int32_t kTextTop = 603, kPatchingTip = 125;

    // The doubled percent sign prints a single one, so 42 gives "Now, Loading - 42%" outside areas
    // 4 and 8.
    std::u16string ProgressText(int32_t percent)
    {
        const int32_t area = pclLogic->GetServiceArea();
        const char16_t* form = area == 4 ? u"加载中 - %d%%" : area == 8 ? u"Загрузка - %d%%" : u"Now, Loading - %d%%";
        return Format(std::u16string_view(form), percent);
    }
}

StartupLoadingWindow& StartupLoadingWindow::Get()
{
    static StartupLoadingWindow only;
    return only;
}

void StartupLoadingWindow::Create(platform::Window* newWindow, int32_t runMode)
{
    // Any other run mode leaves the window null, which is what turns the later calls into no-ops.
    window = runMode == int32_t(RunMode::Client) ? newWindow : nullptr;
    percent = 0;
}

void StartupLoadingWindow::Show()
{
    if (!window)
        return;
    cltLoadingImgManagerClient pictures;
    pictures.LoadData(); // without a table there is one picture for all
    picture = LoadScreenPicture(Format(u"LANG/%s/Loading/%s", GetLanguageFolder(), pictures.GetImage()));
    bar = LoadScreenPicture(u"Loading/loading_bar.bmp");
    shown = true;
    window->Show();
    Draw();
    shownAfter = platform::AgeOfProcess();
    LogInfo("the first picture is there after %d ms", shownAfter);
}

// Drops the pictures and stops further drawing; the platform window itself stays open.
void StartupLoadingWindow::Hide()
{
    shown = false;
    picture = bar = nullptr;
}

int32_t StartupLoadingWindow::SetProgress(int32_t value)
{
    if (!window)
        return 0;
    // Negative values count as 0. Exactly 100 is still drawn as a full bar; only 101 and up hide
    // the screen.
    percent = std::max(value, 0);
    if (percent > 100)
        Hide();
    else if (shown)
        Draw();
    return percent;
}

// For callers that report often: it redraws at most once in 50 ms, counted from the last Draw, and
// drops the values between.
void StartupLoadingWindow::StepProgress(int32_t value)
{
    constexpr uint32_t pause = 50;
    if (window && shown && platform::Clock::Milliseconds() - drawnAt >= pause)
        SetProgress(value);
}

void StartupLoadingWindow::Draw()
{
    // Stamped before the GPU test, so a skipped drawing also starts a new pause.
    drawnAt = platform::Clock::Milliseconds();
    if (!platform::gpu::IsRunning())
        return;
    auto& canvas = platform::GetCanvas();
    platform::gpu::SetTarget(nullptr);
    platform::gpu::Clear(platform::gpu::kClearAll, 0xFF000000);

    // Places are given for the 1024 x 768 layout; both corners are scaled, so sizes follow the
    // window too.
    const auto toScreen = [](const Rect& rect)
    {
        return Rect{ ScaleToScreenX(rect.left), ScaleToScreenY(rect.top), ScaleToScreenX(rect.right),
            ScaleToScreenY(rect.bottom) };
    };
    if (picture)
        canvas.DrawImage(picture.get(), { 0, 0, float(picture->Width()), float(picture->Height()) },
            toScreen({ kPicturePlace.x, kPicturePlace.y, kPicturePlace.x + picture->Width(),
                kPicturePlace.y + picture->Height() }));

    const auto barTo = [&](int32_t width) {
        return toScreen({ kBarPlace.x, kBarPlace.y, kBarPlace.x + width, kBarPlace.y + kBarHeight });
    };
    // At 50 percent this is 50 * 804 / 100 = 402 pixels. The source below is cut to the same
    // share, which keeps the bar picture's scale constant.
    const int32_t width = percent * kBarWidth / 100;
    canvas.FillRect(barTo(kBarWidth), 0xFF2A2A2A);
    if (bar) // cut, not squeezed
        canvas.DrawImage(
            bar.get(), { 0, 0, float(bar->Width()) * float(percent) / 100, float(bar->Height()) }, barTo(width));
    else
        canvas.FillRect(barTo(width), 0xFFC8A050);

    const auto* patcher = GetPatcher();
    std::u16string text = ProgressText(percent);
    if (patcher && !patcher->IsReady())
        text.append(u" ").append(GetText_GameTip(kPatchingTip));
    GetScreenFonts().DrawTextAt(text.c_str(), int16_t(GetScreenSize().width / 2), int16_t(ScaleToScreenY(kTextTop)),
        false, -1, 0xFFFFFF00, 3, platform::kTextCentre, 0);
    // The canvas must hand over its drawing before the frame is presented.
    canvas.Flush();
    platform::gpu::Present();
}
