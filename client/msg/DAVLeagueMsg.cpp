// The league of duels with chosen mercenaries: the room where they are chosen, matches, standing and ranks.
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/battle/CFBubbleGageDlg.h"
#include "dialogs/league/CFLOAAcceptDlg.h"
#include "dialogs/league/CFLOABanPickDlg.h"
#include "dialogs/league/CFLOABurningTimeDlg.h"
#include "dialogs/league/CFLOAMainBGDlg.h"
#include "dialogs/league/CFLOAMatchingDlg.h"
#include "dialogs/league/CFLOAObserveDlg.h"
#include "dialogs/league/CFLOARankingListDlg.h"
#include "dialogs/league/CFLOAResultDlg.h"
#include "dialogs/league/CFLOASwitchSolDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/league/cltDAVCharInfo.h"
#include "game/league/cltDAVClient.h"
#include "net/GameRequest.h"

// Does nothing when no question is there, so callers need not look first.
static void CloseAccept()
{
    if (auto* const question = pclClient->GetDialog<CFLOAAcceptDlg>())
        question->CloseAccept();
}

// --- The room --------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_START_BANPICKROOM)
{
    const auto keys = msg.Body<DAVRoomKeys>();
    if (!keys || !IsInGame())
        return;
    // The keys are taken over before any window closes or opens, so the room is already known to
    // the frame opened at the end.
    GetDAV().EnterRoom(*keys);
    CloseDialog(CFLOAMatchingDlg::kId);
    CloseAccept();
    CloseDialog(CFLOAMainBGDlg::kId);
    if (auto* const result = GetDialog<CFLOAResultDlg>())
    {
        // The room is entered once more after the result has closed, so that the new keys are the
        // last thing set, whatever the closing does to the league's state.
        result->CloseResult();
        GetDAV().EnterRoom(*keys);
    }
    GetOrOpenDialog(kDAVBanPickFrame);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_SELECT_PICKLIST)
{
    const auto news = msg.Body<DAVPickNews>();
    if (auto* const screen = news ? GetDialog<CFLOABanPickDlg>() : nullptr)
        screen->OnPick(*news);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_SHOW_REMAINTIME)
{
    const auto turn = msg.Body<DAVTurnNews>();
    // There are only sides 0 and 1; a turn for any other is dropped before it is kept.
    if (!turn || turn->side < 0 || turn->side > 1)
        return;
    const bool mine = GetDAV().IsOwnSide(turn->side);
    // The turn is kept even when the screen is not there. Its start is this client's clock at
    // arrival and its length is in milliseconds, so the time left can be worked out from the two
    // at any later moment.
    GetDAVChars().SetTurn({ .start = GetClock(), .length = turn->milliseconds, .isMine = mine, .phase = turn->phase });
    if (auto* const screen = GetDialog<CFLOABanPickDlg>())
        screen->BeginTurn(mine, *turn);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_SHOW_SOLLIST)
{
    if (auto* const screen = GetDialog<CFLOABanPickDlg>())
        screen->ShowMercenaryList();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_DELETE_BANPICKDLG)
{
    if (auto* const screen = GetDialog<CFLOABanPickDlg>())
        screen->CloseBanPick();
    else
        GetDAV().SetFree(); // it could not open while he was leaving the game
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_SHOW_SWITCHSOLDLG)
{
    const auto places = msg.Body<DAVSwitchPlaces>();
    auto* const window = GetDialog<CFLOASwitchSolDlg>();
    auto* const screen = GetDialog<CFLOABanPickDlg>();
    // Window and screen change over together: if either is lacking, neither is touched.
    if (!places || !window || !screen)
        return;
    // The kinds are set before the window is shown, so it does not appear with those of an earlier
    // switch.
    window->SetSlotKinds(*places);
    window->Show();
    screen->EnterSwitchPhase();
    screen->SetPhaseTabs(kDAVSwitch);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_SWITCHSOL)
{
    const auto news = msg.Body<DAVSwitchNews>();
    auto* const window = news ? GetDialog<CFLOASwitchSolDlg>() : nullptr;
    if (!window)
        return;
    // A switch touches two slots. Both get their new kind first and the window is filled once
    // afterwards, so it never shows half a switch.
    for (int32_t i = 0; i < 2; i++)
        window->SetSlotKind(news->slots[i], news->kinds[i]);
    window->FillSlots();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_SHOW_CURRENTMESSAGE)
{
    constexpr int32_t waitsForHero = 6328, waitsForPlaces = 6331;
    const auto phase = msg.Records<int32_t>(0, 1);
    auto* const screen = phase.empty() ? nullptr : GetDialog<CFLOABanPickDlg>();
    // Only the hero pick and the switch have a waiting text here, 6328 and 6331; other phases
    // leave the present message as it is.
    if (screen && (phase[0] == kDAVHeroPick || phase[0] == kDAVSwitch))
        screen->SetCurrentMessage(phase[0] == kDAVHeroPick ? waitsForHero : waitsForPlaces);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_PRACTICE_MESSAGE)
{
    constexpr int32_t closeText = 1466, firstIgnored = 2, lastIgnored = 8, picks = 8;
    const auto news = msg.Body<DAVPracticeNews>();
    auto* const screen = news ? GetDialog<CFLOABanPickDlg>() : nullptr;
    // Values 2 to 8 are dropped whatever the type, both ends included: 1 and 9 go on, 2 and 8 do
    // not.
    if (!screen || (news->value >= firstIgnored && news->value <= lastIgnored))
        return;
    if (news->type == DAVPracticeNews::kBegins)
        screen->SetCloseTextId(closeText);
    else if (news->type == DAVPracticeNews::kPicks)
        screen->MarkPickSlots(true, 0, picks);
    else if (news->type == DAVPracticeNews::kSwitches)
        screen->HideSlotMarks();
    // Comes after the branches so that types without a branch of their own still show their
    // message.
    screen->ShowTurnMessage(true, news->type);
}

