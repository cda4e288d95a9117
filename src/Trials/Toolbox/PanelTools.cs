using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;
using Quellmarch.Toolbox;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>The tools for buttons and panels.</summary>
internal sealed class PanelTools : PanelShow
{
    protected override void SetUp()
    {
        SetUpSwitches();
        SetUpOpeners();
        SetUpSizes();
        SetUpDevices();
        SetUpProgress();
    }

    private void SetUpSwitches()
    {
        Add<ToggleButtonScript>(cell =>
        {
            var toggle = AddButton(cell, "Switch").Object.Add<ToggleButtonScript>();
            toggle.imageOn = Widgets.Image(cell, Skin.Disc(Tone.Green), 90, 0, 30, 30);
            toggle.imageOff = Widgets.Image(cell, Skin.Disc(Tone.Red), 90, 0, 30, 30);
        });
        Add<TabViewScript>(cell =>
        {
            var tabs = cell.Object.Add<TabViewScript>();
            for (var i = 0; i < 3; i++)
            {
                var tab = Widgets.Button(cell, $"{i + 1}", Tone.Grey, i * 64 - 64, 0, 60, ButtonHeight);
                var selectable = tab.Object.Add<SelectableButtonScript>();
                selectable.defaultImage = Widgets.Image(tab, Skin.Disc(Tone.Blue), -20, 0, 14, 14);
                selectable.selectedImage = Widgets.Image(tab, Skin.Disc(Tone.Gold), -20, 0, 14, 14);
                selectable.selectedImage.Object.SetActive(false);
                tabs.buttons.Add(selectable);
                PressAgain(tab);
            }
        });
        Add<TwoStatesButton>("two_states_button", static o =>
        {
            var state = o.Get<TwoStatesButton>()!;
            var isOn = false;
            state.button.Clicked.Add(() => state.SetState(isOn = !isOn));
        });
        Add<SettingsButton>("settings_button", static o =>
        {
            var setting = o.Get<SettingsButton>()!;
            Work.Call(o, 1, static hidden => hidden.SetEnabled(false), setting);
            Work.Call(o, 2, static shown => shown.SetEnabled(true), setting);
        });
        Add<ToggleMusicScript>(cell => AddSwitch(cell, cell.Object.Add<ToggleMusicScript>().OnToggle));
        Add<ToggleSfxScript>(cell => AddSwitch(cell, cell.Object.Add<ToggleSfxScript>().OnToggle));
    }

    private void SetUpOpeners()
    {
        Add<ShowPanelButtonScript>(cell =>
        {
            var panel = Widgets.Label(cell, "The panel", 18, 90, 0, 100, 30).Object;
            panel.SetActive(false);
            AddButton(cell, "Open").Object.Add<ShowPanelButtonScript>().panel = panel;
        });
        Add<ConfirmProviderScript>(cell =>
        {
            var provider = cell.Object.Add<ConfirmProviderScript>();
            provider.confirmDialogTemplate = Assets.LoadTemplate("windows/confirm_dialog")!;
            var ask = Widgets.Button(cell, "Ask", Tone.Gold, -60, 0, ButtonWidth, ButtonHeight);
            ask.Clicked.Add(() => provider.GetGenericConfirmDialog());
        });
        Add<LevelSelectionLoadSceneButtonScript>(cell =>
        {
            var opener = cell.Object.Add<LevelSelectionLoadSceneButtonScript>();
            opener.sceneName = TrialsMenu.Name;
            Widgets.Button(cell, "All trials", Tone.Gold, -60, 0, ButtonWidth, ButtonHeight).Clicked.Add(opener.LoadLevel);
        });
        Add<KelvWebViewUni>(cell =>
        {
            var view = cell.Object.Add<KelvWebViewUni>();
            var note = Widgets.Label(cell, "", 14, 80, 0, 120, 30);
            AddButton(cell, "Web page").Clicked.Add(() =>
            {
                try { view.ShowWebView(() => note.Text = "closed"); }
                catch (NotImplementedException) { note.Text = "not on a desktop"; }
            });
        });
        Add<Precache>(cell =>
        {
            Widgets.Label(cell, "closes a window after a frame", 14, 0, 0, 240, 20);
            cell.Object.Add<Precache>().windowsToClose = [Widgets.Label(cell, "The window", 18, 0, 0, 200, 30).Object];
        });
        Add<ActivateWithDelayBehaviour>("delayed_label", static _ => { });
    }

