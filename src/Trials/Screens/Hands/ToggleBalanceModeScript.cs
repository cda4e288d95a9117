using Quellmarch.Controls;

namespace Quellmarch.Developer;

/// <summary>Left over from the time when the game had several balance modes. Clicking it says so.</summary>
internal sealed class ToggleBalanceModeScript : DelegatedTouchBehaviour
{
    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch) => throw new InvalidOperationException("Shouldnt be used anymore");
}
