// The worlds to choose from after the login.
#pragma once

#include "net/records/WorldRecord.h"
#include "ui/CDialogInterface.h"

#include <map>
#include <vector>

class CDUIListBox;

class CFSelectWorldListDlg : public CDialogInterface
{
public:
    static void ForgetCharCounts() { charCounts.clear(); } // another account logs in
    static constexpr WindowId kId{ 32 };

    void Show() override;
    void ShowAgain(); // after a refusal: the same worlds
    void Hide() override;
    void Refresh() override;

    void SetCharCount(const char16_t* world, int32_t count);
    static int32_t GetCharCount(const char16_t* world); // by its key; also in the game
    int32_t FindEntry(int32_t worldId) const;           // -1 when it is not offered
    bool IsWorldChosen() const { return worldChosen; }
    bool IsEntryAsked() const { return entryAsked; } // the login server has not answered yet
    int32_t GetWorldId() const;                      // where the player wants to go; 0: nowhere yet
    void ClearChosen() { worldChosen = false; }
    bool CheckWorldState(const WorldRecord& world); // tells the player why a world cannot be entered
    void ConnectToWorld(int32_t worldId = -1);      // -1: the row that is selected
    void SelectWorld();
    void PrepareEntry(); // hides the backdrop behind the loading picture

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Action() override;

private:
    struct Entry
    {
        WorldRecord world;
        int32_t characters = -1; // of the player; -1: not reported yet
    };

    void ReadWorlds();
    void FillList();
    void ConnectToSelected();
    bool HasChanged() const;
    bool AsksBeforeEntry(const WorldRecord& world) const;

    CDUIListBox* list;
    CDUIButton* connect;

    std::vector<Entry> entries;
    std::vector<int32_t> order;
    int32_t chosen = -1; // of the entries
    bool worldChosen = false, entryAsked = false;
    bool listChanged = false;
    static inline std::map<std::u16string, int32_t> charCounts; // of the account that is logged in
};
