/*
 * Holds no friends: adding stores nothing, the finders search nothing, and the two fill methods
 * leave the list box they are given as it was.
 */
#include "core/NotBuilt.h"
#include "game/common/NFriendList_Client.h"

bool NFriendList_Client::Add(const FriendRecord&) { return NOT_BUILT("friends"); }

FriendRecord* NFriendList_Client::FindByKey(FriendKey) { return NOT_BUILT("friends"); }

FriendRecord* NFriendList_Client::FindByName(const char16_t*) { return NOT_BUILT("friends"); }

int32_t NFriendList_Client::CountOnServer(int32_t) const { return NOT_BUILT("friends"); }

void NFriendList_Client::FillListBox(CDUIListBox&, int32_t) const { NOT_BUILT("friends"); }

void NFriendList_Client::FillNameList(CDUIListBox&) const { NOT_BUILT("friends"); }
