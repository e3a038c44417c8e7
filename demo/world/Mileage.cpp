/*
 * Registers the texts that go with miles and writes one table row for each entry of kMileGifts, so
 * the list in the header decides what the file offers.
 */
#include "demo/world/Mileage.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/texts/DemoText.h"

namespace demo
{
    DEMO_TEXTS(Mileage, { 16, 126, u"Keeper of the milestone" }, { 8, 706, u"Free travel" },
        { 8, 707, u"Sharper eyes" }, { 8, 1358, u"More experience" }, { 8, 14276, u"More experience" },
        { 8, 14286, u"Sharper eyes" }, { 8, 14296, u"Free travel" },
        { 8, 14306, u"#buftype#: +#bufrate#% for #buftime# minutes" }, { 8, 14316, u"The milestone" },
        { 8, 14326, u"Miles that wait for you" }, { 8, 14336, u"Miles you have" }, { 8, 14346, u"Take them" },
        { 8, 14356, u"What miles are good for" }, { 8, 14366, u"It costs" }, { 8, 14376, u"Use them" },
        { 8, 14386, u"Miles" }, { 8, 5971, u"Every mile counts. Come once a day and take what you have travelled." },
        { 7, 3185, u"You have taken all for today." }, { 7, 3186, u"Your miles are not counted yet." },
        { 7, 3187, u"You have not travelled far enough for that." });

    DEMO_PART(Mileage,
        []
        {
            std::u16string rows;
            // The first gift gives the row 0, 14276, x, 14306, 0, 10, 0, 60, 20, split by tabs.
            // The name is a text number and must also stand in the list above; gift.buff is not
            // written.
            for (const MileGift& gift : kMileGifts)
                rows += Format(u"0\t%d\tx\t14306\t%d\t%d\t0\t%d\t%d\r\n", gift.name, gift.kind, gift.rate, gift.minutes,
                    gift.price);
            return SaveTable(u"LANG\\eng\\KZMileageBuf.ndt", u"// what miles buy\r\n[KZMILEAGEBUFF_DATA]\r\n" + rows);
        });
}
