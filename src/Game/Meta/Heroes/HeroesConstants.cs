namespace Quellmarch.Meta;

public static class HeroesConstants
{
    /// <summary>The hero that every player starts with.</summary>
    public const string HeroMarineKey = "hero_marine";
}
