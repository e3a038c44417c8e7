// The post office with its pages.
#pragma once

#include "ui/CDialogInterface.h"

class CFPostOfficeBaseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 174;

    void OpenForName(const char16_t* name);
};
