// Marks on the ground where the own character is sent; gone when it stops.
#pragma once

#include <cstdint>
#include <memory>

class _MoveMark
{
public:
    _MoveMark();
    ~_MoveMark();

    void Show(int32_t x, int32_t y); // in place of the last one
    void Clear();
    void Action(); // once a frame

private:
    struct Inner;
    std::unique_ptr<Inner> inner;
};
