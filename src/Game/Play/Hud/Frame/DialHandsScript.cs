using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Makes a round cooldown look like a clock: one hand stays at the top, and the other moves with the end of the shaded part.</summary>
public sealed class DialHandsScript : Component
{
    private const float FullTurn = 360;

    public Image shade = null!;
    public SceneObject hands = null!;
    public SceneObject movingHand = null!;

    protected override void OnLateFrame()
    {
        var isShown = shade.Enabled && shade.FillAmount > 0.005f;
        if (hands.ActiveSelf != isShown) hands.SetActive(isShown);
        if (isShown) movingHand.Transform.LocalAngle = shade.FillAmount * FullTurn;
    }
}
