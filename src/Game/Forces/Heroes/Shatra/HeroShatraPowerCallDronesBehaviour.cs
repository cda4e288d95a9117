using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Calls a wave of drones that bomb the ground around her.</summary>
public sealed class HeroShatraPowerCallDronesBehaviour : AnimatedHeroPowerBehaviour
{
    [Carries(typeof(HeroShatraDroneControllerScript))] public Template droneControllerTemplate = null!;

    private Configuration dronesConfig = null!; // set from her settings

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        dronesConfig = specialConfiguration;
    }

    protected override void StartPower()
    {
        var controller = PoolManager.Spawn(droneControllerTemplate);
        if (controller != null) controller.Get<HeroShatraDroneControllerScript>()!.Init(dronesConfig, Transform.Position.ToVector2());
    }
}
