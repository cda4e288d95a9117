using Quellmarch.Command;

namespace Quellmarch.Developer;

/// <summary>Squads and a hero among large enemies, all of them selected and almost immortal.</summary>
internal sealed class Scuffle : SquadsWithHero
{
    protected override void OnStart()
    {
        base.OnStart();
        Work.Call(this, 0.5f, Begin);
    }

    private void Begin()
    {
        LastingUnits.Strengthen();
        var orders = new List<UnitMovementControllerTouchBehaviour>();
        SceneObject.FindAll(orders);
        orders[0].Select([heroSquad, .. squads]);
    }
}
