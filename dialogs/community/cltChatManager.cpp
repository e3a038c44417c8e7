/*
 * Takes one request a frame from the queue, offers it to the commands if it starts with a slash,
 * and otherwise sends it once MaySpeak agrees. SendChat adds the pause between lines and the level
 * limits of the continent channel. It does not ask MaySpeak, so whoever calls it directly has to
 * know that the channel is open to the player.
 */
#include "dialogs/community/cltChatManager.h"

#include "core/Format.h"
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/community/ChatChannels.h"
#include "dialogs/community/NationLists.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/records/ChatRequest.h"
#include "present/cltTextMotion.h"
#include "ui/DialogForm.h"

static cltCharClient* FindSelf() { return FindOwnChar(); }

// The result is false in every case, so that a rule can be written as "condition || Refuse(...)".
static bool Refuse(int32_t title, const std::u16string& text)
{
    constexpr int16_t refused = 3;
    pclClient->QueueEffectSound(refused);
    pclClient->ShowNotifyMsg(MessageBoxText(title).Get(), text.c_str());
    return false;
}

// Some channels are refused with a message, others silently; a type without a case of its own is
// allowed.
bool cltChatManager::MaySpeak(int32_t type)
{
    const cltCharClient* const self = FindSelf();
    const cltPersonInfoChild* const person = self ? self->GetPersonInfo() : nullptr;
    if (!person)
        return false;
    switch (type)
    {
        case kChatAdvertise:
        {
            constexpr int32_t minLevel = 10;
            if (self->GetLevel() < minLevel)
                return Refuse(235, MessageBoxText(238).WithValues(minLevel));
            return !pclClient->IsAdvertising() || Refuse(235, MessageBoxText(237).Get());
        }
        case kChatParty:
        {
            const auto* const party = pclClient->GetDialog<CFPartyDlg>();
            return (party && party->IsPartyMember(self->GetCharUnique())) || Refuse(485, MessageBoxText(486).Get());
        }
        case 6: return self->GetStatus().Test(cltCharStatus::GuildFight);
        case kChatClassmate: return person->GetMaster().GetLevel() >= 1;
        case kChatGuild: return person->HasGuild() || Refuse(480, MessageBoxText(481).Get());
        case kChatNation: return bool(OwnNation().id);
        case kChatObserver: return self->GetBattleRoomIndex() >= 0;
        case kChatServer: return pclClient->HasServerAttribute(kServerSeveralServers);
        case kChatHousing: return self->GetInHouse();
        case kChatBattlefieldAlly: return self->GetBattlefieldIndex() >= 0;
        case kChatBattleground: return self->GetStatus().Test(cltCharStatus::Battleground);
        default: return true;
    }
}

void cltChatManager::ProcessInput()
{
    cltChatRequest request;
    // The request has left the queue by now, so one of an unknown kind is simply dropped.
    if (!Pop(request) || request.kind >= kChatTypes)
        return;
    // A line with a slash that Run does not take goes on as ordinary chat.
    if (request.text[0] == u'/' && commands.Run(request))
        return;
    if (MaySpeak(request.kind))
        SendChat(int16_t(request.kind), request.text, 0, request.kind == kChatLeagueOfAll ? target : 0, request.gm);
}

bool cltChatManager::SendChat(
    int16_t type, const char16_t* text, int32_t value, int32_t receiver, bool forced, bool atOnce)
{
    constexpr uint32_t pause = 1000;
    const cltCharClient* const self = FindSelf();
    const uint32_t now = pclClient->GetClock();
    // The unsigned difference stays right when the clock wraps: from 0xFFFFFF00 to 0x100 it is
    // 512, still within the pause.
    if (!self || !text || (!forced && !atOnce && lastSent && now - lastSent < pause))
        return false;

    constexpr struct
    {
        // Each matching entry must be passed: on map 2330 level 25 gets notice 2060, level 40 gets
        // 2128, and level 51 may speak. A forced line is held to this as well.
        int32_t map, level, notice; // map -1: every one
    } continentLevels[] = { { -1, 30, 2060 }, { 2330, 51, 2128 } };
    if (type == kChatContinent && !pclClient->HasServerAttribute(kServerSeveralServers))
        for (const auto& limit : continentLevels)
            if ((limit.map < 0 || limit.map == self->GetMapIndex()) && self->GetLevel() < limit.level)
            {
                pclClient->GetTextMotion().SetLineforText(NotifyText(limit.notice).Get(), kLineRed);
                return false;
            }

    ChatRequest request{ .channel = type, .value = value, .target = receiver, .forced = forced };
    request.SetText(text);
    // Set for forced and immediate lines too, so an ordinary one has to wait after them.
    lastSent = now;
    return pclClient->SendMsg(cltMsg(request.kType, sizeof request, &request));
}
