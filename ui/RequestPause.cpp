/*
 * Links each request to the button whose order is running and lets that button rest until an
 * answer or a time limit. Sent starts the rest, Heard marks it as answered, and IsOn works out the
 * state from the clock whenever it is asked, so no timer has to end it.
 */
#include "ui/RequestPause.h"

#include "net/RequestAnswers.h"
#include "ui/UiHost.h"

#include <utility>

bool RequestPause::IsOn() const
{
    if (!request) // most buttons, in each picture
        return false;
    // An answer after 100 ms leaves the button resting until 500; one after 2000 ms frees it at
    // once. Without an answer the limit is 7000 or 3000.
    const uint32_t longest = isAnswered ? kLeast : GetOwnAnswer(request) ? kMost : kUnnamed;
    return ui::Clock() - since < longest;
}

RequestPause::Order::Order(std::shared_ptr<RequestPause> button) : before(std::exchange(current, std::move(button))) {}

RequestPause::Order::~Order() { current = std::move(before); }

std::function<void()> RequestPause::Continue(std::function<void()> answer)
{
    if (!answer)
        return {};
    // The button is captured now, because `current` may be another one, or null, when the answer
    // runs.
    return [button = current, answer = std::move(answer)]
    {
        const Order order(button);
        answer();
    };
}

void RequestPause::Sent(uint16_t type)
{
    if (!current || !IsAwaited(type))
        return;
    current->request = type;
    current->isAnswered = false;
    current->since = ui::Clock();
    waiting.push_back(current);
}

void RequestPause::Heard(uint16_t type)
{
    if (waiting.empty()) // most messages
        return;
    // Besides answered buttons, this drops those that are gone or whose rest has run out.
    std::erase_if(waiting,
        [type](const std::weak_ptr<RequestPause>& button)
        {
            const auto pause = button.lock();
            if (pause && pause->IsOn() && !IsAnswer(type, pause->request))
                return false;
            if (pause)
                pause->isAnswered = true;
            return true;
        });
}
