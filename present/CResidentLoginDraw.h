// Notices that slide in from the right, one at a time, about somebody whom the player may know. A click whispers to
// him.
#pragma once

#include "core/Geometry.h"
#include "core/Lifetime.h"
#include "present/TextSegment.h"

#include <array>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace platform::gpu
{
    class Texture;
}

class CResidentLoginDraw
{
public:
    static constexpr size_t kSlots = 5;
    enum IdKind : uint8_t
    {
        kCharacterId = 0,
        kPersonId = 1,
    };

    // In place of one with the same key that still waits; key 0 is none. Dropped when all places are taken.
    void Add(const char16_t* text, int32_t id, uint8_t kind, int32_t key, int32_t server = 0); // 0: the own one
    bool HitTest(int32_t x, int32_t y) const;
    void OnClick();
    void Action(); // once a frame
    void Draw();

private:
    struct Piece
    {
        TextSegment segment;
        Rect place; // from the notice's corner
    };
    struct Notice
    {
        std::u16string text;
        std::vector<Piece> pieces;
        int32_t id = 0, key = 0, server = 0;
        uint8_t kind = kCharacterId;
        float left = 0;
        bool leaving = false;
    };

    static std::vector<Piece> LayOut(const std::u16string& text);
    Rect GetPlace() const; // of the shown one

    std::array<std::optional<Notice>, kSlots> notices;
    std::optional<size_t> shown;
    size_t next = 0;
    uint32_t clock = 0; // of its last step
    std::shared_ptr<platform::gpu::Texture> panel;
    Lives ofHero{ LivesFor::Hero, notices, shown };
};
