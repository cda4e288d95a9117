using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Bosses;

/// <summary>What is said at one place of the fight against the boss of the Raad.</summary>
public sealed class SpecialStage21Configuration
{
    // A key that nobody knows is a slip of the pen.
    private static readonly JsonSerializerOptions Format = new()
    {
        IncludeFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        RespectNullableAnnotations = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    public SpecialStage21DialogSecuence[] randomDialogs = [];

    /// <summary>A mistake is reported with the file and its line.</summary>
    public static SpecialStage21Configuration Read(TextAsset document)
    {
        try
        {
            return JsonSerializer.Deserialize<SpecialStage21Configuration>(document.Text, Format)
                ?? throw new InvalidDataException($"{document.Name} is empty");
        }
        catch (JsonException e) { throw new InvalidDataException($"{document.Name}({e.LineNumber + 1}): {e.Message}", e); }
    }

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
