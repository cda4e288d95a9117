namespace Quellmarch.Presentation;

/// <summary>Switches its object off after the clip and leaves it where it is.</summary>
public class DisableOnAnimationCompletedBehaviour : AnimationCompletedBehaviour
{
    protected override void OnAnimationCompleted() => Object.SetActive(false);
}
