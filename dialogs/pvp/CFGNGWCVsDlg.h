// Two fighters of the world championship.
#pragma once

#include "ui/CDialogInterface.h"

class CFGNGWCVsDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 302;

    void ShowVersus(int32_t first, int32_t second, const char16_t* firstName, const char16_t* secondName);
};
