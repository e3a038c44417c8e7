// Welcomes back who was long away.
#pragma once

#include "ui/CDialogInterface.h"

class CFReturnUserSelectDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 771;

    void SetPendingAnswer(CDialogInterface* dialog, const void* data, int16_t length, int32_t kind);
};
