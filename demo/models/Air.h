// What goes through the air by itself: smoke, flames, sparks, water, glow-worms. Their pictures lie on one sheet.
#pragma once

#include "platform/Image.h"
#include "scenegraph/NiKeyData.h"
#include "scenegraph/NiPSSimulatorStep.h"

#include <vector>

namespace demo
{
    inline constexpr const char16_t* kAirTexture = u"air.dds"; // beside the model
    platform::Image PaintAir(int32_t size);

    enum class AirPicture : uint16_t
    {
        Puff, // four of them
        Glow = 4,
        Drop,
        Leaf,        // two of them
        Flame = 8,   // from its birth to its end
        Stones = 16, // none: they are models
    };

    enum class AirLight
    {
        Plain, // as models without a look of their own are drawn
        Own,
        OfTheHour,
        AtNight, // its own, and only then
    };

    struct Cloud // sizes in model units
    {
        AirPicture picture = AirPicture::Puff;
        uint16_t pictures = 1; // that each one shows, one after the other
        AirLight light = AirLight::Plain;
        bool glows = false;          // it lights up what is behind it
        bool staysBehind = false;    // where it was born, wherever its source goes
        NiPoint3 source;             // the middle of where it comes from
        NiPoint3 reach;              // how far from there, to each side
        float births = 1;            // a second
        float burst = 0;             // seconds for which there are any; 0: for ever
        float life = 1;              // seconds
        float speed = 0, spread = 0; // upwards, and how far from it: radians
        bool falls = false;          // down instead
        NiPoint3 pull;               // faster by so much each second
        float sway = 0;              // here and there
        float tumble = 0;            // radians a second
        float size = 1, growTime = 0, shrinkTime = 0;
        std::vector<NiPSSimulatorGeneralStep::ColorKey> colors;
    };
    NiPointer<NiPSParticleSystem> MakeCloud(const Cloud& cloud);
    inline constexpr const char* kCloudSource = "Source"; // for movements that set one off, with this curve
    NiPointer<NiFloatData> MakeBurst(const Cloud& cloud);
    NiPointer<NiPSParticleSystem> MakeSmoke(const NiPoint3& chimney);
    NiPointer<NiPSParticleSystem> MakeLeafFall(const NiPoint3& crown, const NiPoint3& reach);
}
