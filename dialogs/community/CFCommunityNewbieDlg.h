// The list of newcomers.
#pragma once

#include "ui/CDialogInterface.h"

class CFCommunityNewbieDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 163;

    void SetList(const void* record);
};
