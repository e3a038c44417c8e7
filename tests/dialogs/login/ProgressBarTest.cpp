// Several works share the one bar: each hears what became of it.
#include "dialogs/login/cltFProgressBarDlg.h"
#include "game/cltClient.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

#include <vector>

namespace
{
    struct End
    {
        int32_t work, result, target;
        bool operator==(const End&) const = default;
    };
    // Global because the callbacks are plain functions that can capture nothing. The test clears
    // it before use.
    std::vector<End> ends;

    // The bar tells a callback the result and the target but not which work it served, so that
    // number is built into each instance. Reports of a running work are left out and only ends are
    // kept.
    template <int32_t work>
    void Note(int32_t, int32_t result, int32_t target)
    {
        if (result != cltFProgressBarDlg::kRunning)
            ends.push_back({ work, result, target });
    }
}

TEST(ProgressBar, WhoBeginsSomethingElseBreaksOffTheFormerWork)
{
    enum Work : int32_t
    {
        kEating,
        kGathering,
    };
    constexpr float kSeconds = 5;
    ends.clear();
    UiClient client;
    client.InstallLayout<cltFProgressBarDlg>();
    auto* const bar = client.GetOrOpenDialog<cltFProgressBarDlg>();
    ASSERT_TRUE(bar);
    client.Frame(); // else its clock begins to run during the first work, which is over at once
    const auto begin = [&](cltFProgressBarDlg::Callback work, int32_t target)
    {
        bar->Start(0, kSeconds, work, target);
        bar->Begin();
        client.Frame(1000);
    };
    // Eating has had 1 of its 5 seconds when gathering begins, so it ends as cancelled, with its
    // own target 3 and not the new 4.
    begin(Note<kEating>, 3);
    begin(Note<kGathering>, 4);
    EXPECT_EQ(ends, (std::vector<End>{ { kEating, cltFProgressBarDlg::kCancelled, 3 } }));
    ends.clear();
    begin(Note<kGathering>, 4);
    EXPECT_TRUE(ends.empty()) << "the same once more begins anew";
    // The new start has already had one second, so these five take it past its end, and it is told
    // just once.
    client.Frame(uint32_t(kSeconds * 1000));
    EXPECT_EQ(ends, (std::vector<End>{ { kGathering, cltFProgressBarDlg::kDone, 4 } }));
}
