/*
 * Runs a board of hidden prizes that are opened by using a package item. SetPackage chooses the
 * item and requests the board, and OnOpenBoard shows the cells already open. Go only sends the
 * use; OnGetItem receives the drawn cell and starts the spin, which Action carries from Spins
 * through Shows back to Idle. The prize is told at the end of that, or by ClearBoard if the board
 * goes first. A cell's number serves as index into cells, as number of its effect and as key of
 * its prize.
 */
#include "dialogs/event/CFPackageCashPackDlg.h"

#include "core/Format.h"
#include "core/Random.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/BagSearch.h"
#include "game/item/UseItemRecord.h"
#include "game/item/cltPackageSetManager.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

#include <algorithm>
#include <map>

// The cells take the ids from 14138 on. With 121 of them the last is 14258, just below the hidden
// list's 14259, so the limit cannot grow without moving the other ids.
static constexpr int32_t kFirstCell = 14138, kUsualCells = 9, kMostCells = 121;
static constexpr float kFirstLight = 0.01f;
// Start at 1000 to stay clear of the cells' own numbers, 0 to 120.
enum : int32_t // effects; those of the cells have their numbers
{
    kResultEffect = 1000,
    kMarkEffect,
};

// Each number of cells has a file of its own.
const DialogLayout& CFPackageCashPackDlg::Layout() const
{
    using D = CFPackageCashPackDlg;
    // Owns the file name and the bindings that its layout points to.
    struct Board
    {
        std::u16string file;
        std::array<ControlBinding, 7> controls; // its cells, and the others
        DialogLayout layout;
    };
    // A map does not move its entries when others are added, so layouts handed out earlier and
    // their pointers stay valid.
    static std::map<int32_t, Board> boards;
    // Without a positive value the board has 9 cells; 200 would be cut to 121.
    const int32_t count = GetCreateValue() > 0 ? std::min(GetCreateValue(), kMostCells) : kUsualCells;
    static constexpr ControlBinding others[] = {
        Bind<&D::hidden>(14259, u"listview_HiddenItem"),
        Bind<&D::source>(14260, u"listview_SourceItem"),
        Bind<&D::reset>(14261, u"button_reset", Click<&D::AskToReset>),
        Bind<&D::go>(14262, u"button_go", Click<&D::Go>),
        Unnamed<CDUIStatic>(14263, u"statictext_title", kNoMouse, kLineCentre),
        Bind<&D::close>(kCloseButton, u"button_close", Click<&D::CloseDialog>),
    };
    const auto [found, isNew] = boards.try_emplace(count);
    Board& board = found->second;
    // Filled only after it is in the map, because the layout points into the board itself.
    if (isNew)
    {
        board.file = Format(u"DUI/Data/PackageCashPack/DLG_PackagePack_%d.ddf", count);
        board.controls[0] = Unnamed<CDUIListView>(kFirstCell, u"listview_Item%d", From(1));
        board.controls[0].count = count;
        // One binding for the cells and six others fill the seven places; a further control needs
        // a larger array.
        std::ranges::copy(others, board.controls.begin() + 1);
        board.layout = { .file = board.file.c_str(),
            .dialog = u"dialog_PackageCashPack",
            .controls = board.controls,
            .actionMs = 1,
            .holds = Holds::Squad };
    }
    return board.layout;
}
REGISTER_DIALOG(CFPackageCashPackDlg, CFPackageCashPackDlg::kId);

// Effects are placed by their middle, so this gives the middle of the control.
static void PlaceOn(DialogModelSet& effects, int32_t effect, const CDUIControl& control)
{
    effects.PlaceModel(effect, control.GetX() + control.GetWidth() / 2, control.GetY() + control.GetHeight() / 2);
}

