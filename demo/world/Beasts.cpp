#include "demo/DemoPart.h"
#include "demo/models/Beast.h"

namespace demo
{
    DEMO_PART(Beasts,
        []
        {
            return WriteBeast(u"NChar3D\\Char\\FOXF1", "FOXF1", kFox) &&
                   WriteBeast(u"NChar3D\\Char\\WOLFF1", "WOLFF1", kWolf) &&
                   WriteBeast(u"NChar3D\\Char\\GREYWOLF", "GREYWOLF", kMount);
        });
}
