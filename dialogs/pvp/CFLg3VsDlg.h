// Two fighters face each other.
#pragma once

#include "ui/CDialogInterface.h"

class CFLg3VsDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 227;

    // Both numbers come first, then both names, so one fighter's values are not neighbours.
    void ShowVersus(int32_t first, int32_t second, const char16_t* firstName, const char16_t* secondName);
};
