// Takes one thing out of a pack.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFGetPackSelectDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 235;

    void Start(const cltMsg& msg);
};
