// Fishing together: a great fish rises as long as all pull at the right time.
#pragma once

#include "game/event/cltEventContentsManagerClient.h"

class cltEventContentsFishManagerClient : public cltEventContentsManagerClient
{
public:
    enum FishState : int32_t
    {
        kRests = 1,
        kPulls = 2,
        kGotAway = 3,
        kBites = 4,
        kFever = 5, // it bites, and the hit zone is small
        kDecided = 6,
        kClosed = 7,
    };

    void Reset() override;
    void Action() override;
    void OnStatus(const cltMsg& msg) override;

    int32_t GetFishState() const { return fishState; }
    int32_t GetAchievement() const { return result; }          // of 1000
    int32_t GetCatchRate() const { return int32_t(riseRate); } // percent

private:
    MenuButton GetMenuButton() const override;
    void TellForm(int32_t newPhase) override;
    void ClosePlay() override;
    void OnJoined(const EventContentsPart& news) override;
    void StepFish();
    void SetFishHeight(float height); // 0: by how long it has been pulled
    void HoldFish() const;            // each frame, else it lies on the ground

    int32_t fishState = 0;
    int32_t result = 0;
    int32_t milliseconds = 0;
    float targetHeight = 0, startHeight = 0, riseRate = 0;
    float shownHeight = 0; // 0: on the ground
    uint32_t held = 0;     // the figure stays as it is for some seconds; 0: it does not
};
