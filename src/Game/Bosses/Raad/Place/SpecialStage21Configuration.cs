using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

/// <summary>What is said at one place of the fight against the boss of the Raad.</summary>
public sealed class SpecialStage21Configuration
{
    public SpecialStage21DialogSecuence[] randomDialogs = [];

    /// <summary>A mistake is reported with the file and its line.</summary>
    public static SpecialStage21Configuration Read(TextAsset document) => StrictJson.Read<SpecialStage21Configuration>(document);

    /// <summary>One of those for the hero, or of those for anybody if he has none; null if there are none either.</summary>
    public SpecialStage21DialogSecuence? Choose(string heroKey)
    {
        var fitting = Array.FindAll(randomDialogs, secuence => secuence.heroKey == heroKey);
        if (fitting.Length == 0) fitting = Array.FindAll(randomDialogs, static secuence => string.IsNullOrEmpty(secuence.heroKey));
        return fitting.Length == 0 ? null : fitting[Rng.Range(0, fitting.Length)];
    }
}

/// <summary>The lines of one talk. The stage asks for each by its number.</summary>
public sealed class SpecialStage21DialogSecuence
{
    /// <summary>For whom it is written; empty for every hero.</summary>
    public string? heroKey;

    public SpecialStage21UnitDialog[] bossDialogs = [];
    public SpecialStage21UnitDialog[] specialUnitDialogs = [];
    public SpecialStage21UnitDialog[] heroDialogs = [];
}

public sealed class SpecialStage21UnitDialog
{
    /// <summary>Seconds.</summary>
    public float duration = 5;

    /// <summary>Of its text.</summary>
    public string key = "";
}
