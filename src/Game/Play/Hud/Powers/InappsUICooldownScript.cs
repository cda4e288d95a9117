using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>Covers a button during its cooldown, with a shade over the missing part and the remaining seconds.</summary>
public sealed class InappsUICooldownScript : Component
{
    public Image cooldownImage = null!;
    public Label? secondsText;
    public float tweenSpeed = 3;

    /// <summary>Plays "Fill" when the button is ready again, and "Clear" when it no longer is.</summary>
    [Plays("Fill", "Clear")] public StateAnimator? animator;

    private readonly IntMonitor secondsMonitor = new(0);
    private Accumulator? cooldown;
    private bool wasFull;

    public void SetAccumulator(Accumulator cooldown)
    {
        (this.cooldown, wasFull) = (cooldown, cooldown.IsFull());
        cooldownImage.FillAmount = 1 - cooldown.GetAlpha();
    }

    protected override void OnLateFrame()
    {
        if (cooldown == null) return;
        var missing = 1 - cooldown.GetAlpha();
        // The shade grows immediately, but shrinks smoothly along with the cooldown.
        cooldownImage.FillAmount = missing > cooldownImage.FillAmount ? missing
            : float.Lerp(cooldownImage.FillAmount, missing, Math.Min(tweenSpeed * Time.Delta, 1));
        ShowSeconds();
        if (cooldown.IsFull() == wasFull) return;
        wasFull = !wasFull;
        if (animator != null) animator.Play(wasFull ? "Fill" : "Clear", 0);
    }

    private void ShowSeconds()
    {
        secondsMonitor.Update((int)MathF.Ceiling(cooldown!.total - cooldown.current));
        if (!secondsMonitor.WasChanged() || secondsText == null) return;
        var seconds = secondsMonitor.GetCurrentValue();
        secondsText.SetLocalizedText(seconds > 0 ? $"{seconds}" : "");
    }
}
