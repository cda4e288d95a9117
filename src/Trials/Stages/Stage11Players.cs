using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Opens the way to the blades of the eleventh stage.</summary>
internal abstract class Stage11Player : StagePlayer
{
    protected const string Crystals = "Checkpoint1", Barrier = "SwitchBarrierAreaOneOff", Bridge = "SwitchBridgeTwo", Core = "SwitchCoreVictory";
    protected const string Gift = "PickupCommandPoint";

    protected static readonly Vector2 Home = new(180, -820);

    private const float Near = 60;

    protected static bool IsOurs(string place) => CoreSwitches.IsOurs(SceneObject.Find(place)!.Get<CapturableScript>()!);

    protected static Vector2 Beside(string place) => PlaceOf(place) + new Vector2(0, -45);

    /// <summary>An order that is given before the bridge is finished leads nowhere, so it is repeated.</summary>
    protected void Send(SquadBehaviour squad, Vector2 place)
    {
        if (!squad.IsTeleporting && HasToGo(squad, place, Near)) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    protected void SendEverybody(Vector2 place)
    {
        foreach (var squad in Squads) Send(squad, place);
    }

    protected static float DistanceTo(SquadBehaviour squad, Vector2 place) => Vector2.Distance(squad.Transform.Position.ToVector2(), place);
}

/// <summary>
/// Captures one blade after the other, with its crystals. A gun and a squad stay at each console while the others move on. The remaining
/// units go to the core.
/// </summary>
[PlaysStage("Stage11", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage11Winner : Stage11Player
{
    private const string Sender = "Spammer";
    private const float Neck = 80, Together = 200, Weak = 0.75f, Healed = 0.95f;

    private const int Crowd = 2; // a larger crowd is worth a drop gun

    private static readonly string[] army = ["ArmyMarine", "ArmySniper", "ArmyMarine"];
    private static readonly (string Console, string Crystals)[] blades =
        [("SwitchCoreBottomRight", "CheckpointRight"), ("SwitchCoreBottomLeft", "CheckpointLeft"), ("SwitchCoreTop", "CheckpointTop")];

    private static readonly Vector2[] necks = [new(-273, 5), new(272, -48), new(40, 320)];

    private int deployed;
    private bool isGathering = true, isResting;
    private Vector2 rest = Home; // at the crystals captured last

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            Spend();
            Lead();
            UseHeroPowers();
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    private void Spend()
    {
        rest = Home;
        foreach (var (_, crystals) in blades)
            if (IsOurs(crystals)) rest = Beside(crystals);
        if (IsOurs(Crystals))
            while (Deploy(army[deployed % army.Length], rest)) deployed++;
        CallHero(rest);
        if (Player.currentCommandPoints > 0) return;
        foreach (var (_, crystals) in blades)
            if (IsOurs(crystals)) BuildTower(crystals, TowerType.MINIGUN);
        ImproveGuns();
    }

    private void Lead()
    {
        var free = Squads.ToList();
        if (!IsOurs(Crystals) || !IsOurs(Barrier) || !IsOurs(Bridge))
        {
            SendEverybody(Beside(!IsOurs(Crystals) ? Crystals : !IsOurs(Barrier) ? Barrier : Bridge));
            return;
        }
        foreach (var (console, _) in blades)
        {
            var guard = free.Where(static squad => squad is not HeroSquadBehaviour).MinBy(squad => DistanceTo(squad, Beside(console)));
            if (!IsOurs(console) || guard == null || free.Count < 2) continue;
            Send(guard, Beside(console));
            free.Remove(guard);
        }
        var health = free.Count == 0 ? 0 : HealthOf(free);
        isResting = isResting ? health < Healed : health < Weak;
        isGathering = free.Count < 2 || isGathering && free.Exists(squad => DistanceTo(squad, rest) > Together);
        var goal = isGathering ? rest : FindGoal();
        foreach (var squad in free) Advance(squad, goal);
    }

    /// <summary>Units only shoot while they aren't moving, and no one stops inside a barrier. Each barrier hurts, so they recover behind it.</summary>
    private void Advance(SquadBehaviour squad, Vector2 place)
    {
        if (!isGathering && FindWayTo(squad.Transform.Position.ToVector2(), Sender) is { } way)
        {
            if (!squad.IsMoving()) squad.ChangeSquadPosition(way, showFeedback: false);
            return;
        }
        var isAtBarrier = Array.Exists(necks, neck => DistanceTo(squad, neck) < Neck);
        var enemies = FindEnemies(squad.Transform.Position.ToVector2(), squad.GetEffectiveRange());
        if (enemies.Count > Crowd) ThrowGun(enemies[0].GetPosition());
        if (isAtBarrier || enemies.Count == 0 && !isResting) Send(squad, place);
        else if (squad.IsMoving()) squad.StopSquad();
    }

    private Vector2 FindGoal()
    {
        if (SceneObject.Find(Gift) is { } gift) return gift.Transform.Position.ToVector2();
        foreach (var (console, crystals) in blades)
        {
            if (!IsOurs(console)) return Beside(console);
            if (!IsOurs(crystals)) return Beside(crystals);
        }
        return Beside(Core);
    }
}

/// <summary>Ignores all crystals, and sends one squad after the other to the center.</summary>
[PlaysStage("Stage11", GameDifficulty.Normal)]
internal sealed class Stage11Hasty : Stage11Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (!IsOurs(Bridge))
        {
            SendEverybody(Beside(IsOurs(Barrier) ? Bridge : Barrier));
            yield return Wait.Seconds(0.5f);
        }
        while (true)
        {
            if (Squads.Count == 0) CallHero(Home);
            else Send(Squads[^1], Beside(Core));
            yield return Wait.Seconds(0.5f);
        }
    }
}
