using Quellmarch.Controls;
using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds actions that can't have a key, keys that are assigned twice, and actions without a readable name.</summary>
public static class HotkeyCheck
{
    /// <summary>Actions that the game looks up in the map although they have no button.</summary>
    private static readonly string[] withoutButton =
        ["HeroDeploy", "SelectAllSquads", "StopSquads", "ControlGroup1", "ControlGroup2", "ControlGroup3", "ControlGroup4", "ControlGroup5"];

    public static IEnumerable<ContentProblem> Run(string content)
    {
        var file = Path.Combine(content, "data/hotkeys.json");
        return File.Exists(file) ? Run(Assets.Load<StandaloneHotkeysConfigurationData>("", "hotkeys")!, File.ReadAllLines(file)) : [];
    }

    public static IEnumerable<ContentProblem> Run(StandaloneHotkeysConfigurationData map, string[] lines)
    {
        foreach (var action in Enum.GetNames<HotkeyActionName>().Except([nameof(HotkeyActionName.None)]).Concat(withoutButton))
            if (!Array.Exists(map.keys, entry => entry.actionName == action)) yield return Problem("", action, "this action has no entry");

        var (actions, keys) = (new HashSet<string>(), new Dictionary<string, string>());
        foreach (var entry in map.keys)
        {
            var action = entry.actionName;
            if (!actions.Add(action)) yield return Problem(action, "actionName", "this action stands twice");
            if (!entry.hidden && entry.actionLocalizationKey.Length == 0)
                yield return Problem(action, "actionLocalizationKey", "the player sees this action: it needs a text");
            if (entry.mappedKey.Length == 0) continue;
            if (!keys.TryAdd(entry.mappedKey, action))
                yield return Problem(action, "mappedKey", $"{keys[entry.mappedKey]} has the key {entry.mappedKey} already");
            if (map.reservedKeys.Contains(entry.mappedKey)) yield return Problem(action, "mappedKey", $"the key {entry.mappedKey} is reserved");
        }

        ContentProblem Problem(string action, string field, string message) =>
            new("data/hotkeys.json", action.Length == 0 ? 0 : Array.FindLastIndex(lines, line => line.Contains($"\"{action}\"")) + 1, action, field, message);
    }
}
