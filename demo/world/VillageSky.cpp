// The sky over the village: a fair day with white clouds, as a box of six pictures and as a dome whose parts move; the
// light and fog that go with it; the waves of the water below; and the same day round a house.
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/SaveFile.h"
#include "demo/SaveObject.h"
#include "demo/TableText.h"
#include "platform/File.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiBooleanExtraData.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiFogProperty.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiVertexColorProperty.h"

#include <algorithm>
#include <numbers>
#include <span>

namespace demo
{
    namespace
    {
        constexpr float kPi = std::numbers::pi_v<float>;
        const NiPoint3 kSun = NiPoint3{ -0.40f, -0.62f, 0.68f }.Unit(); // from where the box's clouds are lit

        struct HourColour
        {
            float hour;
            NiColor colour;
        };
        // Finds the two entries round the hour and blends between them. There must be at least
        // two, in rising order with no hour twice, or the division fails. In kHorizon 7 o'clock
        // lies half way between 6 and 8 and gives (0.85, 0.73, 0.685). An hour outside the list
        // takes the colour of its nearer end.
        NiColor AtHour(std::span<const HourColour> colours, float hour) // the first is at 0, the last at 24
        {
            size_t next = 1;
            while (next + 1 < colours.size() && colours[next].hour <= hour)
                next++;
            const HourColour &from = colours[next - 1], &to = colours[next];
            return Lerp(from.colour, to.colour, std::clamp((hour - from.hour) / (to.hour - from.hour), 0.f, 1.f));
        }

        // The entries at 0 and 24 are alike, here and in the other lists for AtHour, so the colour
        // does not jump at midnight.
        constexpr HourColour kHorizon[] = { { 0, { 0.05f, 0.07f, 0.15f } }, { 4.5f, { 0.08f, 0.10f, 0.20f } },
            { 6, { 0.90f, 0.60f, 0.45f } }, { 8, { 0.80f, 0.86f, 0.92f } }, { 16, { 0.80f, 0.87f, 0.93f } },
            { 18.5f, { 0.96f, 0.58f, 0.34f } }, { 20, { 0.16f, 0.15f, 0.28f } }, { 24, { 0.05f, 0.07f, 0.15f } } };
        constexpr HourColour kZenith[] = { { 0, { 0.01f, 0.02f, 0.07f } }, { 4.5f, { 0.03f, 0.05f, 0.14f } },
            { 6, { 0.26f, 0.34f, 0.58f } }, { 8, { 0.24f, 0.47f, 0.83f } }, { 16, { 0.22f, 0.46f, 0.84f } },
            { 18.5f, { 0.26f, 0.30f, 0.56f } }, { 20, { 0.04f, 0.06f, 0.18f } }, { 24, { 0.01f, 0.02f, 0.07f } } };

        // Runs from the horizon's colour at height 0 to the zenith's at 1. The power below 1 makes
        // the change quick near the horizon: half way up, 0.68 of it is done. Heights below 0 take
        // the horizon's colour.
        NiColor Gradation(float height, float hour)
        {
            return Lerp(AtHour(kHorizon, hour), AtHour(kZenith, hour), std::pow(std::clamp(height, 0.f, 1.f), 0.55f));
        }

        // Packs the colour as alpha, red, green and blue from the highest byte down. Values are
        // clamped and rounded first, so the slightly too bright white of the clouds or a negative
        // light cannot spill into the next channel.
        void Put(platform::Image& picture, int32_t x, int32_t y, const NiColor& colour, float alpha = 1)
        {
            const auto byte = [](float value) { return uint32_t(std::clamp(value, 0.f, 1.f) * 255 + 0.5f); };
            picture.Set(x, y, byte(alpha) << 24 | byte(colour.r) << 16 | byte(colour.g) << 8 | byte(colour.b));
        }

