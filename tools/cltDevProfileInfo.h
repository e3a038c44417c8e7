// Shows how often and how long functions run. They are measured while it is open.
#pragma once

#include "tools/cltDevTool.h"

class cltDevProfileInfo : public cltDevTool
{
public:
    static constexpr WindowId kId{ 948 };

    const PlannedLayout& Layout() const override;
    void Action() override;

private:
    void OnOpen() override;
    void OnClose() override;
    void Restart();
    void Save();

    CDUIListBox* functions;
};
