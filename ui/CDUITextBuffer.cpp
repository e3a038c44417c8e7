#include "ui/CDUITextBuffer.h"

#include "platform/Font.h"

bool CDUITextBuffer::SetText(std::u16string_view value)
{
    if (value.size() > size_t(kMaxLength))
        return false;
    text = value;
    return true;
}

bool CDUITextBuffer::InsertChar(int32_t index, char16_t character) { return InsertString(index, { &character, 1 }); }

bool CDUITextBuffer::InsertString(int32_t index, std::u16string_view value)
{
    if (index < 0 || index > GetLength() || text.size() + value.size() > size_t(kMaxLength))
        return false;
    text.insert(size_t(index), value);
    return true;
}

bool CDUITextBuffer::RemoveChar(int32_t index) { return Remove(index, 1); }

bool CDUITextBuffer::Remove(int32_t index, int32_t count)
{
    if (index < 0 || count < 0 || index >= GetLength())
        return false;
    text.erase(size_t(index), size_t(count));
    return true;
}

int32_t CDUITextBuffer::GetPriorItemPos(int32_t position) const { return platform::PreviousWord(text, position); }

int32_t CDUITextBuffer::GetNextItemPos(int32_t position) const { return platform::NextWord(text, position); }
