// The employees of the own house: their figures and what they do.
#pragma once

#include "game/housing/HouseMessages.h"

void OnEmploySet(const HouseEmployee& employee, int32_t index); // 0 … 19
void OnEmployRemoved(int32_t index);
void ShowEmployee(const HouseEmployee& employee, int32_t index); // in the house
void CountRest(HouseEmployee& employee, uint32_t since); // by this program's clock, not the server's; 0: from now on
int32_t StepRest(HouseEmployee& employee);               // percent of his rest that are over; then it ends
void IssueEmployStateOrder(int32_t slot);                // takes the pose of work or rest
void ShowEnergyEffect(int32_t slot, bool showEffect, bool up);
void SendHousingEmploySet(int16_t mode, int64_t employee); // HouseEmploySet::Mode
void SendEmployeeOrder(int64_t employee, int16_t order, uint8_t second = 0);
