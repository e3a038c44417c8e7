// A long word on the league.
#pragma once

#include "ui/CDialogInterface.h"

class CFLg3BigMsgBox : public CDialogInterface
{
public:
    static constexpr int32_t kId = 224;

    void SetMessage(const char16_t* title, const char16_t* text);
};
