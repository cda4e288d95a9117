using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Picks a random clip for the player on the same object, once, when the object is created.</summary>
[Order(-1)] // before the player starts, when it is enabled
[Requires(typeof(NamedAnimationPlayer))]
public sealed class RandomNamedAnimSelector : Component
{
    [NameOf("clip")] public string[] animNames = [];

    protected override void OnCreate() => Get<NamedAnimationPlayer>()!.animationName = animNames.Random()!;
}
