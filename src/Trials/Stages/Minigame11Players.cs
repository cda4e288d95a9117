using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// Places the mechas at the edge, with a unit beside them that sees farther. It crosses when no enemies are left at the other edge.
/// </summary>
internal abstract class Minigame11Player : SwitchPlayer
{
    private const string Mecha = "MechaShellstorm", Bridge = "BridgeSwitch";

    private const float Near = 60, Shore = 150;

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
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    protected abstract void Spend();

    /// <summary>Machines who can shoot across come before the factory.</summary>
    private void Shell(SceneObject factory)
    {
        var y = factory.Transform.Position.Y;
        var target = factory.Get<TargetableBehaviour>()!;
        var isShotAt = FindEnemies(PlaceOf("PatrolZoneShore"), Shore).Exists(static enemy => enemy.Get<PeripheralSystemMonitorRangeAttackBehaviour>() != null);
        if (Player.IsManualTarget(target) == isShotAt) Player.ToggleManualTargets([target]);
        foreach (var squad in Squads)
        {
            var place = squad.squadType == Mecha ? new Vector2(-155, y + 30) : new Vector2(-150, y - 30);
            if (Vector2.Distance(PostOf(squad), place) > Near) squad.ChangeSquadPosition(place, showFeedback: false); // the edge may be slightly closer
        }
    }
}

/// <summary>Leaves a gun at the home base.</summary>
[PlaysStage("Minigame11", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame11Winner : Minigame11Player
{
    public override bool Wins => true;

    private static bool HasGun => SceneObject.FindFirst<TowerSpecialsController>() != null;

    protected override void Spend()
    {
        if (!BuildTower("CheckpointBank", HasGun ? TowerType.ROCKET : TowerType.MINIGUN)) Deploy("ArmyMarine", Home);
        if (Squads.Count > 3) ImproveGuns();
        CallHero(Home);
    }
}

/// <summary>Only looks ahead, although there is a door behind it.</summary>
[PlaysStage("Minigame11", GameDifficulty.Normal)]
internal sealed class Minigame11Emigrant : Minigame11Player
{
    public override bool Wins => false;

    protected override void Spend() { }
}
