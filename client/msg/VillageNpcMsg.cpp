// Villagers whom guilds win for their village, and lose again.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/map/CFHuntMapInfoDlg.h"
#include "dialogs/quest/CFQuestEventDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/Texts.h"
#include "game/town/cltVillageManager.h"
#include "net/GameRequest.h"
#include "net/records/Mercenaries.h"

// Turns the null of an unknown village into an empty string, so that the news texts can always be
// filled in.
static const char16_t* VillageName(int32_t village)
{
    const char16_t* const name = pclClient->GetVillageManager().GetVillageName(village);
    return name ? name : u"";
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGENPCINFO)
{
    // The body is read straight into this layout, so the order and width of the fields must stay
    // as the server sends them.
    struct Offer
    {
        int16_t kind, charId;
        int32_t state;
        int16_t village, secondVillage;
    };
    const auto offer = msg.Body<Offer>();
    if (!offer)
        return;
    const cltVillageManager& villages = GetVillageManager();
    // If the byte of either village is zero, the offer isn't shown. The server gets a question
    // about the same kind and character instead, and no window opens.
    if (!villages.GetVillageByte(offer->village) || !villages.GetVillageByte(offer->secondVillage))
    {
        SendMsg(cltMsg(SolMoodQuestion::kType, SolMoodQuestion{ offer->kind, CharId{ offer->charId } }));
        return;
    }
    const CharSlot slot = FindCharSlot({ offer->charId });
    // The character may be gone by now, so the slot is checked first and no window opens for one
    // who can't be found.
    auto* const talk = slot ? GetOrOpenDialog<CFQuestEventDlg>() : nullptr;
    if (!talk)
        return;
    SetTalkTarget(slot);
    talk->ShowEvent(offer->kind, offer->charId, offer->state, offer->village, offer->secondVillage);
    SayOverHead(slot, Format(std::u16string_view(GetText_CharDialog(1)), offer->state), 0);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGENPCPERSUE)
{
    // The unused field has to stay, since it keeps count and result at their places in the
    // message.
    struct Persuasion
    {
        TextField<24> person;
        int16_t kind, charId, village, unused;
        int32_t count;
        int16_t result;
    };
    constexpr int16_t won = 1;
    const auto body = msg.Body<Persuasion>();
    if (!body)
        return;
    const std::u16string person(body->person);
    // Success tells the count, and every other result names the village instead.
    AddNews(body->result == won
                ? NotifyText(51).With(u"charname", person.c_str(), u"$npcnum", body->count)
                : NotifyText(54).With(u"charname", person.c_str(), u"village", VillageName(body->village)));
    const cltPersonInfoChild* const self = FindOwnPerson();
    // The news above doesn't depend on who did the persuading, but the window changes only if the
    // name is the player's own and the window is still open.
    auto* const talk = self && person == self->GetName() ? GetDialog<CFQuestEventDlg>() : nullptr;
    // The result goes where an offer passes its state, and the count where it passes the second
    // village.
    if (talk)
        talk->ShowEvent(body->kind, body->charId, body->result, body->village, body->count);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGENPCLOST)
{
    struct Loss
    {
        TextField<20> guild;
        int32_t count;
        int16_t village;
    };
    const auto loss = msg.Body<Loss>();
    // The names of guild and village are put in here, and an unknown village leaves its place
    // empty.
    if (loss)
        AddNews(NotifyText(52).With(
            u"$npcnum", loss->count, u"guild", loss->guild, u"village", VillageName(loss->village)));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGENPCPERSUEITEM)
{
    struct Gift
    {
        TextField<24> person;
        int32_t unique, count;
    };
    constexpr int32_t chatOfFinds = 3;
    constexpr int16_t done = 4;
    const auto gift = msg.Body<Gift>();
    // An unreadable message and an item without a name both give an empty string, so one test
    // below covers both.
    const std::u16string item = gift ? ItemName({ gift->unique }) : std::u16string();
    if (item.empty())
        return;
    AddNews(NotifyText(71).With(u"itemname", item, u"$itemnum", gift->count, u"charname", gift->person), chatOfFinds);
    QueueEffectSound(done);
}

// Monsters have moved: the book asks the tables anew. The server wants to know that it was heard.
ON_GAMEMSG(GAMEMSG_RESPONSE_NPCGROUP)
{
    using Head = std::array<uint8_t, 6>;
    constexpr uint16_t heard = 4604;
    // The six bytes go back unchanged as the answer. An unreadable message gets no answer, yet an
    // open map window is still refreshed.
    if (const auto head = msg.Body<Head>())
        SendMsg(cltMsg(heard, *head));
    if (auto* const grounds = GetDialog<CFHuntMapInfoDlg>())
        grounds->RefreshMap();
}
