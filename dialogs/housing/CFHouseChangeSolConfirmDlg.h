// Asks whether a mercenary shall really begin to work in the house, or end it.
#pragma once

#include "game/char/PickedMember.h"
#include "game/housing/HouseSolMessages.h"
#include "ui/CDialogInterface.h"

#include <string>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

class CFHouseChangeSolConfirmDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 574 };

    const DialogLayout& Layout() const override;

    void AskForSol(int32_t place); // of the squad
    void AskForEmployee(const HouseJobHolder& employee);

private:
    void OnCreate() override;
    void Ask(int32_t from, int32_t to, int32_t titleText, const std::u16string& question, int32_t feeText, int32_t yes);
    void Commit();

    CDUIColorStatic *title, *explanation, *message;
    CDUIImageStatic *before, *after;
    CDUIStatic *feeTitle, *fee;
    CDUIButton* change;
    PickedMember member; // nobody when one comes home
    int64_t id = 0;
    bool begins = false;
};
