// The common sheet, from which check boxes, lists, scroll bars and the like cut their parts. Other makers' sheets have
// only some of these where this client looks for them: plain ones take the place of the rest.
#pragma once

#include "platform/Image.h"

#include <string_view>

bool IsControlSheet(std::u16string_view path);
platform::Image CompleteControlSheet(platform::Image sheet); // one of kControlSheetSize is complete
