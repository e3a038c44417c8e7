// A client without a window: for tests of handlers and of everything that reaches the game through pclClient. It has a
// data folder of its own, and boxes wait for nobody.
#pragma once

#include "platform/Prompt.h"
#include "tests/EmptyManagers.h"
#include "tests/TestFolder.h"

#include <functional>

struct TestSurroundings
{
    TestFolder folder;
    platform::ScriptedPrompts prompts;
};

class TestClient : public TestSurroundings, public EmptyManagers
{
public:
    explicit TestClient(const LaunchInfo& launch = {}, platform::Window* window = nullptr)
        : EmptyManagers(launch, window)
    {
    }

    // A message as if the game server had sent it; the body byte by byte, so that its record is tested too.
    void Receive(uint16_t type, std::initializer_list<uint8_t> body)
    {
        DispatchServerMsg(cltMsg(type, int32_t(body.size()), body.begin()), 1);
    }
    template <MsgRecord T>
    void Receive(uint16_t type, const T& record)
    {
        DispatchServerMsg(cltMsg(type, record), 1);
    }

    // Sees every message first; true: the handler does not get it.
    std::function<bool(const cltMsg&)> onMessage;

    bool DispatchServerMsg(const cltMsg& msg, int32_t slot) override
    {
        return (onMessage && onMessage(msg)) || cltClient::DispatchServerMsg(msg, slot);
    }
};
