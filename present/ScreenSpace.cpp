#include "present/ScreenSpace.h"

#include "game/cltClient.h"
#include "platform/Canvas.h"
#include "platform/Clock.h"
#include "present/CNLoading.h"
#include "present/NCameraControl.h"
#include "present/cltD3DFontManager.h"

#include <cmath>

Size GetScreenSize() { return platform::GetCanvas().TargetSize(); }

int32_t ScaleToScreenX(int32_t x)
{
    return int32_t(std::floor(float(x) * (float(GetScreenSize().width) / 1024) + 0.5f));
}

int32_t ScaleToScreenY(int32_t y)
{
    return int32_t(std::floor(float(y) * (float(GetScreenSize().height) / 768) + 0.5f));
}

uint32_t GetPresentClock() { return pclClient ? pclClient->GetClock() : platform::Clock::Milliseconds(); }

bool IsLoadingScreenShown()
{
    const auto* loading = pclClient ? pclClient->GetLoading() : nullptr;
    return loading && loading->IsShown();
}

bool IsCameraCloseUp()
{
    const auto* camera = pclClient ? pclClient->GetCameraControl() : nullptr;
    return camera && camera->IsCloseUp();
}

cltD3DFontManager& GetScreenFonts()
{
    if (auto* fonts = pclClient ? pclClient->GetFontManager() : nullptr)
        return *fonts;
    static cltD3DFontManager early; // texts before the client has its own
    static const bool made = early.Create();
    static_cast<void>(made);
    return early;
}
