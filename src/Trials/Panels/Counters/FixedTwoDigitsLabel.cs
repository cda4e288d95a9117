using System.Globalization;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Shows a number that changes all the time, without creating a new string each time.</summary>
internal abstract class FastNumberLabel : Component
{
    public abstract void SetNumber(int number);
}

/// <summary>For numbers from 0 to 999. Higher numbers are yellow, and then red.</summary>
internal sealed class FixedTwoDigitsLabel : FastNumberLabel
{
    private static readonly string[] cachedNumbers = [.. Enumerable.Range(0, 1000).Select(static number => number.ToString(CultureInfo.InvariantCulture))];
    private static readonly int[] separations = [30, 50, 100];
    private static readonly Color[] warningColors = [Color.White, Color.FromHex(0xffd45e), Color.FromHex(0xff5a4d)];

    public Label numberText = null!;

    private int lastNumber = -10000;

    public static string GetCachedNumber(int number) => cachedNumbers[Math.Clamp(number, 0, cachedNumbers.Length - 1)];

    public override void SetNumber(int number)
    {
        if (number == lastNumber) return;
        (numberText.Text, lastNumber) = (GetCachedNumber(number), number);
        var step = Array.FindIndex(separations, limit => number < limit);
        if (step >= 0) numberText.Color = warningColors[step];
    }
}
