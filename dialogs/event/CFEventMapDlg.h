// The way to an event.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventMapDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 60;

    void ConfirmWarp();
};
