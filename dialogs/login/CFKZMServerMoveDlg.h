// The servers that a character can move to.
#pragma once

#include "ui/CDialogInterface.h"

class cltServerListFile;

class CFKZMServerMoveDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 316;

    void FillList(const cltServerListFile& list);
};
