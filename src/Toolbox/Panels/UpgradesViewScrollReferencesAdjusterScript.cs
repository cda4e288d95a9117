using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>
/// Moves the two ends of what is visible, so that a list that scrolls at them shows more in a very wide window. Ends that are anchored to the edges of
/// their panel don't need it.
/// </summary>
public sealed class UpgradesViewScrollReferencesAdjusterScript : Component
{
    public SceneObject leftRef = null!, rightRef = null!;
    public float newXposition = 490;

    public void AdjustScrollReferences()
    {
        leftRef.Transform.LocalPosition = leftRef.Transform.LocalPosition with { X = -newXposition, Y = 0 };
        rightRef.Transform.LocalPosition = rightRef.Transform.LocalPosition with { X = newXposition, Y = 0 };
    }

    protected override void OnStart() => Work.Start(this, LateStart());

    private IEnumerator<Wait> LateStart()
    {
        yield return Wait.Frame;
        if (CanvasScaleMatcherScript.IsSpecialAspectRatioStatic()) AdjustScrollReferences();
    }
}
