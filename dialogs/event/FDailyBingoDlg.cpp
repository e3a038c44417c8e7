/*
 * Shows a card of gifts, the mission that opens the next one and the extra gifts for complete
 * lines. The state lives in the daily bingo record; the methods here read it and draw, and the
 * buttons send the masks they find there. When a cell has been won, OnCellReward starts a roulette
 * that Action drives by the clock: lights run over closed cells, one stays on the new cell, then
 * that cell opens and the lines and the held gain line follow. Until then newCell keeps it closed
 * on the board although the record has it open.
 */
#include "dialogs/event/FDailyBingoDlg.h"

#include "core/Random.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/quest/cltQuestManagerOld.h"
#include "present/cltTextMotion.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

// Numbers of the models in one set. With 25 cells the result is 25, the mark 26 and the extras
// begin at 27; they take one number each from there, so nothing may be added after kExtraEffect.
enum Effect : int32_t
{
    kCellEffect = 0, // one for each cell
    kResultEffect = BingoCard::kCells,
    kMarkEffect,
    kExtraEffect,
};

const DialogLayout& FDailyBingoDlg::Layout() const
{
    using D = FDailyBingoDlg;
    // The names count from 1 and the arrays from 0: items[0] is listview_Item1, and the bits of
    // the card's masks go by the index from 0.
    static constexpr ControlBinding controls[] = {
        Bind<&D::items>(14823, u"listview_Item%d", From(1), kHidden),
        Bind<&D::backs>(14849, u"itemBack_image%d", From(1), kHidden | kNoMouse),
        Bind<&D::reward>(14875, u"button_reward", kDisabled, Click<&D::OpenNextCell>),
        Bind<&D::extras>(
            14876, u"button_Extra%d", From(1), Tip{ InterfaceText(6016) }, kDisabled, Click<&D::ClaimExtra>),
        Bind<&D::claimedExtras>(14882, u"extraitem_image%d", From(1), kHidden | kNoMouse),
        Unnamed<CDUIStatic>(14888, u"statictext_title", InterfaceText(6013), kLineCentre),
        Bind<&D::complete>(14888, u"bingocomplete", kHidden | kNoMouse),
        Bind<&D::message>(14889, u"colorstatic_message1"),
        Bind<&D::lines>(14891, u"clear_image%d", From(1), kHidden | kNoMouse),
        Bind<&D::completeText>(14904, u"colorstatic_bingocomplete", kHidden),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FDailyBingo/DLG_DailyBaingo.ddf",
        .dialog = u"dialog_DailyBingo",
        .controls = controls,
        .actionMs = 1 };
    return layout;
}
REGISTER_DIALOG(FDailyBingoDlg, FDailyBingoDlg::kId);

static DailyBingoRecord& Record() { return pclClient->GetDailyBingo(); }

static void PlaceOn(DialogModelSet& effects, int32_t effect, const CDUIControl& control)
{
    effects.PlaceModel(effect, control.GetX() + control.GetWidth() / 2, control.GetY() + control.GetHeight() / 2);
}

void FDailyBingoDlg::OnCreate()
{
    CentreOnScreen();
    message->SetLineSpacing(4);
    Record().HasCard() ? OnCard() : Record().RequestRewardBits();
}

void FDailyBingoDlg::OnCard()
{
    constexpr float large = 7, small = 5;
    effects.SetOwner(this);
    for (int32_t cell = 0; cell < BingoCard::kCells; ++cell)
    {
        effects.LoadModel(kCellEffect + cell, u"NGimg\\PACKAGECASHPACK_01_FX.nif", large);
        PlaceOn(effects, kCellEffect + cell, *backs[size_t(cell)]);
    }
    effects.LoadModel(kResultEffect, u"NGimg\\PACKAGECASHPACK_02_FX.nif", large);
    effects.LoadModel(kMarkEffect, u"NGimg\\PACKAGECASHPACK_03_FX.nif", large);
    for (int32_t extra = 0; extra < DailyBingoRecord::kExtras; ++extra)
    {
        effects.LoadModel(kExtraEffect + extra, u"NGimg\\PACKAGECASHPACK_03_FX.nif", small);
        PlaceOn(effects, kExtraEffect + extra, *extras[size_t(extra)]);
    }
    effects.HideModel(kMarkEffect); // it marked a cell of the card before
    // After the models are loaded, since ShowLines, which this calls, shows or hides those of the
    // extras.
    ShowBoard();
    ShowMission();
}

// --- The board ---

void FDailyBingoDlg::ShowCell(int32_t cell, bool open)
{
    items[size_t(cell)]->SetVisible(open);
    backs[size_t(cell)]->SetVisible(open);
}

