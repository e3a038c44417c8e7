/*
 * Passes chat input on to the chat manager, which processes it.
 */
#include "dialogs/community/cltChatManager.h"
#include "game/cltClient.h"

void cltClient::ChatOperation() { GetChatManager().ProcessInput(); }