        // colourAt gets the middle of each pixel, so u and v never reach 0 or 1. PaintLights
        // relies on this when it turns v * 8 into a row: its eight rows give 0.5 to 7.5.
        template <class F>
        platform::Image Paint(int32_t width, int32_t height, F colourAt) // of u and v, 0 … 1
        {
            platform::Image picture(width, height);
            for (int32_t y = 0; y < height; y++)
                for (int32_t x = 0; x < width; x++)
                    Put(picture, x, y, colourAt((float(x) + 0.5f) / float(width), (float(y) + 0.5f) / float(height)));
            return picture;
        }

        struct Weather
        {
            const char* name;
            const char* box;  // whose six pictures it has
            float clouds = 0; // more of them than on a fair day
            float light = 1, sight = 1;
            bool isUnderground = false;
        };
        // The order matters: the first entry is the default of SkyColour, and WriteWeatherTables
        // lists the names in this order. The underground one stands last, so leaving it out there
        // does not shift the others.
        constexpr Weather kWeathers[] = { { "Sunny", "Sunny" }, { "Cloudy", "Cloudy", 0.42f, 0.72f, 0.75f },
            { "Misty", "Cloudy", 0.42f, 0.8f, 0.22f }, { .name = "Barrow", .box = "Barrow", .isUnderground = true } };

        float CloudCover(float x, float y, float more)
        {
            // A coarse noise shifts the place where the fine one is read, which draws the clouds
            // out into streaks. more is added before the threshold, so it both widens the clouds
            // and thickens them.
            const float wind = Fractal(x * 0.6f, y * 0.6f, 301, 2);
            return SmoothStep(0.04f, 0.34f, Fractal(x + wind, y + wind * 0.5f, 305, 6) + 0.22f * wind + more);
        }

        NiColor SkyColour(const NiPoint3& way, const Weather& weather = kWeathers[0])
        {
            // The pictures are painted for 14 o'clock; ForBox and HillColour use the same hour,
            // and the three must agree.
            constexpr float kHour = 14;
            if (weather.isUnderground)
                return NiColor{ 0.012f, 0.010f, 0.009f };
            NiColor sky = Gradation(way.z, kHour);
            // Below this height there are no clouds, and the plain horizon colour stays.
            if (way.z > 0.015f)
            {
                // Clouds lie on a bowl high above, so they close up towards the horizon.
                const float scale = 1.25f / (way.z + 0.14f);
                const float x = way.x * scale, y = way.y * scale;
                // Fades the clouds in above the horizon, where they would otherwise begin at a
                // hard line.
                const float cover = CloudCover(x, y, weather.clouds) * SmoothStep(0.015f, 0.16f, way.z);
                // Looks at the cover a little nearer to the sun: where that is thick, this place
                // lies in its shadow and turns from warm white to blue grey.
                const float shade = // what stands before the sun
                    CloudCover(x + kSun.x * 0.16f, y + kSun.y * 0.16f, weather.clouds * 0.6f);
                const NiColor cloud =
                    Lerp(NiColor{ 1.02f, 1.0f, 0.97f }, NiColor{ 0.70f, 0.76f, 0.85f }, shade * 0.8f) * weather.light;
                sky = Lerp(sky, cloud, cover * 0.94f);
            }
            return sky;
        }

        // The box's pictures take on the colour of the hour; at this one it changes nothing.
        NiColor ForBox(const NiColor& colour)
        {
            // Divides by twice the colour of the sky half way up at 14 o'clock, so a pixel of just
            // that colour is stored as 0.5. Multiplying by twice the hour's colour brings the
            // painted one back, and other hours tint it.
            const NiColor hour = Gradation(0.5f, 14);
            return { colour.r / (2 * hour.r), colour.g / (2 * hour.g), colour.b / (2 * hour.b) };
        }

