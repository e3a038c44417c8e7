// The league of duels with chosen heroes: the own standing, and what the client lets through in the arena.
#pragma once

#include <array>
#include <cstdint>

class cltMsg;

class cltDAVClient
{
public:
    bool IsInDAVBattle() const;
    bool IsAllowedInput(uint32_t command, int32_t lParam) const;
    void HideWorldDialogs();
    void ShowWorldDialogs();
    void OpenMagicList();
    void CloseMagicList();
    void OnHover(int32_t index);
    void PlayResult(int32_t result, int32_t kind); // 1 defeat, else victory
    void OnLeagueOpenTime(const cltMsg& msg);
    int32_t SecondsUntilLeagueTime() const;

    // What messages 4877 to 4898 tell.
    struct Standing
    {
        std::array<int32_t, 2> roomKeys{};
        int32_t side = 0;
        bool free = false;
        int32_t tier = 0, previousTier = 0; // 0..7
        int32_t rating = 0, wins = 0, losses = 0;
        int64_t leaguePoints = 0;
        bool on = false, open = false;
        int32_t tierChange = 0;
        std::array<int32_t, 8> tierThresholds{};
    };
    Standing& GetStanding() { return standing; }

private:
    Standing standing;
};

bool IsInDAVBattle(); // of the running client
