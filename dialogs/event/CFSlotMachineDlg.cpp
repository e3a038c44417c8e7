/*
 * Turns a reel of prizes past a window and stops it at the prize the server names. Open reads the
 * machine and its symbols from a message and opens the dialog anew, the machine's number choosing
 * layout and models. Start and Stop only send requests: OnStart sets the reel turning, OnStop
 * hands the prize to StopAt, and OnResult brings win or jackpot. Action drives everything by the
 * clock, calling Spin while the reel turns and EndResult once a result has stood long enough.
 * isSpinning, isStopping and showsResult carry the stage from call to call.
 */
#include "dialogs/event/CFSlotMachineDlg.h"

#include "base/ReadTable.h"
#include "core/Random.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Language.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameRequest.h"
#include "present/NCSoundManager.h"
#include "present/cltSoundInfoManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlTemplate.h"
#include "ui/ItemFillers.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

static constexpr int32_t kGap = 5; // between two cells

namespace
{
    // The first three values index MachineLook::models as well as the dialog's model set, and
    // loops run over them, so their order counts. kFireworks is outside that array, as its file is
    // the same for each machine.
    enum Model : int32_t
    {
        kIdle,
        kWin,
        kJackpot,
        kFireworks,
    };

    struct MachineLook // one machine's files
    {
        std::u16string layout, models[3];
    };

    const MachineLook* FindLook(int32_t machine)
    {
        // Read once, on the first call, and kept from then on, so the pointers handed out and the
        // strings behind them stay valid. If a number comes twice, emplace keeps the first row.
        static const std::map<int32_t, MachineLook> looks = []
        {
            std::map<int32_t, MachineLook> all;
            int32_t id;
            MachineLook look;
            ReadSection(
                LanguagePath(u"SlotmachineResource.ndt"), nullptr, u"ResourceFile", [&] { all.emplace(id, look); }, id,
                look.layout, look.models[kIdle], look.models[kWin], look.models[kJackpot]);
            return all;
        }();
        const auto found = looks.find(machine);
        return found == looks.end() ? nullptr : &found->second;
    }
}

