#include "dialogs/community/PostMarks.h"

#include "game/cltClient.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIListBoxItem.h"
#include "ui/cltDUIManager.h"

void MarkPost(CDUIListBoxItem& row, int32_t column, int32_t picture)
{
    constexpr int32_t size = 16;
    const int32_t texture =
        pclClient->GetDUIManager()->GetResourceManager()->AddTexture(u"DUI/Image/PostOfficeIcon_16X16_00_000.tga");
    row.SetColumnIcon(column, texture, picture, 0, size, size);
}

void MarkPost(CDUIListBoxItem& row, int32_t column, int32_t kind, bool hasItem, bool hasMoney)
{
    constexpr int32_t words = 2, money = 3, thing = 4, special = 5;
    MarkPost(row, column, IsSpecialPost(kind) ? special : hasItem ? thing : hasMoney ? money : words);
    if (hasItem && hasMoney && !IsSpecialPost(kind))
        MarkPost(row, column + 1, money);
}
