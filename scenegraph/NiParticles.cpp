/*
 * Runs a particle system from birth to drawing. Simulate ages the particles, replaces the dead
 * with what the spawner makes of them, lets the emitters add new ones and then applies the steps
 * in order, which change colour, size, velocity and place. OnVisible turns the living into quads
 * that face the camera, with texture corners from the sheet of pictures if there is one. NiPSSpace
 * tells emitters and forces in which frame the particles are kept, so the same code serves world
 * space and the system's own. SetMaxParticles must run before a particle can be added; loading and
 * cloning both call it.
 */
#include "core/Random.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiPSAlignedQuadGenerator.h"
#include "scenegraph/NiPSEmitter.h"
#include "scenegraph/NiPSSimulatorStep.h"
#include "scenegraph/NiPSSpawner.h"
#include "scenegraph/NiStream.h"

#include <algorithm>
#include <cmath>
#include <numbers>

NI_STREAMABLE(NiPSParticleSystem);
NI_STREAMABLE(NiPSBoxEmitter);
NI_STREAMABLE(NiPSSphereEmitter);
NI_STREAMABLE(NiPSCylinderEmitter);
NI_STREAMABLE(NiPSTorusEmitter);
NI_STREAMABLE(NiPSMeshEmitter);
NI_STREAMABLE(NiPSSpawner);
NI_STREAMABLE(NiPSAlignedQuadGenerator);
NI_STREAMABLE(NiPSSimulator);
NI_STREAMABLE(NiPSSimulatorGeneralStep);
NI_STREAMABLE(NiPSSimulatorForcesStep);
NI_STREAMABLE(NiPSSimulatorFinalStep);
NI_STREAMABLE(NiPSGravityForce);
NI_STREAMABLE(NiPSDragForce);
NI_STREAMABLE(NiPSBombForce);

static constexpr uint32_t kMaxParticles = 16384; // four corners each, counted with 16 bits

// In the order in which OnVisible writes the places: lower left, lower right, upper right, upper
// left. The second coordinate grows downwards.
static constexpr NiPoint2 kCorners[4] = { { 0, 1 }, { 1, 1 }, { 1, 0 }, { 0, 0 } }; // of a picture

// --- NiPSParticleSystem ---

NiPSParticleSystem::NiPSParticleSystem() = default;

// Emitters and steps are still shared with the original after this; CloneParts replaces them.
NiPSParticleSystem::NiPSParticleSystem(const NiPSParticleSystem&) = default;

NiPSParticleSystem::~NiPSParticleSystem() = default;

void NiPSParticleSystem::Reset()
{
    particles.clear();
    // The next Simulate then counts no time as passed, however long ago the last one was.
    lastTime = NiTimeController::kUnsetTime;
    for (const auto& emitter : emitters)
        emitter->Reset();
}

void NiPSParticleSystem::SetMaxParticles(uint32_t value)
{
    // 16384 particles have 65536 corners, and the last index, 65535, is the greatest that 16 bits
    // hold.
    maxParticles = std::min(value, kMaxParticles);
    if (particles.size() > maxParticles)
        particles.resize(maxParticles);

    constexpr uint8_t access = NiDataStream::kCpuRead | NiDataStream::kWriteVolatile;
    RemoveAllStreams();
    // All of a corner together: it goes to the graphics card at each picture.
    AddStream(new NiDataStream(
                  { NiDataFormat::Float3, NiDataFormat::Float4, NiDataFormat::Float2 }, maxParticles * 4, access),
        { { NiSemantic::Position, 0, {} }, { NiSemantic::Color, 0, {} }, { NiSemantic::TexCoord, 0, {} } });
    // Texture corners and indices are the same for all quads, so they are written once here.
    // OnVisible writes places and colours each time, and texture corners only for a sheet.
    auto texture = Write<NiPoint2>(NiSemantic::TexCoord);
    std::vector<uint16_t> indices;
    for (uint32_t i = 0; i < maxParticles * 4; i += 4)
    {
        for (uint32_t corner = 0; corner < 4; corner++)
            texture[i + corner] = kCorners[corner];
        // Two triangles that share the diagonal from corner 0 to corner 2.
        for (const uint32_t corner : { 0, 1, 2, 0, 2, 3 })
            indices.push_back(uint16_t(i + corner));
    }
    SetIndices(indices);
}

