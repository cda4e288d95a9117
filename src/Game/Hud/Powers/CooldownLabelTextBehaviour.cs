using Quellmarch.Engine;
using Quellmarch.Engine.Text;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>Counts a cooldown down. Its text at the beginning is the format; a full cooldown has none.</summary>
public class CooldownLabelTextBehaviour : Component
{
    public TextMesh text = null!;

    /// <summary>Tenths of seconds too.</summary>
    public bool decimalValue;

    private readonly IntMonitor cooldownMonitor = new(-1);
    private Accumulator? cooldown;
    private string format = ""; // from its creation on

    public void SetCooldown(Accumulator cooldown) => this.cooldown = cooldown;

    protected virtual void UpdateText()
    {
        var remaining = cooldown!.total - cooldown.current;
        cooldownMonitor.Update((int)MathF.Floor(decimalValue ? remaining * 10 : remaining));
        text.Enabled = true;
        if (cooldownMonitor.WasChanged()) text.Text = string.Format(format, decimalValue ? cooldownMonitor.GetCurrentValue() / 10f : remaining);
    }

    protected override void OnCreate() => format = text.Text;

    protected override void OnLateFrame()
    {
        if (cooldown == null) return;
        if (cooldown.IsFull()) text.Enabled = false;
        else UpdateText();
    }
}
