// News of the player's person: money, titles, names, fish, mentors … told, and shown where a dialog is open.
#include "base/NamedText.h"
#include "client/msg/ClientMsgMap.h"
#include "client/msg/EntryGreeting.h"
#include "core/Lasting.h"
#include "core/WindowIds.h"
#include "dialogs/community/CFClassMateListDlg.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFFriendDlg.h"
#include "dialogs/community/CFGuildRoomDlg.h"
#include "dialogs/community/CFRecommendListDlg.h"
#include "dialogs/community/Recommendations.h"
#include "dialogs/community/cltChatManager.h"
#include "dialogs/event/CFPSApplyDlg.h"
#include "dialogs/item/CFGetPackItemDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/menu/CFConfigDlg.h"
#include "dialogs/mercenary/CFCharInfoDlg.h"
#include "dialogs/mercenary/CFFortuneInfoDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "dialogs/mercenary/CFTitleInfoDlg.h"
#include "dialogs/pvp/CFGfApplyDlg.h"
#include "dialogs/pvp/CFReservationObserveDlg.h"
#include "dialogs/trade/CFMakeSkillMasterInfoDlg.h"
#include "dialogs/trade/CFRouletteDlg.h"
#include "dialogs/world/CFFishDlg.h"
#include "game/FrontScreens.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/common/CommonTexts.h"
#include "game/housing/cltHousingManagerClient.h"
#include "net/records/Greeting.h"
#include "net/records/PersonState.h"
#include "net/records/Recommendation.h"

#include <cstdlib>
#include <cstring>

// --- Money ---

ON_GAMEMSG(GAMEMSG_RESPONSE_CHANGEMONEY)
{
    // Box and Window take a title from the table. News and Line have no use for one, so their rows
    // leave it empty.
    enum class Way
    {
        Box,
        News,
        Line,
        Window,
    };
    // One row for each reason that is told. A reason without a row still changes the money, but
    // silently.
    static constexpr struct
    {
        int32_t reason;
        Way way;
        TextId title, text;
    } reasons[] = {
        { 6, Way::Box, texts::NoticeBox, MessageBoxText(268) },
        { 7, Way::Box, MessageBoxText(269), MessageBoxText(270) },
        { 8, Way::Box, MessageBoxText(271), MessageBoxText(272) },
        { 24, Way::News, {}, NotifyText(390) },
        { 31, Way::Line, {}, NotifyText(525) },
        { 32, Way::Line, {}, NotifyText(552) },
        { 36, Way::Window, MessageBoxText(273), NotifyText(525) },
        { 40, Way::Window, MessageBoxText(745), MessageBoxText(746) },
        { 41, Way::Window, MessageBoxText(745), MessageBoxText(747) },
    };
    // Reason 32 shows its line even with an amount of 0, whereas reason 31 with 0 shows nothing.
    constexpr int32_t kToldWithoutAmount = 32;
    const auto change = msg.Body<MoneyChange>();
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!change || !self)
        return;
    // Set before the table is searched, so the balance is right whether or not the reason is told.
    self->SetMoney(change->money);
    for (const auto& reason : reasons)
    {
        if (reason.reason != change->reason)
            continue;
        // The texts get the amount without its sign: -500 becomes 500. INT64_MIN has no positive
        // counterpart and std::abs would overflow on it, so it is raised to -INT64_MAX first.
        const int64_t amount = std::abs(std::max(change->amount, -INT64_MAX));
        const std::u16string text = reason.text.With(u"$8money", amount);
        switch (reason.way)
        {
            case Way::News:
                AddNews(text);
                QueueEffectSound(46);
                break;
            case Way::Line:
                if (amount || reason.reason == kToldWithoutAmount)
                    ShowLine(text, kLineGreen);
                break;
            case Way::Box: ShowBox(reason.title, text); break;
            case Way::Window: ShowNotice(reason.title, text); break;
        }
    }
}

// --- Time, state, name, title ---

ON_GAMEMSG(GAMEMSG_RESPONSE_PLAYTIME)
{
    const auto seconds = msg.Body<int32_t>();
    if (!seconds)
        return;
    // Person and dialog are served independently; the dialog gets the time even if there is no own
    // person yet.
    if (cltPersonInfoChild* const self = FindOwnPerson())
        self->SetPlayTime(*seconds);
    if (auto* const dialog = GetDialog<CFConfigDlg>())
        dialog->SetPlayTime(*seconds);
}

