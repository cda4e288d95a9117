using Quellmarch.Controls;

namespace Quellmarch.Hud;

/// <summary>Prevents touches on an element of the HUD from reaching the world below.</summary>
public sealed class HudDelegatedTouchBehaviour : DelegatedTouchBehaviour
{
    public override bool BeginTouch(KelvTouch touch) => true;
}
