// The story so far.
#pragma once

#include "ui/CDialogInterface.h"

class CFStoryBookDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 439;

    void ShowBook(int32_t index);
};
