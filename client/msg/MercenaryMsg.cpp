// News of the squad's members and of what their player has learned and found. Each names the character it is about.
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/community/CFEmoInfoDlg.h"
#include "dialogs/community/CFGuildAddAcceptDlg.h"
#include "dialogs/corps/CFCorpsWaitDlg.h"
#include "dialogs/event/CFTowerDlg.h"
#include "dialogs/item/CFNewMakeSkillInfoDlg.h"
#include "dialogs/menu/CFExitGameModeDlg.h"
#include "dialogs/mercenary/CFHeroSpecializationDlg.h"
#include "dialogs/mercenary/CFLearnSkillDlg.h"
#include "dialogs/mercenary/CFSkillInfoDlg.h"
#include "dialogs/mercenary/CFSolAdviceDlg.h"
#include "dialogs/mercenary/CFSolCongratulationDlg.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolSelectMarble.h"
#include "dialogs/mercenary/CFTitleInfoDlg.h"
#include "dialogs/quest/CFChatHeroNPCDlg.h"
#include "dialogs/quest/CFDiaryMainDlg.h"
#include "dialogs/quest/CFQuestInfoV2Dlg.h"
#include "dialogs/trade/CFArtAppraiseDlg.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/char/LevelTables.h"
#include "game/char/PendingSolUpdates.h"
#include "game/char/TalismanMarks.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltEmoManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltPItemInfo.h"
#include "game/quest/DiaryTodoTable.h"
#include "game/quest/QuestAlarmManager.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltMapManager.h"
#include "net/MsgBody.h"
#include "net/records/Mercenaries.h"
#include "present/cltAbilityManager.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "present/cltItemHelpManager.h"
#include "present/managers/LiteCutSceneManager.h"

#include <algorithm>
#include <bit>
#include <cstring>
#include <utility>

// Applies the server's news about squad members and their player to the local person records, then
// refreshes the dialogs that show them. Most handlers read a fixed record from the body, look up
// the person or member by character id and place, and drop the message if either is absent. Where
// a change is announced, the old value is compared with the new one, so the comparison must use
// the value from before the update. Lines of text, sounds and quest checks are mostly reserved for
// the player's own person.
static constexpr int32_t kWorkTab = 1, kMagicTab = 2;

// Copies a raw record out of a message body. If there are too few bytes the target is left
// untouched and false is returned; surplus bytes are ignored.
template <class T>
static bool Copy(T& to, std::span<const std::byte> bytes)
{
    static_assert(std::is_trivially_copyable_v<T>);
    if (bytes.size() < sizeof to)
        return false;
    std::memcpy(&to, bytes.data(), sizeof to);
    return true;
}

// Null if the person is not known, so callers must test the result before they use it.
static cltSolInfo* FindMember(CharId charId, int32_t place)
{
    cltPersonInfoChild* const person = FindPersonOf(charId);
    return person ? person->GetSol(place) : nullptr;
}

static void RefreshSkills(int32_t tab)
{
    if (auto* const dialog = pclClient->GetDialog<CFSkillInfoDlg>())
        dialog->RefreshTab(tab, false);
}

// --- Whole members ---------------------------------------------------------------------------------------------------

static void TakeItems(cltPItemInfo* items, std::span<const std::byte> bytes, int32_t count)
{
    // Stops at the first record that is not complete, keeping the ones already copied. The offset
    // is capped at the end of the bytes because subspan must not start beyond it; the copy then
    // sees an empty span and fails. The count is an upper limit, held to what the item info can
    // store.
    for (int32_t i = 0; items && i < std::min(count, items->GetCount()); i++)
        if (!Copy(*items->GetRecord(i), bytes.subspan(std::min(bytes.size(), size_t(i) * sizeof(cltItem)))))
            return;
}

static void MarkTalismansOf(cltPersonInfoChild* person)
{
    // The test for null comes first, or an unknown person would equal an own person who is not
    // there yet.
    if (person && person == FindOwnPerson())
        MarkWornTalismans(person->GetTalismans());
}

