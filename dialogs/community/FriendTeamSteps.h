// What a player does in the windows of his team of friends, whether he leads it or belongs to it.
#pragma once

#include "core/WhoIds.h"

#include <cstdint>
#include <string>

class CDialogInterface;

struct TeamFriend
{
    PersonId personId{ -1 }; // nobody
    std::u16string name;
};

enum class FriendAction : int32_t // in the order of the buttons
{
    Party,
    Warp,
    Talk,
    Letter,
    Home,
};

void ActOnFriend(CDialogInterface& window, FriendAction action, const TeamFriend& who, int32_t warpKind);
void OpenTickets();
void AskForTeam(); // the answer opens the window that fits
