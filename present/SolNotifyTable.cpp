/*
 * Reads one section of a table into a map keyed by class mask, class variant and gender, then
 * looks pictures up in it. The exact gender goes before a row made for either.
 */
#include "present/SolNotifyTable.h"

#include "base/ReadTable.h"
#include "game/char/cltKindInfo.h"
#include "game/common/ClassTypes.h"

static constexpr int32_t kEither = -1;

SolNotifyTable::SolNotifyTable()
{
    SolNotifyImage image;
    std::u16string classKey, gender;
    // Runs after each row, when the variables bound below hold its cells; the map copies image,
    // which the next row overwrites.
    const auto add = [&]
    {
        int32_t variant = 0;
        const uint64_t mask = GetClassMaskByName(classKey.c_str(), &variant);
        // The first row for a key wins; try_emplace ignores later ones. A gender other than M or F
        // counts as either.
        images.try_emplace({ mask, variant, gender == u"M" ? 1 : gender == u"F" ? 0 : kEither }, image);
    };
    ReadSection(u"LANG/ALL/SolNotifyImage.ndt", nullptr, u"ImageList", add, image.number, kSkipCell, image.titleText,
        classKey, image.icon, image.path, image.descriptionText, image.cropX, image.cropY, gender);
}

const SolNotifyImage* SolNotifyTable::FindImage(uint64_t classMask, int32_t variant, int32_t gender) const
{
    for (const int32_t wanted : { gender, kEither })
        if (const auto found = images.find({ classMask, variant, wanted }); found != images.end())
            return &found->second;
    return nullptr;
}

const SolNotifyImage* SolNotifyTable::FindImageForKind(const cltKindInfo* kind) const
{
    // The comparison yields 1 or 0, so any gender value but 1 is looked up as female.
    return kind ? FindImage(kind->GetSelectedValue64(), kind->GetClassVariant(), kind->GetGender() == 1) : nullptr;
}
