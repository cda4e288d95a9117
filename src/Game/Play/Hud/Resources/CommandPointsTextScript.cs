using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Shows how many command points are in use. The number is red while the player looks at something that needs more.</summary>
public sealed class CommandPointsTextScript : Component
{
    public Label text = null!;
    public string format = "{0}/{1}";
    public Color missingColor = Color.FromHex(0xff6a52);

    private readonly IntMonitor currentValueMonitor = new(0);
    private readonly IntMonitor totalValueMonitor = new(0);
    private PlayerControllerBase? player;
    private Color normalColor;
    private long missingFrame = long.MinValue / 2;

    public bool IsMissing => Time.Frame - missingFrame <= 1;

    /// <summary>Lasts until the end of the next frame.</summary>
    public void ShowMissing() => missingFrame = Time.Frame;

    protected override void OnCreate()
    {
        text.SetLocalizedText("0/0");
        normalColor = text.Color;
    }

    protected override void OnStart() => player = UniqueGameObjects.GetMainPlayer();

    protected override void OnLateFrame()
    {
        text.Color = IsMissing ? missingColor : normalColor;
        if (player == null) return;
        currentValueMonitor.Update(player.currentCommandPoints);
        totalValueMonitor.Update(player.totalCommandPoints);
        if (!currentValueMonitor.WasChanged() && !totalValueMonitor.WasChanged()) return;
        var total = totalValueMonitor.GetCurrentValue();
        text.SetLocalizedText(string.Format(format, total - currentValueMonitor.GetCurrentValue(), total));
    }
}
