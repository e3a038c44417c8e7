// A button that has sent a request sleeps until the answer: for a moment at least, so that a double click pays once,
// and never for good. No window does anything for it. Whatever is sent while an Order lives holds the order's button:
// CDialogInterface gives one for each click, and for the "yes" to what the click has asked. What may be sent again at
// once says so in net/GameRequestList.inc.
#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

class RequestPause
{
public:
    static constexpr uint32_t kLeast = 500, kMost = 7'000;
    static constexpr uint32_t kUnnamed = 3'000; // at most, where no message is the answer and nothing else

    bool IsOn() const;
    bool AwaitsAnswer() const { return !isAnswered && IsOn(); }
    void End() { request = 0; } // its window is opened anew

    class Order
    {
    public:
        explicit Order(std::shared_ptr<RequestPause> button); // null: nobody's
        ~Order();
        Order(const Order&) = delete;
        Order& operator=(const Order&) = delete;

    private:
        std::shared_ptr<RequestPause> before;
    };
    static std::function<void()> Continue(std::function<void()> answer); // … of the order that is given now

    // By the client, and by whoever lets a request wait for its turn.
    static void Sent(uint16_t type);
    static void Heard(uint16_t type);

private:
    uint16_t request = 0; // 0: none
    bool isAnswered = false;
    uint32_t since = 0;
    static inline std::shared_ptr<RequestPause> current;
    static inline std::vector<std::weak_ptr<RequestPause>> waiting;
};
