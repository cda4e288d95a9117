using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Captures the two other bases of the eighth stage one after the other, and then fights Old Grumble like in his arena.</summary>
[PlaysStage("Stage8", GameDifficulty.Normal)]
internal class Stage8Winner : GrumbleWinner
{
    private const float Beaten = 0.45f, Healed = 0.9f, Near = 400, Reach = 200;
    private const int Many = 6;

    private static readonly string[] bases = ["Checkpoint1", "Checkpoint2"];

    private bool isRetreating;

    protected override IReadOnlyList<string> Army { get; } = ["MechaFlamewalker", "ArmyGunner"];

    protected bool HasCome => Boss.Object.ActiveSelf;

    protected override Vector2 NextPlace()
    {
        isRetreating = isRetreating ? Health < Healed : Health < Beaten;
        var isQuiet = !HasCome || Boss.CurrentState == FellwrightBossStates.Traveling;
        if (isQuiet && !isRetreating && SceneObject.FindFirst<PickupScript>() is { } gift) return gift.Transform.Position.ToVector2();
        if (HasCome) return base.NextPlace();
        var nearby = FindEnemies(Home, Near);
        if (isRetreating || nearby.Count > Many) return Home;
        if (nearby.Count > 0) return nearby[0].GetPosition(); // no enemies may be left behind
        var next = Array.Find(bases, static name => SceneObject.Find(name)!.Get<CheckpointScript>()!.currentPlayer != Players.PLAYER_0);
        return next == null ? Home : PlaceOf(next) + new Vector2(-60, 0);
    }

    protected override void Build()
    {
        base.Build();
        if (!HasCome) Array.ForEach(bases, place => BuildTower(place, TowerType.MINIGUN)); // unguarded bases are lost again
        CallHero(Home);
        foreach (var squad in Squads)
            if (!IsCareless && FindEnemies(squad.Transform.Position.ToVector2(), Reach) is [var enemy, ..] && ThrowGun(enemy.GetPosition())) break;
    }
}

/// <summary>Calls Old Grumble, goes home and stays there, whatever comes.</summary>
[PlaysStage("Stage8", GameDifficulty.Normal)]
internal sealed class Stage8Homebody : Stage8Winner
{
    public override bool Wins => false;

    protected override Vector2 NextPlace() => HasCome ? Home : base.NextPlace();

    protected override void Build()
    {
        if (!HasCome) base.Build();
    }
}
