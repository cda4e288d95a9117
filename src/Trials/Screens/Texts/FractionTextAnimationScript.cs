/*
 * Moves the controller's factor from 0 to 1 within animationTime, on request or whenever the
 * component is enabled.
 */
using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>Makes a text appear gradually.</summary>
[Requires(typeof(FractionTextControllerImpl))]
internal sealed class FractionTextAnimationScript : Component
{
    public float animationTime = 0.5f;
    public bool playAnimationOnEnable;

    private int writeTweenId;

    public void WriteText()
    {
        // Ends a run that is still going, or two tweens would set the same factor in turn.
        Work.Cancel(writeTweenId);
        var fractionTextController = Get<FractionTextControllerImpl>()!;
        writeTweenId = Tween.Value(Object, 0, 1, animationTime, share => fractionTextController.factor = share);
    }

    protected override void OnEnable()
    {
        if (playAnimationOnEnable) WriteText();
    }
}
