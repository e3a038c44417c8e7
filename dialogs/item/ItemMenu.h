// A column of buttons beside an item, for what can be done with it.
#pragma once

#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

#include <span>
#include <vector>

class CDUIButton;
class CDUIImageStatic;

class ItemMenu : public CDialogInterface
{
public:
    const DialogLayout& Layout() const override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

protected:
    struct Look
    {
        int32_t width = 90, buttonHeight = 19, border = 10;
        int32_t cellWidth = 12, cellHeight = 12; // of the buttons' skin, which has three by three
        std::u16string skin = u"DUI/Button/buttonmenu_12X12_3X3.TGA";
    };
    struct Entry
    {
        int32_t action;
        int32_t label; // interface text
        bool enabled = true;
    };

    void SetUp(int32_t firstId, int32_t count, const Look& newLook);
    void Open(const PickedItem& newItem, std::span<const Entry> entries, Point place); // without entries it hides
    virtual void Run(int32_t action) = 0;

    PickedItem item;

private:
    Look look;
    int32_t firstButton = 0;
    CDUIImageStatic* back;
    std::vector<CDUIButton*> buttons;
    std::vector<int32_t> actions;
};
