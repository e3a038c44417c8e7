// A mercenary of the corps takes over the higher grade of another, who leaves for it.
#pragma once

#include "dialogs/corps/CorpsGrowthPage.h"

class CFCorpsSolComposeGradeMove : public CorpsGrowthPage
{
public:
    static constexpr WindowId kId{ 871 };

    const DialogLayout& Layout() const override;
    void Run() override;

private:
    std::span<const OrderEntry> GetOrders() const override;
    size_t GetFirstOrder() const override { return 1; }
    bool MayFollow(const HallMember& member) const override;
    void ShowPreview() override;

    std::array<CDUIImageStatic*, 3> portraits, grades; // the third: how he will be
    std::array<CDUIStatic*, 3> levels;
};
