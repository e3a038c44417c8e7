/*
 * Lets the player lay stones into slots and fuse them into a new one. Materials holds the stone of
 * each slot, 0 for an empty one, and every change runs through SetMaterial, which refreshes glows,
 * cost and outlook. Start leads to a question, then to Run, which only begins the animation;
 * Action sends the request once that is over. Until the answer comes, IsWorking keeps the slots
 * locked. The dialog lives inside FStarStoneDictionary, whose selection supplies the stones.
 */
#include "dialogs/starstone/FStarStoneCompositionDlg.h"

#include "dialogs/starstone/FStarStoneDictionary.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/starstone/cltStarStoneManager.h"
#include "net/GameRequest.h"
#include "platform/TextFile.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/RequestPause.h"

#include <algorithm>

// Below three stones nothing can be fused. The second number is how many fusions it takes until
// the arrow no longer points the way.
static constexpr int32_t kMinStones = 3, kLessons = 3;
static constexpr uint32_t kWorkMs = 3300;
static constexpr const char16_t* kLessonFile = u"Config\\CompositionCount.txt";

enum Effect : int32_t
{
    kFusing,
    kReady,
};

const DialogLayout& FStarStoneCompositionDlg::Layout() const
{
    using D = FStarStoneCompositionDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::start>(2, u"button_Start", kDisabled, Click<&D::AskToRun>),
        Unnamed<CDUIImageStatic>(9, u"imagestatic_frame", kNoMouse),
        Unnamed<CDUIStatic>(3, u"statictext_gold"),
        Unnamed<CDUIStatic>(4, u"statictext_most"),
        Unnamed<CDUIStatic>(5, u"statictext_least"),
        Bind<&D::views>(10, u"listview_Matrial%d", From(1), kNoMouse),
        Bind<&D::places>(20, u"imagestatic_Tootip%d", From(1), Tip{ InterfaceText(6775) },
            When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::ClickSlot>,
            When<EVENT_DUI_IMAGESTATIC_RBUTTONDOWN, &D::EmptySlot>),
        Bind<&D::mark>(30, u"imagestatic_SelectSlot", kNoMouse | kHidden),
        Bind<&D::gold>(31, u"colorstatic_Gold", kLineRight),
        Bind<&D::max>(32, u"colorstatic_MaxValue"),
        Bind<&D::min>(33, u"colorstatic_MinValue"),
        Bind<&D::arrow>(34, u"imagestatic_arrow", kNoMouse | kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FStarStone/DLG_StarStoneComposition.ddf",
        .dialog = u"dialog_StarStoneComposition",
        .controls = controls,
        .hidden = true };
    return layout;
}

FStarStoneDictionary& FStarStoneCompositionDlg::Book() const
{
    // An unchecked cast: this dialog may only be created as a child of FStarStoneDictionary.
    return static_cast<FStarStoneDictionary&>(*GetParent());
}

void FStarStoneCompositionDlg::OnCreate()
{
    constexpr float fusing = 2.9f, ready = 2.85f;
    constexpr Point middle{ 180, 183 }, inButton{ 18, 18 };
    effects.SetOwner(this);
    effects.LoadModel(kFusing, u"NGimg\\STONESOFSTARS_COMPOSE_FX.nif", fusing);
    effects.PlaceModel(kFusing, middle.x, middle.y);
    effects.LoadModel(kReady, u"NGimg\\STARSTONE_BUTTEN_IDLE_FX.nif", ready);
    // Placed relative to the start button, so the effect follows the button's place in the layout.
    effects.PlaceModel(kReady, start->GetX() + inButton.x, start->GetY() + inButton.y);
    glows.Load(*this, kSlots, "NGimg\\STONESOFSTARS_SLOTPIC_FX.kfm", 3.2f);
    for (int32_t i = 0; i < kSlots; i++)
    {
        glows.Place(i, *views[size_t(i)]);
        glows.Show(i, false);
    }
    platform::TextFile file(kLessonFile, platform::TextMode::Read);
    file.ReadNumbers({ &lessons });
}

