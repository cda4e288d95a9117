using Quellmarch.Combat;
using Quellmarch.Controls;

namespace Quellmarch.Bosses;

// The first time it comes up at a place, it breaks through a crystal. Some of the pieces fly off and can be collected.
public sealed partial class FellwrightBossControllerImplementation
{
    private const float LongestPickupDelay = 0.4f, NextCave = 0.2f, NextPath = 0.1f;
    private const int CavesLocation = 1, PathsLocation = 2;

    public Template crystalExplosionTemplate = null!;
    public Template crystalExplosionSmallTemplate = null!;
    public Vector3 crystalExplosionPositionOffset;

    // The other crystals that break: the caves at the second place, and the trail at the third.
    public SceneObject[] crystalCaves = [];
    public SceneObject[] crystalPaths = [];

    public Template crystalPickupProjectile = null!;
    public ShakeCameraParameters crystalsShakeParameters;

    /// <summary>Where the pieces land, one area after the other.</summary>
    [Authored] private List<SceneObject?> crystalPickupLanding = [];
    public int pickupsPerArea = 2;

    private readonly List<FellwrightBossCrystalExplosionScript?> smallCrystalExplosions = [];
    private FellwrightBossCrystalExplosionScript? crystalExplosion;

    /// <summary>The crystal at the place that it is entering.</summary>
    private SceneObject? crystalInstance;
    private int currentPickupIndex, currentPickupLocation = -1;

    private void BreakCrystal(SceneObject crystal)
    {
        crystal.SetActive(false);
        Explode(crystalExplosion, crystal.Transform.Position + crystalExplosionPositionOffset);
        crystalsShakeParameters.Shake(crystal.Transform.Position);
        if (currentLocation == CavesLocation) BreakCaves();
        else if (currentLocation == PathsLocation) BreakPaths();
        LaunchPickupProjectiles();
        breakCrystalSound.Play(Transform);
        crystalInstance = null;
    }

    private void InitCrystals()
    {
        crystalExplosion = Take(crystalExplosionTemplate);
        for (var i = Math.Max(crystalCaves.Length, crystalPaths.Length); i > 0; i--) smallCrystalExplosions.Add(Take(crystalExplosionSmallTemplate));
    }

    private void BreakCaves()
    {
        for (var i = 0; i < crystalCaves.Length; i++) Work.Call(this, NextCave * (i + 1), BreakSmall, (crystalCaves[^(i + 1)], i));
    }

    private void BreakPaths()
    {
        for (var i = 0; i < crystalPaths.Length; i++) Work.Call(this, NextPath * (i + 1), BreakSmall, (crystalPaths[i], i));
        if (crystalPaths.Length > 0 && crystalPaths[0].Transform.Parent is { Exists: true } trail)
            Work.Call(this, NextPath * crystalPaths.Length, trail.Object.SetActive, false);
    }

    private void BreakSmall((SceneObject Crystal, int Explosion) one)
    {
        Explode(smallCrystalExplosions[one.Explosion], one.Crystal.Transform.Position);
        one.Crystal.SetActive(false);
    }

    private static FellwrightBossCrystalExplosionScript? Take(Template template)
    {
        var explosion = PoolManager.Spawn(template);
        return explosion == null ? null : explosion.Get<FellwrightBossCrystalExplosionScript>();
    }

    private static void Explode(FellwrightBossCrystalExplosionScript? explosion, Vector3 place)
    {
        if (explosion == null) return;
        explosion.Transform.Place(place);
        explosion.Explode();
    }

    private void LaunchPickupProjectiles()
    {
        if (currentPickupLocation == currentLocation) return;
        var end = Math.Min(currentPickupIndex + pickupsPerArea, crystalPickupLanding.Count);
        for (var i = currentPickupIndex; i < end; i++)
            if (crystalPickupLanding[i] is { Exists: true } landing) Work.Call(this, Rng.Range(0, LongestPickupDelay), LaunchPickup, landing);
        currentPickupIndex += pickupsPerArea;
        currentPickupLocation++;
    }

    private void LaunchPickup(SceneObject landing)
    {
        var pickup = PoolManager.Spawn(crystalPickupProjectile);
        if (pickup == null) return;
        pickup.Transform.Place(Transform.Position);
        pickup.Get<ParabolaBehaviour>()!.Fire(Transform.Position, landing.Transform.Position, new Battlefield.AttackTarget());
    }
}