const DialogLayout& CFSlotMachineDlg::Layout() const
{
    using D = CFSlotMachineDlg;
    static constexpr const char16_t* pictures[] = { u"slotbg", u"bg3", u"slotshadow", u"eletronicdisplay2" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(20, u"imagestatic_%s", Each{ pictures }, kNoMouse),
        Bind<&D::display>(24, u"imagestatic_eletronicdisplay1", kNoMouse),
        Bind<&D::icon>(25, u"listview_itemicon"),
        Bind<&D::label>(26, u"statictext_itemname"),
        Bind<&D::start>(27, u"button_start", Click<&D::Start>),
        Bind<&D::stop>(28, u"button_stop", kDisabled, Click<&D::Stop>),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static DialogLayout layout = { .file = u"DUI/Data/SlotMachine/DLG_SlotMachine.ddf",
        .dialog = u"dialog_slotmachine",
        .controls = controls,
        .actionMs = 50,
        .hidden = true,
        .whole = true,
        .until = Moment::House | Moment::Map,
        .away = Away::InFights, // its veil covers the screen, and the reel is paid for
        .sheet = kNewSheet };
    // Only the file differs between machines, so the shared static is written here on each call.
    // The pointer leads into FindLook's static map and therefore outlives this function.
    if (const MachineLook* const look = FindLook(GetCreateValue()))
        layout.file = look->layout.c_str();
    return layout;
}
REGISTER_DIALOG(CFSlotMachineDlg, CFSlotMachineDlg::kId);

static void LookLike(CDUIControl* copy, const CDUIControl& model)
{
    for (int32_t i = 0; const CDUIElement* const element = copy ? model.GetElement(i) : nullptr; ++i)
        copy->SetElement(i, *element);
}

void CFSlotMachineDlg::OnCreate()
{
    constexpr float size = 2.25f;
    constexpr int32_t firstCopy = 40;
    CentreOnScreen();
    cellHeight = icon->GetHeight();
    // Remembered now because icon is itself one of the turning cells: once LayoutReel has moved
    // it, its own Y no longer tells where the window is.
    iconTop = icon->GetY();
    cells[0] = { icon, label };
    // The copies get the ids 41 and 42 for pictures, 51 and 52 for names, apart from the layout's
    // 20 to 28. They are given no y, since ResetReel places them below.
    for (size_t i = 1; i < kCells; ++i)
        cells[i] = { AddListView({ .id = firstCopy + int32_t(i),
                         .x = icon->GetX(),
                         .width = icon->GetWidth(),
                         .height = cellHeight,
                         .cellWidth = icon->GetWidth(),
                         .cellHeight = cellHeight }),
            AddStatic({ .id = firstCopy + 10 + int32_t(i),
                .x = label->GetX(),
                .width = label->GetWidth(),
                .height = label->GetHeight(),
                .fontSize = 14 }) };
    for (const Cell& cell : cells)
    {
        LookLike(cell.item, *icon);
        LookLike(cell.name, *label);
        SendControlBackward(cell.name, -1); // the machine's front covers what turns out of its window
        SendControlBackward(cell.item, -1);
    }
    for (const char16_t* const ground : { u"imagestatic_slotbg", u"imagestatic_bg3" })
        SendControlBackward(FindControlByName(ground), -1);
    BringControlForward(FindControlByName(u"imagestatic_slotshadow"), -1);
    models.SetOwner(this);
    if (const MachineLook* const look = FindLook(GetCreateValue()))
        for (int32_t model = kIdle; model <= kJackpot; ++model)
            models.LoadModel(model, look->models[model].c_str(), size);
    models.LoadModel(kFireworks, u"NGImg\\SLOTMACHINE_Jackpot_Evt.nif", size);
    for (int32_t model = kIdle; model <= kFireworks; ++model)
        models.PlaceModel(model, display->GetX() + display->GetWidth() / 2, display->GetY() + display->GetHeight() / 2);
    constexpr int16_t backdrop[] = { 0, 256, 0, 128 };
    AddFullScreenBackground(u"dui/image/slot_bg.tga", backdrop);
    ResetReel();
}

void CFSlotMachineDlg::Show()
{
    if (IsVisible())
        return;
    CDialogInterface::Show();
    models.HideAll();
    models.ShowModel(kIdle);
}

void CFSlotMachineDlg::Open(const cltMsg& info)
{
    const auto head = info.Body<SlotMachineHead>();
    if (!head)
        return;
    std::vector<ReelSymbol> symbols;
    for (const SlotMachineSymbol symbol : info.Records<SlotMachineSymbol>(sizeof *head, head->symbols))
        symbols.push_back({ .first = symbol.unique, .second = symbol.grade, .third = symbol.count });
    // An open machine is closed first, because layout and models are picked by the create value
    // when the dialog is made. With an unknown machine number it stays closed.
    pclClient->CloseDialog(kId);
    pclClient->GetDUIManager().CloseQueuedDialogs();
    if (FindLook(head->machine) && pclClient->OpenDialog(kId, head->machine))
        pclClient->GetDialog<CFSlotMachineDlg>()->SetUp(*head, symbols);
}

void CFSlotMachineDlg::SetUp(const SlotMachineHead& head, const std::vector<ReelSymbol>& newSymbols)
{
    machine = head;
    reel.SetReelSymbols(int32_t(newSymbols.size()), newSymbols.data());
    FillReel();
    Show();
}

// --- The reel --------------------------------------------------------------------------------------------------------

void CFSlotMachineDlg::FillReel()
{
    reel.ShuffleReelSymbols();
    nextSymbol = 0;
    for (Cell& cell : cells)
        ShowNextSymbol(cell);
}

void CFSlotMachineDlg::ShowNextSymbol(Cell& cell)
{
    if (!reel.GetCount() || !cell.item || !cell.name)
        return;
    // nextSymbol runs on past the end and is wrapped here: with 5 symbols, 7 shows symbol 2. An
    // empty reel has returned above, before the division.
    const auto [unique, grade, count] = reel.GetReelSymbol(nextSymbol++ % reel.GetCount());
    const cltItemInfo* const info = FindItemInfo({ unique });
    cell.item->RemoveAllItems();
    SetItemKindInfoToListView(cell.item, { unique }, grade, count);
    cell.name->SetText(info ? info->GetName() : u"");
}

// The layout's picture is the one in the middle, where the prize stops.
void CFSlotMachineDlg::LayoutReel()
{
    for (int32_t i = 0; const Cell& cell : cells)
    {
        // With iconTop 100, cellHeight 40 and offset 0 the rows lie at 50, 95 and 140, so 45
        // apart. A growing offset moves all three down together.
        const int32_t y = iconTop - cellHeight - kGap + i * cellHeight + kGap * (i - 1) + int32_t(offset);
        i++;
        if (!cell.item || !cell.name)
            continue;
        cell.item->SetLocation(cell.item->GetX(), y);
        cell.name->SetLocation(cell.name->GetX(), y + (cellHeight - cell.name->GetHeight()) / 2);
    }
}

void CFSlotMachineDlg::ResetReel()
{
    constexpr float usual = 300;
    offset = braking = remaining = 0;
    speed = usual;
    // isJackpot is left alone, because Spin calls this just before ShowResult, which still needs
    // it.
    isSpinning = isStopping = isResultDue = false;
    LayoutReel();
    models.HideAll();
}

void CFSlotMachineDlg::SetButtons(bool canStart, bool canStop)
{
    start->SetEnabled(canStart);
    stop->SetEnabled(canStop);
}

void CFSlotMachineDlg::Spin(float seconds)
{
    constexpr float slowest = 5, near = 3;
    // 50 milliseconds at speed 300 make a step of 15 pixels. While stopping, the step is cut to
    // what remains, so the reel cannot run past the prize.
    const float step = isStopping ? std::min(seconds * speed, remaining) : seconds * speed;
    offset += step;
    if (isStopping)
    {
        speed = std::max(slowest, speed - seconds * braking);
        remaining -= step;
    }
    const auto cell = float(cellHeight + kGap);
    // Keeps offset within half a cell of zero. At a pitch of 45, an offset of 20 plus a step of 15
    // gives 35, which is over 22.5, so the cells rotate and offset becomes -10. Each picture goes
    // one row down while offset goes one pitch back, so nothing jumps. A late, long step may
    // rotate several times.
    for (; offset > cell / 2; offset -= cell)
    {
        std::ranges::rotate(cells, cells.end() - 1); // the lowest comes in again at the top
        ShowNextSymbol(cells[0]);
        if (IsVisible())
            Sounds().PlayEffectSound("FXSound\\SYSTEM\\PANDORA_H.ogg");
    }
    LayoutReel();
    if (!isStopping || remaining >= near)
        return;
    // Read first, since ResetReel clears isResultDue. If no result has come yet, the start button
    // returns and OnResult shows the result when it arrives.
    const bool isDue = isResultDue;
    ResetReel();
    isDue ? ShowResult() : SetButtons(true, false);
}

// Twenty cells later the prize stands in the middle.
void CFSlotMachineDlg::StopAt(const SlotMachineSymbol& symbol)
{
    constexpr int32_t cellsToGo = 20, ahead = 18;
    constexpr float seconds = 5;
    isStopping = true;
    // The present offset is taken off so that the last cell ends at offset zero: at a pitch of 45
    // and an offset of 10, 890 pixels remain.
    remaining = float(cellsToGo * (cellHeight + kGap)) - offset;
    // Solved from distance = speed * t - braking * t * t / 2 with t = 5. At speed 300 and 900
    // pixels this is 2 * (1500 - 900) / 25 = 48, which slows the reel from 300 to 60.
    braking = 2 * (seconds * speed - remaining) / (seconds * seconds);
    // Twenty more symbols come in at the top, and the last but one ends in the middle row. If
    // nextSymbol is 7, they are 7 to 26, and 25, that is 7 + 18, stands in the middle.
    reel.PlaceReelSymbol(nextSymbol + ahead, symbol.unique, symbol.count);
    SetButtons(false, false);
}

void CFSlotMachineDlg::Action()
{
    constexpr uint32_t resultTime = 8000;
    const uint32_t now = pclClient->GetClock(), elapsed = now - std::exchange(lastStep, now);
    if (isSpinning)
        Spin(float(elapsed) / 1000);
    else if (showsResult && now - resultStart > resultTime)
        EndResult();
}

// --- Playing ---------------------------------------------------------------------------------------------------------

void CFSlotMachineDlg::TellRefusal(int32_t code)
{
    // Serves the server's codes and those of CanPay alike. Zero and unknown codes say nothing, so
    // CanPay can pass its outcome on without a test.
    const cltItemInfo* const coin = FindItemInfo({ machine.coin });
    if (code == 1)
        CDialogInterface::Tell(
            texts::StackTooSmall.With(u"itemname", coin ? coin->GetName() : u"").c_str(), kLineWhite);
    else if (code == 2 || code == 3)
        CDialogInterface::Tell(NotifyText(code == 2 ? 266 : 1271));
}

bool CFSlotMachineDlg::CanPay()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    uint8_t container;
    int16_t slot;
    if (!self || machine.coins < 1)
        return false;
    cltItem price; // one stack pays it all
    price.SetNew(machine.coin);
    ClampToTenThousand(price, machine.coins);
    const cltPItemInfo* const bag = self->GetMaster().GetItemInfo();
    // The price is looked for first, then a free slot. container and slot are filled by the search
    // but not used; only whether a slot was found matters.
    const int32_t refusal = !bag || bag->FindItemWithCount(price) < 0    ? 1
                            : !self->FindFreeMasterSlot(container, slot) ? 2
                                                                         : 0;
    TellRefusal(refusal);
    return !refusal;
}

