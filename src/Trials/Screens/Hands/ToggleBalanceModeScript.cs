using Quellmarch.Controls;

namespace Quellmarch.Developer;

/// <summary>Is left from when the game had several balances. Whoever touches it learns that.</summary>
internal sealed class ToggleBalanceModeScript : DelegatedTouchBehaviour
{
    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch) => throw new InvalidOperationException("Shouldnt be used anymore");
}
