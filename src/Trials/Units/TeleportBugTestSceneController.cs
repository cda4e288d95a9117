using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Snipers arrive, are blown up and change into other squads at random times, even while they are already changing. It never ends.</summary>
internal sealed class TeleportBugTestSceneController : BaseTestSceneScript
{
    private const float Reach = 150;
    private const string Sniper = "ArmySniper";

    public SceneObject damageSourceObject = null!;

    /// <summary>Seconds between two arrivals, between two explosions, and from the start to the first change.</summary>
    public readonly Interval spawnTimeInterval = new(), exploTimeInterval = new(), swapTimeInterval = new();

    /// <summary>Gives the snipers the upgrades to rise again or to fight on alone, without any waiting time.</summary>
    public bool mutagenesisEnabled = true, lastStandEnabled = true;

    /// <summary>Seconds until a dead sniper is replaced.</summary>
    public float squadRespawnDelay = 0.1f;

    public Damage testDamage = new() { rangeType = RangeType.Area, areaDamageRange = 999, distributedDamage = true, minDamage = 500, maxDamage = 1000 };

    private readonly Accumulator spawn = new(), explosion = new(), swap = new();
    private ArmyPlayerController player = null!;

    private Vector2 RandomPlace => Transform.Position.ToVector2() + Rng.InUnitCircle() * Reach;

    protected override void OnStart()
    {
        base.OnStart();
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        Begin(spawn, spawnTimeInterval);
        Begin(explosion, exploTimeInterval);
        Begin(swap, swapTimeInterval);
        if (mutagenesisEnabled) Enable("army_sniper_squad.upgrade_respawn");
        if (lastStandEnabled) Enable("army_sniper.upgradeLastStand");
    }

    protected override void OnFrame()
    {
        GameSettings.currentGameSettings.SetValue("army_sniper_squad.respawn.delay", squadRespawnDelay);
        if (spawn.CallOnFull(Time.Delta, SpawnSquad)) Begin(spawn, spawnTimeInterval);
        if (explosion.CallOnFull(Time.Delta, Explode)) Begin(explosion, exploTimeInterval);
        swap.CallOnFull(Time.Delta, reset: false, SwapAnySquad); // from then on, in every frame
    }

    private static void Begin(Accumulator timer, Interval interval)
    {
        timer.total = interval.Random();
        timer.Deplete();
    }

    private static void Enable(string upgrade)
    {
        GameSettings.currentGameSettings.SetValue(upgrade + ".enabled", true);
        GameSettings.currentGameSettings.SetValue(upgrade + ".cooldown", 0f);
    }

    private void SpawnSquad()
    {
        var place = RandomPlace;
        GenericLogic.SpawnSquad(new SpawnUnitConfiguration(SquadType.ARMY_SNIPER, place) { rallyPoint = place });
    }

    private void Explode()
    {
        var source = damageSourceObject.Transform;
        Utils.DoDamage(damageSourceObject, source.Position, new DamageParameter { damage = testDamage, targetPlayers = [Players.PLAYER_0] });
        source.Place(RandomPlace.ToVector3());
    }

    private void SwapAnySquad()
    {
        var squads = new List<SquadBehaviour>();
        SceneObject.FindAll(squads);
        if (squads.Count > 0) SwapSquad(squads[Rng.Range(0, squads.Count)]);
    }

    private void SwapSquad(SquadBehaviour squad)
    {
        var swapping = squad.Get<SquadSwapActionScript>();
        if (!squad.isSwapping && swapping != null && !swapping.ShouldSwap) player.SwapSquad(squad, player.GetSquadTemplate(Sniper)!);
    }
}
