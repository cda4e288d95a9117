using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Path = System.IO.Path;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds squads that the player can buy although they don't exist, that no stage could forbid, or that don't cost the price shown.</summary>
internal sealed class SquadCheck : IFileCheck
{
    private const string Folder = "squads", GeneralTable = "settings/general.json", UpgradesFile = "settings/UpgradesDefinitions.json";

    public static IEnumerable<ContentProblem> Run(CheckedContent content)
    {
        var squads = TemplateFolder.Load(content.Folder, Folder);
        var actions = Read(GeneralTable)?["player"]?["player_actions"];
        var upgrades = Read(UpgradesFile)?["upgrade_definitions"]?.Members.Select(static upgrade => upgrade.Value["settingsOverrides"]?["player"]?["player_actions"]);
        var own = Assets.Load<PlayerConfigurationDataAsset>("", "player") ?? new PlayerConfigurationDataAsset();
        var listed = own.TemplateActions.Intersect(own.squadsTemplates.OfType<Template>()).ToList();
        return
        [
            .. Run(squads, actions?.Members ?? []), .. SwapCheck.Run(squads, content.ClipNames.Contains),
            .. squads.SelectMany(squad => CheckKind(squad, key => content.Settings.Find(key)?.GetString("squadType", ""), listed)),
            .. actions == null ? [] : (upgrades ?? []).OfType<ContentNode>().Prepend(actions).SelectMany(prices => CheckPrices(actions, prices)),
        ];

        ContentNode? Read(string file) => FileCheck.Read(content.Folder, file);
    }

    /// <param name="actions">What the player can do for energy.</param>
    public static IEnumerable<ContentProblem> Run(List<Template> squads, List<(string Key, ContentNode Settings)> actions)
    {
        foreach (var squad in squads)
            if (squad.Get<CommandPointsScript>() == null) yield return Problem(squad, $"a squad needs a {nameof(CommandPointsScript)}");

        var types = squads.Select(squad => squad.Get<SquadBehaviour>()).Where(squad => squad != null).Select(squad => squad!.squadType).ToHashSet();
        foreach (var (action, settings) in actions)
        {
            if (settings.TextOf("actionType") != UserActions.PLAYER_SPAWN_SQUAD)
                yield return new(GeneralTable, settings.Line, action, "actionType", $"only \"{UserActions.PLAYER_SPAWN_SQUAD}\" can be bought");
            if (!IsFamily(settings) && settings.TextOf("squadType") is var type && !types.Contains(type!))
                yield return new(GeneralTable, settings.Line, action, "squadType", $"no squad template is of the type \"{type}\"");
        }
    }

    /// <param name="typeIn">The type that an entry of the settings gives.</param>
    /// <param name="listed">The squads that the player can deploy and a stage can forbid.</param>
    public static IEnumerable<ContentProblem> CheckKind(Template template, Func<string, string?> typeIn, List<Template> listed)
    {
        var squad = template.Get<SquadBehaviour>();
        if (squad == null || squad.squadFamily is SquadFamily.HERO or SquadFamily.NONE) yield break;
        var kind = SquadKind.All.FirstOrDefault(kind => kind.Name == squad.squadType);
        if (kind == null) yield return Problem(template, $"{nameof(SquadKind)} has no \"{squad.squadType}\"");
        else if (kind.Family != squad.squadFamily || kind.Template != template.Name)
            yield return Problem(template, $"a {kind.Name} is called {kind.Template} and belongs to the family {kind.Family}");
        else if (template.Get<GameSettingsConfigurationScript>()?.ConfigurationKey is { } key && typeIn(key) != $"{kind.Type}")
            yield return Problem(template, $"the settings \"{key}\" need the squadType \"{kind.Type}\"");
        if (!listed.Contains(template)) yield return Problem(template, "the player's templateActions and squadsTemplates need it");
    }

    /// <summary>The ring shows the family's price, but the player pays the squad's.</summary>
    /// <param name="prices">The prices of the actions, or of those that an upgrade changes.</param>
    public static IEnumerable<ContentProblem> CheckPrices(ContentNode actions, ContentNode prices)
    {
        foreach (var (family, _) in actions.Members.Where(static action => IsFamily(action.Value)))
            foreach (var (squad, _) in actions.Members.Where(action => action.Key.StartsWith($"{family}_", StringComparison.Ordinal)))
                if (!PricesOf(squad).SequenceEqual(PricesOf(family)))
                    yield return new(prices.File, (prices[squad] ?? prices).Line, squad, "energyCost", $"the player is shown the price of \"{family}\", which differs");

        IEnumerable<double> PricesOf(string action) =>
            prices[action]?["energyCost"] is { } cost ? cost.Items.DefaultIfEmpty(cost).Select(static price => price.Number) : [];
    }

    /// <summary>Actions on buttons have texts. Those without stand for a whole family.</summary>
    private static bool IsFamily(ContentNode action) => action["tooltipKey"] == null;

    private static ContentProblem Problem(Template squad, string message) => new($"templates/{Folder}", 0, squad.Name, "", message);
}
