// The nations that the server reports, and who is at war with whom.
#pragma once

#include "core/Lifetime.h"
#include "game/community/NationMessages.h"
#include "net/TextField.h"

#include <array>
#include <cstdint>

struct NationRecord
{
    NationId id; // none: empty
    TextField<20> name;
    NationId atWarWith;
    NationId enemies[100];
};
static_assert(sizeof(NationRecord) == 448);

struct AllNations // GAMEMSG_RESPONSE_ALLNATIONINFO, unpacked
{
    enum Kind : int16_t
    {
        kOne, // the first record, for the slot
        kAll,
    };
    int16_t kind = kOne, slot = 0;
    NationRecord nations[100];
    int16_t warStart = -1, warLength = -1;
};

class NationTable
{
public:
    static constexpr int32_t kMaxNations = 100;

    MyNationInfo& GetOwn() { return own; } // of the player's guild
    const MyNationInfo& GetOwn() const { return own; }
    std::u16string_view GetName(NationId id) const;        // empty when unknown
    NationId FindIdByName(std::u16string_view name) const; // none when unknown
    bool IsAtWar(NationId id) const;
    bool IsAtWar(NationId first, NationId second) const;
    bool IsWarTime() const;   // the hours of war, on their weekday
    bool IsBeforeWar() const; // relations may still change

    void SetNation(const NationRecord& record, int32_t slot);
    void SetWarHours(int16_t start, int16_t length);
    void ChangeRelation(NationId id, NationId other, bool atWar);
    void EndWarOf(NationId id);
    void ClearRelations();

private:
    NationRecord* Find(NationId id);
    const NationRecord* Find(NationId id) const { return const_cast<NationTable*>(this)->Find(id); }

    std::array<NationRecord, kMaxNations> nations;
    MyNationInfo own;
    int16_t warStart = -1, warLength = -1;
    Lives ofNation{ LivesFor::Nation, own };
    Lives ofHero{ LivesFor::Hero, *this };
};

int64_t GetNationFee(); // of founding one; it grows with the game's years
