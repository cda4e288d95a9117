namespace Quellmarch.Meta;

public static class HeroesConstants
{
    /// <summary>The hero with whom everybody begins.</summary>
    public const string HeroMarineKey = "hero_marine";
}
