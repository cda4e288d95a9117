using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>
/// An upgrade in the tree. It shows whether it is locked, available or bought, its level, and whether the next level is affordable.
/// </summary>
[Requires(typeof(Button))]
public sealed class UpgradesSkillTreeButtonScript : SelectableButtonScript
{
    public LevelsOfUpgradesSkillTreeButtonScript skillLevel = null!;
    public Image icon = null!;

    /// <summary>The ground of the icon, in the color of <see cref="FaceTone"/>.</summary>
    public NamedImage face = null!;

    /// <summary>Light around the frame, shown while the next level can be bought.</summary>
    public SceneObject readyLight = null!;

    /// <summary>The background of the next level's price.</summary>
    public Image costImage = null!;
    public Label costText = null!;

    /// <summary>A padlock, shown while the upgrade is locked.</summary>
    public Image disableCostImage = null!;

    /// <summary>A tick in place of the price, shown once there is nothing more to buy.</summary>
    public Image completeImage = null!;

    /// <summary>Shown on the selected upgrade, because the next click buys it.</summary>
    public Image confirmationImage = null!;

    /// <summary>The frame while the upgrade is locked, and from then on.</summary>
    [NameOf("sprite")] public string borderLowBright = "upgrade_frame_locked", borderHighBright = "upgrade_frame";

    public Color disableCostTextColor = new(0.17f, 0.56f, 0.55f), notEnoughMoneyCostTextColor = new(0.17f, 0.56f, 0.55f);
    public Color costTextNormalColor = new(0.76f, 0.97f, 1);
    public Color disabledIconColor = Color.FromHex(0xdfe6ff).WithAlpha(0.8f);

    /// <summary>The points where lines start and end.</summary>
    public SceneObject connectorTop = null!, connectorBottom = null!, connectorLeft = null!, connectorRight = null!;

    /// <summary>The lines to the upgrades that depend on this one.</summary>
    [NotAuthored] public List<DependencyLine> dependantLines = [];

    private const string Face = "upgrade_face_", LockedFace = "upgrade_face_locked";
    private const float LockedPlate = 0.5f;
    private const float JumpSeconds = 0.4f, JumpScale = 1.25f;

    private UpgradesManager upgradesManager = null!; // set in OnEnable
    private AudioHandlerSoundGroup? selectSound;
    private bool locked, disabled;

    public UpgradeInfo? UpgradeInfo { get; private set; }

    public bool IsLocked => locked;

    /// <summary>Green if the next level can be bought now, blue if there is none, otherwise gray.</summary>
    public Tone FaceTone => CanBeConfirmed() ? Tone.Green : IsComplete && !locked ? Tone.Blue : Tone.Grey;

    private bool IsComplete => UpgradeInfo is { } upgrade && upgrade.level == upgrade.maxLevel;

    public void Configure(UpgradeInfo upgrade)
    {
        UpgradeInfo = upgrade;
        if (SharedViewDataScript.GetUpgradeViewData(upgrade.key) is { } view)
        {
            if (view.iconSprite != "") icon.Sprite = NamedImage.Find(view.iconSprite);
            if (view.soundName != "") selectSound = new AudioHandlerSoundGroup(view.soundName);
        }
        UpdateState();
    }

    public void UpdateState()
    {
        if (UpgradeInfo is not { } upgrade) return;
        costImage.Object.SetActive(upgrade.level < upgrade.maxLevel);
        costText.Text = upgrade.cost.ToString(CultureInfo.InvariantCulture);
        skillLevel.SetLevel(upgrade.level, upgrade.maxLevel);
        SetDisabled(upgrade.level < upgrade.maxLevel
            && (GameManager.GetInstance().GetCurrency().GetTechpoints() < upgrade.cost || upgradesManager.AreUpgradeDependenciesLocked(upgrade)));
    }

    /// <param name="isDisabled">Whether the next level can't be bought now.</param>
    public void SetDisabled(bool isDisabled)
    {
        disabled = isDisabled;
        UpdateSpritesState();
        confirmationImage.Object.SetActive(false);
    }

    public void SetLocked(bool isLocked)
    {
        locked = isLocked;
        UpdateSpritesState();
        foreach (var line in dependantLines)
            if (UpgradeInfo is { level: > 0 }) line.Activate();
            else line.Deactivate();
    }

    public override void Select()
    {
        ShowSelected(true);
        var hasNextLevel = UpgradeInfo is { } upgrade && upgrade.level < upgrade.maxLevel;
        confirmationImage.Object.SetActive(hasNextLevel && !locked);
        confirmationImage.Greyed = hasNextLevel && !CanBeConfirmed();
        ShowIcon(disabled: confirmationImage.Greyed);
    }

    public override void Unselect()
    {
        ShowSelected(false);
        ShowIcon(disabled: locked);
        confirmationImage.Object.SetActive(false);
    }

    /// <summary>Whether the next click buys a level.</summary>
    public bool CanBeConfirmed() => UpgradeInfo is { } upgrade && !disabled && !locked && upgrade.level < upgrade.maxLevel;

    public void PlaySpecialSound() => selectSound?.Play(Transform);

    /// <summary>Lights up and jumps, because it has just been bought or unlocked.</summary>
    public void Celebrate()
    {
        if (Get<ImageFlashEffect>() is ImageFlashEffect flash) flash.Flash();
        Tween.Scale(Object, 1, JumpSeconds).From(new Vector3(JumpScale, JumpScale, 1)).Ease(Easing.BackOut);
    }

    protected override void OnEnable() => upgradesManager = GameManager.GetInstance().GetUpgradesManager();

    private void ShowIcon(bool disabled) => (icon.Greyed, icon.Color) = (disabled, disabled ? disabledIconColor : Color.White);

    private void ShowFrame(string name)
    {
        var button = Get<Button>()!;
        Get<Image>()!.Sprite = NamedImage.Find(name);
        button.Hover.Sprite = NamedImage.Find(name + "_hover");
        (button.Pressed.Sprite, button.Pressed.ContentShift) = (NamedImage.Find(name + "_pressed"), new Vector2(0, -2));
    }

    private void UpdateSpritesState()
    {
        ShowFrame(locked ? borderLowBright : borderHighBright);
        face.Show(locked ? LockedFace : FaceTone switch { Tone.Green => Face + "green", Tone.Blue => Face + "blue", _ => Face + "grey" });
        readyLight.SetActive(CanBeConfirmed());
        completeImage.Object.SetActive(IsComplete && !locked);
        ShowIcon(disabled: locked);
        disableCostImage.Object.SetActive(locked);
        costImage.Alpha = locked ? LockedPlate : 1;
        costText.Color = locked ? disableCostTextColor : disabled ? notEnoughMoneyCostTextColor : costTextNormalColor;
    }
}
