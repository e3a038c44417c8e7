/*
 * Chooses the words for people of a house: their own name, or the name of their kind when that is
 * empty, and the labels of the menu entries that their answer buttons show.
 */
#include "dialogs/housing/HouseSolTexts.h"

#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/housing/HouseSolMessages.h"
#include "ui/CDUIButton.h"
#include "ui/DialogForm.h"

std::u16string NameOrKind(std::u16string_view name, int32_t kind)
{
    return name.empty() ? std::u16string(FindKindName(kind)) : std::u16string(name);
}
std::u16string NameOf(const HouseSolHall& sol) { return NameOrKind(sol.name, sol.kind); }
std::u16string NameOf(const SolRecord& sol) { return NameOrKind(sol.name, sol.kind); }

void ShowMenuAnswers(std::span<CDUIButton* const> buttons, std::span<const HouseMenuEntry> entries)
{
    // The buttons set the count: with four buttons and two entries the last two are hidden, and
    // entries beyond the last button are not shown.
    for (size_t i = 0; i < buttons.size(); i++)
    {
        buttons[i]->SetVisible(i < entries.size());
        buttons[i]->SetTextPrintOption(DT_VCENTER);
        if (i < entries.size())
            buttons[i]->SetText(Format(u"     %s", InterfaceText(entries[i].label).Get()));
    }
}
