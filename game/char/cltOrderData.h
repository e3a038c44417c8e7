// A command that a character carries out over several frames. The builders of Orders.h fill it.
#pragma once

#include "core/WhoIds.h"

#include <cstddef>
#include <cstdint>
#include <cstring>

struct cltOrderTarget
{
    // Null clears the target instead of keeping the old one.
    void CopyFrom(const cltOrderTarget* source) { *this = source ? *source : cltOrderTarget(); }

    int32_t id = 0;
    int16_t x = 0, y = 0;
};
static_assert(sizeof(cltOrderTarget) == 8);

// The values have gaps, such as 4, 7 and 32. Of the acts 9 to 24 only the ends are named, so a
// `switch` over the names misses those between.
enum class OrderKind : uint8_t
{
    None = 0,
    Wait = 1, // the empty order
    Stop = 2,
    Seat = 3,
    StandUp = 5,
    Sleep = 6,
    WakeUp = 8,
    FirstAct = 9, // … 24
    LastAct = 24,
    SolWait = 25,
    SolGetPresent = 26,
    Stop2 = 27,
    Move = 28,
    Rush = 29,
    Attack = 30,
    Order31 = 31,
    Follow = 33,
    Die = 34,
    Dead = 35,
    Magic = 36,
    Order37 = 37,
    MoveAndFinish = 38,
    BeHit = 39,
    Evade = 40,
    ActOnFallen = 42,
    AttackObject = 43,
    IntoShip = 44,
    OutOfShip = 45,
    TrapPlant = 46,
    TrapCancel = 47,
    TrapSuccess = 48,
    Guard = 49,
    MagicAgain = 51,
};

struct cltOrderData
{
    void Init() { *this = cltOrderData(); }
    // Unlike Init, which leaves the empty order Wait, this leaves None, for which IsEmpty is
    // false.
    void Clear()
    {
        Init();
        kind = OrderKind::None;
    }
    // Wipes the parameters, so SetParameter must come after it. `carried` and `spare` keep their
    // bytes.
    void Set(OrderKind newKind, uint8_t newFlag, const cltOrderTarget* newTarget = nullptr)
    {
        kind = newKind;
        flag = newFlag;
        std::memset(parameters, 0, sizeof parameters);
        target.CopyFrom(newTarget);
    }
    void InitFrom(const cltOrderData& other) { *this = other; }
    bool IsEmpty() const { return kind == OrderKind::Wait; }

    // Each kind lays out its parameters in its own way: see Orders.cpp.
    template <class T>
    T Parameter(size_t offset) const
    {
        // Copying bytes allows any alignment. The caller must keep offset + sizeof(T) within 20:
        // four bytes fit at 16 at the latest.
        T value;
        std::memcpy(&value, parameters + offset, sizeof value);
        return value;
    }
    template <class T>
    void SetParameter(size_t offset, T value)
    {
        std::memcpy(parameters + offset, &value, sizeof value);
    }

    OrderKind kind = OrderKind::Wait;
    uint8_t flag = 0; // 1: does not replace an order that waits
    uint8_t spare[2] = {};
    std::byte parameters[20] = {};
    std::byte carried[20] = {};
    cltOrderTarget target;
};
// 4 bytes of head, twice 20 and a target of 8.
static_assert(sizeof(cltOrderData) == 52);

struct QueuedOrder
{
    cltOrderData order;
    CharId giver;
};
static_assert(sizeof(QueuedOrder) == 56);
