using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Drains energy from a refinery's owner in small portions, while crystals fly along a beam from the refinery to the leech. It ends when
/// the time is over and no crystal is in the air. It ends immediately when the leech or the target dies, or when the leech is stunned.
/// </summary>
public sealed partial class FellwrightEtherLeechStealEnergySpecialScript : ActionBehaviour, Poolable, IConfigurationReceiver
{
    private const string StartClip = "fellwright_etherleech_steal_energy_attack_start";
    private const string LoopClip = "fellwright_etherleech_steal_energy_attack_loop";
    private const string EndClip = "fellwright_etherleech_steal_energy_attack_end";

    [Setting("specialStealEnergy?.cooldown?")] public readonly Accumulator cooldown = new() { total = 7 };
    public readonly Accumulator findTargetCooldown = new() { total = 0.5f };
    [Setting("specialStealEnergy?.range?.maxRange?", Into = "maxRange")] public readonly Range range = new(0, 200);

    /// <summary>The total for one use.</summary>
    [Setting("specialStealEnergy?.energyAmount?")] public float energyAmount = 30;

    /// <summary>How long it drains energy.</summary>
    [Setting("specialStealEnergy?.extractionTime?")] public readonly Accumulator spawnCrystalsCooldown = new();

    /// <summary>The time between two portions.</summary>
    public readonly Accumulator energyExtractionDelay = new() { total = 0.1f };

    [NameOf("sound")] public string leechSoundName = "", leechLoopSoundName = "";

    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParams = new()
    {
        targetType = TargetType.Structure, priorityTargetType = TargetType.Structure, ignoreBarriers = true,
    };
    private readonly List<TargetableBehaviour> found = [];

    private TargetableBehaviour targetable = null!;
    private SpriteAnimator animator = null!;
    private IAudiable sound = null!, loopSound = null!;
    private NavMovementBehaviour? movement;
    private IAchievement? achievement;
    private TargetableBehaviour? target;
    private Stage stage;
    private bool energyStolen; // in this life

    private enum Stage
    {
        None,
        Start,
        Drain,
        End,
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override void RunPassive()
    {
        if (!targetable.IsAlive()) return;
        cooldown.Increase(Time.Delta);
        if (findTargetCooldown.IsDue(Time.Delta)) target = FindTarget();
    }

    public override bool Run()
    {
        if (target == null || !targetable.IsAlive()) return false;
        if (!isActive)
        {
            if (!cooldown.IsFull()) return false;
            Begin();
        }
        spawnCrystalsCooldown.Increase(Time.Delta);
        FlyCrystals();
        if (!spawnCrystalsCooldown.IsFull()) Drink(target);
        else if (stage == Stage.Drain && !HasFlyingCrystals)
        {
            stage = Stage.End;
            HideRay();
            Play(EndClip);
        }
        return true;
    }

    public override void OnStopRunning()
    {
        var wasActive = isActive;
        base.OnStopRunning();
        stage = Stage.None;
        target = null;
        if (!wasActive) return;
        cooldown.Reset();
        HideRay();
    }

    public void OnPooled()
    {
        RemoveRay();
        energyStolen = false;
        target = null;
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (!configuration.HasValue("specialStealEnergy")) return;
        cooldown.Fill(); // the first use can begin immediately
        spawnCrystalsCooldown.Deplete();
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        animator = GetInChildren<SpriteAnimator>()!;
        movement = Get<NavMovementBehaviour>();
        (sound, loopSound) = (new AudioHandlerSoundGroup(leechSoundName), new AudioHandlerSoundGroup(leechLoopSoundName));
        targetSearcher.Init();
        (searcherParams.source, searcherParams.transform) = (targetable, Transform);
        achievement = GameManager.GetInstance().GetAchievements()
            .GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_KILL_ETHERLEECHS_BEFORE_DRAIN_YOU);
        animator.Completed.Add(OnClipCompleted);
        Get<HealthBehaviour>()?.EventDeath.Add(OnDeath);
        RemoveRay();
    }

    protected override void OnDestroy()
    {
        animator.Completed.Remove(OnClipCompleted);
        if (targetable.health != null) targetable.health.EventDeath.Remove(OnDeath);
    }

    private TargetableBehaviour? FindTarget()
    {
        found.Clear();
        targetSearcher.CollectValidTargets(searcherParams, range, targetable.GetPosition(), found);
        foreach (var structure in found)
            if (structure.Get<EnergyCollectorFeedbackScript>() != null) return structure;
        return null;
    }

    private void Begin()
    {
        isActive = true;
        stage = Stage.Start;
        if (movement != null) movement.StandStill();
        if (animator.Sprite != null) animator.Sprite.FlipX = IsTargetLeft;
        Play(StartClip);
        spawnCrystalsCooldown.Deplete();
        energyExtractionDelay.Deplete();
        BeginCrystals();
    }

    private void Drink(TargetableBehaviour from)
    {
        if (energyExtractionDelay.IsDue(Time.Delta)) TakeEnergy(from);
        SendCrystals();
    }

    private void TakeEnergy(TargetableBehaviour from)
    {
        var owner = from.GetPlayerController();
        if (owner == null || !owner.HasEnergy(0)) return;
        var sip = energyAmount * energyExtractionDelay.total / spawnCrystalsCooldown.total;
        owner.ConsumeEnergy(Math.Min(owner.energy!.GetCurrentEnergy(), sip), spent: false);
        // Warns the player, who otherwise wouldn't notice the loss.
        from.Object.WithComponentDo<UnderAttackWarningOwnerScript>(static owner => owner.Warn());
        if (!energyStolen) UniqueGameObjects.GetWorld()!.EventEntityPuzzles.Raise(targetable);
        energyStolen = true;
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (!IsActiveAndEnabled || !isActive) return;
        if (stage == Stage.Start && clip.Name == StartClip)
        {
            stage = Stage.Drain;
            Play(LoopClip);
            ShowRay();
        }
        else if (stage == Stage.End && clip.Name == EndClip) StopRunning();
    }

    private void OnDeath(HealthBehaviour health)
    {
        StopCrystals();
        if (!energyStolen) achievement?.CountDeath(health);
    }

    private void Play(string clip) => animator.Play(SpriteCache.Instance.GetAnimation(clip));
}
