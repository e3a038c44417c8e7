// The cube: the thing in its middle may become one of the eight around it, and a light runs round until it rests on
// the one. What the window is called and looks like depends on the cube.
#pragma once

#include "game/item/ItemEntry.h"
#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>
#include <map>
#include <string>
#include <vector>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;
struct CubeEnd;
struct CubeFound;

class CFCubeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 765 };
    enum Mode : int32_t
    {
        kCarriedCube,
        kHomeTree,
    };

    const DialogLayout& Layout() const override;
    void Action() override;

    static void OpenWith(const ItemEntry& cube, Mode mode); // nothing while the light runs
    void OnAutoSearchAnswer(const CubeFound& found);
    void StartLight(const cltItem& newResult);
    void OnResultAnswer(const CubeEnd& end);
    bool IsBusy() const;

private:
    static constexpr int32_t kSections = 8;

    void OnCreate() override;
    void OnDestroy() override;
    void LoadLooks();
    void SetCube(const ItemEntry& newCube, Mode newMode);
    void AutoSearch();
    void Turn();
    bool IsResult(const cltItem& chance) const;
    void TakeResult();
    void Leave();
    void ShowHelp();
    void ShowEffect(int32_t number);

    CDUIColorStatic *title, *explanation, *subtitle;
    std::array<CDUIImageStatic*, 2> backs;
    CDUIButton *search, *turn, *leave, *help;
    std::array<CDUIImageStatic*, kSections> lights;
    std::array<CDUIListView*, kSections> sections;
    CDUIListView* middle;
    std::array<CDUIImageStatic*, 2> decorations;

    using ByCube = std::map<int32_t, int32_t>; // interface texts
    using Pictures = std::map<int32_t, std::u16string>;
    ByCube titles, subtitles, guides, searchTexts, turnTexts, resultTitles;
    Pictures backPictures[2], sectionPictures;
    std::vector<std::u16string> effectFiles;
    DialogModelSet effects;

    ItemEntry cube, found;
    PickedItem carriedCube, foundItem; // where they are by now
    std::array<cltItem, kSections> chances;
    cltItem result;
    Mode mode = kCarriedCube;
    bool isLit = false;
    int32_t lit = 0;
    uint32_t lastStep = 0, stepMs = 0, lightStart = 0, lightMs = 0;
};