bool NiPSParticleSystem::AddParticle(const Particle& particle)
{
    if (particles.size() >= maxParticles)
        return false;
    particles.push_back(particle);
    return true;
}

void NiPSParticleSystem::AddStep(NiPSSimulatorStep* step) { steps.push_back(step); }

void NiPSParticleSystem::AddEmitter(NiPSEmitter* emitter) { emitters.push_back(emitter); }

void NiPSParticleSystem::SetDeathSpawner(NiPSSpawner* spawner) { deathSpawner = spawner; }

NiPSEmitter* NiPSParticleSystem::FindEmitter(const NiFixedString& name) const
{
    for (const auto& emitter : emitters)
        if (emitter->name == name)
            return emitter;
    return nullptr;
}

void NiPSParticleSystem::Simulate(float time)
{
    // Taking a 0 in the middle of a run as the new time would make the next update see a jump of
    // up to a whole second.
    if (time == 0 && lastTime > 0)
        return; // asks for nothing new
    // From 5.0 to 5.02 this is 0.02 seconds. A longer pause counts as one second at most, and time
    // that runs backwards as none.
    const float seconds = lastTime == NiTimeController::kUnsetTime ? 0 : std::clamp(time - lastTime, 0.0f, 1.0f);
    lastTime = time;

    NiPSSpace space;
    (worldSpace ? space.own : space.fromWorld) = worldSpace ? GetWorld() : GetWorld().Inverse();
    // The forces divide distances by this scale, so it must not be 0.
    space.own.scale = std::max(std::abs(space.own.scale), 1e-6f); // it may grow out of nothing
    for (Particle& particle : particles)
        particle.age += seconds;
    // Children are gathered apart, because adding to particles here could move the very one that
    // Spawn is reading.
    std::vector<Particle> born;
    for (size_t i = 0; deathSpawner && i < particles.size(); i++)
        if (particles[i].age >= particles[i].life)
            deathSpawner->Spawn(particles[i], born);
    std::erase_if(particles, [](const Particle& particle) { return particle.age >= particle.life; });
    // Added after the dead are gone, so that their room is free again. Children come before the
    // emitters' births when room is short, and those that do not fit are lost.
    for (const Particle& particle : born)
        AddParticle(particle);
    for (const auto& emitter : emitters)
        if (emitting && emitter->active)
            emitter->Emit(*this, space, seconds);
    // The steps also see the particles that were born in this update.
    for (const auto& step : steps)
        step->Apply(particles, seconds, space);
}

void NiPSParticleSystem::UpdateNodeBound()
{
    worldBound = {};
    if (particles.empty())
        return;
    float largest = 0;
    for (const Particle& particle : particles)
        largest = std::max(largest, std::abs(particle.size));
    // The sphere round the middles is widened by the largest particle's reach, so that no quad or
    // model sticks out. For quads the reach is the square root of 2, as a corner lies one size to
    // the side and one size up.
    worldBound = NiBound::OfPoints(&particles[0].place, particles.size(), sizeof(Particle));
    worldBound.radius += largest * reach;
    if (!worldSpace)
        worldBound = worldBound.Transformed(GetWorld());
}

// One switch for all systems. It stops drawing only; Simulate goes on.
static bool areDrawn = true;

void NiPSParticleSystem::SetDrawn(bool on) { areDrawn = on; }

bool NiPSParticleSystem::AreDrawn() { return areDrawn; }

