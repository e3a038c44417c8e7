/*
 * Lists measured functions with their call counts and times. Opening the window sets a limit on
 * the measured time and starts the measuring, and closing it stops it. In between, Action refills
 * the list from the profiler's sections. The window keeps no figures of its own, so restarting or
 * saving acts on the profiler's data directly.
 */
#include "tools/cltDevProfileInfo.h"

#include "base/NProfiler.h"
#include "core/Utf.h"
#include "ui/CDUIButton.h"
#include "ui/ListRefill.h"

const PlannedLayout& cltDevProfileInfo::Layout() const
{
    using D = cltDevProfileInfo;
    static constexpr ListColumn columns[] = {
        { 280, kLineLeft, Words(u"Function Call") },
        { 70, kLineRight, Words(u"TotCalls") },
        { 80, kLineRight, Words(u"ThreadCall") },
        { 70, kLineRight, Words(u"Recursive") },
        { 96, kLineRight, Words(u"AvgTime(ms)") },
        { 96, kLineRight, Words(u"MinTime(ms)") },
        { 96, kLineRight, Words(u"MaxTime(ms)") },
    };
    static constexpr ControlBinding controls[] = {
        Bind<&D::functions>(1641, u"", Columns(columns)),
        Unnamed<CDUIButton>(1643, u"Reset", Click<&D::Restart>),
        Unnamed<CDUIButton>(3, u"OK", Click<&D::Save>),
        Unnamed<CDUIButton>(2, u"Cancel", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 1641, 10, 34, 830, 380 },
        { 1643, 10, 422, 90 },
        { 3, 650, 422, 90 },
        { 2, 750, 422, 90 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"Profile", { 850, 452 }, controls, spots, 1000);
    return layout;
}
REGISTER_DIALOG(cltDevProfileInfo, cltDevProfileInfo::kId);

void cltDevProfileInfo::OnOpen()
{
    constexpr float longest = 600; // seconds
    SetProfileTimeLimit(longest);
    SwitchProfileState(true);
}

void cltDevProfileInfo::OnClose() { SwitchProfileState(false); }

void cltDevProfileInfo::Restart()
{
    ResetProfileData(); // which ends the measuring
    SwitchProfileState(true);
}

void cltDevProfileInfo::Save()
{
    // Hide leads to OnClose, so saving also ends the measuring.
    WriteProfileCsv(u"Config/Profile.csv");
    Hide();
}

void cltDevProfileInfo::Action()
{
    constexpr float milliseconds = 1000;
    if (!IsVisible())
        return;
    const ListRefill refill(*functions);
    for (NProfileSection* const section : GetProfileSections())
    {
        // Aggregate has to come before GetStats, so that the row shows figures brought up to date.
        section->Aggregate();
        const NProfileStats& stats = section->GetStats();
        // A section without calls gets no row, which also keeps its average out of the list.
        if (stats.calls < 1)
            continue;
        CDUIListBoxItem row;
        // The section's address is the row's value, which tells rows apart even where two names
        // are equal.
        row.SetColumnTextAndValue(0, ToUtf16(stats.name), int64_t(intptr_t(section)));
        row.SetColumnText(1, Format(u"%d", stats.calls));
        row.SetColumnText(2, Format(u"%d", section->GetThreadCount()));
        row.SetColumnText(3, Format(u"%d", stats.maxDepth));
        // Times are kept in seconds: 0.0025 is shown as 2.50.
        row.SetColumnText(4, Format(u"%.2f", stats.Average() * milliseconds));
        row.SetColumnText(5, Format(u"%.2f", stats.minimum * milliseconds));
        row.SetColumnText(6, Format(u"%.2f", stats.maximum * milliseconds));
        functions->AddItem(row);
    }
}
