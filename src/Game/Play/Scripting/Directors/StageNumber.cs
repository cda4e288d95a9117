using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Scripting;

/// <summary>A number or word that is different in this stage: an entry in a story's settings.</summary>
public sealed class StageNumber
{
    /// <summary>For example "army_marine.health.health".</summary>
    public string path = "";
    public float value;

    /// <summary>Replaces the value, for example with "Air".</summary>
    public string? word;

    /// <summary>The upper end of an interval. The value is the lower end.</summary>
    public float? upTo;

    /// <summary>The value from the tables is multiplied by this one.</summary>
    public bool isFactor;

    /// <summary>The entry only counts at this difficulty; null for all difficulties.</summary>
    public GameDifficulty? difficulty;

    /// <summary>Does nothing if no unit in the battle has this number.</summary>
    public void ApplyTo(Configuration settings)
    {
        if (difficulty != null && difficulty != GameQuality.GameDifficulty) return;
        var dot = path.LastIndexOf('.');
        var key = path[(dot + 1)..];
        if ((dot < 0 ? null : settings.GetConfigurationFromPath(path[..dot], null)) is not { } block || block.GetConfiguration(key, null) != null)
        {
            Log.Info($"The settings have no number \"{path}\" to change");
            return;
        }
        if (word != null) block.SetString(key, word);
        else if (upTo != null) block.SetInterval(key, value, upTo.Value);
        else block.SetFloat(key, isFactor ? value * block.GetFloat(key, 0) : value);
    }
}