void NiPSParticleSystem::OnVisible(NiCullingProcess& process)
{
    if (!areDrawn || !process.GetCamera() || particles.empty())
        return;
    // Corners are stored in the mesh's space, so the camera's axes, and particles kept in world
    // space, are brought into it first.
    const NiTransform toMesh = GetWorld().Inverse();
    const NiPoint3 right = toMesh.rotation * process.GetCamera()->GetWorldRight(),
                   up = toMesh.rotation * process.GetCamera()->GetWorldUp();
    auto places = Write<NiPoint3>(NiSemantic::Position);
    auto colors = Write<NiColorA>(NiSemantic::Color);
    for (size_t i = 0; i < particles.size(); i++)
    {
        const Particle& particle = particles[i];
        const NiPoint3 middle = worldSpace ? toMesh * particle.place : particle.place;
        // The world transform will scale the mesh again: in a system of scale 2 a world size of 3
        // is written as 1.5.
        const float size = worldSpace ? particle.size * toMesh.scale : particle.size;
        const float cosine = std::cos(particle.angle) * size, sine = std::sin(particle.angle) * size;
        // The two half edges of the quad, turned by the angle in the plane of the picture. Size is
        // thus half the width: a particle of size 1 is 2 wide.
        const NiPoint3 x = right * cosine + up * sine, y = up * cosine - right * sine;
        places[i * 4] = middle - x - y;
        places[i * 4 + 1] = middle + x - y;
        places[i * 4 + 2] = middle + x + y;
        places[i * 4 + 3] = middle - x + y;
        for (size_t corner = 0; corner < 4; corner++)
            colors[i * 4 + corner] = particle.color;
    }
    // With a single picture the corners from SetMaxParticles still hold. The test also keeps a
    // count of 0 away from the remainder in FindPicture.
    if (const auto* sheet = GetModifier<NiPSAlignedQuadGenerator>(); sheet && sheet->GetPictureCount() > 1)
    {
        auto texture = Write<NiPoint2>(NiSemantic::TexCoord);
        for (size_t i = 0; i < particles.size(); i++)
        {
            const NiPoint2 picture = sheet->FindPicture(particles[i]);
            for (size_t corner = 0; corner < 4; corner++)
                texture[i * 4 + corner] = { picture.x + kCorners[corner].x / sheet->across,
                    picture.y + kCorners[corner].y / sheet->down };
        }
    }
    // The streams have room for the maximum, but only the living are drawn: 10 particles use the
    // first 60 indices. What lies behind them is left from earlier pictures.
    Find(NiSemantic::Index).stream->SetRegions({ { 0, uint32_t(particles.size() * 6) } });
    Super::OnVisible(process);
}

void NiPSParticleSystem::CloneParts(NiCloningProcess& cloning)
{
    Super::CloneParts(cloning);
    for (auto& emitter : emitters)
        emitter = cloning.Clone(emitter);
    for (auto& step : steps)
        step = cloning.Clone(step);
    // The copied mesh must not write its corners into the original's streams. The clone starts
    // without particles.
    SetMaxParticles(maxParticles); // streams of its own
    Reset();
}

void NiPSParticleSystem::Stream(NiArchive& io)
{
    Super::Stream(io);
    NiPointer<NiPSSimulator> simulator;
    if (io.IsWriting())
    {
        // Both passes of the writer must meet the same object.
        if (simulators.empty())
            simulators.push_back(new NiPSSimulator);
        simulator = simulators[0];
        // Files hold the steps inside a simulator, so one is kept as a wrapper and given the
        // present steps before each write.
        simulator->steps = steps;
    }
    // These have no counterpart in the class: they keep the file's layout when written and are
    // dropped after reading.
    NiPointer<NiObject> boundUpdater;
    std::vector<NiPointer<NiObject>> spawners;
    bool colors = true, rotations = true, rotationAxes = false;
    io.Ref(simulator).Ref(boundUpdater).RefList(emitters).RefList(spawners).Ref(deathSpawner);
    io(maxParticles)(colors)(rotations)(rotationAxes)(worldSpace);
    if (io.IsReading() && simulator)
        simulators.push_back(simulator);
}

void NiPSParticleSystem::OnLoaded()
{
    Super::OnLoaded();
    std::erase(emitters, nullptr);
    // The steps are fetched only now, when the simulator itself has been read, and the wrapper is
    // let go.
    for (const auto& simulator : std::exchange(simulators, {}))
        steps = simulator->steps;
    std::erase(steps, nullptr);
    SetPrimitive(Primitive::Triangles);
    SetSubmeshCount(1);
    // The number from the file went straight into the field; this limits it and builds the
    // streams.
    SetMaxParticles(maxParticles);
}

