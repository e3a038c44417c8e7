// Letters to a player, from people and from houses.
#pragma once

#include "demo/server/Peer.h"
#include "game/community/PostLetter.h"
#include "net/records/PostOffice.h"

struct Mailbox
{
    std::array<std::vector<PostLetter>, 2> letters; // at the post office and at his house: not taken yet
};

void SendByPost(GamePeer& player, std::u16string_view sender, std::u16string_view words, const cltItem& item,
    int64_t money, bool toHouse = false);
