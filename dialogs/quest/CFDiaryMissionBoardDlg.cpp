/*
 * Shows a board of missions with a prize for each line, and carries the player's wishes about it
 * to the server. SetBoard takes a whole new state, hides everything, then shows prizes, cells and
 * the closing message in that order. Resets and prizes take two steps: a Request method sends a
 * message without consent, an Ask method puts the price or prize to the player, and his yes sends
 * the same message again with isAgreed set. The free functions at the end keep a flag that tells a
 * requested board from an unrequested one.
 */
#include "dialogs/quest/CFDiaryMissionBoardDlg.h"

#include "base/ReadTable.h"
#include "core/Lasting.h"
#include "dialogs/notice/CMsgBox_ItemViewDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/ItemToolTip.h"
#include "ui/MsgBoxInfo.h"

#include <algorithm>
#include <utility>

static constexpr int32_t kPrizesForBonus = 5;

// Reads where each mission's picture lies in the shared image. A cell's picture number is the
// place in this vector, which is the order of the table's rows; the number and remark columns are
// read but not kept.
CFDiaryMissionBoardDlg::CFDiaryMissionBoardDlg()
{
    int32_t number;
    Rect part;
    std::u16string remark;
    ReadSection(
        u"LANG\\ALL\\BingoMissionImageCoord.ndt", nullptr, u"ImageList", [&] { parts.push_back(part); }, number,
        part.left, part.top, part.right, part.bottom, remark);
}

const DialogLayout& CFDiaryMissionBoardDlg::Layout() const
{
    using D = CFDiaryMissionBoardDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11179, u"imagestatic_BG_%d", Numbers{ 1, 2 }, kNoMouse),
        Unnamed<CDUIStatic>(11175, u"statictext_BinggoTitle", InterfaceText(5244), kLineCentre),
        CloseButton(u"button_exit", Click<&D::Leave>),
        Unnamed<CDUIButton>(11178, u"button_MissionReset", InterfaceText(5245), kHidden, Click<&D::RequestNewBoard>),
        Bind<&D::pictures>(11198, u"button_MissionIMG_%d", From(0), Click<&D::OfferNewMission>),
        Bind<&D::counts>(11230, u"statictext_Count_%d", From(0), kLineCentre),
        Bind<&D::resets>(11182, u"button_Reset_%d", From(0), InterfaceText(5249), Click<&D::RequestNewMission>),
        Bind<&D::ticks>(11214, u"imagestatic_MissionClear_%d", From(0), kNoMouse | kHidden),
        Bind<&D::prizes>(
            11262, u"listview_RewardItem_%d", From(0), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::RequestPrize>),
        Bind<&D::frames>(11272, u"imagestatic_GetItem%d", From(0), kNoMouse | kHidden),
        Bind<&D::taken>(11282, u"imagestatic_GetRewardCheck%d", From(0), kNoMouse | kHidden),
        Bind<&D::rows>(11292, u"imagestatic_MissionClear_Width%d", From(0), kNoMouse | kHidden),
        Bind<&D::columns>(11297, u"imagestatic_Mission_Height_%d", From(0), kNoMouse | kHidden),
        Bind<&D::diagonals>(11302, u"imagestatic_MissionClearCross0%d", From(1), kNoMouse | kHidden),
        Bind<&D::allClear>(11181, u"imagestatic_BoardClear", kNoMouse | kHidden),
        Bind<&D::endText>(11176, u"colorstatic_BoardClearMsg", kHidden),
        Bind<&D::endTitle>(11177, u"statictext_ClearMsgTitle", kHidden, kLineCentre),
        Bind<&D::bonus>(11305, u"button_BonusExp", InterfaceText(5302), kDisabled, Click<&D::RequestBonus>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FDiaryDlg/DLG_FDiaryMissionBoard.ddf",
        .dialog = u"dialog_DiaryMissionBoard",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFDiaryMissionBoardDlg, CFDiaryMissionBoardDlg::kId);

void CFDiaryMissionBoardDlg::OnCreate()
{
    SetPosition(432, 100);
    // The colour from the layout is kept because RequestNewMission darkens a count and ShowCell
    // has to restore it.
    if (const CDUIElement* const words = counts[0]->GetElement(0))
        countColour = words->fontColor.states[DUI_STATE_NORMAL];
}

// --- What stands on it -----------------------------------------------------------------------------------------------

