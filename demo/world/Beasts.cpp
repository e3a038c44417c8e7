/*
 * Registers one part that writes six beasts, a ferry and a thrower under NChar3D\Char, each path
 * ending in the model's own name; the chain stops at the first writer that fails, and later models
 * are not written.
 */
#include "demo/DemoPart.h"
#include "demo/models/Beast.h"
#include "demo/models/Craft.h"

namespace demo
{
    DEMO_PART(Beasts,
        []
        {
            return WriteBeast(u"NChar3D\\Char\\FOXF1", "FOXF1", kFox) &&
                   WriteBeast(u"NChar3D\\Char\\WOLFF1", "WOLFF1", kWolf) &&
                   WriteBeast(u"NChar3D\\Char\\GREYWOLF", "GREYWOLF", kMount) &&
                   WriteBeast(u"NChar3D\\Char\\HOUND", "HOUND", kHound) &&
                   WriteBeast(u"NChar3D\\Char\\BEARF1", "BEARF1", kBear) &&
                   WriteBeast(u"NChar3D\\Char\\STONEHOUND", "STONEHOUND", kStoneHound) &&
                   WriteFerry(u"NChar3D\\Char\\BFTRANSPORTSHIP1", "BFTRANSPORTSHIP1") &&
                   WriteThrower(u"NChar3D\\Char\\BFTREBUCHET1", "BFTREBUCHET1");
        });
}