// --- Matches ---------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_SEARCHOPPONENT)
{
    const auto news = msg.Body<DAVSearchNews>();
    if (!news)
        return;
    const auto* const question = GetDialog<CFLOAAcceptDlg>();
    // Has to be read before CloseAccept, as the answer is known only to the question's window.
    const bool hadAccepted = question && question->HasAccepted();
    CloseAccept();
    CloseDialog(CFLOAMainBGDlg::kId);
    if (news->isSearching)
    {
        GetOrOpenDialog<CFLOAMatchingDlg>();
        return;
    }
    CloseDialog(CFLOAMatchingDlg::kId);
    // Searches again by itself when the search goes on, or when the match was declined although
    // this player had accepted. A player who had not accepted is not put back into the search.
    if (news->reason == DAVSearchNews::kGoesOn || (news->reason == DAVSearchNews::kDeclined && hadAccepted))
        CDialogInterface::Send(GAMEMSG_REQUEST_DAV_SEARCHOPPONENT, uint8_t(1));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_ACCEPTBATTLE)
{
    constexpr int16_t found = 4777;
    // The match has been found, so the search window and the main page make way for the question.
    CloseDialog(CFLOAMatchingDlg::kId);
    CloseDialog(CFLOAMainBGDlg::kId);
    GetOrOpenDialog<CFLOAAcceptDlg>();
    QueueEffectSound(found);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_SHOW_RESULTDLG)
{
    const auto result = msg.Body<DAVResult>();
    if (auto* const window = result ? GetOrOpenDialog<CFLOAResultDlg>() : nullptr)
        window->SetBattleResult(*result);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_BATTLEINFO)
{
    const auto battles = msg.Body<DAVBattleInfo>();
    if (auto* const page = battles ? GetDialog<CFLOAObserveDlg>() : nullptr)
        page->SetBattleList(*battles);
}

// --- The league ------------------------------------------------------------------------------------------------------

