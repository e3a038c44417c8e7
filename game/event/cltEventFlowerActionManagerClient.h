// Flowers: a figure talks, and falls silent when it turns round; who moves then is out.
#pragma once

#include "game/event/cltEventContentsManagerClient.h"

class cltEventFlowerActionManagerClient : public cltEventContentsManagerClient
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

    int32_t state = 0;
    uint32_t lastWord = 0;
};
