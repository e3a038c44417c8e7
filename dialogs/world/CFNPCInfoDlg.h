// The book's page of villagers: who they are, what they do, and the way to them.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

class CDUIComboBox;
class CDUIEditBox;
class CDUIStatic;

class CFNPCInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 13 };

    const DialogLayout& Layout() const override;
    void Reset() override; // the page is turned to

    void ShowNpcByKind(int32_t kind);

private:
    void OnCreate() override;
    void ChooseTrade();
    void ChooseNpc();
    void Search();
    void FillNpcs(uint64_t trades, int32_t first, std::u16string_view part);
    void AskToTravel();
    void TravelTo(int32_t kind);

    CDUIComboBox *trades, *npcs;
    CDUIEditBox *explain, *wanted;
    CDUIButton* travel;
    CDUIStatic *figure, *name;
    int32_t shownKind = 0;
    CharacterView view{ *this };
};