// Reads one member and the items that follow directly behind the fixed record. A member that
// cannot be read ends the work before his items are touched. The talismans are marked after the
// items, since the marks depend on what is worn now.
static void TakeMember(const cltMsg& msg, int32_t items)
{
    const auto record = msg.Body<MemberRecord>();
    cltSolInfo* const sol = record ? FindMember(record->head.charId, record->head.place) : nullptr;
    if (!sol || !sol->ReadWire(record->sol))
        return;
    TakeItems(sol->GetItemInfo(), BodyOf(msg, sizeof *record), items);
    MarkTalismansOf(FindPersonOf(record->head.charId));
    RefreshDialog<CFSolEquipInven>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SOL)
{
    constexpr int32_t came = 1;
    // Indexed by the kind of news. Entry 0 only fills the place, as kinds below 1 are turned away
    // before the lookup; kind 1 plays 29 and kind 2 plays 43.
    static constexpr int16_t sounds[] = { 0, 29, 43 }; // he came, he changed
    // Others have fewer things than the hero.
    TakeMember(msg, cltPItemInfo::kMasterSlots);
    const auto record = msg.Body<MemberRecord>();
    if (!record || record->head.kind < came || record->head.kind >= int32_t(std::size(sounds)))
        return;
    // The sound comes before the test for the own person, so it is heard for others' members as
    // well. The help and the cut scene below are for the player's own.
    QueueEffectSound(sounds[record->head.kind]);
    const cltSolInfo* const sol = FindMember(record->head.charId, record->head.place);
    const cltKindInfo* const kind = sol ? sol->GetKindInfo() : nullptr;
    if (!kind || FindPersonOf(record->head.charId) != FindOwnPerson())
        return;
    ShowItemHelp(record->head.kind == came ? kHelpNewMercenary : kHelpPromoted, 0);
    if (record->head.kind == came)
        GetLiteCutScenes().OnNewMercenary(*kind);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CORPSSOL) { TakeMember(msg, cltPItemInfo::kWornSlots); }

ON_GAMEMSG(GAMEMSG_RESPONSE_PIF)
{
    // Byte offsets into the body. The members start at 4 and take 976 bytes each, so place 1 is at
    // 980. The hero's items have a block of their own at 11,720. The others have 25 items each, at
    // kItems plus their place times the block size, which puts place 1 one whole block behind
    // kItems. A change to the wire format must be repeated here.
    constexpr size_t kSols = 4, kSol = 976, kMasterItems = 11'720, kItems = 18'160, kOne = 25 * sizeof(cltItem);
    const auto head = msg.Body<MemberHead>();
    cltPersonInfoChild* const person = head ? FindPersonOf(head->charId) : nullptr;
    for (int32_t place = 0; person && place < cltPersonInfo::kPlaces; place++)
    {
        cltSolInfo& sol = *person->GetSol(place);
        // One unreadable member ends the whole message. Those before him keep their new values,
        // and the talismans are not marked.
        if (!sol.ReadWire(BodyOf(msg, kSols + size_t(place) * kSol)))
            return;
        TakeItems(sol.GetItemInfo(), BodyOf(msg, place == 0 ? kMasterItems : kItems + size_t(place) * kOne),
            place == 0 ? cltPItemInfo::kMasterSlots : cltPItemInfo::kSolSlots);
    }
    MarkTalismansOf(person);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_AUTOLEVELING)
{
    // The new values go to the pending updates and not straight into the member.
    if (const auto news = msg.Body<MemberStats>())
        GetPendingSols().OnAutoLeveling(*news);
}

// --- Values ----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_SOLEXP)
{
    const auto news = msg.Body<MemberValue>();
    // Places from kSquad upward are refused before the member is looked up.
    if (cltSolInfo* const sol = news && news->head.place < cltPersonInfo::kSquad
                                    ? FindMember(news->head.charId, news->head.place)
                                    : nullptr)
        sol->SetExp(news->value);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_POCKETMONEY)
{
    const auto news = msg.Body<MemberValue>();
    if (cltPersonInfoChild* const person = news ? FindPersonOf(news->head.charId) : nullptr)
        person->SetMoney(news->value);
}

// Over the member's figure, while he stands in a battle.
static void ShowChange(const MemberHead& head, int32_t style, int64_t change)
{
    // The two kinds of battle keep their figures in different managers. In both, a character id of
    // 0 stands for the player himself and has to be replaced before the search.
    if (pclClient->IsInBattleField())
    {
        const CharId owner = head.charId ? CharId(head.charId) : pclClient->GetClientCharUnique();
        if (const auto* const fighter =
                static_cast<const cltBFCharClient*>(FieldFighters().FindCharByOwner(owner.value, head.place)))
            pclClient->GetAbilityManager().AddAbility(style, change, fighter->GetHandle(), fighter->GetCharId(), 3);
        // A battlefield without this fighter shows nothing; the other manager is not asked.
        return;
    }
    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    const CharSlot slot = head.charId ? FindCharSlot(head.charId) : kOwnSlot;
    const FigureId figure = figures.FindBattleChar(slot, head.place);
    if (figure)
        pclClient->GetAbilityManager().AddAbility(
            style, change, figures.GetBattleChar(figure)->GetHandle(), figure.value, 0);
}

