/*
 * Keeps effect names in a table by number; unknown numbers read as empty.
 */
#include "engine/char3d/N3DCEffectIndex.h"

void N3DCEffectIndex::SetEntry(int32_t index, const char* effect)
{
    if (index < 0 || index > 10'000 || !effect)
        return;
    // Entry 12 makes 22 slots, so GetCount also counts unused ones.
    if (size_t(index) >= names.size())
        names.resize(size_t(index) + 10);
    names[size_t(index)] = effect;
}

const std::string& N3DCEffectIndex::GetEntry(int32_t index) const
{
    static const std::string none;
    return index >= 0 && size_t(index) < names.size() ? names[size_t(index)] : none;
}
