using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Squads;

/// <summary>Disappears when it is collected, with its <see cref="AnimatedPickup"/> if there is one. Derived classes give the main player something.</summary>
public class PickupWithAnimation : PickupScript
{
    protected PlayerControllerBase? player;

    protected virtual void GiveReward() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        player = UniqueGameObjects.GetMainPlayer();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Get<AnimatedPickup>()?.StartIdleAnimation();
    }

    protected override void OnCaptured(CapturableScript captured)
    {
        base.OnCaptured(captured);
        GiveReward();
        if (Get<AnimatedPickup>() is { } animation) animation.StartPickAnimation();
        else PoolManager.ReturnToPoolOrDestroy(Object);
    }
}

public sealed partial class EnergyPickupWithAnimation : PickupWithAnimation
{
    [Setting("energyPoints")] private int energyPoints;

    protected override void GiveReward()
    {
        if (player == null) return;
        player.GiveEnergyReward(energyPoints);
        player.SpawnEnergyReward(Transform.Position.ToVector2(), energyPoints);
    }
}

public sealed partial class CommandPointPickupWithAnimation : PickupWithAnimation
{
    [Setting("commandPoints")] private int commandPoints;

    protected override void GiveReward()
    {
        if (player != null) player.GiveCommandPointReward(commandPoints);
    }
}
