// A garden or workshop of the house: how good it is, and what makes it better.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIListBox;
struct HouseWorkData;

class CHouseFacilityDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 578 };

    const DialogLayout& Layout() const override;

    void SetFacilityIndex(int32_t index) { facility = index; }
    void ShowFacility(const HouseWorkData& data);

private:
    void OnCreate() override;
    void AddWork(int32_t text, int32_t price, int32_t rate, int32_t minutes);
    void Start(int32_t work);

    CDUIColorStatic *type, *level, *exp, *yield;
    CDUIListBox* works;
    std::array<CDUIButton*, 5> starts;
    CDUIButton* remove; // nobody tells what it asks for
    int32_t facility = 0;
};
