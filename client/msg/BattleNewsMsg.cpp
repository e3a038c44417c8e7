// What a battle brings, and what is said about it.
#include "base/NamedText.h"
#include "client/msg/ClientMsgMap.h"
#include "dialogs/item/CFBootyExpGoldDlg.h"
#include "dialogs/item/CFBootyItemDlg.h"
#include "dialogs/item/CFBootyLottoDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "net/records/Booty.h"
#include "present/TBalloonManager.h"

// Shows what a battle brought and reports its events in chat and on screen. Loot of the own player
// goes into his person's item list, and the booty window is then filled from that list, so the
// list has to change before the window is drawn. Gains of others end with a balloon, a sound and,
// for money, a chat line. The news handlers further down turn ids into names, build one text and
// send it to the chat, to the screen or to both.
static constexpr int16_t kLootSound = 1917;

// Puts the same text in both places: the chat under the help name, and a line on the screen.
static void Announce(const std::u16string& text, int32_t chatKind)
{
    pclClient->AddChatMessage(texts::Help.Get(), text.c_str(), chatKind);
    ShowLine(text);
}

// An unknown magic gives an empty string and not null, so callers may look at its first character
// or put it into a text unchecked.
static const char16_t* SkillNameOf(int32_t magic)
{
    const SkillRecord* const skill = FindSkillRecord(FindSkillOfMagic(magic));
    return skill ? skill->name : u"";
}

// --- Loot ------------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEEXPMONEYRESULTINFO)
{
    struct Result
    {
        int64_t gold, experience;
    };
    const auto result = msg.Body<Result>();
    if (auto* const dialog = result ? OpenHidden<CFBootyExpGoldDlg>() : nullptr)
        dialog->ShowExpGold(result->gold, result->experience);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ADDWARMONEY)
{
    struct Money
    {
        int16_t charId;
        uint8_t member, unused3[5];
        int32_t amount, unused12, pair[2];
        uint8_t battlefield;
    };
    const auto money = msg.Body<Money>();
    // The finder must be known to the client, except on a battlefield, where the balloon is shown
    // without him.
    if (!money || (!money->battlefield && !FindCharSlot({ money->charId })))
        return;
    GetBalloons().ShowGoldGain({ money->charId }, money->member, money->amount, money->battlefield);
    const std::u16string news = NotifyText(1285).With(u"gold", GroupedNumber(money->amount));
    const cltPersonInfoChild* const finder = money->charId ? FindPersonOf({ money->charId }) : nullptr;
    // Money of somebody else is told in the chat under his name. The player's own money, and money
    // with character id 0 or an unknown person, becomes plain news.
    if (finder && finder != FindOwnPerson())
        AddChatMessage(finder->GetName(), news.c_str(), 3);
    else
        AddNews(news, 3);
    QueueEffectSound(kLootSound);
}

// Both loot handlers build their items here, so that every count passes through the same clamp.
static cltItem MakeLoot(int32_t unique, int32_t count)
{
    cltItem item;
    item.SetNew(unique);
    ClampToTenThousand(item, count);
    return item;
}

// The booty window shows the person's list.
static void ShowLoot()
{
    cltPersonInfoChild* const person = FindOwnPerson();
    auto* const dialog = OpenHidden<CFBootyItemDlg>();
    if (!person || !dialog)
        return;
    bool any = false;
    // Every entry is written, empty ones as 0 and 0, because anything skipped would keep showing
    // the loot from before.
    for (int32_t i = 0; i < CFBootyItemDlg::kEntries; i++)
    {
        const cltItem* const item = person->GetItemListEntry(i);
        const bool filled = item && item->unique > 0;
        dialog->SetBootyEntry(i, filled ? item->unique : 0, filled ? item->count : 0);
        any = any || filled;
    }
    // The booty button is marked as long as at least one entry is filled, and the mark goes when
    // none is.
    MarkMenu({ kBootyButton }, any);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ADDWARITEM)
{
    const auto body = msg.Body<BootyItem>();
    const CharSlot slot = body ? FindCharSlot({ body->charId }) : CharSlot();
    // As with money, an unknown character is accepted only on a battlefield.
    if (!body || (!slot && !body->battlefield))
        return;
    const cltItem item = MakeLoot(body->unique, body->count);
    GetBalloons().ShowItemGain({ body->charId }, body->member, &item, body->addition, body->battlefield);
    QueueEffectSound(kLootSound);
    // Only the player's own loot is listed. For anybody else the person stays null, the place
    // becomes -1 and the handler ends after the balloon and the sound.
    cltPersonInfoChild* const person = slot == kOwnSlot ? FindOwnPerson() : nullptr;
    int32_t refusal = 0;
    const int32_t place = person ? person->FindStackPlace(item, refusal) : -1;
    // Also taken when the list has no place for the item; the window and the menu message are then
    // left out.
    if (place < 0)
        return;
    // Has to come before ShowLoot, which fills the window from this list.
    person->AddToItemList(place, item);
    ShowLoot();
    if (auto* const menu = GetDialog<CFShortCutMenuDlg>())
        menu->ShowItemMessage(item.unique, item.count);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GETWARITEMINFO)
{
    const auto list = msg.Body<BootyList>();
    cltPersonInfoChild* const person = FindOwnPerson();
    if (!person || !list)
        return;
    // The message carries the whole list, so the old one is emptied first and not added to.
    person->ResetItemList();
    for (int32_t i = 0; i < BootyList::kEntries; i++)
        if (list->uniques[i] > 0 && list->counts[i] > 0)
            person->AddToItemList(i, MakeLoot(list->uniques[i], list->counts[i]));
    ShowLoot();
}

