// The hero's house: what the tables, the map and the demo's server know of it.
#pragma once

#include <cstdint>
#include <span>

namespace demo
{
    inline constexpr int32_t kHomeMap = 2, kManorMap = 171; // the manor has a room more
    inline constexpr int32_t kHomeBlocks = 3;               // a side; the house stands in the middle

    struct HomePiece
    {
        int32_t code; // of the kind of furniture; its item has the same number
        int32_t decoration;
        const char16_t* table; // of its items
        const char16_t* model; // or the picture of a cover
        int32_t icon, price;
        const char16_t *spaces, *behaviors, *storage, *properties;
        int16_t variantOf = 0, variant = 0; // its item is one of several with the same number

        int16_t GetItem() const { return variantOf ? variantOf : int16_t(code); }
    };

    std::span<const HomePiece> GetHomePieces();
    const HomePiece* FindHomePiece(int32_t item, int32_t variant); // null: no furniture
    const HomePiece& GetHomePiece(int32_t code);

    enum HomeCode : int16_t
    {
        kHerbBed = 253, // one of the numbers that gardens have
        kBed = 401,
        kChair,
        kSettle,
        kTable,
        kChest,
        kBookcase,
        kLantern,
        kVase,
        kPlant,
        kPainting,
        kRug,
        kPostBox,
        kSupperTable = 425,
        kWonderTree = 435,
        kBluePaper = 421,
        kRosePaper,
        kGreenPaper,
        kRedTiles = 431,
        kBlueTiles,
        kPaintedChair = 441,
    };

    // What stands there at the beginning: on a surface of the house, in the house's own measure (40 to a metre).
    struct HomePlace
    {
        HomeCode piece;
        const char16_t* space;
        float x = 0, y = 0, z = 0, turn = 0;
    };
    inline constexpr HomePlace kHomePlaces[] = {
        { kBed, u"HFLOOR02", 222, 90, 1.5f },
        { kRug, u"HFLOOR01", -120, 20, 1.5f },
        { kTable, u"HFLOOR01", -40, 60, 1.5f },
        { kChair, u"HFLOOR01", -40, 26, 1.5f, 3.1416f },
        { kSettle, u"HFLOOR01", -170, 96, 1.5f },
        { kChest, u"HFLOOR02", 100, 110, 1.5f },
        { kBookcase, u"HFLOOR01", 26, 126, 1.5f },
        { kPlant, u"HFLOOR01", -238, -118, 1.5f },
        { kPainting, u"HWALL01", -110, 139.2f, 62 },
        { kPostBox, u"HFLOOR01", -40, -120, 1.5f, 3.1416f },
        { kHerbBed, u"HFLOOR02", 190, -80, 1.5f },
        { kSupperTable, u"HFLOOR01", -140, -105, 1.5f },
        { kWonderTree, u"HFLOOR02", 100, -120, 1.5f },
        { kRosePaper, u"HWALLPAPER02" },
    };
    inline constexpr HomeCode kHomeStore[] = { kLantern, kVase, kChair, kPaintedChair, kBluePaper, kRedTiles };

    inline constexpr int32_t kCottageItem = 26265, kManorItem = 26275; // houses, as items
    inline constexpr int32_t kFeast = 325;                             // a dish for a supper

    // The piece of the map that the house is, as its surfaces are called after it.
    inline constexpr int32_t kHomeDoodad = 100'000'000 + 96 * 10'000 + 96;
    inline constexpr const char16_t* kHomeSpaces = u"##10_100960096:";
}
