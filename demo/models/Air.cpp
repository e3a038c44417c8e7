/*
 * Paints the sheet of pictures for particles and builds the particle systems that show them.
 * MakeCloud turns the description in a Cloud into a system: GiveLife adds what flat pictures and
 * stones have in common, which is the emitter, the rate of births and the steps that move and
 * colour them, and MakeCloud then adds the sheet and the way it is blended. The numbers of
 * AirPicture tie the two halves together, as they are places on the sheet. MakeSmoke and
 * MakeLeafFall are ready descriptions.
 */
#include "demo/models/Air.h"

#include "demo/models/Solid.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiPSAlignedQuadGenerator.h"
#include "scenegraph/NiPSEmitter.h"
#include "scenegraph/NiPSMeshParticleSystem.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiVertexColorProperty.h"
#include "scenegraph/NiZBufferProperty.h"

namespace demo
{
    static constexpr int32_t kAcross = 4; // and down

    // From the middle of a picture, -1 … 1.
    static NiColorA PaintPicture(int32_t number, float x, float y)
    {
        // The limits are given from high to low, so the edge is 1 up to 0.75 from the middle and 0
        // from 1 on. Puffs and flames are multiplied by it, or they would be cut off at the side
        // of their cell.
        const float far = std::hypot(x, y), edge = Smooth(1, 0.75f, far);
        if (number < int32_t(AirPicture::Glow))
        {
            // The number moves each puff 7 units along in the noise, so the four differ.
            const NiPoint3 place{ x * 1.6f + float(number) * 7, y * 1.6f, 3 };
            const float billows = Fractal(place, 4), body = Clamp01(1.25f - far * 1.2f);
            return { 1, 1, 1, Smooth(0.12f, 0.85f, body * (0.35f + billows * 1.1f)) * edge * 0.9f };
        }
        if (number == int32_t(AirPicture::Glow))
        {
            const float light = Clamp01(1 - far);
            return { 1, 1, 1, Clamp01(light * light * 0.9f + Smooth(0.35f, 0.1f, far)) };
        }
        // Stretching x by 1.9 makes the drop about half as wide as it is high.
        if (number == int32_t(AirPicture::Drop))
            return { 1, 1, 1, Smooth(0.9f, 0.2f, std::hypot(x * 1.9f, y)) };
        if (number < int32_t(AirPicture::Flame))
        {
            const bool isFirst = number == int32_t(AirPicture::Leaf);
            // Half the width of the leaf: a sine that is 0 at both ends. The power moves the
            // widest place off the middle, to about 0.42 of the length.
            const float along = (y + 1) / 2, half = 0.5f * std::sin(std::pow(Clamp01(along), 0.8f) * 3.1415927f),
                        rib = std::abs(x) < 0.05f ? 1.25f
                              : x > 0             ? 1.05f
                                                  : 0.9f;
            const NiColor color = isFirst ? Rgb(0xC8862A) : Rgb(0xA84A1E);
            return NiColorA(
                color * (rib * (0.8f + 0.3f * Fractal({ x * 3, y * 3, 2 }, 2))), std::abs(x) < half ? 1 : 0);
        }
        // A tongue that rises, narrows and tears.
        const float age = float(number - int32_t(AirPicture::Flame)) / 7, up = 0.5f - y / 2;
        // Multiplied by the height, so that the foot stays where it is while the tip swings.
        const float sway = (Noise({ up * 2.5f - age * 3, float(number), 5 }) - 0.5f) * 0.7f * up;
        const float wide = 0.62f * std::sqrt(std::max(up + 0.06f, 0.f)) * (1.05f - up) * (1.5f - age * 0.7f);
        // Grows with age: a new flame is whole and an old one is in shreds.
        const float torn = Fractal({ x * 3, y * 2.2f + age * 4, 9 }, 3) * age * 1.1f;
        // 1 on the flame's axis and 0 at its side, less what is torn away. Colour and transparency
        // both follow from it.
        const float heat = 1 - std::abs(x - sway) / std::max(wide, 0.001f) - torn;
        const NiColor color =
            Lerp(Lerp(Rgb(0xE8420C), Rgb(0xFFB030), Smooth(0.1f, 0.5f, heat)), Rgb(0xFFF2B8), Smooth(0.45f, 1, heat));
        return NiColorA(color, Smooth(0, 0.3f, heat) * edge);
    }

