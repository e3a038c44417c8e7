/*
 * Holds the table behind the menus and hot keys, and runs what its entries stand for. RunMenuKey
 * finds an entry by the key its text names and passes menu and code to RunMenuEntry, which looks
 * the entry up, asks IsOffered and IsUsable, and then calls the entry's own function or toggles
 * its dialog. Most of those functions wrap Toggle or Show with a check before or a report after.
 * The state they consult, such as the own character, the events and the open dialogs, is read
 * afresh on each run.
 */
#include "dialogs/menu/MenuEntries.h"

#include "core/WindowIds.h"
#include "dialogs/community/CFEmoInfoDlg.h"
#include "dialogs/community/CFFreeBoardDlg.h"
#include "dialogs/community/CFGuildBoardDlg.h"
#include "dialogs/community/CFPartyNoticeDlg.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/community/CFPrivateChatRejectDlg.h"
#include "dialogs/community/FriendTeamSteps.h"
#include "dialogs/community/Recommendations.h"
#include "dialogs/corps/CFCorpsInfo.h"
#include "dialogs/corps/CFCorpsSolHall.h"
#include "dialogs/event/CFRAttendEventDlg.h"
#include "dialogs/housing/cltFHouseGoodEyeBoardDlg.h"
#include "dialogs/item/CFEnchantDlg.h"
#include "dialogs/item/CFEnchantnRepair.h"
#include "dialogs/item/CFNewMakeSkillInfoDlg.h"
#include "dialogs/login/CFAccountSolTransDlg.h"
#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/map/TravelRules.h"
#include "dialogs/menu/CFConfigDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/mercenary/CFBattleArrayChangeDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "dialogs/mercenary/CFSkillInfoDlg.h"
#include "dialogs/mercenary/CFSolHallDlg.h"
#include "dialogs/pvp/CFCombatDlg.h"
#include "dialogs/pvp/CFHallofFameDlg.h"
#include "dialogs/pvp/CFKillerListDlg.h"
#include "dialogs/quest/CFDiaryMainDlg.h"
#include "dialogs/quest/CFDiaryMissionBoardDlg.h"
#include "dialogs/quest/CFQuestInfoV2Dlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "dialogs/trade/CFItemMallReceiveItemDlg.h"
#include "dialogs/trade/CFMakeSkillMasterInfoDlg.h"
#include "dialogs/trade/CFPersonalShopBaseDlg.h"
#include "dialogs/trade/CFPrivateTradeListDlg.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/event/cltRAttendEventInfo.h"
#include "game/league/FriendTeam.h"
#include "game/starstone/cltStarStoneManager.h"
#include "net/GameRequest.h"
#include "platform/WindowMessage.h"
#include "present/cltTextMotion.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/CDUIControl.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

namespace
{
    constexpr int16_t kOpenSound = 35;

    // Looked up on each call and null while there is no own character, which is why the callers
    // test it before use.
    cltCharClient* Self() { return FindOwnChar(); }

    bool Refuse(TextId why, LineColour colour = kLineRed)
    {
        // The false result is not used by the functions below; where they must stop at once they
        // cast the call to void and return it.
        pclClient->GetTextMotion().SetLineforText(why.Get(), colour);
        return false;
    }

    void Show(WindowId id)
    {
        pclClient->GetDUIManager().Reveal(id);
        ShowDialog(id);
        // Looked up after ShowDialog and not before, so that a dialog created by that call is
        // found. It may still be null.
        CDialogInterface* const dialog = pclClient->GetDialog(id);
        if (!dialog)
            return;
        if (dialog->IsMeantVisible() && !dialog->IsVisible()) // a fight keeps it away: it would lie there afterwards
        {
            dialog->Hide();
            return void(Refuse(texts::NotDuringBattle));
        }
        // Reached when the dialog was not held back, so a refused one neither becomes active nor
        // plays the opening sound.
        pclClient->GetDUIManager().ActivateDialog(dialog, false);
        pclClient->QueueEffectSound(kOpenSound);
    }

