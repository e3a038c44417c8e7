// An emoticon in a line of text: one picture, or five that follow each other.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string_view>

class CDUIDialogResourceManager;
struct CDUIElement;

class EmoticonFrames
{
public:
    static constexpr size_t kCodeLength = 6; // "{E105}"
    static constexpr size_t kFrames = 5;
    static bool IsCode(std::u16string_view text);

    // False when the table does not know the code.
    bool Set(const CDUIDialogResourceManager* manager, std::u16string_view code);
    void SetSpeed(float factor);
    bool Show(CDUIDialogResourceManager& manager, CDUIElement& element) const; // puts the picture of now on the element

private:
    int32_t FrameOfNow() const;

    int32_t sheet = -1, cell = 0;
    int32_t durations[kFrames] = {}; // milliseconds; of a still picture 0
};