// One value of one thing.
ON_GAMEMSG(GAMEMSG_RESPONSE_SETITEMSMALLATBINFO)
{
    constexpr uint8_t appraised = 8;
    const auto news = msg.Body<MemberValue>();
    if (news && news->head.kind == appraised)
        CFArtAppraiseDlg::SetItemState(int16_t(news->value));
}

// A few of the player's own values are told as they change.
static void TellValue(int32_t kind, int64_t value)
{
    // Pairs a kind of value with its text. Kinds that are not listed are stored by the caller
    // without a word.
    static constexpr struct
    {
        int32_t kind;
        TextId text;
    } told[] = { { 14, TextMgrText(1782) }, { 19, TextMgrText(1319) }, { 20, texts::Level }, { 22, InterfaceText(643) },
        { 23, InterfaceText(1437) }, { 24, InterfaceText(644) }, { 25, TextMgrText(1783) }, { 26, TextMgrText(1784) } };
    const auto* const found = std::ranges::find(told, kind, [](const auto& each) { return each.kind; });
    // The first character is tested as well, so a text that is empty in the tables does not
    // produce a blank line.
    if (found != std::end(told) && *found->text.Get())
        ShowLine(found->text.WithValues(value));
}

// Where guilds do without the community, they have a room behind a button at the edge of the screen.
static void ShowGuildRoom(bool hasGuild)
{
    // With the guild system on, neither the gate window nor its button is touched.
    if (pclClient->IsGuildSystemOn())
        return;
    if (hasGuild)
    {
        InvitationDlg::SendHome(CFGuildAddAcceptDlg::kId);
        ShowDialog(kGuildGateWindow);
    }
    else
        pclClient->CloseDialog(kGuildGateWindow);
    MarkMenu({ kGuildBoardButton }, hasGuild);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SOLSMALLATB)
{
    constexpr int32_t kFirstStat = 27, kSpecPoints = 45;
    // One style for each battle stat, in the order of the stats. Kind 27 is index 0 and uses style
    // 4; kind 38 is index 11 and uses style 19. A new stat needs its style at the same position.
    static constexpr int32_t styles[SolRecord::kBattleStats] = { 4, 3, 10, 11, 5, 6, 7, 8, 9, 12, 17, 19 };
    enum Told
    {
        kGuild = 7,
        kExp = 19,
        kLevel = 20,
        kDifference = 39,
    };
    const auto news = msg.Body<MemberValue>();
    cltSolInfo* const sol = news ? FindMember(news->head.charId, news->head.place) : nullptr;
    if (!sol)
        return;
    const int32_t kind = news->head.kind, value = int32_t(news->value);
    const bool isOwn = FindPersonOf(news->head.charId) == FindOwnPerson();
    // Experience is passed on in its full 64 bits. The other kinds use the value cut to 32 bits,
    // as they are stored.
    if (isOwn)
        TellValue(kind, kind == kExp ? news->value : value);
    switch (kind)
    {
        case kGuild:
            // A negative value means no guild; 0 counts as one.
            if (isOwn)
                ShowGuildRoom(value >= 0);
            break;
        case kExp: sol->SetExp(news->value); break;
        case kLevel: sol->SetLevel(int16_t(value)); break;
        case kDifference:
            // The sign chooses the text and the number is shown without it: -30 gives text 722
            // with 30.
            if (isOwn)
                ShowLine(NotifyText(value < 0 ? 722 : 152).WithValues(std::abs(value)));
            break;
        case kSpecPoints:
            // No test for null is needed, since the member above was found through this same
            // person.
            FindPersonOf(news->head.charId)->GetHeroSpecs().points = int16_t(value);
            RefreshDialog<CFHeroSpecializationDlg>();
            break;
        default:
            // The exchange stores the new value and returns the old one, so 120 followed by 150
            // shows +30. Subtracting in 64 bits keeps two distant values from overflowing. The
            // styles are indexed only after GetBattleStat has accepted the index, so it must
            // return null for kinds outside the table.
            if (int32_t* const stat = sol->GetRecord().GetBattleStat(kind - kFirstStat))
                ShowChange(news->head, styles[kind - kFirstStat], int64_t(value) - std::exchange(*stat, value));
    }
    RefreshDialog<CFSolEquipInven>();
}