void CFPackageCashPackDlg::OnCreate()
{
    constexpr float size = 5;
    CentreOnScreen();
    effects.SetOwner(this);
    effects.LoadModel(kResultEffect, u"NGimg\\PACKAGECASHPACK_02_FX.nif", size);
    effects.LoadModel(kMarkEffect, u"NGimg\\PACKAGECASHPACK_03_FX.nif", size);
    // Taken from the layout, where the default and the limit have already been applied.
    const int32_t count = Layout().controls[0].count;
    for (int32_t cell = 0; cell < count; ++cell)
    {
        // A missing control is stored as null, not skipped, so that the index stays the cell's
        // number.
        cells.push_back(dynamic_cast<CDUIListView*>(FindControl(kFirstCell + cell)));
        if (!cells.back())
            continue;
        effects.LoadModel(cell, u"NGimg\\PACKAGECASHPACK_01_FX.nif", size);
        PlaceOn(effects, cell, *cells.back());
    }
}

// The package has to be set first: the source item, the request and every later search for a prize
// use it.
void CFPackageCashPackDlg::SetPackage(int32_t unique)
{
    package = unique;
    pclClient->GetPackageSets().LoadAniInfo();
    RefreshSourceItem();
    Send(GAMEMSG_REQUEST_PACKAGECASHPACK_OPENBOARD, package);
}

void CFPackageCashPackDlg::RefreshSourceItem()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    source->RemoveAllItems();
    // Shows how many of the package the player holds; without a package the list stays empty.
    if (self && package)
        SetItemKindInfoToListView(
            source, { package }, cltItem::kPlainGrade, self->CountMasterItems(int16_t(package), 0));
}

// --- The board -------------------------------------------------------------------------------------------------------

void CFPackageCashPackDlg::EnableButtons(bool on)
{
    // The close button is included, so it cannot shut the window during a spin.
    for (CDUIButton* const button : { go, reset, close })
        button->SetEnabled(on);
}

void CFPackageCashPackDlg::ShowCell(int32_t cell)
{
    const auto* const prize = pclClient->GetPackageSets().FindPrize(package, cell);
    // Without a known prize the cell is not looked up at all. The number must be below
    // cells.size(), which the callers have seen to.
    if (CDUIListView* const view = prize ? cells[size_t(cell)] : nullptr)
        SetItemKindInfoToListView(view, { prize->unique }, cltItem::kPlainGrade, prize->count);
}

void CFPackageCashPackDlg::ClearBoard()
{
    EndLights();
    if (std::exchange(state, State::Idle) != State::Idle) // a prize that was still on its way belongs to the last board
    {
        gain.Tell();
        EnableButtons(true);
    }
    picked = -1;
    opened.clear();
    for (CDUIListView* const cell : cells)
        if (cell)
            cell->RemoveAllItems();
}

void CFPackageCashPackDlg::OnOpenBoard(const cltMsg& msg)
{
    ClearBoard();
    // One byte for each cell, in order: 1, 0, 1 opens cells 0 and 2. No more are read than the
    // board has cells.
    for (int32_t cell = 0; const uint8_t isOpen : msg.Records<uint8_t>(0, int64_t(cells.size())))
    {
        if (isOpen)
        {
            opened.push_back(cell);
            ShowCell(cell);
        }
        ++cell;
    }
}

void CFPackageCashPackDlg::OnReset() { ClearBoard(); }

void CFPackageCashPackDlg::AskToReset()
{
    const bool isFull = opened.size() == cells.size();
    Ask(MessageBoxText(isFull ? 1348 : 1349), MessageBoxText(isFull ? 1345 : 1343),
        [this]
        {
            // Read when the callback runs, so the count includes cells opened since the question
            // was asked.
            const int32_t request[] = { package, int32_t(opened.size()) };
            Send(GAMEMSG_REQUEST_PACKAGECASHPACK_RESETBOARD, request);
            effects.HideModel(kMarkEffect);
        });
}

void CFPackageCashPackDlg::Go()
{
    // A full board has nothing left to win, so the question of a reset comes instead.
    if (opened.size() == cells.size())
        return AskToReset();
    effects.HideModel(kMarkEffect);
    // Nothing spins yet; that waits for OnGetItem. Without the item in the bag the player is
    // offered the item mall.
    if (const PickedItem found = BagSearch::Find(package))
        Send(GAMEMSG_REQUEST_USEITEM, MakeUse(found));
    else
        Ask(MessageBoxText(1351), MessageBoxText(1347), [] { pclClient->OpenItemMallPage(); });
}

