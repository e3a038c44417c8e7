// Takes all out of a pack.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFGetPackAllItemDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 236;

    void ShowContents(const cltMsg& msg);
    void Confirm(int32_t flag);
};
