// The kinds of furniture.
#pragma once

#include <cstdint>

// Declaring the names is enough, since the functions below pass both types only by pointer or
// reference.
class cltItem;
struct SofumKind;

const SofumKind* FindListEntryById(int32_t code);
const SofumKind* FindSofumKindByItem(int32_t type, int32_t item);
int32_t GetSofumItem(int32_t code);
const char16_t* GetSofumSpaceText(int32_t code);
const char16_t* GetSofumStyleText(int32_t code);
bool IsRepairKindItem(const cltItem& item);
