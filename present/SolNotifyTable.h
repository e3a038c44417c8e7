// Pictures and words with which mercenaries are presented, by class and gender.
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <tuple>

class cltKindInfo;

struct SolNotifyImage
{
    std::u16string path;
    int32_t titleText = 0, descriptionText = 0; // of the tables AttackType and TextmgrNPC
    int32_t number = 0, icon = 0;
    int32_t cropX = -1, cropY = -1;
};

class SolNotifyTable
{
public:
    SolNotifyTable(); // reads the table

    // Gender: 1 male, 0 female, -1 either; null when nothing fits.
    const SolNotifyImage* FindImage(uint64_t classMask, int32_t variant, int32_t gender = -1) const;
    const SolNotifyImage* FindImageForKind(const cltKindInfo* kind) const;

private:
    std::map<std::tuple<uint64_t, int32_t, int32_t>, SolNotifyImage> images;
};
