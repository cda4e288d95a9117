using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>In a very wide window, more of the tree is visible before it has to scroll.</summary>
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
