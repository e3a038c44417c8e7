/*
 * Ends a drag that began in one of a window's views and tells whether the thing was carried out of
 * it. A drag from another window is left running, and the answer is -1.
 */
#include "dialogs/item/DragOut.h"

#include "game/cltClient.h"
#include "ui/CDUIListView.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

int32_t LetGoOfThing(const CDialogInterface& dialog, std::span<CDUIListView* const> views, const CDUIListView& clicked)
{
    cltDUIManager& dialogs = pclClient->GetDUIManager();
    if (!dialogs.IsDragActive() || dialogs.GetDragSourceDialogId() != dialog.GetDialogId())
        return -1;
    // The source has to be looked up before CancelDrag ends the drag. Null views are skipped.
    const auto source = std::ranges::find_if(
        views, [&](const CDUIListView* view) { return view && view->GetId() == dialogs.GetDragSourceControlId(); });
    CDUIDialog* target = nullptr;
    CDUIControl* over = nullptr;
    dialogs.GetDialogUnderCursor(target, over);
    dialogs.CancelDrag();
    if (const auto pressed = std::ranges::find(views, &clicked); pressed != views.end())
        (*pressed)->ClearSelection(); // so that the release picks nothing up
    // Letting go over the source itself, over no control or over another window gives -1.
    const bool leaves = source != views.end() && target == &dialog && over && over != *source;
    return leaves ? int32_t(source - views.begin()) : -1;
}
