// Who shoots and who keeps the goal. The ball belongs to the one who shoots, so that it flies with his movement.
#include "core/Format.h"
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/SaveFile.h"
#include "demo/SaveObject.h"
#include "demo/models/DemoModels.h"
#include "demo/models/FigurePose.h"
#include "demo/models/HandWeapon.h"
#include "demo/models/Pitch.h"
#include "engine/world/GridUnits.h"
#include "platform/File.h"
#include "scenegraph/NiActorDescription.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiKeyData.h"

#include <algorithm>

namespace demo
{
    namespace
    {
        using namespace bones;

        // Corners of the goal as the one who shoots sees them: three above, two below; +x is his left.
        constexpr NiPoint3 kCorners[] = { { 104, 0, 74 }, { 0, 0, 58 }, { -104, 0, 74 }, { 106, 0, 9 },
            { -106, 0, 9 } };
        // Turns a place on the pitch into model units counted from where the client sets the
        // shooter. The spot at 12.5 lies 11.5 world units from there and the goal line at 4 lies
        // 3, so he shoots towards smaller y.
        constexpr float FromShooter(float place) { return (place - pitch::kShooterFrom) / kModelScale; }
        constexpr float kGoal = FromShooter(pitch::kGoalLine) + 8;
        // The share of the shot at which foot and ball meet. Kick and MoveBall both use it; in 2.4
        // seconds it falls at about 1.01.
        constexpr float kKick = 0.42f;
        constexpr NiPoint3 kBall{ 0, FromShooter(pitch::kSpot), 4.4f };
        constexpr NiPoint3 kWaits{ 44, kBall.y + 66, 0 }; // to its left, so that he sees the keeper past him
        // From where he waits to beside the ball: x goes from 44 to 4, and y from 66 behind the
        // ball to 14 behind it.
        constexpr NiPoint3 kRunUp{ kBall.x + 4 - kWaits.x, kBall.y + 14 - kWaits.y, 0 };

        Pose WaitToShoot(float t)
        {
            Pose pose = Wait(t);
            pose.Move(kWaits);
            return pose;
        }

        // The key poses all start from the first moment of waiting, so that the kick takes over
        // from SHOOTWAIT1 without a jump. He ends beside the ball, as the run-up is not taken
        // back.
        Pose Kick(float t)
        {
            const Pose stand = WaitToShoot(0);
            Pose run = stand;
            run.angles[Spine].x = 14;
            SwingArm(run, true, 40, 70);
            SwingArm(run, false, -34, 70);
            run.left.place += { 0, -14, 2 };
            run.right.place += { 0, 15, 6 };
            run.right.pitch = 40;
            Pose swing = stand; // the leg behind him
            swing.angles[Chest].z = -16;
            swing.angles[Spine].x = -6;
            SwingArm(swing, true, 60, 20);
            SwingArm(swing, false, -40, 30);
            swing.left.place += { 1, -3, 0 };
            swing.right.place += { -1, 22, 17 };
            swing.right.pitch = 62;
            Pose hit = swing;
            // Plain assignment throws away the shift that WaitToShoot made, so kWaits is added
            // again here and for the right foot; the run-up follows in the loop below.
            hit.hips = kWaits + NiPoint3{ 0, 1, -1 };
            hit.angles[Chest].z = 12;
            hit.angles[Spine].x = -12;
            SwingArm(hit, true, -30, 30);
            SwingArm(hit, false, 50, 30);
            hit.right.place = kWaits + NiPoint3{ 0, -21, 13 };
            hit.right.pitch = 8;
            Pose end = stand;
            run.Move(kRunUp * 0.5f);
            for (Pose* const pose : { &swing, &hit, &end })
                pose->Move(kRunUp);
            return Between({ { 0, stand }, { 0.18f, run }, { 0.33f, swing }, { kKick, hit }, { 0.55f, hit },
                               { 0.8f, end }, { 1, end } },
                t);
        }

        Pose WaitToLeap(float t)
        {
            Pose pose = Wait(t);
            // Four whole swings, so that t = 1 gives the same pose as t = 0 and the movement can
            // repeat without a jump.
            const float bob = 1.2f * std::sin(t * 4 * 6.2831853f);
            pose.hips = { 0, 1, -7 + bob };
            pose.angles[Spine].x = 14;
            SwingArm(pose, true, 24, 38);
            SwingArm(pose, false, 24, 38);
            pose.left.place = { 7, 0, 0 };
            pose.right.place = { -7, 0, 0 };
            // From -1 to his place at 5 are 6 world units, negative because his y runs against
            // that of the pitch.
            pose.Move({ 0, (pitch::kKeeperFrom - pitch::kKeeper) / kModelScale, 0 });
            return pose;
        }

