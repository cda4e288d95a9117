using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

/// <summary>
/// What the thinker says at the end of special mission 12, and the eye at the end of special mission 16. Only the first conversation is used.
/// </summary>
public sealed class SpecialMinigame12Configuration
{
    public SpecialMinigame12DialogSecuence[] customDialogs = [];

    /// <summary>Mistakes are reported with file and line.</summary>
    public static SpecialMinigame12Configuration Read(TextAsset document) => StrictJson.Read<SpecialMinigame12Configuration>(document);
}

/// <summary>The lines of one conversation, in order.</summary>
public sealed class SpecialMinigame12DialogSecuence
{
    public SpecialMinigame12UnitDialog[] specialUnitDialogs = [];
}

public sealed class SpecialMinigame12UnitDialog
{
    /// <summary>Seconds. The first line's duration is used for the whole conversation.</summary>
    public float duration = 5;

    /// <summary>The key of the line's text.</summary>
    public string key = "";
}
