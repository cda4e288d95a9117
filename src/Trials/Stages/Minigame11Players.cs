using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Puts his mechas at the edge, with somebody beside them who sees farther, and crosses when nobody stands at the other edge any more.</summary>
internal abstract class Minigame11Player : SwitchPlayer
{
    private const string Mecha = "MechaShellstorm", Bridge = "BridgeSwitch";

    private const float Near = 60;

    private static readonly string[] factories = ["Spawner1", "Spawner2", "Spawner3"];

    protected static readonly Vector2 Home = new(-560, -60);

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            Spend();
            var factory = factories.Select(SceneObject.Find).FirstOrDefault(static found => found != null && found.Get<HealthBehaviour>()!.IsAlive());
            if (factory != null) Shell(factory);
            else if (!IsOurs(Bridge)) SendAll(PlaceOf(Bridge), Near);
            else Advance(PlaceOf("LastSwitch"));
            yield return Wait.Seconds(0.5f); // a look around
        }
    }

    protected abstract void Spend();

    /// <summary>Over there they can't do anything, so nobody has to stop for them.</summary>
    private void Shell(SceneObject factory)
    {
        var y = factory.Transform.Position.Y;
        var target = factory.Get<TargetableBehaviour>()!;
        if (!Player.IsManualTarget(target)) Player.ToggleManualTargets([target]);
        foreach (var squad in Squads)
        {
            var place = squad.squadType == Mecha ? new Vector2(-155, y + 30) : new Vector2(-150, y - 30);
            if (Vector2.Distance(squad.rallyPoint, place) > Near) squad.ChangeSquadPosition(place, showFeedback: false); // the edge may be a step nearer
        }
    }
}

/// <summary>Leaves a gun at home.</summary>
internal sealed class Minigame11Winner : Minigame11Player
{
    public override bool Wins => true;

    protected override void Spend()
    {
        if (!BuildTower("CheckpointBank", TowerType.MINIGUN)) Deploy("ArmyMarine", Home);
        CallHero(Home);
    }
}

/// <summary>Only looks ahead. Behind him is a door.</summary>
internal sealed class Minigame11Emigrant : Minigame11Player
{
    public override bool Wins => false;

    protected override void Spend() { }
}
