// Ten places for what the player needs at once, used by the keys F1 to F10: on the game's screen, and below the open
// bag, where it is filled.
#pragma once

#include "dialogs/item/ItemSlotDialog.h"

#include <array>

class CDUIStatic;

class CFQuickSlot : public ItemSlotDialog
{
public:
    static constexpr WindowId kId{ 123 };
    static constexpr int32_t kSlots = 10;

    const DialogLayout& Layout() const override;
    void Show() override { SetVisible(true); }
    void Action() override;

    bool UseShortcut(int32_t slot, bool report); // false: nothing lies there

protected:
    void OnCreate() override;
    virtual bool IsOpenToClicks() const; // or the other bar is
    static std::span<const ControlBinding> Controls();

    CDUIListView* icons;
    std::array<CDUIStatic*, kSlots> keys;
};

class CFQuickSlotInvenChild : public CFQuickSlot
{
public:
    static constexpr WindowId kId{ 124 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    bool IsOpenToClicks() const override;
};
