// Guests in houses: names and ranks of houses, praise, supper, and what the steward tells.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/housing/CFHouseStewardDecoGoodEye.h"
#include "dialogs/housing/CFHouseStewardDlg.h"
#include "dialogs/housing/CFHouseStewardPopupDlg.h"
#include "dialogs/housing/CFHouseSupperNoticeDlg.h"
#include "dialogs/housing/CFHouseSupperSetDlg.h"
#include "dialogs/housing/HouseChoice.h"
#include "dialogs/housing/cltFHouseGoodEyeBoardDlg.h"
#include "dialogs/housing/cltFHouseGoodEyeDlg.h"
#include "dialogs/login/cltFProgressBarDlg.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

#include <algorithm>

// --- Houses ----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGNAME)
{
    constexpr int32_t kHasNoHouse = 1302;
    const auto news = msg.Body<HouseNames>();
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!news || !self)
        return;
    // One message serves two questions. An answer about the player's own houses updates what is
    // known and the windows already there; one about somebody else's leads to a choice of house,
    // or to a red line if both names are empty.
    if (news->owner == self->GetPersonId().value)
    {
        KeepMsg(msg); // quests ask whether he has a house
        GetHousingManager().SetOwnHouses(news->houses);
        if (auto* const own = GetDialog<CFHouseMyHouseInfoDlg>())
            own->SetHouses(*news);
        if (auto* const way = GetDialog<CFHouseWarpDlg>())
            way->SetNames(*news);
    }
    else if (news->names[0].empty() && news->names[1].empty())
        ShowLine(NotifyText(kHasNoHouse), kLineRed);
    else if (auto* const choice = GetOrOpenDialog<CFHouseSelectDlg>())
    {
        choice->SetHouses(*news);
        choice->Show();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_HOUSINGLISTINFO)
{
    const auto news = msg.Body<HouseBoard>();
    if (auto* const board = news ? GetDialog<cltFHouseGoodEyeBoardDlg>() : nullptr)
        board->SetBoardPage(*news);
}

// --- Praise ----------------------------------------------------------------------------------------------------------

static void SetCanPraise(bool on)
{
    // The flag in the house's info and the button in the dialog must agree, so both are changed
    // here and nowhere else in these handlers. Without the dialog the flag alone is kept.
    pclClient->GetHousingManager().GetInfo().canPraise = on;
    if (auto* const study = pclClient->GetDialog<cltFHouseGoodEyeDlg>())
        study->SetGoodEyeAvailable(on);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_OBTAINGOODEYE)
{
    const auto news = msg.Body<PraiseNews>();
    if (!news)
        return;
    // The guest may have left the house already. Then only his action is skipped; the end of
    // praising and the new list below do not depend on him.
    if (cltHousingCharInfo* const guest = GetHousingChars().GetChar(GetHousingChars().FindPersonSlot(news->charId)))
        guest->PlayHousingAction(news->action, ItemName({ news->item }).c_str(), news->points);
    // This can only take the right to praise away. A message with isOver unset leaves it as it
    // was.
    if (news->isOver)
        SetCanPraise(false);
    GetHousingManager().GetMarks().RequestGoodEyeList();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETGOODEYE)
{
    constexpr int32_t kNewPraise = 2033;
    const auto isOn = msg.Body<uint8_t>();
    // The first test asks whether the message holds a value, not whether it is 0. A 0 still brings
    // the news and the new list, and then switches praising off at the end.
    if (!isOn || !GetHousingManager().IsInside())
        return;
    ShowLine(NotifyText(kNewPraise));
    AddNews(NotifyText(kNewPraise));
    // The old marks go before the new list is asked for, so that nothing of the former round is
    // mixed with the answer.
    GetHousingManager().GetMarks().ResetMarks();
    GetHousingManager().GetMarks().RequestGoodEyeList();
    SetCanPraise(*isOn);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VISUALGOODEYE)
{
    constexpr int32_t kShown = 2023;
    const auto isOn = msg.Body<uint8_t>();
    // Only a missing value ends it here; a 0 goes on to SetGoodEyeActive and switches the marks
    // off.
    if (!isOn)
        return;
    GetHousingManager().GetMarks().SetGoodEyeActive(*isOn);
    ShowLine(NotifyText(kShown), kLineRed);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_STEWARDGOODEYELIST)
{
    constexpr uint32_t kPraisable = 0x00010000;
    const auto news = msg.Body<PraisedPieces>();
    if (!news)
        return;
    // The summary feeds the steward's menu, the marks and the right to praise, without opening a
    // window. Any other way is an answer to be read, so it opens the list.
    if (news->way == PraisedPieces::kSummary)
    {
        // Numbers of 0 or less are empty places. One positive number is enough for the menu entry.
        const bool isAny = std::ranges::any_of(news->sofums, [](int16_t number) { return number > 0; });
        if (auto* const steward = GetDialog<CFHouseStewardDlg>())
            steward->RunMenuEntry(kPraisable, isAny);
        GetHousingManager().GetMarks().SetGoodEyeList(news->sofums);
        // Must follow SetGoodEyeList, because it counts what the marks have kept of the numbers
        // rather than the numbers in the message. A kept list of one entry is not enough; two are.
        SetCanPraise(GetHousingManager().GetMarks().GetGoodEyeList().size() > 1);
    }
    else if (auto* const list = GetOrOpenDialog<CFHouseStewardDecoGoodEye>())
        list->SetGoodEyeList(news->sofums);
}

