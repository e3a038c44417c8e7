// Shows a game item in a control: icon, name, description and marks, and the drag of an item out of a list view.
#pragma once

#include "core/Geometry.h"
#include "core/ItemKind.h"

#include <cstdint>

class CDUIColorStatic;
class CDUIListView;
struct CDUIListViewItem;
class CDialogInterface;
class cltItem;
struct DragResult;
struct ItemToolTip;

// One slot of a bag: its icon, tool tip and marks; an empty item empties it.
void SetItemAt(CDUIListView& view, int32_t slot, const cltItem& item);
int32_t SetItemInfoToListView(CDUIListView* view, const cltItem* item); // 1 fine, 0, -256 something missing
bool SetItemKindInfoToListView(CDUIListView* view, ItemKind kind, int32_t grade, int32_t count);
bool MakeItemToolTip(ItemToolTip& toolTip, const cltItem& item); // with "x 12" behind the name of a stack
bool SetItemPreviewToolTip(CDUIColorStatic* control, const cltItem* item, int32_t level, bool noText);
void HandleListViewItemDrag(DragResult& result, CDialogInterface* dialog, CDUIListView* view, const cltItem* item,
    int32_t event, int32_t offset);

bool ItemNameColor(const cltItem& item, Color& color); // true: its name stands out

uint32_t GetItemOptionGrades(const cltItem& item); // bytes 0 to 2: grades of the option slots, byte 3: their count
int32_t GetOptionCount(uint32_t grades);
int32_t GetOptionGrade(uint32_t grades, int32_t slot); // 5: none
bool IsItemWorn(const cltItem& item);
int32_t GetItemPeriodMark(const cltItem& item); // -1 run out, 1 soon, 0
bool IsItemMarked(const cltItem& item);         // an event looks for it
