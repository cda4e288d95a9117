using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>
/// A ghost that dashes through one enemy again and again, each time from a different side. It disappears with its enemy, but continues
/// without its master.
/// </summary>
public sealed class HeroParagonGhostsController : Component, Poolable
{
    public const string Mark = ModifierIdentifiers.HeroParagonGhostModifier;

    private const string Stun = ModifierIdentifiers.HeroParagonSlowModifier;
    [NameOf("clip")] private const string Cut = "hero_paragon_cut";
    private const float MarkDuration = 10;
    private const float StartCutDistance = 20, FinalCutDistance = 100, EndCutDistance = 10;
    private const float Feet = 16; // how far below the point of his hit the ghost's feet are

    // Seconds after the beginning of a cut.
    private const float Appeared = 0.2f, Starts = 0.3f, Strikes = 0.65f, Passed = 0.8f, MovesOn = 0.85f, Fades = 0.95f, Ends = 1.1f;

    /// <summary>Positions around the enemy. All three values count for the length of the way.</summary>
    private static readonly Vector3[] startingPoints =
        [new(-60, 0, 0), new(60, 0, 0), new(-30, 30, 30), new(-30, -30, -30), new(30, 30, 30), new(30, -30, -30)];

    /// <summary>Shown before and after the cut.</summary>
    public Sprite ghost = null!;
    public Sprite ghostStruck = null!;

    /// <summary>Drawn over the ghost, and brighter and brighter until he strikes.</summary>
    public Sprite ghostShine = null!;

    /// <summary>The line of the cut.</summary>
    public SpriteAnimator line = null!;

    [NameOf("sound")] public string cutSoundName = "";
    public Template? stunFxTemplate;

    private static readonly Action<BaseDurationModifier> markConfigurator = static mark => mark.Configure(null, MarkDuration);
    private readonly Action<BaseStunModifier> stunConfigurator;
    private readonly Damage cutDamage = new();
    private PoolableStructReference<TargetableBehaviour> attackTarget, master;
    private Clip cutClip = null!;
    private IAudiable cutSound = null!;
    private int cuts, currentCuts, selectedPoint;
    private float time;         // since the beginning of the current cut
    private float stunDuration; // with 0, no one is stunned
    private Vector2 start, way; // for the current cut, relative to the enemy

    public HeroParagonGhostsController() => stunConfigurator = stun => stun.Configure(stunFxTemplate, stunDuration);

    private bool IsWorthwhile => attackTarget.Reference is { } target && target.IsLiving;

    public void Configure(TargetableBehaviour master, TargetableBehaviour target, Damage damage, int cuts, int startingPoint, float stunDuration)
    {
        (this.master.Reference, attackTarget.Reference) = (master, target);
        cutDamage.SetDamage(damage);
        (this.cuts, this.stunDuration) = (cuts, stunDuration);
        selectedPoint = startingPoint < startingPoints.Length ? startingPoint : 0;
    }

    /// <summary>Called when it is his turn.</summary>
    public void Init()
    {
        if (!IsWorthwhile)
        {
            PoolManager.ReturnToPoolOrDestroy(Object);
            return;
        }
        ModifierUtils.AddModifier(attackTarget.Reference!.modifiers, Mark, markConfigurator);
        Follow();
        BeginCut();
    }

    public void OnPooled()
    {
        (attackTarget.Reference, master.Reference) = (null, null);
        (currentCuts, selectedPoint, cuts) = (0, 0, 0);
    }

    protected override void OnCreate()
    {
        cutClip = SpriteCache.Instance.GetAnimation(Cut);
        cutSound = new AudioHandlerSoundGroup(cutSoundName);
    }

    protected override void OnPhysicsStep()
    {
        if (cuts == 0) return;
        var before = time;
        time += Time.Delta;
        if (before < Strikes && time >= Strikes) Strike();
        if (time >= Ends) EndCut();
    }

    protected override void OnLateFrame()
    {
        Follow();
        Show();
    }

    private void Follow()
    {
        if (attackTarget.Reference is { } target) Transform.Place(target.Transform.Shown);
    }

    private void BeginCut()
    {
        currentCuts++;
        time = 0;
        var point = startingPoints[selectedPoint];
        way = Vector3.Normalize(-point).ToVector2();
        start = point.ToVector2() + attackTarget.Reference!.targetPoint - new Vector2(0, Feet);
        foreach (var sprite in (ReadOnlySpan<Sprite>)[ghost, ghostStruck, ghostShine]) sprite.FlipX = way.X < 0;
        line.Transform.LocalPosition = attackTarget.Reference!.targetPoint.ToVector3();
        line.Transform.LocalAngle = float.RadiansToDegrees(way.CCPToAngle());
        Show();
    }

    private void Strike()
    {
        line.PlayFromFrame(cutClip, 0);
        cutSound.Play(Transform);
        if (!IsWorthwhile) return;
        var target = attackTarget.Reference!;
        var source = master.Reference is { } hero ? hero.Object : Object;
        Utils.DoDirectDamage(source, Transform.Position, new DamageParameter { target = target, damage = cutDamage });
        if (stunDuration > 0 && target.IsAlive()) ModifierUtils.AddModifier(target.modifiers, Stun, stunConfigurator);
    }

    private void EndCut()
    {
        if (currentCuts >= cuts || !IsWorthwhile)
        {
            PoolManager.ReturnToPoolOrDestroy(Object);
            return;
        }
        selectedPoint = (selectedPoint + 1) % startingPoints.Length;
        BeginCut();
    }

    private void Show()
    {
        var length = way.Y == 0 ? FinalCutDistance : FinalCutDistance * 0.8f;
        ghost.Transform.LocalPosition = (start + way * StartCutDistance * Easing.QuintIn.Apply(Part(Starts, Starts + 0.3f))).ToVector3();
        ghostShine.Transform.LocalPosition = ghost.Transform.LocalPosition;
        ghostStruck.Transform.LocalPosition = (start + way * (length + EndCutDistance * Part(MovesOn, MovesOn + 0.4f))).ToVector3();
        var struck = time >= Strikes;
        ghost.Alpha = struck ? 0 : Part(0, Appeared);
        ghostShine.Alpha = struck ? 0 : Part(Starts, Strikes);
        ghostStruck.Alpha = Part(Passed, Passed + 0.1f) * (1 - Part(Fades, Ends));
        line.Sprite!.Alpha = struck ? 1 - Part(MovesOn, MovesOn + 0.2f) : 0;
    }

    private float Part(float from, float to) => Math.Clamp((time - from) / (to - from), 0, 1);
}
