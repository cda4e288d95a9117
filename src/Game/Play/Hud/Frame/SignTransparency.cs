using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>The transparency of a sign over the battle. It fades while the player's own units are below it.</summary>
/// <param name="fadesOverEnemies">If true, it also fades over enemies that the player could otherwise see.</param>
public sealed class SignTransparency(bool fadesOverEnemies = false)
{
    private const float Reach = 45, Faint = 0.45f, Speed = 3;

    private readonly Accumulator look = new() { total = 0.25f };
    private Vector2 lookedAt;
    private bool covers;

    public float Alpha { get; private set; } = 1;

    /// <summary>Has to be called once a frame, with the sign's position in the world. True if the value has changed.</summary>
    public bool Update(Vector2 place)
    {
        look.Increase(Time.Delta);
        if (look.IsFull() || Vector2.Distance(place, lookedAt) > Reach) // otherwise, it would stay pale for a while where it goes next
        {
            look.Reset();
            lookedAt = place;
            covers = CoversSomebody(place);
        }
        var goal = covers ? Faint : 1;
        if (Alpha == goal) return false;
        Alpha += Math.Clamp(goal - Alpha, -Speed * Time.Delta, Speed * Time.Delta);
        return true;
    }

    private bool CoversSomebody(Vector2 place)
    {
        var world = UniqueGameObjects.GetWorld();
        if (world == null) return false;
        if (CoversOneOf(world, Players.PLAYER_0, place, onlyUnits: true)) return true;
        if (!fadesOverEnemies || world.GetPlayerController(Players.PLAYER_0) is not { Exists: true } player) return false;
        foreach (var enemies in player.EnemyPlayers)
            if (CoversOneOf(world, enemies, place, onlyUnits: false)) return true;
        return false;
    }

    private static bool CoversOneOf(World world, string player, Vector2 place, bool onlyUnits)
    {
        foreach (var unit in world.GetQuadTree(player).Enumerator(new Bounds(place.ToVector3(), new Vector3(Reach, Reach, 0))))
            if ((unit.targetType == TargetType.Unit || !onlyUnits) && unit.IsAlive() && Utils.IsInRange(place, unit.GetTargetPoint(), Reach)
                && (unit.Visible == null || unit.Visible.IsVisible())) return true;
        return false;
    }
}
