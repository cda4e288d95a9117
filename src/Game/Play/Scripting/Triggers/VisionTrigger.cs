using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Raises its event while a player sees a place, or one of several points around it.</summary>
public class VisionTrigger : Trigger
{
    [NameOf("player")] public string team = Players.PLAYER_0;

    /// <summary>Offsets from the place.</summary>
    public List<Vector2> extraPoints = [];

    private readonly Accumulator checkVisionCooldown = new() { total = 0.5f };
    private PlayerVision? teamVision;

    /// <summary>The place to watch.</summary>
    protected virtual Vector2 Place => Transform.Position.ToVector2();

    public override void TriggerUpdate()
    {
        if (teamVision == null) return;
        if (!checkVisionCooldown.IsDue(Time.Delta)) return;
        if (IsSeen(teamVision)) RaiseTriggerEvent();
    }

    protected override void OnStart()
    {
        if (VisionSystemScript.Instance is { Exists: true } system) teamVision = system.GetPlayerVision(Players.GetPlayerNumber(team));
    }

    private bool IsSeen(PlayerVision vision)
    {
        if (vision.InsideVision(Place)) return true;
        foreach (var point in extraPoints)
            if (vision.InsideVision(Place + point)) return true;
        return false;
    }
}
