// What hangs over a fighter's head in a battle: life and, for the player's own, mana and power; up to three signs of
// his states.
#pragma once

#include "scenegraph/NiPoint3.h"
#include "scenegraph/NiPointer.h"

#include <cstdint>
#include <memory>
#include <span>

class NiNode;
class NkBillUnit;

struct BattleCharValues
{
    enum Field : uint8_t // on a battlefield a bar tells whose unit it is, and his life alone
    {
        kNoField,
        kOwnUnit,
        kAlly,
        kEnemy,
    };
    bool own = false;
    int32_t life = 0, maxLife = 0, mana = 0, maxMana = 0, power = 0;
    Field field = kNoField;
    bool operator==(const BattleCharValues&) const = default;
};

class BattleCharBars
{
public:
    BattleCharBars();
    ~BattleCharBars();

    void Show(const BattleCharValues& values); // builds only what has changed
    void ShowIcons(std::span<const int32_t> icons);
    void Place(const NiPoint3& place); // and lets a low life blink
    void Hide();
    bool IsShown() const { return frame != nullptr; }
    NiNode* GetNode() const { return node; }

    static float GetBarWidth(int32_t value, int32_t max); // pixels, 0..49

private:
    std::unique_ptr<NkBillUnit> MakeBar(const char* picture, float width, float alpha, float lower, float height = 7);
    void MakePower(int32_t power);
    void Replace(std::unique_ptr<NkBillUnit>& unit, std::unique_ptr<NkBillUnit> with);

    NiPointer<NiNode> node;
    std::unique_ptr<NkBillUnit> frame, life, mana, power, icons;
    BattleCharValues shown;
    float lifeWidth = -1, manaWidth = -1;
    uint32_t blinkClock = 0;
    bool blinkPhase = false;
};
