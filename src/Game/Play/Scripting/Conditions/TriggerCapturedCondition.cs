using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Holds while an area belongs to a player. An area that can no longer be captured counts as the player's.</summary>
public sealed class TriggerCapturedCondition : TriggerCondition
{
    public CapturableScript capturableReference;
    [NameOf("player")] public string player = Players.PLAYER_0;

    public override string ConditionName => capturableReference == null ? "IsCaptured" : $"IsCaptured({capturableReference.Object.Name}, {player})";

    public override bool Evaluate() => capturableReference == null || !capturableReference.Enabled || capturableReference.currentPlayer == player;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (capturableReference == null) throw new InvalidOperationException("Capturable object not set for trigger capturable condition");
    }
}
