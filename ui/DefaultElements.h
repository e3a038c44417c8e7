// How each kind of control looks before its layout or dialog says otherwise. The pictures lie on the common sheet,
// "DUI/Common/Common_dxutcontrols.tga"; whoever paints that sheet paints by these rectangles, in kControlSheetSize.
#pragma once

#include "ui/CDUIElement.h"

#include <span>

// The fonts that every dialog has in its first slots.
enum StandardFont : int32_t
{
    kFontInterface,
    kFontInput,
    kFontIcons, // what stands on pictures of things
    kFontCount,
};

// The textures likewise; slot 1 is the dialog's background.
enum StandardTexture : int32_t
{
    kTextureControls = 0,
    kTextureBackground = 1,
    kTextureIndicator = 2,
    kTextureSeason = 3,
    kTextureFree = 4,
};

constexpr Size kControlSheetSize{ 512, 256 }; // another one: other makers' (ui/ControlSheet.h)

std::span<const CDUIElement> GetDefaultElements(int32_t type);
