// A short chat text over a character's head, for three seconds.
#pragma once

#include <cstdint>
#include <memory>

class cltCharClient;

class cltCharChatBalloon
{
public:
    cltCharChatBalloon();
    ~cltCharChatBalloon();

    // keepOpen: once hidden, it comes back while its time runs. The type chooses the plate, 0..4.
    void ShowForChar(cltCharClient* character, const char16_t* text, bool keepOpen, int32_t type);
    void ShowForUnit(int32_t housingSlot, const char16_t* text, bool keepOpen, int32_t type);
    void Update(); // once a frame
    bool IsOpen() const;
    void LeaveFigure(); // what is said waits for the next one
    void Clear();
    void Release();
    void Reset();

private:
    struct Inner;
    std::unique_ptr<Inner> inner;
};
