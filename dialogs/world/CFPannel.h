// A squad member's panel.
#pragma once

#include "ui/CDialogInterface.h"

class CFPannel : public CDialogInterface
{
public:
    static constexpr int32_t kId = 106;

    void PlacePortraitModel();
};