    // By its own close button, where it has one: options are taken back, a search ends.
    void Close(CDialogInterface& dialog)
    {
        // The click goes to the dialog that owns the button, which may be a part of this one, so
        // that its own handler does the closing. CloseDialog serves those without such a button.
        if (CDUIControl* const button = dialog.FindEscapeButton())
            button->GetDialog()->SendEvent(EVENT_DUI_BUTTON_CLICKED, true, button);
        else
            dialog.CloseDialog();
    }

    // The pointer is used without a test, which relies on a shown dialog being one that GetDialog
    // finds.
    void Toggle(WindowId id) { IsDialogShown(id) ? Close(*pclClient->GetDialog(id)) : Show(id); }

    bool IsEventOn(int32_t event)
    {
        // Depends on the own character's level; without a character every event counts as off.
        return Self() && pclClient->GetEventSwitches().IsEventOn(event, Self()->GetLevel());
    }

    // --- Entries with a way of their own ---

    void OpenSkills()
    {
        constexpr uint8_t skillsOpened = 2;
        Toggle(CFSkillInfoDlg::kId);
        // Asked after the toggle, since the same entry also closes the window and Show may refuse
        // it. The command is queued just when the skills are really on show.
        if (IsDialogShown(CFSkillInfoDlg::kId) && Self())
            Self()->QueueCommand({ .type = 1, .subtype = skillsOpened, .size = 4 });
    }

    void OpenMasters()
    {
        constexpr int32_t mastersSeen = 64;
        Toggle(CFMakeSkillMasterInfoDlg::kId);
        // As with the skills, closing the window or being refused reports nothing.
        if (IsDialogShown(CFMakeSkillMasterInfoDlg::kId) && Self())
            Self()->ReportQuestCondition(mastersSeen, 0, 0);
    }

    void OpenHall(WindowId dialog)
    {
        const cltBattleGroundManagerClient& grounds = pclClient->GetBattleGround();
        // Both refusals come before the toggle, so in these cases the entry does not close an open
        // hall either.
        if (grounds.IsInBattleGround(2) || grounds.IsInBattleGround(3))
            Refuse(texts::NotInHere, kLineWhite);
        else if (IsDialogShown(CFAccountSolTransDlg::kId))
            Refuse(NotifyText(3184));
        else
            Toggle(dialog);
    }

    void OpenRejected()
    {
        constexpr Point place{ 360, 210 };
        Toggle(CFPrivateChatRejectDlg::kId);
        // The place is set after the toggle, because the dialog may not exist before it. It is set
        // again at each opening, so a place the player moved it to is not kept.
        if (CDialogInterface* const people = pclClient->GetDialog(CFPrivateChatRejectDlg::kId))
            people->SetPosition(place.x, place.y);
    }

    void OpenMissionBoard()
    {
        // Does not go through Toggle: an open board is simply hidden, and otherwise the board is
        // asked for instead of being shown from here.
        if (IsDialogShown(CFDiaryMissionBoardDlg::kId))
            return pclClient->SetDialogVisible(CFDiaryMissionBoardDlg::kId, false);
        AskForMissionBoard();
    }

    void OpenMonth()
    {
        constexpr int32_t monthEvent = 30;
        if (IsDialogShown(CFRAttendEventDlg::kId)) // one that waits until there is room for it comes now
            return void(pclClient->CloseDialog(CFRAttendEventDlg::kId));
        // Closing has been dealt with above, so these conditions limit opening alone. They go from
        // place to event to level, and the first that fails gives the message. Without an own
        // character the place test passes, but the level test refuses at the latest.
        if (Self() && Self()->IsOnMapWithFlag())
            Refuse(texts::NotFromHere);
        else if (!pclClient->GetEventSwitches().IsKindOn(monthEvent))
            Refuse(NotifyText(3198), kLineWhite);
        else if (!Self() || !pclClient->GetMonthlyAttend().IsLevelInRange(Self()->GetLevel()))
            Refuse(NotifyText(151), kLineWhite);
        else
            pclClient->GetMonthlyAttend().ShowCalendar(true);
    }

