/*
 * Reminds the player of quests that his own character could accept, one at a time in a dialog.
 * Loading sorts the alarms by corps; a check moves the armed and open ones into pending, keyed by
 * quest level, and the first of these is shown. pending points into the lists in alarms, so their
 * entries must stay in place while it refers to them.
 */
#include "game/quest/QuestAlarmManager.h"

#include "base/ReadTable.h"
#include "dialogs/quest/CFQuestAlarmDlg.h"
#include "dialogs/quest/CFQuestInfoV2Dlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/cltLimitManager.h"
#include "game/community/CCorpsPersonInfoClient.h"
#include "game/community/cltCorpsManager.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/cltQuestManagerOld.h"
#include "ui/CDUIControl.h"
#include "ui/ControlFillers.h"

// Limits name a quest by its form, so each key is turned into a number before it is compared.
static bool IsSilenced(const cltQuestManagerOld& quests, int32_t quest)
{
    cltLimitManager& limits = pclLogic->GetLimitManager();
    for (int32_t i = 0; i < limits.GetQuestLimitCount(); i++)
        if (const QuestLimit& limit = limits.GetQuestLimit(i);
            limit.enabled && limit.mode == QuestLimit::AlarmBlock && quests.FindQuestNumberByForm(limit.key) == quest)
            return true;
    return false;
}

void QuestAlarmManager::LoadQuestAlarmInfo(const cltQuestManagerOld& quests)
{
    std::u16string corps, form, kind;
    // One record is refilled for each row, and push_back stores a copy of it.
    QuestAlarm alarm;
    const auto add = [&]
    {
        alarm.corps = pclLogic->GetCorpsManager().FindCorpsByName(corps.c_str());
        alarm.quest = quests.FindQuestNumberByForm(form.c_str());
        // The test for a negative quest stands before IsSilenced, so an unknown form can't match a
        // limit whose key is unknown too.
        if (alarm.corps == kNoCorps || alarm.quest < 0 || alarm.value1 < 1 || alarm.value2 < 1 ||
            (kind.empty() && alarm.picture.empty()) || IsSilenced(quests, alarm.quest))
            return;
        alarm.npcKind = pclLogic->GetKindInfoSet().FindKindIndexByWideCode(kind.c_str());
        alarms[alarm.corps].push_back(alarm);
    };
    ReadSection(LanguagePath(u"NewQuest/QuestAlamInfo.ndt"), nullptr, u"QuestAlamInfo", add, corps, form, alarm.value1,
        alarm.value2, kind, alarm.picture);
}

void QuestAlarmManager::CheckQuestAlarms()
{
    cltCharClient* const own = FindOwnChar();
    const PersonQuestProgress* const progress = FindOwnQuests();
    // When the check can't be made, pending and the dialog stay as they were.
    if (!isProgressTold || !own || own->IsOnMapWithFlag() || !own->GetPersonInfo() || !progress)
        return;
    const int32_t corps = own->GetPersonInfo()->GetCorpsInfo().GetSelectedCorps();
    // The same test drops entries from pending and lets new ones in, so both follow one rule.
    const auto isOpen = [&](const QuestAlarm& alarm)
    {
        return alarm.corps == corps && Quests().GetQuestInfo(alarm.quest) && !progress->IsQuestUnderWay(alarm.quest) &&
               !progress->AreAllStepsDone(alarm.quest) &&
               progress->SomeStepAcceptable(alarm.quest, own, progress->GetEntry(alarm.quest)->doneSteps);
    };
    // Those of his former main corps, and those that he has grown out of, are told when they are open to him again.
    std::erase_if(pending, [&](const auto& entry) { return entry.second->isArmed = !isOpen(*entry.second); });
    const auto ofCorps = alarms.find(corps);
    for (size_t i = 0; ofCorps != alarms.end() && i < ofCorps->second.size(); i++)
        if (QuestAlarm& alarm = ofCorps->second[i]; alarm.isArmed && isOpen(alarm))
        {
            pending.emplace(Quests().GetQuestInfo(alarm.quest)->GetLevel(), &alarm);
            // Disarmed, it isn't added again by the next check. Once it has been dropped from
            // pending, nothing here arms it before ResetQuestAlarms.
            alarm.isArmed = false;
        }
    ShowNextQuestAlarm(false);
}

void QuestAlarmManager::ShowNextQuestAlarm(bool drop)
{
    // Erasing begin() of an empty container is undefined, hence the second test.
    if (drop && !pending.empty())
        pending.erase(pending.begin());
    if (pending.empty())
        pclClient->CloseDialog(CFQuestAlarmDlg::kId);
    else if (auto* const dialog = pclClient->GetOrOpenDialog<CFQuestAlarmDlg>())
        dialog->SetQuest(*pending.begin()->second);
}

void QuestAlarmManager::RemoveQuestAlarms(int32_t quest)
{
    // The removed alarms stay disarmed, so the next check doesn't bring them back.
    std::erase_if(pending, [&](const auto& entry) { return entry.second->quest == quest; });
    ShowNextQuestAlarm(false);
}

void QuestAlarmManager::ResetQuestAlarms()
{
    // CheckQuestAlarms does nothing from here until the flag is set again.
    isProgressTold = false;
    pending.clear();
    for (auto& [corps, list] : alarms)
        for (QuestAlarm& alarm : list)
            alarm.isArmed = true;
}

void QuestAlarmManager::RefreshAfterQuestProgress()
{
    if (auto* const book = FindOpenDialog<CFQuestInfoV2Dlg>())
        book->OnQuestDataChanged();
    CheckQuestAlarms();
}

void QuestAlarm::ShowIn(CDUIControl& control) const
{
    // A portrait goes before the picture; with neither, the control is left unchanged.
    if (npcKind > 0)
        SetCharPortrait(&control, npcKind, true);
    else if (!picture.empty())
        control.SetTexture(picture.c_str());
}
