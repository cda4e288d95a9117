using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>
/// The window in which the player buys upgrades with techpoints. The first click selects an upgrade, the second one buys its next
/// level.
/// </summary>
public sealed partial class UpgradesViewScript : WindowViewScript, UpgradesView
{
    public const string TutorialFlag = "Upgrades.Tutorial";

    public Template upgradeButtonTemplate = null!, tooltipTemplate = null!, confirmTooltipTemplate = null!, messageTooltipTemplate = null!;
    public Template? particleEffectTemplate;
    public CurrencyViewScript techpoints = null!;
    public UpgradesLayoutHelperScript canvas = null!;

    /// <summary>Has an <see cref="UpgradesDependencies"/>.</summary>
    public SceneObject dependenciesObject = null!;

    /// <summary>Has another one. It draws the same lines once more, wider and below the others: the pipes around them.</summary>
    public SceneObject? pipesObject;

    /// <summary>Everything that moves together with the tree.</summary>
    public RectTransform content = null!;

    /// <summary>
    /// The tree scrolls when the selected upgrade is beyond the left or right reference. Beyond the middle one, its tooltip is on the
    /// left.
    /// </summary>
    public SceneObject refLeft = null!, refMiddle = null!, refRight = null!;

    public SceneObject windowTransitionObject = null!;
    public Button closeButton = null!, respecButton = null!;

    private const float BurstDepth = 10;
    private const float UnlockDelay = 0.35f; // until the lines to what depends on it are lit
    [NameOf("message")] private const string Tutorial = "TUTORIAL_UPGRADES";
    [NameOf("question")] private const string ResetQuestion = "RESET_UPGRADES";

    private readonly Dictionary<string, UpgradesSkillTreeButtonScript> upgradeTreeButtons = [];
    private List<UpgradeInfo> upgrades = null!;
    private UpgradesManager upgradesManager = null!;
    private UpgradesDependencies dependencies = null!;
    private UpgradesDependencies? pipes;
    private ConfirmDialogScript confirmTooltipScript = null!;
    private WindowTransition? windowTransition;
    private UpgradesSkillTreeButtonScript? selectedUpgradeButton;
    private float arrangedWidth;

    private static GameManager Game => GameManager.GetInstance();

    public void Open()
    {
        upgradesManager.RefreshUpgrades(); // the savegame or the language may have changed
        OpenWindow();
        UnselectAllUpgradeTreeButtons();
        ArrangeTree();
        CreateDependencies();
        if (Exists(windowTransition)) windowTransition.Open(_ => FirstVisit.Explain(this, TutorialFlag, messageTooltipTemplate, Tutorial));
        UpdateAll();
    }

    public override void Close()
    {
        UnselectAllUpgradeTreeButtons();
        if (Exists(windowTransition)) windowTransition.Close(_ => HideWindow());
        else HideWindow();
        Game.GetSavegames().SaveSavegame();
    }

    public override void HandleBackButton()
    {
        if (!confirmTooltipScript.IsOpen) Close();
    }

    public void OnResetClick() =>
        confirmTooltipScript.Show(ConfirmDialogData.GetConfirmTooltipData(ResetQuestion, []), _ => ResetUpgrades(), null, null);

    /// <summary>Templates can call this, for example from a button behind the tree.</summary>
    public void UnselectSelectedUpgrade()
    {
        if (selectedUpgradeButton == null) return;
        HideTooltip();
        selectedUpgradeButton.SetSelected(false);
        selectedUpgradeButton = null;
    }

    protected override void OnCreate()
    {
        windowTransition = windowTransitionObject.Get<WindowTransition>();
        dependencies = dependenciesObject.Get<UpgradesDependencies>()!;
        if (pipesObject != null) pipes = pipesObject.Get<UpgradesDependencies>();
        CreateTooltip();
        confirmTooltipScript = confirmTooltipTemplate.Instantiate().GetInChildren<ConfirmDialogScript>(includeInactive: true)!;
        confirmTooltipScript.Object.SetActive(false);
        upgradesManager = Game.GetUpgradesManager();
        upgrades = [.. upgradesManager.GetUpgrades().Values];
        CreateSkillTree();
        techpoints.Configure(Game.GetCurrency(), CurrencyType.Techpoints);
        closeButton.Clicked.Add(Close);
        respecButton.Clicked.Add(OnResetClick);
    }

