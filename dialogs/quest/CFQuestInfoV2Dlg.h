// The book of quests: who gives which, how far the player is, and what each of its steps asked for and gave.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>
#include <string>
#include <vector>

class CDUICheckBox;
class CDUIColorStatic;
class CDUIEditBox;
class CDUIIMEEditBox;
class CDUIListBox;
class CDUIStatic;
class CFQuestDetailInfoV2Dlg;
class PersonQuestProgress;
class cltQuestRecord;
struct cltQuestStepInfo;

struct QuestFilter // which quests are listed
{
    bool going = true, notGoing = true, ready = true, complete = true;
};

class CFQuestInfoV2Dlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 259 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Reset() override; // what is shown follows the chosen row
    void Refresh() override { OnQuestDataChanged(); }

    void OpenAtStep(int32_t quest, int32_t step);
    void BuildQuestOrder();
    void RefreshQuestList();
    void RefreshAroundChosen(); // which is found again
    void OnQuestDataChanged();
    void SetSpecialQuestMode(int32_t mode) { specialMode = mode; }
    QuestFilter& GetFilter() { return filter; }

private:
    struct Place // in the order of the list
    {
        int32_t quest, level;
    };

    void OnCreate() override;
    bool IsListed(int32_t quest, const PersonQuestProgress& progress) const;
    bool AddQuestRow(const Place& place, const PersonQuestProgress& progress);
    void AddSpecialRow(const PersonQuestProgress& progress);
    std::u16string DescribeObstacle(int32_t quest, int32_t giver) const; // why it cannot be begun, and its days
    float GetScenarioProgress(const PersonQuestProgress& progress) const;
    void SelectQuestRow(int32_t giver, int32_t quest);

    void ShowQuestDetail(int32_t giver, int32_t quest);
    void ShowStepExplain(int32_t step, int32_t slot);
    void ShowSpecialQuest();
    void ShowTimeLimit(const cltQuestStepInfo& step);
    void ClearDetail();

    void ChooseQuest();
    void ChooseStep();
    void GiveUp();
    void GoThere();
    void OpenHelp();
    void OpenReset();
    void SendFavorite();
    void OpenFilter();
    void SelectTab(int32_t tab);
    void SelectSubTab(int32_t tab);
    void PlaceList();
    void ShowMain() { SelectTab(0); }
    void ShowSub() { SelectTab(1); }
    void ApplySearch(bool on);
    void Search() { ApplySearch(true); }
    void StopSearch() { ApplySearch(false); }
    void EmptySearchBox();
    void RearmSearchBox() { isSearchBoxUsed = false; }

    CDUIListBox *quests, *steps, *reward;
    CDUIButton *giveUp, *walk, *mainTab, *subTab;
    std::array<CDUIButton*, 4> subTabs;
    CDUIIMEEditBox* search;
    CDUIStatic *questTitle, *progressText, *gauge, *mainAnchor, *subAnchor;
    CDUIImageStatic *mainTitleBack, *subTitleBack, *mainListBack, *subListBack;
    CDUIEditBox *missionTitle, *mission, *explanation;
    CDUIColorStatic *timeTitle, *time;
    CDUICheckBox* favorite;

    std::vector<Place> order;
    QuestFilter filter;
    std::u16string searched; // lower case; empty: nothing
    int32_t chosen = -1;     // row of the quests
    int32_t tab = 0, group = 0, specialMode = 0, gaugeWidth = 0;
    bool isStepShown = false, isSearchBoxUsed = false;
    CFQuestDetailInfoV2Dlg* filterWindow = nullptr; // once it is needed
};
