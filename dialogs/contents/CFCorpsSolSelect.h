// Chooses the corps' soldiers.
#pragma once

#include "ui/CDialogInterface.h"

class CFCorpsSolSelect : public CDialogInterface
{
public:
    static constexpr int32_t kId = 864;

    void SetCorps(int32_t corps);
};
