using Quellmarch.Controls;

namespace Quellmarch.Hud;

/// <summary>Keeps every touch on an element of the HUD from the world below.</summary>
public class HudDelegatedTouchBehaviour : DelegatedTouchBehaviour
{
    public override bool BeginTouch(KelvTouch touch) => true;
}
