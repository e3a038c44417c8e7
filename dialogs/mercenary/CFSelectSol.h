// Chooses the squad member an item is for.
#pragma once

#include "ui/CDialogInterface.h"

struct UseItemRecord;

class CFSelectSol : public CDialogInterface
{
public:
    static constexpr int32_t kId = 119;

    bool Open(const UseItemRecord& item, int32_t type);
    void EnableSquadButtons(bool on);
};
