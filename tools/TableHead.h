// The lines that people have written over a table's data; a new table gets the one that its readers need.
#pragma once

#include <string>
#include <string_view>

std::u16string ReadTableHead(std::u16string_view path); // each with its line end
