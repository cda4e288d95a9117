using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Goes from stop to stop with all units, fights the enemies it meets, and retreats to its gate before it is too late.</summary>
internal abstract class Stage7Player : StagePlayer
{
    private const string Home = "Checkpoint0", West = "Checkpoint5", East = "Checkpoint2", CommandPoint = "PickupCommandPoint",
        EggName = "EnemyFellwrightEggBase";
    private const float Near = 110, Threat = 260, Gateway = 330, Beaten = 0.45f, Healed = 0.9f, HomeInDanger = 0.9f, LastPart = 0.2f;
    private const int FirstArmy = 4, PerTower = 3;

    private const string Breakers = "ArmyGunner";

    // Gunners break the egg while the others stop the swarm.
    private static readonly string[] army = ["ArmyMarine", Breakers, Breakers, "MasterGuardian"];

    private static readonly string[] sitesAtEgg = ["Site west of the egg", "Site east of the egg"];

    private static readonly Vector2[] toEast = [new(20, -120), new(150, -50), new(430, -40), new(690, -20), new(930, 30)];
    private static readonly Vector2[] toWest = [new(690, -20), new(430, -40), new(150, -50), new(-140, -30), new(-360, 10), new(-530, 80)];
    private static readonly Vector2[] toEgg = [new(-140, -30), new(200, 130), new(385, 300), new(390, 400), new(395, 560), new(400, 680)];

    private readonly HashSet<SquadBehaviour> breaking = [];
    private bool isRetreating;

    protected virtual bool CaresForHome => true;

    protected static Vector2 Gate => new(20, -300);

    /// <summary>Nobody can attack a cracked egg, and it hatches soon.</summary>
    protected static bool IsEggWhole => SceneObject.Find(EggName)?.Get<TargetableBehaviour>() is { CanBeTarget: true };

    /// <summary>Once this is true, it no longer turns back, because everyone in the crater dies with the egg.</summary>
    private static bool IsEggNearlyBroken => SceneObject.Find(EggName)!.Get<HealthBehaviour>()!.GetFactor() < LastPart;

    protected IEnumerator<Wait> TakeBoth()
    {
        while (Squads.Count < FirstArmy) yield return Stand(Gate);
        yield return Do(Take(East, toEast));
        yield return Do(Take(West, toWest));
        while (SceneObject.Find(CommandPoint) is { } gift) yield return Stand(gift.Transform.Position.ToVector2());
    }

    protected IEnumerator<Wait> BreakEgg()
    {
        while (IsEggWhole)
        {
            foreach (var stop in toEgg) yield return Do(GoTo(stop));
            while (IsEggWhole && !isRetreating) yield return Stand(toEgg[^1]);
        }
    }

    /// <summary>Sends all units there, and waits until the next look around.</summary>
    protected Wait Stand(Vector2 place)
    {
        Spend();
        isRetreating = IsEggWhole && !IsEggNearlyBroken && (IsHomeAttacked() || (isRetreating ? Health < Healed : Health < Beaten));
        if (isRetreating || !IsEggWhole) breaking.Clear();
        if (isRetreating) SendAll(FindIntruder() ?? Gate);
        else if (IsEggWhole) Advance(place);
        else SendAll(place); // away from the larva
        return Wait.Seconds(0.5f);
    }

    /// <summary>Units only shoot while they aren't moving. At the egg, gunners attack nothing else.</summary>
    private void Advance(Vector2 place)
    {
        foreach (var squad in Squads)
        {
            if (squad.IsTeleporting) continue;
            if (place == toEgg[^1] && squad.squadType == Breakers)
            {
                if (breaking.Add(squad)) Attack(squad, SceneObject.Find(EggName)!.Get<TargetableBehaviour>()!);
                continue;
            }
            var (here, range) = (squad.Transform.Position.ToVector2(), squad.GetEffectiveRange());
            if (FindEnemies(here, range).Exists(enemy => Utils.IsInRange(here, enemy.GetPosition(), range)))
            {
                if (squad.IsMoving()) squad.StopSquad();
            }
            else if (HasToGo(squad, place, near: 60)) squad.ChangeSquadPosition(place, showFeedback: false);
        }
    }

    private void Spend()
    {
        CallHero(Gate);
        if (IsEggWhole && BuildTowerAtEgg()) return;
        var missing = Array.Find(army, kind => Squads.Count(squad => squad.squadType == kind) < army.Count(other => other == kind));
        if (!Deploy(missing ?? army[0], Gate) && Squads.Count >= FirstArmy) Fortify();
    }

    /// <summary>The sites appear when the fight for the egg begins.</summary>
    private bool BuildTowerAtEgg() =>
        Array.Exists(sitesAtEgg, name => SceneObject.Find(name) is { Exists: true } site && BuildTower(site.Get<TowerHolderScript>()!, TowerType.MINIGUN));

