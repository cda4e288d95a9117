using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>
/// Opens the ring of buttons for the selected object, and binds its buttons to that object. Only the player's own objects have a ring, and
/// only while they are visible. With a mouse, squads are selected all the time, so their ring needs a double click, unless the player has
/// turned that off.
/// </summary>
public sealed class SelectedObjectQuickMenuScript : Component
{
    /// <summary>The number of the player whose objects have menus.</summary>
    public int player;

    public TowerQuickMenuManagerBehaviour towerQuickMenuManager = null!;
    public TowerHolderQuickMenuManagerScript towerHolderQuickMenuManager = null!;
    public QuickMenuManagerBehaviour refineryQuickMenuManager = null!;
    public QuickMenuManagerBehaviour? squadQuickMenuManager, heroQuickMenuManager;
    public DeployQuickMenuManagerBehaviour deployQuickMenuManager = null!;
    public GenericQuickMenuManagerBehaviour genericQuickMenuManager = null!;

    private QuickMenuManagerBehaviour[] single = []; // all menus except the deploy menus
    private GameBackgroundTouchBehaviour? gameBackground;
    private SceneObject? selectedObject;

    /// <summary>Raised when one of the menus is opened.</summary>
    public Event<QuickMenuManagerBehaviour> EventShowQuickMenu { get; } = new();

    public bool IsShowing() =>
        selectedObject != null && (deployQuickMenuManager.IsShowing() || Array.Exists(single, static menu => menu.IsShowing()));

    /// <summary>The place of the object with the open ring; null if there is none.</summary>
    public Vector2? FindPlace() => IsShowing() ? selectedObject!.Transform.Position.ToVector2() : null;

    public void Hide()
    {
        if (selectedObject == null) return;
        selectedObject = null;
        HideAll();
    }

    /// <summary>Undoes the last step in a menu: a first press, the choice of a family, or opening the menu. False if no menu is open.</summary>
    public bool StepBack()
    {
        if (!IsShowing()) return false;
        if (deployQuickMenuManager.StepBack() || Array.Exists(single, static menu => menu.IsShowing() && menu.QuickMenu.ForgetFirstPress())) return true;
        if (selectedObject!.Get<SquadBehaviour>() == null && gameBackground != null) gameBackground.UnselectObject();
        else Hide(); // the squad stays selected, so it can still be given orders
        return true;
    }

    /// <param name="isClick">Otherwise, a squad's ring stays closed.</param>
    public void CheckSelectedObject(SceneObject? selection, bool isDoubleTap, bool isClick = true)
    {
        selectedObject = selection;
        CheckVision();
        HideAll();
        if (selectedObject == null || !IsOwn(selectedObject) || selectedObject.GetInChildren<QuickMenuManagerBehaviour>() != null) return;

        if (selectedObject.Get<TowerScript>() is { } tower && IsAlive(tower.GetHealth())) ShowFor(tower);
        if (selectedObject.Get<TowerHolderScript>() is { } holder && !holder.IsBlocked) ShowFor(holder);
        if (selectedObject.Get<SquadBehaviour>() is { } squad && isClick && (isDoubleTap || !NeedsDoubleTap(squad))) ShowFor(squad);
        var refinery = selectedObject.Get<CheckpointArmyStructureScript>();
        if (refinery != null && IsAlive(refinery.Get<HealthBehaviour>())) ShowFor(refinery);
        if (selectedObject.Get<UnitDeployerScript>() is { } deployer) ShowFor(deployer);
        if (selectedObject.GetInChildren<GenericQuickMenuManagerConfigurationScript>() is { } offered) ShowFor(offered);
    }

    protected override void OnCreate()
    {
        single = [towerQuickMenuManager, towerHolderQuickMenuManager, refineryQuickMenuManager, genericQuickMenuManager];
        if (squadQuickMenuManager != null) single = [.. single, squadQuickMenuManager];
        if (heroQuickMenuManager != null) single = [.. single, heroQuickMenuManager];
        foreach (var menu in single) menu.EventShow.Add(EventShowQuickMenu.Raise);
        deployQuickMenuManager.EventShowQuickMenu.Add(EventShowQuickMenu.Raise);
    }

    protected override void OnStart()
    {
        gameBackground = UniqueGameObjects.GetGameBackgroundTouch();
        if (gameBackground != null) gameBackground.EventSelectedGameObjectChanged.Add(HandleSelectionChanged);
    }

