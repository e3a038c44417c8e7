// Players whom others recommend.
#pragma once

#include "ui/CDialogInterface.h"

class CFRecommendListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 540;

    void SetGreeting(const char16_t* name, const char16_t* text, int32_t row);
};
