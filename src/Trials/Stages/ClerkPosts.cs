using Quellmarch.Bosses;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Chooses positions for squads that fight Clerk Zero: around him, away from diving minions and away from his beams.</summary>
/// <param name="around">The distance from him, horizontally and vertically.</param>
/// <param name="middle">The direction from him to the center of the positions.</param>
/// <param name="corner">Together with the other corner, the limits for squads that run away.</param>
/// <param name="spread">The angle from one squad to the next.</param>
internal sealed class ClerkPosts(Vector2 around, float middle, Vector2 corner, Vector2 otherCorner, float spread = 0.8f)
{
    private const float TooNear = 130, Run = 160, Dodge = 0.7f;

    public Vector2 Find(EnemyPeripheralBossAI clerk, List<SquadBehaviour> squads, int squad)
    {
        var place = squads[squad].Transform.Position.ToVector2();
        var danger = GetDanger(clerk, place);
        if (danger != Vector2.Zero) return Vector2.Clamp(place + Vector2.Normalize(danger) * Run, corner, otherCorner);
        var angle = middle + spread * (squad - (squads.Count - 1) / 2f);
        if (clerk.CurrentState is EnemyPeripheralBossAIFirstState { IsSacrificing: true }) angle += Dodge;
        return clerk.Transform.Position.ToVector2() + around * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
    }

    /// <summary>
    /// The direction away from all beams nearby. Squads farther away continue to shoot, because near the end he fires until he dies.
    /// </summary>
    private static Vector2 GetDanger(EnemyPeripheralBossAI clerk, Vector2 place)
    {
        var away = Vector2.Zero;
        foreach (var beam in clerk.controller.BeamGuns)
        {
            var way = place - beam.Transform.Position.ToVector2();
            if (beam.IsActivated && way.Length() is > 0 and < TooNear) away += way / way.LengthSquared();
        }
        return away;
    }
}
