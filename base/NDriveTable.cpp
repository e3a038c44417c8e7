/*
 * Presents the disk space as drive C, a snapshot that stays as it was until the next Refresh.
 */
#include "base/NDriveTable.h"

#include "base/ComputerInfo.h"
#include "core/Case.h"
#include "platform/Machine.h"

static std::u16string SizeText(uint64_t bytes)
{
    char16_t text[32];
    FormatByteSize(text, bytes, 5);
    return text;
}

void NDriveTable::Refresh()
{
    const platform::DiskSpace space = platform::ReadDiskSpace();
    drive =
        Drive{ u'C', SizeText(space.total), SizeText(space.available), u"로컬 디스크", space.total, space.available };
}

const NDriveTable::Drive* NDriveTable::GetDrive(char16_t letter) const
{
    // Null before the first Refresh. The pointer leads into the table, so a later Refresh changes
    // what it shows.
    return drive && LowerCase(letter) == u'c' ? &*drive : nullptr;
}