void FStarStoneCompositionDlg::Show()
{
    // A second Show must not reach Reset, which would take away the stones already laid.
    if (IsVisible())
        return;
    SetVisible(true);
    Reset();
}

void FStarStoneCompositionDlg::Hide()
{
    if (!IsMeantVisible())
        return;
    SetVisible(false);
    Reset();
}

void FStarStoneCompositionDlg::Reset()
{
    // Closing the dialog while it fuses drops the run: Action finds fuses false and sends nothing.
    fuses = false;
    materials = {};
    for (CDUIListView* const view : views)
        view->RemoveAllItems();
    effects.HideAll();
    ShowGlows();
    Select(-1);
    ShowOutlook();
    // Must follow ShowOutlook, which enables the button but never disables it.
    start->SetEnabled(false);
    Book().SetButtonsEnabled(true);
    Book().Refresh();
}

// --- Stones ----------------------------------------------------------------------------------------------------------

int32_t FStarStoneCompositionDlg::CountMaterials() const
{
    return int32_t(std::ranges::count_if(materials, [](uint16_t stone) { return stone != 0; }));
}

int64_t FStarStoneCompositionDlg::GetCost() const
{
    int64_t cost = 0;
    // A stone without a record adds nothing to the cost.
    for (const uint16_t stone : materials)
        if (StarStoneRecord record; pclClient->GetStarStoneManager().GetStarStoneData(stone, record))
            cost += record.cost;
    return cost;
}

void FStarStoneCompositionDlg::SetMaterial(int32_t slot, int32_t stone)
{
    constexpr int16_t laidDown = 4782;
    // A marked slot takes precedence over the one passed in. If slot 2 is marked, a stone that
    // AddMaterial meant for slot 0 goes to 2.
    if (selected >= 0)
        slot = selected;
    if (IsWorking() || slot < 0 || slot >= kSlots)
        return;
    materials[size_t(slot)] = uint16_t(stone);
    views[size_t(slot)]->RemoveAllItems();
    // Stone 0 empties the slot, leaving its view cleared.
    if (stone > 0)
    {
        cltItem item;
        item.SetNew(stone);
        SetItemInfoToListView(views[size_t(slot)], &item);
    }
    ShowGlows();
    // The mark is good for one stone; the next goes by its own slot again.
    Select(-1);
    ShowOutlook();
    pclClient->QueueEffectSound(laidDown);
    Book().SetButtonsEnabled(!HasMaterial());
    Book().Refresh();
}

// The fewer stones are missing, the more they glow.
void FStarStoneCompositionDlg::ShowGlows()
{
    for (int32_t slot = 0; slot < kSlots; slot++)
    {
        glows.Show(slot, materials[size_t(slot)] != 0);
        // The second argument is the number of stones missing, 0 when all slots are full.
        glows.Play(slot, kSlots - CountMaterials());
    }
}

void FStarStoneCompositionDlg::AddMaterial(int32_t stone)
{
    const auto free = std::ranges::find(materials, 0);
    // With every slot full, the stone is ignored.
    if (free != materials.end())
        SetMaterial(int32_t(free - materials.begin()), stone);
}

// What it costs, and what may come of it.
void FStarStoneCompositionDlg::ShowOutlook()
{
    const bool enough = CountMaterials() >= kMinStones;
    const auto& stones = pclClient->GetStarStoneManager();
    // Leaves the field empty when stones are too few or the manager gives no rank of 1 or more.
    const auto show = [&](CDUIColorStatic& control, int32_t rank)
    { control.SetText(enough && rank >= 1 ? Format(u"%d", rank) : std::u16string()); };
    SetMoney(gold, GetCost());
    show(*max, enough ? stones.GetHighestResult(materials) : 0);
    show(*min, enough ? stones.GetLowestResult(materials) : 0);
    if (enough)
        start->SetEnabled(true); // stays so when a stone is taken back: a click then tells what is missing
    arrow->SetVisible(enough && lessons < kLessons);
    if (enough)
        effects.ShowModel(kReady);
    else
        effects.HideModel(kReady);
}

