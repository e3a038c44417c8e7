// The buildings of a colony.
#pragma once

#include "ui/CDialogInterface.h"

class CFColStrMenuDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 305;

    void SetStructures(const uint8_t* levels);
    void RefreshButtons();
};