static void ClearLoot()
{
    if (cltPersonInfoChild* const person = FindOwnPerson())
        person->ResetItemList();
    // Only looked up here, so clearing does not open a booty window just to hide it again.
    if (auto* const dialog = pclClient->GetDialog<CFBootyItemDlg>())
    {
        dialog->ResetBooty();
        dialog->Hide();
    }
    MarkMenu({ kBootyButton }, false);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GETALLWARITEM) { ClearLoot(); }

ON_GAMEMSG(GAMEMSG_RESPONSE_GETONEWARITEM)
{
    // Done before the body is read, so the list is emptied even if the lot cannot be read.
    ClearLoot();
    const auto lot = msg.Body<BootyLot>();
    if (auto* const dialog = lot ? GetOrOpenDialog<CFBootyLottoDlg>() : nullptr)
    {
        dialog->SetLottoItem(lot->unique, lot->count);
        dialog->SetLottoBonus(lot->bonus);
        dialog->Show();
    }
}

// --- News ------------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_CHANGEPOSRESULT)
{
    struct Change
    {
        TextField<24> first, second;
        uint8_t failed;
    };
    const auto change = msg.Body<Change>();
    if (!change)
        return;
    // Sound and text follow the same flag: a failure gives sound 4 and text 964, a success sound 3
    // and text 965.
    QueueEffectSound(change->failed ? 4 : 3);
    Announce(NotifyText(change->failed ? 964 : 965).WithValues(change->first, change->second), 14);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEPOTIONRESULT)
{
    struct Potion
    {
        int32_t item, magic;
        CharId charId;
    };
    const auto potion = msg.Body<Potion>();
    const cltCharClient* const character = potion ? FindCharacterById(potion->charId) : nullptr;
    // The text needs a character, an item and a skill with a name. If one is missing, nothing is
    // said at all.
    if (!character || potion->item <= 0 || potion->magic <= 0 || !*SkillNameOf(potion->magic))
        return;
    const std::u16string text = NotifyText(123).WithValues(character->GetName()) +
                                NotifyText(894).WithValues(ItemName({ potion->item }), SkillNameOf(potion->magic));
    // The chat tells of anybody's potion; the line on the screen is kept for the player's own.
    AddChatMessage(texts::Help.Get(), text.c_str(), 4);
    if (character->GetSlot() == kOwnSlot)
        ShowLine(text);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SYNCOPERESULT)
{
    struct Text
    {
        TextField<24> text;
    };
    const auto body = msg.Body<Text>();
    if (!body)
        return;
    QueueEffectSound(4);
    Announce(NotifyText(3119).WithValues(body->text), 4);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_COMBOMAGICINFO)
{
    struct Combination
    {
        int32_t attacker;
        TextField<24> attackerName;
        int32_t defender;
        TextField<24> defenderName;
        int32_t magics[3];
    };
    const auto combo = msg.Body<Combination>();
    // Goes on only if the player is one of the two, since the text is written from his side.
    if (!combo || (!IsClientCharUnique({ combo->attacker }) && !IsClientCharUnique({ combo->defender })))
        return;
    const bool attacks = IsClientCharUnique({ combo->attacker });
    // Names the opponent: the attacker reads text 855 with the defender's name, the defender reads
    // 856 with the attacker's. A magic without a skill leaves its name empty.
    const std::u16string text =
        NotifyText(attacks ? 855 : 856)
            .WithValues(attacks ? combo->defenderName : combo->attackerName, SkillNameOf(combo->magics[0]),
                SkillNameOf(combo->magics[1]), SkillNameOf(combo->magics[2]));
    ShowLine(text);
    AddNews(text, 4);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NOTIFYUSEITEMINBATTLE)
{
    struct Use
    {
        int16_t user, userSlot, target, targetSlot;
        int32_t item;
    };
    const auto use = msg.Body<Use>();
    const cltPersonInfoChild* const user = use ? FindPersonById({ use->user }) : nullptr;
    const cltPersonInfoChild* const target = use ? FindPersonById({ use->target }) : nullptr;
    // Both persons are needed for the names of their members, and the item must have a name as
    // well.
    if (!user || !target || ItemName({ use->item }).empty())
        return;
    const std::u16string item = ItemName({ use->item });
    const std::u16string text = NotifyText(1349).With(u"charname", user->GetName(), u"solname",
        user->GetSolName(use->userSlot), u"solname2", target->GetSolName(use->targetSlot), u"item", item.c_str());
    AddNews(text, 14);
    ShowLine(text);
}
