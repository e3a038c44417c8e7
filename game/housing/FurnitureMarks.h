// The marks over furniture: what is worn, and what nobody has praised yet.
#pragma once

#include <cstdint>
#include <span>
#include <vector>

class FurnitureMarks
{
public:
    void SetGoodEyeActive(bool on);
    bool IsGoodEyeActive() const { return isActive; }
    void RequestGoodEyeList() const;
    void SetGoodEyeList(std::span<const int16_t> numbers); // of pieces that can still be praised
    const std::vector<int16_t>& GetGoodEyeList() const { return praisable; }
    void ShowAgain();  // on pieces that have been placed anew
    void ResetMarks(); // only what is worn stays marked

private:
    void MarkDurability();

    bool isActive = false;
    std::vector<int16_t> praisable;
};
