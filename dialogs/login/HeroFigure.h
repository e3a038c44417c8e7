// The looks that a player picks for his hero, by their places in the lists of the edition, and as the numbers that
// servers and models know.
#pragma once

#include <cstdint>

struct CharListEntry;
struct cltCharAppearance;

int32_t CountHeroLooks(int32_t list, int32_t kind); // of ShapePartList: how many a kind may choose from

struct HeroFigure
{
    int32_t face = 0, hair = 0, colour = 0, body = 0; // places in the lists

    static HeroFigure DefaultFor(int32_t kind);
    cltCharAppearance MakeAppearance(int32_t kind) const; // dressed as new heroes of the kind are
    void WriteTo(CharListEntry& entry) const;
};
