// Chooses the squad member whom an item cures or revives.
#pragma once

#include "game/item/UseItemRecord.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIListBox;
class CDUIStatic;

class CFSelectSol : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 119 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override { Action(); }
    void Action() override;

    bool Open(const PickedItem& newItem); // false for an item that is for nobody in particular
    void EnableSquadButtons(bool on);

private:
    static constexpr int32_t kRows = 9;

    void OnCreate() override;
    void UseOnSlot(int32_t row);
    void UseGroupItem();
    bool Send(int32_t useKind, const PickedMember& target);

    CDUIStatic* title;
    CDUIButton *everybody, *buttons[kRows];
    CDUIListBox* members;

    PickedItem item;
    int32_t useKind = 0;
    std::vector<PickedMember> listed;
};