    /// <summary>
    /// Builds a second tower at home. If it is careful, it first builds one at each captured refinery, then a third at home, and buys a shield for
    /// all of them.
    /// </summary>
    private void Fortify()
    {
        if (CaresForHome && (BuildFirstTower(East) || BuildFirstTower(West))) return;
        var refinery = SceneObject.Find(Home)!.Get<CheckpointScript>()!.GetStructure();
        if (refinery != null && (CaresForHome || CountTowers(refinery) < 2) && !BuildTower(Home, TowerType.MINIGUN)) ImproveShield(Home);
    }

    private bool BuildFirstTower(string crystals) => SceneObject.Find(crystals)!.Get<CheckpointScript>()!.GetStructure() is { Exists: true } refinery
        && CountTowers(refinery) == 0 && BuildTower(crystals, TowerType.MINIGUN);

    private static int CountTowers(SceneObject refinery) => refinery.Get<CheckpointStructureScript>()!.GetTowerHolders().Count(static site => !site.IsEmpty);

    private IEnumerator<Wait> Take(string crystals, Vector2[] way)
    {
        foreach (var stop in way) yield return Do(GoTo(stop));
        var area = SceneObject.Find(crystals)!.Get<CapturableScript>()!;
        while (area.currentPlayer != Players.PLAYER_0) yield return Stand(way[^1]);
    }

    /// <summary>Enemies beside the way are fought first.</summary>
    private IEnumerator<Wait> GoTo(Vector2 stop)
    {
        do yield return Stand(FindThreat(Threat) ?? stop);
        while (IsEggWhole && (isRetreating || !AreAllNear(stop, Near) || FindThreat(Threat) != null));
    }

    /// <summary>Each tower can handle some of the enemies, as long as they don't reach the refinery.</summary>
    private bool IsHomeAttacked()
    {
        var refinery = SceneObject.Find(Home)!.Get<CheckpointScript>()!.GetStructure();
        if (refinery == null) return false;
        var isInDanger = refinery.Get<HealthBehaviour>()!.GetFactor() < HomeInDanger;
        return FindEnemies(PlaceOf(Home), Gateway).Count > (isInDanger ? 0 : PerTower * CountTowers(refinery));
    }

    /// <summary>Leeches attack the base from outside the soldiers' range, so the soldiers have to go to them.</summary>
    private Vector2? FindIntruder() => FindEnemies(PlaceOf(Home), Gateway) is [var enemy, ..] ? enemy.GetPosition() : null;
}

/// <summary>
/// Captures both refineries, then breaks the egg and runs home. There it avoids the larva, and shoots while the larva attacks the towers.
/// </summary>
[PlaysStage("Stage7", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage7Winner : Stage7Player
{
    private const float Trampled = 100, InRange = 230, Distance = 175;
    private const int Directions = 12;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        yield return Do(TakeBoth());
        yield return Do(BreakEgg());
        var post = Gate;
        while (true)
        {
            var larva = SceneObject.Find("FellwrightMiniBoss");
            if (larva != null && larva.Transform.Position.ToVector2() is var place && IsAtHome(place)
                && Vector2.Distance(place, post) is < Trampled or > InRange)
                post = Around(place).Where(IsAtHome).MinBy(other => Vector2.Distance(post, other));
            if (larva != null && IsAtHome(larva.Transform.Position.ToVector2()))
            {
                UseHeroPowers();
                ThrowGun(larva.Transform.Position.ToVector2());
            }
            yield return Stand(post);
        }
    }

    private static IEnumerable<Vector2> Around(Vector2 place) => Enumerable.Range(0, Directions)
        .Select(i => place + Distance * new Vector2(MathF.Cos(i * MathF.Tau / Directions), MathF.Sin(i * MathF.Tau / Directions)));

    private static bool IsAtHome(Vector2 place) => place is { X: > -370 and < 430, Y: > -620 and < -200 };
}

/// <summary>Never touches the egg.</summary>
[PlaysStage("Stage7", GameDifficulty.Normal)]
internal sealed class Stage7Onlooker : Stage7Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        yield return Do(TakeBoth());
        while (true) yield return Stand(Gate);
    }
}

/// <summary>Breaks the egg and stays in the crater. There are only two towers at home.</summary>
[PlaysStage("Stage7", GameDifficulty.Normal, Order = 1)]
internal sealed class Stage7Careless : Stage7Player
{
    public override bool Wins => false;

    protected override bool CaresForHome => false;

    protected override IEnumerator<Wait> Play()
    {
        yield return Do(TakeBoth());
        yield return Do(BreakEgg());
    }
}
