using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Stages;

/// <summary>Makes soldiers jump for joy after a victory, each at its own pace.</summary>
internal static class Cheering
{
    private const float Height = 13, FastestJump = 0.35f, SlowestJump = 0.5f; // seconds

    /// <summary>Runs until it is canceled.</summary>
    public static IEnumerator<Wait> Cheer(string player)
    {
        var (fans, begin) = (new List<(Transform Figure, float Foot, float Jump, float Delay)>(), Time.Now);
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(player))
            if (unit.targetType == TargetType.Unit && unit.GetInChildren<SpriteAnimator>() is { } figure && figure.Object != unit.Object)
                fans.Add((figure.Transform, figure.Transform.LocalPosition.Y, Rng.Range(FastestJump, SlowestJump), Rng.Range(0, 2 * SlowestJump)));
        try
        {
            while (true)
            {
                foreach (var (figure, foot, jump, delay) in fans)
                {
                    if (figure == null) continue;
                    var time = Math.Max((float)(Time.Now - begin) - delay, 0) % (2 * jump) / jump; // each soldier rests for as long as it jumps
                    figure.LocalPosition = figure.LocalPosition with { Y = foot + (time < 1 ? 4 * Height * time * (1 - time) : 0) };
                }
                yield return Wait.Frame;
            }
        }
        finally
        {
            foreach (var (figure, foot, _, _) in fans)
                if (figure != null) figure.LocalPosition = figure.LocalPosition with { Y = foot };
        }
    }
}
