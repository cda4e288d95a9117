namespace Quellmarch.Bosses;

/// <summary>The paths that one of the boss's hands can hit. Each child is a path, and its children are the points in order.</summary>
public sealed class FellwrightBossStompSecuence : Component
{
    private readonly List<Vector2> secuenceList = [];

    /// <summary>A random path. The list is only valid until the next call.</summary>
    public List<Vector2> GetSecuencePositions()
    {
        secuenceList.Clear();
        foreach (var place in Transform.RandomChildren().GetChildren(false))
            secuenceList.Add(place.Position.ToVector2());
        return secuenceList;
    }
}
