// Skins that mercenaries can wear.
#pragma once

#include <cstdint>
#include <vector>

class cltPersonInfoChild;
struct SolSkin;

class cltSolSkinManager
{
public:
    const SolSkin* GetSkinInfo(int32_t skin) const;
    bool CanWearSkin(int32_t kind, int32_t skin) const;
    void RemoveSkin(int32_t skin);
    int32_t GetSkinValue(int32_t skin, int32_t value) const;
    void GetSkinList(const cltPersonInfoChild* person, int32_t kind, std::vector<int32_t>& skins) const;
    int32_t GetOptionCount(int32_t skin) const;
    int64_t GetOptionCost(int32_t skin, int32_t option) const;
};
