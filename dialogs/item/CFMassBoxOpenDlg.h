// Opens many boxes at once.
#pragma once

#include "ui/CDialogInterface.h"

class CFMassBoxOpenDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 993;

    void ClearBox();
    CDUIListView* GetBoxListView() const;
};
