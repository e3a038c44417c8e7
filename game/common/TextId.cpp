#include "game/common/TextId.h"

#include "game/common/Texts.h"

const char16_t* TextId::Get() const { return words ? words : table < 0 ? u"" : GetText(id, table); }
