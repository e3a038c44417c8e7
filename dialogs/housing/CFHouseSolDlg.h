// A mercenary of the house.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseSolDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 588;

    void OpenFor(int32_t hall);
    void RunMenuEntry(int32_t entry, int32_t first, int32_t second);
    void RefreshName();
};
