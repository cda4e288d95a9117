using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds squads that the player can buy though nobody made them, and such that have no price in command points.</summary>
internal static class SquadCheck
{
    private const string Folder = "squads";

    public static IEnumerable<ContentProblem> Run(string content, Predicate<string> hasClip)
    {
        var squads = TemplateFolder.Load(content, Folder);
        return [.. Run(squads), .. SwapCheck.Run(squads, hasClip)];
    }

    public static IEnumerable<ContentProblem> Run(List<Template> squads)
    {
        foreach (var squad in squads)
            if (squad.Get<CommandPointsScript>() == null)
                yield return new($"templates/{Folder}", 0, squad.Name, "", $"a squad needs a {nameof(CommandPointsScript)}");

        var types = squads.Select(squad => squad.Get<SquadBehaviour>()).Where(squad => squad != null).Select(squad => squad!.squadType).ToHashSet();
        foreach (var (action, type) in Deployments())
            if (!types.Contains(type)) yield return new("settings/general.json", 0, action, "squadType", $"no squad template is of the type \"{type}\"");
    }

    /// <summary>Those that buttons offer, which have texts. The others stand for a whole family.</summary>
    private static IEnumerable<(string Action, string SquadType)> Deployments()
    {
        var general = ConfigurationFactory.createConfiguration();
        GameSettings.LoadSettings(general);
        var actions = general.GetConfiguration("player").GetConfiguration("player_actions");
        foreach (var key in actions.GetKeys()!)
            if (actions.GetConfiguration(key) is var action && action.HasValue("tooltipKey")) yield return (key, action.GetString("squadType"));
    }
}
