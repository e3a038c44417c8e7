// The fighters of a turn battle, by number 1 to 99: who stands for which squad member, who is selected, and the marks
// on the ground that tell who may do what.
#pragma once

#include "core/WhoIds.h"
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

    FigureId FindBattleChar(CharSlot owner, int32_t squad) const;
    cltBattleChar* FindFigure(CharSlot owner, int32_t squad) const; // null: he is not in the fight
    cltBattleChar* GetBattleChar(FigureId index) const
    {
        return uint32_t(index.value) < chars.size() ? chars[size_t(index.value)].get() : nullptr;
    }
    bool IsActive(FigureId index) const { return index && index.value < kChars && active[size_t(index.value)]; }
    void SetActive(FigureId index, bool on);
    FigureId FindFreeIndex() const; // none: full
    void RemoveBattleChar(FigureId index);
    void RemoveAll();
    void RemoveByCharId(CharId owner);

    void SelectBattleChar(FigureId index);
    void SelectBattleCharById(CharSlot owner, int32_t squad);
    FigureId GetSelected() const { return selected; }
    bool SelectNextSquadMember(bool keep); // the next own one that can act; keep: the selected one may be it

    void SetSituationFlag(FigureId index, uint16_t bits);
    void ClearSituation(FigureId index);
    void GetSquadBattleChars(FigureId index, int32_t& count, FigureId* indexes) const;
    bool HasLivingEnemy(CharId owner) const;

    void RefreshHeadMarkTexts();
    void UpdateHeadMarks();
    void ResetHeadMarks();
    void SetTurnIndex(FigureId index) { turnIndex = index; }
    void SetAreaMark(bool on) { areaMark = on; }

    void SetCharTransparent(FigureId index);
    void MakeOthersTransparent(FigureId a, FigureId b);
    void RestoreTransparency();
    enum CameraShot : int32_t
    {
        kShotWaits, // until the camera has come to rest
        kShotFollows,
        kShotLooksAtTarget,
        kShotComesBack,
    };
    void SetCameraShot(FigureId index, FigureId target, int32_t mode);
    void StartCameraShot(FigureId index, FigureId target); // nothing while another one runs
    void OnBulletNear(FigureId index);                     // of the shooter
    bool KeepsCamera(FigureId index) const;
    bool IsFaded(FigureId index) const; // beside those whom the camera looks at
    void EndCameraHold();
    void EndCameraHoldSoon(); // when one has seen what a blow has done
    void AttachBar(NiNode* bar);
    void DetachBar(NiNode* bar);

    void Action();
    void ActionBattleCharSituation();
    void DrawEnergyBar();

    template <class F>
    void ForEach(F visit) const // who takes part
    {
        for (FigureId index{ 1 }; index.value < kChars; index.value++)
            if (IsActive(index))
                visit(index, *GetBattleChar(index));
    }

private:
    void ShowMarks(FigureId index, cltBattleChar& figure);
    void StepCameraShot();

    struct Shot
    {
        FigureId index, target;
        uint32_t start = 0;
        bool fadesOthers = false;
        uint32_t longest = 10'000;
    } shot;
    Shot lastFade; // its start is when it ended: they come back slowly

    std::array<std::unique_ptr<cltBattleChar>, kChars> chars;
    std::array<bool, kChars> active{};
    std::array<uint16_t, kChars> situations{}, shownMarks{};
    std::array<bool, kChars> hiding{};
    FigureId selected, turnIndex;
    bool areaMark = false;
    NiPointer<NiNode> barRoot;
};
