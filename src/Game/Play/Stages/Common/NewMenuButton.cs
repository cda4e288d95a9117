using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>Marks a squad or tower that is new to the player, and the way to it through the menus, until the player has one.</summary>
public sealed class NewMenuButton : Component
{
    /// <summary>A button of the menu around the selected object.</summary>
    public QuickMenuActionBehaviour button = null!;

    /// <summary>The squad that the button deploys. For a tower, the button itself says which one it builds.</summary>
    public SquadType squad;

    /// <summary>The squad is the first of its family, so the family's button says "new" instead of the squad's.</summary>
    public bool isFamilyNew;

    private readonly List<(QuickMenuManagerBehaviour Menu, int Index)> marked = [];
    private SelectedObjectQuickMenuScript? menus;
    private ArmyPlayerController? player;

    public bool IsKnown { get; private set; }

    protected override void OnStart()
    {
        menus = SceneObject.FindFirst<SelectedObjectQuickMenuScript>();
        player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        if (menus == null || player == null) return;
        menus.EventShowQuickMenu.Add(Mark);
        player.EventSquadDeployed.Add(OnSquadDeployed);
        player.EventSquadSwapCompleted.Add((_, after) => OnSquadDeployed(after));
    }

    private void Mark(QuickMenuManagerBehaviour menu)
    {
        if (IsKnown) return;
        if (menu is TowerHolderQuickMenuManagerScript && menu.GetObjectTransform().Object.Get<TowerHolderScript>() is { } holder)
        {
            holder.EventTowerBuilt.Remove(OnTowerBuilt);
            holder.EventTowerBuilt.Add(OnTowerBuilt);
        }
        var actions = menu.actions.FindAll(static action => action.Enabled); // disabled actions have no button
        var (found, way) = (actions.FindIndex(IsIt), actions.FindIndex(LeadsThere));
        Unmark(found >= 0 ? null : menu); // the player has found the way, or it is the ring of another squad, which has the same buttons
        var index = Math.Max(found, way);
        if (index < 0) return;
        if (isFamilyNew == found < 0) menu.ShowButtonAsNew(index, isNew: true);
        menu.SetButtonHighlighted(index, actions[index] is QuickMenuSquadSwapScript || IsWithinCapacity()); // to change costs nothing
        marked.Add((menu, index));
    }

    /// <summary>Other squads can become it too, except those that are it already.</summary>
    private bool IsIt(QuickMenuActionBehaviour action) => action == button
        || action is QuickMenuSquadSwapScript swap && swap.advancedSquadType == SquadKind.Find(squad)?.Name && !swap.IsActivationEnabled();

    private bool LeadsThere(QuickMenuActionBehaviour action) =>
        action is QuickMenuNewDeployMenuScript family && family.quickSubMenu != null && family.quickSubMenu.actions.Contains(button);

    /// <summary>A squad that costs more energy than the player can store isn't recommended yet.</summary>
    private bool IsWithinCapacity()
    {
        var price = (menus!.deployQuickMenuManager.SpawnFamilySquads.Find(LeadsThere) is { Exists: true } family ? family : button).GetPrice();
        return player!.HasEnergy(price) || player.energy!.GetTotalEnergy() >= price;
    }

    private void OnTowerBuilt(TowerHolderScript holder, TowerScript tower)
    {
        if (button is QuickMenuTowerHolderBuildTowerScript building && building.towerType == tower.towerType) Learn();
    }

    /// <summary>Heroes have no type, and neither has a tower. Whoever hasn't seen the mark yet has got the squad from the stage.</summary>
    private void OnSquadDeployed(SquadBehaviour deployed)
    {
        if (squad != SquadType.NONE && marked.Count > 0 && deployed.internalSquadType == squad) Learn();
    }

    private void Learn()
    {
        IsKnown = true;
        Unmark();
    }

    /// <param name="only">If it isn't set, all menus.</param>
    private void Unmark(QuickMenuManagerBehaviour? only = null)
    {
        foreach (var (menu, index) in marked)
        {
            if (menu == null || menu.QuickMenu == null || only != null && menu != only) continue;
            menu.SetButtonHighlighted(index, false);
            menu.ShowButtonAsNew(index, isNew: false);
        }
        if (only == null) marked.Clear();
    }
}