    template <int32_t page>
    void OpenGameInfo()
    {
        // Uses Show and not Toggle because many entries share this one book: choosing another page
        // while it is open must turn to that page, not close it.
        Show(CFPGameInfoDlg::kId);
        if (auto* const book = pclClient->GetDialog<CFPGameInfoDlg>())
            book->SelectPage(page);
    }

    void OpenWorldMap()
    {
        constexpr int32_t mapOpened = 78;
        if (Self() && Self()->GetStatus().Test(cltCharStatus::Battleground))
            return void(Refuse(texts::NotInHere));
        // The battleground test has already returned, so a refused map is not reported. The report
        // does not depend on how the toggle ends.
        if (Self())
            Self()->ReportQuestCondition(mapOpened, 0, 0);
        Toggle(CFWorldMapDlg::kId);
    }

    void OpenCombat()
    {
        // Leaves the work to the shortcut menu's own button, so the entry and the button act
        // alike. Without that menu nothing happens.
        if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
            menu->RunButtonStep(kCombatButton, true);
    }

    void OpenHouseBoard()
    {
        if (IsHeldHere())
            return;
        // One running tournament event with this flag is enough to refuse. Otherwise Show is used,
        // so running the entry again leaves the board open.
        if (pclClient->GetEventTournaments().AnyEventHasFlag(cltEventTournamentManager::kNoHouse))
            Refuse(texts::NotDuringEvent);
        else
            Show(cltFHouseGoodEyeBoardDlg::kId);
    }

    void OpenHelp()
    {
        constexpr int32_t aboutHouses = 187;
        Toggle(CFGameHelperDlg::kId);
        // Inside a house the help turns to the topic about houses. The test follows the toggle, as
        // ShowGameHelper must not run when the entry has just closed the help.
        if (IsDialogShown(CFGameHelperDlg::kId) && Self() && Self()->GetInHouse())
            ShowGameHelper(aboutHouses);
    }

    void OpenWebSite()
    {
        constexpr int32_t siteVisited = 60;
        if (Self())
            Self()->ReportQuestCondition(siteVisited, 0, 0);
        pclClient->OpenMainPage();
    }

    void Leave()
    {
        constexpr int16_t sound = 37;
        pclClient->QueueEffectSound(sound);
        // Someone who is in a battle room and not just watching gets this line as well, but the
        // exit dialog is toggled all the same.
        if (Self() && Self()->GetBattleRoomIndex() >= 0 && !pclClient->GetBattleManager().IsObserver())
            Refuse(NotifyText(482));
        pclClient->ToggleExitDialog();
    }

