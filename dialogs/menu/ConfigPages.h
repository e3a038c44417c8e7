// The four pages of the options.
#pragma once

#include "dialogs/community/CDialogEmoticonInputInterface.h"
#include "dialogs/menu/ConfigPage.h"

#include <string>

// Declares the option pages on top of ConfigPage, which does the common work. A page hands over
// its table of boxes, and if it has any its sliders, through Boxes and Sliders, and the base calls
// these from OnCreate and Refresh. Controls outside the tables are members of the page, and the
// page's own Refresh is the place to bring them up to date.
class CFGraphicDlg : public ConfigPage
{
public:
    static constexpr WindowId kId{ 19 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    std::span<const OptionBox> Boxes() const override;
    std::span<const OptionSlider> Sliders() const override;
    void ChooseLevel(CDUIControl* button);
    void ChooseResolution();
    void ChooseFrameRate();
    void ChooseBattleFigures();
    void ChooseFieldFigures();
    void ChooseCapture();

    // Not covered by the tables: Refresh refills these lists, and the Choose methods read the
    // selection.
    CDUIComboBox *resolution, *frameRate, *battleFigures, *fieldFigures, *capture;
};

class CFSoundDlg : public ConfigPage
{
public:
    static constexpr WindowId kId{ 20 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    std::span<const OptionBox> Boxes() const override;
    std::span<const OptionSlider> Sliders() const override;
    void ChooseSpeakers();

    CDUIComboBox* speakers;
};

// Sliders is not overridden, so the base's empty span applies.
class CFSystemDlg : public ConfigPage, public CDialogEmoticonInputInterface
{
public:
    static constexpr WindowId kId{ 21 };

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void InsertEmoticon(const char16_t* code) override;

    void SetGreeting(const char16_t* text);
    void SendGreeting();
    void SendGreetingIfChanged();

private:
    void OnCreate() override;
    std::span<const OptionBox> Boxes() const override;
    void ShowEquipment();
    void OpenSecondPassword();
    void ToggleEmoticons();

    CDUIEditBox* greeting;
    CDUICheckBox* equipment;
    std::u16string lastGreeting; // as the server knows it
};

class CFConfigMasterDlg : public ConfigPage // for game masters
{
public:
    static constexpr WindowId kId{ 22 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void OnCreate() override;
    std::span<const OptionBox> Boxes() const override;
    void ChooseFrameRate();
    void ReloadFile();
    void SwitchSky();
    void SwitchWalks();
    void SwitchCameraWalk();
    void SwitchLoader();
    void SwitchCamera();

    // These boxes have no row in Boxes, so the base neither ticks them nor stores their change;
    // Refresh and the Switch methods do.
    CDUICheckBox *camera, *sky, *freeCamera, *walks, *loader;
    CDUIColorStatic* help;
    static inline bool isWalkOn = false; // the window may close meanwhile
    CDUIComboBox* frameRate;
};
