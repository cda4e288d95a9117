using Quellmarch.Controls;

namespace Quellmarch.Toolbox;

/// <summary>A key that taps something in the battle.</summary>
public sealed class FakeClickWithKeyboardBehaviour : Component
{
    public DelegatedTouchBehaviour delegatedTouchBehaviour = null!;
    public Key keyCode;

    protected override void OnFrame()
    {
        if (Input.Pressed(keyCode) && delegatedTouchBehaviour.BeginTouch(new KelvTouch()))
            delegatedTouchBehaviour.EndTouch(new KelvTouch { phase = TouchPhase.Ended });
    }
}