        // He sees the corners from the other side.
        Pose Leap(const NiPoint3& corner, float t)
        {
            const Pose ready = WaitToLeap(0);
            // A corner at +x is at the keeper's -x: 104 gives side -1, the middle 0. Above 30
            // counts as high, which takes in 74 and 58 but not 9.
            const float side = corner.x > 0 ? -1.f : corner.x < 0 ? 1.f : 0.f, high = corner.z > 30 ? 1.f : 0.f;
            Pose crouch = ready;
            crouch.hips.z -= 6;
            Pose flight = ready;
            for (const bool left : { true, false })
                SwingArm(flight, left, side == 0 ? 96 : 150, 10);
            flight.angles[Spine].x = 0;
            flight.angles[Root].y = side * (high ? 52 : 80);
            flight.Move({ side * 62, 0, side == 0 ? 10 : high * 26 - 4 });
            flight.left.place.z += side > 0 ? 4 : 16;
            flight.right.place.z += side > 0 ? 16 : 4;
            Pose fallen = flight;
            fallen.angles[Root].y = side * 84;
            if (side != 0)
                fallen.hips.z = -25;
            fallen.left.place.z = std::min(fallen.left.place.z, 4.f);
            fallen.right.place.z = std::min(fallen.right.place.z, 4.f);
            // Flight holds until 0.58, which is kKick plus the ball's flight of 0.16 in MoveBall.
            // The hands must be there when the ball arrives, so these times change together. After
            // the middle he stands again, after a corner he stays down.
            return Between({ { 0, ready }, { 0.3f, crouch }, { 0.5f, flight }, { 0.58f, flight },
                               { 0.74f, side == 0 ? ready : fallen }, { 1, side == 0 ? ready : fallen } },
                t);
        }

        // As the one who shoots sees them.
        NiPoint3 HandsOfKeeper(const NiPoint3& corner, float t)
        {
            constexpr float before = 3.5f; // palms, not wrists
            const Pose pose = Leap(corner, t);
            const NiPoint3 hands = (PlaceOf(pose, LeftHand) + PlaceOf(pose, RightHand)) * 0.5f;
            // The two face each other, so x and y change sign. At his place the keeper has y = -6
            // in world units, and -2 + 6 gives 4, which is his 5 seen from the shooter's 1. The
            // height is kept at or above that of the ball on the ground.
            return { -hands.x, FromShooter(pitch::kKeeperFrom) - hands.y + before, std::max(hands.z, kBall.z) };
        }

        // It lies before him until he hits it; then it is in the net, or the keeper has it.
        void MoveBall(NiSequenceData& shot, float seconds, const NiPoint3* corner, bool isCaught)
        {
            const NiPointer<NiTransformData> way = new NiTransformData;
            way->translation.Add(0, kBall);
            // Without a corner the one key at time 0 keeps the ball lying, as the waiting movement
            // needs.
            if (corner)
            {
                constexpr float flight = 0.16f;
                constexpr int steps = 8;
                const NiPoint3 goal =
                    isCaught ? HandsOfKeeper(*corner, kKick + flight) : NiPoint3{ corner->x, kGoal, corner->z };
                // Step 0 repeats kBall at the moment of the kick; without it the ball would drift
                // off from time 0 on.
                for (int i = 0; i <= steps; i++)
                {
                    const float share = float(i) / steps;
                    NiPoint3 place = kBall + (goal - kBall) * share;
                    // An arc over the straight way: nothing at both ends, 26 / 4 = 6.5 in the
                    // middle.
                    place.z += 26 * share * (1 - share);
                    way->translation.Add((kKick + flight * share) * seconds, place);
                }
                constexpr float caught = kKick + flight;
                // Starts at 1, as the flight has already set the key at 0.58. The later keys ask
                // HandsOfKeeper again, so that the ball stays in his hands.
                for (int i = 1; i <= steps && isCaught; i++) // he falls with it
                {
                    const float t = caught + (1 - caught) * float(i) / steps;
                    way->translation.Add(t * seconds, HandsOfKeeper(*corner, t));
                }
                // Lies 6 behind the goal line, since kGoal is 8 before it. Two keys, at 0.72 and
                // 1, let the ball drop there and then lie still.
                const NiPoint3 rests{ goal.x * 0.94f, goal.y - 14, 4.4f };
                for (const float t : { caught + 0.14f, 1.f })
                    if (!isCaught)
                        way->translation.Add(t * seconds, rests);
            }
            shot.evaluators.push_back(new NiTransformEvaluator("Ball", way));
        }

