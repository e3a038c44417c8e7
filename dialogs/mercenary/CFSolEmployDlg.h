// The office where mercenaries are hired.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;
class cltKindInfo;

class CFSolEmployDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 181 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void OnDestroy() override;

    // Takes a kind index; its name is put before the office text in npcName.
    void SetNpcName(int32_t kind);

private:
    void OnCreate() override;
    void OnChosen();
    void ShowDetails();
    void Hire();
    // A kind returned here has its grade info set.
    const cltKindInfo* FindChosen() const; // null: none

    CDUIStatic* npcName;
    CDUIListBox* jobs;
    CDUIImageStatic* figure;
    CDUIEditBox *greeting, *description;
    CDUIButton *details, *hire;
    // Shows the chosen kind in figure; OnChosen clears it when nothing is chosen, and OnDestroy at
    // the end.
    CharacterView view{ *this };
};