    void OpenReceivedItems()
    {
        Show(CFItemMallReceiveItemDlg::kId);
        // The request carries two int32_t values, 1 and then 0. It must stay an array here, since
        // sizeof gives the message its length of 8 bytes.
        const int32_t firstPage[] = { 1, 0 };
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_ITEMMALLITEMLIST, sizeof firstPage, firstPage));
    }

    // --- The menus ---

    constexpr MenuEntry Entry(MenuKind menu, int32_t code, int32_t label, int32_t key, WindowId dialog,
        int32_t limit = -1, void (*run)() = nullptr)
    {
        // A key of 0 becomes an empty TextId, which RunMenuKey passes over. With run left null,
        // RunMenuEntry toggles the dialog.
        return { menu, code, InterfaceText(label), key ? InterfaceText(key) : TextId(), limit, dialog, run };
    }
    // Headings share the code -1, so unlike entries they cannot be told apart by menu and code.
    constexpr MenuEntry Heading(MenuKind menu, int32_t label) { return Entry(menu, -1, label, 0, {}); }

    static constexpr WindowId kGameInfo = CFPGameInfoDlg::kId;
    // Within a menu each entry's code must be unique, as Find takes the first match; gaps and
    // codes out of order do no harm. IsOffered and IsUsable single out some entries by menu and
    // code, so renumbering one means changing them too. Where two entries name the same key, the
    // earlier row gets it.
    constexpr MenuEntry kEntries[] = {
        Entry(kMenuCharacter, 0, 4103, 4143, CFSkillInfoDlg::kId, -1, OpenSkills),
        Entry(kMenuCharacter, 1, 4104, 4144, CFPersonalInfoDlg::kId),
        Entry(kMenuCharacter, 2, 6196, 6258, CFCorpsInfo::kId, LIMIT_CORPS),
        Entry(kMenuCharacter, 3, 4105, 4145, CFSolHallDlg::kId, -1, [] { OpenHall(CFSolHallDlg::kId); }),
        Entry(kMenuCharacter, 4, 6126, 6220, CFCorpsSolHall::kId, LIMIT_CORPS, [] { OpenHall(CFCorpsSolHall::kId); }),
        Entry(kMenuCharacter, 5, 4106, 4146, CFPersonalShopBaseDlg::kId),
        Entry(kMenuCharacter, 6, 4107, 0, CFEnchantDlg::kId, LIMIT_ENCHNAT),
        Entry(kMenuCharacter, 7, 4108, 0, CFEnchantnRepair::kId),
        Entry(kMenuCharacter, 8, 4109, 4147, CFEmoInfoDlg::kId),
        Entry(kMenuCharacter, 9, 4110, 4148, CFBattleArrayChangeDlg::kId),
        Entry(kMenuCharacter, 10, 4111, 4149, CFDiaryMainDlg::kId),
        Entry(kMenuCharacter, 11, 5330, 5331, CFDiaryMissionBoardDlg::kId, -1, OpenMissionBoard),
        Entry(kMenuCharacter, 12, 5621, 0, kAutoBotWindow),
        Entry(kMenuCharacter, 14, 6638, 6639, CFRAttendEventDlg::kId, -1, OpenMonth),
        Entry(kMenuCharacter, 16, 7310, 7622, kCollectionBuffInfoWindow, LIMIT_ITEM_COLLECTION),
        Entry(kMenuCharacter, 17, 110, 7621, CFNewMakeSkillInfoDlg::kId),

        Heading(kMenuGameInfo, 4113),
        Entry(kMenuGameInfo, 1, 4114, 4150, kGameInfo, -1, OpenGameInfo<0>),
        Entry(kMenuGameInfo, 2, 4115, 4151, kGameInfo, -1, OpenGameInfo<1>),
        Entry(kMenuGameInfo, 3, 4116, 0, kGameInfo, -1, OpenGameInfo<2>),
        Entry(kMenuGameInfo, 4, 4117, 0, kGameInfo, -1, OpenGameInfo<3>),
        Entry(kMenuGameInfo, 5, 4118, 0, kGameInfo, -1, OpenGameInfo<4>),
        Entry(kMenuGameInfo, 6, 4119, 0, kGameInfo, -1, OpenGameInfo<5>),
        Entry(kMenuGameInfo, 7, 4120, 4152, CFQuestInfoV2Dlg::kId),
        Heading(kMenuGameInfo, 4121),
        Entry(kMenuGameInfo, 9, 4122, 0, kGameInfo, -1, OpenGameInfo<6>),
        Entry(kMenuGameInfo, 10, 4254, 0, kGameInfo, -1, OpenGameInfo<7>),
        Entry(kMenuGameInfo, 11, 4123, 0, kGameInfo, -1, OpenGameInfo<8>),
        Entry(kMenuGameInfo, 12, 4547, 0, kGameInfo, -1, OpenGameInfo<9>),
        Entry(kMenuGameInfo, 13, 7311, 0, kGameInfo, LIMIT_ITEM_COLLECTION, OpenGameInfo<10>),
        Entry(kMenuGameInfo, 14, 7312, 0, kGameInfo, LIMIT_ITEM_COLLECTION, OpenGameInfo<11>),
        Entry(kMenuGameInfo, 15, 7313, 0, kGameInfo, LIMIT_ITEM_COLLECTION, OpenGameInfo<12>),
        Entry(kMenuGameInfo, 16, 4124, 4153, CFWorldMapDlg::kId, -1, OpenWorldMap),
        Entry(kMenuGameInfo, 17, 4125, 4154, CFGameHelperDlg::kId, LIMIT_HELP, OpenHelp),
        Entry(kMenuGameInfo, 18, 6713, 0, FStarStoneDictionary::kId),

        Entry(kMenuCommunity, 0, 4126, 4155, CFPostOfficeBaseDlg::kId),
        Entry(kMenuCommunity, 1, 6425, 0, {}, -1, AskForTeam),
        Entry(kMenuCommunity, 2, 4127, 4156, CFFreeBoardDlg::kId, LIMIT_FREEBOARD),
        Entry(kMenuCommunity, 3, 4128, 4157, CFGuildBoardDlg::kId),
        Entry(kMenuCommunity, 5, 1706, 0, CFCombatDlg::kId, LIMIT_COMBAT, OpenCombat),
        // For those without a party, whose window cannot be opened.
        Entry(kMenuCommunity, 6, 2027, 0, CFPartyNoticeDlg::kId),
        Heading(kMenuCommunity, 4130),
        Entry(kMenuCommunity, 7, 4131, 0, CFHallofFameDlg::kId),
        Entry(kMenuCommunity, 8, 4133, 0, CFMakeSkillMasterInfoDlg::kId, -1, OpenMasters),
        Entry(kMenuCommunity, 9, 5130, 0, CFRecommendSystemDlg::kId),
        Entry(kMenuCommunity, 10, 4136, 0, CFPrivateChatRejectDlg::kId, -1, OpenRejected),
        Entry(kMenuCommunity, 11, 1834, 0, CFKillerListDlg::kId),
        Entry(kMenuCommunity, 13, 5218, 0, CFPrivateTradeListDlg::kId),
        Entry(kMenuCommunity, 12, 4112, 0, cltFHouseGoodEyeBoardDlg::kId, LIMIT_HOUSING, OpenHouseBoard),

        Entry(kMenuSettings, 0, 4139, 4159, CFConfigDlg::kId),
        Entry(kMenuSettings, 1, 4140, 0, {}, -1, OpenWebSite),
        Entry(kMenuSettings, 2, 6102, 6103, {}, -1, Leave),

        Entry(kMenuItemMall, 0, 4141, 0, {}, LIMIT_CASHSHOP, [] { pclClient->OpenItemMallPage(); }),
        Entry(kMenuItemMall, 1, 4142, 0, CFItemMallReceiveItemDlg::kId, LIMIT_CASHSHOP, OpenReceivedItems),
        Entry(kMenuItemMall, 3, 2768, 0, kEventCouponWindow, LIMIT_EVENT_COUPON),
    };

    const MenuEntry* Find(int32_t menu, int32_t code)
    {
        // Both parts are needed: code 1, for example, occurs in all five menus.
        const auto* const found = std::ranges::find_if(
            kEntries, [&](const MenuEntry& entry) { return entry.menu == menu && entry.code == code; });
        return found == std::end(kEntries) ? nullptr : found;
    }
}

