// Makes something from a kit.
#pragma once

#include "ui/CDialogInterface.h"

class CFProductKitDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 249;

    void StartPackProgress();
};
