using Quellmarch.Engine.Sprites;

namespace Quellmarch.Battlefield;

/// <summary>Makes a tall structure transparent while a unit that the player can see is behind it.</summary>
public sealed class FadesBeforeUnitsScript : Component
{
    private const float Faint = 0.45f, FadeSpeed = 3;

    /// <summary>A unit this far above the lower edge of the structure's place, or below its top, isn't covered.</summary>
    private const float Margin = 12;

    public Sprite sprite = null!;

    private readonly Accumulator look = new() { total = 0.25f };
    private bool covers;

    protected override void OnFrame()
    {
        if (look.IsDue(Time.Delta)) covers = CoversSomebody();
        var goal = covers ? Faint : 1;
        if (sprite.Alpha != goal) sprite.Alpha += Math.Clamp(goal - sprite.Alpha, -FadeSpeed * Time.Delta, FadeSpeed * Time.Delta);
    }

    private bool CoversSomebody()
    {
        if (UniqueGameObjects.GetWorld() is not { } world) return false;
        var (seen, foot) = (sprite.WorldBounds, Transform.Position.Y + Margin);
        var behind = new Rect(seen.X, foot, seen.Width, seen.Top - Margin - foot);
        var area = new Bounds(new Vector3(behind.Center, 0), new Vector3(behind.Size, 0));
        foreach (var player in Players.PLAYERS_ARRAY)
            foreach (var unit in world.GetQuadTree(player).Enumerator(area))
                if (unit.targetType == TargetType.Unit && unit.IsSeen && behind.Contains(unit.GetPosition())) return true;
        return false;
    }
}
