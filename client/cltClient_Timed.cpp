// What comes round by itself in the game: the countdown back to the login, reports to the server, warnings for game
// masters.
#include "base/NamedText.h"
#include "game/FrontScreens.h"
#include "game/PlayerNews.h"
#include "game/char/GameMaster.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "net/GameRequest.h"
#include "platform/TextFile.h"
#include "present/ClientNetwork.h"

#include <algorithm>

void cltClient::StartReturnCountdown(int32_t seconds)
{
    secondsToReturn = std::max(seconds, 0);
    returnClock = GetClock() - 1000; // the first second is told at once
}

void cltClient::StepReturnCountdown()
{
    constexpr uint32_t second = 1000;
    if (!secondsToReturn || GetClock() - returnClock < second)
        return;
    returnClock = GetClock();
    if (*secondsToReturn == 0)
    {
        secondsToReturn.reset();
        return ReturnToFront(kLoginScreen);
    }
    char16_t text[128];
    FormatNamedText(text, GetText_Notify(1056), u"%sec", *secondsToReturn);
    AddNews(text);
    --*secondsToReturn;
}

// Who has played too long gains less: the server is asked how it stands.
void cltClient::ReportFatigue(cltCharClient& self)
{
    static constexpr uint32_t pauses[] = { 0, 0, 1'800'000, 900'000 }; // by state
    constexpr int32_t regularly = 13;
    const uint8_t state = self.GetFatigue().state;
    const uint32_t pause = state < std::size(pauses) ? pauses[state] : 0;
    if (!pause || GetClock() - fatigueClock < pause)
        return;
    fatigueClock = GetClock();
    self.SendMsg(cltMsg(GAMEMSG_REQUEST_TIREDSTATUS, sizeof regularly, &regularly));
}

// They are told what players would report to them.
void cltClient::WarnGameMaster(const cltCharClient& self)
{
    constexpr uint32_t often = 100, rarely = 1000, silence = 40'000;
    constexpr int16_t warning = 5;
    const auto warn = [this](const char16_t* text)
    {
        QueueEffectSound(warning);
        ShowLine(text);
    };
    if (!::IsGameMaster(&self))
        return;
    if (GetFrameCounter() % often == 0)
    {
        if (IsSignedInElsewhere())
            warn(GetText_MessageBox(216));
        if (lastMessageTime && GetClock() - lastMessageTime > silence)
            warn(GetText_MessageBox(217));
        if (!IsCommunityConnected())
        {
            warn(u"Community Server Connected Error");
            SetCommunityConnected(true); // once
        }
    }
    if (GetFrameCounter() % rarely == 0 && (IsMsgStatistics() || (GetServerKind() == 1 && IsInBattleField())))
        WriteMsgStatistics();
}

// Which messages came how often, and how much they weighed.
void cltClient::WriteMsgStatistics()
{
    if (!network)
        return;
    const cltCharClient* const self = FindOwnChar();
    const std::u16string path = IsMsgStatistics() || !self
                                    ? u"Config/MsgInfoRecv.Txt"
                                    : Format(u"Config/MsgInfoRecv_%d.Txt", self->GetBattlefieldIndex());
    platform::TextFile file(path, platform::TextMode::Write);
    if (!file.IsOpen())
        return;
    for (const auto& [type, count] : network->received)
        file.Print(u"MsgType : %6d\t\tMsgCount : %7d\t\tMsgSize : %30d \n", type, count.messages, count.bytes);
}
