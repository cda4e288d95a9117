using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds guns that lack a clip for one of their directions.</summary>
internal static class SupressorCheck
{
    public static void AddTo(ContentRules rules, IReadOnlySet<string> clips) => rules.Add<RotationTrackingAnimatedBehaviour>((gun, review) =>
    {
        for (var i = 1; i <= gun.animationCount; i++)
            if (!clips.Contains(gun.ClipsName + i)) review.Report($"there is no clip \"{gun.ClipsName}{i}\" for one of its directions", "rotationAnimationName");
    });
}
