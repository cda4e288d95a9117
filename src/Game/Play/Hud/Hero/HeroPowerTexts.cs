using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Hud;

/// <summary>The texts about a hero's powers. The hero room calls them skills.</summary>
internal static class HeroPowerTexts
{
    /// <summary>The keys of the texts. Guest heroes have none.</summary>
    public static (string Title, string Description) Of(SceneObject? hero, int power)
    {
        var settings = hero == null ? null : hero.Get<GameSettingsConfigurationScript>();
        if (settings == null) return ("", "");
        var skill = $"{HeroesManagerImpl.GetHeroLocalizedKey(settings.ConfigurationKey)}_SKILL{power}";
        return (skill + "_NAME", skill + "_DESCRIPTION");
    }
}
