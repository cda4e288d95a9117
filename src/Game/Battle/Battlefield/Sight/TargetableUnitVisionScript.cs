namespace Quellmarch.Battlefield;

/// <summary>The vision of a unit or a structure.</summary>
public sealed class TargetableUnitVisionScript : UnitVisionScript
{
    public TargetableBehaviour targetable = null!; // has to be set before the first update

    internal override Transform Place => targetable.Transform;

    public override int GetPlayer() => targetable.player;

    protected override float GetOwnRange() => targetable.visionRange;

    protected override PlayerControllerBase? GetOwner() => targetable.GetPlayerController();
}
