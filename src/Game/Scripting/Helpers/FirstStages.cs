using System.Text.Json;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Scripting;

/// <summary>Tells when the player can first have a squad or tower: in the first stage of the campaign whose story allows it.</summary>
public static class FirstStages
{
    private static Dictionary<string, int>? numbers;

    /// <summary>The number of that stage for the template of this name; 0 if there is none.</summary>
    public static int Of(string template) => (numbers ??= Read()).GetValueOrDefault(template);

    private static Dictionary<string, int> Read()
    {
        var first = new Dictionary<string, int>();
        for (var number = 1; Assets.LoadText($"stories/Stage{number}") is { } story; number++)
            if (ConfigurationFactory.getJsonData(story).TryGetProperty("settings", out var settings) && settings.TryGetProperty("allowed", out var allowed))
                foreach (var kind in allowed.ValueKind == JsonValueKind.Array ? [.. allowed.EnumerateArray()] : new[] { allowed })
                    foreach (var template in GenericLogic.GetPlayerActions(kind.GetString()!)) first.TryAdd(template, number);
        return first;
    }
}
