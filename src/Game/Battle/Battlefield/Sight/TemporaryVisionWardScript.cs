namespace Quellmarch.Battlefield;

/// <summary>Vision that a stage enables together with its object. It disables the object again when its time is over.</summary>
public sealed class TemporaryVisionWardScript : Component
{
    public Accumulator timeToLive = new() { total = 5 };

    /// <summary>In seconds; 0 shows everything immediately.</summary>
    public float fadeInTime;

    private FixedUnitVisionScript? fixedVision;

    /// <summary>Restarts its full duration. This has to be called each time it is enabled again.</summary>
    public void Refresh() => timeToLive.Deplete();

    protected override void OnCreate() => fixedVision = Get<FixedUnitVisionScript>();

    protected override void OnEnable()
    {
        if (fadeInTime > 0 && fixedVision != null) fixedVision.FadeIn(fadeInTime);
    }

    protected override void OnFrame()
    {
        timeToLive.Increase(Time.Delta);
        if (timeToLive.IsFull()) Object.SetActive(false);
    }
}