static void CloseLeague()
{
    pclClient->CloseDialog(CFLOAMainBGDlg::kId);
    // CloseDialog tells whether there was a window to close. Only then was a search going on, and
    // the 0 calls it off, as the 1 in the search answer starts it.
    if (pclClient->CloseDialog(CFLOAMatchingDlg::kId))
        CDialogInterface::Send(GAMEMSG_REQUEST_DAV_SEARCHOPPONENT, uint8_t(0));
    // A question still waiting gets a default answer. This must come before CloseAccept, after
    // which there would be no dialog left to tell that an answer is due.
    if (pclClient->GetDialog<CFLOAAcceptDlg>())
        CDialogInterface::Send(GAMEMSG_REQUEST_DAV_ACCEPTBATTLEANSWER, DAVAcceptAnswer());
    CloseAccept();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_INFOUPDATE)
{
    const auto info = msg.Body<DAVInfo>();
    if (!info)
        return;
    // The record takes the info in every case, also when the league is off, and before the tier
    // window opens.
    GetDAV().SetInfo(*info);
    if (info->tierChange > 0 && IsInGame())
        GetOrOpenDialog(kLOATierdWindow);
    // Comes last, so that a league that is off leaves neither search nor question behind.
    if (!info->isOn)
        CloseLeague();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_ONOFF)
{
    // Only a 0 does anything here; news that the league is on changes nothing.
    if (const auto isOn = msg.Records<uint8_t>(0, 1); !isOn.empty() && !isOn[0])
        CloseLeague();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_TIERRATING)
{
    if (const auto thresholds = msg.Body<DAVTierThresholds>())
        GetDAV().SetTierThresholds(*thresholds);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_CHANGETIER)
{
    const auto news = msg.Body<DAVTierNews>();
    cltCharClient* const character = news ? FindCharacterById(news->charId) : nullptr;
    if (!character)
        return;
    // The character may be anyone whom this client knows. The league's own record follows only
    // when it is the player himself.
    character->SetLeagueTier(news->tier);
    if (IsClientCharUnique(news->charId))
        GetDAV().SetTier(news->tier);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_OPENTIME)
{
    if (const auto time = msg.Body<DAVOpenTime>())
        GetDAV().OnLeagueOpenTime(*time);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_OPENTIMENOTICE)
{
    if (const auto hours = msg.Body<DAVOpenHours>())
        ShowNotice(MessageBoxText(1463),
            MessageBoxText(1515).WithValues(hours->values[0], hours->values[1], hours->values[2], hours->values[3]));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_BURNINGTIME)
{
    constexpr int32_t burningTime = 27;
    const auto time = msg.Body<DAVBurningTime>();
    const cltCharClient* const self = FindOwnChar();
    if (!time || !self)
        return;
    // The message alone is not enough: the event must also be on for the player's level. If either
    // says no, a gauge still showing is closed, otherwise it is opened if need be and set.
    if (!time->isOn || !GetEventSwitches().IsEventOn(burningTime, self->GetLevel()))
        CloseDialog(CFLOABurningTimeDlg::kId);
    else if (auto* const gauge = GetOrOpenDialog<CFLOABurningTimeDlg>())
        gauge->SetBurning(*time);
}

// --- Ranks -----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_RANKINGLIST)
{
    // A plain page singles out no entry, hence -1. The answer by name passes its place in the same
    // argument.
    constexpr int32_t nobody = -1;
    const auto page = msg.Body<DAVRankingPage>();
    if (auto* const list = page ? GetDialog<CFLOARankingListDlg>() : nullptr)
        list->SetRankingPage(page->page, page->pages, page->entries, nobody);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_RANKINGLISTBYNAME)
{
    const auto page = msg.Body<DAVRankingOfName>();
    if (auto* const list = page ? GetDialog<CFLOARankingListDlg>() : nullptr)
        list->SetRankingPage(page->page, page->pages, page->entries, page->place);
}

// The bubbles that each of the own mercenaries has; the window shows those of the first.
ON_GAMEMSG(GAMEMSG_RESPONSE_DAV_SOL_PIPINFO)
{
    const auto bubbles = msg.Body<int32_t>();
    if (auto* const gauge = bubbles ? CFBubbleGageDlg::OfHero() : nullptr)
        gauge->SetCount(*bubbles);
}
