// Over a fighter's head: the item that he is using, how much of the work is left, and how often it has failed.
// TBalloonManager opens these windows and steps them once a frame.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIImageStatic;
struct cltSolStatus;

class CFBattleUseItemNew : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 377 }, kLastId{ 430 }, kSpareId{ 431 };

    // The owner is a character's slot, or the fighter's number on the battlefield. False: nobody there uses anything.
    bool Setup(int32_t newOwner, int32_t newSquadSlot);
    bool Shows(int32_t otherOwner, int32_t otherSlot) const { return owner == otherOwner && squadSlot == otherSlot; }

    void Action() override;
    const DialogLayout& Layout() const override;
    static const DialogLayout& LayoutOf(bool isOnField);

protected:
    void OnCreate() override;

private:
    bool IsOnField() const { return GetCreateValue() != 0; } // the battlefield's markers have a layout of their own
    const cltSolStatus* FindStatus() const;
    bool FindFigure(Rect& place) const; // on the screen
    void UpdateBars(int32_t left, int32_t fails);
    void Restart(int32_t model);
    void ShowTip() const;

    int32_t owner = -1, squadSlot = -1;
    int32_t item = 0, steps = 0;
    int32_t shownLeft = -1, shownFails = 0;
    bool done = false;

    CDUIImageStatic* icon = nullptr;
    CDUIImageStatic* failBars[2] = {};
    CDUIImageStatic* stepBars[2] = {};
    DialogModelSet models;
};
