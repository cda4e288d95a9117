using Quellmarch.Controls;

namespace Quellmarch.Scripting;

/// <summary>Shakes the view, with the source of the shaking at a given place.</summary>
public sealed class TriggerCinematicShakeCamera : TriggerAction
{
    public Transform? referenceTransform;
    public ShakeCameraParameters shakeParameters;

    public override string ActionName => referenceTransform == null ? "Transform Not Configured" : $"Shake Camera on {referenceTransform.Object.Name}";

    public override bool Perform()
    {
        if (referenceTransform == null) return GiveUp("Transform");
        shakeParameters.Shake(referenceTransform.Position);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Transform", referenceTransform != null);
}
