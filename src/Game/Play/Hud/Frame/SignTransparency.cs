using Quellmarch.Battlefield;
using Quellmarch.Command;

namespace Quellmarch.Hud;

/// <summary>The transparency of a sign over the battle. It fades while the player's own units are below it.</summary>
/// <param name="showsTargets">
/// If true, it fades even more over enemies that the player can see, over his own buildings, and everywhere while a power is armed: a click there
/// is for what is below, so he has to recognize it.
/// </param>
public sealed class SignTransparency(bool showsTargets = false)
{
    private const float Reach = 45, Disc = 60, Faint = 0.45f, FaintOverTargets = 0.25f, Speed = 3;

    private readonly Accumulator look = new() { total = 0.25f };
    private Vector2 lookedAt;
    private float goal = 1;

    public float Alpha { get; private set; } = 1;

    /// <summary>Has to be called once a frame, with the sign's position in the world. True if the value has changed.</summary>
    public bool Update(Vector2 place)
    {
        look.Increase(Time.Delta);
        if (look.IsFull() || Vector2.Distance(place, lookedAt) > Reach) // otherwise, it would stay pale for a while where it goes next
        {
            look.Reset();
            lookedAt = place;
            goal = FindGoal(place);
        }
        if (Alpha == goal) return false;
        Alpha += Math.Clamp(goal - Alpha, -Speed * Time.Delta, Speed * Time.Delta);
        return true;
    }

    private float FindGoal(Vector2 place)
    {
        if (UniqueGameObjects.GetWorld() is not { } world) return 1;
        if (showsTargets && (PlayersHand.AimsThroughSigns || StructuresUnderPointer.IsOneIn(world, Players.PLAYER0, Rect.Around(place, new Vector2(Disc)))))
            return FaintOverTargets;
        if (showsTargets && world.GetPlayerController(Players.PLAYER_0) is { Exists: true } player)
            foreach (var enemies in player.EnemyPlayers)
                if (CoversOneOf(world, enemies, place, onlyUnits: false)) return FaintOverTargets;
        return CoversOneOf(world, Players.PLAYER_0, place, onlyUnits: true) ? Faint : 1;
    }

    private static bool CoversOneOf(World world, string player, Vector2 place, bool onlyUnits)
    {
        foreach (var unit in world.GetQuadTree(player).Enumerator(new Bounds(place.ToVector3(), new Vector3(Reach, Reach, 0))))
            if ((unit.targetType == TargetType.Unit || !onlyUnits) && unit.IsAlive() && unit.IsSeen
                && Utils.IsInRange(place, unit.GetTargetPoint(), Reach)) return true;
        return false;
    }
}
