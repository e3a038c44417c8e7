// The towers that one can be led to.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
struct TowerRecord;

class CFTowerDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 928 };

    const DialogLayout& Layout() const override;
    void Refresh() override; // other towers, or fewer uses left

private:
    void OnCreate() override;
    void AddTower(const TowerRecord& tower, int32_t index);
    const TowerRecord* FindChosen();
    void ShowExplanation();
    void AskToGo();

    CDUIListBox* towers;
    CDUIColorStatic* explanation;
    CDUIButton* move;
    int32_t pictures = -1; // texture
};