    private void SetUpSizes()
    {
        Add<DynamicWidthTextUpdater>(cell =>
        {
            var text = Widgets.Label(cell, "A text that is too long for one line", 15, 0, 0, 10, 40);
            var width = cell.Object.Add<DynamicWidthTextUpdater>();
            (width.text, width.minWidthToadjust) = (text, 160);
        });
        Add<NumericLabelBehaviour>(cell =>
        {
            var number = Widgets.Label(cell, "", 16, 0, 0, 240, 30).Object.Add<NumericLabelBehaviour>();
            number.prefix = "seconds: ";
            Tween.Value(cell.Object, 0, 100, 100, seconds => number.setValue(MathF.Round(seconds, 1)));
        });
        Add<ScrollViewUpdateHeightScript>(cell =>
        {
            var frame = Widgets.Sliced(cell, Skin.Groove, 0, 0, 20, 20);
            var size = frame.Object.Add<ScrollViewUpdateHeightScript>();
            (size.child, size.extraSize) = (Widgets.Label(cell, "The frame fits", 16, 0, 0, 150, 24).Rect, new Vector2(10, 10));
        });
        Add<SetImageNativeSizeScript>(cell => Widgets.Image(cell, Skin.Get("glyph_next"), 0, 0, 5, 5).Object.Add<SetImageNativeSizeScript>());
        Add<CanvasScaleMatcherSpecialOffset>(cell =>
            Widgets.Label(cell, "Elsewhere in a wide window", 14, 0, 0, 220, 30).Object.Add<CanvasScaleMatcherSpecialOffset>().offset = new Vector2(30, 0));
        Add<LevelSelectWindowLineScript>(cell =>
        {
            Widgets.Label(cell, "A line below, unless it is wide", 14, 0, 8, 240, 20);
            var line = cell.Object.Add<LevelSelectWindowLineScript>();
            (line.lineImage, line.canvas) = (Widgets.Sliced(cell, Skin.Groove, 0, -10, 200, 6), cell.GetInParents<Canvas>(includeInactive: true)!);
        });
        Add<UpgradesViewScrollReferencesAdjusterScript>(cell =>
        {
            var ends = cell.Object.Add<UpgradesViewScrollReferencesAdjusterScript>();
            ends.leftRef = Widgets.Image(cell, Skin.Disc(Tone.Gold), -30, 0, 24, 24).Object;
            ends.rightRef = Widgets.Image(cell, Skin.Disc(Tone.Gold), 30, 0, 24, 24).Object;
            ends.newXposition = 90;
            Work.Call(ends, 1.5f, static wide => wide.AdjustScrollReferences(), ends);
        });
        Add<GuiLayerByZOrderScript>(cell =>
            Widgets.Image(cell, Skin.Disc(Tone.Violet), 0, 0, 30, 30).Object.Add<GuiLayerByZOrderScript>().layerName = GuiLayerName.QuickMenu);
        Add<CanvasHueCustomScript>(cell =>
        {
            var hue = cell.Object.Add<CanvasHueCustomScript>();
            hue.typeConfiguration = new CanvasHueConfigurationDataAsset
            {
                hueConfigurations = [new CanvasHueConfiguration(), new CanvasHueConfiguration { hue = 0.33f }, new CanvasHueConfiguration { hue = 0.66f }],
            };
            for (var i = 0; i < 3; i++)
                Widgets.Image(cell, Skin.Disc(Tone.Red), i * 44 - 44, 0, 36, 36).Object.Add<CanvasHueModifiableScript>().type = i;
        });
    }

    private void SetUpDevices()
    {
        Add<DisableObjectByPlatform>(cell =>
        {
            Widgets.Label(cell, "Desktop", 16, -60, 0, 100, 30).Object.Add<DisableObjectByPlatform>().setDisableOn = DisableObjectByPlatform.Platform.MOBILE;
            Widgets.Label(cell, "Phone", 16, 60, 0, 100, 30).Object.Add<DisableObjectByPlatform>().setDisableOn = DisableObjectByPlatform.Platform.STANDALONE;
        });
        Add<StandaloneGameObjectsActivation>(cell =>
        {
            var devices = cell.Object.Add<StandaloneGameObjectsActivation>();
            devices.standaloneObjects = [Widgets.Label(cell, "Mouse", 16, -60, 0, 100, 30).Object];
            devices.mobileObjects = [Widgets.Label(cell, "Fingers", 16, 60, 0, 100, 30).Object];
        });
        Add<DeactivateIfGooglePlay>(cell =>
        {
            Widgets.Label(cell, "Allowed everywhere", 16, 0, 8, 200, 20);
            Widgets.Label(cell, "Not everywhere", 16, 0, -12, 200, 20).Object.Add<DeactivateIfGooglePlay>();
        });
        Add<EnableObjectDependingOnConfigurationValue>(cell =>
        {
            Widgets.Label(cell, "Shown if a value says so", 16, 0, 0, 200, 20).Object.Add<EnableObjectDependingOnConfigurationValue>();
            Widgets.Label(cell, "no value", 13, 0, 0, 200, 20);
        });
    }

    private void SetUpProgress()
    {
        Add<DependencyScript>(cell =>
        {
            var line = cell.Object.Add<DependencyScript>();
            line.enabledImages = [Widgets.Sliced(cell, Skin.Bar(Tone.Gold), 0, 0, 180, 14)];
            line.disabledImages = [Widgets.Sliced(cell, Skin.Groove, 0, 0, 180, 14)];
            Work.Call(line, 1.5f, static lit => lit.SetEnabled(true), line);
            line.SetEnabled(false);
        });
        Add<DependencyScalableLineScript>(cell =>
        {
            var line = Widgets.Sliced(cell, Skin.Bar(Tone.Green), 0, 0, 10, 8).Object.Add<DependencyScalableLineScript>();
            Work.Call(line, 0.1f, () =>
            {
                var place = cell.Transform.Position.ToVector2();
                line.Configure(place - new Vector2(80, 15), place + new Vector2(80, 15), isStart: true, isEnd: true);
            });
        });
    }

    private void AddSwitch(RectTransform cell, Action<bool> toggle)
    {
        var isOn = true;
        var state = Widgets.Label(cell, "on", 16, 60, 0, 100, 30);
        AddButton(cell, "Switch").Clicked.Add(() =>
        {
            toggle(isOn = !isOn);
            state.Text = isOn ? "on" : "off";
        });
    }
}
