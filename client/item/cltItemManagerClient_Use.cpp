// Items whose use first opens a window: to choose a mercenary, to type a text, to add a second item. All others go
// straight to the server.
#include "core/WindowIds.h"
#include "dialogs/battle/CFBattleGageSkillDlg.h"
#include "dialogs/community/CFFreeBoardDlg.h"
#include "dialogs/community/CFSpeakerAddDlg.h"
#include "dialogs/event/CFGachaChallenge.h"
#include "dialogs/event/CFItemEventStrengthenDlg.h"
#include "dialogs/event/CFPackageCashPackDlg.h"
#include "dialogs/event/CFQuizCreateDlg.h"
#include "dialogs/event/CFSocketExtractDlg.h"
#include "dialogs/item/CFCubeDlg.h"
#include "dialogs/item/CFEnchantDlg.h"
#include "dialogs/item/CFEnchantnRepair.h"
#include "dialogs/item/CFProductKitDlg.h"
#include "dialogs/item/CFSocketSystemDlg.h"
#include "dialogs/item/FEnchantTalismanDlg.h"
#include "dialogs/login/CFAccountSolTransDlg.h"
#include "dialogs/login/CFChangeCharDlg.h"
#include "dialogs/login/CFExtraInvenInfoDlg.h"
#include "dialogs/mercenary/CFSelectSol.h"
#include "dialogs/mercenary/CFSolHallDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "dialogs/world/CFFishDlg.h"
#include "game/PlayerNews.h"
#include "game/char/KZPannelManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/item/BagSearch.h"
#include "game/item/PickedItem.h"
#include "game/item/cltPackageSetManager.h"
#include "game/starstone/cltStarStoneManager.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/cltDUIManager.h"

struct ItemUse
{
    // Both members are references, so an ItemUse must not outlive the call it was built for; a
    // window that needs the item later has to be given it.
    const PickedItem& thing;
    const PickedMember& whom;

    int32_t Unique() const { return thing.GetUnique(); }
};

static void Refuse(int32_t notice) { CDialogInterface::Tell(GetText_Notify(notice)); }

// Opens the dialog if need be and brings it to the front. The result is null when it could not be
// opened, so callers test it.
static CDialogInterface* ShowWindow(WindowId id)
{
    CDialogInterface* const dialog = pclClient->GetOrOpenDialog(id);
    if (dialog && !dialog->IsVisible())
        dialog->Show();
    else if (dialog)
        pclClient->GetDUIManager().ActivateDialog(dialog, false); // it may lie behind others
    return dialog;
}
template <class T>
static T* ShowWindow()
{
    // The cast gives null both when nothing opened and when the dialog under this id is of another
    // class.
    return dynamic_cast<T*>(ShowWindow(T::kId));
}

static bool ChooseMercenary(const ItemUse& use)
{
    auto* const dialog = pclClient->GetOrOpenDialog<CFSelectSol>();
    if (dialog && dialog->Open(use.thing))
        return true;
    // The notice is given here, yet the answer is false, so React reports the use as not taken
    // over.
    Refuse(485);
    return false;
}

static bool UseEventStone(const ItemUse& use)
{
    constexpr int32_t kEvent = 9;
    const cltPersonInfoChild* const own = FindOwnPerson();
    // A switched-off feature answers false, whereas an event that is merely not running now is
    // answered with a notice and counts as handled.
    if (IsSwitchedOff(LIMIT_STRENGTHEN_EVENT) || !own)
        return false;
    if (!pclClient->GetEventSwitches().IsEventOn(kEvent, own->GetLevel()))
        Refuse(3046);
    else if (auto* const dialog = ShowWindow<CFItemEventStrengthenDlg>())
        dialog->PreferStone(use.Unique());
    return true;
}

static bool OpenPackage(const ItemUse& use)
{
    constexpr int32_t kTakeItOut = 946; // the board counts and uses those of the bag alone
    // The comma lets one statement give the notice and still return true, so a package lying
    // outside the bag is not passed on as unhandled.
    if (!BagSearch::Find(use.Unique()))
        return Refuse(kTakeItOut), true;
    // An open package window is closed first, because its board is created for the cell count of
    // one package, which is handed over at opening.
    pclClient->CloseDialog(CFPackageCashPackDlg::kId);
    pclClient->GetDUIManager().CloseQueuedDialogs();
    // SetPackage runs only after OpenDialog has succeeded, since the pointer from GetDialog is
    // used without a test of its own.
    if (pclClient->OpenDialog(CFPackageCashPackDlg::kId, pclClient->GetPackageSets().GetCellCount(use.Unique())))
        pclClient->GetDialog<CFPackageCashPackDlg>()->SetPackage(use.Unique());
    return true;
}

