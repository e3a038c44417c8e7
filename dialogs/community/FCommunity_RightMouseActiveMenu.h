// The menu of one person in a list of acquaintances.
#pragma once

#include "core/WhoIds.h"
#include "dialogs/menu/PopUpMenu.h"

#include <array>

class FCommunity_RightMouseActiveMenu : public PopUpMenu
{
public:
    static constexpr WindowId kId{ 165 };

    const DialogLayout& Layout() const override;

    // full: he is there, and can be taken along; memo: a friend, of whom one can note something.
    void Open(const FullPersonId& newWho, std::u16string_view newName, bool full, bool memo);

private:
    enum Entry : int32_t
    {
        kInstruct,
        kParty,
        kHouse,
        kLetter,
        kMemo,
        kEntries,
    };

    void OnCreate() override;
    void Choose(int32_t entry);
    bool Run(Entry entry); // false: the menu stays
    void NoteMemo();

    std::array<CDUIButton*, kEntries> buttons;
    FullPersonId who;
    bool isThere = false;
    std::u16string name;
};
