using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The panels on the map. They slide out when something else needs the space, and their buttons open the windows.</summary>
public sealed class HudViewScript : Component, HudView
{
    private const float TimeToLook = 4; // seconds, at a green planet

    public HudPanel topPanel = null!, bottomPanel = null!, currencyPanel = null!;
    public Template messageTooltipTemplate = null!;
    public Button heroRoomButton = null!, upgradesButton = null!, storeButton = null!, achievementsButton = null!, settingsButton = null!;
    public Button planetSelectionButton = null!, alternativeMissionsButton = null!;
    public CurrencyViewScript creditsView = null!, techpointsView = null!;

    /// <summary>The name of the planet and the number of its completed stages.</summary>
    public LocalizedUITextScript planetName = null!;
    public Label stagesWon = null!;

    [Authored, NameOf("sound")] private string campaingCompletedSoundName = "CampaingCompletedSound";

    private AlternativeModeController? modes;
    private MapPanAndZoom? cameraPanZoom;
    private MessageTooltipScript? messageTooltipScript;

    public Event<HudView> EventShow { get; } = new();
    public Event<HudView> EventHide { get; } = new();

    public bool IsBottomHudVisible => bottomPanel.IsVisible;
    public bool IsCurrencyPanelVisible => currencyPanel.IsVisible;

    /// <summary>The campaign is won, and the player hasn't been congratulated yet.</summary>
    public static bool IsCongratulationDue => GameManager.GetInstance().GetStagesManager().IsMainCampaignCompleted()
        && !GameManager.GetInstance().GetCurrentSavegame().GetBooleanSetting(SavegameConstants.CampaignCompletedMessage, false);

    public void Configure(MapRooms rooms, DifficultySelectionView difficulty)
    {
        difficulty.EventWindowOpen.Add(_ => MakeRoom()); // the caller brings the panels back
        Offer(heroRoomButton, rooms.HeroRoom, "HeroroomViewShown");
        Offer(upgradesButton, rooms.Upgrades, "UpgradesViewShown", silencesAlerts: true);
        Offer(storeButton, rooms.Store, "StoreViewShown", keepsCurrency: true, silencesAlerts: true);
        Offer(achievementsButton, rooms.Achievements, "AchievementsViewShown", silencesAlerts: true);
        Offer(settingsButton, rooms.Settings);
        if (rooms.PlanetSelection != null) Offer(planetSelectionButton, rooms.PlanetSelection); // without the picker, the button still shows the planet's name
        Offer(alternativeMissionsButton, rooms.AlternativeModes);
        rooms.Settings?.Make(); // the settings window also asks for the difficulty
        modes = rooms.AlternativeModes?.Make() as AlternativeModeController; // it knows whether its button is needed
    }

    public void ConfigureCurrency(Currency currency)
    {
        creditsView.Configure(currency, CurrencyType.Credits);
        techpointsView.Configure(currency, CurrencyType.Techpoints);
    }

    public void Show()
    {
        HideInstantly();
        Show(withCurrency: true);
    }

    public void Hide() => Hide(withCurrency: true);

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

    /// <summary>New earnings are counted up when the panel has appeared.</summary>
    public void ShowCurrencyPanel() => currencyPanel.SlideIn(() => SetCurrencyVisible(true));

    public void HideCurrencyPanel()
    {
        SetCurrencyVisible(false);
        currencyPanel.SlideOut();
    }

    public void ShowPlanet(PlanetInfo planet)
    {
        planetName.SetLocalizedKey(planet.nameLocalizationKey);
        stagesWon.Text = $"{planet.stagesCompleted}/{planet.stageCount}";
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

    /// <summary>For a scene that wants to say more about a new planet than the hint at the planet's name.</summary>
    public void ShowFirstWorldCompletedMessage() => ShowTooltip(MessageTooltipData.GetMessageTooltipData("PLANET_UNLOCKED", []));

    public void CameraControlTurnOn() => SetCameraControl(true);

    public void CameraControlTurnOff() => SetCameraControl(false);

    protected override void OnStart() => cameraPanZoom = SceneObject.FindFirst<MapPanAndZoom>();

    private void Show(bool withCurrency)
    {
        if (withCurrency) ShowCurrencyPanel();
        topPanel.SlideIn();
        if (modes != null) alternativeMissionsButton.Object.SetActive(modes.ExistMissionUnlocked());
        var elements = new List<LevelSelectHudElement>();
        bottomPanel.Object.GetAllInChildren(elements, includeInactive: true);
        elements.ForEach(static element => element.OnShowStarted());
        bottomPanel.SlideIn(() => Work.Start(this, CongratulateOnce()));
        EventShow.Raise(this);
    }

    private static bool IsTurningGreen() => SceneObject.FindFirst<SpreadingGround>() is { IsSpreading: true };

    /// <summary>Congratulates the player once, after the last stage of the last planet, and not before he has seen it turn green.</summary>
    private IEnumerator<Wait> CongratulateOnce()
    {
        if (!IsCongratulationDue) yield break;
        if (IsTurningGreen())
        {
            yield return Wait.While(IsTurningGreen);
            yield return Wait.Seconds(TimeToLook);
        }
        if (!IsCongratulationDue || !IsBottomHudVisible) yield break; // he has opened a window meanwhile: the panels come back after it
        GameManager.GetInstance().GetCurrentSavegame().SetBooleanSetting(SavegameConstants.CampaignCompletedMessage, true);
        ShowTooltip(MessageTooltipData.GetMessageTooltipData("CAMPAING_COMPLETED", []));
        SoundMixer.Play(campaingCompletedSoundName);
    }

    private void Hide(bool withCurrency)
    {
        if (withCurrency) HideCurrencyPanel();
        topPanel.SlideOut();
        bottomPanel.SlideOut();
        EventHide.Raise(this);
    }

    /// <param name="shownFlag">Set in the savegame when the player has opened the window.</param>
    /// <param name="keepsCurrency">Keeps the currency visible, because it can be spent in the window.</param>
    /// <param name="silencesAlerts">Hides the alerts after a visit, because the player may not want to buy anything.</param>
    private void Offer(Button button, MapRoom? room, string shownFlag = "", bool keepsCurrency = false, bool silencesAlerts = false)
    {
        if (room == null)
        {
            button.Object.SetActive(false);
            return;
        }

        button.Clicked.Add(() =>
        {
            if (Input.Touches.Count > 1) return;
            room.Open();
            if (silencesAlerts) SilenceAlerts(button);
        });
        room.Made.Add(window =>
        {
            window.EventWindowOpen.Add(_ =>
            {
                if (shownFlag.Length > 0) GameManager.GetInstance().GetCurrentSavegame().SetBooleanSetting(shownFlag, true);
                MakeRoom(!keepsCurrency);
            });
            window.EventWindowClosed.Add(_ =>
            {
                Show(!keepsCurrency);
                CameraControlTurnOn();
            });
        });
    }

    private static void SilenceAlerts(Button button)
    {
        var alerts = new List<LevelSelectionAlert>();
        button.Object.GetAllInChildren(alerts, includeInactive: true);
        alerts.ForEach(static alert => alert.Disable());
    }

    private void MakeRoom(bool ofCurrency = true)
    {
        Hide(ofCurrency);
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