    // The player can resize the window at any time.
    protected override void OnLateFrame()
    {
        if (!IsOpen() || content.Width == arrangedWidth) return;
        HideTooltip();
        ArrangeTree();
        UpdateUpgradeLocks();
    }

    private void CreateSkillTree()
    {
        canvas.Init(upgrades);
        foreach (var upgrade in upgrades)
        {
            if (upgrade.column < 0 && upgrade.row < 0) continue; // it has no place in the tree
            var made = upgradeButtonTemplate.Instantiate();
            canvas.AddButton(upgrade, made);
            var button = made.Get<UpgradesSkillTreeButtonScript>()!;
            button.Configure(upgrade);
            button.SetSelected(false);
            button.EventClick.Add(_ => HandleUpgradeSkillTreeButton(button));
            TellOfPointer(button);
            upgradeTreeButtons.Add(upgrade.key, button);
        }
    }

    /// <summary>Lines depend on the positions of their ends, so the layout of the tree has to be calculated first.</summary>
    private void ArrangeTree()
    {
        arrangedWidth = content.Width;
        canvas.Arrange();
        dependencies.Arrange();
        if (Exists(pipes)) pipes.Arrange();
    }

    private void CreateDependencies()
    {
        foreach (var upgrade in upgrades)
            foreach (var needed in upgrade.dependencies ?? [])
            {
                var (from, to) = (upgradeTreeButtons[needed], upgradeTreeButtons[upgrade.key]);
                dependencies.AddDependency(from, to);
                if (Exists(pipes)) pipes.AddDependency(from, to);
            }
    }

    private void HandleUpgradeSkillTreeButton(UpgradesSkillTreeButtonScript button)
    {
        if (button.IsSelected() && button == selectedUpgradeButton && button.CanBeConfirmed())
        {
            Buy(button);
            return;
        }

        UnselectAllUpgradeTreeButtons(button);
        button.SetSelected(true);
        selectedUpgradeButton = button;
        ShowTooltip(button);
        button.SoundSelected.Play(Transform);
        UpdateRespecButton();
    }

    private void Buy(UpgradesSkillTreeButtonScript button)
    {
        UnselectAllUpgradeTreeButtons();
        var locked = upgradeTreeButtons.Values.Where(static other => other.IsLocked).ToList();
        if (upgradesManager.LevelUp(button.UpgradeInfo!)) Celebrate(button);
        Game.GetSavegames().SaveSavegame();
        UpdateAll();
        foreach (var unlocked in locked.Where(static other => !other.IsLocked)) Work.Call(unlocked, UnlockDelay, unlocked.Celebrate);
        if (button.UpgradeInfo!.level < button.UpgradeInfo.maxLevel) showTooltipTweenId = Work.Call(this, NextLevelDelay, ShowTooltip);
    }

    private void Celebrate(UpgradesSkillTreeButtonScript button)
    {
        button.SoundBought.Play(Transform);
        button.Celebrate();
        GenericParticleEffect.Burst(particleEffectTemplate, button.Transform, button.Transform.Position + new Vector3(0, 0, BurstDepth));
        button.PlaySpecialSound();
    }

    private void ResetUpgrades()
    {
        upgradesManager.ResetUpgrades();
        upgradesManager.RefreshUpgrades();
        UnselectAllUpgradeTreeButtons();
        UpdateAll();
        Game.GetSavegames().SaveSavegame();
    }

    /// <param name="next">If this is the upgrade in the tooltip, the tooltip stays open.</param>
    private void UnselectAllUpgradeTreeButtons(UpgradesSkillTreeButtonScript? next = null)
    {
        if (next == null || next != explained) HideTooltip();
        foreach (var button in upgradeTreeButtons.Values)
            if (button.IsSelected()) button.SetSelected(false);
    }

    private void UpdateAll()
    {
        UpdateUpgradesState();
        UpdateRespecButton();
    }

    private void UpdateUpgradesState()
    {
        foreach (var button in upgradeTreeButtons.Values) button.UpdateState();
        UpdateUpgradeLocks();
    }

    private void UpdateUpgradeLocks()
    {
        foreach (var button in upgradeTreeButtons.Values) button.SetLocked(upgradesManager.IsUpgradeLocked(button.UpgradeInfo!));
    }

    private void UpdateRespecButton() => respecButton.Interactable = upgradesManager.IsAnyUpgradeBought();
}
