// Players who began at the same time.
#pragma once

#include "ui/CDialogInterface.h"

class CFClassMateListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 157;

    void SetList(const void* record);
};
