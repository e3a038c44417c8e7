// What each buff kind is: the item that grants it, its text, its rules.
#pragma once

#include <array>
#include <cstdint>

class cltPersonInfoChild;

enum BuffKindNumber : int32_t
{
#define BUFF_KIND(kind, key, item, text, flags, group, area) BUFF_##key = kind,
#include "game/char/BuffKinds.inc"
#undef BUFF_KIND
};

struct BuffKind
{
    enum Flag : uint32_t
    {
        Suspendable = 1,
        Counter = 2, // backed by a counter of the person
        CounterText = 4,
        WarItem = 8,
        MapBound = 16,
        InDays = 32,
        CountInTooltip = 64,
        Grouped = 128, // kinds of one group exclude each other
        Hidden = 256,
    };

    char16_t name[50] = {};
    int32_t itemUnique = 0;
    int32_t text = 0; // of the interface table
    uint32_t flags = 0;
    int32_t group = 0;
    int32_t eventArea = 42;
};

class cltBuffKindTable
{
public:
    static constexpr int32_t kKinds = 215; // also stands for no kind

    cltBuffKindTable();

    const BuffKind* GetEntry(int32_t kind) const;
    void SetEntry(int32_t kind, const BuffKind& entry);
    int32_t FindKindByName(const char16_t* name) const; // 215 none
    static bool IsKindValid(int32_t kind) { return kind >= 0 && kind < kKinds; }
    int32_t GetItemUnique(int32_t kind) const; // -1 invalid
    const char16_t* GetNameText(int32_t kind) const;
    bool HasFlag(int32_t kind, uint32_t mask) const;
    int32_t GetGroup(int32_t kind) const;                                           // 6 none
    static int32_t GetCounterValue(int32_t kind, const cltPersonInfoChild& person); // -1 without a counter
    static int32_t ItemLevelDownOf(int32_t kind);
    int32_t GetEntryValue(int32_t kind, uint32_t key) const { return HasFlag(kind, key); }
    static int32_t GetDisplayValue(int32_t value) { return value; }

    // For the buff dialogs.
    bool ShowBuffTooltip(int32_t kind, const cltPersonInfoChild& person, char16_t (&text)[1024]) const;
    // Its name, and how long or how often it still works.
    bool FillBuffListLine(int32_t kind, const cltPersonInfoChild& person, bool withTime, char16_t (&name)[256],
        char16_t (&rest)[128]) const;

private:
    std::array<BuffKind, kKinds> kinds;
};

int32_t GetBuffEffectNumber(int32_t kind); // 112 none