    protected override void OnFrame() => CheckVision();

    protected override void OnDestroy()
    {
        if (gameBackground != null) gameBackground.EventSelectedGameObjectChanged.Remove(HandleSelectionChanged);
    }

    /// <summary>The hero's portrait has the same buttons as his ring.</summary>
    private static bool NeedsDoubleTap(SquadBehaviour squad) => PlatformInputConfiguration.IS_STANDALONE_VERSION
        && (squad.squadFamily == SquadFamily.HERO || GameManager.GetInstance().UserSettings.DoubleClickOpensSquadMenu);

    private static bool IsAlive(HealthBehaviour? health) => health != null && health.IsAlive();

    /// <summary>
    /// On the desktop, keys select squads too, and the selection comes back after a power. A ring that opened then would take the view to the squad.
    /// </summary>
    private void HandleSelectionChanged(GameBackgroundTouchBehaviour holder, SceneObject? selection) =>
        CheckSelectedObject(selection, isDoubleTap: false, isClick: !PlatformInputConfiguration.IS_STANDALONE_VERSION);

    private bool IsOwn(SceneObject o) =>
        o.GetInChildren<TargetableBehaviour>(includeInactive: true) is var targetable && (targetable == null || targetable.player == player);

    /// <summary>Closes the menu of an object that has disappeared in the fog.</summary>
    private void CheckVision()
    {
        if (selectedObject == null) return;
        var vision = VisionSystemScript.Instance;
        if (vision != null && !vision.GetPlayerVision(player).InsideVision(selectedObject.Transform.Position.ToVector2())) Hide();
    }

    private void HideAll()
    {
        foreach (var menu in single) menu.HideQuickMenu();
        deployQuickMenuManager.HideQuickMenu();
    }

    private void ShowFor(TowerScript tower)
    {
        foreach (var action in towerQuickMenuManager.actions)
            if (action is QuickMenuRecallTowerActionBehaviour sale) sale.tower = tower;
            else if (action is QuickMenuTowerSpecialActionScript special)
            {
                special.SetSpecialsContainer(tower.Get<SpecialsContainer>());
                towerQuickMenuManager.SetActionButtonEnabled(special, special.IsVisible());
            }
        Show(towerQuickMenuManager, tower);
    }

    private void ShowFor(TowerHolderScript holder)
    {
        foreach (var action in towerHolderQuickMenuManager.actions)
            if (action is QuickMenuTowerHolderBuildTowerScript build) build.SetTowersHolder(holder);
        Show(towerHolderQuickMenuManager, holder);
    }

    private void ShowFor(SquadBehaviour squad)
    {
        var menu = squad.squadFamily == SquadFamily.HERO ? heroQuickMenuManager : squadQuickMenuManager;
        if (menu == null || squad.squadFamily == SquadFamily.NONE || !squad.CanBeTouched()) return;
        menu.Get<QuickMenuConfiguratorScript>()!.ConfigureSquad(squad);
        Show(menu, squad);
    }

    private void ShowFor(CheckpointArmyStructureScript refinery)
    {
        foreach (var action in refineryQuickMenuManager.actions)
            if (action is QuickMenuRefineryActionScript purchase) purchase.Configure(refinery);
            else if (action is QuickMenuUpgradeActionScript upgrade) upgrade.SetUpgradeable(refinery.Get<UpgradeableRefineryScript>());
        Show(refineryQuickMenuManager, refinery);
    }

    private void ShowFor(UnitDeployerScript deployer)
    {
        foreach (var family in deployQuickMenuManager.SpawnFamilySquads) family.SetPlayerActionsProcessor(deployer.Object);
        foreach (var squad in deployQuickMenuManager.SpawnUnits) squad.SetPlayerActionsProcessor(deployer.Object);
        deployQuickMenuManager.Configure(deployer.Object);
        deployQuickMenuManager.ShowQuickMenu();
    }

    private void ShowFor(GenericQuickMenuManagerConfigurationScript offered)
    {
        genericQuickMenuManager.Bind(offered);
        Show(genericQuickMenuManager, offered);
    }

    private static void Show(QuickMenuManagerBehaviour menu, Component owner)
    {
        menu.Configure(owner.Object);
        menu.ShowQuickMenu();
    }
}
