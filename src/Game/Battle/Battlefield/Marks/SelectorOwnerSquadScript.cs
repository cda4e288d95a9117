using Quellmarch.Squads;

namespace Quellmarch.Battlefield;

/// <summary>Counts as selected if its squad is.</summary>
public sealed class SelectorOwnerSquadScript : SelectorOwnerBaseScript
{
    private SquadMemberBehaviour squadMember = null!;

    protected override bool UpdateCondition() => squadMember.Squad != null;

    protected override bool UnitIsSelected() =>
        base.UnitIsSelected() || gameBackgroundTouch != null && gameBackgroundTouch.IsSelectedObject(squadMember.Squad!.Object);

    protected override void OnCreate()
    {
        base.OnCreate();
        squadMember = Get<SquadMemberBehaviour>()!;
    }
}
