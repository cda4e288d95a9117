namespace Quellmarch.Foundation;

/// <summary>How long a text has to be shown so that a player who is fighting can read it.</summary>
public static class ReadingTime
{
    private const float LettersPerSecond = 15, UntilNoticed = 1;

    public static float Of(string text, float atLeast = 0) => Math.Max(atLeast, UntilNoticed + text.Length / LettersPerSecond);
}
