using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>The output of a source. Off and Low are the same; a High one changes to Low when it is used up.</summary>
public enum ExtractionState { Off = 0, Low = 1, High = 2 }

/// <summary>The energy of a control point. It never runs out completely, but only the stock is produced quickly.</summary>
public sealed partial class EnergySourceScript : Component
{
    public ExtractionState extractionState = ExtractionState.Off;
    public float energyExtractionMultiplier = 1;

    // Energy per second.
    [Setting("energySource.extractionLowPerSec")] private float lowStateMultiplier = 0.5f;
    [Setting("energySource.extractionHighPerSec")] private float normalStateMultiplier = 1;

    public Event<ExtractionState> EventChangeState { get; } = new();

    /// <summary>The remaining stock.</summary>
    [Setting("energySource.total")] public float CurrentEnergy { get; private set; }

    public ExtractionState GetCurrentState() => extractionState;

    /// <summary>Per second.</summary>
    public float GetEnergyToCollect() => (extractionState == ExtractionState.High ? normalStateMultiplier : lowStateMultiplier) * energyExtractionMultiplier;

    public void Collect(float energy)
    {
        CurrentEnergy -= energy;
        if (CurrentEnergy <= 0 && extractionState == ExtractionState.High) BecomeLow();
    }

    public void SetDepleted()
    {
        CurrentEnergy = 0;
        if (extractionState != ExtractionState.Low) BecomeLow();
    }

    private void BecomeLow()
    {
        extractionState = ExtractionState.Low;
        EventChangeState.Raise(extractionState);
    }
}
