// The league's office: mercenaries to rent, and other skills for those who are rented.
#pragma once

#include "ui/CDialogInterface.h"

class CFLearnSkillDlg;
class CFSolInven;
class CFSolRentalDlg;

class CFLeagueSolRentalDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 531 };

    const DialogLayout& Layout() const override;
    void OnDestroy() override;

    void SetNpc(int32_t kind);
    void SetNpcTalk(bool on);
    void EnableTabs(bool on); // not while a page asks something

private:
    static constexpr int32_t kTabs = 2;

    void OnCreate() override;
    void SelectTab(int32_t tab);
    void ShowHelp();

    CDUIButton* tabs[kTabs];
    CFSolRentalDlg* rental = nullptr;
    CFLearnSkillDlg* learning = nullptr;
    CFSolInven* bag = nullptr; // its page of the bag
};
