// The quiz of yes and no: who stands on the wrong side when the time is over is out.
#pragma once

#include "game/event/cltEventContentsManagerClient.h"

class cltEventContentsOXQuizManagerClient : public cltEventContentsManagerClient
{
public:
    void Reset() override;
    void Action() override;
    void OnStatus(const cltMsg& msg) override;

private:
    MenuButton GetMenuButton() const override;
    void TellForm(int32_t newPhase) override;
    void ClosePlay() override;
    void OnJoined(const EventContentsPart& news) override;
    bool HasWon(int32_t part) const override;

    Countdown toAnswer;
};