NiPoint2 NiPSAlignedQuadGenerator::FindPicture(const NiPSParticleSystem::Particle& particle) const
{
    // The time left for running through the pictures. With a life of 4 and rests of 1 and 1 it is
    // 2 seconds, so at age 2 the share is 0.5.
    const float seconds = particle.life - firstSeconds - lastSeconds;
    float share = std::clamp((particle.age - firstSeconds) / std::max(seconds, 0.001f), 0.0f, 1.0f);
    if (thereAndBack)
        share = 1 - std::abs(1 - 2 * share);
    const float other = particle.chance - 0.5f; // than the rest
    const float pictures = std::max(float(count) + countVariation * other, 1.0f);
    // With four pictures a share of 0.5 gives the third one, and a share of 1 is held at the
    // fourth instead of running past it.
    const float place = float(first) + firstVariation * other + std::min(share * pictures, pictures - 1);
    // The limits keep the conversion to an integer defined, and 0 as the first argument of max
    // turns a NaN into 0. Places beyond the sheet begin again at its first picture.
    const uint32_t index = uint32_t(std::min(std::max(0.0f, place), 65535.0f)) % GetPictureCount();
    // On a sheet 4 across and 2 down, picture 5 is in column 1 of row 1, so its corner is at 0.25,
    // 0.5.
    return { float(index % across) / across, float(index / across) / down };
}

void NiPSAlignedQuadGenerator::Stream(NiArchive& io)
{
    Super::Stream(io);
    for (Stretch& way : stretch)
        io(way.amount)(way.limit)(way.rest);
    io(center)(scrolls)(across)(down)(thereAndBack);
    io(first)(firstVariation)(count)(countVariation)(firstSeconds)(lastSeconds);
}

// --- Emitters ---

static float Vary(float value, float variation) { return value + variation * RandomBetween(-0.5f, 0.5f); }

static NiPoint3 RandomDirection()
{
    // An even choice of height and of angle spreads directions evenly over the sphere. The max
    // guards the root against rounding below 0.
    const float z = RandomBetween(-1, 1), round = RandomBetween(0, 2 * std::numbers::pi_v<float>),
                flat = std::sqrt(std::max(1 - z * z, 0.0f));
    return { flat * std::cos(round), flat * std::sin(round), z };
}

void NiPSEmitter::Emit(NiPSParticleSystem& system, const NiPSSpace& space, float seconds)
{
    // The part of a particle that is left over waits for the next call: 10 a second over 0.25
    // seconds makes 2 births and leaves 0.5 owed. A rate that is negative or NaN adds nothing.
    if (birthRate > 0) // a file may say anything
        owed += std::min(birthRate, float(kMaxParticles)) * seconds;
    const int births = int(owed);
    owed -= float(births);
    if (!births)
        return;
    for (int i = 0; i < births; i++)
    {
        const NiAVObject* from = object;
        // Must come before PlaceOf, since a mesh emitter may replace the object from which the
        // particle leaves.
        const NiPoint3 start = ChoosePlace(from);
        const NiTransform place = space.PlaceOf(from);
        const float down = Vary(declination, declinationVariation), round = Vary(planarAngle, planarAngleVariation);
        // A declination of 0 points along z; a quarter turn with a planar angle of 0 points along
        // x.
        const NiPoint3 direction = { std::sin(down) * std::cos(round), std::sin(down) * std::sin(round),
            std::cos(down) };
        NiPSParticleSystem::Particle particle;
        particle.place = place * start;
        particle.velocity = place.rotation * direction * (Vary(speed, speedVariation) * place.scale);
        particle.color = color;
        particle.size = std::max(Vary(size, sizeVariation), 0.0f) * place.scale;
        // Ages are divided by the life, so it must stay above 0.
        particle.life = std::max(Vary(life, lifeVariation), 0.001f);
        particle.angle = Vary(angle, angleVariation);
        particle.spin = Vary(spin, spinVariation) * (randomSpinSign && Random() % 2 ? -1.0f : 1.0f);
        particle.axis = randomAxis ? RandomDirection() : spinAxis;
        particle.chance = RandomBetween(0, 1);
        // With 4 births in 0.1 seconds the ages are 0, 0.025, 0.05 and 0.075, so that they do not
        // leave in one clump.
        particle.age = seconds * float(i) / float(births); // spread over the step
        particle.place += particle.velocity * particle.age;
        // When the system is full, the rest of these births are dropped and not owed.
        if (!system.AddParticle(particle))
            return;
    }
}

