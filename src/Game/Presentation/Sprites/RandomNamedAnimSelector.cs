using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Presentation;

/// <summary>Draws the clip of its object's player once, when the object is created.</summary>
[Order(-1)] // the player plays when it is switched on
[Requires(typeof(NamedAnimationPlayer))]
public class RandomNamedAnimSelector : Component
{
    [NameOf("clip")] public string[] animNames = [];

    protected override void OnCreate() => Get<NamedAnimationPlayer>()!.animationName = animNames.Random()!;
}
