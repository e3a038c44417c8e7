// The head of each window that one of the house's workers has: who he is, and how tired.
#pragma once

#include <string>

class CDUIColorStatic;
class CDUIImageStatic;
struct HouseEmployee;

std::u16string DescribeEnergy(const HouseEmployee& employee); // game masters read the number, too

void ShowEmployeeHead(
    const HouseEmployee& employee, CDUIColorStatic& name, CDUIImageStatic& energy, CDUIImageStatic& gauge);
