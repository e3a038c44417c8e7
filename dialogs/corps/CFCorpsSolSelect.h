// The mercenaries of a corps: the player chooses the one who comes along.
#pragma once

#include "dialogs/mercenary/SolGallery.h"

class CFCorpsSolSelect : public SolGallery
{
public:
    static constexpr WindowId kId{ 864 };

    const DialogLayout& Layout() const override;
    void SetCorps(int32_t newCorps);

private:
    void OnCreate() override;
    bool IsDark(int32_t kind) const override;
    void ShowDetails() override;
    void Accept();
    void GoBack();

    std::array<CDUIButton*, kSkills> specialSkills;
    CDUIImageStatic* backdrop;
    int32_t corps = 0;
};
