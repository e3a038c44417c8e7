/*
 * Finds an employee who is at work, and fills the head of his windows with name, energy bar and
 * tooltip. Bar and percentage both limit the energy to the range from 0 to kFullEnergy, so they
 * agree.
 */
#include "dialogs/housing/EmployeeHead.h"

#include "core/Format.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/housing/HouseJobs.h"
#include "game/housing/HouseMessages.h"
#include "game/housing/cltHousingManagerClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/DialogForm.h"

#include <algorithm>

const HouseEmployee* FindEmployeeAtWork(int64_t id)
{
    const HouseEmployee* const employee = House().FindEmployee(id);
    return employee && employee->presence == HouseEmployee::kActive ? employee : nullptr;
}

std::u16string DescribeEnergy(const HouseEmployee& employee)
{
    const int32_t left = std::clamp(employee.GetEnergy(), 0, HouseEmployee::kFullEnergy);
    // Whole percent, rounded down: two thirds of the full energy reads 66.
    const std::u16string text = ToolTipText(267).With(u"$energy_Per", left * 100 / HouseEmployee::kFullEnergy);
    // The added number is not limited, so it can lie outside the range that the percentage covers.
    return IsGameMaster(FindOwnChar()) ? text + Format(u" %d", employee.GetEnergy()) : text;
}

void ShowEmployeeHead(
    const HouseEmployee& employee, CDUIColorStatic& name, CDUIImageStatic& energy, CDUIImageStatic& gauge)
{
    constexpr int32_t kFullBar = 136;
    name.SetText(InterfaceText(3312).With(u"$sollevel", employee.level, u"soljob",
        GetJobName(int32_t(GetJobTypeOfJobKind(employee.shownKind))), u"solname", employee.name));
    const int32_t left = std::clamp(employee.GetEnergy(), 0, HouseEmployee::kFullEnergy);
    // Multiplied in 64 bits so that the product cannot overflow; half the energy gives a width of
    // 68.
    energy.SetWidth(int32_t(int64_t(kFullBar) * left / HouseEmployee::kFullEnergy));
    gauge.SetToolTipText(DescribeEnergy(employee));
}
