// All windows that have registered themselves, and all controls of one, those of its parts behind its own.
#pragma once

#include "dialogs/menu/CFExitConfirmDlg.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"
#include "ui/DialogForm.h"

#include <set>
#include <vector>

inline std::vector<WindowId> AllWindowIds()
{
    constexpr WindowId exitConfirm = CFExitConfirmDlg::kId; // while it is open, no other dialog opens
    std::set<WindowId> ids;
    Registered<DialogEntry>::ForEach(
        [&](const DialogEntry& entry)
        {
            for (const IdRange& range : entry.ids)
                for (int32_t id = range.first; id <= range.last; id++)
                    ids.insert({ id });
        });
    const bool hasExit = ids.erase(exitConfirm);
    std::vector<WindowId> sorted(ids.begin(), ids.end());
    if (hasExit)
        sorted.push_back(exitConfirm);
    return sorted;
}

inline int32_t CountControls(const CDUIDialog& window)
{
    int32_t count = window.GetControlCount();
    for (int32_t i = 0; i < window.GetChildCount(); i++)
        count += CountControls(*window.GetChildDialog(i));
    return count;
}

inline CDUIControl* ControlAt(const CDUIDialog& window, int32_t index) // null behind the last one
{
    if (index < window.GetControlCount())
        return window.GetControl(index);
    index -= window.GetControlCount();
    for (int32_t i = 0; i < window.GetChildCount(); i++)
    {
        const int32_t count = CountControls(*window.GetChildDialog(i));
        if (index < count)
            return ControlAt(*window.GetChildDialog(i), index);
        index -= count;
    }
    return nullptr;
}
