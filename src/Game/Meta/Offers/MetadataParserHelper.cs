using System.Globalization;

namespace Quellmarch.Meta;

/// <summary>Reads texts that may be missing or invalid, and returns the default in that case.</summary>
public static class MetadataParserHelper
{
    public static bool GetBool(string? text, bool defaultValue) => bool.TryParse(text, out var value) ? value : defaultValue;

    public static int GetInt(string? text, int defaultValue) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static float GetFloat(string? text, float defaultValue) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static DateTime GetDate(string? text, DateTime defaultValue) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static TimeSpan GetTime(string? text, TimeSpan defaultValue) =>
        TimeSpan.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;
}