void FDailyBingoDlg::ShowBoard()
{
    const BingoCard& card = Record().GetCard();
    for (int32_t cell = 0; cell < BingoCard::kCells; ++cell)
    {
        SetItemKindInfoToListView(items[size_t(cell)], { card.kinds[cell] }, cltItem::kPlainGrade, card.counts[cell]);
        // A cell shows if its bit is set, except the one the roulette is still to reveal: opened
        // 0b101 with newCell 2 shows cell 0 alone.
        ShowCell(cell, (card.opened >> cell & 1) && cell != newCell);
    }
    ShowLines();
}

void FDailyBingoDlg::ShowLines()
{
    const BingoCard& card = Record().GetCard();
    for (int32_t line = 0; line < DailyBingoRecord::kLines; ++line)
        lines[size_t(line)]->SetVisible(card.lines >> line & 1);
    const int32_t complete = Record().CountLines();
    for (int32_t extra = 0; extra < DailyBingoRecord::kExtras; ++extra)
    {
        // The number of complete lines counts, not which they are. With 3 lines and the mask
        // 0b001, extra 0 is claimed, 1 and 2 can be claimed and later ones stay disabled.
        const bool claimed = card.extras >> extra & 1, open = extra < complete && !claimed;
        claimedExtras[size_t(extra)]->SetVisible(claimed);
        extras[size_t(extra)]->SetEnabled(open);
        open ? effects.ShowModel(kExtraEffect + extra) : effects.HideModel(kExtraEffect + extra);
    }
    // After the loop, because a complete card shows the claimed picture on every extra, whatever
    // the mask says.
    ShowComplete(card.state == DailyBingoRecord::kFinished || card.extras == DailyBingoRecord::kAllExtras);
}

void FDailyBingoDlg::ShowComplete(bool isComplete)
{
    complete->SetVisible(isComplete); // the next day's card is not
    completeText->SetVisible(isComplete);
    message->SetTextColor(isComplete ? 0xFFE3E3E3 : 0xFFFFFFFF);
    if (!isComplete)
        return;
    for (CDUIImageStatic* const extra : claimedExtras)
        extra->SetVisible(true);
    message->SetText(InterfaceText(6036).Get());
}

// --- The mission ---

static std::u16string Describe(const BingoMission& mission)
{
    const int32_t at = mission.progress, of = mission.goal;
    const auto named = [&](int32_t text, const char16_t* name) { return InterfaceText(text).WithValues(name, at, of); };
    const cltItemInfo* const item = FindItemInfo({ mission.key });
    switch (mission.type)
    {
        case 0: return InterfaceText(6019).Get();
        case 1: // the key is one of the quest's steps
        {
            const cltQuestManagerOld& quests = pclClient->GetQuestManager();
            // -1 stands for no particular quest, so the text gets the two counts and no title.
            if (mission.key == -1)
                return InterfaceText(6032).WithValues(at, of);
            const char16_t* const title = quests.GetQuestTitle(quests.FindQuestOfUnique(mission.key));
            return title ? named(6031, title) : Words(u"해당 unique의 퀘스트가 없어요").Get();
        }
        case 2: return named(6029, item ? item->GetName() : u"");
        case 3: return named(6030, item ? item->GetName() : u"");
        case 4:
            return mission.key == -1 ? InterfaceText(6034).WithValues(at, of) : named(6033, FindKindName(mission.key));
        case 15:
        // Types 15 and 16 give 6842 and 6843; below, 5 to 14 give 6381 to 6390. An unknown type
        // gives an empty text.
        case 16: return InterfaceText(6842 + mission.type - 15).WithValues(at, of);
        default:
            return mission.type >= 5 && mission.type <= 14 ? InterfaceText(6381 + mission.type - 5).WithValues(at, of)
                                                           : std::u16string();
    }
}

void FDailyBingoDlg::ShowMission()
{
    constexpr int32_t doneColour = 4, runningColour = 2;
    const BingoCard& card = Record().GetCard();
    const BingoMission& mission = card.mission;
    const bool full = Record().CountLines() >= DailyBingoRecord::kExtras;
    // Set before the returns below, so that it is right for them too. Once there are as many lines
    // as extras the button stays off even with the mission done.
    reward->SetEnabled(mission.state == BingoMission::kDone && !full);
    // The message of a finished card is the one from ShowComplete and must not be overwritten.
    if (card.state == DailyBingoRecord::kFinished)
        return;
    if (mission.state == BingoMission::kClaimed)
        return void(message->SetText(InterfaceText(6020).Get()));
    const int32_t colour = mission.state == BingoMission::kDone ? doneColour : runningColour;
    message->SetText(Format(u"%s<C0%d>%s</C>%s", InterfaceText(6014).Get(), colour, Describe(mission),
        mission.text > 0 ? InterfaceText(mission.text).Get() : u""));
}

