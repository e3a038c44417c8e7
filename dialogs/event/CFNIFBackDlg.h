// The scene behind the front screens.
#pragma once

#include "ui/CDialogInterface.h"

class CFNIFBackDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 762;

    void SetScene(int32_t scene);
    void ShowJob(int32_t index);
};