void CFDiaryMissionBoardDlg::SetBoard(const MissionBoard& newBoard)
{
    board = newBoard;
    // The Show methods below mostly switch on what applies, so everything left from the former
    // board has to go first.
    HideAll();
    for (int32_t line = 0; line < kLines; line++)
    {
        if (!FindItemInfo({ board.lines[line].unique }))
            return; // a board for another edition: nobody plays for what he cannot get
        ShowPrize(line);
    }
    for (int32_t cell = 0; cell < kCells; cell++)
        ShowCell(cell);
    // Last, because it hides pictures and reset buttons that ShowCell has just shown.
    ShowEnd();
}

void CFDiaryMissionBoardDlg::HideAll()
{
    const auto hide = [](const auto& group)
    {
        for (CDUIControl* const control : group)
            control->SetVisible(false);
    };
    hide(pictures), hide(resets), hide(counts), hide(ticks);
    hide(prizes), hide(frames), hide(taken);
    hide(rows), hide(columns), hide(diagonals);
    hide(std::initializer_list<CDUIControl*>{ allClear, endTitle, endText });
}

void CFDiaryMissionBoardDlg::ShowPrize(int32_t line)
{
    const MissionBoard::Line& state = board.lines[line];
    CDUIImageStatic* const strokes[kLines] = { rows[0], rows[1], rows[2], rows[3], diagonals[1], columns[0], columns[1],
        columns[2], columns[3], diagonals[0] };
    const size_t i = size_t(line);
    prizes[i]->SetVisible(true);
    prizes[i]->RemoveAllItems();
    SetItemKindInfoToListView(prizes[i], { state.unique }, cltItem::kPlainGrade, state.count);
    strokes[i]->SetVisible(state.isComplete);
    // The frame marks a prize that can be fetched now: its line is complete and the prize not yet
    // taken. Once it is taken, the check mark replaces the frame.
    frames[i]->SetVisible(state.isComplete && !state.isTaken);
    taken[i]->SetVisible(state.isTaken);
}

void CFDiaryMissionBoardDlg::ShowCell(int32_t place)
{
    constexpr int32_t progress = 399, toDo = 400, complete = 401;
    const MissionBoard::Cell& cell = board.cells[place];
    const size_t i = size_t(place);
    // This compares the numbers only, while isClear is the board's own flag. A cell at 5/5 whose
    // flag is not set gets the tooltip of a finished mission, but no tick, and it keeps its reset
    // button.
    const bool isDone = cell.done >= cell.goal;
    counts[i]->SetText(Format(u"%d/%d", cell.done, cell.goal));
    counts[i]->SetTextColor(countColour);
    counts[i]->SetVisible(true);
    // Without the table of picture parts a cell shows its count and nothing more.
    if (parts.empty())
        return;
    pictures[i]->SetVisible(true);
    ticks[i]->SetVisible(cell.isClear);
    resets[i]->SetVisible(!cell.isClear && !board.isClear);
    // A number outside the table leaves the button with the part of the image it had.
    if (cell.picture >= 0 && size_t(cell.picture) < parts.size())
        pictures[i]->SetTextureRect(parts[size_t(cell.picture)]);
    ItemToolTip tip{ .color = isDone ? 0xFFF51F1F : 0xFF9DF63E, .titleColor = 0xFFFFFFFF };
    tip.title = Format(u"%s\n%s", ToolTipText(cell.title).Get(), ToolTipText(cell.text).Get());
    tip.sections[0] = Format(u"%s : %d/%d %s", ToolTipText(progress).Get(), cell.done, cell.goal,
        ToolTipText(isDone ? complete : toDo).Get());
    pictures[i]->SetItemToolTip(tip);
}

// The fifth prize, or the whole board, earns a bonus.
void CFDiaryMissionBoardDlg::ShowEnd()
{
    // Only lines whose isTaken is exactly 1 count. Four prizes taken give no bonus, the fifth
    // does.
    const bool hasPrizes = std::ranges::count(board.lines, uint8_t(1), &MissionBoard::Line::isTaken) >= kPrizesForBonus;
    const bool isEnd = board.isClear || hasPrizes;
    // Set before the early return, so that an ordinary board also switches the button off.
    bonus->SetEnabled(hasPrizes && !board.hasBonus);
    if (!isEnd)
        return;
    endTitle->SetVisible(true);
    endText->SetVisible(true);
    allClear->SetVisible(board.isClear);
    for (size_t cell = 0; cell < pictures.size(); cell++)
    {
        pictures[cell]->SetVisible(false);
        resets[cell]->SetVisible(false);
    }
    // The prizes go only when five have been taken. On a board that is clear with fewer, they stay
    // so that the player can still fetch them.
    for (size_t line = 0; hasPrizes && line < prizes.size(); line++)
    {
        prizes[line]->SetVisible(false);
        taken[line]->SetVisible(false);
    }
    // Three endings: the board is clear with fewer than five prizes taken, the bonus has already
    // been received, or the bonus is waiting.
    const int32_t title = !hasPrizes ? 5308 : board.hasBonus ? 5311 : 5310;
    const int32_t text = !hasPrizes ? 5309 : board.hasBonus ? 5246 : 5301;
    endTitle->SetText(InterfaceText(title).Get());
    endText->SetText(InterfaceText(text).Get(), DT_CENTER);
}