        bool WriteBox(const Weather& weather)
        {
            static constexpr struct
            {
                // right and up are the directions in which the picture's columns and its rows,
                // counted from below, run across the face. The pictures join at the edges of the
                // box only while these fit each other.
                const char16_t* ending;
                NiPoint3 middle, right, up;
            } kFaces[] = { { u"XPOS", { 1, 0, 0 }, { 0, -1, 0 }, { 0, 0, 1 } },
                { u"XNEG", { -1, 0, 0 }, { 0, 1, 0 }, { 0, 0, 1 } }, { u"YPOS", { 0, 1, 0 }, { 1, 0, 0 }, { 0, 0, 1 } },
                { u"YNEG", { 0, -1, 0 }, { -1, 0, 0 }, { 0, 0, 1 } },
                { u"ZPOS", { 0, 0, 1 }, { 1, 0, 0 }, { 0, -1, 0 } },
                { u"ZNEG", { 0, 0, -1 }, { 1, 0, 0 }, { 0, 1, 0 } } };
            bool good = true;
            for (const auto& face : kFaces)
            {
                // The face below is one flat colour, as SkyColour does not change under the
                // horizon, so 16 pixels are enough.
                const int32_t size = face.middle.z < 0 ? 16 : 512;
                const platform::Image picture = Paint(size, size,
                    [&](float u, float v) {
                        // u and v become -1 to 1 across the face, with v turned over because rows
                        // count downwards. Unit makes a direction of the point on the box.
                        return ForBox(SkyColour(
                            (face.middle + face.right * (2 * u - 1) + face.up * (1 - 2 * v)).Unit(), weather));
                    });
                // The save stands before good, so the other faces are still written after one has
                // failed.
                good = SaveDds(Format(u"NAtmosphere\\%s_%s.dds", ToUtf16(weather.box), face.ending), picture) && good;
            }
            return good;
        }

        // A column an hour; a row a light: ambient, diffuse and specular of the sun, then of the light from behind.
        platform::Image PaintLights(const Weather& weather)
        {
            static constexpr HourColour kAmbient[] = { { 0, { 0.24f, 0.28f, 0.42f } }, { 5, { 0.26f, 0.30f, 0.44f } },
                { 7, { 0.46f, 0.46f, 0.52f } }, { 12, { 0.52f, 0.56f, 0.64f } }, { 17, { 0.52f, 0.53f, 0.60f } },
                { 20, { 0.28f, 0.30f, 0.44f } }, { 24, { 0.24f, 0.28f, 0.42f } } };
            static constexpr HourColour kDiffuse[] = { { 0, { 0.22f, 0.27f, 0.42f } }, { 5, { 0.24f, 0.28f, 0.42f } },
                { 7, { 0.95f, 0.72f, 0.50f } }, { 10, { 1.0f, 0.94f, 0.82f } }, { 15, { 1.0f, 0.93f, 0.80f } },
                { 18, { 0.98f, 0.66f, 0.42f } }, { 20, { 0.24f, 0.28f, 0.42f } }, { 24, { 0.22f, 0.27f, 0.42f } } };
            // 96 columns make four to an hour.
            return Paint(96, 8,
                [&](float u, float v)
                {
                    if (weather.isUnderground) // fires all round, at any hour
                    {
                        static constexpr NiColor kFires[] = { { 0.50f, 0.40f, 0.33f }, { 0.62f, 0.46f, 0.30f },
                            { 0.16f, 0.11f, 0.07f }, { 0.10f, 0.08f, 0.08f } };
                        // The four fires fill the upper rows; the other four stay black, as they
                        // do in the default below.
                        const auto row = size_t(v * 8);
                        return row < std::size(kFires) ? kFires[row] : NiColor::Black();
                    }
                    // Clouds take from the sun, and give a little of it back from all sides.
                    const NiColor diffuse = AtHour(kDiffuse, u * 24) * (1 - (1 - weather.light) * 2);
                    switch (int32_t(v * 8))
                    {
                        case 0: return AtHour(kAmbient, u * 24) * (2 - weather.light);
                        case 1: return diffuse;
                        case 2: return diffuse * 0.3f;
                        case 3: return NiColor{ 0.10f, 0.13f, 0.18f };
                        default: return NiColor::Black();
                    }
                });
        }

