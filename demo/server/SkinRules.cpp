// Clothes for mercenaries: who owns them, who wears them, and what their sockets give.
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/server/SquadRules.h"
#include "demo/world/Skins.h"
#include "game/char/SkinMessages.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Mercenaries.h"

#include <algorithm>

using namespace demo;

namespace
{
    // Keeps the clothes that a player owns and changes them on request. TellSkins hands out the
    // first two on entry, UseSkin turns a thing from the bag into a further one, WearSkin puts an
    // owned one on a mercenary, and FillSockets pays for drawing new gifts into its sockets. All
    // of them go through the one list in Skins, where each kind is added only if it isn't there
    // yet. Payment is tried on a copy of the bag, which SetBag makes real.
    struct Skins // for his mercenaries
    {
        std::vector<OwnedSkin> owned;
    };
}

static const Skin* FindSkin(int32_t kind)
{
    const auto found = std::ranges::find(kSkins, kind, &Skin::kind);
    return found == std::end(kSkins) ? nullptr : found;
}

// Points into the vector, so it holds only until the next skin is added.
static OwnedSkin* FindOwned(GamePeer& player, int32_t skin)
{
    auto& owned = StateOf<Skins>(player).owned;
    const auto found = std::ranges::find(owned, skin, &OwnedSkin::skin);
    return found == owned.end() ? nullptr : &*found;
}

// Gift and grade are drawn evenly. Grades are told from 1 but index from 0: a drawn 2 is stored as
// grade 3 with the value values[2].
static void Draw(CorpsOptions& options, int32_t socket)
{
    const SkinGift& gift = kSkinGifts[RandomBelow(int32_t(std::size(kSkinGifts)))];
    const int32_t grade = RandomBelow(int32_t(std::size(gift.values)));
    options.kinds[socket] = uint8_t(gift.kind);
    options.grades[socket] = int16_t(grade + 1);
    options.values[socket] = gift.values[grade];
}

static void TellSkins(GamePeer& player)
{
    constexpr int32_t first = 0, second = 2; // what everybody owns
    auto& owned = StateOf<Skins>(player).owned;
    // Also makes the later entries harmless: once he owns something, nothing is added.
    if (owned.empty())
        for (const int32_t i : { first, second })
            owned.push_back({ .skin = kSkins[i].kind, .period = { .hours = -1 } });
    struct
    {
        OwnedSkinsHead head;
        // Room for every skin there is. That suffices because UseSkin adds no kind twice; an
        // addition without that check could overrun it.
        OwnedSkin skins[std::size(kSkins)];
    } news;
    news.head.count = int32_t(owned.size());
    std::ranges::copy(owned, news.skins);
    player.Send(GAMEMSG_RESPONSE_PERSON_OWN_SOLSKIN_GET, news);
}
ON_ENTRY(TellSkins);

static bool UseSkin(GamePeer& player, int32_t slot)
{
    const int32_t unique = player.bag[size_t(slot)].unique;
    const auto skin = std::ranges::find(kSkins, unique, &Skin::item);
    GamePeer::Bag bag = player.bag;
    if (skin == std::end(kSkins) || !TakeOut(bag, unique, 1))
        return false;
    SetBag(player, bag, kUsed);
    // Asked before adding, since afterwards he would own it in any case. A skin that he has
    // already is used up all the same and reported as renewed.
    const bool hadIt = FindOwned(player, skin->kind);
    if (!hadIt)
        StateOf<Skins>(player).owned.push_back({ .skin = skin->kind, .period = { .hours = -1 } });
    player.Send(GAMEMSG_RESPONSE_PERSON_OWN_SOLSKIN_SET,
        OwnedSkinNews{ .skin = skin->kind, .period = { .hours = -1 }, .isRenewed = hadIt });
    return true;
}
ON_USE(UseSkin);

static void WearSkin(GamePeer& player, const MemberSkin& wish)
{
    // Places count from 1 here. Skin 0 needs no owning, as it stands for wearing none.
    Fighter* const member = wish.place > 0 ? FindMember(player, wish.place) : nullptr;
    if (!member || (wish.skin && !FindOwned(player, wish.skin)))
        return;
    member->skin = wish.skin;
    player.Send(GAMEMSG_RESPONSE_SOLSKIN_SET, wish);
}
ON_REQUEST(GAMEMSG_REQUEST_SOLSKIN_SET, WearSkin);

static bool CanPay(const GamePeer& player, int32_t option, int32_t locked)
{
    // Both numbers come from the client and become indexes below. Locking all sockets is refused,
    // so at least one is left to draw.
    if (option < 0 || option >= std::ssize(kSkinOptions) || locked < 0 || locked >= CorpsOptions::kSockets)
        return false;
    const SkinOption& price = kSkinOptions[option];
    // The price depends on how many sockets are kept: with two locked it is counts[2].
    return CountIn(player.bag, price.item) >= price.counts[locked];
}

static void CheckSockets(GamePeer& player, const SkinSocketCheck& question)
{
    player.Send(GAMEMSG_RESPONSE_SOLSKIN_SOCKET_CHECK, int32_t(CanPay(player, question.option, question.locked)));
}
ON_REQUEST(GAMEMSG_REQUEST_SOLSKIN_SOCKET_CHECK, CheckSockets);

static void FillSockets(GamePeer& player, const SkinSocketChange& request)
{
    OwnedSkin* const own = FindOwned(player, request.skin);
    const Skin* const skin = FindSkin(request.skin);
    const auto locked = int32_t(std::ranges::count_if(request.locked, [](uint8_t lock) { return lock != 0; }));
    GamePeer::Bag bag = player.bag;
    // The order matters: skin is only read once he is known to own it, which means that it is in
    // kSkins, and CanPay checks the option before it is used as an index.
    if (!own || !skin->sockets || !CanPay(player, request.option, locked) ||
        !TakeOut(bag, kSkinOptions[request.option].item, kSkinOptions[request.option].counts[locked]))
        return;
    SetBag(player, bag, kUsed);
    for (int32_t socket = 0; socket < skin->sockets; socket++)
        if (!request.locked[socket] || !own->options.kinds[socket])
            Draw(own->options, socket);
    player.Send(GAMEMSG_RESPONSE_SOLSKIN_SOCKET_SET, SkinSocketNews{ .skin = own->skin, .options = own->options });
}
ON_REQUEST(GAMEMSG_REQUEST_SOLSKIN_SOCKET_SET, FillSockets);
