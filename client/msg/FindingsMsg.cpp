// What the player finds out: where treasures lie and people stand, and new pages of his monster book.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/map/CFFindNpcPosDlg.h"
#include "dialogs/map/CFHuntMapInfoDlg.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/map/CFTreasureMapDlg.h"
#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/notice/CFNotifyMonsterDlg.h"
#include "dialogs/world/CFMonsterInfoDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/town/cltVillageManager.h"
#include "net/records/Findings.h"
#include "present/cltCharHeadMark.h"
#include "present/cltItemHelpManager.h"

// --- Treasures ---

static void MarkTreasure(bool on, uint32_t packed, int32_t y)
{
    // Each map gets the mark only if its window exists at this moment; nothing is kept here for a
    // window that is opened later.
    if (auto* const map = pclClient->GetDialog<CFWorldMapDlg>())
        map->SetTreasureMark(on, packed, y);
    if (auto* const map = pclClient->GetDialog<CFMiniMapDlg>())
        map->SetTreasureMark(on, packed, y);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_USETREASUREITEM)
{
    const auto body = msg.Body<TreasurePlace>();
    if (!body)
        return;
    // The maps are marked whether or not the treasure's own window can be had.
    MarkTreasure(true, body->packed, body->y);
    if (auto* const window = GetOrOpenDialog<CFTreasureMapDlg>())
        window->ShowTreasure(body->hidden, body->other, body->packed, body->y);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CREATETREASURE)
{
    const auto seconds = msg.Body<int64_t>();
    if (auto* const window = seconds ? GetOrOpenDialog<CFTreasureMapDlg>() : nullptr)
        window->ShowWaitTime(*seconds);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_TREASUREERROR)
{
    // The enum counts on from 2, so kTaken is 3 and kGone is 4. kTroubles is not a kind but the
    // bound, and the size of the table below.
    enum Kind
    {
        kNoTreasure = 2,
        kTaken,
        kGone,
        kTroubles = 8,
    };
    // The kind is the index: 3 gives 636, 5 gives 635 and 7 gives 639. The first three places are
    // never shown, since 0 and 1 are turned away and 2 has a window instead of a line.
    constexpr int32_t texts[kTroubles] = { 0, 0, 0, 636, 637, 635, 638, 639 };
    const auto body = msg.Body<TreasureTrouble>();
    if (!body || body->kind < kNoTreasure || body->kind >= kTroubles)
        return;
    // Kinds 2 to 4 take the mark off the maps. Kinds 5 to 7 leave both the mark and the treasure's
    // window as they are.
    if (body->kind <= kGone)
        MarkTreasure(false, body->packed, body->y);
    if (body->kind != kNoTreasure)
    {
        ShowLine(NotifyText(texts[body->kind]), body->kind == kTaken ? kLineRed : kLineWhite);
        if (body->kind <= kGone)
            CloseDialog(CFTreasureMapDlg::kId);
    }
    else if (auto* const window = GetOrOpenDialog<CFTreasureMapDlg>())
        window->ShowNoTreasure();
}

// --- Monsters ---

ON_GAMEMSG(GAMEMSG_RESPONSE_MONSTERINFOONE)
{
    const auto body = msg.Body<MonsterFinding>();
    cltPersonInfoChild* const person = body ? FindPersonOf(body->charId) : nullptr;
    // Kinds start at 1. The person may be somebody other than the player, and his book is kept up
    // to date too.
    if (!person || body->kind < 1)
        return;
    person->GetMonsterBook().Set(body->kind, body->list, true);
    constexpr int32_t appears = 0;
    // The sign over the head is shown for whoever made the find, provided that his character is
    // known here and has a head mark.
    if (const cltCharClient* const finder = FindCharacterById(body->charId); finder && finder->GetHeadMark())
        finder->GetHeadMark()->ShowMonsterInfo(appears, body->kind);
    // From here on it is about the player himself: the notice, the refreshed windows and the help
    // are not for the finds of others.
    if (person != FindOwnPerson())
        return;
    if (auto* const notice = GetOrOpenDialog<CFNotifyMonsterDlg>())
    {
        notice->SetBackgroundByStage(body->list);
        notice->ShowMonsterInfo(body->kind, body->list, body->isComplete);
    }
    // The book was filled further up, so the windows refreshed from here on already find the new
    // page in it.
    RefreshDialog<CFMonsterInfoDlg>();
    if (auto* const grounds = GetDialog<CFHuntMapInfoDlg>()) // it lists whom he knows
        grounds->RefreshMap();
    // The help is shown only when the message reports the page as complete with exactly 1.
    if (body->isComplete == 1)
        ShowItemHelp(kHelpMonsterBook, body->list);
}

// --- People ---

static std::u16string DescribePlace(const NpcPlace& place)
{
    const cltVillageManager& villages = pclClient->GetVillageManager();
    const cltKindInfo* const info = FindKindInfo(place.kind);
    // An empty text means that there is nothing to tell, and the caller stops on it. That happens
    // for a village below 1, an unknown kind, or one without the SYSTEMNPC flag.
    if (place.village < 1 || !info || !info->HasAtbFlag(KindFlag::SYSTEMNPC))
        return {};
    const char16_t* const who = FindKindName(place.kind);
    const char16_t* const village = villages.GetVillageName(place.village);
    // Text 885 names two villages, the one nearby and the one he belongs to; text 886 needs only
    // the latter.
    return place.isNear ? InterfaceText(885).With(u"npcname", who, u"nearvillagename",
                              villages.GetVillageName(place.nearVillage), u"villagename", village)
                        : InterfaceText(886).With(u"npcname", who, u"villagename", village);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NPCPOSITION)
{
    constexpr int32_t somebodyFound = 70;
    const auto body = msg.Body<NpcPlace>();
    cltCharClient* const self = FindOwnChar();
    if (!body || !self)
        return;
    // The quest hears of the find before the place is put into words, so it is reported even if no
    // text comes of it.
    self->ReportQuestCondition(somebodyFound, 0, 0);
    const std::u16string text = DescribePlace(*body);
    if (text.empty())
        return;
    auto* const finder = GetDialog<CFFindNpcPosDlg>();
    // The answer goes into the window only while the same kind is still chosen there.
    if (finder && finder->GetChosen() == body->kind)
        finder->SetNpcPosition(text, body->charId);
    else
        AddNews(text); // he has paid for it, and looks for somebody else now
}
