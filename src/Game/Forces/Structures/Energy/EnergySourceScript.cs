using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>The output of a source. Off and Low are the same; a High one changes to Low when it is used up.</summary>
public enum ExtractionState { Off = 0, Low = 1, High = 2 }

/// <summary>The energy of a control point. It never runs out completely, but only the stock is produced quickly.</summary>
public class EnergySourceScript : Component, IConfigurationReceiver
{
    public ExtractionState extractionState = ExtractionState.Off;
    public float energyExtractionMultiplier = 1;

    private float lowStateMultiplier = 0.5f, normalStateMultiplier = 1; // energy per second

    public Event<ExtractionState> EventChangeState { get; } = new();

    /// <summary>The remaining stock.</summary>
    public float CurrentEnergy { get; private set; }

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

    public void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration("energySource");
        lowStateMultiplier = block.GetFloat("extractionLowPerSec");
        normalStateMultiplier = block.GetFloat("extractionHighPerSec");
        CurrentEnergy = block.GetFloat("total");
    }

    private void BecomeLow()
    {
        extractionState = ExtractionState.Low;
        EventChangeState.Raise(extractionState);
    }
}
