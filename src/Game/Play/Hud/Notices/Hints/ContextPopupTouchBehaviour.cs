using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>
/// A click on somebody's words removes them, and doesn't count as one on the ground, which would end the selection. Whoever can be selected behind them
/// comes first. Instructions stay until they have been followed.
/// </summary>
[Requires(typeof(ContextPopupTextScript))]
public sealed class ContextPopupTouchBehaviour : TouchBehaviour
{
    private ContextPopupTextScript words = null!;

    public override bool BeginTouch(KelvTouch touch) =>
        touch.fingerId == PlatformInputConfiguration.SELECTION_FINGER_ID && !PlayersHand.IsAiming && words is { IsShowing: true, IsInstruction: false }
        && HudPanels.GetScreenArea(RectTransform.Of(words.dataSquare.Object)).Contains(touch.position);

    public override void EndTouch(KelvTouch touch)
    {
        if (touch.canceled) return;
        touch.canceled = true;
        words.Hide();
    }

    public override bool SwallowTouches() => false;

    protected override void OnCreate() => words = Get<ContextPopupTextScript>()!;
}
