using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>A bomb that a boss throws in an arc. A warning on the ground shows where it will land. The damage comes from its load.</summary>
[Requires(typeof(ParabolaBehaviour))]
[Requires(typeof(ProjectileDamageScript))]
public class BossBombScript : Component, Poolable
{
    /// <summary>The bomb's shadow appears once it has left the thrower's back, which is this far above the thrower's position.</summary>
    private const float BackHeight = 25;

    /// <summary>The warning on the ground. If it isn't set, there is no warning.</summary>
    public Template? bombWarningTemplate;

    public ShakeCameraParameters shakeParameters;
    public float minRadiusToAppear = 50;
    [NameOf("sound")] public string bombImpactSoundName = "";

    /// <summary>On the ground while it flies.</summary>
    public ProjectileWarningDecal? Warning { get; private set; }

    protected ParabolaBehaviour parabolaBehaviour = null!;
    protected ProjectileDamageScript damageScript = null!;
    private IAudiable bombImpactSound = null!;

    private readonly AttackTarget nobody = new();
    private ShadowOwnerBehaviour? shadowOwner;
    private Vector2 initPoint;

    public virtual void OnSpawned() { }

    /// <summary>Also called if the bomb is removed while it is still in the air.</summary>
    public virtual void OnPooled() => HideWarning();

    public virtual void Fire(SceneObject? damageSource, Vector3 origin, Vector3 targetPosition, Damage damage, List<string> targetPlayers)
    {
        var landing = targetPosition with { Z = 0 };
        ShowWarning(landing, origin);
        parabolaBehaviour.Fire(origin, landing, nobody);
        damageScript.Configure(damageSource, damage, targetPlayers, null);
    }

    /// <summary>For bosses that start the flight themselves.</summary>
    public void ShowWarning(Vector3 position, Vector3 origin)
    {
        initPoint = origin.ToVector2();
        HideWarning();
        var warning = bombWarningTemplate == null ? null : PoolManager.Spawn(bombWarningTemplate);
        if (warning == null) return;
        Warning = warning.Get<ProjectileWarningDecal>()!;
        Warning.ShowWarning(position.X, position.Y);
    }

    public void HideWarning()
    {
        if (Warning != null) Warning.HideWarning();
        Warning = null;
    }

    protected override void OnCreate()
    {
        parabolaBehaviour = Get<ParabolaBehaviour>()!;
        damageScript = Get<ProjectileDamageScript>()!;
        shadowOwner = Get<ShadowOwnerBehaviour>();
        bombImpactSound = new AudioHandlerSoundGroup(bombImpactSoundName);
        parabolaBehaviour.EventDestinationReached.Add(HandleBombDestinationReached);
    }

    protected override void OnDestroy() => parabolaBehaviour.EventDestinationReached.Remove(HandleBombDestinationReached);

    protected override void OnLateFrame()
    {
        if (shadowOwner == null) return;
        if (Utils.IsInRange(initPoint with { Y = initPoint.Y + BackHeight }, Transform.Position.ToVector2(), minRadiusToAppear)) shadowOwner.Hide();
        else shadowOwner.Show();
    }

    protected virtual void HandleBombDestinationReached(ProjectileBaseScript projectile, TargetableBehaviour? target)
    {
        bombImpactSound.Play(projectile.Transform);
        shakeParameters.Shake(projectile.Transform.Position);
        HideWarning();
    }
}
