// The player's own workshop.
#pragma once

#include "ui/CDialogInterface.h"

class CFPrivateCraft : public CDialogInterface
{
public:
    static constexpr int32_t kId = 254;

    void AddJob(const void* record, int32_t type);
    void RemoveJob(int32_t type);
    void AutoChooseJob();
    void RefreshJobs();
};
