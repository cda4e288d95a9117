namespace Quellmarch.Foundation;

/// <summary>
/// Real frame times for animations that run while the game is paused. Call <see cref="Update"/> once at the start of the animation,
/// and then in every frame before reading <see cref="deltaTime"/>.
/// </summary>
public sealed class UnscaledDeltatime
{
    private double prevRealTime;
    private double thisRealTime;

    public float deltaTime => (float)(Time.RealTime - prevRealTime);

    public void Update()
    {
        prevRealTime = thisRealTime;
        thisRealTime = Time.RealTime;
    }
}
