/*
 * Loads the path areas from a table and finds them by number; the free functions work on one list
 * shared by the program. Load comes first, then LocalizeTexts once, because it overwrites the keys
 * it looks up. Pointers to areas hold only until the next Load.
 */
#include "engine/scene/PathAreaList.h"

#include "base/NTextManager.h"
#include "base/ReadAngleSection.h"
#include "core/Format.h"
#include "core/Utf.h"

#include <algorithm>

PathAreaList& GetPathAreaList()
{
    static PathAreaList list;
    return list;
}

const PathArea* PathAreaList::FindArea(int32_t id) { return GetPathAreaList().Find(id); }

bool GetAreaText(uint32_t id, char16_t (&out)[256])
{
    const PathArea* area = PathAreaList::FindArea(int32_t(id));
    if (area)
        CopyText(out, std::size(out), area->text);
    return area != nullptr;
}

bool LocalizePathAreas(NTextManager* texts) { return GetPathAreaList().LocalizeTexts(texts); }

bool PathAreaList::Load(const char* folder, const char* file)
{
    areas.clear();
    int32_t id = 0, kind = 0;
    char16_t name[64] = {}, text[256] = {};
    HexCell colour{};
    return ReadAngleSection(
        Format(u"%s\\%s", folder, file), u"Data",
        [&]
        {
            // The colour holds red in its highest byte: 0xFF8000 gives 1, 0.502 and 0.
            const auto part = [&](int32_t shift) { return float(colour.value >> shift & 0xFF) / 255; };
            // Number 0 is not kept, so looking it up finds nothing.
            if (id != 0)
                areas.push_back({ id, kind, name, text, { part(16), part(8), part(0) } });
        },
        id, kind, name, text, colour);
}

bool PathAreaList::LocalizeTexts(NTextManager* texts)
{
    // Leaves room for the closing zero in the 256 characters of GetAreaText.
    constexpr size_t kLongest = 255;
    if (!texts)
        return false;
    for (PathArea& area : areas)
        area.text = std::u16string(texts->GetTextOrEmpty(area.text)).substr(0, kLongest);
    return true;
}

const PathArea* PathAreaList::Find(int32_t id) const
{
    const auto found = std::find_if(areas.begin(), areas.end(), [&](const PathArea& area) { return area.id == id; });
    return found == areas.end() ? nullptr : &*found;
}
