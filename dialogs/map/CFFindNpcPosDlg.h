// Somebody who knows where others are: for a fee he tells the village, and the hero can walk there.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;

class CFFindNpcPosDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 232 };

    const DialogLayout& Layout() const override;
    void Show() override;

    int32_t GetChosen() const { return chosen; }
    void SetNpcPosition(const std::u16string& text, CharId charId);

private:
    void OnCreate() override;
    void Choose();
    void AskToFind();
    void GoThere();

    CDUIStatic* figure;
    CDUIEditBox* answer;
    CDUIButton *find, *go;
    CDUIListBox* npcs;
    int32_t chosen = 0; // a kind
    CharId foundCharId;
    CharacterView view{ *this };
};
