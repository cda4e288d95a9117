using Quellmarch.Battlefield;
using Quellmarch.Effects;

namespace Quellmarch.Heroes;

/// <summary>The pilot herself, after her suit is destroyed: she waves and is beamed home.</summary>
public sealed class HeroPowerGirlSurvivor : Component, Poolable
{
    /// <summary>Seconds after her fall.</summary>
    public float leavesAfter = 1.6f;

    private readonly Action leave;

    public HeroPowerGirlSurvivor() => leave = Leave;

    public void OnSpawned() => Work.Call(Object, leavesAfter, leave);

    private void Leave()
    {
        var teleport = UniqueGameObjects.GetWorld()!.EffectsController!.CreateTeleportBig();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.ReleaseTarget);
        teleport.TeleportOut(Object, 0);
    }
}
