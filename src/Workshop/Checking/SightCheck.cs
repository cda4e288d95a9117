using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Workshop.Checking;

/// <summary>How far the player's units see is in their own settings and nowhere else. A squad sees as far as its units.</summary>
internal static class SightCheck
{
    private static readonly string[] unitFolders = ["army", "army/launched", "heroes"];

    public static IEnumerable<ContentProblem> Run(string content, SettingsCheck settings)
    {
        foreach (var entry in settings.Entries)
            if (settings.Has($"{entry}.vision") && settings.Find(entry)!.HasValue("squadType"))
                yield return new("settings", 0, entry, "vision", "a squad sees as far as its units, whose settings have this");
        foreach (var unit in unitFolders.SelectMany(folder => TemplateFolder.Load(content, folder)))
            if (unit.Get<TargetableBehaviour>() is { playerName: Players.PLAYER_0, targetType: TargetType.Unit } && unit.Get<SquadBehaviour>() == null
                && unit.Get<GameSettingsConfigurationScript>()?.ConfigurationKey is { Length: > 0 } key && !settings.Has($"{key}.vision"))
                yield return new("settings", 0, key, "vision", "how far does it see?");
    }
}
