using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Marks a <see cref="StagePlayer"/> that plays this stage, once on each of these difficulties.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
internal sealed class PlaysStageAttribute(string stage, params GameDifficulty[] difficulties) : Attribute
{
    public string Stage { get; } = stage;
    public IReadOnlyList<GameDifficulty> Difficulties { get; } = difficulties;

    /// <summary>
    /// Winners play before losers. Among them the lower number is first, then the name of the class decides. The first winner is the one who
    /// plays when only one is needed.
    /// </summary>
    public int Order { get; init; }
}
