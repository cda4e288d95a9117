using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Combat;

/// <summary>Throws or shoots a grenade in an arc. It has its own target, range and timing, in addition to the unit's normal attack.</summary>
[Setting("cooldown?", Into = "cooldown")]
[Setting("damage?", Into = "searcherParams")]
public partial class GranadeLauncherActionBehaviour : OwnTargetActionBehaviour, Skinnable
{
    /// <summary>For ranged units in a squad, the squad's range is used instead.</summary>
    [Setting("range?.minRange?", Into = "minRange"), Setting("range?.maxRange?", Into = "maxRange")] public readonly Range range = new();
    [Setting("damage?")] public readonly Damage damage = new();

    /// <summary>A random addition to the time between two launches.</summary>
    public readonly Accumulator randomDelay = new() { total = 0.15f };

    /// <summary>Has an event at the moment of the launch.</summary>
    [NameOf("clip")] public string launchAnimationName = "";

    /// <summary>Turns toward the target before the launch.</summary>
    public bool flipToTarget = true;

    protected SquadMemberBehaviour? squadMemberBehaviour; // set in OnEnable

    private Clip launchAnimationClip = null!;
    private bool launchPerformed, launchCompleted;

    public GranadeLauncherActionBehaviour() : base(pause: 4) { }

    protected bool IsLaunching => launchPerformed;

    private SquadBehaviour? Squad => squadMemberBehaviour == null ? null : squadMemberBehaviour.squad;

    private SquadBehaviour? ShootingSquad => damage.rangeType == RangeType.Melee ? null : Squad;

    public override Range GetRange() => ShootingSquad is { Exists: true } squad ? squad.attackRange : range;

    public override Vector2 GetRangeCenter() => ShootingSquad is { Exists: true } squad ? squad.Transform.Position.ToVector2() : GetPosition();

    public Vector2 GetPosition() => targetable.GetPosition();

    public override bool Run()
    {
        if (!CheckRunConditions(checkTarget: true)) return false;
        isActive = true;
        return PerformLaunch();
    }

    public override bool CheckRunConditions(bool checkTarget) => base.CheckRunConditions(checkTarget) && randomDelay.IsFull();

    /// <summary>Starts or continues a launch.</summary>
    public virtual bool PerformLaunch()
    {
        if (!launchPerformed)
        {
            if (Squad is { Exists: true } squad) squad.PlayUpgradeOneSound();
            if (flipToTarget && animator!.Sprite is { Exists: true } sprite) sprite.FlipX = attackTarget.GetTargetPosition().X < GetPosition().X;
            animator!.PlayFromFrame(launchAnimationClip, 0);
            (launchPerformed, launchCompleted) = (true, false);
            return true;
        }
        if (!launchCompleted) return true;
        cooldown.Reset();
        randomDelay.Randomize();
        launchPerformed = false;
        return isActive;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        launchPerformed = launchCompleted = false;
        cooldown.Reset();
        randomDelay.Randomize();
    }

    public void UpdateSkin(string postfix)
    {
        launchAnimationName += postfix;
        launchAnimationClip = SpriteCache.Instance.GetAnimation(launchAnimationName);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        targetSearcher.IsBetterTargetThanPreviousFn = null;
        launchAnimationClip = SpriteCache.Instance.GetAnimation(launchAnimationName);
        if (targetable.playerName != Players.PLAYER_0) useEstimatedPosition = false;
    }

    protected override void OnEnable()
    {
        if (squadMemberBehaviour == null) squadMemberBehaviour = Get<SquadMemberBehaviour>();
        base.OnEnable();
    }

    /// <summary>The delay also passes while the unit shoots: it only stops shooting for a moment, and then the grenade has to be ready.</summary>
    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (cooldown.IsFull()) randomDelay.Increase(Time.Delta);
    }

    protected override void OnAnimationCompleted(Clip clip)
    {
        if (clip == launchAnimationClip) launchCompleted = true;
    }

    protected override void OnFrameEvent(Clip clip)
    {
        if (clip == launchAnimationClip) LaunchGranade();
    }
}
