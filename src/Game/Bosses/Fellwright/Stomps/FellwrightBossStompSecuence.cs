using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

/// <summary>The ways that one hand of the boss may beat: each child is a way, and its children are the places in their order.</summary>
public class FellwrightBossStompSecuence : Component
{
    private readonly List<Vector2> secuenceList = [];

    /// <summary>One way by chance. Good until the next call.</summary>
    public List<Vector2> GetSecuencePositions()
    {
        secuenceList.Clear();
        foreach (var place in Transform.RandomChildren().GetChildren(false))
            secuenceList.Add(place.Position.ToVector2());
        return secuenceList;
    }
}
