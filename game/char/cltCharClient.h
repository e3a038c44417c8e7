// A character with its model on the screen, its walk over the map, and what hangs over its head.
#pragma once

#include "engine/Char3DKey.h"
#include "engine/Forward.h"
#include "game/char/cltCharCommon.h"

class cltCharChatBalloon;
class cltCharHeadMark;
class cltCharNameTag;
class NCharManager;

class cltCharClient : public cltCharCommon
{
public:
    explicit cltCharClient(cltCharManager* owner);
    ~cltCharClient() override;

    void OnRemove() override;
    void RemoveModel() override;
    void UpdateAttachedEffect() override;
    void SetFourValues(int32_t a, int32_t b, int32_t c, int32_t d) override;
    void ShowSkillLevelUp() override;
    bool RefreshAppearance(bool force) override;
    void ReleaseModelParts() override;
    void UpdateModel() override;
    void ResetModel() override;
    void FrameAction() override;
    void IdleAction() override;
    bool ProcessMoveBits() override;
    void MoveModelToTile() override;
    void FaceTile(int32_t x, int32_t y) override;
    bool ReturnToIdle() override;
    void SetDirectionBits(const cltOrderData& order) override;
    int32_t StepMove(int32_t mode) override;
    int32_t StepAttack() override;

    // Automatic walks
    void CancelAutoMove();
    void RequestMoveToChar(int32_t unique);
    void RequestMoveToTarget(int32_t id);
    bool MoveToMapPos(int16_t mapIndex, int16_t x, int16_t y);
    void MoveToNear(int32_t mapIndex, int32_t x, int32_t y); // walks when near, else asks the server
    void OnTourDest(int32_t mapIndex, int32_t x, int32_t y);
    void StartAutoMove(int32_t mode, int32_t mapIndex, int32_t x, int32_t y);
    void SetAutoMoveTarget(int32_t mapIndex, int32_t x, int32_t y);
    void SetAutoMoveStop(bool on, int32_t x, int32_t y);
    void SetPendingDestination(int32_t x, int32_t y);
    bool AddVisitedTile(int32_t x, int32_t y);
    bool HasVisitedTile(int32_t x, int32_t y) const;

    bool CanTakeOrder();
    void TurnByKey(int32_t key);
    void SetYawDegrees(float degrees);
    void AddYaw(float radians);
    float GetYaw() const { return yaw; }
    NiPoint3 GetWorldPos() const;

    // Model and marks
    void CreateModel(NCharManager& models);
    void RecreateModel();
    int32_t GetModelHandle() const; // of the mount first
    Char3DKey GetChar3DKey() const { return modelKey; }
    bool IsModelReady() const;
    void Draw();
    void DrawName();
    int32_t GetNameColourIndex() const;
    const char16_t* GetTitleText() const;
    void ShowLevelUp();
    int32_t GetMountMenuMode() const;
    void RequestReserveSwap(int32_t reserve, bool confirmed);
    void GetNameColor(float (&out)[4], bool first, int32_t value, bool second) const;

    struct NameRaise
    {
        int32_t height = 0;
        uint8_t on = 0;
    };
    NameRaise& GetNameRaise() { return nameRaise; }
    cltCharNameTag* GetNameTag() const;
    cltCharHeadMark* GetHeadMark() const;
    cltCharChatBalloon* GetChatBalloon() const;

private:
    Char3DKey modelKey;
    float yaw = 0;
    NameRaise nameRaise;
};
