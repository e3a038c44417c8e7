#include "client/msg/WaitingLine.h"

#include "game/cltClient.h"
#include "net/cltMsg.h"
#include "ui/CDialogInterface.h"

#include <algorithm>
#include <utility>
#include <vector>

namespace
{
    struct Waiting
    {
        int32_t window;
        cltMsg msg;
    };
    std::vector<Waiting> line;

    bool IsBusy(int32_t window)
    {
        const CDialogInterface* const open = pclClient->GetDialog(window);
        return open && open->IsMeantVisible(); // it may be hidden for a while
    }
}

bool StandsInLine(int32_t window, const cltMsg& msg)
{
    constexpr size_t longest = 20;
    if (!IsBusy(window))
        return false;
    if (line.size() < longest)
        line.push_back({ window, msg });
    return true;
}

void CallNextInLine()
{
    const auto next = std::ranges::find_if(line, [](const Waiting& each) { return !IsBusy(each.window); });
    if (next == line.end())
        return;
    const cltMsg msg = std::move(next->msg);
    line.erase(next);
    pclClient->CallMsgMapHandler(msg);
}

void SendLineHome() { line.clear(); }
