// The battleground: two teams and what they hold.
#pragma once

#include <cstdint>

class cltMsg;

class cltBattleGroundManagerClient
{
public:
    bool IsInBattleGround(int32_t state) const;
    int32_t GetTeam(int32_t character) const;
    void OnStatus(const cltMsg& msg);
    void OnMemberQuit(const cltMsg& msg);
    void OnObjectState(const cltMsg& msg);
    void OnInstanceInfo(const cltMsg& msg);
    void OnInstanceStatus(const cltMsg& msg);
    void OnResult(const cltMsg& msg);
    void OnUseItem(const cltMsg& msg);
    void OnScore(const cltMsg& msg);
    void SendInstanceReady();
    void RequestQuit();
    void RequestCancelApply();
    bool CanPickObjectOnTile(int32_t character, int32_t map, int32_t x, int32_t y) const;
    void BeginAcquire(int32_t character, int32_t index);
    void OnCharEnterTile(int32_t character, int32_t map, int32_t x, int32_t y);
    void CancelSelection();
    int32_t GetTeamDecorationModel(int32_t character) const;
    int32_t GetObjectModel(int32_t character, const void* record) const;
    void StartBattleView();
};
