// The fighters of a turn battle, by number 1 to 99: who stands for which squad member, who is selected, and the marks
// on the ground that tell who may do what.
#pragma once

#include "present/cltBattleChar.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <memory>

class NiNode;

class cltBattleCharManager
{
public:
    static constexpr int32_t kChars = 100;

    cltBattleCharManager();
    ~cltBattleCharManager();

    int32_t FindBattleChar(int32_t owner, int32_t squad) const; // 0 none
    cltBattleChar* GetBattleChar(int32_t index) const
    {
        return index >= 0 && index < kChars ? chars[size_t(index)].get() : nullptr;
    }
    bool IsActive(int32_t index) const { return index > 0 && index < kChars && active[size_t(index)]; }
    void SetActive(int32_t index, bool on);
    int32_t FindFreeIndex() const; // 0 full
    void RemoveBattleChar(int32_t index);
    void RemoveAll();
    void RemoveByCharId(int32_t characterId);

    void SelectBattleChar(int32_t index);
    void SelectBattleCharById(int32_t owner, int32_t squad);
    int32_t GetSelected() const { return selected; }
    bool SelectNextSquadMember(bool keep); // the next own one that can act; keep: the selected one may be it

    void SetSituationFlag(int32_t index, uint16_t bits);
    void ClearSituation(int32_t index);
    void GetSquadBattleChars(int32_t index, int32_t& count, int32_t* indexes) const;
    bool HasLivingEnemy(int32_t characterId) const;

    void RefreshHeadMarkTexts();
    void UpdateHeadMarks();
    void ResetHeadMarks();
    void SetTurnIndex(int32_t index) { turnIndex = index; }
    void SetAreaMark(bool on) { areaMark = on; }

    void SetCharTransparent(int32_t index);
    void MakeOthersTransparent(int32_t a, int32_t b);
    void RestoreTransparency();
    enum CameraShot : int32_t
    {
        kShotWaits, // until the camera has come to rest
        kShotFollows,
        kShotLooksAtTarget,
        kShotComesBack,
    };
    void SetCameraShot(int32_t index, int32_t target, int32_t mode);
    void StartCameraShot(int32_t index, int32_t target); // nothing while another one runs
    void OnBulletNear(int32_t index);                    // of the shooter
    bool KeepsCamera(int32_t index) const;
    void EndCameraHold();
    void AttachBar(NiNode* bar);
    void DetachBar(NiNode* bar);

    void Action();
    void ActionBattleCharSituation();
    void DrawEnergyBar();

private:
    template <class F>
    void ForEach(F visit) const
    {
        for (int32_t index = 1; index < kChars; index++)
            if (IsActive(index))
                visit(index, *chars[size_t(index)]);
    }
    void ShowMarks(int32_t index, cltBattleChar& figure);
    void StepCameraShot();

    struct Shot
    {
        int32_t index = 0, target = 0; // figures; 0: none
        uint32_t start = 0;
    } shot;

    std::array<std::unique_ptr<cltBattleChar>, kChars> chars;
    std::array<bool, kChars> active{};
    std::array<uint16_t, kChars> situations{}, shownMarks{};
    std::array<bool, kChars> hiding{};
    int32_t selected = 0, turnIndex = 0;
    bool areaMark = false;
    NiPointer<NiNode> barRoot;
};
