// Files of the game that may have to be fetched before they are read. Without a requester, all there are lie on the
// disk already.
#pragma once

#include <string>

using FileRequester = void (*)(const std::string& path); // returns when the file is there, or cannot be had

void SetFileRequester(FileRequester requester);
void RequestFile(const std::string& path);
void RequestResourceFiles(const std::string& name); // all that belong to a character's model, preset, effect …
