// A notice of the game.
#pragma once

#include "ui/CDialogInterface.h"

class CFGeneralNotify : public CDialogInterface
{
public:
    static constexpr int32_t kId = 122;

    void SetMessage(int32_t kind, int32_t value, const char16_t* text);
};
