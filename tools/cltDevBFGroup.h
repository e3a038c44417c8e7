// The form of a monster on a battlefield. It only fills its lists.
#pragma once

#include "tools/cltDevTool.h"

class cltDevBFGroup : public cltDevTool
{
public:
    static constexpr WindowId kId{ 959 };

    const PlannedLayout& Layout() const override;

private:
    void OnOpen() override;
    void ChooseType();

    CDUIComboBox *kinds, *types, *items, *ranks, *skills;
};
