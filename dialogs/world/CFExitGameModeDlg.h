// Leaves the game or goes back to its front.
#pragma once

#include "ui/CDialogInterface.h"

class CFExitGameModeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 726;

    void SetEventMode(bool on, float rate);
};
