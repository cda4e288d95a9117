using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Slams its doors on the ground several times in a row. Each time, it hits everyone around it; the configured damage is that of all hits
/// together.
/// </summary>
[ClipEvents(nameof(animationAttackName))]
public sealed partial class PeripheralAccessControlSpecial : GenericAbilityBase, IConfigurationReceiver
{
    public SpriteAnimator animator = null!;
    [NameOf("clip"), EndAwaited] public string animationStartName = "", animationAttackName = "", animationEndName = "";
    [NameOf("sound")] public string attackSoundName = "";

    private readonly Damage damage = new();
    private readonly TargetSearcherParams searcherParams = new();
    private readonly List<TargetableBehaviour> targets = [];
    [Setting("meleeSpecialAttack?.minUnits?")] private int minUnits = 1;
    [Setting("meleeSpecialAttack?.loops?")] private int loops = 1;
    private int currentLoops;
    private Clip clipStart = null!, clipAttack = null!, clipEnd = null!;
    private IAudiable? attackSound;
    private bool isBlowDue;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool AbilityCondition()
    {
        CollectTargets();
        var count = targets.Count;
        targets.Clear();
        return count > 0 && count >= minUnits;
    }

    public override void OnStartRunning()
    {
        (currentLoops, isBlowDue) = (0, false);
        animator.PlayFromFrame(clipStart, 0);
    }

    /// <summary>The hit lands one step after its picture.</summary>
    public override bool Run()
    {
        var runs = base.Run();
        if (!isBlowDue) return runs;
        isBlowDue = false;
        if (runs) Strike();
        return runs;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        isBlowDue = false;
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.GetConfiguration("meleeSpecialAttack", null) is not { } block) return;
        abilityEnabled = false;
        cooldown.total = block.GetFloat("reload");
        ConfigurationUtils.ConfigureDamage(block, damage, searcherParams);
        if (loops >= 2) (damage.minDamage, damage.maxDamage) = (damage.minDamage / loops, damage.maxDamage / loops);
        abilityEnabled = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        clipStart = SpriteCache.Instance.GetAnimation(animationStartName);
        clipAttack = SpriteCache.Instance.GetAnimation(animationAttackName);
        clipEnd = SpriteCache.Instance.GetAnimation(animationEndName);
        attackSound = new AudioHandlerSoundGroup(attackSoundName);
        animator.Completed.Add(OnClipCompleted);
        animator.FrameEvent.Add(OnFrameEvent);
    }

    protected override void OnDestroy()
    {
        animator.Completed.Remove(OnClipCompleted);
        animator.FrameEvent.Remove(OnFrameEvent);
    }

    private void OnFrameEvent(SpriteAnimator from, Clip clip, int frame) => isBlowDue |= isActive && clip == clipAttack;

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (!isActive) return;
        if (clip == clipStart) Slam();
        else if (clip == clipEnd) StopRunning();
        else if (clip != clipAttack) return;
        else if (++currentLoops < loops) Slam();
        else animator.PlayFromFrame(clipEnd, 0);
    }

    private void Slam()
    {
        animator.PlayFromFrame(clipAttack, 0);
        attackSound?.Play(Transform);
    }

    private void Strike()
    {
        CollectTargets();
        Utils.DoDamageToTargets(targetable!.GetPosition(), Object, damage, bleed: true, targets, disableAnimation: false);
        targets.Clear();
    }

    private void CollectTargets()
    {
        targets.Clear();
        Utils.CollectTargetsInArea(targetable!.EnemyPlayers, new TargetsFilter
        {
            areaCenter = targetable.GetPosition(), range = damage.areaDamageRange, targets = targets,
            movementSpaceType = searcherParams.movementTargetType, targetType = searcherParams.targetType,
        });
    }
}