// Some of what is counted from day to day is told as it grows.
static void TellCount(const PersonCount& news)
{
    static constexpr struct
    {
        uint8_t kind;
        int32_t text;
    } told[] = { { 5, 1062 }, { 9, 1351 }, { 10, 1144 }, { 12, 1144 }, { 13, 1175 }, { 14, 1153 }, { 16, 1153 } };
    const auto* const found = std::ranges::find(told, news.head.kind, [](const auto& each) { return each.kind; });
    // Counts that have gone back to 0 are not told.
    if (found != std::end(told) && news.value > 0)
        ShowLine(NotifyText(found->text).With(u"$num", news.value, u"$maxnum", news.max));
    // These two kinds go to the player's news as well as to the chat line, and do so even at 0.
    if (constexpr uint8_t kFirst = 17, kLast = 18; news.head.kind >= kFirst && news.head.kind <= kLast)
    {
        const auto text = NotifyText(2030).With(u"$min", news.value, u"$max", news.max);
        ShowLine(text);
        AddNews(text);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONCOUNT)
{
    struct Count
    {
        int32_t kind;
        cltPersonInfo::Counter counter;
        int32_t more, less; // texts
    };
    // Ties a kind on the wire to a counter and to the texts for a rise and a fall. A text of 0
    // keeps the counter silent.
    static constexpr Count counts[] = { { 0, cltPersonInfo::PowerBattle, 967, 968 },
        { 1, cltPersonInfo::TradingPost, 0, 0 }, { 3, cltPersonInfo::PowerBattle2, 1201, 1202 },
        { 8, cltPersonInfo::ProtectItemDrop, 0, 0 }, { 27, cltPersonInfo::MonsterParty, 0, 0 } };
    constexpr int32_t kStamina = 2, kMoreStamina = 972, kLessStamina = 973;
    const auto news = msg.Body<PersonCount>();
    cltPersonInfoChild* const person = news ? FindPersonOf(news->head.charId) : nullptr;
    if (!person)
        return;
    const int32_t value = news->value;
    // Must run before the new value is stored, or no difference would be left to tell. The text
    // names the new total and not the change: for kind 0, going from 5 to 8 gives text 967 with 8,
    // and going back to 5 gives 968 with 5.
    const auto tell = [&](int32_t before, int32_t more, int32_t less)
    {
        if (more && value != before)
            ShowLine(NotifyText(value > before ? more : less).With(u"$num", value));
    };
    if (news->head.kind == kStamina)
    {
        tell(person->GetStamina(), kMoreStamina, kLessStamina);
        person->SetStamina(int16_t(value));
    }
    else if (const auto count = std::ranges::find(counts, news->head.kind, &Count::kind); count != std::end(counts))
    {
        tell(person->GetPointCounter(count->counter), count->more, count->less);
        person->SetPointCounter(count->counter, value);
    }
    // Kinds without a counter above still get here, because the texts and the diary have their own
    // lists of kinds.
    if (person == FindOwnPerson())
    {
        TellCount(*news);
        GetDiaryTodo().SetDone(news->head.kind, value);
        RefreshDialog<CFDiaryMainDlg>();
        RefreshDialog<CFTowerDlg>(); // each has a count of its own
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GETMAXPERSONCOUNT)
{
    // The body is nothing but this array, so its length and order must match the counters.
    struct Goals
    {
        std::array<int32_t, cltPersonCounterTable::kCounters> ofCounters;
    };
    if (const auto goals = msg.Body<Goals>())
        GetDiaryTodo().SetGoals(goals->ofCounters);
    RefreshDialog<CFDiaryMainDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_KZDIARY_EVENTMODE)
{
    // Kept before the refresh, so the message is already in place when the dialogs draw again.
    KeepMsg(msg);
    for (const WindowId dialog : { CFDiaryMainDlg::kId, CFExitGameModeDlg::kId })
        RefreshDialog(dialog);
}

// --- Skills ----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_ONESOLSOLSKILL)
{
    const auto news = msg.Body<MemberSkill>();
    cltSolInfo* const sol = news ? FindMember(news->charId, news->place) : nullptr;
    SolSkillSlot* const slot = sol ? sol->GetSkill(news->slot) : nullptr;
    if (!slot)
        return;
    *slot = { news->skill, news->level, news->useInBattle };
    RefreshSkills(kMagicTab);
    RefreshActionMode(); // in a battle the menu shows it
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETSOLSKILL)
{
    const auto news = msg.Body<MemberSkillSet>();
    // The lookup gets an empty id, which ShowChange also takes for the player himself.
    cltSolInfo* const sol = news ? FindMember({}, news->place) : nullptr;
    if (!sol)
        return;
    // The size is that of the message's array, so the member's own must be at least as large and
    // have the same layout.
    std::memcpy(sol->GetRecord().skills, news->skills, sizeof news->skills);
    // The length of the body tells where the points are: a body shorter than the record has them
    // in the first entry, a full one in the second.
    sol->SetSkillPoints(news->points[msg.BodySize() < sizeof *news ? 0 : 1]);
    RefreshSkills(kMagicTab);
    if (auto* const dialog = GetDialog<CFLearnSkillDlg>())
        dialog->OnLearnResult(news->place);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MAKESKILL)
{
    const auto news = msg.Body<WorkSkill>();
    // Skill 0 stands for none and is dropped.
    cltPersonInfoChild* const person = news && news->skill ? FindPersonOf(news->charId) : nullptr;
    SkillLevel* const skill = person ? person->GetMakeSkill(news->skill) : nullptr;
    if (!skill)
        return;
    constexpr int32_t neededExperience = 100; // its table
    const SkillLevel before = std::exchange(*skill, SkillLevel{ news->level, news->exp });
    // True if the level is unchanged and the old experience was already enough for the next one,
    // which means the player has been told. If the next level needs 500, going from 480 to 510
    // calls the notice and going from 510 to 530 does not. A minus sign calls it regardless.
    const bool couldRise =
        before.level == news->level && before.exp >= GetLevelUpExp(neededExperience, news->level + 1);
    if ((news->sign == '-' || !couldRise) && person == FindOwnPerson()) // told once
        GetSkillManager().NotifyMakeSkillLevelUp(news->skill);
    if (before.level != news->level && person == FindOwnPerson()) // some quests are for craftsmen
    {
        GetQuestManager().GetAlarms().CheckQuestAlarms();
        RefreshDialog<CFQuestInfoV2Dlg>();
    }
    RefreshDialog<CFNewMakeSkillInfoDlg>();
    RefreshDialog<CFChatHeroNPCDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LIFESKILL)
{
    const auto news = msg.Body<WorkSkill>();
    cltPersonInfoChild* const person = news && news->skill ? FindPersonOf(news->charId) : nullptr;
    SkillLevel* const skill = person ? person->GetLifeSkill(news->skill) : nullptr;
    if (!skill)
        return;
    *skill = { news->level, news->exp };
    RefreshSkills(kWorkTab);
    RefreshDialog<CFChatHeroNPCDlg>();
}

// --- What the player has found ---------------------------------------------------------------------------------------

// The registers come whole behind the character's id.
template <class Register>
static bool TakeRegister(const cltMsg& msg, Register& (cltPersonInfo::*get)())
{
    // The id fills four bytes on the wire though only its low 16 bits are used, so the register
    // starts at byte 4. If the rest is too short, the old register stays as it was.
    const auto head = msg.Body<int32_t>();
    cltPersonInfoChild* const person = head ? FindPersonOf({ int16_t(*head) }) : nullptr;
    return person && Copy((person->*get)(), BodyOf(msg, sizeof *head));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MONSTERINFO) { TakeRegister(msg, &cltPersonInfo::GetMonsterBook); }

ON_GAMEMSG(GAMEMSG_RESPONSE_TITLEITEMINFO) { TakeRegister<cltTitleInfo>(msg, &cltPersonInfo::GetTitles); }

ON_GAMEMSG(GAMEMSG_RESPONSE_FINDMAPINFO) { TakeRegister(msg, &cltPersonInfo::GetMapMarks); }

ON_GAMEMSG(GAMEMSG_RESPONSE_TITLEITEMINFOONE)
{
    const auto news = msg.Body<BookMark>();
    cltPersonInfoChild* const person = news ? FindPersonOf(news->charId) : nullptr;
    if (!person)
        return;
    person->GetTitles().SetItemTitle(news->entry, news->on);
    RefreshDialog<CFTitleInfoDlg>();
    const char16_t* const title = GetItemManager().GetTitleOfItem(news->entry);
    // Losing a title, or gaining one for an item that has no title text, passes without a line.
    if (title && news->on)
        ShowLine(NotifyText(916).WithValues(title), kLineGreen);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FINDMAPINFOONE)
{
    constexpr int16_t kForgotten = 4731;
    const auto news = msg.Body<FoundMap>();
    cltPersonInfoChild* const person = news ? FindPersonOf(news->charId) : nullptr;
    char16_t title[101];
    if (!person)
        return;
    // Only 1 marks the map as found; other values clear the mark. This happens before the title is
    // made, so a map without a title is recorded too.
    person->GetMapMarks().Set(news->map, news->found == 1);
    if (!GetMapManager().MakeMapTitle(news->map, title, false, false))
        return;
    ShowLine(NotifyText(news->found == 1 ? 432 : 433).WithValues(title));
    if (news->found != 1)
        QueueEffectSound(kForgotten);
}

// Names just one emotion, that of the lowest bit set: 101000 in binary gives entry 3. With no bits
// set the count would be 64, which is no entry, hence the test for 0.
static void TellEmotion(int32_t table, uint64_t news)
{
    const char16_t* const name = news ? pclClient->GetEmoticonInfo().GetName(table, std::countr_zero(news)) : nullptr;
    if (name)
        ShowLine(NotifyText(411).WithValues(name));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EMOINFO)
{
    struct Masks
    {
        int16_t charId;
        uint8_t unused2[2];
        uint32_t words[2];
    };
    const auto news = msg.Body<Masks>();
    cltPersonInfoChild* const person = news ? FindPersonOf({ news->charId }) : nullptr;
    if (!person)
        return;
    // The masks are replaced whole, and the bits that were not set before are the new ones: 0011
    // followed by 0111 leaves 0100, which is entry 2.
    const auto before = std::exchange(person->GetEmoMasks(), { news->words[0], news->words[1] });
    const uint64_t emoticons = news->words[0] & ~before.emoticons, gestures = news->words[1] & ~before.animations;
    // While the player is still entering the game, the first masks would make everything he
    // already has look new. Later, new emoticons take precedence over gestures, and one line is
    // shown at most.
    if (IsGameEntered())
        TellEmotion(emoticons ? cltEmoManager::kEmoticons : cltEmoManager::kGestures, emoticons ? emoticons : gestures);
    RefreshDialog<CFEmoInfoDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EMOINFOONE)
{
    const auto news = msg.Body<OwnEmotion>();
    cltPersonInfoChild* const person = news ? FindPersonOf(news->charId) : nullptr;
    // The limit on the bit also guards the shift below, which is undefined from 64 upward, so
    // kEntries must not exceed 64.
    if (!person || news->word < 0 || news->word > 1 || news->bit < 0 || news->bit >= cltEmoManager::kEntries)
        return;
    uint64_t& mask = news->word == 0 ? person->GetEmoMasks().emoticons : person->GetEmoMasks().animations;
    const uint64_t bit = uint64_t(1) << news->bit;
    mask = news->on ? mask | bit : mask & ~bit;
    // The word doubles as the number of the name table, so the tables must be numbered like the
    // masks: 0 for emoticons, 1 for gestures.
    if (news->on)
        TellEmotion(news->word, bit);
    RefreshDialog<CFEmoInfoDlg>();
}

// --- Words about mercenaries -----------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_SOLADVICE)
{
    const auto advice = msg.Body<SolAdvice>();
    auto* const dialog = advice ? GetOrOpenDialog<CFSolAdviceDlg>() : nullptr;
    if (!dialog)
        return;
    dialog->Show();
    dialog->SetAdvice(*advice);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SOLCONGRATULATION)
{
    const auto praise = msg.Body<SolPraise>();
    if (auto* const dialog = praise ? GetOrOpenDialog<CFSolCongratulationDlg>() : nullptr)
        dialog->Show(praise->keys, praise->kind);
    // Praise of kind 0 leaves the waiting dialog open.
    if (praise && praise->kind)
        CloseDialog(CFCorpsWaitDlg::kId);
    // Closed even if the body could not be read, so the selection does not stay on the screen
    // after a bad answer.
    CloseDialog(CFSolSelectMarble::kId);
}
