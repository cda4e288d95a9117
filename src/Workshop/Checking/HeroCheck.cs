using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds heroes with a power that nobody sees or that has no numbers, and those without a voice.</summary>
internal static class HeroCheck
{
    public static IEnumerable<ContentProblem> Run(string content)
    {
        var settings = ConfigurationFactory.createConfiguration();
        ArmyGameSettings.LoadSettings(settings);
        return TemplateFolder.Load(content, "heroes").Where(IsHero).SelectMany(hero => Run(hero, settings));
    }

    public static IEnumerable<ContentProblem> Run(Template hero, Configuration settings)
    {
        if (hero.Get<HeroUnitScript>()!.heroName == "") yield return Problem("heroName", "he has no voice");
        var key = hero.Get<GameSettingsConfigurationScript>()!.configurationKey;
        var block = settings.GetConfiguration(key, null);
        if (block == null) yield return Problem("configurationKey", $"there are no settings \"{key}\"");

        var actions = new List<InvokeHeroPowerScript>();
        hero.Root.GetAll(actions);
        foreach (var action in actions)
            if (action.configurationKey != "" && block?.GetConfiguration(action.configurationKey, null) == null)
                yield return Problem("configurationKey", $"the settings {key} have no \"{action.configurationKey}\", so this power stays shut");
        var icons = Foundation.Utils.GetHeroConfiguration(key)?.powers.Count(static power => power.spriteEnabled != "" && power.spriteDisabled != "") ?? 0;
        if (icons < actions.Count) yield return Problem("powers", $"only {icons} of his {actions.Count} powers have icons");

        ContentProblem Problem(string field, string message) => new("templates/heroes", 0, hero.Name, field, message);
    }

    /// <summary>Without settings it is the template that all of them extend.</summary>
    private static bool IsHero(Template template) =>
        template.Get<HeroUnitScript>() != null && template.Get<GameSettingsConfigurationScript>()!.configurationKey != "";
}
