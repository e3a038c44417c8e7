// Opens a pack.
#pragma once

#include "ui/CDialogInterface.h"

class cltItem;
class cltMsg;

class CFGetPackItemDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 233;

    void Start(const cltMsg& msg);
    void ShowResult(const cltItem& item);
};
