// Small steps on records that many dialogs share.
#pragma once

#include <cstdint>

class cltItem;
struct RegisteredItemList;

int32_t ClampToTenThousand(cltItem& item, int32_t count); // stores and answers the count
bool FindMatchingSlot(
    const RegisteredItemList& list, uint8_t squad, int16_t slot, uint8_t placeKind, uint8_t ownerKind);
