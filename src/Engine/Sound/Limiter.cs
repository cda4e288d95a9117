namespace Quellmarch.Engine.Sound;

/// <summary>
/// The last step before the speakers. It turns the volume down shortly before the mix would distort, and slowly up again. Two
/// channels, interleaved. It has to look ahead, which delays everything by a moment.
/// </summary>
public sealed class Limiter
{
    private const float Ceiling = 0.94f;
    private const int Ahead = 96;            // 2 ms
    private const float Recovery = 1f / 9000; // a fifth of a second from silence

    private readonly float[] waiting = new float[Ahead * 2];
    private int place, held;
    private float gain = 1, goal = 1, fall;

    public void Process(Span<float> mix)
    {
        for (var i = 0; i + 1 < mix.Length; i += 2)
        {
            Follow(Math.Max(Math.Abs(mix[i]), Math.Abs(mix[i + 1])));
            (mix[i], waiting[place]) = (waiting[place], mix[i]);
            (mix[i + 1], waiting[place + 1]) = (waiting[place + 1], mix[i + 1]);
            place = (place + 2) % waiting.Length;

            var peak = Math.Max(Math.Abs(mix[i]), Math.Abs(mix[i + 1]));
            if (peak * gain > Ceiling) gain = Ceiling / peak;
            mix[i] *= gain;
            mix[i + 1] *= gain;
        }
    }

    private void Follow(float coming)
    {
        var needed = coming > Ceiling ? Ceiling / coming : 1;
        if (needed < goal)
        {
            goal = needed;
            fall = Math.Max(fall, (gain - goal) / Ahead);
        }
        if (needed < 1) held = Ahead;
        if (held-- > 0)
        {
            gain = Math.Max(goal, gain - fall);
            return;
        }
        (held, fall) = (0, 0);
        gain = goal = Math.Min(1, gain + Recovery);
    }
}
