// A word on the league.
#pragma once

#include "ui/CDialogInterface.h"

class CFLg3MsgBox : public CDialogInterface
{
public:
    static constexpr int32_t kId = 223;

    void SetMessage(const char16_t* text);
};
