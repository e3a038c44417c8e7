// Which quests the book of quests lists.
#pragma once

#include "ui/CDialogInterface.h"

class CDUICheckBox;

class CFQuestDetailInfoV2Dlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 752 };

    const DialogLayout& Layout() const override;
    void LoadFilterStates();

private:
    // The boxes start from the filter already in force, not from what the layout gives them.
    void OnCreate() override { LoadFilterStates(); }
    void Change();

    CDUICheckBox *going, *notGoing, *ready, *complete;
};