// --- The steward's notices -------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_STEWARDPOPUP)
{
    const auto kind = msg.Body<int32_t>();
    // Tests that a kind was sent. Kind 0 is passed on like the others.
    if (auto* const notices = kind ? GetOrOpenDialog<CFHouseStewardPopupDlg>() : nullptr)
    {
        notices->PushNotice(*kind);
        notices->Show();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_STEWARDPOPUP_GOODEYE)
{
    const auto count = msg.Body<int32_t>();
    // The visitors follow the four bytes of the count. Without a count, 0 is used and the range is
    // empty, so no dialog is opened.
    const auto visitors = msg.Records<StewardVisitor>(sizeof(int32_t), count.value_or(0));
    const auto isNamed = [](const StewardVisitor& visitor) { return !visitor.name.empty(); };
    // The names are looked through before the dialog is opened, so that a list with nothing but
    // nameless records does not bring up an empty window. The loop below then leaves out the
    // nameless ones among the rest.
    auto* const notices = std::ranges::any_of(visitors.begin(), visitors.end(), isNamed)
                              ? GetOrOpenDialog<CFHouseStewardPopupDlg>()
                              : nullptr;
    if (!notices)
        return;
    for (const StewardVisitor visitor : visitors)
        if (isNamed(visitor))
            notices->PushGoodEyeVisitor(visitor);
    notices->Show();
}

// --- Supper ----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_SUPPERMEMBERSET)
{
    const auto guests = msg.Body<SupperGuests>();
    if (!guests)
        return;
    // Kept even when the dialog is not filled, since the house needs the groups apart from the
    // window.
    GetHousingManager().GetInfo().supperBits = guests->groups;
    // A dialog that is already there gives null here and is left alone, so what is chosen in it is
    // not overwritten. Only a newly opened one is filled from the message.
    if (auto* const dialog = GetDialog<CFHouseSupperSetDlg>() ? nullptr : GetOrOpenDialog<CFHouseSupperSetDlg>())
        dialog->SetGuests(*guests);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGSUPPERSET)
{
    constexpr int32_t kOver = 1746;
    constexpr int16_t kEnds = 165;
    const auto news = msg.Body<SupperNews>();
    if (!news)
        return;
    HouseInfo& info = GetHousingManager().GetInfo();
    info.supperValue = news->portions;
    info.supperOn = news->begins;
    // Both the beginning and the end of a supper clear this, so the player can eat at the next
    // one.
    GetHousingManager().SetEaten(false);
    // 0 stands for no supper. The dish in the message is still needed after the end, for its name
    // below, so it is read from the news and not from here.
    info.supper = news->begins ? news->dish : 0;
    CloseDialog(CFHouseSupperSetDlg::kId);
    CloseDialog(CFHouseSupperNoticeDlg::kId);
    GetHousingManager().ShowFrame();
    if (!news->begins)
    {
        info.supperBits = 0;
        QueueEffectSound(kEnds);
        // Goes back to the music of the house's map once supper is over.
        PlayBackgroundMusic(info.map);
        if (const std::u16string dish = ItemName({ news->dish }); !dish.empty())
            ShowLine(NotifyText(kOver).With(u"suppername", dish), kLineGold);
    }
    else if (auto* const notice = GetOrOpenDialog<CFHouseSupperNoticeDlg>())
        notice->StartSupperNotice(news->dish, news->spent);
}

// Who has eaten from the table turns into something for a while.
ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_SUPPERCHAHGEMONSTER)
{
    constexpr int32_t kChanged = 1818;
    const auto news = msg.Body<SupperShape>();
    cltHousingCharManager& people = GetHousingChars();
    const int32_t slot = news ? people.FindPersonSlot(news->charId) : 0;
    cltHousingCharInfo* const guest = people.GetChar(slot);
    if (!guest)
        return;
    guest->Stop(); // he eats no longer, whatever has become of him
    // A kind without an entry is refused before anything is stored, so neither the position nor
    // the figure gets a kind that cannot be looked up.
    if (!news->applies || !FindKindInfo(news->kind))
        return;
    GetHousingManager().GetInfo().supperValue = news->portions;
    // The figure and the stored position are separate. The figure changes below even if no
    // position is found.
    if (HouseCharPosition* const position = GetHousingManager().FindCharPosition(news->charId))
        position->kind = news->kind; // so he stays when the server tells more of him
    people.ChangeKind(slot, news->kind);
    people.PlayEffectOnPerson(news->charId, u"EFT_HOUSE_PARTYKONGCHANGE");
    if (slot == cltHousingCharManager::kOwnSlot)
    {
        GetHousingManager().SetEaten(true); // whom the host did not ask may try again
        GetHousingManager().FollowOwnFigure();
        ShowLine(NotifyText(kChanged));
    }
}

// --- Rest and moving -------------------------------------------------------------------------------------------------

static void EndRest(int32_t, int32_t result, int32_t)
{
    constexpr uint16_t kRested = 3328;
    constexpr int32_t kGotUp = 1797;
    // Only a bar that has run to its end tells the server, with the owner of the house as it is at
    // that moment. A cancelled one just says so to the player, and other results do nothing.
    if (result == cltFProgressBarDlg::kDone)
        CDialogInterface::Send(kRested, pclClient->GetHousingManager().GetInfo().owner);
    else if (result == cltFProgressBarDlg::kCancelled)
        CDialogInterface::Tell(NotifyText(kGotUp));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_RESTBUFF_GAGESTART)
{
    constexpr int32_t kResting = 4;
    constexpr float kSeconds = 10;
    if (auto* const bar = GetOrOpenDialog<cltFProgressBarDlg>())
    {
        // EndRest is handed over here and later gets the bar's result, so nothing is sent while
        // the rest is still running. The text is set before Begin.
        bar->Start(kResting, kSeconds, EndRest, 0);
        bar->SetText(InterfaceText(4318).Get());
        bar->Begin();
    }
}
