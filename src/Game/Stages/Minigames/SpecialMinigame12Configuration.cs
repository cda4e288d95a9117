using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Stages;

/// <summary>What somebody says in a special mission who has a controller of his own: the thinker in his jar, and the eyes.</summary>
public sealed class SpecialMinigame12Configuration
{
    /// <summary>Only the first talk is used.</summary>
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
    /// <summary>Seconds. All lines of a talk last as long as its first one.</summary>
    public float duration = 5;

    /// <summary>Of its text.</summary>
    public string key = "";
}