std::span<const MenuEntry> GetMenuEntries() { return kEntries; }

bool MenuEntry::IsOffered() const
{
    constexpr int32_t starStones = 18, lastOfMall = 1, friendTeam = 1;
    // A system limit takes out any entry. The mall's codes 0 and 1 also vanish while the server
    // mode is above 0, except for a game master; its code 3 is not touched by that.
    if (IsSwitchedOff(limit) ||
        (menu == kMenuItemMall && code <= lastOfMall && GetIdcServerMode() > 0 && !pclClient->IsGameMaster()))
        return false;
    if (menu == kMenuCommunity && code == friendTeam)
        return pclClient->GetFriendTeam().enabled;
    const cltStarStoneManager& stones = pclClient->GetStarStoneManager();
    // For every other entry one of the first two comparisons is true and settles it. The star
    // stone entry needs an own character on a map without the flag, and stones that are both
    // loaded and active.
    return menu != kMenuGameInfo || code != starStones ||
           (Self() && !Self()->IsOnMapWithFlag() && stones.IsLoaded() && stones.IsActive());
}

bool MenuEntry::IsUsable() const
{
    constexpr int32_t missions = 11, missionEvent = 10, postOffice = 0;
    // Applies to entries with a function of their own too, as long as they name a dialog. Those
    // without one, such as the web site, pass.
    if (dialog && !cltDUIManager::HasDialog(dialog))
        return false;
    // The mission board depends on event 10 being on for the own character's level, so without a
    // character it is unusable.
    if (menu == kMenuCharacter && code == missions)
        return IsEventOn(missionEvent);
    // Everything else is usable, apart from the post office while the own character is on a map
    // with the flag.
    return menu != kMenuCommunity || code != postOffice || !Self() || !Self()->IsOnMapWithFlag();
}

