// One mercenary of the corps learns from up to five others.
#pragma once

#include "dialogs/corps/CorpsGrowthPage.h"

class CFCorpsSolComposeCompose : public CorpsGrowthPage
{
public:
    static constexpr WindowId kId{ 870 };

    const DialogLayout& Layout() const override;
    void Run() override;

private:
    // Teachers only; with the learner a lesson holds up to six.
    static constexpr int32_t kTeachers = 5;

    // The choices for sorting the list of members.
    std::span<const OrderEntry> GetOrders() const override;
    bool MayFollow(const HallMember& member) const override;
    void ShowPreview() override;
    // Level the learner would have after the lesson; the lesson must not be empty.
    int32_t GetReachedLevel() const;

    // Place i shows lesson entry i + 1.
    std::array<CDUIImageStatic*, kTeachers> teachers;
    CDUIImageStatic* learner;
    CDUIStatic* learnerLevel;
    CDUIColorStatic *levels, *exp, *cost;
};
