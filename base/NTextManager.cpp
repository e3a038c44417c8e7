#include "base/NTextManager.h"

#include "base/TableText.h"
#include "core/Log.h"

#include <algorithm>

// The number that a key stands for; -1 when it is not written as a plain one.
static int32_t KeyNumber(std::u16string_view key, int32_t limit)
{
    if (key.empty() || key.size() > 9 || (key[0] == u'0' && key.size() > 1))
        return -1;
    int32_t number = 0;
    for (const char16_t c : key)
    {
        if (c < u'0' || c > u'9')
            return -1;
        number = number * 10 + (c - u'0');
    }
    return number < limit ? number : -1;
}

void NTextManager::Add(std::u16string_view key, uint32_t text)
{
    uint32_t* place;
    if (const int32_t number = KeyNumber(key, kMaxNumber); number < 0)
        place = &names[std::u16string(key)];
    else
    {
        if (size_t(number) >= numbers.size())
            numbers.resize(std::max(size_t(number) + 1, std::min(numbers.size() * 2, size_t(kMaxNumber))));
        place = &numbers[size_t(number)];
    }
    count += *place == 0;
    *place = text; // a later line wins
}

bool NTextManager::Load(std::u16string_view path, int32_t textColumn)
{
    TableText file;
    if (!file.Load(path, TableText::Form::Wide))
        return false;
    const char16_t* at = file.Begin();
    const char16_t* const end = file.End();

    texts.reset(new char16_t[size_t(end - at) + 2]);
    texts[0] = 0;
    numbers.clear();
    names.clear();
    count = 0;
    hasKeylessText = false;

    uint32_t written = 1;
    std::u16string_view key;
    int32_t column = 0;
    for (const char16_t* field = at; at < end; ++at)
    {
        if (*at != u'\t' && *at != u'\r')
            continue;
        const std::u16string_view cell(field, size_t(at - field));
        if (column == 0 && *at == u'\t')
            key = cell.starts_with(u'\n') ? cell.substr(1) : cell;
        hasKeylessText |= column == textColumn && !cell.empty() && key.empty();
        if (column == textColumn && !cell.empty() && !key.empty())
        {
            Add(key, written);
            for (size_t i = 0; i < cell.size(); i++)
            {
                if (cell[i] == u'\\' && i + 1 < cell.size() && cell[i + 1] == u'r')
                {
                    texts[written++] = u'\r';
                    texts[written++] = u'\n';
                    i++;
                }
                else if (cell[i] != u'"')
                    texts[written++] = cell[i];
            }
            texts[written++] = 0;
        }
        if (*at == u'\t')
        {
            ++column;
            field = at + 1;
        }
        else
        {
            column = 0;
            key = {};
            field = ++at + 1; // the character after the CR belongs to the line end
        }
    }
    if (column)
        LogWarning("%s: its last line does not end; was the file cut?", path);
    return true;
}

const char16_t* NTextManager::FindText(int32_t number) const
{
    if (number < 0 || number >= kMaxNumber)
        return FindText(Format(u"%d", number));
    return size_t(number) < numbers.size() && numbers[size_t(number)] ? &texts[numbers[size_t(number)]] : nullptr;
}

const char16_t* NTextManager::FindText(std::u16string_view key) const
{
    if (const int32_t number = KeyNumber(key, kMaxNumber); number >= 0)
        return FindText(number);
    const auto found = names.find(std::u16string(key));
    return found == names.end() ? nullptr : &texts[found->second];
}

const char16_t* NTextManager::GetTextOrEmpty(std::u16string_view key) const
{
    const char16_t* const text = FindText(key);
    return text ? text : u"";
}
