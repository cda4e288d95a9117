using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Captures the two other bases of the eighth stage one after the other, and then fights Old Grumble like in his arena.</summary>
[PlaysStage("Stage8", GameDifficulty.Normal)]
internal class Stage8Winner : GrumbleWinner
{
    private const float Beaten = 0.45f, Healed = 0.75f, Near = 400, Siege = 250;
    private const int Many = 6;

    private static readonly Vector2 besideWalls = new(-110, -60);
    private static readonly string[] bases = ["Checkpoint1", "Checkpoint2"];

    private bool isRetreating;

    protected override IReadOnlyList<string> Army { get; } = ["MechaFlamewalker", "ArmyGunner"];

    private static string? NextBase => Array.Find(bases, static name => SceneObject.Find(name)!.Get<CheckpointScript>()!.currentPlayer != Players.PLAYER_0);

    protected bool HasCome => Boss.Object.ActiveSelf;

    protected override Vector2 NextPlace()
    {
        isRetreating = isRetreating ? Health < Healed : Health < Beaten;
        var isQuiet = !HasCome || Boss.CurrentState == FellwrightBossStates.Traveling;
        if (isQuiet && !isRetreating && SceneObject.FindFirst<PickupScript>() is { } gift) return gift.Transform.Position.ToVector2();
        if (HasCome) return base.NextPlace();
        var nearby = FindEnemies(Home, Near);
        if (isRetreating || nearby.Count > Many) return Home;
        var next = NextBase;
        var isBesieging = next != null && AreAllNear(PlaceOf(next), Siege); // then the towers at home deal with a few
        if (nearby.Count > 0 && !isBesieging) return nearby[0].GetPosition(); // no enemies may be left behind
        return next != null ? PlaceOf(next) + new Vector2(-60, 0) : Home;
    }

    protected override void Build()
    {
        base.Build();
        if (!HasCome) Array.ForEach(bases, place => BuildTower(place, TowerType.MINIGUN)); // unguarded bases are lost again
        if (Player.Get<PlayerEnergyScript>()!.IsFull()) ImproveShield("Checkpoint0");
        CallHero(Home);
        if (IsCareless) return;
        UsePowersOnCrowds(crowd: 1); // Old Grumble is crowd enough
        // Walls take long enough for all powers to charge again
        if (!HasCome && NextBase is { } next && AreAllNear(PlaceOf(next), Siege) && !ThrowGun(PlaceOf(next) + besideWalls)) UseHeroPowers();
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
