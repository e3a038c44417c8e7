// Adds or changes a marked place.
#pragma once

#include "ui/CDialogInterface.h"

class CFFavoriteSubAddUpdateDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 711;

    void Open(int32_t mode, int32_t slot);
};
