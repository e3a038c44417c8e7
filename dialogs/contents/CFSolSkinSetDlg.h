// A mercenary's looks.
#pragma once

#include "ui/CDialogInterface.h"

class CFSolSkinSetDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 886;

    // The id is 64 bits wide; an int32_t on the way could cut it.
    void SetTarget(const void* record, int64_t solId);
};
