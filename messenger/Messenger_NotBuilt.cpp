/*
 * Each of these messenger functions ignores its argument and only passes its own name to
 * NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "messenger/Messenger.h"

CMessengerClient* GetMessengerClientObject(bool) { return NOT_BUILT("GetMessengerClientObject"); }
CMessengerManager* GetMessengerManager(bool) { return NOT_BUILT("GetMessengerManager"); }
void CallMessengerFunction(const std::function<void()>&) { NOT_BUILT("CallMessengerFunction"); }