void FDailyBingoDlg::OpenNextCell()
{
    effects.HideModel(kMarkEffect);
    Send(OpenBingoCell{ Record().GetCard().opened, Record().GetCard().lines });
}

void FDailyBingoDlg::ClaimExtra(int32_t extra)
{
    effects.HideModel(kMarkEffect);
    Send(ClaimBingoExtra{ Record().GetCard().extras, extra });
}

// --- A cell opens: lights run over those that are still closed, and stay on one ---

void FDailyBingoDlg::OnCellReward(int32_t cell)
{
    constexpr int16_t rouletteSound = 4747;
    if (cell < 0 || cell >= BingoCard::kCells)
        return;
    // Comes first, to end a roulette still running: it opens that one's cell and sets newCell to
    // -1, which would lose the new cell if it came later.
    EndRoulette();
    newCell = cell;
    ShowMission();
    roulette = Roulette::Runs;
    rouletteStart = lastPick = pclClient->GetClock();
    pclClient->QueueEffectSound(rouletteSound);
}

void FDailyBingoDlg::LightACell(uint32_t now)
{
    constexpr uint32_t longer = 100;
    // The record has the new cell as open already, so it is added back and can be lit like the
    // others: opened 0b0111 with newCell 2 leaves cells 2, 3 and up.
    const uint32_t closed = ~Record().GetCard().opened | 1u << newCell;
    std::vector<int32_t> dark;
    for (int32_t cell = 0; cell < BingoCard::kCells; ++cell)
        if ((closed >> cell & 1) && std::ranges::find(lit, cell, &LitCell::cell) == lit.end())
            dark.push_back(cell);
    lastPick = now;
    if (dark.empty())
        return;
    // Each light of a run lasts 100 ms longer than the one before: 150, 250, 350 from a start of
    // 50. Picks can come sooner than that, so several may be lit at once.
    pickLength += longer;
    lit.push_back({ dark[size_t(RandomBelow(int32_t(dark.size())))], now, pickLength });
    effects.SetSpeed(kCellEffect + lit.back().cell, 1000 / float(pickLength)); // once, as long as it is lit
    effects.ShowModel(kCellEffect + lit.back().cell);
}

// Puts out the lights, opens the new cell and forgets it. Called with nothing running, it changes
// no cell.
void FDailyBingoDlg::EndRoulette()
{
    for (const LitCell& cell : lit)
        effects.HideModel(kCellEffect + cell.cell);
    lit.clear();
    effects.HideModel(kResultEffect);
    if (newCell >= 0)
        ShowCell(newCell, true);
    newCell = -1;
    if (std::exchange(roulette, Roulette::Still) != Roulette::Still)
        pickLength = 10; // the next one begins with shorter lights
}

void FDailyBingoDlg::Action()
{
    constexpr uint32_t pickPause = 50, runs = 3000, all = 4000;
    // Unsigned, so the difference still holds when the clock wraps around.
    const uint32_t now = pclClient->GetClock(), elapsed = now - rouletteStart;
    if (roulette == Roulette::Still)
        return;
    if (roulette == Roulette::Runs && elapsed <= runs)
    {
        if (now - lastPick > pickPause)
            LightACell(now);
        std::erase_if(lit,
            [&](const LitCell& cell)
            {
                const bool over = now - cell.start > cell.duration;
                if (over)
                    effects.HideModel(kCellEffect + cell.cell);
                return over;
            });
        return;
    }
    // Kept here, because EndRoulette sets newCell to -1.
    const int32_t cell = newCell;
    if (roulette == Roulette::Runs)
    {
        // EndRoulette also opens the cell and sets Still, so the next three lines take that back:
        // the cell stays closed while the result light shows, up to 4000 ms.
        EndRoulette();
        ShowCell(cell, false);
        newCell = cell;
        roulette = Roulette::Shows;
        PlaceOn(effects, kResultEffect, *items[size_t(cell)]);
        effects.ShowModel(kResultEffect);
    }
    // If Action comes back only after 4000 ms, the step above and the end below run in the same
    // call.
    if (elapsed <= all)
        return;
    EndRoulette();
    ShowLines();
    PlaceOn(effects, kMarkEffect, *items[size_t(cell)]);
    effects.ShowModel(kMarkEffect);
    gain.Tell();
}

void FDailyBingoDlg::DeferGainLine(const cltItem& item, int32_t count)
{
    gain.Hold(item, count);
    // Otherwise Action tells it at the end of the roulette, or OnDestroy if the window goes first.
    if (roulette == Roulette::Still && !reward->AwaitsAnswer()) // else its cell will open
        gain.Tell();
}
