/*
 * Tells whether the player has closed a window since the request that is now being answered.
 * OnSent notes each request with the number of the last click, OnGone the click that closed a
 * dialog, and a Message makes the matching request current while its handler runs; IsFor compares
 * the two numbers. The state is shared and has no lock, so the calls belong on one thread.
 */
#include "ui/LateAnswer.h"

#include "net/RequestAnswers.h"
#include "ui/CDialogInterface.h"
#include "ui/RequestPause.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <optional>
#include <unordered_map>
#include <utility>
#include <vector>

namespace
{
    struct Asked
    {
        uint16_t answer;
        uint32_t click, time;
        bool fromElsewhere = false; // the player has been called away since
    };

    int32_t running = 0;                         // clicks, one inside the other
    uint32_t lastClick = 0;                      // its number
    std::vector<Asked> asked;                    // what is not answered yet
    std::optional<Asked> answered;               // what is handled now
    std::unordered_map<WindowId, uint32_t> gone; // dialogs, and the click that closed them
}

// Clicks nested in another share its number.
LateAnswer::Click::Click() { lastClick += running++ == 0; }
LateAnswer::Click::~Click() { running--; }

LateAnswer::Message::Message(uint16_t type)
{
    if (asked.empty()) // most messages
        return;
    std::erase_if(asked, [](const Asked& each) { return ui::Clock() - each.time > RequestPause::kMost; });
    const auto first = std::ranges::find(asked, type, &Asked::answer);
    if (first == asked.end())
        return;
    answered = *std::find_if(asked.rbegin(), asked.rend(),
        [type](const Asked& each) { return each.answer == type; }); // he may have asked once more
    // The older entry goes though the newer one was taken: a second answer still finds its
    // request.
    asked.erase(first);
}
LateAnswer::Message::~Message() { answered.reset(); }

void LateAnswer::OnSent(uint16_t request)
{
    if (const uint16_t answer = GetOwnAnswer(request))
        asked.push_back({ answer, lastClick, ui::Clock() });
}

void LateAnswer::OnGone(const CDialogInterface& dialog)
{
    // Windows closed by a timer or by the handler of a tracked answer are not noted.
    if (running && !answered && !dialog.IsNeverLate())
        gone[dialog.GetDialogId()] = lastClick;
}

bool LateAnswer::IsFor(WindowId dialog)
{
    // Asked and closed in click 7 is not late; closed in click 8 is.
    const auto closed = gone.find(dialog);
    return answered && closed != gone.end() && closed->second > answered->click;
}

void LateAnswer::OnCalledAway()
{
    for (Asked& each : asked)
        each.fromElsewhere = true;
}

bool LateAnswer::IsForVillager(const CDialogInterface& dialog)
{
    const Moment until = dialog.Layout().until;
    const bool isVillagers = HasAny(until, Moment::Talk) || (until & Moment::Elsewhere) == Moment::Elsewhere;
    return isVillagers && answered && answered->fromElsewhere && !dialog.IsNeverLate();
}
