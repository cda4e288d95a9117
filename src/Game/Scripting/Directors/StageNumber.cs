using Quellmarch.Engine;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Scripting;

/// <summary>A number or a word that is different in this stage: an entry of a story's settings.</summary>
public sealed class StageNumber
{
    /// <summary>As "army_marine.health.health".</summary>
    public string path = "";
    public float value;

    /// <summary>In place of the value, as "Air".</summary>
    public string? word;

    /// <summary>For intervals, which begin with the value.</summary>
    public float? upTo;

    /// <summary>The value of the tables is multiplied.</summary>
    public bool isFactor;

    /// <summary>Only there; everywhere if none is set.</summary>
    public GameDifficulty? difficulty;

    /// <summary>Nothing happens where nobody in the battle has such a number.</summary>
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
