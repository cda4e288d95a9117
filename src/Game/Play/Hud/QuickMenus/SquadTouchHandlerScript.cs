using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>Shows the squad's menus as long as it is selected.</summary>
public sealed class SquadTouchHandlerScript : SquadSelectScript
{
    public List<QuickMenuManagerBehaviour> quickMenues = [];

    protected override void OnSquadSelected() => quickMenues.ForEach(static menu => menu.ShowQuickMenu());

    protected override void OnSquadUnselected() => quickMenues.ForEach(static menu => menu.HideQuickMenu());
}
