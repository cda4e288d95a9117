using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds squads that the player can buy though nobody made them, and such that have no price in command points.</summary>
internal static class SquadCheck
{
    private const string Folder = "squads", GeneralTable = "settings/general.json";

    public static IEnumerable<ContentProblem> Run(string content, Predicate<string> hasClip)
    {
        var squads = TemplateFolder.Load(content, Folder);
        var path = Path.Combine(content, GeneralTable);
        var actions = File.Exists(path) ? ContentReader.Read(GeneralTable, File.ReadAllBytes(path), static _ => { })?["player"]?["player_actions"] : null;
        return [.. Run(squads, actions?.Members ?? []), .. SwapCheck.Run(squads, hasClip)];
    }

    /// <param name="actions">What the player can do for energy.</param>
    public static IEnumerable<ContentProblem> Run(List<Template> squads, List<(string Key, ContentNode Settings)> actions)
    {
        foreach (var squad in squads)
            if (squad.Get<CommandPointsScript>() == null)
                yield return new($"templates/{Folder}", 0, squad.Name, "", $"a squad needs a {nameof(CommandPointsScript)}");

        var types = squads.Select(squad => squad.Get<SquadBehaviour>()).Where(squad => squad != null).Select(squad => squad!.squadType).ToHashSet();
        foreach (var (action, settings) in actions)
        {
            if (settings.TextOf("actionType") != UserActions.PLAYER_SPAWN_SQUAD)
                yield return new(GeneralTable, settings.Line, action, "actionType", $"only \"{UserActions.PLAYER_SPAWN_SQUAD}\" can be bought");
            // Those that buttons offer have texts. The others stand for a whole family.
            if (settings["tooltipKey"] != null && settings.TextOf("squadType") is var type && !types.Contains(type!))
                yield return new(GeneralTable, settings.Line, action, "squadType", $"no squad template is of the type \"{type}\"");
        }
    }
}
