/*
 * Measures what a frame of the dialog system costs while twenty dialogs full of widgets are open.
 * One static layout serves twice: it is written out as the dialog file, and it binds the controls
 * to the members of each dialog. After the dialogs are created and some frames have passed
 * untimed, one frame is drawn to count its draws, and then the timed loop repeats the same frame.
 * Presenting stays outside the timing.
 */
#include "core/Format.h"
#include "demo/DemoPart.h"
#include "demo/SaveFile.h"
#include "demo/interface/LayoutWriter.h"
#include "platform/Canvas.h"
#include "platform/Clock.h"
#include "platform/Prompt.h"
#include "platform/Window.h"
#include "tests/EmptyManagers.h"
#include "tests/TestFolder.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

#include <benchmark/benchmark.h>

#include <cstdlib>

using namespace platform;

namespace
{
    constexpr int32_t kDialogs = 20;
    constexpr WindowId kFirstId{ 945 };

    class FullDialog : public CDialogInterface // 40 widgets
    {
    public:
        // The tables are static, so the reference stays valid after the dialog is gone, and a
        // dialog that was never created can be asked for its layout, as the benchmark does to
        // write the file.
        const DialogLayout& Layout() const override
        {
            using D = FullDialog;
            static constexpr ListColumn columns[] = { { 80 }, { 50 }, { 50 } };
            static constexpr ControlBinding controls[] = {
                Bind<&D::buttons>(10, u"button%d", From(0)),
                Bind<&D::labels>(30, u"label%d", From(0), kLineLeft),
                Bind<&D::boxes>(50, u"box%d", From(0)),
                Bind<&D::checks>(60, u"check%d", From(0)),
                Bind<&D::list>(70, u"list", Columns(columns)),
                Bind<&D::view>(71, u"view"),
            };
            static constexpr DialogLayout layout = {
                .file = u"DUI/Bench.ddf", .dialog = u"dialog_bench", .controls = controls
            };
            return layout;
        }

    private:
        // Relies on the widget pointers, which have no initial values: the bindings in Layout must
        // have filled them before this runs.
        void OnCreate() override
        {
            for (size_t i = 0; i < buttons.size(); i++)
            {
                buttons[i]->SetText(Format(u"Button %d", int32_t(i)));
                labels[i]->SetText(Format(u"체력 %d", int32_t(i * 17)));
            }
            for (CDUIEditBox* const box : boxes)
                box->SetText(u"Typed text");
            for (int32_t i = 0; i < 12; i++)
            {
                CDUIListBoxItem row;
                // Row 4 reads "Row 0", "Row 4", "Row 8", so the columns hold different texts.
                for (int32_t column = 0; column < 3; column++)
                    row.SetColumnText(column, Format(u"Row %d", i * column));
                list->AddItem(row);
                CDUIListViewItem item;
                item.Set(0, i, i, i + 1, u"Item", u"");
                view->AddItem(item);
            }
        }

        std::array<CDUIButton*, 14> buttons;
        std::array<CDUIStatic*, 14> labels;
        std::array<CDUIEditBox*, 5> boxes;
        std::array<CDUICheckBox*, 5> checks;
        CDUIListBox* list;
        CDUIListView* view;
    };

    class BenchClient : public EmptyManagers
    {
    public:
        explicit BenchClient(Window* window) : EmptyManagers({}, window) { SetGameState(kStatePlaying); }
    };

    // What a frame costs until its draws are handed over, and how many they are.
    void TwentyOpenDialogs(benchmark::State& state)
    {
        // Must precede Window::Create, or SDL would already have chosen a driver that may want a
        // display.
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        const TestFolder folder;
        const ScriptedPrompts prompts; // most tables are missing
        const auto window = Window::Create(u"bench", { 1024, 768 });
        if (!window || !gpu::Start(*window))
            return state.SkipWithError("no graphics");
        constexpr std::string_view parts[] = { "InterfaceArt", "Fonts" };
        WriteDemoParts(parts);
        // Written before the first Create, from the table the dialogs bind with, so names and
        // numbers in the file cannot drift from the code.
        demo::SaveFile(u"DUI/Bench.ddf", WriteLayout(FullDialog().Layout()));
        {
            // The inner scope sets the order of the end: the dialogs go first, then the client
            // they were created under, and both before gpu::Stop.
            BenchClient client(window.get());
            std::vector<std::unique_ptr<FullDialog>> dialogs;
            for (int32_t i = 0; i < kDialogs; i++)
            {
                dialogs.push_back(std::make_unique<FullDialog>());
                dialogs.back()->SetDialogId(kFirstId + i);
                dialogs.back()->Create();
                // Staggered, so that no dialog lies exactly over another; the last one is at 323,
                // 209.
                dialogs.back()->SetPosition(i * 17, i * 11);
            }
            const auto frame = [&]
            {
                client.SetClock(Clock::Milliseconds());
                client.GetDUIManager().PreRender();
                client.GetDUIManager().Render(false);
                client.GetDUIManager().Render(true);
            };
            for (int32_t i = 0; i < 60; i++)
            {
                frame();
                gpu::Present();
            }
            // The counter runs on from the start, so a difference gives the draws of one frame.
            // Flush comes before the second reading, because draws still waiting in the canvas
            // would be missed.
            const uint64_t before = gpu::CountersSinceStart().draws;
            frame();
            GetCanvas().Flush();
            state.counters["draws"] = double(gpu::CountersSinceStart().draws - before);
            for (auto _ : state)
            {
                frame();
                GetCanvas().Flush();
                state.PauseTiming();
                gpu::Present();
                state.ResumeTiming();
            }
        }
        gpu::Stop();
    }
    BENCHMARK(TwentyOpenDialogs)->Unit(benchmark::kMicrosecond);
}
