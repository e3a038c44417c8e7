// One hero or mercenary of the league: his picture and story, what he is good at, and his skills.
#pragma once

#include "dialogs/league/DAVSkillPanel.h"

class CFLOASolDicInfoDlg : public DAVSkillPanel
{
public:
    static constexpr WindowId kId{ 896 };

    const DialogLayout& Layout() const override;
    void ShowKind(int32_t kind);

private:
    void OnCreate() override { CentreOnScreen(); }

    CDUIStatic* name = nullptr;
    CDUIColorStatic* story = nullptr;
    CDUIImageStatic* picture = nullptr;
    std::array<CDUIImageStatic*, 6> gauges{};
};
