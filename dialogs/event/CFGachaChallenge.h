// Plays for more than was drawn.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFGachaChallenge : public CDialogInterface
{
public:
    static constexpr int32_t kId = 835;

    void SetSourceItem(int32_t kind);
    void ResetChallenge();
    void StartRoulette(int32_t result);
    void RestoreChallenge(const cltMsg& msg);
};