// --- The lights ------------------------------------------------------------------------------------------------------

void CFPackageCashPackDlg::OnGetItem(int32_t unique, int32_t cell)
{
    constexpr int16_t rouletteSound = 4747;
    const auto* const prize = pclClient->GetPackageSets().FindPrize(package, cell);
    // Action later uses this cell without testing it, so a missing control or a prize that does
    // not match ends here, before the state changes.
    if (!prize || prize->unique != unique || cell >= int32_t(cells.size()) || !cells[size_t(cell)])
        return;
    EnableButtons(false);
    picked = cell;
    spinStart = lastPick = pclClient->GetClock();
    lightSeconds = kFirstLight;
    state = State::Spins;
    pclClient->QueueEffectSound(rouletteSound);
}

void CFPackageCashPackDlg::LightACell(uint32_t now)
{
    // Cells that are neither open nor lit at the moment; the drawn one is among them until the
    // spin ends.
    std::vector<int32_t> dark;
    for (int32_t cell = 0; cell < int32_t(cells.size()); ++cell)
        if (std::ranges::find(opened, cell) == opened.end() &&
            std::ranges::find(lights, cell, &Light::cell) == lights.end())
            dark.push_back(cell);
    // Set even when no cell is dark, so that the next try also waits for the pause.
    lastPick = now;
    if (dark.empty())
        return;
    // Each light lasts longer than the one before, which slows the roulette: with a slowing of
    // 0.02 the first takes about 30 ms, the second about 50.
    lightSeconds += pclClient->GetPackageSets().GetSlowing();
    lights.push_back({ dark[size_t(RandomBelow(int32_t(dark.size())))], now, uint32_t(lightSeconds * 1000) });
    effects.SetSpeed(lights.back().cell, 1 / lightSeconds); // once, as long as it is lit
    effects.ShowModel(lights.back().cell);
}

void CFPackageCashPackDlg::EndLights()
{
    // The list is the only record of which effects are lit, so they are hidden before it is
    // cleared.
    for (const Light& light : lights)
        effects.HideModel(light.cell);
    lights.clear();
}

void CFPackageCashPackDlg::Action()
{
    // Milliseconds; the last two count from the start of the spin, so the result effect has the
    // second between 5000 and 6000.
    constexpr uint32_t pause = 10, spins = 5000, all = 6000;
    const uint32_t now = pclClient->GetClock(), elapsed = now - spinStart;
    // Has to come before the cell is used, as picked is -1 on a cleared board.
    if (state == State::Idle)
        return;
    if (state == State::Spins && elapsed <= spins)
    {
        if (now - lastPick > pause && int32_t(lights.size()) < pclClient->GetPackageSets().GetMaxLights())
            LightACell(now);
        // The predicate also hides the light; erase_if calls it once for each element.
        std::erase_if(lights,
            [&](const Light& light)
            {
                const bool isOver = now - light.start > light.duration;
                if (isOver)
                    effects.HideModel(light.cell);
                return isOver;
            });
        return;
    }
    const CDUIControl& cell = *cells[size_t(picked)];
    // Done once, on the first call after the spin. If that call comes later than 6000 ms, the
    // steps below follow in the same call.
    if (state == State::Spins)
    {
        EndLights();
        opened.push_back(picked);
        state = State::Shows;
        PlaceOn(effects, kResultEffect, cell);
        effects.ShowModel(kResultEffect);
    }
    if (elapsed <= all)
        return;
    state = State::Idle;
    ShowCell(picked);
    EnableButtons(true);
    effects.HideModel(kResultEffect);
    PlaceOn(effects, kMarkEffect, cell);
    effects.ShowModel(kMarkEffect);
    // Held back until the cell is shown, so the message does not give the prize away during the
    // spin.
    gain.Tell();
}
