// Skins that mercenaries can wear: kinds of characters whose look they take.
#pragma once

#include <cstdint>
#include <map>
#include <set>
#include <vector>

class cltPersonInfoChild;

struct SolSkin
{
    int32_t kind = 0;
    int32_t value = 0;
    std::set<int32_t> allowedKinds; // of the mercenaries who may wear it
    int32_t grade = 0;              // 0..3
    int32_t count = 0;              // how many of it there are; 0 none left, below 0 no limit
};

class cltSolSkinManager
{
public:
    cltSolSkinManager(); // reads the tables

    const SolSkin* GetSkinInfo(int32_t skin) const;     // by kind; null when there is none
    bool CanWearSkin(int32_t kind, int32_t skin) const; // skin 0 is the own look
    void RemoveSkin(int32_t skin);
    int32_t GetSkinValue(int32_t skin, int32_t value) const;
    void GetSkinList(const cltPersonInfoChild* person, int32_t kind, std::vector<int32_t>& skins) const;
    int32_t GetOptionCount(int32_t skin) const;
    int64_t GetOptionCost(int32_t skin, int32_t option) const;

private:
    void LoadSkins();
    void LoadSocketItems();

    struct SocketItem
    {
        int32_t values[5];
    };
    std::map<int32_t, SolSkin> skins;
    std::vector<SocketItem> socketItems;
};
