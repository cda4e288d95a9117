using System.IO;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>The files that define how the boss of the Fellwright fights. They are the same for every battle with him.</summary>
public static class FellwrightBossDocument
{
    public const string Configuration = "FellwrightBossControllerConfiguration", Settings = "Settings/FellwrightBossSettings";

    /// <summary>Creates a new object each time, because the scene adds its places to it.</summary>
    public static FellwrightBossConfiguration Load() => Parse(SettingsFile.PathOf(Configuration), SettingsFile.Read(Configuration));

    /// <summary>Mistakes are reported with the file, and with the line if there is one.</summary>
    public static FellwrightBossConfiguration Parse(string file, ReadOnlySpan<byte> text)
    {
        var document = StrictJson.Read<FellwrightBossConfiguration>(file, text);
        return FindMistake(document) is { } mistake ? throw new InvalidDataException($"{file}: {mistake}") : document;
    }

    private static string? FindMistake(FellwrightBossConfiguration document)
    {
        if (document.locationConfigurations is not { Length: > 0 } places) return "he has nowhere to come up";
        for (var i = 0; i < places.Length; i++)
        {
            if (places[i] is not { hiddenStateConfigurations: { Length: > 0 } hidden, attackingStateConfigurations: { Length: > 0 } attacking })
                return $"place {i} needs one stay above the ground at least, and one below";
            if (hidden.Contains(null) || attacking.Contains(null)) return $"a stay at place {i} is empty";
            if (hidden.Any(static stay => stay.bombs == null || stay.bombsWithEnemies == null || stay.bombsWithEnemies.Contains(null))
                || attacking.Any(static stay => stay.bombs == null || stay.bombsWithEnemies == null || stay.bombsWithEnemies.Contains(null)))
                return $"the bombs of a stay at place {i} are empty";
        }
        return null;
    }
}
