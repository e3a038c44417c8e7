/*
 * Turns a click on a townsman into a walk to him and then into a dialog or a request to the
 * server. GoAndTalkTo notes the partner, and StepWayToTalk, called again and again, renews the way
 * until he is in reach and then queues a click command. When that command is carried out,
 * TalkToNpc decides by the kind's flags who deals with it, and what is left goes to OpenOffer,
 * which searches the tables below. GoAndTalkToKind starts the same walk knowing just the kind.
 */
#include "game/char/NpcClick.h"

#include "core/WindowIds.h"
#include "dialogs/battlefield/CFBGPointRewardDlg.h"
#include "dialogs/battlefield/CFBattleFieldBoardDlg.h"
#include "dialogs/battlefield/CFBattleGroundEntryDlg.h"
#include "dialogs/battlefield/CFServerFightIntoRoomInfoDlg.h"
#include "dialogs/community/CFNationBaseDlg.h"
#include "dialogs/dungeon/FJarApplyDlg.h"
#include "dialogs/event/CFDonationEventBaseDlg.h"
#include "dialogs/event/CFPointRewardDlg.h"
#include "dialogs/event/CFSellExpBaseDlg.h"
#include "dialogs/housing/CFFunitureDlg.h"
#include "dialogs/housing/CFHouseChangeSolDlg.h"
#include "dialogs/housing/CFHouseNPCSellItemDlg.h"
#include "dialogs/item/CFChangeEquipDlg.h"
#include "dialogs/item/CFEquipBoxStrengthenDlg.h"
#include "dialogs/item/CFNpcRepairItem.h"
#include "dialogs/league/CFLOARewardDlg.h"
#include "dialogs/login/CFAccountSolTransDlg.h"
#include "dialogs/map/CFFindNpcPosDlg.h"
#include "dialogs/mercenary/CFSolEmployDlg.h"
#include "dialogs/pvp/CFFightGameDlg.h"
#include "dialogs/quest/CFChatHeroNPCDlg.h"
#include "dialogs/quest/CFQuestLimitNotifyDlg.h"
#include "dialogs/quest/CFTutorialSolDlg.h"
#include "dialogs/trade/CFArtAppraiseDlg.h"
#include "dialogs/trade/CFAuctionMainDlg.h"
#include "dialogs/trade/CFNPCSellDlg.h"
#include "dialogs/trade/CFRouletteDlg.h"
#include "dialogs/trade/CFTradeNpcSellDlg.h"
#include "dialogs/world/CFFishPoint.h"
#include "dialogs/world/NpcTalk.h"
#include "game/PlayerNews.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/KindIndexHash.h"
#include "game/char/KindVoices.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltKindInfo.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersuasionSystemClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/event/cltEventFlowerActionManagerClient.h"
#include "game/item/cltItemRotationInfo.h"
#include "game/quest/QuestConditions.h"
#include "game/town/cltVillageNPCManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "game/world/cltSystemNPCInfo.h"
#include "net/GameRequest.h"
#include "net/records/EventContents.h"
#include "net/records/NpcTrade.h"
#include "present/cltScreenEffect.h"
#include "present/cltTextMotion.h"
#include "present/managers/LiteCutSceneManager.h"
#include "ui/CDialogInterface.h"
#include "ui/MsgBoxInfo.h"

#include <algorithm>
#include <cstring>

namespace
{
    // The values serve as indexes into the array at the end of OpenOffer, so the order here and
    // there must be changed together.
    enum Give : uint8_t
    {
        kNothing,
        kKind, // whom the dialog is for
        kCharId,
        kPage, // a number of the table
    };

