// Chooses how to take part.
#pragma once

#include "ui/CDialogInterface.h"

class CFBFTeamSelectUserMode : public CDialogInterface
{
public:
    static constexpr int32_t kId = 702;

    void SetMode(uint8_t mode);
};
