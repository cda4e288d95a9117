using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>He is invisible while the power is in use, whatever ends it.</summary>
public sealed partial class HeroMercenaryPowerInvisibleBehaviour : AnimatedHeroPowerBehaviour
{
    [Setting("visionRange.range", Into = "invisibleVisionRange")] public HeroMercenaryPowerInvisibleControllerScript invisibleController = null!;

    public override void EndPower()
    {
        base.EndPower();
        UpdateInvisible();
    }

    protected override void StartPower() => UpdateInvisible();

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        UpdateInvisible();
    }

    protected override void OnDisable() => invisibleController.SetVisible();

    private void UpdateInvisible()
    {
        if (IsBeingUsed()) invisibleController.SetInvisible();
        else invisibleController.SetVisible();
    }
}