void NiPSSpawner::Spawn(
    const NiPSParticleSystem::Particle& dying, std::vector<NiPSParticleSystem::Particle>& born) const
{
    // With generations at 1, emitted particles can have children, but those children, being of
    // generation 1, cannot.
    if (dying.generation >= generations || RandomBetween(0, 1) > share)
        return;
    // From least to most, both included: 2 and 5 give 2 plus 0 to 3. If most is below least, the
    // count is least.
    const uint32_t count =
        least + uint32_t(RandomBelow(int32_t(std::min(most - std::min(least, most), kMaxParticles)) + 1));
    // The list is shared by all deaths of one update, so this limit holds for them together.
    for (uint32_t i = 0; i < count && born.size() < kMaxParticles; i++)
    {
        NiPSParticleSystem::Particle child = dying;
        const float speed = dying.velocity.Length() * std::max(Vary(1, speedVariation), 0.0f);
        // Chaos blends only the direction; the length is set afterwards from the old speed and its
        // variation.
        child.velocity = Lerp(dying.velocity.Unit(), RandomDirection(), chaos).Unit() * speed;
        // Takes back the growing and shrinking: a particle of size 2 that has shrunk to 0.25 of it
        // dies at 0.5, and its child starts from 2 again. Growth is then cleared so that it is not
        // taken back twice.
        child.size /= dying.growth > 0 ? dying.growth : 1;
        child.growth = child.age = 0;
        child.life = std::max(Vary(life, lifeVariation), 0.001f);
        child.chance = RandomBetween(0, 1);
        child.generation++;
        born.push_back(child);
    }
}

void NiPSSpawner::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(share)(speedVariation)(chaos)(life)(lifeVariation)(generations)(least)(most);
}

// Rounded, so that a colour stays the same however often it is saved.
static void StreamAsBytes(NiArchive& io, NiColorA& color)
{
    for (float* const part : { &color.r, &color.g, &color.b, &color.a })
    {
        // 0.5 is saved as 128 and read as about 0.502, which gives 128 once more. In reading, this
        // first value is simply replaced.
        uint8_t byte = uint8_t(std::clamp(*part, 0.0f, 1.0f) * 255 + 0.5f);
        io(byte);
        if (io.IsReading())
            *part = float(byte) / 255;
    }
}

// The birth rate and the active switch are not saved, so a loaded emitter bears nothing until
// something sets its rate. The object is streamed by the emitter kinds that use it, at their own
// place in the layout.
void NiPSEmitter::Stream(NiArchive& io)
{
    io(name)(speed)(speedVariation)(declination)(declinationVariation)(planarAngle)(planarAngleVariation);
    StreamAsBytes(io, color);
    io(size)(sizeVariation)(life)(lifeVariation)(angle)(angleVariation)(spin)(spinVariation)(spinAxis);
    io(randomSpinSign)(randomAxis);
}

NiPoint3 NiPSBoxEmitter::ChoosePlace(const NiAVObject*&) const
{
    return { RandomBetween(-width, width) / 2, RandomBetween(-height, height) / 2, RandomBetween(-depth, depth) / 2 };
}

NiPoint3 NiPSSphereEmitter::ChoosePlace(const NiAVObject*&) const
{
    // The cube root fills the volume evenly. Without it half of the particles would lie within
    // half the radius, which is only an eighth of the ball.
    return RandomDirection() * (radius * std::cbrt(RandomBetween(0, 1)));
}

NiPoint3 NiPSCylinderEmitter::ChoosePlace(const NiAVObject*&) const
{
    // The square root does the same for a disc: a quarter of the particles fall within half the
    // radius, which is a quarter of the area.
    const float round = RandomBetween(0, 2 * std::numbers::pi_v<float>), out = radius * std::sqrt(RandomBetween(0, 1));
    return { out * std::cos(round), out * std::sin(round), RandomBetween(-height, height) / 2 };
}

