// What a quest asks for and gives, in the player's words. An empty text says that there is nothing to tell.
#pragma once

#include "game/quest/QuestRecords.h"

#include <string>
#include <string_view>

class CDUIControl;
class CDUIListBox;
class cltCharCommon;

// "Hunt wolves" and "(3/10)"; false when there is no text.
bool DescribeClearCondition(const cltCharCommon& who, int32_t quest, const cltQuestStepInfo& step, int32_t index,
    std::u16string& description, std::u16string& progress);
// All conditions, a line each.
bool DescribeClearConditions(
    const cltCharCommon& who, int32_t quest, const cltQuestStepInfo& step, std::u16string& out);
std::u16string DescribeAcceptCondition(const QuestAcceptCondition& accept);
std::u16string DescribeTimeLimit(const cltQuestStepInfo& step); // "1 h 30 min"

std::u16string DescribeRewardRecord(const QuestRewardRecord& reward);
std::u16string DescribeCompleteReward(const QuestCompleteReward& reward);
std::u16string DescribeStepReward(const cltQuestStepInfo& step);
void ListRewardRecord(const QuestRewardRecord& reward, CDUIListBox& list);
bool ListCompleteReward(const QuestCompleteReward& reward, CDUIListBox& list);
void ListStepReward(const cltQuestStepInfo& step, CDUIListBox& list);

// The head is cut until head, dots and tail fit the control's font into the width.
std::u16string FitTextToWidth(
    const CDUIControl& control, int32_t width, std::u16string head, std::u16string_view tail = {});
