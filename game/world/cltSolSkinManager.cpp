/*
 * Loads the skins and socket items in the constructor and then answers which kind may wear which
 * skin. LoadSkins resolves the keys of a row to kind indexes, stores the row by the skin's kind
 * and lets that kind take over data from its base. The kind table therefore has to be filled
 * before a manager is constructed.
 */
#include "game/world/cltSolSkinManager.h"

#include "base/ReadTable.h"
#include "base/Strings.h"
#include "game/char/Lookups.h"
#include "game/common/KindIndexHash.h"
#include "game/common/Language.h"

#include <algorithm>

cltSolSkinManager::cltSolSkinManager()
{
    LoadSkins();
    LoadSocketItems();
}

void cltSolSkinManager::LoadSkins()
{
    std::u16string key, baseKey, kinds;
    int32_t value, grade, count;
    // The lambda captures the column variables by reference, so each call sees the values that the
    // reader has just put into them.
    const auto add = [&]
    {
        const int32_t skin = KindIndexHash::FindIndex(key.c_str());
        cltKindInfo* const own = FindKindInfo(skin);
        const cltKindInfo* const base = FindKindInfo(KindIndexHash::FindIndex(baseKey.c_str()));
        // A row is dropped when the skin or its base is not a known kind, or when its list of
        // wearers is NULL.
        if (!own || !base || kinds == u"NULL")
            return;
        // Grades above 3 are stored as 3, so a 5 in the table becomes 3.
        SolSkin row{ skin, value, {}, std::min(grade, 3), count };
        std::erase(kinds, u' ');
        // Spaces are gone by now, so "A + B" splits into A and B. A name without a kind index
        // above 0 is skipped, and the rest of the row still counts.
        for (const std::u16string_view part : Split(kinds, u"+"))
            if (const int32_t kind = KindIndexHash::FindIndex(std::u16string(part).c_str()); kind > 0)
                row.allowedKinds.insert(kind);
        // try_emplace keeps the first row when the same skin occurs twice.
        skins.try_emplace(skin, std::move(row));
        own->TakeSkinBase(*base);
    };
    ReadSection(
        LanguagePath(u"SolSkinInfo.ndt"), nullptr, u"SolSkinInfo", add, key, baseKey, value, kinds, grade, count);
}

void cltSolSkinManager::LoadSocketItems()
{
    SocketItem row;
    int32_t(&v)[5] = row.values;
    // Six columns fill five values: the third is read past, so v[2] holds the fourth column.
    ReadSection(
        LanguagePath(u"Item/SolSkinSocketItem.ndt"), nullptr, u"SolSkinSocketItem", [&] { socketItems.push_back(row); },
        v[0], v[1], kSkipCell, v[2], v[3], v[4]);
}

const SolSkin* cltSolSkinManager::GetSkinInfo(int32_t skin) const
{
    const auto found = skins.find(skin);
    return found == skins.end() ? nullptr : &found->second;
}

bool cltSolSkinManager::CanWearSkin(int32_t kind, int32_t skin) const
{
    const cltKindInfo* const info = FindKindInfo(kind);
    if (!info || info->HasAtbFlag(KindFlag::HERO))
        return false;
    const SolSkin* const row = GetSkinInfo(skin);
    // Skin 0 has to pass without a row, as it is the own look. Other skins need a row that lists
    // the kind.
    return skin == 0 || (row && row->allowedKinds.contains(kind));
}

// Destroys the row, so a pointer from GetSkinInfo to this skin must not be used afterwards.
// Pointers to other skins stay valid, as std::map does not move its elements.
void cltSolSkinManager::RemoveSkin(int32_t skin) { skins.erase(skin); }
