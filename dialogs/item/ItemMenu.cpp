/*
 * Shows a column of buttons for what can be done with an item. SetUp must run first, as it makes
 * the buttons with consecutive ids; Open then labels as many as there are entries and hides the
 * rest. A click is turned back into a row by its id, and the action kept for that row goes to the
 * derived class through Run.
 */
#include "dialogs/item/ItemMenu.h"

#include "ui/CDUIButton.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& ItemMenu::Layout() const
{
    using D = ItemMenu;
    static constexpr ControlBinding controls[] = { Bind<&D::back>(11941, u"imagestatic_buttonbg", kNoMouse) };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SolInfoState/DLG_SolInfoSpecialItem.ddf",
        .dialog = u"dialog_SolInfoSpecialItem",
        .controls = controls,
        .hidden = true,
        .opacity = 0.8f };
    return layout;
}

void ItemMenu::SetUp(int32_t firstId, int32_t count, const Look& newLook)
{
    constexpr int32_t inset = 3;
    look = newLook;
    firstButton = firstId;
    for (int32_t i = 0; i < count; i++)
    {
        ControlTemplate values;
        values.id = firstId + i;
        values.x = inset;
        values.y = i * look.buttonHeight;
        values.width = look.width - 2 * inset;
        values.height = look.buttonHeight;
        values.texture = look.skin;
        values.skinKind = DUI_SKIN_NINE;
        values.textureRect = { 0, 0, 3 * look.cellWidth, 3 * look.cellHeight };
        CDUIButton* const button = AddButton(values);
        button->SetTextPrintOption(kLineLeft);
        buttons.push_back(button);
    }
}

void ItemMenu::Open(const PickedItem& newItem, std::span<const Entry> entries, Point place)
{
    item = newItem;
    actions.clear();
    // The loop goes over the buttons, so entries beyond their number are left out.
    for (size_t i = 0; i < buttons.size(); i++)
    {
        buttons[i]->SetVisible(i < entries.size());
        if (i >= entries.size())
            continue;
        actions.push_back(entries[i].action);
        buttons[i]->SetText(Format(u"  %s", InterfaceText(entries[i].label).Get()));
        buttons[i]->SetEnabled(entries[i].enabled);
    }
    const int32_t height = int32_t(actions.size()) * look.buttonHeight;
    // The back reaches one border beyond the column above and below: three entries of 19 make 57,
    // so with a border of 10 it starts at -10 and is 77 high.
    back->SetLocationAndSize(0, -look.border, look.width, height + 2 * look.border);
    SetLocationAndSize(place.x, place.y, look.width, height);
    KeepOnScreen();
    SetVisible(!actions.empty());
    if (GetResourceManager())
        GetResourceManager()->ClearToolTip(); // the thing's own, which would lie over the entries
}

bool ItemMenu::OnEvent(int32_t event, int32_t controlId, CDUIControl*)
{
    const int32_t row = controlId - firstButton;
    if (event != EVENT_DUI_BUTTON_CLICKED || row < 0 || row >= int32_t(actions.size()))
        return false;
    // The menu is hidden before the action runs, so that an action may open it again.
    SetVisible(false);
    Run(actions[size_t(row)]);
    return true;
}
