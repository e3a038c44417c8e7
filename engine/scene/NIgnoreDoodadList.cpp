/*
 * Keeps the numbers of doodads to be hidden and pointers to those in the scene, and culls their
 * models on demand. Load must come before the doodads do, since OnDoodad looks up each number as a
 * model arrives and nothing goes back over earlier ones. The pointers are not owned.
 */
#include "engine/scene/NIgnoreDoodadList.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "engine/scene/NDoodadInstObject.h"
#include "platform/File.h"

#include <cstdlib>
#include <cstring>
#include <string>

static constexpr uint16_t kVersion = 256;
static constexpr size_t kLargestFile = 1 << 20;

void NIgnoreDoodadList::Clear()
{
    ids.clear();
    doodads.clear();
}

bool NIgnoreDoodadList::Load(std::string_view path)
{
    Clear();
    const auto bytes = platform::ReadFile(ToUtf16(path), kLargestFile);
    if (!bytes)
        return false; // most maps have none
    if (path.ends_with(".igt") || path.ends_with(".IGT"))
        ReadText(*bytes);
    else if (!ReadBinary(*bytes))
    {
        LogWarning("%s: not a list of doodads of version %d", path, kVersion);
        return false;
    }
    return true;
}

// The version, the count, and the numbers.
bool NIgnoreDoodadList::ReadBinary(std::string_view bytes)
{
    uint16_t version = 0;
    uint32_t count = 0;
    constexpr size_t kHead = sizeof(version) + sizeof(count);
    if (bytes.size() < kHead)
        return false;
    std::memcpy(&version, bytes.data(), sizeof(version));
    std::memcpy(&count, bytes.data() + sizeof(version), sizeof(count));
    // Dividing the bytes that are left avoids an overflow with a huge count: 18 bytes leave 12
    // after the head, so 3 numbers at most. No number has been added yet when this fails.
    if (version != kVersion || count > (bytes.size() - kHead) / sizeof(int32_t))
        return false;
    for (size_t i = 0; i < count; i++)
    {
        int32_t id;
        std::memcpy(&id, bytes.data() + kHead + i * sizeof(id), sizeof(id));
        ids.insert(id);
    }
    return true;
}

// A number a line; slashes begin notes, an asterisk the end.
void NIgnoreDoodadList::ReadText(std::string_view text)
{
    while (!text.empty() && text[0] != '*')
    {
        const size_t end = std::min(text.find('\n'), text.size());
        if (text[0] != '/')
            ids.insert(std::atoi(std::string(text.substr(0, end)).c_str()));
        // The last line may lack its line break; without the limit this would cut past the end.
        text.remove_prefix(std::min(end + 1, text.size()));
    }
}

void NIgnoreDoodadList::OnDoodad(NDoodadInstObject& doodad)
{
    if (!doodad.GetModel() || !ids.contains(int32_t(doodad.GetId())))
        return;
    doodads.insert(&doodad);
    // Late arrivals follow the switch as it stands.
    if (hide)
        doodad.GetModel()->SetCulled(true);
}

// Must be called before the doodad is destroyed, or SetHide would follow a dead pointer.
void NIgnoreDoodadList::Forget(NDoodadInstObject& doodad)
{
    ids.erase(int32_t(doodad.GetId()));
    doodads.erase(&doodad);
}

void NIgnoreDoodadList::SetHide(bool on)
{
    hide = on;
    for (const NDoodadInstObject* doodad : doodads)
        if (doodad->GetModel())
            doodad->GetModel()->SetCulled(on);
}
