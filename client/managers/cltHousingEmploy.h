// What is particular to one kind of employee.
#pragma once

#include <cstdint>

class cltHousingEmploy
{
public:
    explicit cltHousingEmploy(int32_t kind) : kind(kind) {}
    virtual ~cltHousingEmploy() = default;
    int32_t GetKind() const { return kind; }

private:
    int32_t kind;
};
