// What system characters do for the player: give quests, enchant. One with a single function begins it at once, one
// with several shows them as lines to choose from.
#pragma once

#include <cstdint>
#include <vector>

class CDUIListBox;
struct CDUIListBoxItem;

class cltSystemNPCInfo
{
public:
    // Anew; checked: without the quests that the own character may not take.
    bool Load(bool check);

    void OnNPCClick(int32_t kind, int32_t value);
    bool FillMenu(int32_t kind, CDUIListBox* listBox); // a line carries function and parameter
    int32_t RunFunction(int32_t id, int32_t kind, int32_t parameter, int32_t value); // 0: unknown

    const char16_t* GetKindText(int32_t kind) const;    // what it says first; null when it has no functions
    std::vector<int32_t> GetQuests(int32_t kind) const; // that the own character may take
    int32_t FindQuestGiver(int32_t quest) const;        // 0: nobody

private:
    struct Function
    {
        int32_t id, parameter, value;
    };
    struct Giver
    {
        int32_t kind, text;
        std::vector<Function> functions;
        uint64_t flags = 0; // that the kind has through them
    };
    struct FunctionKind;

    static const FunctionKind kFunctions[];
    static const FunctionKind* FindFunction(int32_t id);
    const Giver* Find(int32_t kind) const;

    static bool MakeQuestLine(int32_t quest, CDUIListBoxItem& line);
    static bool StartQuest(int32_t kind, int32_t quest, int32_t value);
    static void ShowNothingToDo(int32_t kind);

    std::vector<Giver> givers;
};

cltSystemNPCInfo& GetSystemNPCInfo(); // the one there is