// Start and stop keep separate times, so a stop may follow a start at once. Zero means not asked
// yet. A call that comes too early leaves the time alone and does not lengthen the wait.
bool CFSlotMachineDlg::MayAsk(uint32_t& lastRequest)
{
    constexpr uint32_t pause = 1000;
    const uint32_t now = pclClient->GetClock();
    if (lastRequest && now - lastRequest < pause)
        return false;
    lastRequest = now;
    return true;
}

void CFSlotMachineDlg::Start()
{
    // MayAsk comes last because it notes the time: a click turned down for another reason must not
    // use up the pause.
    if (!isSpinning && !showsResult && CanPay() && MayAsk(lastStart))
        Send(GAMEMSG_REQUEST_SLOTMACHINE_START, machine.machine);
}

void CFSlotMachineDlg::Stop()
{
    if (!isSpinning || isStopping)
        return;
    if (!CanPay())
    {
        ResetReel();
        SetButtons(true, false);
    }
    else if (MayAsk(lastStop))
        Send(GAMEMSG_REQUEST_SLOTMACHINE_STOP, machine.machine);
}

void CFSlotMachineDlg::OnStart(int32_t result)
{
    if (result)
        return TellRefusal(result);
    if (!reel.GetCount())
        return;
    // ResetReel clears isSpinning, so it has to run before the flag is set. lastStep starts at the
    // present time, so the first Spin does not count the time before.
    ResetReel();
    isSpinning = true;
    lastStep = pclClient->GetClock();
    SetButtons(false, true);
}

void CFSlotMachineDlg::OnStop(const SlotMachineStop& answer)
{
    constexpr int32_t keepsTurning = 3;
    // A zero result for a reel that no longer turns falls through: TellRefusal stays silent, and
    // the window is made ready for a new start.
    if (!answer.result && isSpinning)
        return StopAt({ .unique = answer.unique, .count = answer.count });
    TellRefusal(answer.result);
    if (answer.result == keepsTurning)
        return;
    ResetReel();
    SetButtons(true, false);
}

void CFSlotMachineDlg::OnResult(bool jackpot)
{
    isJackpot = jackpot;
    if (isSpinning)
        isResultDue = true;
    else
        ShowResult();
}

void CFSlotMachineDlg::ShowResult()
{
    models.HideAll();
    models.ShowModel(isJackpot ? kJackpot : kWin);
    if (isJackpot)
        models.ShowModel(kFireworks);
    // Keeps Start shut until Action calls EndResult, more than 8 seconds later.
    showsResult = true;
    SetButtons(false, false);
    resultStart = pclClient->GetClock();
}

void CFSlotMachineDlg::EndResult()
{
    showsResult = isJackpot = false;
    models.HideAll();
    models.ShowModel(kIdle);
    SetButtons(true, false);
}
