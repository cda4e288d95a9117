using System.Globalization;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>An upgrade in its tree. It shows at a glance whether it is closed, open or owned, how far, and whether the next level can be paid.</summary>
[Requires(typeof(SkinButton))]
public sealed class UpgradesSkillTreeButtonScript : SelectableButtonScript
{
    public LevelsOfUpgradesSkillTreeButtonScript skillLevel = null!;
    public Image icon = null!;

    /// <summary>The price of the next level, on its plate.</summary>
    public Image costImage = null!;
    public Label costText = null!;

    /// <summary>A padlock while it is closed.</summary>
    public Image disableCostImage = null!;

    /// <summary>On the chosen one: the next click buys.</summary>
    public Image confirmationImage = null!;

    /// <summary>Of the button while it is closed, open, and owned.</summary>
    public Tone borderLowBright = Tone.Grey, borderHighBright = Tone.Green, borderOwned = Tone.Blue;

    public Color disableCostTextColor = Color.FromHex(0x8794bd), notEnoughMoneyCostTextColor = Color.FromHex(0xff8c78), costTextNormalColor = Color.White;
    public Color disabledIconColor = Color.FromHex(0xa9b1c8);

    /// <summary>Where lines begin and end.</summary>
    public SceneObject connectorTop = null!, connectorBottom = null!, connectorLeft = null!, connectorRight = null!;

    /// <summary>To those that need this one.</summary>
    [NotAuthored] public List<DependencyLine> dependantLines = [];

    private const float LockedPlate = 0.5f;

    private UpgradesManager upgradesManager = null!; // set in OnEnable
    private AudioHandlerSoundGroup? selectSound;
    private bool locked, disabled;

    public UpgradeInfo? UpgradeInfo { get; private set; }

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

    /// <param name="isDisabled">The next level can't be bought now.</param>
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
        confirmationImage.Object.SetActive(!locked && UpgradeInfo is { } upgrade && upgrade.level < upgrade.maxLevel);
        confirmationImage.Greyed = !CanBeConfirmed();
    }

    public override void Unselect()
    {
        ShowSelected(false);
        confirmationImage.Object.SetActive(false);
    }

    /// <summary>The next click buys a level.</summary>
    public bool CanBeConfirmed() => UpgradeInfo is { } upgrade && !disabled && !locked && upgrade.level < upgrade.maxLevel;

    public void PlaySpecialSound() => selectSound?.Play(Transform);

    protected override void OnEnable() => upgradesManager = GameManager.GetInstance().GetUpgradesManager();

    private void UpdateSpritesState()
    {
        Get<SkinButton>()!.Show(locked ? borderLowBright : UpgradeInfo is { level: > 0 } ? borderOwned : borderHighBright);
        icon.Color = locked ? disabledIconColor : Color.White;
        disableCostImage.Object.SetActive(locked);
        costImage.Alpha = locked ? LockedPlate : 1;
        costText.Color = locked ? disableCostTextColor : disabled ? notEnoughMoneyCostTextColor : costTextNormalColor;
    }
}
