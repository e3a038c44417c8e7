// Which corps to join: one stands in the middle, its neighbours beside it, and they change places.
#pragma once

#include "ui/CDialogInterface.h"

#include <vector>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

class CFCorpsCreate : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 863 };

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void Action() override;
    void SelectCorps(int32_t corps);

private:
    void OnCreate() override;
    int32_t Neighbour(int32_t steps) const; // place in the list, which is a ring
    void Turn(int32_t steps);
    void TurnLeft() { Turn(-1); }
    void TurnRight() { Turn(+1); }
    void Rest();
    void Accept();

    CDUIImageStatic *backdrop, *centre, *left, *right;
    CDUIStatic *centreName, *leftName, *rightName;
    CDUIColorStatic* description;
    std::vector<int32_t> corps;
    int32_t current = 0;
    int32_t turning = 0;         // steps
    bool isFadingIn = false;     // the new neighbour, once they have changed places
    const bool* moves = nullptr; // while one of both goes on
};
