// Shows how far a character is with his quests, and has the server pass or reset them.
#pragma once

#include "game/quest/PersonQuestProgress.h"
#include "tools/cltDevTool.h"

#include <vector>

class cltMsg;

class cltDevQuestInfo : public cltDevTool
{
public:
    static constexpr WindowId kId{ 956 };

    const PlannedLayout& Layout() const override;
    void ApplyQuestInfo(const cltMsg& msg);
    void ApplyQuestTypeInfo(const cltMsg& msg);

private:
    void OnOpen() override;
    int32_t GetCharacter() const; // the own one, unless another is typed
    int32_t GetQuest() const;     // that is chosen; -1
    void Request();
    void ChooseGiver();
    void ListSteps();
    void FindStep();

    // By their place in the table of buttons: pass and reset of a step, of a quest, of all.
    void ChangeQuests(int32_t button);

    PersonQuestProgress progress;
    CDUIEditBox *character, *wantedStep;
    CDUIComboBox *givers, *quests;
    CDUIListBox* steps;
};