    platform::Image PaintAir(int32_t size)
    {
        platform::Image sheet(size, size);
        constexpr int32_t cell = kPicture / kAcross;
        for (int32_t number = 0; number < kAcross * kAcross; number++)
        {
            // Pictures are counted row by row: number 6 is in column 2 of row 1. MakeCloud gives
            // the same kAcross to its generator, which has to count alike.
            const int32_t left = number % kAcross * cell, top = number / kAcross * cell;
            Fill(sheet, { left, top, left + cell, top + cell },
                [number](float u, float v) { return PaintPicture(number, u * 2 - 1, v * 2 - 1); });
        }
        return sheet;
    }

    static NiPointer<NiPSForce> MakePull(const NiPoint3& pull, float sway)
    {
        const NiPointer<NiPSGravityForce> force = new NiPSGravityForce;
        force->strength = pull.Length();
        // Without a pull there is no direction to take, so the axis points down with a strength of
        // 0 and is not a vector without length. The sway works all the same.
        force->axis = force->strength > 0 ? pull : NiPoint3{ 0, 0, -1 };
        force->turbulence = sway;
        return force;
    }

    // Steps hold their value until the next key: a rate of 40 and a burst of 0.5 seconds give
    // about 20 births, then none. The burst must be above 0, or both keys would fall on the same
    // time.
    NiPointer<NiFloatData> MakeBurst(const Cloud& cloud)
    {
        const NiPointer<NiFloatData> births = new NiFloatData;
        births->keys.type = NiKeyType::Step;
        births->keys.Add(0, cloud.births);
        births->keys.Add(cloud.burst, 0);
        return births;
    }

    // Where they come from, how they move, and what becomes of them.
    static void GiveLife(NiPSParticleSystem* system, const Cloud& cloud)
    {
        constexpr float variation = 0.5f;
        system->SetTranslate(cloud.source);
        // A variation spreads half to each side, so a life of 5 can last 5 * 1.25 = 6.25 seconds.
        const float longest = cloud.life * (1 + variation / 2);
        // Room for as many as can live at once. A steady cloud needs births times the longest
        // life, for the smoke 4 * 6.25 + 2 = 27; a burst needs those born while it lasts.
        system->SetMaxParticles(uint32_t(cloud.births * (cloud.burst > 0 ? cloud.burst : longest) + 2));
        system->SetWorldSpace(cloud.staysBehind);

        const NiPointer<NiPSBoxEmitter> source = new NiPSBoxEmitter;
        source->name = kCloudSource;
        // The reach counts from the middle to each side, hence twice as much; the spread below is
        // doubled for the same reason.
        source->width = 2 * cloud.reach.x;
        source->height = 2 * cloud.reach.y;
        source->depth = 2 * cloud.reach.z;
        source->speed = cloud.speed;
        source->declination = cloud.falls ? 3.1415927f : 0;
        source->speedVariation = cloud.speed * variation;
        source->declinationVariation = 2 * cloud.spread;
        source->planarAngleVariation = 6.2831853f;
        source->size = cloud.size;
        source->sizeVariation = cloud.size * variation;
        source->life = cloud.life;
        source->lifeVariation = cloud.life * variation;
        source->angleVariation = source->spinVariation = cloud.tumble;
        source->randomSpinSign = source->randomAxis = true;
        system->AddEmitter(source);

        const NiPointer<NiInterpController> births = NiCast<NiInterpController>(NiMakeObject("NiPSEmitParticlesCtlr"));
        const NiPointer<NiFloatInterpolator> rate = new NiFloatInterpolator;
        rate->value = cloud.births;
        // A burst has an end: the controller runs until the last one born can be gone, for a burst
        // of 0.5 and a life of 2 until 0.5 + 2.5 = 3 seconds, and then stays there.
        if (cloud.burst > 0)
        {
            rate->data = MakeBurst(cloud);
            births->SetBeginKeyTime(0);
            births->SetEndKeyTime(cloud.burst + longest);
            births->SetCycle(NiTimeController::Cycle::Clamp);
        }
        // The controller finds its emitter by this name, so the two have to stay equal.
        births->SetId(source->name);
        births->SetInterpolator(rate);
        births->SetTarget(system);

        const NiPointer<NiPSSimulatorGeneralStep> looks = new NiPSSimulatorGeneralStep;
        looks->colors = cloud.colors;
        looks->growTime = cloud.growTime;
        looks->shrinkTime = cloud.shrinkTime;
        system->AddStep(looks);
        const NiPointer<NiPSSimulatorForcesStep> forces = new NiPSSimulatorForcesStep;
        forces->forces.push_back(MakePull(cloud.pull, cloud.sway));
        system->AddStep(forces);
        system->AddStep(new NiPSSimulatorFinalStep);
    }

