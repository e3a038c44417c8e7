// The built-in names of the quest scenarios and play types.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

struct QuestForm
{
    std::u16string name;
    int32_t quest = 0;
    int32_t enabled = 1;
};

class QuestFormTable // the quest manager owns one
{
public:
    QuestFormTable();

    int32_t FindQuest(std::u16string_view name) const; // any letter case; -1 none
    const char16_t* GetName(int32_t quest) const;      // null when none
    void BlankForm(std::u16string_view name);
    void SetKindCondition(int32_t quest, int32_t value);
    const std::vector<QuestForm>& GetForms() const { return forms; }

private:
    std::vector<QuestForm> forms;
};

int32_t FindPlayType(std::u16string_view name); // "SINGLE" 0, "MULTI" 1
