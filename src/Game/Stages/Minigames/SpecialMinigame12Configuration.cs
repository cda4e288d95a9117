using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Stages;

/// <summary>What a thinker or an eye says at the end of a mission. Only the first talk is used.</summary>
public sealed class SpecialMinigame12Configuration
{
    public SpecialMinigame12DialogSecuence[] customDialogs = [];

    /// <summary>A mistake is reported with the file and its line.</summary>
    public static SpecialMinigame12Configuration Read(TextAsset document) => StrictJson.Read<SpecialMinigame12Configuration>(document);
}

/// <summary>The lines of one talk, in their order.</summary>
public sealed class SpecialMinigame12DialogSecuence
{
    public SpecialMinigame12UnitDialog[] specialUnitDialogs = [];
}

public sealed class SpecialMinigame12UnitDialog
{
    /// <summary>Seconds. That of the first line counts for the whole talk.</summary>
    public float duration = 5;

    /// <summary>Of its text.</summary>
    public string key = "";
}
