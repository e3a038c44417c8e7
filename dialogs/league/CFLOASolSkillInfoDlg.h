// A mercenary's skills over everything else, until the player clicks.
#pragma once

#include "dialogs/league/DAVSkillPanel.h"

class CFLOASolSkillInfoDlg : public DAVSkillPanel
{
public:
    static constexpr WindowId kId{ 897 };

    const DialogLayout& Layout() const override;
    void Action() override; // keeps it in front
    bool MsgProc(const UiMessage& message, WindowId id) override;

private:
    void OnCreate() override;
};
