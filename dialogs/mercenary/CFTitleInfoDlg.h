// The titles won.
#pragma once

#include "ui/CDialogInterface.h"

class CFTitleInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 142;

    void MarkFavourite(int32_t title);
    void UnmarkFavourite(int32_t title);
};
