// One candidate.
#pragma once

#include "ui/CDialogInterface.h"

class CFCandidateDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 656;

    void HideButtons();
};
