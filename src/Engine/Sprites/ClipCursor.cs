namespace Quellmarch.Engine.Sprites;

/// <summary>Finds which frame of a clip is the n-th to be shown since its start.</summary>
internal readonly struct ClipCursor
{
    private readonly WrapMode mode;
    private readonly int length, loopStart, drawn;

    public ClipCursor(Clip clip)
    {
        mode = clip.WrapMode;
        length = clip.Frames.Length;
        loopStart = mode == WrapMode.LoopSection ? Math.Clamp(clip.LoopStart, 0, length - 1) : 0;
        drawn = mode is WrapMode.RandomFrame or WrapMode.RandomLoop ? Rng.Range(0, length) : 0;
    }

    /// <summary>Always the same picture: there is nothing left to play.</summary>
    public bool StandsStill => mode is WrapMode.Single or WrapMode.RandomFrame;

    public bool EndsAt(long n) => mode == WrapMode.Once && n >= length;

    public int FrameAt(long n) => mode switch
    {
        WrapMode.Single => 0,
        WrapMode.RandomFrame => drawn,
        WrapMode.RandomLoop => (int)((drawn + n) % length),
        WrapMode.PingPong when length > 1 => PingPong((int)(n % (2 * length - 2))),
        WrapMode.Once => (int)Math.Min(n, length - 1),
        _ => (int)(n < length ? n : loopStart + (n - loopStart) % (length - loopStart)),
    };

    private int PingPong(int n) => n < length ? n : 2 * length - 2 - n;
}
