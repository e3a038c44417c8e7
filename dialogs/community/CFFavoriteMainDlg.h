// Places the player marked.
#pragma once

#include "ui/CDialogInterface.h"

class CFFavoriteMainDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 710;

    void Open(bool request);
    void RefreshList();
};
