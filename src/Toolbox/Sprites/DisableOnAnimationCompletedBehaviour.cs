using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Disables its object after the clip and leaves it in place.</summary>
public sealed class DisableOnAnimationCompletedBehaviour : AnimationCompletedBehaviour
{
    protected override void OnAnimationCompleted() => Object.SetActive(false);
}
