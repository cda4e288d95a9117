using System.Globalization;
using Quellmarch.Engine.Content;

namespace Quellmarch.Meta;

/// <summary>The text on a hero's bar of experience. The last level takes much more than all others, so it says which one it is.</summary>
public static class ExperienceText
{
    [NameOf("text")] private const string Highest = "HERO_ROOM_HIGHEST_LEVEL", ToLast = "HERO_ROOM_LAST_LEVEL";

    public static string Of(int level, float xp, int needed)
    {
        var last = GameManager.GetInstance().GetHeroesManager().GetMaxHeroLevel();
        if (level >= last) return Localization.GetLocalizedString(Highest);
        var progress = string.Create(CultureInfo.InvariantCulture, $"{xp:0} / {needed}");
        return level < last - 1 ? progress : string.Format(CultureInfo.InvariantCulture, Localization.GetLocalizedString(ToLast), progress);
    }
}
