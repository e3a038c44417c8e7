// The employees of the own house: their figures and what they do.
#pragma once

#include <cstdint>
#include <memory>

class cltHousingEmploy;
struct HousingEmployRecord;

void OnEmploySet(const HousingEmployRecord& record, int32_t index); // 0..19
void OnEmployRemoved(int32_t index);
void IssueEmployStateOrder(int32_t slot); // takes the pose of work or rest
void ShowEnergyEffect(int32_t slot, bool showEffect, bool up, bool talk);
void AddEmployObject(int32_t slot, int32_t kind);
void RemoveEmployObject(int32_t slot);
int32_t GetEmployCraftType(int32_t kind); // 0 none, 1 and 2 chefs, 3 and 4 artisans
std::unique_ptr<cltHousingEmploy> CreateHousingEmploy(int32_t kind);
void SendHousingEmploySet(uint8_t mode, int32_t idLow, int32_t idHigh); // 0 wait, 1 rest
