using Quellmarch.Structures;

namespace Quellmarch.Heroes;

/// <summary>The bollard does nothing until it has landed and unfolded.</summary>
public sealed class PowerProximityBollardScript : PowerTowerBaseScript
{
    private PowerProximityBollardActionBehaviour attackAction = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        attackAction = Get<PowerProximityBollardActionBehaviour>()!;
        attackAction.Enabled = false;
    }

    protected override void HandleSpawnObjectAnimationCompleted()
    {
        base.HandleSpawnObjectAnimationCompleted();
        attackAction.Enabled = true;
    }
}
