using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Counts the damage that a squad does to something that stands still.</summary>
internal sealed class HurtLane : JobLane
{
    private const float Distance = 80;

    private readonly Victim victim;

    public HurtLane(DamageField field, Job job, SquadKind? squad)
    {
        var place = field.OpenLane();
        victim = Victim.Bring(job.enemies[0], place + new Vector2(Distance, 0));
        if (squad != null) field.Deploy(squad, place);
    }

    public override void Step(float time)
    {
        Result = victim.Lost;
        IsOver = time >= FightSeconds;
    }
}
