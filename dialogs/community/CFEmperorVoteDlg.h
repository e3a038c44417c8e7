// The vote for the emperor.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFEmperorVoteDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 655;

    void SetPhase(int32_t phase);
    void SetPage(int32_t page, int32_t count);
    void SetCandidates(const void* record);
    void SetElectionInfo(const cltMsg& msg);
};
