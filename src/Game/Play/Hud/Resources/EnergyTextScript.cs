using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>Watches the main player's energy in whole numbers.</summary>
public class EnergyTextScript : Component
{
    private readonly IntMonitor currentEnergyMonitor = new(0);
    private readonly IntMonitor totalEnergyMonitor = new(0);
    private PlayerEnergyScript? energy;

    public Event<EnergyTextScript> EventChangeEnergy { get; } = new();

    protected int CurrentEnergy => currentEnergyMonitor.GetCurrentValue();
    protected int TotalEnergy => totalEnergyMonitor.GetCurrentValue();

    protected virtual void UpdateText() { }

    protected override void OnStart()
    {
        energy = UniqueGameObjects.GetMainPlayerEnergy();
        UpdateText(); // the next change may take a while
    }

    protected override void OnLateFrame()
    {
        if (energy == null) return;
        currentEnergyMonitor.Update((int)MathF.Floor(energy.GetCurrentEnergy()));
        totalEnergyMonitor.Update((int)MathF.Floor(energy.GetTotalEnergy()));
        if (!currentEnergyMonitor.WasChanged() && !totalEnergyMonitor.WasChanged()) return;
        UpdateText();
        EventChangeEnergy.Raise(this);
    }
}
