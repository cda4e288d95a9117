namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>Fast random numbers that are the same in every run. A copy continues independently.</summary>
internal struct Dice(uint seed)
{
    private uint state = seed | 1;

    /// <summary>A number from -1 to 1.</summary>
    public double Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state * (2.0 / uint.MaxValue) - 1;
    }

    /// <summary>A number from 0 to 1.</summary>
    public double Positive() => Math.Abs(Next());

    public Dice Fork(uint number) => new(state + number * 7919u);
}
