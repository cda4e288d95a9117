using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

/// <summary>What the last Ascendii and Clerk Zero may say to each other. Each time that the stage is played it is another talk.</summary>
public sealed class SpecialStage14Configuration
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

    public SpecialStage14DialogSecuence[] randomDialogs = [];

    /// <summary>A mistake is reported with the file and its line.</summary>
    public static SpecialStage14Configuration Read(TextAsset document)
    {
        try
        {
            return JsonSerializer.Deserialize<SpecialStage14Configuration>(document.Text, Format)
                ?? throw new InvalidDataException($"{document.Name} is empty");
        }
        catch (JsonException e) { throw new InvalidDataException($"{document.Name}({e.LineNumber + 1}): {e.Message}", e); }
    }
}

/// <summary>The lines of one talk. The stage asks for each by its number.</summary>
public sealed class SpecialStage14DialogSecuence
{
    public SpecialStage14UnitDialog[] bossDialogs = [];
    public SpecialStage14UnitDialog[] specialUnitDialogs = [];
}

public sealed class SpecialStage14UnitDialog
{
    /// <summary>Seconds.</summary>
    public float duration = 5;

    /// <summary>Of its text.</summary>
    public string key = "";
}
