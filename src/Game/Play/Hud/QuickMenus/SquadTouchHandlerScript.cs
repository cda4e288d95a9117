using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>Shows the squad's menus as long as it is selected.</summary>
public sealed class SquadTouchHandlerScript : SquadSelectScript
{
    public List<QuickMenuManagerBehaviour> quickMenues = [];

    public void ShowQuickMenues() => quickMenues.ForEach(static menu => menu.ShowQuickMenu());

    public void HideQuickMenues() => quickMenues.ForEach(static menu => menu.HideQuickMenu());

    protected override void OnSquadSelected() => ShowQuickMenues();

    protected override void OnSquadUnselected() => HideQuickMenues();
}
