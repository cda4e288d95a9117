using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>Watches the main player's energy in whole numbers.</summary>
public class EnergyTextScript : Component
{
    private readonly IntMonitor currentEnergyMonitor = new(0);
    private readonly IntMonitor totalEnergyMonitor = new(0);
    private PlayerResources? player;

    public Event<EnergyTextScript> EventChangeEnergy { get; } = new();

    protected int CurrentEnergy => currentEnergyMonitor.GetCurrentValue();
    protected int TotalEnergy => totalEnergyMonitor.GetCurrentValue();

    protected virtual void UpdateText() { }

    protected override void OnStart() => player = PlayerResources.OfMainPlayer();

    protected override void OnLateFrame()
    {
        if (!Exists(player)) return;
        currentEnergyMonitor.Update((int)MathF.Floor(player.CurrentEnergy));
        totalEnergyMonitor.Update((int)MathF.Floor(player.TotalEnergy));
        if (!currentEnergyMonitor.WasChanged() && !totalEnergyMonitor.WasChanged()) return;
        UpdateText();
        EventChangeEnergy.Raise(this);
    }
}
