// Enters a stone in the book.
#pragma once

#include "ui/CDialogInterface.h"

class FStarStoneRegisterDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 980;

    void RegisterNext();
};
