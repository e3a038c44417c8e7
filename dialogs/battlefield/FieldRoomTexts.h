// What several windows tell of the battlefield that the player may join.
#pragma once

#include "ui/DialogForm.h"

#include <cstdint>
#include <string>

struct BFApplyInfo;
struct BFProduct;
struct BFUpgrade;

bool HasFieldMap(); // a field for eight teams has none
std::u16string GetFieldMapName();
std::u16string DescribeFieldRoom(const BFApplyInfo& status); // who is in, and who may come
int32_t GetFieldCapacity();                                  // fighters of a team
std::u16string DescribeProduct(const BFProduct& product);    // and what it costs
std::u16string DescribeUpgrade(const BFUpgrade& upgrade);    // and what it is good for

// A clock that a server message starts.
struct FieldCountdown
{
    uint32_t duration = 0, start = 0; // milliseconds; start 0: it stands still

    void Start(uint32_t milliseconds);
    uint32_t GetLeft() const;
    std::u16string GetText(TextId text, bool hours) const; // "$hour", "$min", "$sec"
};
