// A page of the battlefields' board: a list of rooms, and what the chosen one asks for and gives.
#pragma once

#include "net/records/BattleField.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <vector>

// Holds what the two room pages share: the rows received, the controls that show them and the side
// being looked at. Each page fills the rows in its own SetPage and leaves the drawing to the base.
// SetBoard has to be called before a page is used, because entering a room and asking for another
// page go through the board.
class CDUIListBox;
class CDUIRadioButton;
class CFBattleFieldBoardDlg;

class BattleFieldRoomPanel : public CDialogInterface
{
public:
    void SetBoard(CFBattleFieldBoardDlg* value) { board = value; }
    // The first side of the first row, whatever is selected. It points into rows, so the next
    // FillRows makes it invalid.
    const BFRoomEntry* GetFirst() const { return rows.empty() ? nullptr : &rows[0].sides[0]; }
    virtual void SetPage(const BFRoomPage& page) = 0;

protected:
    struct Row
    {
        BFRoomEntry sides[2];
        int32_t room = -1; // that exists already
    };
    void FillRows(std::vector<Row> newRows);
    void PickRow();
    void ShowRow();
    void ShowSide(int32_t which);
    const BFRoomEntry* Chosen() const; // null: none
    void AskForRanks();

    CFBattleFieldBoardDlg* board = nullptr;
    CDUIListBox* list = nullptr;
    CDUIRadioButton* sides[2] = {};
    CDUIStatic* sideTexts[2] = {};
    CDUIColorStatic* detail = nullptr;
    CDUIButton* ranks = nullptr;
    std::vector<Row> rows;
    // 0 or 1, except inside ShowRow, which counts it down to -1 and then sets it back through
    // ShowSide.
    int32_t side = 0;
};

class CFBattleFieldMyInfoDlg : public BattleFieldRoomPanel
{
public:
    static constexpr WindowId kId{ 638 };
    void SetPage(const BFRoomPage& page) override;

private:
    const DialogLayout& Layout() const override;
    void Enter();

    CDUIColorStatic* explanation = nullptr;
};

class CFBattleFieldRoomListDlg : public BattleFieldRoomPanel
{
public:
    static constexpr WindowId kId{ 639 };
    void SetPage(const BFRoomPage& page) override;
    void Action() override { pager.Wake(); }

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void AskForPage(int32_t wanted);
    void OpenRoom();
    static void Enter(const BFRoomEntry& room); // or why not

    ServedPager pager{ 1'000 };
};
