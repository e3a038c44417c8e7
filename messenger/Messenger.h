// The community's messenger. Without its service every call answers nothing.
#pragma once

#include <functional>

class CMessengerClient;
class CMessengerManager;

CMessengerClient* GetMessengerClientObject(bool release);
CMessengerManager* GetMessengerManager(bool release);
void CallMessengerFunction(const std::function<void()>& function);
