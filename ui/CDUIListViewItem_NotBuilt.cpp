/*
 * Defines the item's four larger methods so that they do nothing but pass a label to NOT_BUILT.
 * Their parameters have no names, so neither the item nor the caller's buffer is touched here.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIListViewItem.h"

void CDUIListViewItem::Set(
    int32_t, int32_t, int32_t, int32_t, const char16_t*, const char16_t*, const ItemBlock*, const char16_t*, int32_t)
{
    NOT_BUILT("set of list view item");
}
void CDUIListViewItem::SetKey(const char16_t*, int32_t, const Color*) { NOT_BUILT("set key of list view item"); }
void CDUIListViewItem::AppendTexts(char16_t*, int32_t) const { NOT_BUILT("append texts of list view item"); }
bool CDUIListViewItem::BuildToolTipTexts(const cltItem&, Color&, int32_t&)
{
    return NOT_BUILT("build tool tip texts of list view item");
}
