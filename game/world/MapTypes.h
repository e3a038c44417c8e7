// A map type names the folder and the stem of a map's files: "MAP_TYPE_SAMPLE1" is number 1 and lies in nmap\sample1.
#pragma once

#include <cstdint>

void LoadMapTypes();
const char* GetMapTypeName(int32_t type);           // null when unknown
int32_t FindMapTypeIndexByKey(const char16_t* key); // 0 for "NULL" and when unknown
int32_t FindMapTypeIndexByName(const char* name);   // likewise, and for "0"
