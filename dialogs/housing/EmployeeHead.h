// The head of each window that one of the house's workers has: who he is, and how tired.
#pragma once

class CDUIColorStatic;
class CDUIImageStatic;
struct HouseEmployee;

void ShowEmployeeHead(
    const HouseEmployee& employee, CDUIColorStatic& name, CDUIImageStatic& energy, CDUIImageStatic& gauge);