    static NiPointer<NiTexturingProperty> MakeSheet()
    {
        const NiPointer<NiSourceTexture> sheet = new NiSourceTexture;
        sheet->SetFilename(kAirTexture);
        return new NiTexturingProperty(sheet);
    }

    // A splinter of rock, as large as its number.
    static NiPointer<NiMesh> MakeSplinter(float size)
    {
        constexpr NiPoint3 corners[] = { { 1, 0, -0.5f }, { -0.6f, 0.8f, -0.4f }, { -0.5f, -0.9f, -0.3f },
            { 0, 0.1f, 1 } };
        constexpr int32_t faces[][3] = { { 0, 2, 1 }, { 0, 1, 3 }, { 1, 2, 3 }, { 2, 0, 3 } };
        Surface rock;
        // Every face gets three corners of its own, 12 in all and not 4, because each corner
        // carries the normal of its face; shared ones would make the rock look round. The order of
        // the corners turns the normals outwards.
        for (const auto& face : faces)
        {
            const NiPoint3 &a = corners[face[0]], &b = corners[face[1]], &c = corners[face[2]];
            for (const NiPoint3& corner : { a, b, c })
            {
                rock.indices.push_back(uint16_t(rock.places.size()));
                rock.places.push_back(corner * size);
                rock.normals.push_back((b - a).Cross(c - a).Unit());
                // Rock has no picture, but the lists must stay equally long.
                rock.texture.push_back({});
            }
        }
        const NiPointer<NiMesh> mesh = rock.ToMesh();
        const NiPointer<NiMaterialProperty> grey = new NiMaterialProperty;
        grey->SetAmbient(Rgb(0x6A5A4C));
        grey->SetDiffuse(Rgb(0x6A5A4C));
        mesh->AttachProperty(grey);
        return mesh;
    }

    // Stones take just their birth and movement from the cloud; its light, glow and count of
    // pictures have no effect on them.
    static NiPointer<NiPSParticleSystem> MakeStones(const Cloud& cloud)
    {
        const NiPointer<NiPSMeshParticleSystem> system = new NiPSMeshParticleSystem;
        GiveLife(system, cloud);
        for (const float size : { 1.f, 1.8f, 2.6f })
            system->AddMaster(MakeSplinter(size));
        return system;
    }

