using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Stages;

/// <summary>What the last Ascendii and Clerk Zero may say to each other. Each time that the stage is played it is another talk.</summary>
public sealed class SpecialStage14Configuration
{
    public SpecialStage14DialogSecuence[] randomDialogs = [];

    /// <summary>A mistake is reported with the file and its line.</summary>
    public static SpecialStage14Configuration Read(TextAsset document) => StrictJson.Read<SpecialStage14Configuration>(document);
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