        std::vector<FigureSequence> ShooterSequences()
        {
            constexpr float wait = 4, shot = 2.4f;
            std::vector<FigureSequence> all = { { 1, "SHOOTWAIT1", Record("SHOOTWAIT1", wait, true, WaitToShoot) } };
            MoveBall(*all[0].sequence, wait, nullptr, false);
            // Two for each corner, past the keeper and into his hands.
            constexpr const char* names[][2] = { { "SHOOTKICK1", "SHOOTKICK2" }, { "SHOOTKICK9", "SHOOTKICK10" },
                { "SHOOTKICK5", "SHOOTKICK6" }, { "SHOOTKICK7", "SHOOTKICK8" }, { "SHOOTKICK3", "SHOOTKICK4" } };
            // Ids follow the order of the list, not the numbers in the names: SHOOTKICK9, for the
            // middle, gets 4, and the last movement 11.
            for (size_t corner = 0; corner < std::size(kCorners); corner++)
                for (const bool isCaught : { false, true })
                {
                    const char* const name = names[corner][isCaught];
                    all.push_back({ int32_t(all.size()) + 1, name, Record(name, shot, false, Kick) });
                    MoveBall(*all.back().sequence, shot, &kCorners[corner], isCaught);
                }
            return all;
        }

        std::vector<FigureSequence> KeeperSequences()
        {
            // In the order of kCorners, so that catch n belongs to kicks 2n - 1 and 2n: the middle
            // has catch 5 and kicks 9 and 10.
            constexpr const char* names[] = { "SHOOTCATCH1", "SHOOTCATCH5", "SHOOTCATCH3", "SHOOTCATCH4",
                "SHOOTCATCH2" };
            std::vector<FigureSequence> all = { { 1, "SHOOTWAIT2", Record("SHOOTWAIT2", 4, true, WaitToLeap) } };
            // As long as a kick, 2.4 seconds, because MoveBall works out the caught ball from Leap
            // at equal shares of time.
            for (size_t corner = 0; corner < std::size(kCorners); corner++)
                all.push_back({ int32_t(all.size()) + 1, names[corner],
                    Record(names[corner], 2.4f, false, [=](float t) { return Leap(kCorners[corner], t); }) });
            return all;
        }

        bool WritePlayer(
            const std::string& name, const FigureLook& look, bool hasBall, const std::vector<FigureSequence>& sequences)
        {
            const std::u16string folder = u"NChar3D\\Char\\" + ToUtf16(name) + u"\\";
            platform::Image picture(1024, 1024);
            const NiPointer<NiNode> figure = MakeFigure(look, ToUtf16(name + ".png"), picture);
            if (hasBall)
                figure->AttachChild(MakeBall());
            const auto save = [&](const std::string& file, const platform::Image& image)
            {
                const auto bytes = platform::EncodePng(image);
                return SaveFile(folder + ToUtf16(file), { reinterpret_cast<const char*>(bytes.data()), bytes.size() });
            };
            bool good = platform::MakeFolders(folder) && SaveObject(folder + ToUtf16(name) + u".nif", figure) &&
                        save(name + ".png", picture) && (!hasBall || save(kWeaponTexture, PaintWeaponColors()));
            NiActorDescription actor;
            actor.modelFile = name + ".nif";
            for (const FigureSequence& entry : sequences)
            {
                const std::string file = Format("%s_%s.kf", name, entry.name);
                // Saving comes before the look at good, so that one failure does not keep the
                // other movements from being written, yet still counts in the result.
                good = SaveObject(folder + ToUtf16(file), entry.sequence) && good;
                actor.sequences.push_back({ entry.id, file, entry.name });
            }
            return actor.Save(folder + ToUtf16(name) + u".kfm") && good;
        }

        bool WriteShootOutFigures()
        {
            return WritePlayer("SHOOTER",
                       { .tunic = 0xC0392B, .trim = 0xF4ECD8, .trousers = 0xE8E4D8, .hair = 0x3A2418 }, true,
                       ShooterSequences()) &&
                   WritePlayer("KEEPER",
                       { .tunic = 0xD9A520, .trim = 0x2A2A2E, .trousers = 0x2A2A2E, .hair = 0x8A5A2A, .beard = true },
                       false, KeeperSequences());
        }
        DEMO_PART(ShootOutFigures, WriteShootOutFigures);
    }
}
