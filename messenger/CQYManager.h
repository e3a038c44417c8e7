// Calls the messenger's library, one call at a time, from any thread.
#pragma once

#include "messenger/MessengerEvents.h"
#include "messenger/MessengerFunctions.h"
#include "messenger/MessengerLibrary.h"

#include <mutex>

class CQYManager
{
public:
    void SetLibrary(std::unique_ptr<MessengerLibrary> newLibrary);
    uint32_t CallMessengerFunction(CQYFunc& function); // its result
    bool SetLocaleAndRegion(uint32_t locale, uint32_t region);
    std::vector<std::unique_ptr<CQYEvent>> TakeEvents(); // the known ones

private:
    std::mutex lock;
    std::unique_ptr<MessengerLibrary> library;
};

CQYManager& GetMessengerManager();
