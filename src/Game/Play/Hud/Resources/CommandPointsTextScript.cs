using Quellmarch.Engine.Interface;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>Shows how many command points are in use.</summary>
public class CommandPointsTextScript : Component
{
    public Label text = null!;
    public string format = "{0}/{1}";

    private readonly IntMonitor currentValueMonitor = new(0);
    private readonly IntMonitor totalValueMonitor = new(0);
    private PlayerControllerBase? player;

    protected override void OnCreate() => text.SetLocalizedText("0/0");

    protected override void OnStart() => player = UniqueGameObjects.GetMainPlayer();

    protected override void OnLateFrame()
    {
        if (player == null) return;
        currentValueMonitor.Update(player.currentCommandPoints);
        totalValueMonitor.Update(player.totalCommandPoints);
        if (!currentValueMonitor.WasChanged() && !totalValueMonitor.WasChanged()) return;
        var total = totalValueMonitor.GetCurrentValue();
        text.SetLocalizedText(string.Format(format, total - currentValueMonitor.GetCurrentValue(), total));
    }
}
