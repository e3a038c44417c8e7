// The board of parties that look for members.
#pragma once

#include "ui/CDialogInterface.h"

class CFPartyNoticeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 171;

    using CDialogInterface::Refresh;
    void Refresh(bool firstPage);
};
