using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Drifts around its original position, and darts off when it is hurt. It never attacks.</summary>
public sealed partial class FellwrightFloaterScript : Component, IConfigurationReceiver
{
    public TargetableBehaviour targetable = null!;
    public HealthBehaviour? health;
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string idleClipName = "";
    [NameOf("sound")] public string moveSoundName = "";

    /// <summary>Seconds from one movement to the next.</summary>
    public Interval idleTime = new(5, 10);

    /// <summary>All movements end within this distance from its original position.</summary>
    [Setting("moveAreaRange?")] public float moveAreaRange = 25;

    [Authored] private MovementSpaceType _movementType = MovementSpaceType.Air;

    private NavMovementSimpleImplementation navMovement = null!;
    private IAudiable sound = null!;
    private IAchievement? achievement;
    private Vector2 startPosition;
    private float currentIdleTime;

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        targetable.movementSpaceType = _movementType; // its entry has none
        if (configuration.HasValue("idleTime")) idleTime = configuration.GetInterval("idleTime");
        currentIdleTime = idleTime.Random();
    }

    protected override void OnCreate()
    {
        Object.AddComponentIfNotExist<MovementBehaviour>();
        navMovement = Object.AddComponentIfNotExist<NavMovementSimpleImplementation>();
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_BOTHER_JELLYFISHES);
        sound = new AudioHandlerSoundGroup(moveSoundName);
        if (health == null) return;
        health.EventDeath.Add(OnDeath);
        health.EventDamageReceived.Add(OnDamageReceived);
    }

    protected override void OnStart()
    {
        var clip = SpriteCache.Instance.GetAnimation(idleClipName);
        animator.PlayFromFrame(clip, Rng.Range(0, clip.Frames.Length));
        startPosition = Transform.Position.ToVector2();
    }

    protected override void OnDestroy()
    {
        if (health == null) return;
        health.EventDeath.Remove(OnDeath);
        health.EventDamageReceived.Remove(OnDamageReceived);
    }

    protected override void OnPhysicsStep()
    {
        if (!targetable.IsAlive()) return;
        currentIdleTime -= Time.Delta;
        if (currentIdleTime >= 0) return;
        currentIdleTime = idleTime.Random();
        navMovement.Stop();
        navMovement.SetDestination(startPosition + new Vector2(moveAreaRange, 0).Rotate(float.DegreesToRadians(Rng.Range(0f, 360f))));
        sound.Play(Transform);
    }

    private void OnDamageReceived(HealthBehaviour health, Quellmarch.Combat.DamageData damage) => currentIdleTime = 0;

    private void OnDeath(HealthBehaviour health)
    {
        navMovement.Stop();
        navMovement.Enabled = false;
        achievement?.CountDeath(health);
    }
}
