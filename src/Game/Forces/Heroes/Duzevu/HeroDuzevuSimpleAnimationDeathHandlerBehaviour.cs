using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>His jetpack goes wild, throws him through the air and crashes with him. If he dies in flight, he crashes immediately.</summary>
public sealed class HeroDuzevuSimpleAnimationDeathHandlerBehaviour : HeroSimpleAnimationDeathHandlerBehaviour, HeroEvents
{
    private const string Crash = "Death";

    [NameOf("clip")] public string deathEndClipName = "hero_duzevu_death_end";
    public MultipleExplosionScript smokeTrail = null!;

    /// <summary>The crash animation starts them by index.</summary>
    public MultipleExplosionScript[] smokeParticles = [];

    /// <summary>Moves the body in its state "Death", and calls methods of this component.</summary>
    public StateAnimator crash = null!;

    private HeroDuzevuStateController stateController = null!;
    private ShadowOwnerBehaviour? shadowOwner;
    private Clip deathEndClip = null!;
    private Vector3 defaultModelLocalPosition;
    private bool fallsFromTheAir;

    private Transform Model => animationController!.Transform;

    public void SpawnDeathSmokeParticles(int index)
    {
        if (IsActiveAndEnabled) smokeParticles[index].StartSpawn();
    }

    /// <summary>The body has stopped moving.</summary>
    public void OnDeathMovementAnimationCompleted()
    {
        EndCrash();
        if (shadowOwner != null) shadowOwner.Hide();
    }

    /// <summary>A new life begins.</summary>
    public void OnHeroDeploy()
    {
        EndCrash();
        Work.Cancel(Model.Object);
        animationController!.Sprite!.Alpha = 1;
        Transform.LocalScale = Vector3.One;
        Model.LocalAngle = 0;
        Model.LocalPosition = defaultModelLocalPosition;
    }

    public void OnHeroDeployCompleted() { }

    public void OnHeroRecall() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        stateController = Get<HeroDuzevuStateController>()!;
        shadowOwner = Get<ShadowOwnerBehaviour>();
        if (shadowOwner != null) shadowOwner.updateXPosition = true;
        deathEndClip = SpriteCache.Instance.GetAnimation(deathEndClipName);
        defaultModelLocalPosition = Model.LocalPosition;
        EndCrash();
    }

    protected override void OnEnable() => OnHeroDeploy();

    protected override void HandleDeathEvent(HealthBehaviour dead)
    {
        fallsFromTheAir = stateController.IsInTheAir;
        base.HandleDeathEvent(dead);
        stateController.SetOnFloor();
    }

    protected override void PlayDeathAnimation()
    {
        if (fallsFromTheAir) HandleAnimationCompletedEvent(animationController!, deathClip!);
        else base.PlayDeathAnimation();
    }

    protected override void HandleAnimationCompletedEvent(SpriteAnimator animator, Clip clip)
    {
        base.HandleAnimationCompletedEvent(animator, clip);
        if (clip == deathClip && IsActiveAndEnabled) StartCrash(animator);
    }

    /// <summary>The whole movement is mirrored, so that he flies in the direction that he faces.</summary>
    private void StartCrash(SpriteAnimator animator)
    {
        animator.PlayFromFrame(deathEndClip, 0);
        if (animator.Sprite!.FlipX)
        {
            animator.Sprite.FlipX = false;
            Transform.LocalScale = new Vector3(-1, 1, 1);
        }
        Model.LocalAngle = 0;
        Model.LocalPosition = defaultModelLocalPosition;
        crash.Enabled = true;
        crash.Play(Crash, 0);
        smokeTrail.Object.SetActive(true);
        smokeTrail.StartSpawn();
    }

    private void EndCrash()
    {
        smokeTrail.StopSpawn();
        smokeTrail.Object.SetActive(false);
        crash.Stop();
        crash.Enabled = false;
    }
}
