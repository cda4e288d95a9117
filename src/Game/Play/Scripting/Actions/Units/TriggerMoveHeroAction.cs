using Quellmarch.Squads;

namespace Quellmarch.Scripting;

/// <summary>Sends the hero somewhere. While he isn't on the battlefield, its list waits for him.</summary>
public sealed class TriggerMoveHeroAction : TriggerAction
{
    private const string HeroName = "Hero";

    public Transform? position;

    public override string ActionName => position == null ? "Move hero position not configured" : $"Move hero to {position.Object.Name}";

    public override bool Perform()
    {
        if (position == null) return GiveUp("Destiation");
        var member = GameObjectExtensions.Find<SquadMemberBehaviour>(HeroName);
        if (member == null || member.squad == null) return false;
        member.squad.ChangeSquadPosition(position.Position.ToVector2(), showFeedback: false);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Destiation", position != null);
}
