namespace Quellmarch.Structures;

/// <summary>Gives a switchable object an indicator that stays above it.</summary>
public sealed class SwitchableIndicatorConfiguration : Component
{
    public Template indicatorTemplate = null!;

    public SwitchableIndicator Indicator { get; private set; } = null!;

    protected override void OnCreate()
    {
        Indicator = indicatorTemplate.Instantiate().Get<SwitchableIndicator>()!;
        Follow();
    }

    protected override void OnLateFrame() => Follow();

    protected override void OnDestroy()
    {
        if (Indicator != null) Indicator.Object.Destroy();
    }

    private void Follow()
    {
        var (place, shown) = (Transform.Shown, Indicator.Transform);
        shown.Position = place with { Z = shown.Position.Z };
    }
}
