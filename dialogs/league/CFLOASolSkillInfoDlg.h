// A mercenary's skills over everything else, until the player clicks.
#pragma once

#include "dialogs/league/DAVSkillPanel.h"

class CFLOASolSkillInfoDlg : public DAVSkillPanel
{
public:
    static constexpr int32_t kId = 897;

    const DialogLayout& Layout() const override;
    void Action() override; // keeps it in front
    bool MsgProc(const UiMessage& message, int32_t id) override;

private:
    void OnCreate() override;
};