        bool WriteDomePictures()
        {
            const auto clouds = [](uint32_t seed, float min)
            {
                return Paint(256, 256,
                    [&](float u, float v)
                    {
                        // The last argument repeats the factor on u and v, so that the noise comes
                        // round after one picture and its edges meet. WriteWaves does the same
                        // with 7. Change the two numbers together.
                        const float cover = SmoothStep(min, min + 0.4f, Fractal(u * 8, v * 8, seed, 5, 8));
                        return NiColor{ cover, cover, cover };
                    });
            };
            const auto disc = [](float size, NiColor colour, float glow)
            {
                return Paint(128, 128,
                    [&](float u, float v)
                    {
                        // Counts 1 at the middle of each side. The glow has faded to nothing
                        // there, so no square shows round the disc.
                        const float far = std::hypot(u - 0.5f, v - 0.5f) * 2;
                        const float light =
                            1 - SmoothStep(size * 0.9f, size, far) + glow * std::pow(std::max(1 - far, 0.f), 2.f);
                        return colour * std::min(light, 1.f);
                    });
            };
            const auto star = [](float u, float v)
            {
                // One star at most sits in the middle of each of 96 by 96 cells, if the cell's
                // hash is above 0.93. It fades out a quarter of a cell from its middle, so it does
                // not touch the cell's border. A second hash gives its brightness.
                const auto column = int32_t(u * 96), row = int32_t(v * 96);
                const float near = std::hypot(u * 96 - float(column) - 0.5f, v * 96 - float(row) - 0.5f);
                const float light = Hash(column, row, 331) > 0.93f ? std::max(0.f, 1 - near * 4) : 0;
                return NiColor{ 0.9f, 0.94f, 1 } * (light * Hash(column, row, 333));
            };
            return SaveDds(u"NAtmosphere\\Stars.dds", Paint(512, 512, star)) &&
                   SaveDds(u"NAtmosphere\\HighClouds.dds", clouds(311, 0.10f)) &&
                   SaveDds(u"NAtmosphere\\LowClouds.dds", clouds(321, 0.02f)) &&
                   SaveDds(u"NAtmosphere\\CloudColours.dds",
                       Paint(96, 4,
                           [](float u, float) { return Lerp(AtHour(kHorizon, u * 24), NiColor::White(), 0.25f); })) &&
                   SaveDds(u"NAtmosphere\\Sun.dds", disc(0.22f, { 1, 0.95f, 0.80f }, 0.8f)) &&
                   SaveDds(u"NAtmosphere\\Moon.dds", disc(0.85f, { 0.85f, 0.88f, 0.95f }, 0));
        }

