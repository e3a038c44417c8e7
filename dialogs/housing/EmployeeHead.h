// The head of each window that one of the house's workers has: who he is, and how tired.
#pragma once

#include <cstdint>
#include <string>

class CDUIColorStatic;
class CDUIImageStatic;
struct HouseEmployee;

const HouseEmployee* FindEmployeeAtWork(int64_t id);          // null: he has been sent to rest, or works here no more
std::u16string DescribeEnergy(const HouseEmployee& employee); // game masters read the number, too

void ShowEmployeeHead(
    const HouseEmployee& employee, CDUIColorStatic& name, CDUIImageStatic& energy, CDUIImageStatic& gauge);
