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

uint32_t GetPresentClock() { return pclClient->GetClock(); }

bool IsLoadingScreenShown()
{
    const auto& loading = pclClient->GetLoading();
    return loading.IsShown();
}

bool IsCameraCloseUp()
{
    const auto& camera = pclClient->GetCameraControl();
    return camera.IsCloseUp();
}

cltD3DFontManager& GetScreenFonts()
{
    return pclClient->GetFontManager();
    static cltD3DFontManager early; // texts before the client has its own
    static const bool made = early.Create();
    static_cast<void>(made);
    return early;
}
