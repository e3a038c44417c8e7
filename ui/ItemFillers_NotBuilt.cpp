#include "core/NotBuilt.h"
#include "ui/ItemFillers.h"

int32_t SetItemInfoToListView(CDUIListView*, const cltItem*) { return NOT_BUILT("set item info to list view"); }
bool SetItemKindInfoToListView(CDUIListView*, int32_t, int32_t, int32_t, int32_t)
{
    return NOT_BUILT("set item kind info to list view");
}
bool SetItemPreviewToolTip(CDUIColorStatic*, const cltItem*, int32_t, bool)
{
    return NOT_BUILT("set item preview tool tip");
}
void HandleListViewItemDrag(DragResult&, CDialogInterface*, CDUIListView*, const cltItem*, int32_t, int32_t)
{
    NOT_BUILT("handle list view item drag");
}
uint32_t GetItemOptionGrades(const cltItem&) { return NOT_BUILT("get item option grades"); }
int32_t GetOptionCount(uint32_t) { return NOT_BUILT("get option count"); }
int32_t GetOptionGrade(uint32_t, int32_t) { return NOT_BUILT("get option grade"); }
bool IsItemWorn(const cltItem&) { return NOT_BUILT("is item worn"); }
int32_t GetItemPeriodMark(const cltItem&) { return NOT_BUILT("get item period mark"); }
bool IsItemMarked(const cltItem&) { return NOT_BUILT("is item marked"); }
