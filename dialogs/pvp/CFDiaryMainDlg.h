// The diary of dungeons.
#pragma once

#include "ui/CDialogInterface.h"

class CFDiaryMainDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 672;

    void SetEventMode(bool on, float rate);
};
