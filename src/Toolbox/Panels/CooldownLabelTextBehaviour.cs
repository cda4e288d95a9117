using Quellmarch.Engine.Text;

namespace Quellmarch.Toolbox;

/// <summary>Shows the remaining time of a cooldown. The initial text is the format. There is no text when the cooldown is over.</summary>
public class CooldownLabelTextBehaviour : Component
{
    public TextMesh text = null!;

    /// <summary>Also shows tenths of a second.</summary>
    public bool decimalValue;

    private readonly IntMonitor cooldownMonitor = new(-1);
    private Accumulator? cooldown;
    private string format = "";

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
