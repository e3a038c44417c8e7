// The hero's next grade.
#pragma once

#include "ui/CDialogInterface.h"

class CFHeroNextGradeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 657;

    void Close();
};
