// The wheel of fortune.
#pragma once

#include "ui/CDialogInterface.h"

class CFRouletteDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 470;

    void SetNpcValue(int32_t value);
    void SetFeeTable(const void* record);
    void ShowResult(uint8_t result);
};
