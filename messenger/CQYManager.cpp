#include "messenger/CQYManager.h"

CQYManager& GetMessengerManager()
{
    static CQYManager manager;
    return manager;
}

void SetMessengerLibrary(std::unique_ptr<MessengerLibrary> library)
{
    GetMessengerManager().SetLibrary(std::move(library));
}

void CQYManager::SetLibrary(std::unique_ptr<MessengerLibrary> newLibrary)
{
    const std::scoped_lock guard(lock);
    library = std::move(newLibrary);
}

bool CQYManager::SetLocaleAndRegion(uint32_t locale, uint32_t region)
{
    const std::scoped_lock guard(lock);
    return library && library->SetLocaleAndRegion(locale, region);
}

uint32_t CQYManager::CallMessengerFunction(CQYFunc& function)
{
    const std::scoped_lock guard(lock);
    if (!library)
        return 0;
    CQYStreamBuffer buffer;
    function.EncodeRecord(buffer);
    buffer.ScrambleFrame();
    std::vector<std::byte> reply;
    if (library->Call(function.GetCode(), buffer.StampFrame(), reply) && buffer.AttachFrame(reply))
        function.DecodeRecord(buffer);
    return function.GetResult();
}

std::vector<std::unique_ptr<CQYEvent>> CQYManager::TakeEvents()
{
    std::vector<MessengerLibrary::Event> frames;
    {
        const std::scoped_lock guard(lock);
        if (library)
            frames = library->TakeEvents();
    }
    std::vector<std::unique_ptr<CQYEvent>> events;
    for (const MessengerLibrary::Event& frame : frames)
        if (auto event = DecodeMessengerEvent(frame.code, frame.frame))
            events.push_back(std::move(event));
    return events;
}