NiPoint3 NiPSTorusEmitter::ChoosePlace(const NiAVObject*&) const
{
    const float round = RandomBetween(0, 2 * std::numbers::pi_v<float>);
    const NiPoint3 ring = { std::cos(round), std::sin(round), 0 };
    // A point in a ball round a point of the ring, so it is never farther from the ring than
    // section.
    return ring * radius + RandomDirection() * (section * std::cbrt(RandomBetween(0, 1)));
}

NiPoint3 NiPSMeshEmitter::ChoosePlace(const NiAVObject*& from) const
{
    // Each mesh is equally likely, whatever its size, and then each of its vertices; places
    // between vertices are not chosen.
    const NiMesh* mesh = meshes.empty() ? nullptr : NiCast<NiMesh>(meshes[size_t(RandomBelow(int32_t(meshes.size())))]);
    const auto places = mesh ? mesh->Read<NiPoint3>(NiSemantic::Position) : NiStrided<const NiPoint3>();
    if (places.empty())
        return {};
    // Set only once a vertex is sure to be found. Otherwise the particle leaves from the origin of
    // the emitter's own object.
    from = mesh;
    return places[size_t(RandomBelow(int32_t(places.size())))];
}

void NiPSMeshEmitter::RedirectLinks(NiLinkMap& links)
{
    Super::RedirectLinks(links);
    for (NiAVObject*& mesh : meshes)
        links(mesh);
}

void NiPSBoxEmitter::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Link(object)(width)(height)(depth);
}

void NiPSSphereEmitter::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Link(object)(radius);
}

void NiPSCylinderEmitter::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Link(object)(radius)(height);
}

void NiPSTorusEmitter::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Link(object)(radius)(section);
}

void NiPSMeshEmitter::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.LinkList(meshes);
    // Here from is the member; in ChoosePlace the parameter of that name hides it.
    io(axis)(from)(velocity);
}

// --- Steps ---

void NiPSSimulator::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.RefList(steps);
}

void NiPSSimulator::CloneParts(NiCloningProcess& cloning)
{
    for (auto& step : steps)
        step = cloning.Clone(step);
}

void NiPSSimulatorGeneralStep::Apply(std::span<Particle> particles, float, const NiPSSpace&)
{
    for (Particle& particle : particles)
    {
        const float share = particle.age / particle.life;
        if (!colors.empty())
        {
            size_t next = 0;
            // Keys must be in order of time. With keys at 0, 0.5 and 1, a share of 0.25 stops at
            // the second and blends the first two half and half.
            while (next < colors.size() && colors[next].time <= share)
                next++;
            const ColorKey &a = colors[next ? next - 1 : 0], &b = colors[std::min(next, colors.size() - 1)];
            const float span = b.time - a.time;
            // Before the first key and after the last, a and b are the same key, so the span is 0
            // and its colour is taken as it is.
            particle.color = span > 0 ? Lerp(a.color, b.color, (share - a.time) / span) : a.color;
        }
        float growth = 1;
        if (growTime > 0)
            growth = std::min(growth, particle.age / growTime);
        // The smaller of the two wins if growing and shrinking overlap. With a life of 2 and a
        // shrink time of 1, age 1.5 gives 0.5.
        if (shrinkTime > 0)
            growth = std::min(growth, (particle.life - particle.age) / shrinkTime);
        if (growTime > 0 || shrinkTime > 0)
        {
            // The size at birth is kept in proportion: what this step made of it last time is taken back first.
            particle.size = particle.size / (particle.growth > 0 ? particle.growth : 1) * std::max(growth, 0.001f);
            // Kept above 0, as the next update divides by it; a size of 0 could not be brought
            // back.
            particle.growth = std::max(growth, 0.001f);
        }
    }
}

void NiPSSimulatorGeneralStep::Stream(NiArchive& io)
{
    io.List<uint8_t>(colors,
        [&](ColorKey& key)
        {
            io(key.time);
            StreamAsBytes(io, key.color);
        });
    io(growTime)(shrinkTime)(growGeneration)(shrinkGeneration);
}

void NiPSForce::Stream(NiArchive& io) { io(name)(type)(active); }

