using System.Numerics;
using Quellmarch.Effects;
using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Scripting;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>The yard of the twentieth stage, on which our own strikes fall. Their order never changes.</summary>
public sealed class TriggerLogicModo01 : TriggerLogicCampaign
{
    [NameOf("setting")] private const string Strike = "power_orbital_strike";

    private const float WarnedFor = 8, LongestOpening = 2; // seconds

    /// <summary>The targets, in order, over and over.</summary>
    public List<SceneObject> orbitalStrikePositions = [];

    /// <summary>What falls, and what lies there before.</summary>
    public Template strikeTemplate = null!, warningTemplate = null!;

    private PowerControllerBase orbitalController = null!; // from the stage's start on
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

    public void ShootOrbitalStrike() => orbitalController.InvokeSpecial(Next(ref orbitalIndex).ToVector2());

    /// <summary>All portals open within two seconds, whoever is there already.</summary>
    public void ConfigureSpawnersForCinematic()
    {
        var portals = new List<EnemyRaadSpawnerStructure>();
        SceneObject.FindAll(portals);
        foreach (var portal in portals)
        {
            portal.startSpawnDelay.total = Rng.Range(0, LongestOpening);
            portal.startSpawnDelay.Reset();
            if (portal.GetSpawner() is var spawner && spawner != null) spawner.checkPlayerSpawnControl = false;
        }
    }

    protected override void Init()
    {
        base.Init();
        orbitalController = new PowerControllerBase(Strike, strikeTemplate, GameSettings.currentGameSettings.GetConfiguration(Strike));
    }

    private Vector3 Next(ref int index)
    {
        var place = orbitalStrikePositions[index].Transform.Position;
        index = (index + 1) % orbitalStrikePositions.Count;
        return place;
    }
}
