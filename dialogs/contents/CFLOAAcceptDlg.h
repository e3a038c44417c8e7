// An opponent is found.
#pragma once

#include "ui/CDialogInterface.h"

class CFLOAAcceptDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 892;

    void CloseAccept();
};
