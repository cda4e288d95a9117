using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Raises its event while a player sees at least one of several objects. The first one that is seen counts as the cause.</summary>
public sealed class UnitVisionTrigger : Trigger
{
    public List<SceneObject> targets = [];
    [NameOf("player")] public string player = Players.PLAYER_0;

    private readonly Accumulator cooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private VisionSystemScript? visionSystem;
    private SceneObject? activatorObject;
    private int playerNumber;

    public override SceneObject? GetActivatorObject() => activatorObject;

    public override void TriggerUpdate()
    {
        if (visionSystem == null) return;
        if (!cooldown.IsDue(Time.Delta)) return;
        foreach (var target in targets)
        {
            if (target == null || !IsSeen(visionSystem, target)) continue;
            activatorObject = target;
            RaiseTriggerEvent();
            return;
        }
    }

    protected override void OnStart() => (visionSystem, playerNumber) = (VisionSystemScript.Instance, Players.GetPlayerNumber(player));

    private bool IsSeen(VisionSystemScript system, SceneObject target) => target.GetInChildren<TargetableBehaviour>() is { } unit
        ? system.InsideTeamVision(playerNumber, unit)
        : system.GetPlayerVision(playerNumber).InsideVision(target.Transform.Position.ToVector2());
}
