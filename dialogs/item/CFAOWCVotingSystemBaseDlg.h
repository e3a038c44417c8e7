// A vote of the players.
#pragma once

#include "ui/CDialogInterface.h"

class CFAOWCVotingSystemBaseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 939;

    void OnVoteResult();
};
