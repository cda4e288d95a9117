using Quellmarch.Engine.Content;

namespace Quellmarch.Bosses;

/// <summary>The conversations at one place in the fight against the boss of the Raad.</summary>
public sealed class SpecialStage21Configuration
{
    public SpecialStage21DialogSecuence[] randomDialogs = [];

    /// <summary>Mistakes are reported with file and line.</summary>
    public static SpecialStage21Configuration Read(TextAsset document) => StrictJson.Read<SpecialStage21Configuration>(document);

    /// <summary>A random conversation for this hero. If there is none, one for any hero; null if there is none of those either.</summary>
    public SpecialStage21DialogSecuence? Choose(string heroKey)
    {
        var fitting = Array.FindAll(randomDialogs, secuence => secuence.heroKey == heroKey);
        if (fitting.Length == 0) fitting = Array.FindAll(randomDialogs, static secuence => string.IsNullOrEmpty(secuence.heroKey));
        return fitting.Length == 0 ? null : fitting[Rng.Range(0, fitting.Length)];
    }
}

/// <summary>The lines of one conversation. The stage asks for each line by its index.</summary>
public sealed class SpecialStage21DialogSecuence
{
    /// <summary>The hero it is written for; empty for any hero.</summary>
    public string? heroKey;

    public SpecialStage21UnitDialog[] bossDialogs = [];
    public SpecialStage21UnitDialog[] specialUnitDialogs = [];
    public SpecialStage21UnitDialog[] heroDialogs = [];
}

public sealed class SpecialStage21UnitDialog
{
    /// <summary>Seconds.</summary>
    public float duration = 5;

    /// <summary>The key of the line's text.</summary>
    public string key = "";
}