    struct Offer
    {
        const char16_t* kind; // a star at its end: all that begin so
        WindowId dialog;
        // Anything but kNothing also makes Open close a dialog that is already there, because the
        // value can be handed over just at its opening.
        Give give = kNothing;
        int32_t page = 0;
    };
    // Searched from the top, and the first fitting row wins. A row here also goes before a
    // merchant's shop, and kinds that OpenOffer deals with earlier do not get this far.
    constexpr Offer kOffers[] = {
        { u"KIND_JANGGILSAN*", CFSolEmployDlg::kId, kKind },
        { u"KIND_WOUNDAMARI", CFSolEmployDlg::kId, kKind },
        { u"KIND_POINTLEE", CFPointRewardDlg::kId, kKind },
        { u"KIND_PRICE", CFPointRewardDlg::kId, kKind },
        { u"KIND_VULCANUS", kStrengthenWindow },
        { u"KIND_SOTHEBY", CFAuctionMainDlg::kId },
        { u"KIND_COLUMBUS", CFTradeNpcSellDlg::kId, kKind },
        { u"KIND_JANGGEON*", CFTradeNpcSellDlg::kId, kKind },
        { u"KIND_CRASSUS", CFTradeNpcSellDlg::kId, kKind },
        { u"KIND_METIOS", CFTradeNpcSellDlg::kId, kKind },
        { u"KIND_LIVINGSTON", CFFindNpcPosDlg::kId },
        { u"KIND_HEYCHO", kQuestInitWindow },
        { u"KIND_TALVESSE", kItemExchangeBookWindow },
        { u"KIND_DEMERE", CFRouletteDlg::kId, kCharId },
        { u"KIND_AHAMMAD", kRidingPointWindow, kPage, 0 },
        { u"KIND_RICHCAT", kRidingPointWindow, kPage, 1 },
        { u"KIND_SOULSTORAGE", kTutorialSolEmployWindow },
        { u"KIND_HEALSTORAGE", kHealerWindow },
        { u"KIND_CAESAR", CFNationBaseDlg::kId },
        { u"KIND_RANKERS", kGuildIndunRankWindow },
        { u"KIND_HARWARD", CFArtAppraiseDlg::kId },
        { u"KIND_ALBERT", CFFishPoint::kId },
        { u"KIND_MAXIMUS", CFFightGameDlg::kId, kKind },
        { u"KIND_MONUMENT", kWebMonumentWindow },
        { u"KIND_WILDCAT", CFChangeEquipDlg::kId },
        { u"KIND_MEDICI", CFSellExpBaseDlg::kId },
        { u"KIND_FURNITURE", CFFunitureDlg::kId },
        { u"KIND_BGSELLER1", CFBGPointRewardDlg::kId },
        { u"KIND_LOASHOP", CFLOARewardDlg::kId },
        { u"KIND_CAITSITH", CFHouseNPCSellItemDlg::kId },
        { u"KIND_ALFREDO", CFHouseChangeSolDlg::kId },
        { u"KIND_JARPORTAL", FJarApplyDlg::kId },
        { u"KIND_REGINN", CFNpcRepairItem::kId, kKind },
        { u"KIND_AMULUS", CFNpcRepairItem::kId, kKind },
        { u"KIND_WANTEDBOARD*", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_TROYENTER*", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_REDCLIFFENTER*", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_REDCLIFFRAID", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_IOLAUS", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_PASTGHOST", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_PRESENTGHOST", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_FUTUREGHOST", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_GONEVENTENTER*", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_LAOTIANTING", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_KAYATI", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_NANA", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_RAIDENTER*", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_MAHADEU", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_UGOBUNG", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_UKQILI", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_ENTERLOSTCITY", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_KENSTONE*", CFBattleFieldBoardDlg::kId, kKind },
        { u"KIND_MTMANAGER*", CFServerFightIntoRoomInfoDlg::kId, kKind },
        { u"KIND_WANDERSWORDMAN", CFTutorialSolDlg::kId, kKind },
        { u"KIND_WANDERGUNNER", CFTutorialSolDlg::kId, kKind },
        { u"KIND_KZGODDESS", kKZMileageGetWindow },
        { u"KIND_SMARTROBO", CFEquipBoxStrengthenDlg::kId },
        { u"KIND_ROBERT", CFAccountSolTransDlg::kId },
        { u"KIND_GMNPC", kWhiteDayEventWindow },
    };

    struct Question // asked of the server, which answers with a dialog
    {
        const char16_t* kind;
        uint16_t request;
        int32_t value = 0;
    };
    // For the item rotation the value is not sent from here: OpenOffer hands it to the rotation
    // together with the townsman, and that does the asking.
    constexpr Question kQuestions[] = {
        { u"KIND_MOLEBEAR6", GAMEMSG_REQUEST_BIRTHDAYCONFIRM },
        { u"KIND_HALPUMPKIN1", GAMEMSG_REQUEST_SLOTMACHINE_INFO, 0 },
        { u"KIND_MOLEBEAR13", GAMEMSG_REQUEST_SLOTMACHINE_INFO, 1 },
        { u"KIND_VOSTRIK", GAMEMSG_REQUEST_ITEMROTATION_OPENUI, 1 },
        { u"KIND_TORVIMUSKE", GAMEMSG_REQUEST_ITEMROTATION_OPENUI, 0 },
    };

    // Asked with two values: none, and who he is.
    struct QuestionOfSomebody
    {
        const char16_t* kind;
        uint16_t request;
        // Which number stands for him depends on the request: some want his kind, others this one
        // character. The lambdas below capture nothing, which is what lets them be stored as plain
        // function pointers.
        int32_t (*who)(const cltCharClient&);
    };
    constexpr auto kindOf = [](const cltCharClient& npc) { return npc.GetKind(); };
    constexpr auto numberOf = [](const cltCharClient& npc) { return npc.GetCharUnique().value; };
    constexpr QuestionOfSomebody kQuestionsOfSomebody[] = {
        { u"KIND_PROXIMO", GAMEMSG_REQUEST_LEAGUESOLALLINFO, kindOf },
        { u"KIND_JEONWOOCHI", GAMEMSG_REQUEST_LEAGUESOLALLINFO, kindOf },
        { u"KIND_GRPROXIMO", GAMEMSG_REQUEST_LEAGUESOLALLINFO, kindOf },
        { u"KIND_CHOCOAKONG", GAMEMSG_REQUEST_GCP_SEEDINFO, numberOf },
    };

    bool IsOfKind(int32_t kind, std::u16string_view key)
    {
        constexpr int32_t family = 9; // "KIND_A*": KIND_A and KIND_A1 to KIND_A9
        const bool several = key.ends_with(u'*');
        // several counts as 1 or 0 and so cuts off just the star: "KIND_RAIDENTER*" has 15
        // characters and leaves 14, while a key without a star stays whole.
        const std::u16string name(key.substr(0, key.size() - several));
        bool found = KindIndexHash::FindIndex(name.c_str()) == kind;
        // The numbered names are tried just for a starred key and until one fits. A tenth member
        // of a family, ending in 10, would not be recognised without raising the limit.
        for (int32_t i = 1; several && !found && i <= family; i++)
            found = KindIndexHash::FindIndex(Format(u"%s%d", name, i).c_str()) == kind;
        return found;
    }

    // For clicks that end without a dialog of their own, so that the talk does not stay open
    // behind them.
    void EndTalk() { pclClient->GetScreenEffect().CloseNpcTalkDialogs(); }

    // Shows a dialog, whether it has to be opened, opened anew or just brought back from hiding.
    // The value reaches it only through OpenDialog, so a dialog that stays open does not learn of
    // a new one. The result says that the window exists, not that it can be seen.
    bool Open(WindowId dialog, Give give = kNothing, int32_t value = 0)
    {
        // The server's list shows these.
        constexpr WindowId sales[] = { CFSellExpBaseDlg::kId, CFDonationEventBaseDlg::kId };
        CDialogInterface* opened = pclClient->GetDialog(dialog);
        if (opened &&
            (dialog == kKZMileageGetWindow || give != kNothing)) // begins anew each time, as does what is for somebody
        {
            pclClient->CloseDialog(dialog);
            // Makes the steps below treat it as missing, and keeps them from using the closed
            // window.
            opened = nullptr;
        }
        // The cast gives null for a missing window as well as for one of another type, so no test
        // is needed before it.
        if (auto* const sale = dynamic_cast<CFSellExpBaseDlg*>(opened); sale && !sale->IsVisible())
            sale->RequestItemList(); // there may be one by now
        if (!opened && pclClient->OpenDialog(dialog, value))
            opened = pclClient->GetDialog(dialog);
        // A sale stays hidden here until its list arrives, and so the speaker is not shown in it
        // yet either.
        if (opened && !opened->IsVisible() && std::ranges::find(sales, dialog) == std::end(sales))
            opened->Show();
        if (opened && opened->IsVisible() && dialog != kWebMonumentWindow) // which lies over the monument
            SeeSpeakerIn(dialog);
        return opened;
    }

    // The server would be asked by each of a nervous player's clicks.
    template <size_t count>
    void Ask(uint16_t request, const int32_t (&values)[count])
    {
        constexpr uint32_t pause = 1000;
        // There is one such time for each count of values, not for each request. All questions
        // with one value share a pause, and those with two values share another.
        static uint32_t last = 0;
        const uint32_t now = pclClient->GetClock();
        // A click within the pause is dropped, not put off: after a question at 5000, one at 5900
        // is lost and one at 6000 goes out. Zero means that nothing has been asked yet.
        if (last && now - last < pause)
            return;
        last = now;
        // values is a reference to an array, so sizeof gives its full size: 4 bytes for one value,
        // 8 for two.
        pclClient->SendMsg(cltMsg(request, sizeof values, values));
    }

    // The keeper of a battleground lets in who may take part, or says why not.
    void EnterBattleground()
    {
        // Each refusal is the number of its own text, so it can be passed to GetText_Notify as it
        // is; 0 is left free to mean that he may enter.
        enum Refusal : int32_t
        {
            kTooYoung = 3124,
            kClosed = 3141,
            kTakesPartElsewhere = 3149,
            kWeak = 1295,
        };
        const cltCharClient* const self = FindOwnChar();
        const cltPersonInfoChild* const person = self ? self->GetPersonInfo() : nullptr;
        const cltBattleGroundManagerClient& ground = pclClient->GetBattleGround();
        if (!person)
            return;
        // The first reason that holds is the one he reads: a player without life who is also below
        // the level hears that he is weak. The order therefore decides which message wins.
        const int32_t refusal = self->IsInBattle() || person->GetMaster().GetLife() < 1 ? kWeak
                                : self->GetLeagueEntry() || self->GetStatus().Test(entered::Elsewhere)
                                    ? kTakesPartElsewhere
                                : !ground.IsOpen()                        ? kClosed
                                : self->GetLevel() < ground.GetMinLevel() ? kTooYoung
                                                                          : 0;
        if (refusal)
            pclClient->GetTextMotion().SetLineforText(GetText_Notify(refusal), kLineRed);
        else if (!self->GetStatus().Test(cltCharStatus::BattlegroundApplied))
        {
            // Returns before EndTalk, which would close the talk just begun. A player who has
            // already applied is asked instead whether to withdraw, and RequestCancelApply tests
            // the status again when he answers.
            Open(CFBattleGroundEntryDlg::kId);
            return;
        }
        else
            AskPlayer(texts::Battleground, GetText_MessageBox(1382),
                [] { pclClient->GetBattleGround().RequestCancelApply(); });
        EndTalk();
    }

    // He who takes the bets does not talk to everybody about them.
    bool IsTooYoungForBets(const cltCharClient& npc)
    {
        constexpr int32_t notYet = 2821;
        if (!pclClient->GetSessionRecord().IsTooYoungForBets() || pclClient->GetDialog<CFQuestLimitNotifyDlg>())
            return false;
        // The refusal does not depend on the notice: if it cannot be opened, the answer is still
        // true.
        if (auto* const notice = pclClient->GetOrOpenDialog<CFQuestLimitNotifyDlg>())
        {
            notice->SetNpc(npc.GetKind());
            notice->SetTextId(notYet);
        }
        return true;
    }

    // The value is the shop's number, and 0 or less means that he has none. AskForWares relies on
    // this test, since it narrows the number to 16 bits without looking.
    bool HasShop(const cltCharClient& npc, KindFlag flag) { return npc.GetNpcValue() > 0 && npc.HasKindFlag(flag); }

    // The answer opens his shop.
    void AskForWares(const cltCharClient& npc)
    {
        const CharId id = npc.GetCharUnique();
        const auto shop = uint16_t(npc.GetNpcValue());
        if (auto* const open = pclClient->GetDialog<CFNPCSellDlg>()) // maybe at another tab, or somebody else's
            open->CloseNpcTalkDialog();
        // Told whose wares to expect before the requests go out, so that it is ready when the
        // answer comes.
        if (auto* const window = pclClient->GetOrOpenDialog<CFNPCSellDlg>())
            window->AwaitWaresOf(id);
        // Two requests fill the window: this one asks for the shop's tabs, the next for the first
        // page of wares. Both carry the character's number in 16 bits.
        pclClient->SendMsg(cltMsg(NpcTabsRequest::kType, NpcTabsRequest{ uint16_t(id.value), int16_t(shop) }));
        pclClient->SendMsg(
            cltMsg(NpcPageRequest::kType, NpcPageRequest{ .npc = uint16_t(id.value), .shop = shop, .page = 1 }));
    }

    // Goes from the special to the general: single kinds with rules of their own, the donation,
    // the questions to the server, the table of dialogs, a merchant's shop, and at last the
    // general talk. A kind that fits in several places is served by the first, so moving a step
    // changes who answers.
    void OpenOffer(const cltCharClient& npc)
    {
        if (IsOfKind(npc.GetKind(), u"KIND_BEAUTYORACLE")) // she greets, and sells nothing
            return;
        if (IsOfKind(npc.GetKind(), u"KIND_BGENTER1"))
            return EnterBattleground();
        if (IsOfKind(npc.GetKind(), u"KIND_MAXIMUS") && IsTooYoungForBets(npc))
            return;
        // Who collects donations is not fixed by a name but known to the village's manager, so he
        // is compared by kind index and comes before the tables.
        if (pclClient->GetVillageNPCManager().GetDonation().key == npc.GetKind())
        {
            // A window that is already there asks for its list again, because Open does that just
            // for the other sort of sale.
            if (auto* const open = pclClient->GetDialog<CFDonationEventBaseDlg>())
                open->RequestItemList();
            Open(CFDonationEventBaseDlg::kId);
            return;
        }
        // Works for all three tables, as their rows each have a field named kind.
        const auto isHis = [&](const auto& row) { return IsOfKind(npc.GetKind(), row.kind); };
        if (const auto question = std::ranges::find_if(kQuestions, isHis); question != std::end(kQuestions))
        {
            cltItemRotationInfo& rotation = pclClient->GetItemRotation();
            if (question->request != GAMEMSG_REQUEST_ITEMROTATION_OPENUI)
                return Ask(question->request, { question->value });
            // The rotation has to know its townsman before it asks to be opened. It goes past Ask,
            // and so past its pause.
            rotation.SetNpc(question->value, npc.GetKind(), npc.GetCharUnique().value);
            return rotation.RequestOpen();
        }
        if (const auto question = std::ranges::find_if(kQuestionsOfSomebody, isHis);
            question != std::end(kQuestionsOfSomebody))
            return Ask(question->request, { 0, question->who(npc) });
        const auto offer = std::ranges::find_if(kOffers, isHis);
        // Asked only after the table, so a merchant with a row of his own gets that dialog and not
        // the plain shop.
        if (offer == std::end(kOffers) && HasShop(npc, KindFlag::MERCHANTNPC))
            return AskForWares(npc);
        if (offer == std::end(kOffers))
            return GetSystemNPCInfo().OnNPCClick(npc.GetKind(), npc.GetNpcValue()); // who has nothing to do says so
        // These two services can be switched off. The click then ends the talk without opening
        // anything.
        if ((offer->dialog == kStrengthenWindow && IsSwitchedOff(LIMIT_STRENGTHEN)) ||
            (offer->dialog == CFEquipBoxStrengthenDlg::kId && IsSwitchedOff(LIMIT_STRENGTHEN_EQUIPBOX)))
            return EndTalk();
        // The trader needs both kind and number, while Open can pass on just one value, so he is
        // opened by his own method and the row's give is not used.
        if (offer->dialog == CFTradeNpcSellDlg::kId)
        {
            if (auto* const trader = pclClient->GetOrOpenDialog<CFTradeNpcSellDlg>())
                trader->Open(npc.GetKind(), npc.GetCharUnique());
            return;
        }
        // give picks the entry: kKind is 1 and takes the kind, kPage is 3 and takes the table's
        // page. For KIND_RICHCAT that is values[3], which is 1.
        const int32_t values[] = { 0, npc.GetKind(), npc.GetCharUnique().value, offer->page };
        Open(offer->dialog, offer->give, values[offer->give]);
    }

    void PlayClickSound(const cltCharClient& npc)
    {
        // 0 stands for no greeting, and an unknown kind is treated the same way.
        if (const int32_t sound = npc.GetKindInfo() ? npc.GetKindInfo()->GetSoundEvent(kindvoice::kGreets) : 0)
            pclClient->QueueEffectSound(int16_t(sound));
    }
}

// Quests may ask for no more than to see somebody.
static void ReportVisit(const cltCharClient& npc)
{
    // Both conditions are reported with his kind as the key at each visit; whether a quest waits
    // for one of them is not tested here.
    if (cltCharClient* const self = FindOwnChar())
        for (const QuestCondition visit : { QuestCondition::GONPC, QuestCondition::GONPCNRETURN })
            self->ReportQuestCondition(int32_t(visit), npc.GetKind(), 0);
}

// While he plays in an event, only its own figure answers him; the server knows what it says.
static bool AskFigureOfEvent(const cltCharClient& npc)
{
    constexpr int32_t flowers = 1, visitor = 4;
    cltCharClient* const self = FindOwnChar();
    // False lets the click go its usual way. From here on it is used up, even if he clicked on
    // somebody else and nothing is sent.
    if (!self || self->GetEventContents().type != flowers || self->GetEventContents().part != visitor)
        return false;
    const auto& event = self->GetEventContents();
    if (pclClient->GetFlowerEvent().GetFigureKind() == npc.GetKind())
        pclClient->SendMsg(cltMsg(EventContentsAct::kType, EventContentsAct{ event.type, event.part, event.team }));
    return true;
}

void GoAndTalkTo(cltCharClient& self, CharSlot slot)
{
    const cltCharManager& characters = pclClient->GetCharManager();
    if (!characters.IsCharActive(slot))
        return;
    // Notes the partner by his unique number, not by his slot, so each step can look up where he
    // is now. INT32_MAX makes any real distance count as nearer, so the first step does not give
    // up.
    self.BeginWalk({ .partner = characters.GetChar(slot)->GetCharUnique(), .partnerDistance = INT32_MAX });
    // The first step is taken at once, so if he already stands close enough the click is queued
    // without any walk.
    StepWayToTalk(self);
}

// Has to be called repeatedly while a walk is on. Each call does one thing: wait, correct the
// goal, order the next stretch, give up or arrive. BeginWalk without arguments clears the partner,
// after which further calls do nothing.
void StepWayToTalk(cltCharClient& self)
{
    constexpr int32_t reach = 3; // tiles
    const cltCharClient::Walk& way = self.GetWalk();
    if (!way.partner)
        return;
    const cltCharManager& characters = pclClient->GetCharManager();
    const CharSlot slot = characters.GetSlotById(way.partner);
    // The partner may have left since the last step, which ends the walk.
    if (!characters.IsCharActive(slot))
        return self.BeginWalk();
    const cltCharClient& partner = *characters.GetChar(slot);
    // Large figures are reached at their edge: with a distance of 5 and a half size of 2, 3
    // remains, which is just in reach.
    const int32_t distance = self.GetTileDistance(&partner) - partner.GetHalfSize(); // to his side
    // A pending order counts too, or a second one would be given before the first has begun.
    const auto isUnderWay = [&](OrderKind kind)
    { return self.GetCurrentOrder().kind == kind || self.GetPendingOrder().kind == kind; };
    if (distance > reach && isUnderWay(OrderKind::Move))
        return self.SetDestination(partner.GetMapX(), partner.GetMapY()); // he may walk, too
    // Waits for the stop to end before a new stretch is ordered.
    if (distance > reach && isUnderWay(OrderKind::Stop))
        return;
    // partnerDistance is how far off he was when the last stretch was ordered. If that was 10 and
    // he now stands at 7, another is tried from there; if he is still at 7 after that, the walk
    // ends instead of going on for ever.
    if (distance > reach && distance >= way.partnerDistance) // no way leads nearer
        return self.BeginWalk();
    if (distance > reach)
    {
        cltOrderData order;
        BuildMove(order, 0, partner.GetMapX(), partner.GetMapY());
        // Remembers the present distance as the mark that the next stretch has to beat. The
        // partner is copied into the new walk before it replaces the old one.
        self.BeginWalk({ .partner = way.partner, .partnerDistance = distance });
        self.SetPendingOrder(order);
        return;
    }
    // Cleared before the click is queued, so that the next step does not queue it a second time.
    self.BeginWalk();
    self.FinishOrder(0);
    self.FaceTile(partner.GetMapX(), partner.GetMapY());
    CharCommand command{ .type = kClickOnNpc, .size = 8 };
    // The slot travels in the command's body; ExecuteCharCommand reads it back from offset 4 and
    // calls TalkToNpc with it.
    std::memcpy(command.body, &slot, sizeof slot);
    self.QueueCommand(command);
}

CharSlot FindNearestOfKind(int32_t kind)
{
    const cltCharManager& characters = pclLogic->GetCharManager();
    const cltCharClient* const self = FindOwnChar();
    // Stays empty if nobody fits or the player has no character; callers test it like a bool.
    CharSlot nearest;
    int32_t distance = 0;
    for (int32_t i = 0; self && i < characters.GetActiveCount(); i++)
    {
        const CharSlot slot = characters.GetActiveSlot(i);
        const cltCharClient* const one = characters.IsCharActive(slot) ? characters.GetChar(slot) : nullptr;
        // Of two equally near the earlier in the list stays. nearest is tested first because
        // distance means nothing until somebody has been found.
        if (!one || one->GetKind() != kind || (nearest && self->GetTileDistance(one) >= distance))
            continue;
        nearest = slot;
        distance = self->GetTileDistance(one);
    }
    return nearest;
}

void GoAndTalkToKind(int32_t kind)
{
    cltCharClient* const self = FindOwnChar();
    // Kinds begin at 1 here, so a failed lookup that gives 0 or less ends at once.
    if (!self || kind <= 0)
        return;
    constexpr int32_t inBattle = 121;
    if (self->IsInBattle()) // he would walk on below it
        return ShowLine(NotifyText(inBattle));
    int32_t map, x, y;
    // Tries the nearest one around him, then the place where such a townsman is known to stand,
    // then the general talk without a walk. For a known place he is just sent there, and no talk
    // is noted for his arrival.
    if (const CharSlot slot = FindNearestOfKind(kind))
    {
        // If he may not set off now, nothing happens at all; the other two ways are not tried,
        // since somebody was found.
        if (self->MaySetOff())
            GoAndTalkTo(*self, slot);
    }
    else if (pclClient->GetNPCManager().FindNPCLocation(kind, map, x, y))
        self->MoveToMapPos(int16_t(map), int16_t(x), int16_t(y));
    else
        GetSystemNPCInfo().OnNPCClick(kind, 0);
}

// Each early return takes the click for itself, so the order of the tests is the order of
// precedence: the event, mere objects, persuasion, quests, teachers, village shops and then the
// offers.
void TalkToNpc(CharSlot slot)
{
    // The click has waited in the command pool, and the slot may have been emptied since.
    const cltCharClient* const npc =
        pclClient->GetCharManager().IsCharSlotUsed(slot) ? pclClient->GetCharManager().GetChar(slot) : nullptr;
    if (!npc)
        return;
    if (AskFigureOfEvent(*npc))
        return;
    // A mere object gives its sound and no more: it does not become the talk's target and does not
    // count as a visit for quests.
    if (npc->HasKindFlag(KindFlag::OBJECTNPC))
        return PlayClickSound(*npc);
    // Set before anything can open, since the dialogs that follow belong to this talk. The visit
    // is reported here too, so it counts even if persuasion takes over below.
    pclClient->SetTalkTarget(slot);
    ReportVisit(*npc);
    pclClient->GetLiteCutScenes().OnNpcClick(npc->GetKind());
    // If persuasion takes the click, neither the greeting nor a dialog follows.
    if (pclClient->GetPersuasion().RequestOpen(slot, npc->GetKind()))
        return;
    PlayClickSound(*npc);
    // The quest flag goes before a shop, so somebody who has both talks first. A shop under the
    // village flag is opened right here, one under the merchant flag only after OpenOffer has
    // found no row for him.
    if (npc->HasKindFlag(KindFlag::QUESTNPC))
        GetSystemNPCInfo().OnNPCClick(npc->GetKind(), npc->GetNpcValue());
    else if (npc->HasKindFlag(KindFlag::MAKESKILLNPC | KindFlag::LIFESKILLNPC))
    {
        if (auto* const teacher = pclClient->GetOrOpenDialog<CFChatHeroNPCDlg>())
            teacher->OpenForNpc(npc->GetKind());
    }
    else if (HasShop(*npc, KindFlag::VILLAGENPC))
        AskForWares(*npc);
    else
        OpenOffer(*npc);
}
