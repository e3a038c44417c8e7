// The ruler puts up trees, houses and the like in his village, and takes them away again.
#pragma once

#include "dialogs/item/ItemView.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIComboBox;
class CDUIImageStatic;
class CDUIListBox;

class CFCityhallDesignDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 82 };

    const DialogLayout& Layout() const override;
    void Hide() override;

    void ConfirmPlacement(int32_t prop); // where the player has clicked
    void FillProps();                    // those that stand there

private:
    void OnCreate() override;
    void OnDestroy() override;
    void FillKinds();
    void FillChoice();
    void ShowChosen();
    void StartPlacement();
    static void EndPlacement();
    void MarkOnMap();
    void AskToRemove();
    void ShowHelp();

    CDUIImageStatic* picture;
    CDUIComboBox* kinds;
    CDUIListBox *choice, *standing;
    CDUIColorStatic* explanation;
    ItemView view{ *this };
};
