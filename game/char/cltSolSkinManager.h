// Skins that mercenaries can wear: kinds of characters whose look they take. The player owns them for a time, and their
// sockets make the wearer stronger.
#pragma once

#include "core/Lifetime.h"
#include "game/common/PackedTime.h"
#include "game/community/CorpsOptions.h"

#include <cstdint>
#include <map>
#include <set>
#include <vector>

struct SolSkin
{
    int32_t kind = 0;
    int32_t item = 0;               // that stands for it
    std::set<int32_t> allowedKinds; // of the mercenaries who may wear it
    int32_t sockets = 0;            // up to 3; 0 none, below 0 they are not spoken of
    int32_t bonuses = 0;            // what its sockets can get
};

struct OwnedSkin
{
    int32_t skin = 0;
    HourPeriod period;
    CorpsOptions options;
};
static_assert(sizeof(OwnedSkin) == 36);

struct SkinOptionCost // one way of filling the sockets anew
{
    int32_t option = 0;
    int32_t item = 0;
    int32_t counts[CorpsOptions::kSockets] = {}; // by how many sockets are locked
};

class cltSolSkinManager
{
public:
    cltSolSkinManager(); // reads the tables

    const SolSkin* GetSkinInfo(int32_t skin) const;     // by kind; null when there is none
    bool CanWearSkin(int32_t kind, int32_t skin) const; // skin 0 is the own look
    void RemoveSkin(int32_t skin);
    std::vector<const SolSkin*> GetSkinList(int32_t kind) const; // that a mercenary of that kind may wear
    std::u16string GetStatText(int32_t skin) const;

    int32_t GetOptionCount() const { return int32_t(optionCosts.size()); }
    const SkinOptionCost* GetOptionCost(int32_t option) const; // by its place; null outside

    // The player's own
    void SetOwned(std::span<const OwnedSkin> list);
    void AddOwned(int32_t skin, const HourPeriod& period); // or a longer time for one that he has
    void SetOptions(int32_t skin, const CorpsOptions& options);
    const OwnedSkin* FindOwned(int32_t skin) const;
    const OwnedSkin* FindUsable(int32_t skin) const; // whose time is not over
    int32_t GetBonus(int32_t skin, int32_t kind) const;

private:
    void LoadSkins();
    void LoadSocketItems();
    void LoadBonuses();

    std::map<int32_t, SolSkin> skins;
    std::vector<SkinOptionCost> optionCosts;
    std::map<int32_t, std::vector<CorpsBonus>> bonuses; // by their group
    std::map<int32_t, OwnedSkin> owned;
    Lives ofHero{ LivesFor::Hero, owned };
};
