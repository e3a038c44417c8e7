// What can be done at a garden or workshop of the house.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIImageStatic;

class CHouseFacility_RightclickDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 579;

    const DialogLayout& Layout() const override;
    void Action() override;

    void OpenFacilityMenu(int32_t index);

private:
    void OnCreate() override;
    void Choose(int32_t entry);
    void Gather();
    void ShowDetails();

    std::array<CDUIButton*, 2> entries;
    CDUIImageStatic* mark;
    int32_t facility = -1;
    uint32_t openedAt = 0;
};