void NiPSGravityForce::Apply(std::span<NiPSParticleSystem::Particle> particles, float seconds, const NiPSSpace& space)
{
    const NiTransform place = space.PlaceOf(object);
    const NiPoint3 direction = place.rotation * axis.Unit();
    for (auto& particle : particles)
    {
        const NiPoint3 way = place.translation - particle.place;
        // Distance is measured in the system's scale, as in files: a decay of 0.5 at distance 2
        // leaves about 0.37 of the pull. It counts from the object even when the force acts along
        // the axis.
        const float fading = decay > 0 ? std::exp(-decay * way.Length() / space.own.scale) : 1;
        particle.velocity += (kind == 1 ? way.Unit() : direction) * (strength * fading * space.own.scale * seconds);
        if (turbulence > 0)
            particle.velocity += RandomDirection() * (turbulence * turbulenceScale * space.own.scale * seconds);
    }
}

void NiPSGravityForce::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(axis)(decay)(strength)(kind)(turbulence)(turbulenceScale).Link(object);
}

void NiPSDragForce::Apply(std::span<NiPSParticleSystem::Particle> particles, float seconds, const NiPSSpace& space)
{
    const NiTransform place = space.PlaceOf(object);
    const NiPoint3 direction = place.rotation * axis.Unit();
    for (auto& particle : particles)
    {
        const float distance = (place.translation - particle.place).Length() / space.own.scale;
        // Whole up to range, then falling evenly to nothing at falloff: with 10 and 30, a distance
        // of 20 gives 0.5. If falloff is not beyond range, the drag ends sharply at range.
        const float reach = distance <= range ? 1
                            : falloff > range ? std::max(1 - (distance - range) / (falloff - range), 0.0f)
                                              : 0;
        // Slows only the part of the velocity along the axis. The limit of 1 lets a long step stop
        // that part but not turn it round.
        particle.velocity -=
            direction * (particle.velocity.Dot(direction) * std::min(percentage * reach * seconds, 1.0f));
    }
}

void NiPSDragForce::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(axis)(percentage)(range)(falloff).Link(object);
}

void NiPSBombForce::Apply(std::span<NiPSParticleSystem::Particle> particles, float seconds, const NiPSSpace& space)
{
    const NiTransform place = space.PlaceOf(object);
    const NiPoint3 direction = place.rotation * axis.Unit();
    for (auto& particle : particles)
    {
        NiPoint3 way = particle.place - place.translation;
        const NiPoint3 along = direction * way.Dot(direction);
        // For a cylinder the part along the axis is taken away, for a plane only that part is
        // kept. Both the push and the distance for the decay use what remains.
        if (symmetry != Symmetry::Sphere)
            way = symmetry == Symmetry::Plane ? along : way - along;
        // A range of 0 gives a share of 0, so the force is at full strength everywhere. With a
        // range of 10, linear decay leaves 0.6 at distance 4.
        const float share = range > 0 ? way.Length() / (range * space.own.scale) : 0;
        const float rest = decay == Decay::Linear        ? std::max(1 - share, 0.0f)
                           : decay == Decay::Exponential ? std::exp(-share)
                                                         : 1;
        particle.velocity += way.Unit() * (strength * rest * space.own.scale * seconds);
    }
}

void NiPSBombForce::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(axis)(range)(strength);
    io.Enum<uint32_t>(decay, Decay::Exponential).Enum<uint32_t>(symmetry, Symmetry::Plane).Link(object);
}

void NiPSSimulatorForcesStep::Apply(std::span<Particle> particles, float seconds, const NiPSSpace& space)
{
    // Each force sees the velocities that the ones before it have left, so a drag after a gravity
    // also slows what that has just added.
    for (const auto& force : forces)
        if (force && force->active)
            force->Apply(particles, seconds, space);
}

void NiPSSimulatorForcesStep::Stream(NiArchive& io) { io.RefList(forces); }

void NiPSSimulatorForcesStep::CloneParts(NiCloningProcess& cloning)
{
    for (auto& force : forces)
        force = cloning.Clone(force);
}

void NiPSSimulatorFinalStep::Apply(std::span<Particle> particles, float seconds, const NiPSSpace&)
{
    for (Particle& particle : particles)
    {
        // Uses the velocity as it is now, so forces count in the same update only if their step
        // stands earlier in the list.
        particle.place += particle.velocity * seconds;
        particle.angle += particle.spin * seconds;
    }
}
