// The fighters on the battlefield, and the player's orders to his own.
#pragma once

#include <cstdint>

class cltBFCharCommon;

class cltBFCharManagerClient
{
public:
    bool IsValidChar(int32_t index) const;
    cltBFCharCommon* GetChar(int32_t index) const;
    cltBFCharCommon* GetCharAtCell(int32_t x, int32_t y) const;
    cltBFCharCommon* FindCharByOwner(int32_t owner, int32_t squad) const;
    cltBFCharCommon* GetTeamChar(int32_t place) const;
    int32_t FindTeamCharBySquadSlot(int32_t slot) const;
    bool IsTeamChar(int32_t index) const;
    cltBFCharCommon* GetSelectedChar() const;
    int32_t GetSelectedSlot() const;
    void SelectTeamChar(int32_t place);
    void SelectNextTeamChar();
    cltBFCharCommon* FindHeroOf(int32_t owner) const;
    cltBFCharCommon* GetCommander() const;
    void PushOrderTo(int32_t index, const void* record);
    void MouseOperation(bool left, bool right);
    bool OnKey(int32_t code);
    void CancelModes();
    void BeginMagic(int32_t magic);
    bool CheckMagicReady(int32_t magic, int32_t& reason) const;
    void SetTrapMode(bool on, int32_t item);
    void SetTeamGlow(bool on);
    void DrawEnergyBar();
    void UpdateNameVisibility();
    void FocusCameraOnChar(int32_t index);
    void SendServer_TurnSkip();
    void SendServer_AutoBattleField(bool on);
    bool IsAnyAutoMove() const;
    bool IsEnableMoveArea(int32_t x, int32_t y) const;
    bool IsEnableStand(int32_t x, int32_t y) const;
};
