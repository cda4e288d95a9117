using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>The button of one of the player's powers. Clicking it arms the power, and the next click on the ground casts it there.</summary>
public partial class PowerViewScript : Component, SelectedObjectCheckInterface, AimedPower
{
    /// <summary>The count for a power without a limit.</summary>
    public const int Unlimited = -1;

    public InappsUICooldownScript? cooldownScript;
    public Image icon = null!;

    /// <summary>Closed while the power isn't available.</summary>
    public Image door = null!;

    [Plays("Opening", "Closing")] public StateAnimator? doorAnimator;
    public Image selectedImage = null!;
    public Image? highlight;

    /// <summary>The number of remaining uses, on the button's badge.</summary>
    public Label? countLabel;

    /// <summary>If true, the door stays closed after the last use.</summary>
    public bool closeOnConsumed;

    public Button button = null!;
    [NameOf("sound")] public string soundSelectName = "GuiButtonSelectedSound";
    [NameOf("sound")] public string soundNegativeName = "GuiButtonCantSelectSound";

    protected AudioHandlerSoundGroup soundSelect = null!, soundNegative = null!;

    [NameOf("text")] private const string NoEnergy = "POWER_NEEDS_ENERGY";

    private SpriteHandle iconOn, iconOff;
    private PowerController? power;
    private SavegamePowers? stock;
    private ArmyPlayerController? player;
    private string powerKey = "";
    private int count;
    private HotkeyViewElementScript? sign;
    private bool closed, isEquipped, wantsOpen, needsEnergy;
    private bool isDisabled; // true while it is cooling down, if no uses are left, or if it would be wasted

    /// <summary>Raised for each press that was accepted.</summary>
    public Event<PowerViewScript> EventPowerPressed { get; } = new();

    public Event EventPowerSelected { get; } = new();

    /// <summary>Raised when something else is selected, or nothing. Buttons that weren't armed raise it too.</summary>
    public Event EventPowerUnselected { get; } = new();

    public Event EventPowerExecuted { get; } = new();

    /// <summary>True while the power is armed.</summary>
    public bool IsSelected { get; private set; }

    /// <summary>True once a use has been taken from the player's stock in this battle.</summary>
    public bool HasSpentStock { get; private set; }

    /// <summary>What the player is told while a stage keeps the power shut.</summary>
    public string LockReason { get; set; } = LockReasons.NotNow;

    public ArmyPlayerController? Player
    {
        get
        {
            if (player == null) player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
            return player;
        }
    }

    /// <summary>Some battles get energy later.</summary>
    private bool IsUseless => needsEnergy && UniqueGameObjects.GetResourcesView() is { IsEnergyShown: false };

    private bool IsUsedUp => closeOnConsumed && count == 0;

    public PowerController? GetPower() => power;

    public string GetPowerKey() => powerKey;

    /// <summary>If there is a stock, each use is taken from it.</summary>
    public void Equip(InappConfigurationData data, int count = Unlimited, SavegamePowers? stock = null)
    {
        (iconOn, iconOff) = (NamedImage.Find(data.spriteEnabled), NamedImage.Find(data.spriteDisabled));
        (powerKey, isEquipped, this.count, this.stock) = (data.inappConfigurationKey, true, count, stock);
        needsEnergy = data.needsEnergy;
        Object.SetActive(true);
        power = new PowerControllerBase(data);
        icon.Sprite = iconOn;
        ShowCount();
        door.Object.SetActive(count == 0);
        selectedImage.Object.SetActive(IsSelected);
        if (cooldownScript != null) cooldownScript.SetAccumulator(power.Cooldown);
    }

    /// <summary>An empty slot is invisible.</summary>
    public void Unequip()
    {
        isEquipped = false;
        Object.SetActive(false);
    }

    public void IncreaseCount(int uses)
    {
        count += uses;
        ShowCount();
    }

    public virtual void Close()
    {
        if (!isEquipped) return;
        Unselect();
        (closed, wantsOpen) = (true, false);
        door.SetShut(doorAnimator, true);
    }

    /// <summary>Opens as soon as the power is ready. If no uses are left, it stays closed.</summary>
    public virtual void Open() => wantsOpen = isEquipped && !IsUsedUp;

    public void SetHighlighted(bool highlighted) => highlight.SetPulsing(highlighted);

    protected virtual void OnPowerReady() { }

    protected override void OnCreate()
    {
        soundSelect = new AudioHandlerSoundGroup(soundSelectName);
        soundNegative = new AudioHandlerSoundGroup(soundNegativeName);
        button.Clicked.Add(OnButtonPressed);
        sign = Get<HotkeyViewElementScript>();
        gameBackground = UniqueGameObjects.GetGameBackgroundTouch();
        screenTouch = SceneObject.FindFirst<ScreenTouchBehaviour>();
        blockedRegions = UniqueGameObjects.GetWorld() is { } world ? world.Get<PowerBlockedRegionsContainer>() : null;
        if (gameBackground != null) gameBackground.EventSelectedGameObjectChanged.Add(HandleSelectionChanged);
    }

    /// <summary>If an armed power were hidden, nothing else could be selected.</summary>
    protected override void OnDisable() => Unselect();

    protected override void OnDestroy()
    {
        if (gameBackground != null) gameBackground.EventSelectedGameObjectChanged.Remove(HandleSelectionChanged);
    }

    protected override void OnLateFrame()
    {
        if (power == null) return;
        power.Update(Time.Delta);
        var (wasDisabled, isUseless) = (isDisabled, IsUseless);
        isDisabled = !power.IsReady() || count == 0 || isUseless;
        icon.Sprite = isDisabled ? iconOff : iconOn;
        if (wasDisabled && !isDisabled) OnPowerReady();
        if (wantsOpen && !isDisabled) OpenDoor();
        if (sign != null) sign.obstacleKey = FindObstacle(isUseless);
    }

    private string FindObstacle(bool isUseless) =>
        isUseless ? NoEnergy
        : IsUsedUp ? ""
        : closed && !wantsOpen ? LockReason
        : !power!.Cooldown.IsFull() ? Refusals.NotCharged
        : power.IsAtLimit ? Refusals.AtLimit
        : "";

    private void OpenDoor()
    {
        wantsOpen = false;
        if (!closed) return;
        closed = false;
        door.SetShut(doorAnimator, false);
    }

    private void ShowCount()
    {
        if (countLabel == null) return;
        countLabel.Transform.Parent!.Object.SetActive(count != Unlimited);
        countLabel.SetLocalizedText($"{count}");
    }
}