// Answers whether the client took the use over.
static bool React(int32_t kind, const ItemUse& use)
{
    switch (kind)
    {
        case 15: // the tools of the crafts
            // Here and in most cases below, true is returned even if the dialog could not be
            // opened; the use ends there.
            if (auto* const dialog = pclClient->GetOrOpenDialog<CFProductKitDlg>())
                dialog->SetCraftTool(use.thing);
            return true;
        case 24:
        case 25:
        case 26:
            if (!ChooseMercenary(use))
                return false;
            // The sound comes only once the choice is open, so a failed attempt gives the notice
            // alone.
            pclClient->QueueEffectSound(35);
            return true;
        case 54:
        {
            const cltItemInfo* const ticket = FindItemInfo({ use.Unique() });
            const cltCharClient* const self = FindOwnChar();
            constexpr int32_t forWhipHeroes = 47, forOthers = 63, notForHer = 3655, refused = 218, notNow = 3319;
            // For a hero of the super hero bow kind only sub kind 47 passes. A ticket of sub kind
            // 63 gets notice 3655, and any other, say 50, gets 218. This is tested before the
            // change lock, so a ticket that does not fit is named as such even while changing is
            // locked.
            if (ticket && self && IsSuperHeroBowKind(self->GetKind()) && ticket->GetSubKind() != forWhipHeroes)
                return ShowLine(NotifyText(ticket->GetSubKind() == forOthers ? notForHer : refused)), true;
            if (self && self->GetChangeLock())
                return ShowLine(NotifyText(notNow)), true;
            // With an unknown ticket the dialog is not even looked up, and the use still counts as
            // handled.
            if (auto* const dialog = ticket ? pclClient->GetOrOpenDialog<CFChangeCharDlg>() : nullptr)
                dialog->OpenWith(ticket->GetSubKind(), ticket->GetUnique());
            return true;
        }
        case 104:
        case 237:
            if (auto* const dialog = ShowWindow<CFSpeakerAddDlg>())
                dialog->SetItem(kind == 104 ? use.Unique() : 0);
            return true;
        case 122: ShowWindow(kCouponWindow); return true;
        case 201:
            // When switched off, the case still answers true, so nothing happens and nothing is
            // passed on. Case 208 answers false in the same situation.
            if (!IsSwitchedOff(LIMIT_ENCHNAT))
                ShowWindow(CFEnchantDlg::kId);
            return true;
        case 202:
        case 203:
        case 232:
            if (auto* const dialog = ShowWindow<CFEnchantnRepair>())
                dialog->SelectTab(kind == 202 ? 1 : kind == 203 ? 2 : 4);
            return true;
        case 204:
            // The hall is not opened while the account transfer window is shown; the player gets a
            // notice instead.
            if (IsDialogShown(CFAccountSolTransDlg::kId))
                Refuse(3184);
            else
                ShowWindow(CFSolHallDlg::kId);
            return true;
        // Opens nothing, but is still reported as taken over, unlike the kinds that fall to
        // default.
        case 205: return true;
        case 206: ShowWindow(CFFreeBoardDlg::kId); return true;
        case 207:
            if (auto* const dialog = ShowWindow<CFExtraInvenInfoDlg>())
                dialog->Open(use.thing);
            return true;
        case 208:
            if (IsSwitchedOff(LIMIT_FISH))
                return false;
            // The notice needs an own character that is off the special maps; without a character
            // the next branch is tried. There GetDialog is asked before ShowWindow, so an open
            // fishing window is neither raised nor given its sound again.
            if (constexpr int32_t notHere = 1594; FindOwnChar() && !FindOwnChar()->IsOnSpecialMap())
                CDialogInterface::Tell(NotifyText(notHere));
            else if (!pclClient->GetDialog(CFFishDlg::kId) && ShowWindow(CFFishDlg::kId))
                pclClient->QueueEffectSound(35);
            return true;
        case 209:
            if (IsSwitchedOff(LIMIT_QUIZ) || pclClient->HasServerAttribute(kServerSeveralServers))
                return true;
            // Asked before the dialog is created, because afterwards it would be found in either
            // case and the sound would never play.
            if (!pclClient->GetDialog(CFQuizCreateDlg::kId))
                pclClient->QueueEffectSound(59);
            if (auto* const dialog = pclClient->GetOrOpenDialog<CFQuizCreateDlg>())
                dialog->OpenWithItem(use.thing);
            return true;
        case 210:
        case 220:
            // The menu belongs to a bag window that is already open; none is opened for it. This
            // is the only case that uses the chosen member.
            if (auto* const bag = pclClient->GetDialog<CFSolInvenAllDlg>())
                bag->ShowSpecialMenu(use.thing, use.whom.GetPlace());
            return true;
        // GetEntry(1) writes a count of 1 into the entry unless the pick wants more, so a stack of
        // cubes is not handed over whole.
        case 221: CFCubeDlg::OpenWith(use.thing.GetEntry(1), CFCubeDlg::kCarriedCube); return true;
        case 223: ShowWindow(CFSocketSystemDlg::kId); return true;
        case 238: return OpenPackage(use);
        case 302: return UseEventStone(use);
        case 306:
            if (IsDialogShown(CFPGameInfoDlg::kId))
                Refuse(3079);
            else if (auto* const dialog = ShowWindow<CFSocketExtractDlg>())
            {
                // The material is chosen before the squad dialogs are refreshed, so the refresh
                // already meets the new choice.
                dialog->SelectMaterial(use.Unique());
                pclClient->GetSquadSelection().RefreshDialogs(-1);
            }
            return true;
        case 313: ShowWindow(CFBattleGageSkillDlg::kId); return true;
        case 314:
            if (auto* const dialog = ShowWindow<CFGachaChallenge>())
                dialog->BeginWith(use.Unique());
            return true;
        case 370:
            // Each condition must hold: an own character, loaded and active star stones, and a map
            // that is not restricted. If one fails, the use ends without a notice.
            if (const auto& stones = pclClient->GetStarStoneManager();
                FindOwnChar() && stones.IsLoaded() && stones.IsActive() &&
                !pclClient->GetMapManager().IsRestrictedMap(FindOwnChar()->GetMapIndex()))
                ShowWindow(FStarStoneDictionary::kId);
            return true;
        case 421: ShowWindow(FEnchantTalismanDlg::kId); return true;
        default: return false;
    }
}

bool cltItemManagerClient::UseItem(const PickedItem& thing, const PickedMember& whom)
{
    const cltItemInfo* const info = GetItemInfo({ thing.GetUnique() });
    // The tests run from left to right, so React sees only known items flagged Usable. False means
    // an unknown item, one not usable, or a kind that React left alone.
    return info && info->HasFlag(cltItemInfo::Usable) && React(info->GetKind(), { thing, whom });
}
