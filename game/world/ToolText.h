// Text files that tools of the edition write: six lines for people, then lines of which those with a slash are remarks.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

std::optional<std::vector<std::u16string>> ReadToolText(std::u16string_view path);  // without both; empty: no such file
std::vector<std::u16string> ReadToolList(const std::vector<std::u16string>& lines); // first words, to an empty line