    NiPointer<NiPSParticleSystem> MakeCloud(const Cloud& cloud)
    {
        // Has to come first: the number of Stones is 16, one past the last picture on the sheet.
        if (cloud.picture == AirPicture::Stones)
            return MakeStones(cloud);
        const NiPointer<NiPSParticleSystem> system = new NiPSParticleSystem;
        GiveLife(system, cloud);
        const NiPointer<NiPSAlignedQuadGenerator> pictures = new NiPSAlignedQuadGenerator;
        pictures->across = pictures->down = kAcross;
        pictures->first = uint16_t(cloud.picture);
        pictures->count = cloud.pictures;
        system->AttachModifier(pictures);
        system->AttachProperty(MakeSheet());

        const NiPointer<NiAlphaProperty> clear = new NiAlphaProperty;
        clear->SetBlending(true);
        // With a factor of One the picture is added to what is behind it and can't darken it.
        if (cloud.glows)
            clear->SetDestination(NiAlphaProperty::Factor::One);
        system->AttachProperty(clear);
        const NiPointer<NiMaterialProperty> light = new NiMaterialProperty;
        light->SetEmissive(NiColor::White());
        // Not a colour here but two switches: red is 1 for the light of the hour, green is 1 for
        // night. Own leaves both at 0.
        light->SetAmbient(
            { cloud.light == AirLight::OfTheHour ? 1.f : 0, cloud.light == AirLight::AtNight ? 1.f : 0, 0 });
        system->AttachProperty(light);
        // The colour of each particle goes in as light of its own, so lamps and sun don't change
        // it.
        const NiPointer<NiVertexColorProperty> colored = new NiVertexColorProperty;
        colored->SetSource(NiVertexColorProperty::Source::Emissive);
        colored->SetLighting(NiVertexColorProperty::Lighting::Emissive);
        system->AttachProperty(colored);
        const NiPointer<NiZBufferProperty> depth = new NiZBufferProperty;
        // Otherwise the clear corners of a near picture would hide those drawn later behind it.
        depth->SetWriting(false);
        system->AttachProperty(depth);
        if (cloud.light != AirLight::Plain)
            system->ApplyMaterial("NkAir");
        return system;
    }

    NiPointer<NiPSParticleSystem> MakeSmoke(const NiPoint3& chimney)
    {
        // In 5 seconds a puff climbs 24 * 5 = 120 units, and the pull carries it about 6 * 25 / 2
        // = 75 to the side. It thickens within the first 0.3 seconds and ends fully clear, so that
        // it neither pops up nor vanishes at once.
        return MakeCloud({ .picture = AirPicture::Puff,
            .light = AirLight::OfTheHour,
            .source = chimney,
            .reach = { 4, 4, 0 },
            .births = 4,
            .life = 5,
            .speed = 24,
            .spread = 0.12f,
            .pull = { 6, 3, 1 },
            .sway = 12,
            .size = 34,
            .growTime = 3,
            .colors = { { 0, { 0.66f, 0.66f, 0.68f, 0.2f } }, { 0.06f, { 0.68f, 0.68f, 0.7f, 0.6f } },
                { 0.5f, { 0.8f, 0.8f, 0.82f, 0.32f } }, { 1, { 0.88f, 0.88f, 0.9f, 0 } } } });
    }

    // Leaves that turn over once on their way down.
    NiPointer<NiPSParticleSystem> MakeLeafFall(const NiPoint3& crown, const NiPoint3& reach)
    {
        constexpr float speed = 26;
        // The life is the time of the fall from the crown to height 0: 260 units at 26 a second
        // take 10 seconds. The crown must therefore lie above 0.
        return MakeCloud({ .picture = AirPicture::Leaf,
            .pictures = 2,
            .light = AirLight::OfTheHour,
            .source = crown,
            .reach = reach,
            .births = 0.8f,
            .life = crown.z / speed,
            .speed = speed,
            .spread = 0.25f,
            .falls = true,
            .pull = { 1.5f, 0.7f, 0 },
            .sway = 22,
            .tumble = 5,
            .size = 3,
            .growTime = 0.6f });
    }
}