void FStarStoneCompositionDlg::Select(int32_t slot)
{
    selected = slot;
    mark->SetVisible(slot >= 0);
    if (slot >= 0)
        mark->SetLocation(views[size_t(slot)]->GetX() - 2, views[size_t(slot)]->GetY() - 3);
}

void FStarStoneCompositionDlg::ClickSlot(int32_t slot)
{
    if (IsWorking())
        return;
    // A second click on the marked slot takes the mark away. Otherwise a stone selected in the
    // dictionary is laid down at once, and without one the slot is marked and waits.
    if (slot == selected)
        return Select(-1);
    if (const int32_t stone = Book().GetSelectedStone(); stone > 0)
        SetMaterial(slot, stone);
    else
        Select(slot);
}

void FStarStoneCompositionDlg::EmptySlot(int32_t slot)
{
    // Needed first, or SetMaterial would empty the marked slot instead of this one.
    Select(-1);
    SetMaterial(slot, 0);
}

// --- Fusing ----------------------------------------------------------------------------------------------------------

void FStarStoneCompositionDlg::AskToRun()
{
    constexpr int32_t tooFew = 3377, tooPoor = 3378;
    const cltCharClient* const self = FindOwnChar();
    // Checked here as well because the button stays enabled after a stone is taken back.
    if (CountMaterials() < kMinStones)
        return Tell(NotifyText(tooFew));
    if (IsWorking() || !self)
        return;
    if (self->GetMoney() < GetCost())
        return Tell(NotifyText(tooPoor));
    arrow->SetVisible(false);
    // The answer may come after the stones have changed. The copy taken now is compared with them
    // then, and only the same set that was asked about is fused.
    Ask(InterfaceText(6714), MessageBoxText(1499),
        [this, asked = materials]
        {
            if (materials == asked && !IsWorking())
                Run();
        });
}

// Covers both stretches: the animation, while fuses is set, and the wait for the answer after it.
bool FStarStoneCompositionDlg::IsWorking() const { return fuses || start->AwaitsAnswer(); }

void FStarStoneCompositionDlg::Run()
{
    constexpr int16_t begins = 4780;
    fuses = true;
    startedAt = pclClient->GetClock();
    start->SetEnabled(false);
    effects.ShowModel(kFusing);
    effects.HideModel(kReady);
    pclClient->QueueEffectSound(begins);
    CountLesson();
}

void FStarStoneCompositionDlg::CountLesson()
{
    // Once three are counted the file is not written again.
    if (lessons >= kLessons)
        return;
    lessons++;
    platform::TextFile file(kLessonFile, platform::TextMode::Write);
    file.Print(u"%d", lessons);
}

void FStarStoneCompositionDlg::SendRequest()
{
    constexpr int16_t ends = 4781;
    StarStoneComposeRequest request{ .cost = GetCost() };
    std::ranges::copy(materials, request.stones);
    start->SetEnabled(true); // it sleeps until the answer
    // Stands before Send and lives through it, so that the request counts for the button's pause.
    const RequestPause::Order order(start->GetPause());
    Send(GAMEMSG_REQUEST_STARSTONE_COMPOSITION, request);
    effects.HideAll();
    for (int32_t slot = 0; slot < kSlots; slot++)
        glows.Show(slot, false);
    pclClient->QueueEffectSound(ends);
}

void FStarStoneCompositionDlg::Action()
{
    constexpr float faintest = 0.3f, fading = 0.8f; // a second
    const uint32_t now = pclClient->GetClock();
    glows.Update();
    if (fuses && now - startedAt > kWorkMs)
    {
        // Cleared before sending, so the next tick does not send again.
        fuses = false;
        SendRequest();
    }
    // The arrow fades from 1 to about 0.3 in roughly 875 ms, 0.7 / 0.8 of a second, and then jumps
    // back. At 500 ms its alpha is 1 - 0.4 = 0.6.
    constexpr auto period = uint32_t((1 - faintest) / fading * 1000);
    arrow->SetAlpha(1 - float(now % period) * fading / 1000);
}
