// What item dialogs ask the server to do with an item.
#pragma once

#include <cstddef>
#include <cstdint>

inline constexpr uint16_t kRequestItem = 2759;

struct ItemRequestBody
{
    uint8_t kind = 0;
    uint8_t value = 0;
    uint8_t unused2[2] = {};
    int32_t id = 0;
    int32_t count = 0;
    int32_t a = 2, b = -1, c = -1;
    int32_t flag = 0; // 0 or 1
};
static_assert(offsetof(ItemRequestBody, id) == 4);
static_assert(sizeof(ItemRequestBody) == 28);