void RunMenuEntry(int32_t menu, int32_t code)
{
    // Outside the game no entry is looked up, and the null ends the run below.
    const MenuEntry* const entry = pclClient->IsInGame() ? Find(menu, code) : nullptr;
    // Asked again at the moment of running, because a hot key gets here without the menu having
    // been shown.
    if (!entry || !entry->IsOffered() || !entry->IsUsable())
        return;
    // An entry's own function takes the place of the toggle; the dialog it names then serves just
    // for the test in IsUsable.
    entry->run ? entry->run() : Toggle(entry->dialog);
}

// --- Keys: the menus name them beside their entries ---

// "K", but also "k" and "[K]", as editions write them; or "F1". 0 for what takes more than one key.
static uint32_t FindNamedKey(std::u16string_view name)
{
    // Gathers letters and digits as capitals and drops the rest. "[k]" becomes "K", while "Ctrl+K"
    // becomes "CTRLK", which is neither F1 nor a single character and so gives 0.
    std::u16string plain;
    for (const char16_t letter : name)
        if (const auto capital = char16_t(letter >= u'a' && letter <= u'z' ? letter - 32 : letter);
            (capital >= u'A' && capital <= u'Z') || (capital >= u'0' && capital <= u'9'))
            plain += capital;
    // A single letter or digit can be returned as it is, because Windows gives A to Z and 0 to 9
    // virtual key codes equal to their characters: "K" yields 75. F1 is the one longer name
    // understood, and a name with no letters or digits gives 0.
    return plain == u"F1" ? platform::VK_F1 : plain.size() == 1 ? plain[0] : 0;
}

bool RunMenuKey(uint32_t key)
{
    // A key of 0 must be turned away here, since FindNamedKey also answers 0 for names it cannot
    // read and the two would match.
    const auto isNamed = [key](const MenuEntry& entry)
    { return !entry.key.IsNone() && key && FindNamedKey(entry.key.Get()) == key; };
    const auto entries = GetMenuEntries();
    const auto found = std::ranges::find_if(entries, isNamed);
    if (found == entries.end())
        return false;
    RunMenuEntry(found->menu, found->code);
    // True even if RunMenuEntry did nothing because the entry is not offered or usable now: the
    // key still belongs to it, and no later entry is tried.
    return true;
}
