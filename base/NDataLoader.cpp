#include "base/NDataLoader.h"

#include "core/Case.h"

#include <algorithm>

bool NDataLoader::Loaded(bool success)
{
    if (!success)
        return false;
    at = text.Begin();
    end = text.End();
    dataBegun = false;
    return true;
}

bool NDataLoader::LoadFile(std::u16string_view path) { return Loaded(text.Load(path, TableText::Form::Wide)); }

bool NDataLoader::LoadFileForNation(std::u16string_view path, std::u16string_view language)
{
    return Loaded(text.Load(path, TableText::Form::Wide, language));
}

void NDataLoader::LoadFromText(std::u16string_view source)
{
    text.Set(source);
    Loaded(true);
}

bool NDataLoader::HasText() const
{
    return std::any_of(text.Begin(), text.End(), [](char16_t c) { return c > u' ' && c != 0xFEFF; });
}

bool NDataLoader::LineStartsWith(std::u16string_view key) const
{
    return size_t(end - at) >= key.size() && EqualNoCase({ at, key.size() }, key);
}

void NDataLoader::SkipLines(int32_t lines)
{
    while (lines-- > 0 && at < end)
    {
        const char16_t* const line = std::find(at, end, u'\r');
        at = std::min(line + 2, end); // the character after the CR belongs to the line end
    }
}

bool NDataLoader::FindDataBegin(int32_t linesToSkip)
{
    for (; at < end; SkipLines(1))
        if (LineStartsWith(u"<data>") || LineStartsWith(u"[data]"))
        {
            SkipLines(1 + linesToSkip);
            dataBegun = true;
            return true;
        }
    return false;
}

bool NDataLoader::FindLine(std::u16string_view key, int32_t linesToSkip)
{
    for (; at < end; SkipLines(1))
        if (LineStartsWith(key))
        {
            SkipLines(1 + linesToSkip);
            dataBegun = true;
            return true;
        }
    return false;
}

bool NDataLoader::ExpectLine(std::u16string_view key, int32_t linesToSkip)
{
    SkipLines(1);
    if (at >= end || !LineStartsWith(key))
        return false;
    SkipLines(1 + linesToSkip);
    dataBegun = true;
    return true;
}

bool NDataLoader::BeginRow()
{
    if (!dataBegun && !FindDataBegin())
        return false;
    if (at >= end)
        return false;
    if (*at == u'<' && LineStartsWith(u"<end>"))
    {
        end = at;
        return false;
    }
    return true;
}
