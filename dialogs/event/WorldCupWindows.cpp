// What a player sees of a shoot-out beside the pitch.
#include "core/Format.h"
#include "dialogs/event/CFWorldCupEventScoreDlg.h"
#include "dialogs/event/CFWorldCupEventSelectPosDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <string>

// --- The score -------------------------------------------------------------------------------------------------------

const DialogLayout& CFWorldCupEventScoreDlg::Layout() const
{
    using D = CFWorldCupEventScoreDlg;
    // The families take consecutive ids, so their sizes have to fit the gaps: the first player's
    // marks have 15216 to 15220, and the second's begin at 15221. The balls start hidden, and
    // SetPlayers shows the one of the player whose turn it is.
    static constexpr ControlBinding controls[] = {
        Bind<&D::names>(15208, u"statictext_playername%d", From(1), kLineCentre),
        Bind<&D::scores>(15210, u"statictext_score%d", From(1), kLineCentre),
        Bind<&D::balls>(15212, u"imagestatic_playerball%d", From(1), kNoMouse | kHidden),
        Bind<&D::goals>(15214, u"statictext_goalcount%d", From(1), kLineCentre),
        Bind<&D::firstMarks>(15216, u"imagestatic_pos1_%d", From(1), kNoMouse),
        Bind<&D::secondMarks>(15221, u"imagestatic_pos2_%d", From(1), kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FeventTournamentDlg/DLG_WorldCupEventScoreDlg.ddf",
        .dialog = u"dialog_worldcupeventscore",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFWorldCupEventScoreDlg, CFWorldCupEventScoreDlg::kId);

// Centres the window across the screen only. On a screen 1000 wide, a window of 400 starts at 300,
// and its height on the screen stays as it was.
void CFWorldCupEventScoreDlg::OnCreate() { SetPosition((ui::ScreenSize().width - width) / 2, y); }

void CFWorldCupEventScoreDlg::SetPlayers(const char16_t* first, const char16_t* second, int32_t turn)
{
    constexpr Color shoots = 0xFFE4B200, waits = 0xFFFFFFFF;
    // Even turns mark the first player, odd ones the second. Comparing with 0 rather than 1 also
    // keeps a negative odd turn right, because its remainder is -1.
    const size_t marked = turn % 2 != 0 ? 1 : 0;
    // The arrow stands on the outer side of each name and points at it, so the second name gets it
    // at the end.
    names[0]->SetText(marked == 0 ? u"▶" + std::u16string(first) : std::u16string(first));
    names[1]->SetText(marked == 1 ? std::u16string(second) + u"◀" : std::u16string(second));
    for (size_t side = 0; side < names.size(); side++)
    {
        names[side]->SetTextColor(side == marked ? shoots : waits);
        balls[side]->SetVisible(side == marked);
    }
}

void CFWorldCupEventScoreDlg::SetScores(int32_t first, int32_t second)
{
    scores[0]->SetText(Format(u"%d", first));
    scores[1]->SetText(Format(u"%d", second));
}

// The first shoots on even turns.
void CFWorldCupEventScoreDlg::SetGoalMarks(int32_t firstGoals, int32_t secondGoals, int32_t shots)
{
    constexpr Rect goal{ 0, 0, 26, 25 }, miss{ 26, 0, 52, 25 }, empty{ 52, 0, 78, 25 };
    // The number of full rounds, in which both have shot. After 5 shots it is 2, so the first
    // player has taken 2 + 1 = 3 and the second 2. Both numbers are held to kShots, because there
    // are no marks for shots beyond that.
    const int32_t both = std::clamp(shots / 2, 0, kShots);
    const auto show = [&](const Marks& marks, int32_t bits, int32_t taken, CDUIStatic& count)
    {
        int32_t hits = 0;
        for (int32_t i = 0; i < kShots; i++)
        {
            // Bit i stands for the player's shot i. With bits 101 and 3 shots taken, the marks
            // read goal, miss, goal and the count is 2. Bits of shots not yet taken are ignored.
            const bool isGoal = i < taken && (bits >> i & 1);
            marks[size_t(i)]->SetTextureRect(i >= taken ? empty : isGoal ? goal : miss);
            hits += isGoal;
        }
        count.SetText(Format(u"%d", hits));
    };
    show(firstMarks, firstGoals, std::min(both + shots % 2, kShots), *goals[0]);
    show(secondMarks, secondGoals, both, *goals[1]);
}

// --- The choice ------------------------------------------------------------------------------------------------------

const DialogLayout& CFWorldCupEventSelectPosDlg::Layout() const
{
    using D = CFWorldCupEventSelectPosDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::places>(15192, u"imagestatic_pos%d", From(1), kNoMouse),
        Bind<&D::scores>(15198, u"statictext_score%d", From(1), kLineCentre),
        Bind<&D::gaugeBack>(15204, u"imagestatic_gagebg", kNoMouse),
        Bind<&D::gauge>(15205, u"imagestatic_gagebar", kNoMouse),
        Bind<&D::title>(15206, u"statictext_text1", kLineCentre),
        Bind<&D::explanation>(15207, u"statictext_text2", kLineCentre),
    };
    // The beat of 100 ms drives both the moving light and the shrinking gauge in Action.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FEventTournamentDlg/DLG_WorldCupEventSelectPosDlg.ddf",
        .dialog = u"dialog_worldcupeventselectpos",
        .controls = controls,
        .actionMs = 100,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFWorldCupEventSelectPosDlg, CFWorldCupEventSelectPosDlg::kId);

void CFWorldCupEventSelectPosDlg::OnCreate()
{
    constexpr int32_t aboveTheMiddle = 100;
    if (CDUIButton* const close = GetTitleButton(1))
        close->SetVisible(false);
    CentreOnScreen();
    // CentreOnScreen has to come first, since the shift starts from the position it sets.
    SetPosition(x, y - aboveTheMiddle);
    // Keeps the places as they are at rest. Light works from these and not from the present size,
    // so repeated lighting can't make a place creep or grow.
    for (size_t i = 0; i < places.size(); i++)
    {
        const CDUIImageStatic& place = *places[i];
        rects[i] = { place.GetX(), place.GetY(), place.GetX() + place.GetWidth(), place.GetY() + place.GetHeight() };
    }
}

void CFWorldCupEventSelectPosDlg::Light(int32_t place, bool on)
{
    constexpr int32_t growth = 10;
    constexpr Rect dark{ 0, 0, 76, 76 }, bright{ 76, 0, 152, 76 };
    const Rect& rect = rects[size_t(place)];
    // A lit place grows by 10 about its centre: one at 100 with a width of 76 moves to 95 and
    // becomes 86 wide. Switched off, it returns to its stored rectangle.
    const int32_t more = on ? growth : 0;
    places[size_t(place)]->SetTextureRect(on ? bright : dark);
    places[size_t(place)]->SetLocationAndSize(
        rect.left - more / 2, rect.top - more / 2, rect.Width() + more, rect.Height() + more);
}

void CFWorldCupEventSelectPosDlg::StartSelection(bool attacking)
{
    // A call while a choice is running is ignored, so it can't restart the light or the gauge.
    if (isRunning)
        return;
    isRunning = true;
    lit = 0;
    for (int32_t i = 0; i < kPlaces; i++)
        Light(i, i == lit);
    // The gauge counts from started and the light from stepped. They begin together, but only
    // stepped moves on.
    started = stepped = pclClient->GetClock();
    // Action switches its own beat off when the gauge runs out, so each start has to switch it on
    // again.
    SetAction(true, Layout().actionMs);
    title->SetText(InterfaceText(attacking ? 6264 : 6266).Get());
    explanation->SetText(InterfaceText(attacking ? 6265 : 6267).Get());
    SetBackgroundTexture(
        attacking ? u"DUI/Image/image_524X348_Worldcup_07.tga" : u"DUI/Image/image_524X348_Worldcup_07_01.tga");
}

void CFWorldCupEventSelectPosDlg::SetPositionScores(const int32_t (&values)[kPlaces], bool attacking)
{
    // For the keeper the outer places change sides: value 0 goes to place 2, value 2 to place 0,
    // and values 3 and 4 swap. Place 1 stays in the middle.
    static constexpr size_t mirrored[kPlaces] = { 2, 1, 0, 4, 3 }; // the keeper looks the other way
    for (size_t i = 0; i < kPlaces; i++)
        scores[attacking ? i : mirrored[i]]->SetText(Format(u"%d", values[i]));
}

void CFWorldCupEventSelectPosDlg::Action()
{
    constexpr uint32_t step = 500, lasts = 10'000;
    constexpr int32_t shortest = 5, border = 10;
    const uint32_t now = pclClient->GetClock();
    if (isRunning && now - stepped > step)
    {
        Light(lit, false);
        lit = (lit + 1) % kPlaces;
        Light(lit, true);
        // Adds the step instead of taking the present time, so late calls don't slow the light
        // down. After a long delay it catches up by one place a call.
        stepped += step;
    }
    // Held to the full time, because lasts - passed is unsigned and would wrap to a huge number.
    const uint32_t passed = std::min(now - started, lasts);
    const auto full = int64_t(gaugeBack->GetWidth() - border);
    // With a back 210 wide, full is 200, and after 2500 ms the bar is 200 * 7500 / 10000 = 150
    // wide. The product is formed in 64 bits.
    const auto width = int32_t(full * int64_t(lasts - passed) / lasts);
    gauge->SetWidth(std::max(width, shortest));
    // The bar is never drawn narrower than 5. Once the computed width falls below that, the beat
    // ends, and the light stops with it on its last place.
    if (width < shortest)
        SetAction(false);
}
