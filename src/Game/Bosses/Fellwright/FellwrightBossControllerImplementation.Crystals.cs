using System.Numerics;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

// Where it comes up for the first time it breaks through a crystal. Some of it flies about and can be gathered.
public sealed partial class FellwrightBossControllerImplementation
{
    private const float LongestPickupDelay = 0.4f;

    public Template crystalPickupProjectile = null!;
    public ShakeCameraParameters crystalsShakeParameters;

    /// <summary>Where the pieces land, area after area.</summary>
    [Authored] private List<SceneObject?> CrystalPickupLanding = [];
    public int pickupsPerArea = 2;

    /// <summary>Of the place that it is entering.</summary>
    private SceneObject? crystalInstance;
    private int currentPickupIndex, currentPickupLocation = -1;

    private void BreakCrystal(SceneObject crystal)
    {
        crystal.SetActive(false);
        if (crystalsShakeParameters.magnitude > 0) Shake(crystalsShakeParameters, crystal.Transform.Position);
        LaunchPickupProjectiles();
        breakCrystalSound.Play(Transform);
        crystalInstance = null;
    }

    private void LaunchPickupProjectiles()
    {
        if (currentPickupLocation == currentLocation) return;
        var end = Math.Min(currentPickupIndex + pickupsPerArea, CrystalPickupLanding.Count);
        for (var i = currentPickupIndex; i < end; i++)
            if (CrystalPickupLanding[i] is var landing && landing != null) Work.Call(this, Rng.Range(0, LongestPickupDelay), LaunchPickup, landing);
        currentPickupIndex += pickupsPerArea;
        currentPickupLocation++;
    }

    private void LaunchPickup(SceneObject landing)
    {
        var pickup = PoolManager.Spawn(crystalPickupProjectile);
        if (pickup == null) return;
        pickup.Transform.Place(Transform.Position);
        pickup.Get<ParabolaBehaviour>()!.Fire(Transform.Position, landing.Transform.LocalPosition, new Battlefield.AttackTarget());
    }
}
