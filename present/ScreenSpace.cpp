/*
 * Forwards questions about the present frame to the canvas and the client, and scales places laid
 * out for 1024 x 768 to the real target.
 */
#include "present/ScreenSpace.h"

#include "game/cltClient.h"
#include "platform/Canvas.h"
#include "present/CNLoading.h"
#include "present/NCameraControl.h"

#include <cmath>

Size GetScreenSize() { return platform::GetCanvas().TargetSize(); }

// Floor keeps the rounding even below zero: at a width of 1280, -3 becomes -3.75 and then -4,
// where a plain cast would give -3.
int32_t ScaleToScreenX(int32_t x)
{
    return int32_t(std::floor(float(x) * (float(GetScreenSize().width) / 1024) + 0.5f));
}

int32_t ScaleToScreenY(int32_t y)
{
    return int32_t(std::floor(float(y) * (float(GetScreenSize().height) / 768) + 0.5f));
}

uint32_t GetPresentClock() { return pclClient->GetClock(); }

bool IsLoadingScreenShown() { return pclClient->GetLoading().IsShown(); }

bool IsCameraCloseUp() { return pclClient->GetCameraControl().IsCloseUp(); }

cltD3DFontManager& GetScreenFonts() { return pclClient->GetFontManager(); }
