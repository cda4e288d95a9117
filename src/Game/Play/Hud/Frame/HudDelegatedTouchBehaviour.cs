using Quellmarch.Controls;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>
/// Prevents touches on an element of the HUD from reaching the world below, whether it is a sprite or on the canvas. Orders go through sprites.
/// </summary>
public sealed class HudDelegatedTouchBehaviour : DelegatedTouchBehaviour, IPointerPress
{
    public override bool BeginTouch(KelvTouch touch) => touch.fingerId == PlatformInputConfiguration.SELECTION_FINGER_ID;

    void IPointerPress.OnPointerDown(PointerEvent pointer) { }

    void IPointerPress.OnPointerUp(PointerEvent pointer) { }
}
