// One condition or action of a trigger file. Each kind keeps its parameters in a block of bytes of its own layout, as
// the file has it; parameters that a kind does not have answer -1 (allies 8: none) and cannot be set.
#pragma once

#include "game/battlefield/BFTriggerNames.h"

#include <cstddef>
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

class cltBFTriggerItem
{
public:
    int32_t GetType() const { return base.type; }
    bool IsFired() const { return base.fired; } // of an action: done
    void SetFired(bool on) { base.fired = on; }

    int32_t GetNumber(BFTriggerParameter parameter) const;
    bool SetNumber(BFTriggerParameter parameter, int32_t value);
    std::u16string GetText(BFTriggerParameter parameter) const; // names of kinds, objects, magics, effects, sounds
    bool SetText(BFTriggerParameter parameter, std::u16string_view text);

    // A group of actions names up to fourteen of them, each by its event and its number there; -1: none.
    struct ActionPair
    {
        int32_t event = -1, action = -1;
    };
    static constexpr int32_t kActionPairs = 14;
    ActionPair GetActionPair(int32_t i) const;
    bool SetActionPair(int32_t i, ActionPair pair);

    int32_t GetCharKindIndex() const { return GetNumber(kParamKindIndex); }
    bool AddKill() { return SetNumber(kParamKills, GetNumber(kParamKills) + 1); }
    void SetKillCount(int32_t count) { SetNumber(kParamKills, count); }
    int32_t GetKillCount() const { return GetNumber(kParamKills); }

    // As the file has it, after the type. `bytes` moves on; false: it is damaged.
    bool Read(std::span<const std::byte>& bytes);
    void Write(std::vector<std::byte>& bytes) const; // with the type

    struct Layout;

private:
    friend std::unique_ptr<cltBFTriggerItem> CreateItem(int32_t kind, int32_t type, const cltBFTriggerItem* source);
    friend std::unique_ptr<cltBFTriggerItem> CreateUnknownItem(int32_t type);
    void Prepare(); // after the file is read

    struct Base
    {
        int32_t type = 0;
        uint8_t spare = 0, fired = 0, started = 0, extra = 0;
    };
    static_assert(sizeof(Base) == 8);

    const Layout* layout = nullptr;
    Base base;
    std::vector<std::byte> data;
};

// Null for a number without a kind. With a source it is an exact copy of that one.
std::unique_ptr<cltBFTriggerItem> CreateBFTrigger(int32_t type, const cltBFTriggerItem* source = nullptr);
std::unique_ptr<cltBFTriggerItem> CreateBFTriggerAction(int32_t type, const cltBFTriggerItem* source = nullptr);
std::unique_ptr<cltBFTriggerItem> CreateUnknownItem(int32_t type); // for such a number in a file
