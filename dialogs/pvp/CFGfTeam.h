// The guild's team.
#pragma once

#include "ui/CDialogInterface.h"

class CFGfTeam : public CDialogInterface
{
public:
    static constexpr int32_t kId = 286;

    void SetTeamList(const void* record);
    void SetSide(int32_t side);
};
