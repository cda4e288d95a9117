using Quellmarch.Battlefield;

namespace Quellmarch.Scripting;

/// <summary>Holds while an area is being captured and the capture has reached a certain percentage.</summary>
public sealed class TriggerPercentageCapturedCondition : TriggerCondition
{
    public CapturableScript capturable;

    /// <summary>From 0 to 100.</summary>
    public float percentage;

    public override string ConditionName => capturable == null ? "Percentage Captured" : $"Percentage Captured ({capturable.Object.Name})";

    public override bool Evaluate() => capturable != null && capturable.IsCapturing() && capturable.GetCurrentCapture() >= percentage / 100;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (capturable == null) throw new InvalidOperationException("capturable object not set for condition");
    }
}
