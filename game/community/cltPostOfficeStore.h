// The letters of the post office, in two boxes, and whom the next one is for.
#pragma once

#include "core/Idle.h"
#include "core/Lifetime.h"
#include "game/community/PostLetter.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

struct PostRecord // what was sent and received
{
    uint8_t type = 0;
    uint8_t kind = 0;
    TextField<24> name; // "52" for the system
    int32_t unique = 0, variant = 0, count = 0;
    int64_t money = 0;
    int64_t date = 0, period = 0; // seconds
    int32_t server = 0;
};

struct PostPreset // how the sending dialog opens
{
    std::u16string name;
    bool changed = false;
    int32_t server = 0; // 0: there is no choice
    Idle<int32_t> amount;
};

class cltPostOfficeStore
{
public:
    static constexpr int32_t kBoxes = 2, kLetters = 25, kMaxRecords = 80;

    PostLetter* FindPostLetter(int32_t id, int32_t box);
    cltItem* FindMailItem(int32_t id, int32_t box);
    void AddPostLetter(const PostLetter& record, int32_t box); // nothing when the box is full
    void RemovePostLetter(int32_t id, int32_t box);
    void ClearPostBox(int32_t box);
    const std::array<PostLetter, kLetters>& GetBox(int32_t box) const { return boxes[box == 1]; }
    bool IsChanged(int32_t box) const { return changed[box == 1]; }
    void ClearChanged(int32_t box) { changed[box == 1] = false; }

    std::vector<PostRecord>& GetRecords() { return records; }
    bool HasRecordsArrived() const { return recordsArrived; }
    void SetRecordsArrived(bool arrived) { recordsArrived = arrived; }
    void SetSelectedLetter(int32_t id) { selectedLetter = id; }
    int32_t GetSelectedLetter() const { return selectedLetter; }
    PostPreset& GetPreset() { return preset; }

private:
    std::array<std::array<PostLetter, kLetters>, kBoxes> boxes;
    std::array<bool, kBoxes> changed{};
    std::vector<PostRecord> records;
    bool recordsArrived = false;
    int32_t selectedLetter = 0;
    PostPreset preset;
    Lives ofHero{ LivesFor::Hero, *this };
};

std::u16string ShownSender(const PostLetter& letter); // some sorts say more than the name, to which an answer goes

// People of two servers may have the same name, so whoever knows where somebody lives says it.
inline constexpr int32_t kHomeNotTold = 0;
void OpenPostOfficeSendTo(std::u16string_view name, int32_t server);                       // keeps him, opens nothing
bool OpenPostOfficeSendToAmount(std::u16string_view name, int32_t amount, int32_t server); // opens the dialog too
