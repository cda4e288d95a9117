using Quellmarch.Battlefield;
using Quellmarch.Effects;

namespace Quellmarch.Developer;

/// <summary>Beams that bring a unit.</summary>
internal static class TrialBeams
{
    private const float Delay = 0.1f;

    public static void BeamIn(SceneObject unit)
    {
        unit.SetActive(false);
        var teleport = UniqueGameObjects.GetWorld()!.EffectsController!.CreateTeleport();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.ShowTarget);
        teleport.TeleportIn(unit, Delay, withEffect: true);
    }
}
