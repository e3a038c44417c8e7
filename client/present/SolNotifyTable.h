// Pictures of mercenaries for notices, by kind or class.
#pragma once

#include <cstdint>

class cltKindInfo;

struct SolNotifyImage
{
    char16_t path[256] = {};
    int32_t titleText = 0, descriptionText = 0;
    int32_t variant = 0, number = 0, icon = 0;
    int32_t cropX = -1, cropY = -1;
    int32_t gender = -1; // 1 male, 0 female, -1 either
};

class SolNotifyTable
{
public:
    SolNotifyImage* FindImageForKind(const cltKindInfo* kind);
    SolNotifyImage* FindImage(uint64_t classMask, int32_t variant, int32_t gender = -1);
};
