// One thing that the diary counts today, as a line of a list: what it is, and how far the player has come.
#pragma once

#include "game/quest/DiaryTodoTable.h"
#include "ui/CDUIListBoxItem.h"
#include "ui/DialogForm.h"

inline CDUIListBoxItem MakeTodoRow(const DiaryTodoEntry& entry)
{
    CDUIListBoxItem row;
    row.SetColumnText(0, InterfaceText(entry.text).Get());
    row.SetColumnLongText(0, ToolTipText(entry.text).Get());
    row.SetColumnText(1, entry.bonus > 0 ? Format(u"%3d/%d+%d", entry.done, entry.goal, entry.bonus)
                                         : Format(u"%3d/%d", entry.done, entry.goal));
    return row;
}
