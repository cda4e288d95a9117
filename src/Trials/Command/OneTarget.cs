using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Sends squads against the same enemy, one after the other on the same road.</summary>
internal sealed class OneTarget : SquadsWithHero
{
    public TargetableBehaviour target = null!;

    protected override void OnStart()
    {
        base.OnStart();
        Work.Call(this, 0.5f, LastingUnits.Strengthen);
        for (var i = 0; i <= squads.Length; i++)
        {
            var squad = i == squads.Length ? heroSquad : squads[i];
            Work.Call(this, 1 + i, () => Send(squad));
        }
    }

    private void Send(SquadBehaviour squad)
    {
        squad.ChangeSquadPosition(RoomBesideSquads.Find(squad, target.GetPosition() - new Vector2(60, 0)), showFeedback: false);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(target);
    }
}
