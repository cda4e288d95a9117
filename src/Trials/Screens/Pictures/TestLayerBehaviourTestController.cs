using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Throws an object at an event of a clip. It must not be drawn behind the thrower, not even in its first frame.</summary>
internal sealed class TestLayerBehaviourTestController : BaseTestSceneScript
{
    private const float Height = 10, Way = 50, HandSeconds = 5;

    public SpriteAnimator spawnerAnimator = null!;

    /// <summary>Has a <see cref="ParabolaBehaviour"/>.</summary>
    public Template projectileTemplate = null!;

    /// <summary>If true, it is thrown one frame later.</summary>
    public bool spawnInRoutine;

    private readonly AttackTarget attackTarget = new();

    protected override void OnStart()
    {
        base.OnStart();
        if (SceneObject.FindFirst<MechaFlamewalkerHandBombBehaviour>() is MechaFlamewalkerHandBombBehaviour hand)
            (hand.abilityEnabled, hand.cooldown.total) = (true, HandSeconds);
        spawnerAnimator.FrameEvent.Add(OnAnimationEvent);
        Keys.Released(Key.Mouse1, "throw", spawnerAnimator.Get<NamedAnimationPlayer>()!.PlayAnimation);
    }

    private void OnAnimationEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (spawnInRoutine) Work.Start(this, SpawnProjectileDelayed());
        else SpawnProjectile();
    }

    private IEnumerator<Wait> SpawnProjectileDelayed()
    {
        yield return Wait.Frame;
        SpawnProjectile();
    }

    private void SpawnProjectile()
    {
        var place = spawnerAnimator.Transform.Position;
        PoolManager.Spawn(projectileTemplate)!.Get<ParabolaBehaviour>()!
            .Fire(place with { Z = Height }, new Vector3(place.X + Way, place.Y, 0), attackTarget);
    }
}
