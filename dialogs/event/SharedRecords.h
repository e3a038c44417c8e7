// Small steps on records that many dialogs share. ClampToTenThousand: game/item/EquipmentSums.h.
#pragma once

#include "base/NDate.h"              // DateToTime
#include "game/item/EquipmentSums.h" // ClampToTenThousand

#include <cstdint>

struct RegisteredItemList;

bool FindMatchingSlot(
    const RegisteredItemList& list, uint8_t squad, int16_t slot, uint8_t placeKind, uint8_t ownerKind);
