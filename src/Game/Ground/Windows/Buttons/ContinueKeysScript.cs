using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>
/// Enter and Space press this button too. They don't do so immediately, because the player may still be using them for the battle when the
/// button appears.
/// </summary>
[Requires(typeof(Button))]
public sealed class ContinueKeysScript : Component
{
    private const double DelaySeconds = 0.5;

    private double shownSince;

    protected override void OnEnable() => shownSince = Time.RealTime;

    protected override void OnFrame()
    {
        if (Time.RealTime - shownSince < DelaySeconds) return;
        if (Input.Pressed(Key.Return) || Input.Pressed(Key.KeypadEnter) || Input.Pressed(Key.Space)) Get<Button>()!.Click();
    }
}
