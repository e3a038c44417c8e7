// A mercenary of the corps who has learned all rises to the next grade; his equal leaves for it, and it can fail.
#pragma once

#include "dialogs/corps/CorpsGrowthPage.h"

class CFCorpsSolComposeUpgrade : public CorpsGrowthPage
{
public:
    static constexpr WindowId kId{ 869 };

    const DialogLayout& Layout() const override;
    void Run() override;

private:
    std::span<const OrderEntry> GetOrders() const override;
    bool IsCandidate(const cltStoredSolInfo& sol) const override;
    bool MayFollow(const HallMember& member) const override;
    void ShowPreview() override;

    std::array<CDUIImageStatic*, 2> portraits, grades;
    std::array<CDUIStatic*, 2> levels;
    CDUIStatic* cost;
};
