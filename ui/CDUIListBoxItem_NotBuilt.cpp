/*
 * Stands in for the row setters where the real ones are not linked: each body just reports its own
 * action through NOT_BUILT. The inline overloads taking a string view forward to these, so they
 * end here too. A program can link this or CDUIListBoxItem.cpp, not both, since the same members
 * would be defined twice.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIListBoxItem.h"

void CDUIListBoxItem::SetColumnText(int32_t, const char16_t*) { NOT_BUILT("set column text of list box item"); }
void CDUIListBoxItem::SetColumnTextAndValue(int32_t, const char16_t*, int64_t)
{
    NOT_BUILT("set column text and value of list box item");
}
void CDUIListBoxItem::SetColumnLongText(int32_t, const char16_t*, bool)
{
    NOT_BUILT("set column long text of list box item");
}
void CDUIListBoxItem::SetColumnKind(int32_t, bool) { NOT_BUILT("set column kind of list box item"); }
void CDUIListBoxItem::SetColumnEmoticons(int32_t, bool) { NOT_BUILT("set column emoticons of list box item"); }
void CDUIListBoxItem::SetColumnColor(int32_t, Color) { NOT_BUILT("set column color of list box item"); }
void CDUIListBoxItem::SetColor(Color) { NOT_BUILT("set color of list box item"); }
void CDUIListBoxItem::SetUserValue(int32_t, int64_t) { NOT_BUILT("set user value of list box item"); }
void CDUIListBoxItem::SetColumnIcon(int32_t, int32_t, int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("set column icon of list box item");
}