        // A half bowl and more, seen from inside. Its picture lies over it, or runs once round it.
        NiPointer<NiMesh> MakeBowl(const char* name, float lowest, float flatness, bool isPictureRound = false)
        {
            constexpr int32_t kRows = 20, kColumns = 40;
            NiPointer<NiMesh> mesh = new NiMesh;
            // 21 rows of 41 points are 861, which 16-bit indices can hold.
            constexpr uint32_t kCount = (kRows + 1) * (kColumns + 1);
            mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, kCount);
            mesh->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, kCount);
            const auto places = mesh->Write<NiPoint3>(NiSemantic::Position);
            const auto pictures = mesh->Write<NiPoint2>(NiSemantic::TexCoord);
            std::vector<uint16_t> indices;
            for (int32_t row = 0; row <= kRows; row++)
                for (int32_t column = 0; column <= kColumns; column++)
                {
                    // Rows climb from lowest to straight up, where a whole row falls together in
                    // one point. The last column repeats the places of the first but has u = 1, so
                    // a picture that runs round closes without a seam.
                    const float tilt = std::lerp(lowest, kPi / 2, float(row) / kRows);
                    const float turn = 2 * kPi * float(column) / kColumns;
                    const size_t at = size_t(row * (kColumns + 1) + column);
                    places[at] = { std::cos(tilt) * std::cos(turn), std::cos(tilt) * std::sin(turn),
                        std::sin(tilt) * flatness };
                    pictures[at] = isPictureRound ? NiPoint2{ float(column) / kColumns, 1 - float(row) / kRows }
                                                  : NiPoint2{ places[at].x * 0.5f + 0.5f, places[at].y * 0.5f + 0.5f };
                    // Two triangles for each cell, wound counterclockwise as seen from inside; the
                    // last row and column only close the cells before them. kColumns + 1 is the
                    // step to the point above.
                    if (row < kRows && column < kColumns)
                        for (const int32_t corner : { 0, kColumns + 1, 1, 1, kColumns + 1, kColumns + 2 })
                            indices.push_back(uint16_t(int32_t(at) + corner));
                }
            mesh->SetIndices(indices);
            mesh->RecomputeBound();
            mesh->SetName(name);
            return mesh;
        }

        bool WriteSkyModel()
        {
            NiPointer<NiNode> root = new NiNode;
            root->SetName("Sky");
            // The sphere is whole, and the flattened dome of clouds lies inside it. The dome is
            // attached second and blended, so the sphere shows through its gaps.
            root->AttachChild(MakeBowl("SKYSPHERE", -kPi / 2, 1));
            const NiPointer<NiMesh> clouds = MakeBowl("SKYDOME", 0, 0.45f);
            NiPointer<NiAlphaProperty> clear = new NiAlphaProperty;
            clear->SetBlending(true);
            clouds->AttachProperty(clear);
            root->AttachChild(clouds);
            return SaveObject(u"NModel\\SkyDome.nif", root);
        }

        // --- Round a house ---

        NiColor HillColour(const NiPoint3& way)
        {
            // From the nearest ridge to the farthest: the first whose top is above the line of
            // sight gives the colour, so a near one hides those behind it. In another order far
            // hills would cover near ones.
            static constexpr struct
            {
                float high, rough; // as the way to its top rises
                int32_t peaks;
                NiColor colour;
                float woods; // how much of them one still sees
            } kRidges[] = { { 0.05f, 0.05f, 24, { 0.22f, 0.36f, 0.17f }, 0.25f },
                { 0.13f, 0.13f, 9, { 0.36f, 0.50f, 0.33f }, 0.18f },
                { 0.21f, 0.20f, 6, { 0.44f, 0.54f, 0.56f }, 0.07f } };
            const float turn = std::atan2(way.y, way.x) / (2 * kPi);
            for (const auto& [high, rough, peaks, colour, woods] : kRidges)
            {
                // peaks is the number of noise steps round the circle and also the period handed
                // on, so the outline meets itself behind the viewer, where atan2 jumps from half a
                // turn to minus half a turn.
                const float top = high + rough * Fractal(turn * float(peaks), 0.5f, uint32_t(peaks), 5, peaks);
                if (way.z > top)
                    continue;
                const float crowns = Fractal(turn * 240, way.z * 60, 351, 3, 240);
                // The foot of a ridge is paler than its top: 0.1 below the top the horizon's
                // colour makes up 0.15, and from 0.2 down 0.3.
                const float haze = SmoothStep(0, 0.2f, top - way.z) * 0.3f;
                return Lerp(colour * (1 + woods * crowns), AtHour(kHorizon, 14), haze);
            }
            return SkyColour(way);
        }

        // A house's map has lights of its own, and no sky: whoever looks over the walls sees this. It stands behind all
        // else, is as bright as the day and throws no shadow.
        bool WriteOutlook()
        {
            constexpr float kFar = 28 * 40;
            const NiPointer<NiMesh> bowl = MakeBowl("Outlook", 0, 1, true);
            bowl->SetScale(kFar);
            bowl->AddExtraData("NoShadow", new NiBooleanExtraData(true));
            const NiPointer<NiMaterialProperty> material = new NiMaterialProperty;
            // Shows the picture at full brightness, whatever lights the house has: the material
            // glows white, and the vertex colour property sets the lighting to emissive alone.
            material->SetEmissive(NiColor::White());
            const NiPointer<NiVertexColorProperty> unlit = new NiVertexColorProperty;
            unlit->SetLighting(NiVertexColorProperty::Lighting::Emissive);
            const NiPointer<NiSourceTexture> picture = new NiSourceTexture;
            picture->SetFilename(u"Outlook.dds");
            const NiPointer<NiTexturingProperty> texturing = new NiTexturingProperty(picture);
            // The picture wraps sideways, where it runs round the bowl, but is clamped upwards, or
            // the zenith and the foot of the hills would bleed into each other.
            texturing->GetMap(NiTexturingProperty::Base)->clamp = NiTextureMap::Clamp::WrapUClampV;
            const NiPointer<NiFogProperty> noFog = new NiFogProperty;
            for (NiProperty* const property : std::initializer_list<NiProperty*>{ material, unlit, texturing, noFog })
                bowl->AttachProperty(property);
            const NiPointer<NiNode> root = new NiNode;
            root->AttachChild(bowl);
            const platform::Image view = Paint(2048, 512,
                [](float u, float v)
                {
                    // The same angles as in MakeBowl with a picture that runs round: u is the
                    // turn, and v goes from the zenith at 0 to the horizon at 1. If one changes,
                    // the hills no longer stand level.
                    const float turn = 2 * kPi * u, tilt = (1 - v) * kPi / 2;
                    return HillColour(
                        { std::cos(tilt) * std::cos(turn), std::cos(tilt) * std::sin(turn), std::sin(tilt) });
                });
            return platform::MakeFolders(u"NModel\\Demo") && SaveObject(u"NModel\\Demo\\Outlook.nif", root) &&
                   SaveDds(u"NModel\\Demo\\Outlook.dds", MakeLevels(view));
        }
        DEMO_PART(Outlook, WriteOutlook);

        // Directions of a surface with waves from all sides, red to the east and green to the north.
        bool WriteWaves()
        {
            constexpr int32_t kSize = 256;
            const auto height = [](float u, float v) { return Fractal(u * 7, v * 7, 341, 3, 7); };
            const platform::Image picture = Paint(kSize, kSize,
                [&](float u, float v)
                {
                    // Compares heights one pixel to either side; the 9 sets how steep the waves
                    // look. The direction is then moved from -1 … 1 to 0 … 1, so still water is
                    // (0.5, 0.5, 1).
                    constexpr float kStep = 1.f / kSize;
                    const NiPoint3 up = NiPoint3{ (height(u - kStep, v) - height(u + kStep, v)) * 9,
                        (height(u, v - kStep) - height(u, v + kStep)) * 9, 1 }
                                            .Unit();
                    return NiColor{ up.x * 0.5f + 0.5f, up.y * 0.5f + 0.5f, up.z * 0.5f + 0.5f };
                });
            return SaveTga(u"NTexture\\waveNM.tga", picture);
        }

        // The soft round spot that lies below every character, and the rings of battlefields.
        bool WriteCharacterShadow()
        {
            // 31.5 is the middle of 64 pixels counted from 0. The spot is strongest up to a
            // quarter of the radius and gone at the rim, so the picture's corners stay clear.
            platform::Image picture(64, 64);
            for (int32_t y = 0; y < 64; y++)
                for (int32_t x = 0; x < 64; x++)
                    Put(picture, x, y, NiColor::Black(),
                        0.55f * (1 - SmoothStep(0.25f, 1, std::hypot(float(x) - 31.5f, float(y) - 31.5f) / 31.5f)));
            const auto paintRing = [](NiColor colour)
            {
                platform::Image ring(64, 64);
                for (int32_t y = 0; y < 64; y++)
                    for (int32_t x = 0; x < 64; x++)
                    {
                        const float far = std::hypot(float(x) - 31.5f, float(y) - 31.5f) / 31.5f;
                        // The ring is brightest at 0.86 of the radius and fades to nothing at 0.76
                        // and 0.96, so it closes before the picture's border.
                        Put(ring, x, y, colour, 0.35f * std::clamp(1 - std::abs(far - 0.86f) / 0.1f, 0.f, 1.f));
                    }
                return ring;
            };
            return SaveTga(u"NTexture\\cshadow.tga", picture) &&
                   SaveTga(u"NTexture\\cshadow1.tga", paintRing({ 0.62f, 0.95f, 0.5f })) &&
                   SaveTga(u"NTexture\\cshadow2.tga", paintRing({ 1, 0.45f, 0.35f }));
        }

        // How strong shadows are over a shadow map: they end softly before its edge. Some light comes from the whole
        // sky.
        bool WriteShadowMask()
        {
            constexpr float kStrongest = 0.72f;
            return SaveTga(u"NTexture\\ShadowMask.tga",
                Paint(64, 64,
                    [](float u, float v)
                    {
                        // The larger of the two distances makes the fade square, like the map it
                        // covers. The outermost pixels lie at 0.98, past 0.97, and are therefore
                        // black.
                        const float inside =
                            1 - SmoothStep(0.84f, 0.97f, std::max(std::abs(u - 0.5f), std::abs(v - 0.5f)) * 2);
                        return NiColor::White() * (inside * kStrongest);
                    }));
        }

        bool WriteWaterSettings()
        {
            constexpr std::string_view settings = R"(<?xml version="1.0" encoding="utf-8"?>
<Root>
  <BumpScale>0.2</BumpScale>
  <DeepColor>0.10, 0.34, 0.40, 1</DeepColor>
  <ShallowColor>0.22, 0.52, 0.50, 1</ShallowColor>
  <ReflectionColor>0.42, 0.44, 0.44, 1</ReflectionColor>
  <WaterAmount>0.55</WaterAmount>
  <FresnelPower>5</FresnelPower>
  <FresnelBias>0.12</FresnelBias>
  <HDRMultipiler>0.1</HDRMultipiler>
</Root>
)";
            return platform::WriteFile(u"NAtmosphere\\sample1Water.prop", settings) &&
                   platform::WriteFile(u"NAtmosphere\\millbrookWater.prop", settings);
        }

        // What the water mirrors: the sky from above, its horizon round the edge.
        bool WriteMirroredSky()
        {
            return SaveDds(u"NTexture\\skybox.dds",
                MakeLevels(Paint(256, 256,
                               [](float u, float v)
                               {
                                   // The sky fills a circle of radius 0.49. Outside it the root is
                                   // held at 0, which gives the horizon's colour, so the corners
                                   // go on without an edge.
                                   const float x = (u - 0.5f) / 0.49f, y = (0.5f - v) / 0.49f;
                                   return SkyColour({ x, y, std::sqrt(std::max(1 - x * x - y * y, 0.f)) });
                               }),
                    8));
        }

        // Fog comes nearer the less one sees.
        std::string FogKeys(const Weather& weather)
        {
            // Distances are for a fair day and are scaled below by sight, the near one twice. In
            // the misty weather, with 0.22, fog at 8 o'clock begins at 174 instead of 3600 and
            // closes at 3960 instead of 18000.
            static constexpr struct
            {
                float hour, nearest, farthest;
                const char* colour;
            } kKeys[] = { { 0, 2400, 14000, "0.05,0.07,0.15" }, { 5, 2400, 14000, "0.10,0.12,0.22" },
                { 8, 3600, 18000, "0.76,0.83,0.90" }, { 17, 3600, 18000, "0.76,0.84,0.91" },
                { 19, 2400, 15000, "0.80,0.52,0.36" }, { 20.5f, 2400, 14000, "0.10,0.11,0.22" } };
            // One entry is enough, as the hour changes nothing below ground.
            if (weather.isUnderground)
                return "      <Set Hour=\"0\" Near=\"1400\" Far=\"3600\" Color=\"0.02,0.016,0.014\"/>\n";
            std::string keys;
            for (const auto& key : kKeys)
                keys += Format("      <Set Hour=\"%g\" Near=\"%g\" Far=\"%g\" Color=\"%s\"/>\n", double(key.hour),
                    double(key.nearest * weather.sight * weather.sight), double(key.farthest * weather.sight),
                    key.colour);
            return keys;
        }

        bool WriteAtmosphere(const Weather& weather)
        {
            // The four gaps take, in this order, the name, the name again for the lights, the box
            // and the fog entries. The arguments of Format below must keep to it.
            constexpr const char* kAtmosphere = R"(<?xml version="1.0" encoding="utf-8"?>
<Atmosphere>
  <Name>%s</Name>
  <Maps>
    <GradationMap Texture="Gradation.dds"/>
    <LNFColorMap Texture="%sLights.dds"/>
    <StarMap Texture="Stars.dds" Scale="2"/>
    <HigherCloudMap Texture="HighClouds.dds" Scale="1"/>
    <LowerCloudMap Texture="LowClouds.dds" Scale="2"/>
    <CloudColorMap Texture="CloudColours.dds"/>
    <SunMap Texture="Sun.dds" Scale="0.5"/>
    <MoonMap Texture="Moon.dds" Scale="0.1"/>
    <SkyBoxMap Texture="%s"/>
  </Maps>
  <Settings>
    <HDR BrightPassThreshold="0.62" BrightPassOffset="40" BloomScale="5"/>
    <Fog>
%s    </Fog>
  </Settings>
</Atmosphere>
)";
            // The box is painted only by the weather that bears its name; the misty one borrows
            // that of the cloudy one. A box therefore needs a weather of the same name in
            // kWeathers, or its six pictures are not written.
            return platform::WriteFile(Format(u"NAtmosphere\\%s.xml", ToUtf16(weather.name)),
                       Format(kAtmosphere, weather.name, weather.name, weather.box, FogKeys(weather))) &&
                   SaveDds(Format(u"NAtmosphere\\%sLights.dds", ToUtf16(weather.name)), PaintLights(weather)) &&
                   (std::string_view(weather.name) != weather.box || WriteBox(weather));
        }

        // The weathers by their numbers, and the one area that has them: the whole land round the village.
        bool WriteWeatherTables()
        {
            // A name's line gives the weather its number, so a new one belongs after those that
            // are already listed.
            std::u16string names;
            for (const Weather& weather : kWeathers)
                if (!weather.isUnderground)
                    names += ToUtf16(weather.name) + u"\r\n";
            constexpr int32_t tiles = 512;
            // Written to the file byte for byte: a count, then one record, 28 bytes together. The
            // unused bytes are spelled out and set to 0, so that no padding with chance contents
            // gets in. Order and sizes of the fields are the file's layout.
            const struct
            {
                uint32_t count = 1;
                int32_t map = 1, left = 0, top = 0, right = tiles, bottom = tiles;
                uint8_t slot = 0, unused[3] = {};
            } areas;
            return SaveRows(u"NAtmosphere\\Weather.ndt", u"atmosphere", names) &&
                   SaveFile(u"NMap\\MapWeatherArea.dat", { reinterpret_cast<const char*>(&areas), sizeof areas });
        }

        bool WriteSky()
        {
            // Height runs across and the day runs down, four rows to an hour.
            const platform::Image gradation = Paint(32, 96, [](float u, float v) { return Gradation(u, v * 24); });
            // The folders are made first because the later steps write into them. The chain ends
            // at the first step that fails, and its result is the result of the whole part.
            return platform::MakeFolders(u"NAtmosphere") && platform::MakeFolders(u"NModel") &&
                   platform::MakeFolders(u"NTexture") && std::ranges::all_of(kWeathers, WriteAtmosphere) &&
                   WriteWeatherTables() && SaveDds(u"NAtmosphere\\Gradation.dds", gradation) && WriteDomePictures() &&
                   WriteSkyModel() && WriteWaves() && WriteCharacterShadow() && WriteShadowMask() &&
                   WriteWaterSettings() && WriteMirroredSky();
        }
        DEMO_PART(Sky, WriteSky);
    }
}
