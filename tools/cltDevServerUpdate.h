// The panel for reloading a server's data: as yet without data to name.
#pragma once

#include "tools/cltDevTool.h"

class cltDevServerUpdate : public cltDevTool
{
public:
    static constexpr WindowId kId{ 957 };

    const PlannedLayout& Layout() const override;
};
