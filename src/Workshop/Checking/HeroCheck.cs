using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds heroes with a power that is never shown, has no numbers or can never grow, and heroes without a voice.</summary>
internal sealed class HeroCheck : IFileCheck
{
    private const int PowersCount = 2;
    private const string Unmade = "power2Special2."; // a place kept in the tables for a power that no hero has

    public static IEnumerable<ContentProblem> Run(CheckedContent content)
    {
        var looks = Assets.Load<HeroesInMapConfigurationDataAsset>("", "HeroesInMapConfigurationData");
        var settings = ConfigurationFactory.createConfiguration();
        ArmyGameSettings.LoadSettings(settings);
        var progression = ConfigurationFactory.createConfigurationFromJSON(HeroesManagerImpl.HeroesSettingsFile);
        return
        [
            .. TemplateFolder.Load(content.Folder, "heroes").Where(IsHero).SelectMany(hero => Run(hero, settings)),
            .. progression.GetKeys()!.SelectMany(hero => FindUnreachable(hero, settings, progression)),
            .. looks == null ? [] : progression.GetKeys()!.SelectMany(hero => FindUnseen(hero, looks, content.Sounds.Contains))
        ];
    }

    /// <summary>Finds things that the hero room should show or say for this hero but doesn't.</summary>
    public static IEnumerable<ContentProblem> FindUnseen(string hero, HeroesInMapConfigurationDataAsset looks, Func<string, bool> hasSound)
    {
        var look = looks.GetHeroConfiguration(hero);
        if (look == null || look.spriteHeroRoom == "") yield return Problem("spriteHeroRoom", "the hero room has no picture of him");
        if ((look?.powers.Count(static power => power.spriteHeroRoom != "") ?? 0) < PowersCount)
            yield return Problem("powers", "the hero room needs a picture for each of his two powers");
        foreach (var ending in (string[])[HeroRoomBaseScript.SelectedSound, HeroRoomBaseScript.HighlightedSound])
            if (!hasSound(hero + ending))
                yield return new ContentProblem("templates/sounds/MapMusicAndSounds.json", 0, hero, "groups", $"there is no sound \"{hero + ending}\"");

        ContentProblem Problem(string field, string message) => new("data/HeroesInMapConfigurationData.json", 0, hero, field, message);
    }

    /// <summary>Powers that no skill level ever switches on.</summary>
    public static IEnumerable<ContentProblem> FindUnreachable(string hero, Configuration settings, Configuration progression)
    {
        if (settings.GetConfiguration(hero, null) is not { } block) yield break;
        var skills = progression.GetConfiguration(hero);
        var reached = skills.GetKeys()!.Select(section => skills.GetConfiguration(section, null)?.GetConfiguration(hero, null)).OfType<Configuration>()
            .SelectMany(section => FindSwitches(section, "", static (values, key) => values.GetItemsCount<bool>(key) > 0)).ToHashSet();
        foreach (var path in FindSwitches(block, "", static (values, key) => !values.GetBool(key, true)))
            if (!reached.Contains(path) && !path.StartsWith(Unmade, StringComparison.Ordinal))
                yield return new ContentProblem("settings/HeroesProgressionSettings.json", 0, hero, path, "no level of his skills switches it on");
    }

    private static IEnumerable<string> FindSwitches(Configuration block, string path, Func<Configuration, string, bool> counts)
    {
        foreach (var key in block.GetKeys() ?? [])
            if (block.GetConfiguration(key, null) is { } inner && inner.GetKeys() != null)
                foreach (var found in FindSwitches(inner, $"{path}{key}.", counts)) yield return found;
            else if ((key == "enabled" || key.EndsWith("Enabled", StringComparison.Ordinal)) && counts(block, key)) yield return path + key;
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

    /// <summary>A template without settings is the one that all heroes extend.</summary>
    private static bool IsHero(Template template) =>
        template.Get<HeroUnitScript>() != null && template.Get<GameSettingsConfigurationScript>()!.configurationKey != "";
}
