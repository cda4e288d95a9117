using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds guns that lack a clip for one of their directions.</summary>
internal sealed class SupressorCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content) => rules.Add<RotationTrackingAnimatedBehaviour>((gun, review) =>
    {
        for (var i = 1; i <= gun.animationCount; i++)
            if (!content.ClipNames.Contains(gun.ClipsName + i)) review.Report($"there is no clip \"{gun.ClipsName}{i}\" for one of its directions", "rotationAnimationName");
    });
}
