// The figures of a turn battle, by index 1 to 99.
#pragma once

#include <array>
#include <cstddef>
#include <cstdint>

// Holds which places of a turn battle are taken, which figure is selected and whose turn it is.
// Figures are named by index throughout: callers look one up by owner and squad, or ask for a free
// place, and pass that index to the other methods. Selection, turn and area mark are single values
// shared by the whole battle.
class NiNode;
class cltBattleChar;

class cltBattleCharManager
{
public:
    // Place 0 stays unused so that 0 can mean none or full in the lookups, which leaves 99
    // figures.
    static constexpr int32_t kChars = 100;

    int32_t FindBattleChar(int32_t owner, int32_t squad) const; // 0 none
    cltBattleChar* GetBattleChar(int32_t index) const;
    // The range is tested before the array is read, so 0, negative numbers and 100 answer false
    // instead of reaching outside it.
    bool IsActive(int32_t index) const { return index > 0 && index < kChars && active[size_t(index)]; }
    void SetActive(int32_t index, bool on);
    int32_t FindFreeIndex() const; // 0 full
    void RemoveBattleChar(int32_t index);
    void RemoveAll();
    void RemoveByCharId(int32_t characterId);
    void SelectBattleChar(int32_t index);
    void SelectBattleCharById(int32_t owner, int32_t squad);
    int32_t GetSelected() const { return selected; }
    bool SelectNextSquadMember(bool keep); // the next own one that can act
    void SetSituationFlag(int32_t index, uint16_t bits);
    void ClearSituation(int32_t index);
    void GetSquadBattleChars(int32_t index, int32_t& count, int32_t* indexes) const;
    bool HasLivingEnemy(int32_t characterId) const;
    void RefreshHeadMarkTexts();
    void UpdateHeadMarks();
    void ResetHeadMarks();
    int32_t GetTurnIndex() const { return turnIndex; }
    // Stored without a range test; use IsActive before relying on the index.
    void SetTurnIndex(int32_t index) { turnIndex = index; }
    void SetAreaMark(bool on) { areaMark = on; }
    bool IsAreaMark() const { return areaMark; }

    void SetCharTransparent(int32_t index);
    void MakeOthersTransparent(int32_t a, int32_t b);
    void RestoreTransparency();
    void SetCameraShot(int32_t index, int32_t target, int32_t mode);
    void StartCameraShot(int32_t index, int32_t target);
    void OnBulletNear(int32_t index);
    bool KeepsCamera(int32_t index) const;
    void EndCameraHold();
    void AttachBar(NiNode* bar);
    void DetachBar(NiNode* bar);

    void ActionBattleCharSituation();
    void DrawEnergyBar();

private:
    // The braces start every place as free.
    std::array<bool, kChars> active{};
    int32_t selected = 0, turnIndex = 0;
    bool areaMark = false;
};
