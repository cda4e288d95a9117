using Quellmarch.App;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The panels over the map. They slide out when something else needs the room, and open the windows that have a button here.</summary>
public sealed class HudViewScript : Component, HudView
{
    public HudPanel topPanel = null!, bottomPanel = null!, currencyPanel = null!;
    public Template messageTooltipTemplate = null!;
    public Button settingsButton = null!;
    public CurrencyViewScript creditsView = null!, techpointsView = null!;

    /// <summary>The name of the planet, and how many stars its stages have brought of all that they could.</summary>
    public LocalizedUITextScript planetName = null!;
    public Label starsWon = null!;

    private SettingsView? settingsView;
    private MapPanAndZoom? cameraPanZoom;
    private MessageTooltipScript? messageTooltipScript;

    public Event<HudView> EventShow { get; } = new();
    public Event<HudView> EventHide { get; } = new();

    public bool IsBottomHudVisible => bottomPanel.IsVisible;
    public bool IsCurrencyPanelVisible => currencyPanel.IsVisible;

    /// <summary>Only now: the windows have been hidden without the panels coming in for it.</summary>
    public void Configure(SettingsViewScript settings, DifficultySelectionView difficulty)
    {
        settingsView = settings;
        difficulty.EventWindowOpen.Add(_ => MakeRoom()); // who has opened it brings the panels back
        settings.EventWindowOpen.Add(_ => MakeRoom());
        settings.EventWindowClosed.Add(_ =>
        {
            Show();
            CameraControlTurnOn();
        });
    }

    public void ConfigureCurrency(Currency currency)
    {
        creditsView.Configure(currency, CurrencyType.Credits);
        techpointsView.Configure(currency, CurrencyType.Techpoints);
    }

    public void Show()
    {
        HideInstantly();
        ShowCurrencyPanel();
        topPanel.SlideIn();
        var elements = new List<LevelSelectHudElement>();
        bottomPanel.Object.GetAllInChildren(elements, includeInactive: true);
        elements.ForEach(static element => element.OnShowStarted());
        bottomPanel.SlideIn();
        EventShow.Raise(this);
    }

    public void Hide()
    {
        HideCurrencyPanel();
        topPanel.SlideOut();
        bottomPanel.SlideOut();
        EventHide.Raise(this);
    }

    public void HideInstantly()
    {
        topPanel.PutAway();
        bottomPanel.PutAway();
        currencyPanel.PutAway();
    }

    public void RegisterCallbacks(Action<HudView> shown, Action<HudView> hidden)
    {
        EventShow.Add(shown);
        EventHide.Add(hidden);
    }

    /// <summary>What was earned is counted up once the panel is there.</summary>
    public void ShowCurrencyPanel() => currencyPanel.SlideIn(() => SetCurrencyVisible(true));

    public void HideCurrencyPanel()
    {
        SetCurrencyVisible(false);
        currencyPanel.SlideOut();
    }

    public void ShowPlanet(PlanetInfo planet, PlanetStars stars)
    {
        planetName.SetLocalizedKey(planet.nameLocalizationKey);
        starsWon.Text = $"{stars.Won}/{stars.All}";
    }

    public void ShowTooltip(MessageTooltipData data)
    {
        if (messageTooltipScript == null)
        {
            messageTooltipScript = messageTooltipTemplate.Instantiate().GetInChildren<MessageTooltipScript>(includeInactive: true)!;
            messageTooltipScript.EventClosed.Add(_ => CameraControlTurnOn());
        }

        CameraControlTurnOff();
        messageTooltipScript.Show(data);
    }

    public void OpenSettings()
    {
        if (Input.Touches.Count <= 1 && Exists(settingsView)) settingsView.Open();
    }

    public void CameraControlTurnOn() => SetCameraControl(true);

    public void CameraControlTurnOff() => SetCameraControl(false);

    protected override void OnCreate() => settingsButton.Clicked.Add(OpenSettings);

    protected override void OnStart() => cameraPanZoom = SceneObject.FindFirst<MapPanAndZoom>();

    private void MakeRoom()
    {
        Hide();
        CameraControlTurnOff();
    }

    private void SetCurrencyVisible(bool isVisible)
    {
        creditsView.SetVisible(isVisible);
        techpointsView.SetVisible(isVisible);
    }

    private void SetCameraControl(bool works)
    {
        if (cameraPanZoom != null) cameraPanZoom.Enabled = works;
    }
}
