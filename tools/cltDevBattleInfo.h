// Lists who takes part in a battle, and in what state their squads are.
#pragma once

#include "tools/cltDevTool.h"

class cltDevBattleInfo : public cltDevTool
{
public:
    static constexpr WindowId kId{ 950 };

    const PlannedLayout& Layout() const override;

private:
    void ShowInfo();

    CDUIEditBox *room, *info;
};
