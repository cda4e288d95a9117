using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Throws something at the event of a clip: it must not lie behind who throws it, not even in its first frame.</summary>
internal sealed class TestLayerBehaviourTestController : BaseTestSceneScript
{
    private const float Height = 10, Way = 50, HandSeconds = 5;

    public SpriteAnimator spawnerAnimator = null!;

    /// <summary>Holds a <see cref="ParabolaBehaviour"/>.</summary>
    public Template projectileTemplate = null!;

    /// <summary>One frame later.</summary>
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
