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
[Requires(typeof(SkinButton))]
public sealed class UpgradesSkillTreeButtonScript : SelectableButtonScript
{
    public LevelsOfUpgradesSkillTreeButtonScript skillLevel = null!;
    public Image icon = null!;

    /// <summary>Fills the frame with the color of <see cref="FaceTone"/>.</summary>
    public Image face = null!;

    /// <summary>The background of the next level's price.</summary>
    public Image costImage = null!;
    public Label costText = null!;

    /// <summary>A padlock, shown while the upgrade is locked.</summary>
    public Image disableCostImage = null!;

    /// <summary>A tick, shown once there is nothing more to buy.</summary>
    public Image completeImage = null!;

    /// <summary>Shown on the selected upgrade, because the next click buys it.</summary>
    public Image confirmationImage = null!;

    /// <summary>The colors of the frame while the upgrade is locked, and from then on.</summary>
    public Tone borderLowBright = Tone.Grey, borderHighBright = Tone.Blue;

    public Color disableCostTextColor = Color.FromHex(0x8794bd), notEnoughMoneyCostTextColor = Color.FromHex(0xff8c78), costTextNormalColor = Color.White;
    public Color disabledIconColor = Color.FromHex(0xa9b1c8);

    /// <summary>The points where lines start and end.</summary>
    public SceneObject connectorTop = null!, connectorBottom = null!, connectorLeft = null!, connectorRight = null!;

    /// <summary>The lines to the upgrades that depend on this one.</summary>
    [NotAuthored] public List<DependencyLine> dependantLines = [];

    private const float LockedPlate = 0.5f;

    private UpgradesManager upgradesManager = null!; // set in OnEnable
    private AudioHandlerSoundGroup? selectSound;
    private bool locked, disabled;

    public UpgradeInfo? UpgradeInfo { get; private set; }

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

    protected override void OnEnable() => upgradesManager = GameManager.GetInstance().GetUpgradesManager();

    private void ShowIcon(bool disabled) => icon.Color = disabled ? disabledIconColor : Color.White;

    private void UpdateSpritesState()
    {
        Get<SkinButton>()!.Show(locked ? borderLowBright : borderHighBright);
        face.Sprite = Skin.Bar(FaceTone);
        completeImage.Object.SetActive(IsComplete && !locked);
        ShowIcon(disabled: locked);
        disableCostImage.Object.SetActive(locked);
        costImage.Alpha = locked ? LockedPlate : 1;
        costText.Color = locked ? disableCostTextColor : disabled ? notEnoughMoneyCostTextColor : costTextNormalColor;
    }
}
