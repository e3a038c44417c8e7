// The tour's player meets the villagers.
#pragma once

#include "core/WhoIds.h"
#include "core/WindowId.h"
#include "demo/tour/Script.h"

#include <functional>
#include <string>

class GamePeer;

namespace demo
{
    CharSlot FindPersonNamed(std::u16string_view name);    // none: not there
    Script TalkTo(std::u16string name, WindowId window);   // clicks at him until his window is open
    Script OpenMenuOf(std::u16string name, WindowId menu); // by a right click

    void AskServer(std::function<void(GamePeer&)> question); // waits for it
    Script HaveMoney(int64_t money);                         // so much, and no more
    void HandOn(int32_t mode);          // to another server, cltClientLoginMgr::Relogin far by himself
    void CompareBags(const char* when); // bag and money are those that the server knows, or it is a fault
}
