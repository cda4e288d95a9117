using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield;

/// <summary>Sight that a stage switches on with its object. It switches that off again when its time is over.</summary>
public sealed class TemporaryVisionWardScript : Component
{
    public Accumulator timeToLive = new() { total = 5 };

    /// <summary>Seconds; 0 shows everything at once.</summary>
    public float fadeInTime;

    private FixedUnitVisionScript? fixedVision;

    /// <summary>It lives its full time from now on. Whoever switches it on anew has to ask for that.</summary>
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
