// The icon, text and behaviour of every status effect.
#pragma once

#include "game/char/StatusFlags.h"

#include <string_view>
#include <vector>

struct StatusPicture
{
    enum Behaviour : uint32_t
    {
        NoAttack = 1,
        NoBeAttack = 2,
        NoMagic = 4,
        NoBeMagic = 8,
        DrawHealthBar = 16,
        NoUserControl = 32,
        DamageDivide = 64,
        Mirror = 128,
    };

    StatusFlags mask;
    const char16_t* name = nullptr;
    int32_t number = 0;
    int32_t text = 0; // of the magic table
    int32_t effect = 0;
    int32_t smoke = 0;
    uint32_t behaviour = 0;
    int32_t value = -1; // its icon's cell
};

class cltStatusPictureTable
{
public:
    cltStatusPictureTable();
    bool Load(); // later than the rest: it needs the effects

    // Up to `max` entries that share an effect with the flags; answers how many.
    int32_t FindStatusEntriesByFlags(const StatusFlags& flags, const StatusPicture** out, int32_t max) const;
    StatusFlags FindMask(const char16_t* name) const;
    int32_t FindIndex(const StatusFlags& mask) const; // -1 none
    const char16_t* GetText(const StatusFlags& mask) const;

private:
    std::vector<StatusPicture> pictures;
};

uint32_t ParseStatusBehaviour(std::u16string_view names); // joined by plus signs
