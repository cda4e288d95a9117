using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Clicking a place makes a missile rise there and chase the target, with a line behind it.</summary>
internal sealed class MissileTrajectoryTestSceneScript : Component
{
    private const float Climb = 200;

    /// <summary>Has a <see cref="MissileTrajectoryTestScript"/>.</summary>
    public Template rocketTemplate = null!;
    public TargetableBehaviour target = null!;
    public Damage damage = new();

    private readonly List<string> enemies = [Players.PLAYER_1];

    protected override void OnStart() => TrialKeys.Of(this).Released(Key.Mouse0, "a missile rises there", () => Fire(TrialField.Pointer));

    private void Fire(Vector2 place)
    {
        var rocket = rocketTemplate.Instantiate();
        rocket.Transform.Place(place.ToVector3());
        var aim = new AttackTarget();
        aim.SetTarget(target);
        rocket.Get<MissileBehaviour>()!.Fire(place.ToVector3(), new Vector3(place, Climb), aim, Vector3.Zero);
        rocket.Get<MissileTrajectoryTestScript>()!.ConfigurePointsStart();
        rocket.Get<MissileDamageScript>()!.Configure(Object, damage, enemies, null);
    }
}
