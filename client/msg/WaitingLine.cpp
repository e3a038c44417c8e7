/*
 * Holds back messages whose window is still busy with another question. StandsInLine lets a
 * message through when its window is free and notes it in asking; otherwise it puts a copy into
 * line. CallNextInLine later takes the first message whose window is free and sends it through the
 * message map again, where its handler asks StandsInLine once more.
 */
#include "client/msg/WaitingLine.h"

#include "dialogs/menu/CFExitConfirmDlg.h"
#include "game/cltClient.h"
#include "net/MsgBody.h"
#include "net/cltMsg.h"
#include "ui/CDialogInterface.h"

#include <algorithm>
#include <utility>
#include <vector>

namespace
{
    struct Waiting
    {
        WindowId window;
        cltMsg msg;
    };
    std::vector<Waiting> line;
    std::vector<Waiting> asking; // what each window asks, or has asked last

    bool IsSame(const cltMsg& one, const cltMsg& other)
    {
        return one.GetType() == other.GetType() && std::ranges::equal(BodyOf(one), BodyOf(other));
    }

    bool IsAsking(WindowId window)
    {
        const CDialogInterface* const open = pclClient->GetDialog(window);
        return open && open->IsMeantVisible(); // it may be hidden for a while
    }

    bool IsBusy(WindowId window) // also as long as he may still stay
    {
        return pclClient->GetDialog(CFExitConfirmDlg::kId) || IsAsking(window);
    }
}

bool StandsInLine(WindowId window, const cltMsg& msg)
{
    constexpr size_t longest = 20;
    const auto isIt = [&](const Waiting& each) { return each.window == window && IsSame(each.msg, msg); };
    if (!IsBusy(window))
    {
        // Keeps one entry for each window: the new question replaces the last.
        std::erase_if(asking, [window](const Waiting& each) { return each.window == window; });
        asking.push_back({ window, msg });
        return false;
    }
    // Entries in asking outlive their window, so it must also be open for a repeat to count.
    const bool isAsked = IsAsking(window) && std::ranges::any_of(asking, isIt);
    // A repeat, or a message beyond the twentieth, is dropped, but the caller still gets true.
    if (line.size() < longest && std::ranges::none_of(line, isIt) && !isAsked)
        line.push_back({ window, msg });
    return true;
}

void CallNextInLine()
{
    const auto next = std::ranges::find_if(line, [](const Waiting& each) { return !IsBusy(each.window); });
    if (next == line.end())
        return;
    // Taken out before the call, since the handler may add to line and make the iterator invalid.
    const cltMsg msg = std::move(next->msg);
    line.erase(next);
    pclClient->CallMsgMapHandler(msg);
}

void SendLineHome()
{
    line.clear();
    asking.clear();
}

void SendLineHome(WindowId window)
{
    std::erase_if(line, [window](const Waiting& each) { return each.window == window; });
}
