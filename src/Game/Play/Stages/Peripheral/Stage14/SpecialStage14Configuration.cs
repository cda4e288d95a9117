using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

/// <summary>What the last Ascendii and Clerk Zero can say to each other. Each time the stage is played, they have a different conversation.</summary>
public sealed class SpecialStage14Configuration
{
    public SpecialStage14DialogSecuence[] randomDialogs = [];

    /// <summary>Mistakes are reported with file and line.</summary>
    public static SpecialStage14Configuration Read(TextAsset document) => StrictJson.Read<SpecialStage14Configuration>(document);
}

/// <summary>The lines of one conversation. The stage asks for each line by its index.</summary>
public sealed class SpecialStage14DialogSecuence
{
    public SpecialStage14UnitDialog[] bossDialogs = [];
    public SpecialStage14UnitDialog[] specialUnitDialogs = [];
}

public sealed class SpecialStage14UnitDialog
{
    /// <summary>Seconds.</summary>
    public float duration = 5;

    /// <summary>The key of the line's text.</summary>
    public string key = "";
}
