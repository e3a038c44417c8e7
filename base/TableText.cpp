/*
 * Loads a table file into one UTF-16 buffer, or copies a given text there, and puts a guard behind
 * it. Load maps the path, reads the raw bytes straight into the character buffer and decodes them
 * in place; then it either narrows the range to the text or converts 8-bit text through Set.
 * Buffers pass through one spare per thread: a destroyed text leaves its memory there if it is the
 * larger, and Allocate tries that spare before the heap.
 */
#include "base/TableText.h"

#include "base/DataFile.h"
#include "base/NationPath.h"
#include "core/Log.h"
#include "platform/CodePage.h"
#include "platform/File.h"

#include <algorithm>
#include <utility>

static constexpr char16_t kGuard[] = { u'\r', u'\n', 0, 0 };

struct SpareText
{
    std::unique_ptr<char16_t[]> text;
    size_t capacity = 0;
};
static thread_local SpareText spare;

void TableText::Release()
{
    // The spare never shrinks here: a smaller buffer stays with its owner, to be swapped or freed
    // there.
    if (capacity <= spare.capacity)
        return;
    spare.text = std::move(text);
    spare.capacity = std::exchange(capacity, 0);
}

void TableText::FreeSpare() { spare = {}; }

void TableText::Allocate(size_t units)
{
    const size_t needed = units + std::size(kGuard);
    if (needed > capacity)
    {
        Release();
        std::swap(text, spare.text);
        std::swap(capacity, spare.capacity);
    }
    if (needed > capacity)
    {
        text.reset();                     // first, so that both never exist together
        text.reset(new char16_t[needed]); // not cleared: it is written at once
        capacity = needed;
    }
    start = 0;
    end = units;
    std::ranges::copy(kGuard, text.get() + units);
}

void TableText::Set(std::u16string_view source)
{
    Allocate(source.size());
    std::ranges::copy(source, text.get());
}

bool TableText::Load(std::u16string_view path, Form form, std::u16string_view language)
{
    std::u16string mapped;
    const int32_t code =
        language.empty() ? MapNationPathW(path, mapped) : MapNationPathForLanguageW(path, mapped, language);
    platform::File file(mapped, platform::OpenMode::Read);
    if (!file.IsOpen())
        return false;

    const int64_t size = file.Size();
    if (size < 0 || size > int64_t(kMaxBytes))
    {
        LogError("%s: %I64d bytes are too many for a table", path, size);
        return false;
    }
    // Rounded up to whole characters: 5 bytes without a header get 3 units, and end becomes 2
    // below, where the guard overwrites the odd byte.
    Allocate(size_t(size + 1) / 2);
    if (file.Read(text.get(), size_t(size)) != size)
    {
        LogError("%s: cannot be read to its end", path);
        end = 0;
        return false;
    }

    const int32_t header = DataFileDecodeStep(code, text.get(), int32_t(size), true);
    if (!header && HasContainerMark(text.get(), size_t(size)))
    {
        LogError("%s: cut, damaged or of another edition", path);
        end = 0;
        return false;
    }
    const size_t plain = size_t(size) - size_t(header);
    const auto* bytes = reinterpret_cast<const unsigned char*>(text.get());
    const bool marked = plain >= 2 && bytes[0] == 0xFF && bytes[1] == 0xFE;
    if (form == Form::Marked && !marked)
    {
        const bool utf8 = plain >= 3 && bytes[0] == 0xEF && bytes[1] == 0xBB && bytes[2] == 0xBF;
        if (utf8 || (plain >= 2 && bytes[0] == 0xFE && bytes[1] == 0xFF))
        {
            LogError("%s: neither UTF-16LE nor 8-bit text", path);
            end = 0;
            return false;
        }
        // 8-bit text can need a unit for each byte, twice the room it was read into, so Set may
        // replace the buffer. The bytes are converted before that.
        Set(platform::FromCodePage({ reinterpret_cast<const char*>(bytes), plain }));
        return true;
    }

    if (plain % 2)
        LogWarning("%s: half a character at its end; was the file cut?", path);
    // Steps over the mark, which is there: a Marked text without it has returned above.
    start = form == Form::Marked ? 1 : 0;
    end = plain / 2;
    std::ranges::copy(kGuard, text.get() + end);
    return true;
}
