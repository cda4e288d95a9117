namespace Quellmarch.Scripting;

/// <summary>Ends the stage.</summary>
public sealed class TriggerGameAction : TriggerAction
{
    private const float ScrollSpeed = 600;

    public ActionType actionType;

    /// <summary>Seconds until the outcome is shown.</summary>
    public float delay = 2.5f;

    /// <summary>The place that the camera shows first.</summary>
    public SceneObject? positionReference;
    public bool stopMovingUnits = true;

    public override string ActionName => (actionType, positionReference) switch
    {
        (ActionType.Victory, _) => $"Victory({Labels.Of(positionReference)})",
        (_, { Exists: true } shown) => $"DefeatWithCenterCamera({shown.Name})",
        _ => "Defeat()",
    };

    public override bool Perform()
    {
        if (positionReference is not { Exists: true } shown)
        {
            if (actionType == ActionType.Victory) GenericLogic.Victory(delay, stopMovingUnits);
            else GenericLogic.Defeat(delay);
        }
        else if (actionType == ActionType.Victory) GenericLogic.Victory(shown.Transform.Position.ToVector2(), delay, ScrollSpeed, stopMovingUnits);
        else GenericLogic.Defeat(shown.Transform.Position.ToVector2(), delay, ScrollSpeed);
        return true;
    }

    public enum ActionType
    {
        Victory,
        Defeat,
    }
}
