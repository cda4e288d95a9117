using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>A free order for a squad. It is for the squad on the same object until the menu binds a different one.</summary>
public abstract class QuickMenuSquadActionBehaviour : QuickMenuActionBehaviour
{
    [NotAuthored] public SquadBehaviour? squad;

    public override void ActionSelected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) { }
    public override void ActionUnselected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) { }

    public override bool IsDisabled() => false;
    public override int GetPrice() => 0;
    public override int GetCurrentUpgradeLevel() => 0;
    public override int GetMaxUpgradeLevel() => 0;

    protected override void OnCreate()
    {
        if (squad == null) squad = Get<SquadBehaviour>();
    }
}
