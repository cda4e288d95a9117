namespace Quellmarch.Hud;

/// <summary>The menus of a structure that deploys squads. The player first chooses a family, and then the squad.</summary>
public sealed class DeployQuickMenuManagerBehaviour : Component
{
    public QuickMenuNewDeployManagerBehaviour deployQuickMenuManager = null!;
    public QuickMenuManagerBehaviour psyQuickMenuManager = null!;
    public QuickMenuManagerBehaviour mechaQuickMenuManager = null!;
    public QuickMenuManagerBehaviour armyQuickMenuManager = null!;

    private readonly List<QuickMenuNewDeployMenuScript> spawnFamilySquads = []; // both are set when they are first used
    private readonly List<QuickMenuNewDeployMenuSpawnUnitScript> spawnUnits = [];

    /// <summary>Raised when one of the four menus is opened.</summary>
    public Event<QuickMenuManagerBehaviour> EventShowQuickMenu { get; } = new();

    public List<QuickMenuNewDeployMenuScript> SpawnFamilySquads => Find(spawnFamilySquads);

    public List<QuickMenuNewDeployMenuSpawnUnitScript> SpawnUnits => Find(spawnUnits);

    private QuickMenuManagerBehaviour[] SubMenus => [psyQuickMenuManager, mechaQuickMenuManager, armyQuickMenuManager];

    public void Configure(SceneObject owner)
    {
        deployQuickMenuManager.Configure(owner);
        foreach (var menu in SubMenus) menu.Transform.Place(owner.Transform.Position);
    }

    public void ShowQuickMenu()
    {
        deployQuickMenuManager.ShowQuickMenu();
        HideSubMenus();
    }

    public void HideQuickMenu()
    {
        deployQuickMenuManager.HideQuickMenu();
        HideSubMenus();
    }

    public bool IsShowing() => deployQuickMenuManager.IsShowing() || Array.Exists(SubMenus, static menu => menu.IsShowing());

    /// <summary>Goes back from a first press to the squads, or from the squads to the families. False if there is no step left.</summary>
    public bool StepBack()
    {
        var open = Array.Find(SubMenus, static menu => menu.IsShowing());
        if (open == null) return false;
        if (!open.QuickMenu.ForgetFirstPress()) deployQuickMenuManager.CloseFamily();
        return true;
    }

    protected override void OnCreate()
    {
        deployQuickMenuManager.EventShow.Add(EventShowQuickMenu.Raise);
        foreach (var menu in SubMenus)
        {
            menu.EventShow.Add(MoveToFamilies);
            menu.EventShow.Add(EventShowQuickMenu.Raise);
        }
    }

    /// <summary>The families' ring may be away from its object, at the edge of the screen. The squads open around it.</summary>
    private void MoveToFamilies(QuickMenuManagerBehaviour menu)
    {
        if (menu.QuickMenu is QuickMenuBehaviour squads && deployQuickMenuManager.QuickMenu is QuickMenuBehaviour families) squads.StayWith(families);
    }

    private void HideSubMenus()
    {
        foreach (var menu in SubMenus) menu.HideQuickMenu();
    }

    private List<T> Find<T>(List<T> found) where T : class
    {
        if (found.Count == 0) Object.GetAllInChildren(found);
        return found;
    }
}
