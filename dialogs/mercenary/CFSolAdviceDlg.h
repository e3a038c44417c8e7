// Which mercenary suits the player.
#pragma once

#include "ui/CDialogInterface.h"

struct SolAdvice;

class CFSolAdviceDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 661;

    void SetAdvice(const SolAdvice& advice);
};
