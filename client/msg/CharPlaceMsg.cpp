// Other players' data, and characters that the server puts somewhere.
#include "client/msg/ClientMsgMap.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/Texts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/world/cltMapClient.h"
#include "net/records/CharPlace.h"
#include "net/records/cltCharLoginInfo.h"
#include "present/_MoveMark.h"

#include <cmath>
#include <cstdlib>
#include <numbers>

// Carries over what the server says of characters: the name, guild and nation of other players,
// and where somebody stands, runs or looks. Three handlers find their character through
// FindWalker, which also moves the stored place of one who still waits to appear. A position is
// then either set at once or, for a small difference, walked to. The player's own character is
// left out of person data, turns and small corrections, but follows the jumps.
ON_GAMEMSG(GAMEMSG_RESPONSE_PCCHARINFO)
{
    const auto record = msg.Body<PlayerRecord>();
    cltCharClient* const character = record ? FindCharacterById(record->charId) : nullptr;
    cltPersonInfoChild* const person = character ? character->GetPersonInfo() : nullptr;
    if (!person || character->GetSlot() == kOwnSlot)
        return;
    char16_t name[35]; // townspeople's may stand in a table
    person->SetName(ResolveTextRef(name, std::size(name), std::u16string(record->name).c_str()));
    person->SetGuild(record->guild, std::u16string(record->guildName).c_str(), record->guildValue, record->guildMark);
    if (NGuildUnit* const guild = GetGuildManager().FindGuild(record->guild))
        guild->GetRecord().mark = record->guildMark; // it may have chosen another one since it was told of
    person->SetRankByte(record->value114);
    // A negative flag becomes 0; the cast alone would turn -1 into 255.
    character->SetNationByte(uint8_t(std::max<int8_t>(record->flag, 0)));
    character->UpdateAttachedEffect(); // the name over its head
}

// Steps and turns bring nobody into view: on a crowded map all would come at once. Who waits is moved where he waits.
static cltCharClient* FindWalker(CharId id, int32_t x, int32_t y)
{
    if (cltCharLoginInfo* const waiting = pclClient->FindReservedChar(id))
    {
        waiting->x = int16_t(x);
        waiting->y = int16_t(y);
    }
    // May find nobody; the stored place has been changed by then all the same.
    return FindCharacterById(id);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HEROPOS)
{
    const auto place = msg.Body<CharPlace>();
    cltCharClient* const character = place ? FindWalker(place->charId, place->x, place->y) : nullptr;
    if (!character)
        return;
    character->BeginWalk();
    character->WarpToTile(place->x, place->y);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETPOS)
{
    const auto place = msg.Body<CharPlaceOnly>();
    if (cltCharClient* const character = place ? FindWalker(place->charId, place->x, place->y) : nullptr)
        character->PlaceOnTile(place->x, place->y);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RUSHINFO)
{
    const auto rush = msg.Body<CharRush>();
    cltCharClient* const character = rush ? FindCharacterById(rush->charId) : nullptr;
    if (!character)
        return;
    if (auto* const map = character->GetSlot() == kOwnSlot ? dynamic_cast<cltMapClient*>(character->GetMap()) : nullptr)
        map->GetMoveMark().Show(rush->x, rush->y);
    // On the goal already, there is no way left to run, so the character is just set down there.
    if (character->GetMapX() == rush->x && character->GetMapY() == rush->y)
        character->WarpToTile(rush->x, rush->y);
    else
        IssueRush(character->GetSlot(), rush->kind, float(rush->x), float(rush->y), float(rush->value));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CHARUPDATE)
{
    constexpr int32_t walkingDistance = 40;
    const auto update = msg.Body<CharUpdate>();
    if (!update)
        return;
    // Coordinates arrive with half the character's id added: for id 1001, whose half is 500 in
    // whole numbers, a sent 620 means 120.
    const int32_t x = update->x - update->charId.value / 2;
    const int32_t y = update->y - update->charId.value / 2;
    cltCharClient* const character = FindWalker(update->charId, x, y);
    if (!character)
        return;
    // The longer of the two axes counts, so 30 across and 45 down make 45, which is more than
    // walking distance.
    const int32_t distance = std::max(std::abs(x - character->GetMapX()), std::abs(y - character->GetMapY()));
    const bool own = character->GetSlot() == kOwnSlot;
    if (!update->jump && distance <= walkingDistance)
    {
        const cltCharClient* const self = FindOwnChar();
        // Up to 40 tiles others walk there, except while the player is on a battleground; his own
        // character stays where it is.
        if (!own && distance > 0 && !(self && self->GetStatus().Test(cltCharStatus::Battleground)))
            IssueMove(character->GetSlot(), x, y);
        return;
    }
    // Between two cells the character isn't warped; it only gets the new destination.
    if (!character->IsBetweenCells())
        character->WarpToTile(x, y);
    character->SetDestination(x, y);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ROTATEINFO)
{
    struct Turn
    {
        CharId charId;
        float heading;
    };
    const auto turn = msg.Body<Turn>();
    // A heading that is not a finite number would be stored and carried into the angle.
    if (!turn || !std::isfinite(turn->heading))
        return;
    if (cltCharLoginInfo* const waiting = FindReservedChar(turn->charId))
        waiting->heading = turn->heading;
    cltCharClient* const character = ::FindCharacterById(turn->charId);
    // The heading is in radians and is turned into degrees here: about 1.571 becomes 90.
    if (character && character->GetSlot() != kOwnSlot)
        character->SetYawDegrees(turn->heading * 180 / std::numbers::pi_v<float>);
}
