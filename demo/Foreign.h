// How a server of others differs. They speak the same protocol, but their world is large and busy: their numbers are
// high and have gaps, their clock shows another day, their data come in pieces of any length. With
// ServerConfig::foreign this server does all of it, so that a play shows what the client owes to the demo alone.
//
// Rules write short numbers. What a client hears is made here, where a number is given out:
//
//     constexpr Given<GuildId> kLanterns{ 7 };       // a constant; it becomes a GuildId wherever one is wanted
//     letter.id = GiveNumber<int32_t>(++lastLetter); // one after the other
#pragma once

#include "core/SysTime.h"
#include "core/WhoIds.h"

#include <cstdint>
#include <type_traits>

namespace foreign
{
    void Set(bool on); // before anybody is given a number
    bool IsOn();

    SysTime Now();               // by the server's clock
    int64_t Rich(int64_t money); // what costs so much here costs thousands of millions there; 0 stays

    // Below the top, in no order and with gaps; each number has one of its own. `spread` is a prime above them all.
    constexpr int64_t Scatter(int64_t number, int64_t top, int64_t spread)
    {
        constexpr int64_t stride = 7'919;
        return top - number * stride % spread;
    }
}

template <class Id>
Id GiveNumber(int64_t number) // 0 and below stay: nobody
{
    using foreign::Scatter;
    constexpr int64_t few = 997, many = 1'000'003; // that can be given out
    if (foreign::IsOn() && number > 0)
    {
        if constexpr (std::is_same_v<Id, CharId>)
        {
            constexpr int32_t lastPlayer = 3'499, lastCreature = 21'999, creatures = 18'481;
            number = number <= lastPlayer ? Scatter(number, lastPlayer, few)
                                          : Scatter(number - lastPlayer, lastCreature, creatures);
        }
        else if constexpr (sizeof(Id) == sizeof(int64_t)) // whoever keeps one half of it takes all for the same
            number = Scatter(number, INT32_MAX, many) << 32 | 1;
        else if constexpr (sizeof(Id) == sizeof(int16_t) || std::is_same_v<Id, NationId>) // in some messages two bytes
            number = Scatter(number, INT16_MAX, few);
        else
            number = Scatter(number, INT32_MAX, many);
    }
    if constexpr (std::is_arithmetic_v<Id>)
        return Id(number);
    else
        return Id{ int32_t(number) };
}

template <class Id>
class Given
{
public:
    constexpr Given(int32_t number) : number(number) {}
    constexpr Given(const Given& other) : number(other.number) {} // as it is it is no part of a message
    operator Id() const { return GiveNumber<Id>(number); }
    operator Short<Id>() const requires(!std::is_arithmetic_v<Id>) { return Id(*this); }
    int32_t Value() const { return Id(*this).value; }

private:
    int32_t number;
};
