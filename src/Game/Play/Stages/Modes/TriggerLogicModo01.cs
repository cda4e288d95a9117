using Quellmarch.Effects;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The yard of the twentieth stage, with our own orbital strikes falling on it. Their order never changes.</summary>
public sealed class TriggerLogicModo01 : TriggerLogicCampaign
{
    [NameOf("setting")] private const string Strike = "power_orbital_strike";

    private const float WarnedFor = 8, LongestOpening = 2; // seconds

    /// <summary>The targets, hit in this order again and again.</summary>
    public List<SceneObject> orbitalStrikePositions = [];

    /// <summary>The mark on the ground before a strike.</summary>
    public Template warningTemplate = null!;

    private PowerControllerBase orbitalController = null!;
    private int orbitalIndex, warnedIndex;

    public void ShowNextStrike()
    {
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

    private Vector3 Next(ref int index)
    {
        var place = orbitalStrikePositions[index].Transform.Position;
        index = (index + 1) % orbitalStrikePositions.Count;
        return place;
    }
}
