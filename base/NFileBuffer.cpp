/*
 * Reads a whole file into a string; a failed load also drops what an earlier one had brought.
 */
#include "base/NFileBuffer.h"

#include "platform/CodePage.h"
#include "platform/File.h"

bool NFileBuffer::LoadA(std::string_view path) { return LoadW(platform::FromCodePage(path)); }

bool NFileBuffer::LoadW(std::u16string_view path)
{
    auto loaded = platform::ReadFile(path);
    data = loaded ? std::move(*loaded) : std::string();
    return loaded.has_value();
}
