using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Whether an area belongs to a player. One that can't be taken any more counts as his.</summary>
public class TriggerCapturedCondition : TriggerCondition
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
