#include "base/NTextManager2.h"

#include "base/NDataReader.h"
#include "core/Case.h"
#include "core/Format.h"
#include "core/Log.h"

#include <algorithm>

void NTextManager2::TextGroup::Read(NDataReader& reader)
{
    if (!reader.BeginSection(u"Table"))
        return;
    for (; !reader.IsEnd(); reader.NextLine())
    {
        const std::vector<std::u16string_view> cells = reader.GetRowColumns();
        const auto cell = [&](int32_t column)
        { return size_t(column) < cells.size() ? cells[size_t(column)] : std::u16string_view(); };
        if (!cells.empty())
            SetText(cell(keyColumn), cell(textColumn));
    }
}

bool NTextManager2::TextGroup::LoadFile(std::u16string_view path)
{
    if (std::ranges::none_of(files, [&](auto& file) { return EqualNoCase(file, path); }))
        files.emplace_back(path);
    NDataReaderW reader;
    if (!reader.Load(path))
        return false;
    Read(reader);
    return true;
}

bool NTextManager2::TextGroup::LoadFromContext(std::u16string_view table)
{
    if (table.empty())
        return false;
    NDataReaderW reader;
    reader.LoadFromText(table);
    Read(reader);
    return true;
}

void NTextManager2::TextGroup::SetText(std::u16string_view key, std::u16string_view text)
{
    texts.insert_or_assign(std::u16string(key), text);
}

const char16_t* NTextManager2::TextGroup::GetText(std::u16string_view key) const
{
    const auto found = texts.find(std::u16string(key));
    if (found != texts.end())
        return found->second.c_str();
    LogWarning("notext! TextKey: \"%s\" - (Group: %s (texts:%d))", key, name, GetTextCount());
    return u"";
}

bool NTextManager2::TextGroup::Reload()
{
    texts.clear();
    bool complete = true;
    for (const auto& file : files)
        complete &= LoadFile(std::u16string(file));
    return complete;
}

NTextManager2::TextGroup* NTextManager2::FindGroup(std::u16string_view name)
{
    const auto found = std::ranges::find_if(groups, [&](auto& group) { return EqualNoCase(group.name, name); });
    return found == groups.end() ? nullptr : &*found;
}

bool NTextManager2::AddGroup(std::u16string_view name)
{
    if (FindGroup(name))
        return false;
    groups.emplace_back(name);
    return true;
}

void NTextManager2::SetColumns(int32_t key, int32_t text)
{
    keyColumn = key;
    textColumn = text;
}

void NTextManager2::ReadGroupList(NDataReader& reader)
{
    std::u16string group, file;
    if (reader.BeginSection(u"Table"))
        for (; !reader.IsEnd(); reader.NextLine())
            if (reader.ReadRow(group, file) && !LoadGroupFile(group, file))
                LogWarning("NTextManager2::LoadFromGroupListContext Failed! - TextGroup(%s: %s)", group, file);
}

bool NTextManager2::LoadFromGroupList(std::u16string_view path)
{
    NDataReaderW reader;
    if (!reader.Load(path))
        return false;
    ReadGroupList(reader);
    return true;
}

bool NTextManager2::LoadFromGroupListContext(std::u16string_view table)
{
    if (table.empty())
        return false;
    NDataReaderW reader;
    reader.LoadFromText(table);
    ReadGroupList(reader);
    return true;
}

bool NTextManager2::LoadGroupFile(std::u16string_view group, std::u16string_view path)
{
    TextGroup* const found = FindGroup(group);
    return found && found->LoadFile(path);
}

bool NTextManager2::LoadGroupFromContext(std::u16string_view group, std::u16string_view table)
{
    TextGroup* const found = FindGroup(group);
    return found && found->LoadFromContext(table);
}

const char16_t* NTextManager2::GetText(std::u16string_view group, std::u16string_view key)
{
    TextGroup* const found = FindGroup(group);
    return found ? found->GetText(key) : nullptr;
}

const char16_t* NTextManager2::GetTextById(std::u16string_view group, int32_t id)
{
    return GetText(group, Format(u"%d", id));
}

bool NTextManager2::SetText(std::u16string_view group, std::u16string_view key, std::u16string_view text)
{
    TextGroup* const found = FindGroup(group);
    if (found)
        found->SetText(key, text);
    return found;
}

bool NTextManager2::SetTextById(std::u16string_view group, int32_t id, std::u16string_view text)
{
    return SetText(group, Format(u"%d", id), text);
}

bool NTextManager2::ReloadGroup(std::u16string_view group)
{
    TextGroup* const found = FindGroup(group);
    return found && found->Reload();
}

bool NTextManager2::Reload()
{
    bool complete = true;
    for (TextGroup& group : groups)
        if (!group.Reload())
        {
            LogWarning("NTextManager2::Reload() - Failed! : %s", group.name);
            complete = false;
        }
    return complete;
}

int32_t NTextManager2::GetTextCount() const
{
    int32_t sum = 0;
    for (const TextGroup& group : groups)
        sum += group.GetTextCount();
    return sum;
}
