// What a figure looks like: the input of its 3D model.
#pragma once

#include <cstdint>

struct cltCharAppearance
{
    void Copy(const cltCharAppearance& other) { *this = other; }
    void Clear() { *this = cltCharAppearance(); }
    bool operator==(const cltCharAppearance&) const = default;

    int16_t head = 0, hair = 0, hairMap = 0, skin = 0;
    int16_t size = 0; // percent
    // Item uniques
    int16_t helmet = 0, armour = 0, trousers = 0, gloves = 0, boots = 0;
    int16_t weapon = 0, secondWeapon = 0;
    int16_t hat = 0, body = 0, face = 0, mount = 0;
    int16_t value16 = 0;
    int16_t grades[7] = {}; // weapon, second weapon, then the five armour pieces
};
static_assert(sizeof(cltCharAppearance) == 48);
