// Classes of characters ("CLS_…"), as bits of one mask for each of two variants. Items and skills say by them who may
// use them.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string>

class cltKindInfo;

struct cltClassTypeIndexHashWrap
{
    static void InitClassTypeIndex();
    // The variant is written when the key has one, also for an unknown key.
    static uint64_t GetClassMask(const char16_t* key, int32_t* variant = nullptr);
};

int32_t GetClassTypeVariant(const char16_t* key); // 0, 1; -1 for none
uint64_t GetClassMaskByName(const char16_t* key, int32_t* variant = nullptr);
bool IsOfClass(const cltKindInfo* kind, const char16_t* key);
std::u16string GetClassMaskNames(uint64_t mask, int32_t variant); // joined by slashes; empty: none
std::u16string GetClassName(uint64_t mask, int32_t variant);
uint8_t GetClassFlag(uint64_t mask, int32_t variant);