// Two marks have a dialog that shows while they last: his guild will fight, he has a seat to watch a fight. It is only
// hidden, since it alone knows until when he can apply.
ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_INNERSTATUS)
{
    static constexpr struct
    {
        CharFlag flag;
        WindowId dialog;
    } dialogs[] = { { cltCharStatus::GuildFight, CFGfApplyDlg::kId },
        { CharFlag(0x8000), CFReservationObserveDlg::kId } };
    const auto charId = msg.Body<int16_t>();
    // The status is taken as raw bytes from offset 8, behind the id at the start, and copied into
    // a real object below. If either part is missing, the slot stays empty and the message is
    // dropped.
    const auto received = msg.Records<std::array<std::byte, sizeof(cltCharStatus)>>(8, 1);
    const CharSlot slot = charId && !received.empty() ? FindCharSlot({ *charId }) : CharSlot();
    if (!slot)
        return;
    cltCharStatus status;
    std::memcpy(static_cast<void*>(&status), received[0].data(), sizeof status);
    cltCharClient& character = *GetCharManager().GetChar(slot);
    // Must be read before Copy overwrites the flags; both comparisons below set the old state
    // against the new one.
    const CharFlag before = character.GetStatus().flags;
    character.GetStatus().Copy(status);
    if (slot == kOwnSlot && HasAny(before, cltCharStatus::PopStage) != status.Test(cltCharStatus::PopStage))
        RefreshDialog<CFPSApplyDlg>(); // others may have applied for him, or he was taken off the list
    for (const auto& entry : dialogs)
    {
        // Acts for the player's own character and just when a flag has changed: from unset to set
        // shows the dialog, from set to unset hides it, and a repeated status leaves it as it is.
        if (slot != kOwnSlot || HasAny(before, entry.flag) == status.Test(entry.flag))
            continue;
        if (status.Test(entry.flag))
            ShowDialog(entry.dialog);
        else
            SetDialogVisible(entry.dialog, false);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CHANGENAME)
{
    enum Result : int8_t
    {
        // kBack changes no entry of the character list, but like kChanged it leads out of the
        // game.
        kNotPossible = 0,
        kTaken = 1,
        kChanged = 2,
        kBack = 3,
    };
    const auto change = msg.Body<NameChange>();
    if (!change)
        return;
    if (change->result == kNotPossible || change->result == kTaken)
        return ShowLine(NotifyText(change->result == kTaken ? 1494 : 1495));
    // The entry comes from the message and is used as an index, so it is checked against the
    // list's size first. With an entry out of range no name is written and no line is shown, yet
    // the return below still happens.
    if (change->result == kChanged && change->entry >= 0 && change->entry < kCharListSize)
    {
        CharListEntry& entry = charList[size_t(change->entry)];
        entry.name = change->name;
        if (auto* const dialog = GetDialog<CFSelectCharDlg>())
            dialog->ShowAnew();
        ShowLine(NotifyText(1493));
    }
    // Applies if the player is in the game. On the character screen itself, showing the list anew
    // was enough.
    if (IsInGame() && (change->result == kChanged || change->result == kBack))
        ReturnToFront(kCharactersScreen);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETCHARTITLE)
{
    const auto title = msg.Body<CharTitle>();
    // Numbers from kBits upwards are dropped before anything is stored.
    if (!title || title->title >= cltTitleInfo::kBits)
        return;
    // A guest may be on no map that the player sees.
    if (const HouseVisitor* const known = GetHousingManager().FindVisitor(title->charId))
    {
        // The visitor found is const, so a copy gets the new title and is handed back through
        // SetVisitor. This comes before the search for the person, whose failure ends the handler.
        HouseVisitor visitor = *known;
        visitor.title = title->title;
        GetHousingManager().SetVisitor(visitor);
    }
    cltPersonInfoChild* const person = title->charId ? FindPersonOf(title->charId) : nullptr;
    if (!person)
        return;
    person->SetTitleNumber(title->title);
    // A value of 1 clears the titles held so far, and the new number is not marked among them. Any
    // other value marks this title in addition to the others.
    if (title->isNew == 1) // the choice begins anew
        person->GetTitles().ClearTitles();
    else
        person->GetTitles().SetTitle(title->title, true);
    // Follows SetTitleNumber, so that the effect can be chosen by the new title.
    GetCharManager().GetChar(FindCharSlot(title->charId))->UpdateAttachedEffect();
    RefreshDialog<CFMiniMapDlg>();
    if (IsClientCharUnique(title->charId))
    {
        // The choice of titles is filled again before the window is refreshed, since the set of
        // titles has just changed.
        if (auto* const own = GetDialog<CFPersonalInfoDlg>())
            own->GetAssets()->FillTitleCombo();
        RefreshDialog<CFPersonalInfoDlg>();
    }
    // Any value but 0 counts as news here, not just 1: with 2 the title is added and told, with 0
    // it is added quietly.
    if (title->isNew)
    {
        if (auto* const list = FindOpenDialog<CFTitleInfoDlg>())
            list->Show();
        // An open title list is redrawn for anybody's new title; the line and the sound are for
        // the player's own.
        if (!IsClientCharUnique(title->charId))
            return;
        ShowLine(NotifyText(1133));
        QueueEffectSound(4);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_JUMPINGCREATE)
{
    const auto on = msg.Body<uint8_t>();
    auto* const dialog = GetDialog<CFSelectCharDlg>();
    if (on && dialog)
        dialog->SetJumpingMode(*on);
}

// --- Fishing ---

ON_GAMEMSG(GAMEMSG_RESPONSE_FISH)
{
    // Indexed by the result: 1 gives text 820, 2 gives 821 and 3 gives 819. The empty first place
    // keeps the numbers aligned, because 0 has a sound and no text.
    static constexpr TextId texts[] = { {}, NotifyText(820), NotifyText(821), NotifyText(819) };
    const auto result = msg.Body<uint8_t>();
    if (!result)
        return;
    if (*result == 0)
        QueueEffectSound(70);
    else if (*result < std::size(texts))
    {
        ShowLine(texts[*result], kLineGold);
        AddNews(texts[*result]);
    }
    // Reached for unknown results too, so the timer starts again after each readable answer. A
    // result of 4 or more does nothing else.
    if (auto* const dialog = FindOpenDialog<CFFishDlg>())
        dialog->ResetTimer();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RESETFISHTIME)
{
    if (auto* const dialog = GetDialog<CFFishDlg>())
        dialog->ResetTimer();
}

// --- Recommendations, birthdays, game masters ---

ON_GAMEMSG(GAMEMSG_RESPONSE_RECOMMENDPERSONAVAILABLE)
{
    // The question appears just for a player who has no recommender yet.
    if (FindOwnPerson() && !HasRecommender())
        ShowDialog(CFRecommendPersonDlg::kId);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RECOMMENDMYREWARDEXP)
{
    if (const auto bonus = msg.Body<int64_t>())
        AddNews(NotifyText(2922).With(u"$8bonusexp", *bonus));
}

// What the windows of recommendations show; they read it when they like.
ON_GAMEMSG(GAMEMSG_RESPONSE_RECOMMENDPOINTINFOLIST)
{
    // Kept before the dialogs are refreshed, so that they find the new message and not the
    // previous one.
    KeepMsg(msg);
    for (const WindowId dialog : { CFRecommendSystemDlg::kId, CFRecommendListDlg::kId, CFRecommendPointInfoDlg::kId })
        RefreshDialog(dialog);
}
static constexpr uint16_t kRecommendedPage = RecommendedPage::kType;
// The recommended page takes the same path: kept first, then the three dialogs are refreshed.
ON_GAMEMSG_ALSO(kRecommendedPage, GAMEMSG_RESPONSE_RECOMMENDPOINTINFOLIST);

ON_GAMEMSG(GAMEMSG_RESPONSE_QUESTBUNUSEXP)
{
    if (const auto experience = msg.Body<int64_t>())
        AddNews(NotifyText(1138).With(u"exp", GroupedNumber(*experience)));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BIRTHDAYCONFIRM) { GetOrOpenDialog(kBirthDayConfirmWindow); }

ON_GAMEMSG(GAMEMSG_RESPONSE_BIRTHDAYSOLUPCONFIRM) { ShowBox(texts::Notice, MessageBoxText(969)); }

ON_GAMEMSG(GAMEMSG_RESPONSE_NOTIFYCHATMSG_PASSIVEMAGIC)
{
    const auto values = msg.Body<std::array<int32_t, 2>>(); // who, and the skill
    // Id 0 is never looked up. An unknown person leaves the skill's name empty, and that one test
    // then covers both a missing person and a nameless skill.
    const cltPersonInfoChild* const person = values && (*values)[0] ? FindPersonOf({ (*values)[0] }) : nullptr;
    if (const std::u16string skill = person ? GetSkillManager().GetSkillName({ (*values)[1] }) : std::u16string();
        !skill.empty())
        AddNews(NotifyText(2985).With(u"name", person->GetName(), u"magic", skill));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CONFIRMREWARD_INFO)
{
    const auto pair = msg.Body<std::array<int32_t, 2>>();
    cltCharClient* const self = FindOwnChar();
    if (self && pair)
        self->SetConfirmReward((*pair)[0], (*pair)[1]);
    // The two numbers fill the first 8 bytes, so this byte follows at offset 8. It is read on its
    // own: a message that ends before it still sets the reward, and the dialog is left alone.
    const auto isFull = msg.Records<uint8_t>(8, 1);
    if (auto* const dialog = GetDialog<CFGetPackItemDlg>(); dialog && isFull.size() == 1)
        dialog->SetConfirmed(isFull[0]);
}

// --- Trade and talks that a dialog shows ---

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONPRIVATEINFO)
{
    // The message is passed on whole, with no check here that it holds anything; the dialog reads
    // it.
    if (auto* const dialog = GetOrOpenDialog<CFCharInfoDlg>())
        dialog->SetCharInfo(msg);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMBOXEXCHANGE_FEE)
{
    const auto fees = msg.Body<BoxExchangeFees>();
    auto* const dialog = fees ? GetOrOpenDialog<CFRouletteDlg>() : nullptr;
    if (dialog)
        dialog->SetFeeTable(*fees);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMBOXEXCHANGE)
{
    const auto result = msg.Body<uint8_t>();
    auto* const dialog = result ? GetOrOpenDialog<CFRouletteDlg>() : nullptr;
    if (dialog)
        dialog->ShowResult(*result);
}

// How a person greets others; whoever asked gets it.
static OfHero<bool> greetsWhenTold = false;

// Asks for the player's greeting so that it is said in the chat when it arrives. The mark is set
// before the request goes out, and the handler below consumes it. The own person must exist at the
// time of the call, as its id is taken without a check.
void AskForOwnGreeting()
{
    greetsWhenTold = true;
    const GreetingRequest request{ .personId = FindOwnPerson()->GetPersonId(), .kind = Greeting::kForOptions };
    pclClient->SendMsg(cltMsg(GreetingRequest::kType, request));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GETGREETING)
{
    const auto greeting = msg.Body<Greeting>();
    if (!greeting)
        return;
    // The words stand behind the fixed record, up to 128 characters.
    const std::u16string words = FieldText(msg.Records<char16_t>(sizeof(Greeting), 128));
    const bool isOwn = greeting->kind == Greeting::kForOptions;
    constexpr int32_t developer = 101; // comes and goes unseen
    // The order of the tests matters. Greetings of other kinds stop at isOwn and leave the mark
    // alone, while the first own greeting clears it, even if empty words or the authority then
    // prevent the chat. A later one, fetched for the options window, is therefore not spoken.
    if (isOwn && std::exchange(greetsWhenTold, false) && !words.empty() && GetAuthority() < developer)
    {
        constexpr int16_t greets = 12;
        GetChatManager().SendChat(greets, words.c_str(), 0, 0, false);
    }
    if (auto* const room = greeting->kind == Greeting::kForGuild ? GetDialog<CFGuildRoomDlg>() : nullptr)
        room->SetGreeting(words.c_str());
    if (auto* const friends = greeting->kind == Greeting::kForFriends ? GetDialog<CFFriendDlg>() : nullptr)
        friends->SetGreeting(words.c_str());
    // The first branch that finds its dialog ends this chain, and what finds none goes to the
    // community list together with its kind. The guild and friend checks above stand outside the
    // chain, so their greetings reach that list as well.
    if (auto* const options = greeting->kind == Greeting::kForOptions ? GetDialog<CFConfigDlg>() : nullptr)
        options->SetGreeting(words.c_str());
    else if (auto* const masters =
                 greeting->kind == Greeting::kForCrafts ? GetDialog<CFMakeSkillMasterInfoDlg>() : nullptr)
        masters->SetGreeting(greeting->name, words.c_str());
    else if (auto* const recommended =
                 greeting->kind == Greeting::kForRecommended ? GetDialog<CFRecommendListDlg>() : nullptr)
        recommended->SetGreeting(std::u16string(greeting->name).c_str(), words.c_str(), int16_t(greeting->value));
    else if (auto* const mates =
                 greeting->kind == Greeting::kForOldClassMates ? GetDialog<CFClassMateListDlg>() : nullptr)
        mates->SetGreeting(std::u16string(greeting->name).c_str(), words.c_str());
    else if (auto* const community = GetDialog<CFCommunityListDlg>())
        community->SetGreeting(
            greeting->kind, std::u16string(greeting->name).c_str(), words.c_str(), int16_t(greeting->value));
}
