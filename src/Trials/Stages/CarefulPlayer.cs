using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Leads each squad separately: it stops as soon as it can shoot, and steps back while it is hurt.</summary>
internal abstract class CarefulPlayer : StagePlayer
{
    private const float Weak = 0.35f, Healed = 0.75f;
    private const float AtHand = 150, Near = 40; // distances
    private const int Crowd = 3;

    private readonly HashSet<SquadBehaviour> resting = [];

    /// <summary>Sends everyone to that place. Squads that are hurt recover at the refuge.</summary>
    protected void Lead(Vector2 place, Vector2 refuge)
    {
        foreach (var squad in Squads) Lead(squad, place, refuge);
    }

    protected void Lead(SquadBehaviour squad, Vector2 place, Vector2 refuge)
    {
        if (squad.IsTeleporting) return;
        if (IsResting(squad)) Send(squad, refuge);
        else if (!CanShoot(squad)) Send(squad, place);
        else if (squad.IsMoving()) squad.StopSquad();
    }

    /// <summary>Everyone fights the enemy that is closest to that place. While there is none, they wait at the post.</summary>
    protected void Guard(Vector2 place, float sight, Vector2 post, Vector2 refuge)
    {
        var enemy = FindNearest(place, sight);
        Lead(enemy == null ? post : enemy.GetPosition(), refuge);
        if (enemy != null) UsePowers(enemy.GetPosition());
    }

    /// <summary>The gun from orbit lands beside the enemy. The hero needs a crowd for his powers.</summary>
    protected void UsePowers(Vector2 enemy)
    {
        ThrowGun(enemy);
        var hero = Player.GetMainHeroSquad();
        if (hero != null && FindEnemies(hero.Transform.Position.ToVector2(), AtHand).Count >= Crowd) UseHeroPowers();
    }

    protected TargetableBehaviour? FindNearest(Vector2 place, float range) =>
        FindEnemies(place, range).MinBy(enemy => Vector2.Distance(enemy.GetPosition(), place));

    protected void Send(SquadBehaviour squad, Vector2 place)
    {
        if (Vector2.Distance(PostOf(squad), place) > Near || IsHeldUp(squad, place, Near))
            squad.ChangeSquadPosition(place, showFeedback: false);
    }

    private bool IsResting(SquadBehaviour squad)
    {
        var health = HealthOf([squad]);
        if (health < Weak) resting.Add(squad);
        else if (health > Healed) resting.Remove(squad);
        return resting.Contains(squad);
    }

    private bool CanShoot(SquadBehaviour squad)
    {
        var (here, range) = (squad.Transform.Position.ToVector2(), squad.GetEffectiveRange());
        return FindEnemies(here, range).Exists(enemy => Utils.IsInRange(here, enemy.GetPosition(), range));
    }
}