// --- What the player wants: the server names the price, he agrees ----------------------------------------------------

void CFDiaryMissionBoardDlg::Leave()
{
    pclClient->CloseDialog(CMsgBox_ItemViewDlg::kId); // the question about a prize
    Hide();
}

void CFDiaryMissionBoardDlg::RequestNewBoard()
{
    // Sent without consent, this leads to the question in AskForNewBoard, which sends the same
    // message with isAgreed set.
    Send(GAMEMSG_REQUEST_BINGOSYSTEM_INITIALIZE_BINGOBOARD, MissionBoardReset());
}

void CFDiaryMissionBoardDlg::OfferNewMission(int32_t cell) // also in place of one that is done
{
    // ShowCell hides the reset button of a cleared cell; a click on its picture brings the button
    // back, unless the whole board is clear.
    resets[size_t(cell)]->SetVisible(!board.isClear);
}

void CFDiaryMissionBoardDlg::RequestNewMission(int32_t cell)
{
    constexpr Color changes = 0xFF191919;
    // There is only one chosenMission. A second choice before the answer would pair the first
    // mission's price with the second mission's number.
    if (chosenMission && AwaitsAnswer()) // the price that comes is that one's
        return;
    chosenMission = board.cells[cell].mission;
    // The dark count marks the cell whose mission is being changed, until ShowCell draws it again.
    counts[size_t(cell)]->SetTextColor(changes);
    Send(GAMEMSG_REQUEST_BINGOSYSTEM_MISSION_INITIALIZE, MissionBoardStep{ .id = chosenMission });
}

void CFDiaryMissionBoardDlg::RequestPrize(int32_t line)
{
    Send(GAMEMSG_REQUEST_BINGOSYSTEM_REWARDITEM, MissionBoardStep{ .id = board.lines[line].prize });
}

void CFDiaryMissionBoardDlg::RequestBonus() { Send(GAMEMSG_REQUEST_BINGOSYSTEM_SHOW_BONUS_EXP, uint8_t(0)); }

static std::u16string PriceText(int32_t text, const MissionBoardPrice& price)
{
    const std::u16string& name = ItemName({ price.unique });
    return InterfaceText(text).With(u"itemname", name, u"$num", price.count);
}

void CFDiaryMissionBoardDlg::AskForNewBoard(const MissionBoardPrice& price)
{
    AskToSend(InterfaceText(5251), PriceText(5252, price), GAMEMSG_REQUEST_BINGOSYSTEM_INITIALIZE_BINGOBOARD,
        MissionBoardReset{ .isAgreed = 1 });
}

void CFDiaryMissionBoardDlg::AskForNewMission(const MissionBoardPrice& price)
{
    // The number moves into the prepared message and the member is cleared at once, whatever the
    // player answers, so another mission can then be chosen.
    AskToSend(InterfaceText(5249), PriceText(5250, price), GAMEMSG_REQUEST_BINGOSYSTEM_MISSION_INITIALIZE,
        MissionBoardStep{ .id = std::exchange(chosenMission, 0), .isAgreed = 1 });
}

void CFDiaryMissionBoardDlg::AskToTake(const MissionBoardPrize& prize)
{
    MsgBoxInfo question;
    question.Set(this, GetText_Interface(5247), GetText_Interface(5248), MsgBoxInfo::kYesNo, 0);
    question.itemKind = prize.unique;
    question.itemCount = prize.count;
    // The number is captured by value, because the answer comes after this call has returned and
    // the reference may no longer hold.
    Ask(question,
        [id = prize.id] { Send(GAMEMSG_REQUEST_BINGOSYSTEM_REWARDITEM, MissionBoardStep{ .id = id, .isAgreed = 1 }); });
}

static OfHero<bool> isBoardAsked = false;

void AskForMissionBoard()
{
    // Raised before sending, so that the flag already stands when the board arrives.
    isBoardAsked = true;
    CDialogInterface::Send(GAMEMSG_REQUEST_BINGOSYSTEM_BINGOBOARD_OPEN, uint8_t(0));
}

// Reading the flag lowers it. Two requests made before a board arrives therefore count as one.
bool TakeMissionBoardRequest() { return std::exchange(isBoardAsked, false); }
