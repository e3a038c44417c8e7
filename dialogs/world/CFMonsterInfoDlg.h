// The book's page of monsters: what the player has found out about those that he has met.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

class CDUIColorStatic;
class CDUIComboBox;
class CDUIEditBox;
class CDUIListBox;
class CDUIRadioButton;
class CDUIStatic;
class cltMonsterBook;

class CFMonsterInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 23 };

    const DialogLayout& Layout() const override;
    void Reset() override; // the page is turned to
    void Refresh() override;
    void OnDestroy() override;

    // Ignores a kind that the player has not met.
    void ShowMonster(int32_t kind);

private:
    void OnCreate() override;
    void ChooseMonster();
    void ChooseSorting();
    void ChooseItem();
    void ChoosePlace();
    void Search();
    void FillMonsters(std::u16string_view part);
    void ShowCompletion();
    void FillItems(int32_t kind, bool known);
    void FillPlaces(int32_t kind, bool known);

    // Layout ties these pointers to the controls of the dialog file.
    CDUIComboBox* monsters;
    CDUIRadioButton *byName, *byLevel;
    CDUIImageStatic *portrait, *leftPage;
    CDUIEditBox *description, *wanted;
    CDUIListBox *items, *places;
    CDUIColorStatic* noPlaces;
    CDUIStatic *completion, *gauge;
    // The gauge's width at 100 percent, taken once in OnCreate.
    int32_t fullGauge = 0;
    // Set to 0 to make ShowMonster treat the next kind as new, even if it is the same one.
    int32_t shownKind = 0;
    // The part of a name that the drop-down is narrowed to; when empty, all the monsters met are
    // listed.
    std::u16string searched;
    CharacterView view{ *this };
};
