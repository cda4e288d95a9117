using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Makes a clock of a round shade: one hand stands at the top, the other one where the shade ends.</summary>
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
