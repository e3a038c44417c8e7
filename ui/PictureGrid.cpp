/*
 * Fills a dialog with a grid's pictures, one image control per cell under consecutive ids, and
 * returns those that could be made. A cell whose control fails is skipped, so the result may be
 * shorter than the grid's count and its indexes need not be those of the cells.
 */
#include "ui/PictureGrid.h"

#include "ui/CDUIDialog.h"
#include "ui/CDUIImageStatic.h"

std::vector<CDUIImageStatic*> AddPictures(CDUIDialog& dialog, const PictureGrid& grid, const CDUIControl* front)
{
    std::vector<CDUIImageStatic*> pictures;
    int32_t above = 0; // controls that the new ones must pass
    // Counted from the top: with five controls and `front` at index 3 this gives 2. The number
    // holds for each later picture too, since the one before it already lies behind `front`.
    for (int32_t i = dialog.GetControlCount() - 1; front && i >= 0; i--)
    {
        above++;
        if (dialog.GetControl(i) == front)
            break;
    }
    for (int32_t i = 0; i < grid.count; i++)
    {
        const Point place = grid.PlaceOf(i);
        ControlTemplate values;
        values.id = grid.id + i;
        values.x = place.x;
        values.y = place.y;
        values.width = grid.size.width;
        values.height = grid.size.height;
        values.texture = grid.picture;
        values.textureRect = { 0, 0, grid.size.width, grid.size.height };
        CDUIImageStatic* const picture = dialog.AddImageStatic(values);
        if (!picture)
            continue;
        picture->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
        if (front)
            dialog.SendControlBackward(picture, above);
        pictures.push_back(picture);
    }
    return pictures;
}
