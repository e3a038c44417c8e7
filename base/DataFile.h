// Data files may be stored wrapped, so that ordinary tools do not read them: as a scrambled container, whose header
// says "NCR", or as a model or picture with a disguised header. Who loads a file knows its format code:
//
//   1             container of the ordinary data files
//   2, 3, 4       disguised header of a NIF model, DDS texture, TGA picture
//   5 … 11        container of a national edition: ID, KR, JP, TH, EU, NA, KR
#pragma once

#include "base/FormatCodec.h"

#include <cstddef>
#include <cstdint>
#include <string_view>

// The step that every table reader takes: answers the header's length when the buffer holds a container that the code's
// codec can read, else 0. With `decode` the plain bytes then stand at the buffer's start, and are shorter by the
// header.
int32_t DataFileDecodeStep(int32_t code, void* buffer, int32_t length, bool decode);

// Data that the step leaves alone and that still has a container's mark is cut, damaged or another edition's.
bool HasContainerMark(const void* data, size_t length);

bool IsBufferOfFormat(const void* data, uint32_t length, int32_t code);
int32_t ProbeImageFormat(const void* data, uint32_t length); // 2, 3, 4, or 0 for a plain one
// In place. The decoded length is 0 for the disguises, which keep theirs.
bool DecodeBuffer(void* data, uint32_t length, int32_t code, uint32_t* decodedLength = nullptr);

bool IsFileOfFormat(std::u16string_view path, int32_t code);
int32_t ProbeFileFormat(std::u16string_view path); // 1..11, or 0
// Rewrites the file, or a copy of it, and keeps its time of the last change.
bool EncodeFile(std::u16string_view path, int32_t code, std::u16string_view copy = {});
bool DecodeFile(std::u16string_view path, int32_t code, std::u16string_view copy = {});

// As a container of code 1; false for data that already is one.
bool EncodeToFileA(std::string_view path, const void* data, uint32_t length);
bool EncodeToFileW(std::u16string_view path, const void* data, uint32_t length);
bool WriteNewFileA(std::string_view path, const void* data, uint32_t length);
bool WriteNewFileW(std::u16string_view path, const void* data, uint32_t length);
