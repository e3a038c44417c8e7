// One character in the house: its figure, its place and the orders it works off.
#pragma once

#include <cstdint>
#include <span>

// Holds the slot, unique number, flag bits and pose of one character as private fields, which the
// short inline getters hand out without changing them. Callers describe the character through
// SetPersonInfo or SetNpcInfo, then direct it with PushOrder or with direct calls such as Seat and
// StandUp. The two types named here are passed only by pointer or reference, so their names are
// enough; code that looks inside them needs their full definitions.
class cltPersonInfoChild;
struct cltOrderData;

class cltHousingCharInfo
{
public:
    enum class Pose : int32_t
    {
        Stands = 0,
        Sits = 1,
        Lies = 2,
    };

    // Being explicit, it keeps a bare slot number from turning silently into a character.
    explicit cltHousingCharInfo(int32_t slot);
    ~cltHousingCharInfo();

    void SetPersonInfo(int32_t slot, int32_t unique, const int16_t* position, const float* worldPoint, int32_t map,
        bool rebuild, int32_t kindSlot);
    void SetNpcInfo(int32_t slot, int32_t unique, int32_t value, const int16_t* position, const float* worldPoint,
        int32_t map, const cltPersonInfoChild* record, bool rebuild, int32_t kindSlot, const void* squadBlock);
    void PlaceAt(int32_t x, int32_t y); // drops its orders

    bool PushOrder(const cltOrderData& order);
    void Seat(float yaw, float x, float y, float z);
    void StandUp(float yaw);
    void Sleep(float yaw, float x, float y, float z);
    void WakeUp(float yaw);
    void Eat(float yaw, float x, float y, float z);
    void Gather(float yaw, float x, float y, float z);
    void GatherMine(float yaw, float x, float y, float z);
    void GatherFelling(float yaw, float x, float y, float z);
    void Stop();
    void SolWait();
    void Rush(uint32_t flags, float x, float y, float z);
    void PlayHousingAction(int32_t action, int32_t itemUnique, int32_t itemVariant, std::span<const float> points);

    void SendCharAnimation(int32_t value);
    void SendInteraction(
        int32_t a, int32_t b, const float* point1, const float* point2, uint16_t value, const void* block64);
    void ReportPosition();
    void SetPendingTarget(int32_t x, int32_t y);

    int32_t GetSlot() const { return slot; }
    int32_t GetUnique() const { return unique; }
    const char16_t* GetName() const;
    int32_t GetKind() const;
    int32_t GetRideKind() const;
    Pose GetPose() const { return pose; }
    // The untyped pointer means the compiler cannot check that the caller's block has the right
    // layout.
    bool GetAppearance(void* look) const; // as the shape manager takes it
    bool IsCellBlocked(int32_t x, int32_t y) const;
    bool CanTurnByKeys() const;
    void TurnByKey(int32_t key);
    void AddYaw(float angle);
    // True only if every bit of the mask is set, not just one of them: with flags 5, mask 4 passes
    // but mask 6 fails because bit 2 is missing. A mask of 0 always passes.
    bool HasFlags(uint64_t mask) const { return (kindFlags & mask) == mask; }
    void UpdateNamePlateVisibility();

private:
    int32_t slot;
    int32_t unique = 0;
    uint64_t kindFlags = 0;
    Pose pose = Pose::Stands;
};
