// Where the mercenaries of the player's house can go hunting, and how strong they have to be there.
#pragma once

#include "game/housing/HouseSolMessages.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIComboBox;
class CDUIImageStatic;
class CDUIStatic;

class CFHouseSolHuntMap : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 599 };

    const DialogLayout& Layout() const override;
    void SetMapInfo(const HuntingGrounds& news);

private:
    void OnCreate() override;
    void ShowGround();

    CDUIStatic* name;
    CDUIColorStatic* levels;
    CDUIImageStatic* picture;
    CDUIComboBox* choice;
    std::array<HuntingGrounds::Ground, HuntingGrounds::kGrounds> grounds;
};
