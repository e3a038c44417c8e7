// A button that pays or gives sleeps from the click until the answer: for a second at least, so that a double click
// pays once, and never for good.
//
//     void OnCreate() override { pause.Holds({ buy, give }); }
//     …  if (Send(request)) pause.Begin();
//     …  pause.End();  // the answer has come; a refusal ends all pauses by itself
#pragma once

#include <cstdint>
#include <initializer_list>

class CDUIButton;

class RequestPause
{
public:
    static constexpr uint32_t kLeast = 1'000, kMost = 7'000;

    explicit RequestPause(uint32_t patience = kMost) : patience(patience) {}
    void Holds(std::initializer_list<CDUIButton*> buttons);
    void Begin();
    void End() { answered = true; }
    bool IsOn() const;

    static void EndAll(); // the server has answered something

private:
    uint32_t patience;
    bool begun = false, answered = false;
    uint32_t since = 0;
    uint32_t answersBefore = 0;
    static inline uint32_t answers = 0;
};
