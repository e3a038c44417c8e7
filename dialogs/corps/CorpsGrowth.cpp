/*
 * Works out what a lesson yields and costs, and whether the player can pay. The first member is
 * the learner, so the sums begin with the second and are 0 for an empty lesson.
 */
#include "dialogs/corps/CorpsGrowth.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/community/cltCorpsManager.h"
#include "ui/CDialogInterface.h"

#include <algorithm>

static int64_t ExpOf(const cltStoredSolInfo& teacher)
{
    return pclClient->GetCorpsManager().GetComposeCost(teacher.GetGrade(), teacher.GetLevel());
}

int64_t GetLessonExp(const Lesson& lesson)
{
    int64_t sum = 0;
    for (size_t i = 1; i < lesson.size(); i++)
        sum += ExpOf(*lesson[i].sol);
    return sum;
}

int64_t GetLessonCost(const Lesson& lesson)
{
    constexpr int64_t threeDigits = 1000;
    int64_t sum = 0, unit = 1;
    for (size_t i = 1; i < lesson.size(); i++)
        sum += cltCorpsManager::GetSquareRootRule(lesson[i].sol->GetLevel(), ExpOf(*lesson[i].sol));
    // Grows the unit until at most three digits are left above it: 123456 stops at unit 1000 and
    // becomes 123000. Sums below 1000 stay exact.
    while (sum / unit >= threeDigits)
        unit *= 10;
    return sum - sum % unit;
}

int64_t GetUpgradeCost(const Lesson& lesson)
{
    // A negative value from the manager counts as 0.
    return lesson.empty()
               ? 0
               : std::max<int64_t>(0, pclClient->GetCorpsManager().GetUpgradeValue(lesson.front().sol->GetGrade()));
}

bool CanPay(int64_t cost)
{
    constexpr int32_t tooPoor = 3239;
    const cltCharClient* const self = FindOwnChar();
    // Without an own character nothing can be paid, not even a cost of 0.
    if (self && self->GetMoney() >= cost)
        return true;
    CDialogInterface::Tell(NotifyText(tooPoor));
    return false;
}
