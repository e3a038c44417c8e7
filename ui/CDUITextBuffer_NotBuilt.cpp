#include "core/NotBuilt.h"
#include "ui/CDUITextBuffer.h"

bool CDUITextBuffer::SetText(std::u16string_view) { return NOT_BUILT("set text of text buffer"); }
bool CDUITextBuffer::InsertChar(int32_t, char16_t) { return NOT_BUILT("insert char of text buffer"); }
bool CDUITextBuffer::InsertString(int32_t, std::u16string_view) { return NOT_BUILT("insert string of text buffer"); }
bool CDUITextBuffer::RemoveChar(int32_t) { return NOT_BUILT("remove char of text buffer"); }
bool CDUITextBuffer::Remove(int32_t, int32_t) { return NOT_BUILT("remove of text buffer"); }
int32_t CDUITextBuffer::GetPriorItemPos(int32_t) const { return NOT_BUILT("get prior item pos of text buffer"); }
int32_t CDUITextBuffer::GetNextItemPos(int32_t) const { return NOT_BUILT("get next item pos of text buffer"); }
