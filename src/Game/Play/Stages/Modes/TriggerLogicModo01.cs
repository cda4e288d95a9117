using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// The yard of the twentieth stage, with our own orbital strikes falling on it. They are drawn to the fights: it pays to hold enemies in the ring until
/// the missiles land.
/// </summary>
public sealed class TriggerLogicModo01 : TriggerLogicCampaign
{
    [NameOf("setting")] private const string Strike = "power_orbital_strike";
    [NameOf("text")] private const string HoldThemInRing = "MODE_01_RING";

    private const float WarnedFor = 8, LongestOpening = 2; // seconds
    private const float Fight = 320; // how far from a squad enemies belong to its fight

    /// <summary>The targets, hit in this order again and again. Each moves to the hottest fight when it is announced, if there is one.</summary>
    public List<SceneObject> orbitalStrikePositions = [];

    /// <summary>The mark on the ground before a strike.</summary>
    public Template warningTemplate = null!;

    private PowerControllerBase orbitalController = null!;
    private int orbitalIndex, warnedIndex;
    private bool isExplained;

    public void ShowNextStrike()
    {
        if (FindFight() is { } fight)
        {
            orbitalStrikePositions[warnedIndex].Transform.Place(new Vector3(fight, 0));
            if (!isExplained) StageHint.Show(this, HoldThemInRing);
            isExplained = true;
        }
        var place = Next(ref warnedIndex);
        var ring = PoolManager.Spawn(warningTemplate);
        if (ring == null) return;
        var warning = ring.Get<ProjectileWarningDecal>()!;
        warning.ShowWarning(place.X, place.Y);
        Work.Call(warning, WarnedFor, warning.HideWarning);
    }

    /// <summary>Nobody falls anymore once the last Gyrodrome is gone.</summary>
    public void SaveEveryone() => SecureVictory(closeSpawners: false);

    public void ShootOrbitalStrike() => orbitalController.InvokeSpecial(Next(ref orbitalIndex).ToVector2());

    /// <summary>All portals open within two seconds, even those where someone is already waiting.</summary>
    public void ConfigureSpawnersForCinematic()
    {
        var portals = new List<EnemyRaadSpawnerStructure>();
        SceneObject.FindAll(portals);
        foreach (var portal in portals)
        {
            portal.startSpawnDelay.total = Rng.Range(0, LongestOpening);
            portal.startSpawnDelay.Reset();
            if (portal.GetSpawner() is { Exists: true } spawner) spawner.checkPlayerSpawnControl = false;
        }
    }

    protected override void Init()
    {
        base.Init();
        orbitalController = new PowerControllerBase(UniqueGameObjects.GetPowersUI()!.GetConfiguration().GetConfiguration(Strike)!);
    }

    /// <summary>The middle between the squad with the most enemies around it and those enemies. Null if nobody has any.</summary>
    private static Vector2? FindFight()
    {
        var world = UniqueGameObjects.GetWorld()!;
        var (most, place) = (0, Vector2.Zero);
        foreach (var squad in world.GetSquads())
        {
            var here = squad.Transform.Position.ToVector2();
            if (squad.IsTeleporting || !squad.HasUnits()) continue;
            var enemies = world.GetPlayerUnits(Players.PLAYER_1).FindAll(enemy => enemy.IsAlive() && enemy.NavMovementBehaviour != null
                && VisiblityLayers.IsVisible(enemy.Object) && Utils.IsInRange(here, enemy.GetPosition(), Fight));
            if (enemies.Count <= most) continue;
            var middle = enemies.Aggregate(Vector2.Zero, static (sum, enemy) => sum + enemy.GetPosition()) / enemies.Count;
            (most, place) = (enemies.Count, (here + middle) / 2);
        }
        return most == 0 ? null : place;
    }

    private Vector3 Next(ref int index)
    {
        var place = orbitalStrikePositions[index].Transform.Position;
        index = (index + 1) % orbitalStrikePositions.Count;
        return place;
    }
}
