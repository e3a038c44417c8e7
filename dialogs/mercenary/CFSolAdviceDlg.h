// Which mercenary suits the player.
#pragma once

#include "ui/CDialogInterface.h"

class CFSolAdviceDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 661;

    void SetAdvice(const void* record);
};
