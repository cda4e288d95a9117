using Quellmarch.Battlefield;

namespace Quellmarch.Structures;

/// <summary>A bar that runs down, on something that only stays for a while.</summary>
public sealed class TimeLeftBarScript : Component
{
    public SpriteScaleLerperBehaviour bar = null!;

    private Accumulator? clock;

    /// <summary>The clock fills while the bar runs down. If it takes forever, there is no bar.</summary>
    public void Show(Accumulator clock)
    {
        this.clock = clock;
        Object.SetActive(Left < 1);
    }

    public void Hide()
    {
        clock = null;
        Object.SetActive(false);
    }

    protected override void OnLateFrame() => bar.SetProgress(Left);

    private float Left => clock == null ? 0 : 1 - clock.GetAlpha();
}
