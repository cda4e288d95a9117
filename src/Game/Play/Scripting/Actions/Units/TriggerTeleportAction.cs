using Quellmarch.Battlefield;

namespace Quellmarch.Scripting;

/// <summary>Beams something in or out.</summary>
public sealed class TriggerTeleportAction : TriggerAction
{
    public SceneObject? targetObject;
    public ActionType actionType;

    /// <summary>Seconds.</summary>
    public float teleportDelay;

    public override string ActionName => targetObject == null ? "Teleport not configured" : $"Teleport {targetObject.Name} - {actionType}";

    public override bool Perform()
    {
        if (targetObject == null) return GiveUp("TeleportObject");
        var target = targetObject;
        var world = UniqueGameObjects.GetWorld();
        if (world == null || world.EffectsController is not { } effects)
        {
            target.SetActive(actionType == ActionType.In);
            return true;
        }
        var teleport = effects.CreateTeleport();
        teleport.EventTeleportEffectSwitch.Add(_ => target.SetActive(actionType == ActionType.In));
        if (actionType == ActionType.Out) teleport.TeleportOut(target, teleportDelay);
        else
        {
            // An object that was never active has no size yet.
            if (!target.ActiveSelf) target.SetActive(true);
            target.SetActive(false);
            teleport.TeleportIn(target, teleportDelay, withEffect: true);
        }
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("TeleportObject", targetObject != null);

    public enum ActionType
    {
        In,
        Out,
    }
}
