// Where someone stands.
#pragma once

#include "ui/CDialogInterface.h"

class CFFindNpcPosDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 232;

    // All five are int32_t, so the compiler accepts them in a wrong order.
    void SetNpcPosition(int32_t near, int32_t village, int32_t nearVillage, int32_t kind, int32_t charId);
};
